import type { RootState } from '@/state/store';

export const selectForgotPass = ({ forgotPass }: RootState) => forgotPass;

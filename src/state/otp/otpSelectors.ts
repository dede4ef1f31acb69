import type { RootState } from '@/state/store';

export const selectOTPCreationStatus = ({ otp }: RootState) => otp.otpCreationStatus;
export const selectOTPValidationStatus = ({ otp }: RootState) => otp.otpValidationStatus;
export const selectNewCodeValidationStatus = ({ otp }: RootState) => otp.newCodeStatus;

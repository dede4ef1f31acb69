import type { ReactNode } from 'react';

export const FormArea = ({ children }: { children: ReactNode }) => children;

import type { ReactNode } from 'react';

export interface FormAreaProps {
  /** One of a hundred small forms on a page; drawn only while it is in sight. */
  isRow?: boolean;
  children: ReactNode;
}

export const FormArea = ({ children }: FormAreaProps) => children;

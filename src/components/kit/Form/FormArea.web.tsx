import type { ReactNode } from 'react';

/** Password managers look for fields that stand in one form. Nothing of it is sent by the browser. */
export const FormArea = ({ children }: { children: ReactNode }) => (
  <form noValidate style={{ display: 'contents' }} onSubmit={(event) => event.preventDefault()}>
    {children}
  </form>
);

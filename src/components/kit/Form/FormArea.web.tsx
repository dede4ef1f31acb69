import { createContext, type ReactNode, use } from 'react';

const InForm = createContext(false);

/**
 * Password managers look for fields that stand in one form. Nothing of it is sent by the browser. The
 * form of a sheet that belongs to a field lies inside another one, which HTML doesn't know.
 */
export const FormArea = ({ children }: { children: ReactNode }) => {
  if (use(InForm)) return children;
  return (
    <InForm value={true}>
      <form noValidate style={{ display: 'contents' }} onSubmit={(event) => event.preventDefault()}>
        {children}
      </form>
    </InForm>
  );
};

import { type CSSProperties, createContext, use } from 'react';
import type { FormAreaProps } from './FormArea';

const InForm = createContext(false);

/**
 * Password managers look for fields that stand in one form. Nothing of it is sent by the browser. The
 * form of a sheet that belongs to a field lies inside another one, which HTML doesn't know.
 */
export const FormArea = ({ isRow = false, children }: FormAreaProps) => {
  if (use(InForm)) return children;
  return (
    <InForm value={true}>
      <form
        noValidate
        style={isRow ? row : { display: 'contents' }}
        onSubmit={(event) => event.preventDefault()}
      >
        {children}
      </form>
    </InForm>
  );
};

const row: CSSProperties = { contentVisibility: 'auto', containIntrinsicSize: 'auto 56px' };

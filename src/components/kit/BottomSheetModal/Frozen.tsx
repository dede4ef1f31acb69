import { memo, type ReactNode } from 'react';
import { IsSheetLeaving } from './holdSheet';

interface FrozenProps {
  isFrozen: boolean;
  children: ReactNode;
}

/** Keeps showing what it had: a sheet on its way out isn't emptied by a caller who is done with it. */
export const Frozen = (props: FrozenProps) => (
  <IsSheetLeaving value={props.isFrozen}>
    <Content {...props} />
  </IsSheetLeaving>
);

const Content = memo<FrozenProps>(
  ({ children }) => children,
  (_, { isFrozen }) => isFrozen,
);

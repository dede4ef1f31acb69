import type { CSSProperties, ReactNode } from 'react';

/** Browsers scroll by themselves, so this is light enough for the app's first screen. */
export const ScrollArea = ({ children }: { children: ReactNode }) => (
  <div style={scrolling}>{children}</div>
);

const scrolling: CSSProperties = {
  flex: 1,
  minHeight: 0,
  display: 'flex',
  flexDirection: 'column',
  overflowY: 'auto',
};

import type { ReactNode } from 'react';
import { CustomScrollView } from '@/components/kit/CustomScrollView/CustomScrollView';

/** Lets a short page scroll where the screen is even shorter; otherwise its content fills the place. */
export const ScrollArea = ({ children }: { children: ReactNode }) => (
  <CustomScrollView contentContainerStyle={{ flexGrow: 1 }}>{children}</CustomScrollView>
);

import type { ComponentType } from 'react';

/** Puts the app on the screen, as soon as there is something to show where the platform can wait. */
export type RegisterApp = (App: ComponentType, beginning?: Promise<void>) => void;

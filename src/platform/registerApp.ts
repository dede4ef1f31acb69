import { registerRootComponent } from 'expo';
import type { RegisterApp } from './registerAppTypes';

/** The system waits for the app at once; its own splash screen covers it. */
export const registerApp: RegisterApp = (App) => registerRootComponent(App);

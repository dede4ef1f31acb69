import { createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { listenToChoiceKeys } from './choiceKeys';
import { listenToTaps } from './doubleTap.web';
import type { RegisterApp } from './registerAppTypes';

/** Until the beginning is over, the page shows its own splash. */
export const registerApp: RegisterApp = async (App, beginning) => {
  await beginning;
  listenToChoiceKeys();
  listenToTaps();
  const root = document.getElementById('root');
  if (root) createRoot(root).render(createElement(App));
};

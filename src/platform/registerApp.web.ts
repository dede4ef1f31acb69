import { type ComponentType, createElement } from 'react';
import { createRoot } from 'react-dom/client';
import { listenToChoiceKeys } from './choiceKeys';

export const registerApp = (App: ComponentType): void => {
  listenToChoiceKeys();
  const root = document.getElementById('root');
  if (root) createRoot(root).render(createElement(App));
};

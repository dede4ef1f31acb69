import { type ComponentType, createElement } from 'react';
import { createRoot } from 'react-dom/client';

export const registerApp = (App: ComponentType): void => {
  const root = document.getElementById('root');
  if (root) createRoot(root).render(createElement(App));
};

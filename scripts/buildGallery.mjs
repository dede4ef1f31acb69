import { cpSync } from 'node:fs';
import { buildApp } from './buildApp.mjs';

/** Builds the pages that show the app's components in all their states, and answers their folder. */
export const buildGallery = () => {
  cpSync('public', 'gallery/public', { recursive: true });
  return buildApp('gallery', 'dist/gallery', ['gallery', 'src']);
};

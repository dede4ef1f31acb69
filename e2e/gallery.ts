import { existsSync } from 'node:fs';
import type { Journey } from './journey';

const folder = 'dist/gallery';

/** Opens a page of the gallery in place of the app, with the same services behind it. */
export const openGallery = async ({ context, open }: Journey, name: string): Promise<void> => {
  const fileOf = ({ pathname }: URL) => `${folder}${pathname === '/' ? '/index.html' : pathname}`;
  await context.route(
    (url) => existsSync(fileOf(url)),
    (route) => route.fulfill({ path: fileOf(new URL(route.request().url())) }),
  );
  await open(`/#${name}`);
};

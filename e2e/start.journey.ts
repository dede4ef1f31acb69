import { journey } from './journey';

journey('the app opens', async ({ open, page }) => {
  await open();
  await page.screenshot({ path: '/tmp/home.png' });
});

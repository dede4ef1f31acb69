/** Pages as people with a modest phone have them. */
export const SLOWDOWN = 4;

export const slowDown = async (page) => {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
};

/** A page on a phone of its own, which is thrown away afterwards. */
export const withPage = async (browser, use, storage = {}) => {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'es-MX',
    geolocation: { latitude: 19.4326, longitude: -99.1332 },
    permissions: ['geolocation'],
  });
  await context.addInitScript((values) => Object.assign(localStorage, values), storage);
  try {
    return await use(await context.newPage());
  } finally {
    await context.close();
  }
};

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

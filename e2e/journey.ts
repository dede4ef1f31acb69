import { mkdirSync, writeFileSync } from 'node:fs';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { type Person, storedSessionOf } from './signIn';

const worker = Number(process.env.JEST_WORKER_ID ?? 1);
const sandboxes = (process.env.SANDBOX_ADDRESSES ?? '').split(',');
const sandbox = sandboxes[(worker - 1) % sandboxes.length] ?? '';

const onFailureFolder = 'e2e/failures';

interface Fault {
  method: string;
  path: string;
  status?: number;
  drop?: boolean;
  lost?: boolean;
  delay?: number;
  times?: number;
}

export interface Journey {
  page: Page;
  context: BrowserContext;
  /** Opens an address of the app and waits until it shows something. */
  open: (path?: string) => Promise<void>;
  /** Fills local storage before the app starts. */
  store: (values: Record<string, string>) => Promise<void>;
  /** The app opens as it does for somebody who signed in on an earlier visit. */
  signIn: (person: Person) => Promise<void>;
  /** Makes the outside services fail. */
  fail: (fault: Fault) => Promise<void>;
  /** The next answer to this comes once she lets it, by calling what is answered. */
  hold: (method: string, path: string) => Promise<() => Promise<void>>;
  /** Calls the sandbox's control routes. */
  control: (method: string, name: string, body?: unknown) => Promise<Response>;
  /** Names the console errors and failed requests that belong to this journey. */
  expectProblems: (pattern: RegExp) => void;
}

const control: Journey['control'] = async (method, name, body) => {
  const response = await fetch(`${sandbox}/sandbox/${name}`, {
    method,
    ...(body !== undefined && {
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    }),
  });
  if (!response.ok) throw new Error(`${method} /sandbox/${name} answered ${response.status}`);
  return response;
};

/** Journeys begin with the app's own defaults, and switch on what they are about. */
const clearRemoteConfig = async () => {
  const values: object = await (await control('GET', 'remote-config')).json();
  await control(
    'PUT',
    'remote-config',
    Object.fromEntries(Object.keys(values).map((key) => [key, null])),
  );
};

/** One that has taken too long would walk on, through the shop that the next one has just reset. */
let lastBrowser: Browser | undefined;

/** A test that goes through the app as a person would, on a phone of its own in Mexico City. */
export const journey = (
  name: string,
  steps: (app: Journey) => Promise<void>,
  { isNewDevice = false } = {},
): void => {
  test(name, async () => {
    await lastBrowser?.close();
    await control('POST', 'reset');
    await clearRemoteConfig();
    const browser = await chromium.connect(process.env.BROWSER_ADDRESS ?? '');
    lastBrowser = browser;
    const context = await browser.newContext({
      baseURL: sandbox,
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      locale: 'es-MX',
      timezoneId: 'America/Mexico_City',
      geolocation: { latitude: 19.4326, longitude: -99.1332 },
      permissions: ['geolocation'],
    });
    context.setDefaultTimeout(30_000);
    const page = await context.newPage();
    const problems = watchProblems(page);
    const expected: RegExp[] = [];
    // On the first page only: what the app writes later holds when the page is loaded again.
    const store: Journey['store'] = async (values) => {
      // Sent as it is written: no helper of the compiler goes along.
      await context.addInitScript((given) => {
        for (const key of Object.keys(given)) {
          if (sessionStorage.getItem(`given ${key}`)) continue;
          sessionStorage.setItem(`given ${key}`, 'yes');
          localStorage.setItem(key, given[key] ?? '');
        }
      }, values);
    };

    // Otherwise a first visitor is welcomed before she can go anywhere.
    if (!isNewDevice) await store({ '@FIRST_APP_OPENING': 'true' });
    try {
      await steps({
        page,
        context,
        control,
        open: async (path = '/') => {
          await page.goto(path);
          await page.waitForFunction(() => document.querySelector('#root')?.textContent);
        },
        store,
        signIn: async (person) => store(await storedSessionOf(sandbox, person)),
        fail: async (fault) => void (await control('POST', 'fail', fault)),
        hold: async (method, path) => {
          await control('POST', 'fail', { method, path, delay: 600_000 });
          return async () => void (await control('POST', 'hurry'));
        },
        expectProblems: (pattern) => expected.push(pattern),
      });
      // What the app still does behind the screen counts as well, for as long as that takes a moment.
      await page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => {});
      expect(problems.filter((text) => !expected.some((pattern) => pattern.test(text)))).toEqual(
        [],
      );
    } catch (error) {
      await keepEvidence(name, page, problems);
      throw error;
    } finally {
      await browser.close();
    }
  });
};

const watchProblems = (page: Page): string[] => {
  const problems: string[] = [];
  page.on('pageerror', (error) => problems.push(`error: ${error.stack ?? error.message}`));
  page.on('console', (message) => {
    // The failed answers themselves are listed below, with their addresses.
    if (message.type() === 'error' && !message.text().startsWith('Failed to load resource')) {
      problems.push(`console: ${message.text()}`);
    }
  });
  page.on('response', (response) => {
    if (response.status() < 400) return;
    // The answer to a customer's question for her last bag, if she has none.
    if (response.status() === 404 && response.url().endsWith('/v1/carts/mine')) return;
    // The shop has put a bag away, for it has its order.
    if (response.status() === 404 && /\/v1\/carts\/\d+\/items$/.test(response.url())) return;
    problems.push(`answer ${response.status()}: ${response.request().method()} ${response.url()}`);
  });
  page.on('requestfailed', (request) => {
    const reason = request.failure()?.errorText;
    // A page that moves on gives up what it no longer needs.
    if (reason === 'net::ERR_ABORTED') return;
    problems.push(`no answer (${reason}): ${request.method()} ${request.url()}`);
  });
  return problems;
};

const keepEvidence = async (name: string, page: Page, problems: string[]) => {
  mkdirSync(onFailureFolder, { recursive: true });
  const file = `${onFailureFolder}/${name.replace(/\W+/g, '-')}`;
  writeFileSync(`${file}.txt`, `${page.url()}\n\n${problems.join('\n')}\n`);
  await page.screenshot({ path: `${file}.png` }).catch(() => {});
};

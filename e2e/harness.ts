import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { AuthSession, UpdateProfileRequest } from '@brovik/shared';
import type { BrowserContextOptions, Locator, Page } from 'playwright-core';
import { buildCompanion } from '../app/scripts/build';
import type { DesktopConfig } from '../app/src/store';
import { launchBrowser } from '../app/test/browser';
import { type RunningCompanion, startCompanion } from '../app/test/companion';
import { type BackendOptions, createBackend } from '../backend/src/server';
import { copyFullApp } from '../scripts/full-app';

/** The full app's window in the companion. */
const WINDOW = { width: 440, height: 860 };

/** The Block on the Focus tab, also while a sheet lies over it. */
export const focusBlock = (page: Page) =>
  page.getByRole('button', { name: /^Block(,|$)/, includeHidden: true });

/** Holds the Block on the Focus tab until it has locked. */
export async function holdBlock(page: Page) {
  await focusBlock(page).hover();
  await page.mouse.down();
  await page.getByRole('button', { name: 'Block, locked in' }).waitFor();
  await page.mouse.up();
}

/** Keeps the page waiting for what it asks of an address, until the function that this gives is called. */
export async function holdAnswers(page: Page, address: string) {
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route(address, async (route) => {
    await answered;
    await route.continue();
  });
  return answer;
}

/** Loses what is answered at an address: the backend has done it, but the page doesn't hear so. */
export const loseAnswers = (page: Page, address: string, times?: number) =>
  page.route(
    address,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times },
  );

/** A button by the whole name on it, or by a part. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });

/** Enter by somebody who has come to a part by another key: one right after the last Enter counts as its double. */
export async function pressEnter(part: Locator) {
  await part.press('Shift');
  await part.press('Enter');
}

/** Answers the onboarding's questions: for each step the buttons to press, in their order. */
export async function answerSteps(
  page: Page,
  steps: Record<string, (string | RegExp)[]>,
  press = (name: string | RegExp) => button(page, name).click(),
) {
  for (const [step, names] of Object.entries(steps)) {
    await page.waitForURL(`**/onboarding/${step}`);
    for (const name of names) await press(name);
  }
}

export type Brovik = Awaited<ReturnType<typeof startBrovik>>;

/** Starts a backend with no accounts and a browser for its web page. End it with `close`. */
export async function startBrovik(options: Omit<BackendOptions, 'data'> = {}) {
  const data = mkdtempSync(join(tmpdir(), 'brovik-e2e-'));
  const said: string[] = [];
  const backend = await createBackend({
    data,
    port: 0,
    devCodes: true,
    print: (line) => said.push(line),
    ...options,
  });
  const browser = await launchBrowser();

  const computers: RunningCompanion[] = [];
  let companion: Promise<string> | undefined;

  /** Asks the backend as the app would. */
  async function call<Answer = unknown>(request: string, body?: object, token?: string): Promise<Answer> {
    const [method, url] = request.split(' ');
    const answer = await backend.app.inject({
      method: method as 'GET',
      url,
      headers: token ? { authorization: `Bearer ${token}` } : {},
      ...(body && { payload: body }),
    });
    if (answer.statusCode >= 400) throw new Error(`${request}: ${answer.statusCode} ${answer.body}`);
    return answer.json();
  }

  /** Opens the app on a device of its own. With a session it opens as in the companion, which hands one over. */
  async function open(path = '/', device: BrowserContextOptions = {}, session?: AuthSession): Promise<Page> {
    const context = await browser.newContext({ viewport: WINDOW, ignoreHTTPSErrors: true, ...device });
    // A busy machine takes its time to load the app.
    context.setDefaultTimeout(60_000);
    const handed = session && { token: session.token, apiUrl: backend.url };
    await context.addInitScript((__brovik) => {
      if (__brovik) Object.assign(window, { __brovik });
    }, handed);
    const page = await context.newPage();
    await page.goto(new URL(path, backend.url).href);
    return page;
  }

  /** The companion on a computer that is not linked yet. It keeps its data through a restart. */
  async function startComputer(
    userData = mkdtempSync(join(data, 'computer-')),
    env: Record<string, string> = {},
  ): Promise<RunningCompanion> {
    companion ??= buildCompanion(join(data, 'companion'));
    const web = join(userData, 'web');
    copyFullApp(web, backend.url);
    const computer = await startCompanion(await companion, userData, {
      BROVIK_API_URL: backend.url,
      BROVIK_WEB_BUILD: web,
      NODE_EXTRA_CA_CERTS: backend.certificate,
      ...env,
    });
    computers.push(computer);
    return computer;
  }

  return {
    backend,
    browser,
    call,
    open,

    /** The sign-in code that was last sent to a phone number of ten digits. */
    codeFor: (phone: string) => said.findLast((line) => line.includes(phone))?.match(/\d{6}$/)?.[0] ?? '',

    /** An account that is done with onboarding. */
    async createAccount(profile: UpdateProfileRequest = {}) {
      const session = await call<AuthSession>('POST /auth/device', { deviceId: crypto.randomUUID() });
      const told = { name: 'Sam Rivers', onboardingComplete: true, ...profile };
      await call('PATCH /profile', told, session.token);
      return session;
    },

    /** Opens the app signed in. */
    openAs: (session: AuthSession, path = '/lock', device: BrowserContextOptions = {}) =>
      open(path, device, session),

    /** The sides of check-ins of which the backend holds a photo on its disk. */
    checkInPhotos: () =>
      readdirSync(join(data, 'media'), { recursive: true, encoding: 'utf8' })
        .flatMap((file) => /checkin-.*-(\w+)\.jpg$/.exec(file)?.[1] ?? [])
        .sort(),

    startComputer,

    /** The companion on a computer that is linked to the account. */
    startLinkedComputer({ token, userId }: AuthSession, config: Partial<DesktopConfig> = {}, env = {}) {
      const userData = mkdtempSync(join(data, 'computer-'));
      writeFileSync(join(userData, 'config.json'), JSON.stringify({ token, userId, ...config }));
      return startComputer(userData, env);
    },

    async close() {
      await Promise.all(computers.map((computer) => computer.stop()));
      await browser.close();
      await backend.close();
      rmSync(data, { recursive: true, force: true });
    },
  };
}

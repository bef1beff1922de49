import { randomUUID } from 'node:crypto';
import {
  type ActivityEvent,
  firstCharacters,
  localDay,
  type ProductivitySettings,
  type ProductivitySettingsResponse,
} from '@brovik/shared';
import type { Companion } from '../companion';
import { type FrontWindow, frontWindowOn } from './front-window';

const SAMPLE_MS = 5000;
const FLUSH_MS = 60_000;
const SETTINGS_MS = 5 * 60_000;
/** After this long without input nobody is at the computer. */
const IDLE_THRESHOLD_S = 60;

/** Time in one app, on one of its sites. */
interface Bucket {
  day: string;
  app: string;
  domain?: string;
  /** As it was at the first sample. */
  title?: string;
  idle?: true;
  startedAt: string;
  seconds: number;
}

/** The site of a web address; any other address has none. */
export function domainOf(url: string | null | undefined): string | undefined {
  const [, host = ''] = /^https?:\/\/(?:[^/?#]*@)?([^/:?#]*)/i.exec(url ?? '') ?? [];
  return host.replace(/^www\./i, '').toLowerCase() || undefined;
}

function eventOf({ day, app, domain, title, seconds, ...rest }: Bucket): ActivityEvent {
  return {
    ...rest,
    app: firstCharacters(app, 200),
    title: title && firstCharacters(title, 500),
    domain: domain && firstCharacters(domain, 200),
    seconds,
  };
}

/**
 * Keeps a record of what the user does at this computer: looks at the front window every five seconds, adds
 * up, and sends what came together every minute. What can't be sent is dropped, so that nothing piles up.
 */
export class ProductivityTracker {
  #timers: NodeJS.Timeout[] = [];
  #buckets = new Map<string, Bucket>();
  /** Whose time is in the buckets. */
  #account = '';
  #settings: Pick<ProductivitySettings, 'trackingEnabled' | 'breakReminderMinutes' | 'captureTitles'> = {
    trackingEnabled: true,
    breakReminderMinutes: 50,
    captureTitles: true,
  };
  #continuousActiveS = 0;
  #sampledAt = 0;

  constructor(
    private readonly app: Pick<Companion, 'shell' | 'store' | 'requests'>,
    private readonly frontWindow: FrontWindow,
  ) {}

  start() {
    void this.refreshSettings();
    if (this.#timers.length) return;
    this.#timers = [
      setInterval(() => void this.sample(), SAMPLE_MS),
      setInterval(() => void this.flush(), FLUSH_MS),
      setInterval(() => void this.refreshSettings(), SETTINGS_MS),
    ];
  }

  /** Resolves when the last batch was sent or has failed. */
  stop(): Promise<void> {
    for (const timer of this.#timers) clearInterval(timer);
    this.#timers = [];
    this.frontWindow.stop();
    return this.flush();
  }

  /** The linked account; empty without one. What was recorded for another one is forgotten. */
  #linkedAccount() {
    const { token, userId } = this.app.store.load();
    const account = token && (userId || token);
    if (account !== this.#account) this.#buckets.clear();
    this.#account = account;
    return account;
  }

  async sample() {
    const account = this.#linkedAccount();
    if (!account || !this.#settings.trackingEnabled) return;
    // While the computer slept nobody was there either, though its idle time may not say so.
    if (Date.now() - this.#sampledAt >= IDLE_THRESHOLD_S * 1000) this.#continuousActiveS = 0;
    this.#sampledAt = Date.now();
    if (this.app.shell.idleSeconds() >= IDLE_THRESHOLD_S) {
      this.#continuousActiveS = 0;
      return this.#accumulate({ app: 'Idle', idle: true });
    }
    const front = await this.frontWindow.read();
    if (!front) return;
    const { app } = front;
    const domain = domainOf(front.url);
    // Only the first title of a bucket is kept, so later ones are not even read.
    const isNew = !this.#buckets.has(keyOf({ app, domain }));
    const title = isNew && this.#settings.captureTitles && (await front.title());
    if (this.#linkedAccount() !== account) return;
    this.#accumulate({ app, domain, title: title || undefined });
    this.#continuousActiveS += SAMPLE_MS / 1000;
    this.#maybeBreakNudge();
  }

  #accumulate(use: Pick<Bucket, 'app' | 'domain' | 'title' | 'idle'>) {
    const key = keyOf(use);
    const bucket = this.#buckets.get(key) ?? {
      ...use,
      day: localDay(),
      startedAt: new Date().toISOString(),
      seconds: 0,
    };
    bucket.seconds += SAMPLE_MS / 1000;
    this.#buckets.set(key, bucket);
  }

  #maybeBreakNudge() {
    const minutes = this.#settings.breakReminderMinutes;
    if (!(minutes > 0) || this.#continuousActiveS < minutes * 60) return;
    this.#continuousActiveS = 0;
    this.app.shell.notify({
      title: 'Time for a break',
      body: `${minutes} min without a break. Stand up, stretch and drink some water, then get back to it.`,
    });
  }

  async flush() {
    const account = this.#linkedAccount();
    const buckets = [...this.#buckets.values()];
    this.#buckets.clear();
    for (const day of new Set(buckets.map((bucket) => bucket.day))) {
      if (this.#linkedAccount() !== account) return;
      const { error } = await this.app.requests.apiAuthed('POST', '/activity/batch', {
        requestId: randomUUID(),
        day,
        tzOffsetMinutes: new Date().getTimezoneOffset(),
        events: buckets.filter((bucket) => bucket.day === day).map(eventOf),
      });
      if (error) console.warn('[tracker] flush failed:', error);
    }
  }

  async refreshSettings() {
    const { settings } = await this.app.requests.apiAuthed<ProductivitySettingsResponse>(
      'GET',
      '/activity/settings',
    );
    Object.assign(this.#settings, settings);
  }
}

const keyOf = ({ app, domain, idle }: Pick<Bucket, 'app' | 'domain' | 'idle'>) =>
  [localDay(), app, domain ?? '', idle ? 'idle' : ''].join('::');

/** Records the activity at this computer while it is linked. */
export function setupTracker(app: Companion, frontWindow = frontWindowOn(process.platform)) {
  if (!frontWindow) return;
  let tracker: ProductivityTracker | null = null;
  app.tracker = {
    sync() {
      if (app.store.load().token) {
        tracker ??= new ProductivityTracker(app, frontWindow);
        tracker.start();
      } else {
        void tracker?.stop();
      }
    },
    stop: async () => tracker?.stop(),
  };
}

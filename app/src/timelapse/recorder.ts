import { DAY_MS } from '@brovik/shared';
import type { Companion, Recorder } from '../companion';
import { type LockPollResult, liveKeyOf } from '../lock/lock-result';
import type { TimelapseChoice } from '../pages/tarnwick';
import { settings } from '../settings';
import {
  EVERY_MS,
  endPause,
  type Filming,
  type Frame,
  MAX_FRAMES,
  MIN_FRAMES,
  pictureCount,
  type TimelapseMeta,
  thin,
} from './film';
import { createFilmFiles } from './film-files';
import { createFinisher, type OnReady } from './finish';
import { createSources } from './sources';

/** Polls may lag: a lock must read as ended this long before its film is finished. */
const END_CONFIRM_MS = 6000;
/** Without input for this long, nobody is at the computer. */
const IN_USE_IDLE_S = 120;
/** Filming stops this long after the lock-in's start. */
const MAX_FILM_MS = DAY_MS;
/** The app may run for months: films that could not be sent are tried again, and those of nobody here go. */
const TIDY_EVERY_MS = 60 * 60_000;
/** A crash loses fewer frames than this. */
const WRITE_EVERY = 10;

const pastFilmCap = (startedAt: string) => Date.now() - Date.parse(startedAt) >= MAX_FILM_MS;

const joined = (separator: string, ...parts: (string | false)[]) => parts.filter(Boolean).join(separator);

/**
 * Films a lock-in as its account asks: the screen, the person at the computer, or both, a picture every two
 * seconds. The lock's poll results drive it. Everything it has is on disk, so that the next run can carry on.
 */
export class TimelapseRecorder implements Recorder {
  readonly #files;
  readonly #sources;
  readonly #finisher;
  #current: TimelapseMeta | null = null;
  #timer: NodeJS.Timeout | undefined;
  #ticking = false;
  #endSeenAt = 0;
  #screenLocked = false;
  #liveKey: string | null = null;
  /** The account knows of the film, in this run. */
  #announced = false;
  /** The open questions, by the lock-in that they are about. */
  #asking = new Map<string, AbortController>();
  /** Films may be waiting on disk that can be finished once no lock-in runs. */
  #leftoversDue = false;

  /** `speed`: how many times faster than usual the recorder's time passes. */
  constructor(
    private readonly app: Pick<Companion, 'shell' | 'store' | 'requests'>,
    onReady: OnReady,
    private readonly speed = 1,
  ) {
    this.#files = createFilmFiles(app.shell.userData);
    this.#sources = createSources(app.shell);
    this.#finisher = createFinisher(app, this.#files, onReady, speed);
    void this.#finisher.dropForgotten();
    setInterval(() => {
      this.#leftoversDue = true;
      void this.#finisher.dropForgotten();
    }, TIDY_EVERY_MS).unref();
    app.shell.onAway((away) => {
      this.#screenLocked = away;
      // Its light would stay on, and a stream doesn't outlive the computer's sleep.
      if (away) this.#sources.closeCamera();
    });
  }

  status() {
    const film = this.#current;
    if (this.state === 'without camera') return "Brovik can't film you";
    if (this.state === 'without screen') return "Brovik can't film your screen";
    if (!film || this.state !== 'on') return null;
    return `Filming a timelapse: ${joined(' + ', film.screen && 'screen', film.camera && 'you')}`;
  }

  get state(): Filming {
    const film = this.#current;
    if (film?.screen || film?.camera) {
      if (pastFilmCap(film.startedAt)) return 'ended';
      if (film.pausedAt) return 'paused';
      if (film.camera && this.#sources.cameraFails) return 'without camera';
      if (film.screen && this.#sources.screenFails) return 'without screen';
      return 'on';
    }
    const key = this.#liveKey ?? '';
    if (this.#asking.has(key)) return 'asking';
    if (this.#files.discarded.has(key)) return 'discarded';
    return this.#files.declined.has(key) ? 'declined' : 'off';
  }

  reconsider() {
    this.#sources.tryAgain();
    if (this.#liveKey) this.#files.declined.delete(this.#liveKey);
  }

  sync(result: LockPollResult) {
    const { token, userId } = this.app.store.load();
    const refused = result.unauthorized || result.needsRelink;
    // Nobody could end the film any more, or it would go on under another account.
    if (!token || refused || (this.#current && this.#current.userId !== userId)) {
      this.#stopCapture();
      this.#leftoversDue = true;
    }
    const { state, settings, error } = result;
    // A film that ends meanwhile can't be sent.
    if (error) this.#leftoversDue = true;
    if (!state) return;

    const key = liveKeyOf(result);
    this.#liveKey = key;
    const { screen = false, camera = false } = settings?.macTimelapse ?? {};
    const want = { screen, camera };
    for (const [asked, question] of this.#asking) {
      if (asked !== key || !(screen || camera)) question.abort();
    }
    if (this.#current && this.#current.key !== key) {
      this.#endSeenAt ||= Date.now();
      if (Date.now() - this.#endSeenAt < END_CONFIRM_MS / this.speed) return;
      this.#end(this.#current, !error);
    }
    this.#endSeenAt = 0;

    if (!key || !state.lockedSince) {
      if (this.#leftoversDue && !error) this.resumeLeftovers(null);
      return;
    }
    this.#leftoversDue = true;
    if (!this.#current && (screen || camera)) this.#start(key, state.lockedSince, want);
    if (!this.#current) return;
    this.#followPause(this.#current, Date.parse(settings?.manualLockPausedAt ?? ''));
    this.#followChoice(this.#current, want);
    if (this.#current.screen) this.#sources.checkScreenPermission();
  }

  discard(key: string) {
    if (this.#current?.key !== key) return;
    this.#stopCapture();
    this.#files.discarded.add(key);
    void this.#files.remove(key);
  }

  /** Finishes the films of lock-ins that are over. */
  resumeLeftovers(liveKey: string | null) {
    this.#leftoversDue = liveKey !== null;
    for (const key of this.#files.keys()) {
      const film = key !== liveKey && this.#files.readMeta(key);
      if (!film) continue;
      if (!film.endedAt) this.#files.writeMeta({ ...film, endedAt: film.lastFrameAt ?? Date.now() });
      void this.#finisher.finish(key);
    }
  }

  async forget(userId: string) {
    this.#stopCapture();
    const isTheirs = (key: string) => (this.#files.readMeta(key)?.userId ?? userId) === userId;
    await Promise.all(this.#files.keys().filter(isTheirs).map(this.#files.remove));
  }

  #start(key: string, startedAt: string, want: TimelapseChoice) {
    // It read as ended for a while: its film is on its way. Or that was discarded, and there is no other.
    if (this.#finisher.isFinishing(key) || this.#files.discarded.has(key)) return;
    const film = this.#unended(key);
    // The account may not have heard yet what was turned off before the restart.
    const isAllowed = film && (film.screen || !want.screen) && (film.camera || !want.camera);
    if (isAllowed) this.#begin(key, startedAt, want);
    else void this.#ask(key, startedAt, want);
  }

  #followPause(film: TimelapseMeta, pausedAt: number) {
    if (pausedAt && !film.pausedAt) {
      film.pausedAt = pausedAt;
      this.#sources.closeCamera();
    } else if (!pausedAt && film.pausedAt) endPause(film, Date.now());
    else return;
    this.#files.writeMeta(film);
  }

  #followChoice(film: TimelapseMeta, { screen, camera }: TimelapseChoice) {
    if (film.screen === screen && film.camera === camera) return;
    Object.assign(film, { screen, camera });
    this.#files.writeMeta(film);
    if (!camera) this.#sources.closeCamera();
  }

  /** The film of this account that a restart broke off. */
  #unended(key: string) {
    const film = this.#files.readMeta(key);
    const { userId } = this.app.store.load();
    return film && !film.endedAt && (film.userId ?? userId) === userId ? film : null;
  }

  /** Asks once a lock-in, and only at the computer that is in use. */
  async #ask(key: string, startedAt: string, want: TimelapseChoice) {
    if (this.#asking.has(key) || this.#files.declined.has(key) || pastFilmCap(startedAt) || !this.#inUse())
      return;
    const question = new AbortController();
    this.#asking.set(key, question);
    const { shell } = this.app;
    const what = joined(' and ', want.screen && 'your screen', want.camera && 'you (camera)');
    shell.focus();
    const answer = await shell
      .messageBox({
        type: 'question',
        message: 'Film a timelapse of this lock-in?',
        detail: `Brovik films ${what} while you're locked in. When it ends, you pick Post or Discard. Less than a minute makes no film.`,
        buttons: ['Film', 'Not this time'],
        // The box comes while the user types: Return must not consent.
        defaultId: 1,
        cancelId: 1,
        signal: question.signal,
      })
      .catch(() => null);
    this.#asking.delete(key);
    if (question.signal.aborted) return;
    if (answer === 0) {
      if (key === this.#liveKey && !this.#current) this.#begin(key, startedAt, want);
    } else if (answer !== null) this.#decline(key);
  }

  #decline(key: string) {
    this.#files.declined.add(key);
    console.log(`timelapse: ${key} declined`);
  }

  #begin(key: string, startedAt: string, want: TimelapseChoice) {
    const { userId } = this.app.store.load();
    const started = { key, startedAt, everyMs: EVERY_MS, frames: [], seq: 0 };
    const film: TimelapseMeta = { ...(this.#unended(key) ?? started), userId, ...want };
    this.#current = film;
    this.#announced = false;
    this.#files.writeMeta(film);
    console.log(`timelapse: filming ${key} (${this.status()})`);
    this.#schedule(film);
  }

  #schedule(film: TimelapseMeta) {
    clearInterval(this.#timer);
    this.#timer = setInterval(() => void this.#tick(), film.everyMs / this.speed);
  }

  #stopCapture() {
    clearInterval(this.#timer);
    this.#sources.closeCamera();
    this.#current = null;
  }

  #end(film: TimelapseMeta, canSend: boolean) {
    this.#stopCapture();
    film.endedAt = Date.now();
    if (film.pausedAt) endPause(film, film.endedAt);
    this.#files.writeMeta(film);
    if (canSend) void this.#finisher.finish(film.key);
  }

  #inUse() {
    return this.app.shell.idleSeconds() < IN_USE_IDLE_S;
  }

  async #tick() {
    const film = this.#current;
    if (!film || this.#ticking || this.#screenLocked) return;
    const films = () => this.#current === film && !film.pausedAt;
    if (!films() || pastFilmCap(film.startedAt) || !this.#inUse()) return this.#sources.closeCamera();
    if (film.camera && !this.#sources.cameraOpen) {
      // Also without a frame of the screen: where the camera is refused, nothing is filmed.
      return this.#sources.openCamera(() => films() && film.camera);
    }
    this.#ticking = true;
    try {
      const [screen, camera] = await Promise.all([
        film.screen ? this.#sources.grabScreen() : null,
        film.camera ? this.#sources.grabCamera() : null,
      ]);
      if ((screen || camera) && films()) this.#save(film, screen, camera);
    } catch (error) {
      console.error('[timelapse]', (error as Error).message);
    } finally {
      this.#ticking = false;
    }
  }

  #save(film: TimelapseMeta, screen: Buffer | null, camera: Buffer | null) {
    film.seq++;
    const frame: Frame = { at: Date.now() };
    if (screen) frame.s = `s${film.seq}.jpg`;
    if (camera) frame.c = `c${film.seq}.jpg`;
    if (frame.s && screen) this.#files.write(film.key, frame.s, screen);
    if (frame.c && camera) this.#files.write(film.key, frame.c, camera);
    film.frames.push(frame);
    film.lastFrameAt = frame.at;
    // Friends wait for what is announced: not for a film that is too short in the end.
    if (!this.#announced && pictureCount(film) >= MIN_FRAMES) {
      this.#announced = true;
      void this.#finisher.announce(film);
    }
    if (pictureCount(film) > MAX_FRAMES) this.#thin(film);
    else if (film.seq % WRITE_EVERY === 0) this.#files.writeMeta(film);
  }

  #thin(film: TimelapseMeta) {
    const dropped = thin(film);
    // The record first: a crash must not leave it with pictures that are gone.
    this.#files.writeMeta(film);
    for (const file of dropped) void this.#files.removeFile(film.key, file);
    this.#schedule(film);
  }
}

export function setupRecorder(app: Companion) {
  const { shell } = app;
  const onReady: OnReady = (_key, posted) => {
    shell.notify({
      title: 'Your timelapse is ready',
      body: posted
        ? 'It takes the place of the one you posted. You can still discard it in Brovik.'
        : 'Only you can see it. Post it or discard it in Brovik.',
      onClick: () => app.windows.openDashboard(),
    });
    app.windows.push('onTimelapsesChanged');
  };
  app.recorder = new TimelapseRecorder(app, onReady, settings.filmSpeed);
}

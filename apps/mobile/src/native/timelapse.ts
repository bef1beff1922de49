import { optionalModule } from './optional-module';

/** The film of a lock-in, made into a clip that can be posted. */
export type TimelapseClip = {
  clipUri: string;
  posterUri: string;
  durationSec: number;
  /** Width over height. */
  ratio: number;
};

export type TimelapseUpload = {
  videoUrl: string;
  posterUrl: string;
  token: string;
  durationSec: number;
  ratio: number;
};

/** How an upload ended: `ok` once the backend has taken the film. */
export type TimelapseUploadEvent = { key: string; ok: boolean; status: number };

type Subscription = { remove(): void };

/** The phone's recorder. It films for one key at a time and keeps each key's frames until told to discard them. */
export type TimelapseModule = {
  isAvailable(): boolean;
  requestPermission(): Promise<boolean>;
  /** Films for the key from now on, after the frames it already has. */
  start(key: string): Promise<void>;
  pause(): Promise<void>;
  stop(): Promise<{ frames: number }>;
  /** Null when the lock-in was under a minute. */
  exportClip(key: string, options: { label: string }): Promise<TimelapseClip | null>;
  /** Settles once the upload is under way; the listener hears how it ended. */
  upload(key: string, options: TimelapseUpload): Promise<void>;
  /** The keys whose frames are on this phone. */
  pending(): Promise<string[]>;
  discard(key: string): Promise<void>;
  setDimmed(dimmed: boolean): Promise<void>;
  addUploadListener(listener: (event: TimelapseUploadEvent) => void): Subscription;
};

const absent: TimelapseModule = {
  isAvailable: () => false,
  requestPermission: async () => false,
  start: async () => {},
  pause: async () => {},
  stop: async () => ({ frames: 0 }),
  exportClip: async () => null,
  upload: async () => {},
  pending: async () => [],
  discard: async () => {},
  setDimmed: async () => {},
  addUploadListener: () => ({ remove: () => {} }),
};

/** Films a lock-in with the front camera, on phones whose build can. */
export const timelapse = optionalModule<TimelapseModule>('FocusTimelapse') ?? absent;

import type { TimelapseModule, TimelapseUpload, TimelapseUploadEvent } from '../src/native/timelapse';

/** A phone that can film. Its films outlive the app, as files do. */
export function fakeRecorder() {
  /** Minutes filmed, by key. */
  const films = new Map<string, number>();
  const labels: string[] = [];
  const uploads = new Map<string, TimelapseUpload>();
  const listeners = new Set<(event: TimelapseUploadEvent) => void>();
  const phone = {
    films,
    labels,
    uploads,
    allowed: true,
    broken: false,
    filming: undefined as string | undefined,
    dimmed: false,
    /** Lets an upload end as the backend answers it. */
    endUpload(key: string, status = 200) {
      for (const listener of listeners) listener({ key, status, ok: status === 200 });
    },
  };
  const recorder: TimelapseModule = {
    isAvailable: () => true,
    requestPermission: async () => phone.allowed,
    async start(key) {
      if (phone.broken) throw new Error('No camera.');
      phone.filming = key;
      films.set(key, films.get(key) ?? 45);
    },
    async pause() {
      phone.filming = undefined;
    },
    async stop() {
      phone.filming = undefined;
      return { frames: 0 };
    },
    async exportClip(key, { label }) {
      if (phone.broken) throw new Error('No space left.');
      labels.push(label);
      const clip = { clipUri: `file:///${key}.mp4`, posterUri: `file:///${key}.jpg` };
      return (films.get(key) ?? 0) < 1 ? null : { ...clip, durationSec: 27.6, ratio: 0.75 };
    },
    upload: async (key, options) => void uploads.set(key, options),
    pending: async () => [...films.keys()],
    discard: async (key) => void films.delete(key),
    async setDimmed(dimmed) {
      phone.dimmed = dimmed;
    },
    addUploadListener(listener) {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  };
  return Object.assign(phone, { recorder });
}

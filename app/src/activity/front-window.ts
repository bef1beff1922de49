import { readMacFront } from './mac-front-window';
import { sampleWindows, stopWindows } from './windows-front-window';

/** What the user looks at. */
export interface Front {
  app: string;
  /** The address of a browser's front tab, where the system tells. */
  url?: string | null;
  title(): Promise<string | null>;
}

export interface FrontWindow {
  /** Null when the system does not tell. */
  read(): Promise<Front | null>;
  /** Ends what reading has left running. */
  stop(): void;
}

/** Null where the front window cannot be read. */
export function frontWindowOn(platform: NodeJS.Platform): FrontWindow | null {
  if (platform === 'darwin') return { read: readMacFront, stop() {} };
  if (platform !== 'win32') return null;
  return {
    async read() {
      const front = await sampleWindows();
      return front && { app: front.app, title: async () => front.title };
    },
    stop: stopWindows,
  };
}

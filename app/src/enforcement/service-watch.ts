import type { DesktopConfig } from '../store';
import type { DaemonStatus } from './daemon-status';
import { POLL_TIMEOUT_MS, pollMs } from './lock-poll';

export const STATUS_READ_MS = 2_000;
/** The system starts a service again that has ended, and one that was just installed takes a moment. */
const START_MS = 12_000;
const MISSED_POLLS = 2;

/** A poll lasts until its time-out where nobody answers it. */
const longestSilence = (cfg: DesktopConfig) => MISSED_POLLS * (pollMs(cfg, 5) + POLL_TIMEOUT_MS);

/** Left by a service that was killed: the lock that it tells of may be long over, or none may have been known. */
export const isOutdated = ({ heartbeat }: DaemonStatus, cfg: DesktopConfig) =>
  Date.now() - Date.parse(heartbeat) > longestSilence(cfg);

/**
 * Tells by its heartbeat whether the system service runs. Time is counted in reads of its status: while the computer
 * sleeps there are none, and a clock that is set does not matter.
 */
export function createServiceWatch() {
  let heartbeat: string | undefined;
  let silentMs = 0;

  /** To be asked every two seconds. False once it has been silent for too long. */
  return (status: DaemonStatus | null, cfg: DesktopConfig) => {
    const runs = status && !status.stopped;
    if (runs && status.heartbeat !== heartbeat) {
      heartbeat = status.heartbeat;
      silentMs = 0;
      return true;
    }
    silentMs += STATUS_READ_MS;
    return silentMs <= (runs ? longestSilence(cfg) : START_MS);
  };
}

import { uptime } from 'node:os';
import type { DesktopConfig } from '../store';
import type { DaemonStatus } from './daemon-status';
import { POLL_TIMEOUT_MS, pollMs, SILENCE_MS } from './lock-poll';

export const STATUS_READ_MS = 2_000;
/** The system starts a service again that has ended, and one that was just installed takes a moment. */
const START_MS = 12_000;
const MISSED_POLLS = 2;

/** A poll lasts until its time-out where nobody answers it. */
const longestSilence = (cfg: DesktopConfig) => MISSED_POLLS * (pollMs(cfg, 5) + POLL_TIMEOUT_MS);

const ageOf = ({ heartbeat }: DaemonStatus) => Date.now() - Date.parse(heartbeat);

/** The process that wrote this still runs. After a restart of the computer another one may have its number. */
export function isRunning(status: DaemonStatus) {
  if (!(ageOf(status) < uptime() * 1000)) return false;
  try {
    return process.kill(status.pid, 0);
  } catch (error) {
    // It is the system's.
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

/** By now there should be news, also where nobody answers it: the lock that it tells of may be over. */
export const isLate = (status: DaemonStatus, cfg: DesktopConfig) =>
  !isRunning(status) || ageOf(status) > pollMs(cfg, 5) + SILENCE_MS + STATUS_READ_MS;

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
    // On a full disk it can't tell that it is there.
    return silentMs <= (runs ? longestSilence(cfg) : START_MS) || (!!runs && isRunning(status));
  };
}

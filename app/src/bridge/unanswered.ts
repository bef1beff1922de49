import type { Actions } from './tarnwick';

const failed = (error: string) => () => ({ ok: false as const, error });
const noService = () => ({ supported: false, installed: false, managed: false });

/** What each action answers as long as no feature has taken it: its own failure. */
export function unanswered(): Actions {
  return {
    getConfig: () => Promise.reject(new Error('No settings yet.')),
    saveConfig: () => Promise.reject(new Error('No settings yet.')),
    linkDesktop: failed("Couldn't reach Brovik."),
    startDeviceLink: failed("Couldn't reach the server."),
    pollDeviceLink: () => ({ status: 'error', error: "Couldn't reach the server." }),
    getLock: () => ({ state: null }),
    emergencyUnlock: failed('Not running'),
    startLockIn: failed("Couldn't lock in. Try again."),
    pauseLockIn: failed("Couldn't do that. Try again."),
    setLockTitle: failed("Couldn't do that. Try again."),
    endLockIn: failed("Couldn't end it. Try again."),
    setLockAnytime: () => ({ ok: true }),
    setTimelapse: () => ({ ok: true }),
    timelapses: () => ({ error: "Couldn't load your timelapses." }),
    postTimelapse: () => ({ error: 'not linked' }),
    discardTimelapse: () => ({ error: 'not linked' }),
    daemonStatus: noService,
    unlinkComputer: failed("Couldn't reach the server."),
    enableDaemon: noService,
    disableDaemon: noService,
    openSettings: () => {},
    openFullApp: () => {},
    mealWeeks: () => ({ error: 'not linked' }),
    openGroceryList: () => {},
    activityToday: () => ({ error: 'not linked' }),
    activityReport: () => ({ error: 'not linked' }),
    activitySettings: () => ({ error: 'not linked' }),
    setActivitySettings: () => ({ error: 'not linked' }),
    exportReport: failed('not linked'),
    openExternal: () => {},
  };
}

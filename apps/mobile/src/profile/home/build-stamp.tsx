/*
 * Builds one line from the app's version, runtime, channel, code and backend, and shows it as text
 * that can be selected. `thisBuild` gathers the live values when the caller passes no build of its
 * own. Parts that are unknown drop out, except the version, which becomes “?”.
 */
import { dotted, localFormat } from '@brovik/shared';
import Constants from 'expo-constants';

import { API_URL } from '@/api/settings';
import { type AppUpdate, appUpdate } from '@/native/app-update';
import { T } from '@/ui';

type Build = { version?: string; update: AppUpdate; apiUrl: string };

const thisBuild = (): Build => ({
  version: Constants.expoConfig?.version,
  update: appUpdate(),
  apiUrl: API_URL,
});

const timeOf = localFormat({
  month: 'short',
  day: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
});

/**
 * An id alone doesn't make it an update: a launch from the embedded bundle counts as embedded too.
 * Eight characters of the id keep the line short.
 */
function codeOf({ updateId, isEmbeddedLaunch, commitTime }: AppUpdate) {
  if (!updateId || isEmbeddedLaunch) return 'embedded';
  return `update ${updateId.slice(0, 8)}${commitTime ? ` (${timeOf(new Date(commitTime))})` : ''}`;
}

/**
 * Takes the host name up to its first dot.
 */
function backendOf(apiUrl: string) {
  try {
    return `api ${new URL(apiUrl).hostname.split('.')[0]}`;
  } catch {
    // `new URL` throws on text that is no absolute URL; the stamp then goes without this part.
    return undefined;
  }
}

/** What somebody who helps a user asks first: which app, which code, which backend. */
export const buildStamp = (app = 'Brovik', { version = '?', update, apiUrl } = thisBuild()) =>
  dotted(
    `${app} ${version}`,
    update.runtimeVersion && `runtime ${update.runtimeVersion}`,
    update.channel,
    codeOf(update),
    backendOf(apiUrl),
  );

export const BuildStamp = ({ app, extra }: { app?: string; extra?: string }) => (
  <T v="cap" muted num center selectable>
    {dotted(buildStamp(app), extra)}
  </T>
);

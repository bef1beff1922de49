import { roundTo, type WorkoutSpot, within } from '@brovik/shared';

import { squadApi } from '@/api/squad';
import { type LocationService, locationService, type Point } from '@/native/location';

import { closeLocationAsk, showLocationAsk } from './location-ask';

const FRESH_MS = 2 * 60_000;
const STATS_PATIENCE_MS = 3000;

const rounded = ({ latitude, longitude }: Point): WorkoutSpot => ({
  lat: roundTo(latitude, 4),
  lng: roundTo(longitude, 4),
});

/** Where the user works out, if the phone may tell and does so within the limit. Never asks for permission. */
export async function spotNow(limitMs: number): Promise<WorkoutSpot | undefined> {
  const service = locationService;
  if (!service) return undefined;
  const allowed = await service.permission('foreground').catch(() => undefined);
  if (!allowed?.granted) return undefined;
  const known = await service.lastPosition(FRESH_MS).catch(() => null);
  const position = known ?? (await within(limitMs, service.position('balanced')).catch(() => undefined));
  return position && rounded(position);
}

/** Asks for location so that friends at the same gym can be tagged; answers whether it was allowed just now. */
export async function askForLifting(): Promise<boolean> {
  if (!locationService) return false;
  const now = await locationService.permission('foreground').catch(() => undefined);
  if (!now || now.granted || !now.canAskAgain || !(await hasFriends())) return false;
  return ask(locationService);
}

async function hasFriends() {
  const stats = await within(STATS_PATIENCE_MS, squadApi.stats()).catch(() => undefined);
  return stats?.entries.some(({ user }) => !user.me) ?? false;
}

async function ask(service: LocationService) {
  try {
    await showLocationAsk('whileUsing', 'lifted');
    return (await service.requestPermission('foreground')).granted;
  } catch {
    return false;
  } finally {
    closeLocationAsk();
  }
}

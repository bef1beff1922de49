import type { LockSchedule } from '@brovik/shared';
import { vi } from 'vitest';

import { milesBetween } from '../src/focus/places/place-labels';
import type { AppBlockerModule } from '../src/native/app-blocker-module';
import type { Circle, Geofences } from '../src/native/geofences';
import type { LocationScope, LocationService, Point } from '../src/native/location';

/*
 * A phone that can be carried around. It stands in for the facades of the app blocker, of location and of geofences:
 * `vi.mock('@/native/location', () => import('../../test/fake-phone'))`, and so on. For an app that starts anew in the
 * test: `import * as fakePhone from '../../test/fake-phone'`, and `vi.mock('@/native/app-blocker', () => fakePhone)`.
 */

const METRES_PER_MILE = 1609.344;

const newPhone = () => ({
  at: { latitude: 0, longitude: 0 } as Point,
  /** The leave that the app has, and what the user will answer when asked for more. */
  allowed: { foreground: true, background: true } as Record<LocationScope, boolean>,
  answers: { foreground: true, background: true } as Record<LocationScope, boolean>,
  /** Apps picked for each mode and place, and what the next visit to the picker leaves. */
  picked: {} as Record<string, number>,
  nextPick: { count: 2, keptBack: 0 },
  /** The places whose apps are blocked now. */
  blocked: new Set<string>(),
  /** The mode whose apps the lock blocks, and those before it. */
  closed: '',
  closedSoFar: [] as string[],
  /** What the system knows of the routines, and the Android apps that it would block. */
  routines: [] as LockSchedule[],
  snoozed: [] as string[],
  apps: [] as string[],
  circles: [] as Circle[],
  refusesCircles: false,
});

export const phone = newPhone();
export const resetPhone = () => void Object.assign(phone, newPhone());

const pick = async (id: string) => {
  phone.picked[id] = phone.nextPick.count;
  return phone.nextPick;
};
async function close(mode = '') {
  phone.closed = mode;
  phone.closedSoFar.push(mode);
  return true;
}
const plan = async (routines: LockSchedule[] = []) => {
  phone.routines = routines;
  return true;
};

/** The phone's app blocker. A test may take calls away, as older blockers lack them. */
export const blocker = {
  isSupported: () => true,
  getAuthorizationStatus: async () => 'approved',
  presentAppPicker: pick,
  presentAppPickerAddOnly: pick,
  getSelectionCount: async (id: string) => phone.picked[id] ?? 0,
  getInstalledApps: async () =>
    ['Chat', 'Mail', 'Maps'].map((label) => ({ label, packageName: `com.${label.toLowerCase()}` })),
  applyBlock: close,
  clearBlock: () => close(),
  setSchedules: plan,
  clearSchedules: () => plan(),
  setScheduleSnooze: async (_until, ids) => {
    phone.snoozed = ids ?? [];
  },
  setBlockedApps: async (apps) => {
    phone.apps = apps;
  },
  applyPlaceBlock: async (id: string) => phone.blocked.add(id).has(id),
  clearPlaceBlock: async (id: string) => phone.blocked.delete(id),
  isPlaceBlocking: async (id: string) => phone.blocked.has(id),
  applyGymBlock: async () => true,
} as Partial<AppBlockerModule>;

const { createAppBlocker } =
  await vi.importActual<typeof import('../src/native/app-blocker')>('../src/native/app-blocker');
export const AppBlocker = createAppBlocker(blocker as AppBlockerModule, 'ios');

const permission = (scope: LocationScope) => ({ granted: phone.allowed[scope], canAskAgain: true });

export const locationService: LocationService = {
  permission: async (scope) => permission(scope),
  async requestPermission(scope) {
    phone.allowed[scope] = phone.answers[scope];
    return permission(scope);
  },
  position: async () => phone.at,
  lastPosition: async () => phone.at,
  pointsOf: async (address) => [3, 1, 2, 4].map((north) => ({ latitude: north, longitude: address.length })),
  addressesAt: async ({ latitude }) => [{ name: `House ${latitude}`, street: 'Main Street', city: 'Leeds' }],
};

let atEdge: Parameters<Geofences['define']>[1] | undefined;

export const geofences: Geofences = {
  define: (_task, onEvent) => {
    atEdge = onEvent;
  },
  async watch(_task, circles) {
    if (phone.refusesCircles) throw new Error('Location is off.');
    phone.circles = circles;
  },
};

/** Carries the phone to a point, over the edges of the circles in between. */
export async function carryTo(point: Point) {
  const before = phone.at;
  phone.at = point;
  for (const circle of phone.circles) {
    const isIn = (at: Point) => milesBetween(at, circle) * METRES_PER_MILE < circle.radiusM;
    if (isIn(before) !== isIn(point)) await atEdge?.({ entered: isIn(point), circleId: circle.id });
  }
}

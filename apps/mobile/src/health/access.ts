import { healthStore } from '@/native/health-store';
import { storedTextFor } from '@/store';

/** The system's names for what the app reads and saves. */
export const HEALTH_TYPES = {
  workouts: 'HKWorkoutTypeIdentifier',
  steps: 'HKQuantityTypeIdentifierStepCount',
  weight: 'HKQuantityTypeIdentifierBodyMass',
  activeEnergy: 'HKQuantityTypeIdentifierActiveEnergyBurned',
  heartRate: 'HKQuantityTypeIdentifierHeartRate',
} as const;

// A set flag is "1". Whom the phone's Health is connected with is the account's affair: the next user of the phone
// is asked anew. What the system was asked stays true for everybody.
const connected = storedTextFor('guest', 'brovik.health.connected');
/** Set while the user has switched Health off in the app. */
const off = storedTextFor('guest', 'brovik.health.off');
const energyAsked = storedTextFor('device', 'brovik.health.energyAsked');
const heartAsked = storedTextFor('device', 'brovik.health.heartAsked');

const isSet = async (flag: typeof connected) => (await flag.read()) === '1';

export const healthAvailable = () => healthStore() !== undefined;
export const healthConnectedHere = () => isSet(connected);
export const healthEnabled = async () => !(await isSet(off));
export const setHealthEnabled = (on: boolean) => (on ? off.remove() : off.write('1'));
export const noteConnected = () => connected.write('1');

/** The health store, unless the user has switched it off in the app. */
export const readableHealth = async () => ((await healthEnabled()) ? healthStore() : undefined);
/** The health store of a user who has connected it. */
export const connectedHealth = async () => ((await healthConnectedHere()) ? readableHealth() : undefined);

export const healthHeartRateAsked = () => isSet(heartAsked);
export const healthReadsHeartRate = async () =>
  (await connectedHealth()) !== undefined && (await healthHeartRateAsked());
export const activeKcalAsked = () => isSet(energyAsked);

const { workouts, activeEnergy, heartRate } = HEALTH_TYPES;

/** Puts the system's question for all that the app can use. It rejects when the system doesn't answer. */
export async function askForHealth() {
  await healthStore()?.requestAccess(Object.values(HEALTH_TYPES), [workouts, activeEnergy]);
  await Promise.all([energyAsked.write('1'), heartAsked.write('1')]);
}

/** Asks for one type more. Whether the user agreed the system keeps to itself; this tells that it was asked. */
async function askToRead(type: string, asked: typeof heartAsked): Promise<boolean> {
  const store = healthStore();
  if (!store) return false;
  try {
    await store.requestAccess([type], []);
  } catch {
    return false;
  }
  await asked.write('1');
  return true;
}

export const askHeartRate = () => askToRead(heartRate, heartAsked);
export const askForActiveKcal = () => askToRead(activeEnergy, energyAsked);

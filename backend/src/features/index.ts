import type { Feature } from '../context';
import { alarms } from './alarms';
import { download } from './download';
import { health } from './health';
import { lock } from './lock';
import { lockHistory } from './lock-history';
import { lockIn } from './lock-in';
import { pairing } from './pairing';
import { profile } from './profile';
import { signIn } from './sign-in';

/** Everything that the backend answers, one file each. */
export const features: Feature[] = [
  health,
  download,
  signIn,
  pairing,
  profile,
  lock,
  lockIn,
  lockHistory,
  alarms,
];

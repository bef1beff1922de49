import type { Feature } from '../context';
import { download } from './download';
import { health } from './health';
import { pairing } from './pairing';
import { profile } from './profile';
import { signIn } from './sign-in';

/** Everything that the backend answers, one file each. */
export const features: Feature[] = [health, download, signIn, pairing, profile];

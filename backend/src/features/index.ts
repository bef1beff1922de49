import type { Feature } from '../context';
import { download } from './download';
import { health } from './health';

/** Everything that the backend answers, one file each. */
export const features: Feature[] = [health, download];

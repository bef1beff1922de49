/*
 * The place page for the gym's fixed id, with `/gym` as its home.
 */
import { GYM_ID } from './place';
import { PlacePage } from './place-page';

export const GymLockScreen = () => <PlacePage id={GYM_ID} title="Gym lock" home="/gym" />;

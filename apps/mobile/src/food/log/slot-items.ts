import { FUEL_SLOT_LABEL, FUEL_SLOTS } from '@brovik/shared';

/** The slots as a segmented control lists them. */
export const SLOT_ITEMS = FUEL_SLOTS.map((value) => ({ value, label: FUEL_SLOT_LABEL[value] }));

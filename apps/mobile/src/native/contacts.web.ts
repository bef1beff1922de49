/*
 * Reports no contacts book, and null for its phone numbers.
 */
import type * as Phone from './contacts';

export const contactsAvailable: typeof Phone.contactsAvailable = async () => false;
export const getContactPhones: typeof Phone.getContactPhones = async () => null;

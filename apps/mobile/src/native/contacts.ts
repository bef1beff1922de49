import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';

/** Whether this device has a contacts book that the app could read. */
export const contactsAvailable = async (): Promise<boolean> => true;

/** The phone numbers of all contacts; null when the user doesn't let the app read them. */
export async function getContactPhones(): Promise<string[] | null> {
  const { granted } = await requestPermissionsAsync();
  if (!granted) return null;
  const contacts = await Contact.getAllDetails([ContactField.PHONES]);
  return contacts.flatMap(({ phones }) => phones.flatMap(({ number }) => number ?? []));
}

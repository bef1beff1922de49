/** Stands in for the protected store, which a test's page lacks. */
export const secrets = new Map<string, string>();

export const secureGet = async (key: string) => secrets.get(key);
export const secureSet = async (key: string, value: string) => void secrets.set(key, value);
export const secureDelete = async (key: string) => void secrets.delete(key);

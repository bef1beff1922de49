/** A page has no native modules. */
export const optionalModule = <T>(_name: string): T | undefined => undefined;

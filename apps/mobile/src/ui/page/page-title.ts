/** A phone's screens have their header alone. */
export const usePageTitle = (..._args: unknown[]) => {};

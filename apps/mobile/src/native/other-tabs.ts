/** Begins anew when another tab of this browser changes one of these stored texts. A phone has one app. */
export const followOtherTabs = (..._keys: string[]) => {};

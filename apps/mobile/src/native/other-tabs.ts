// A phone has one app.

/** Runs when another tab of this browser changes a stored text. */
export const onOtherTabs = (_key: string, _run: () => void) => {};

/** Begins anew when another tab of this browser changes one of these stored texts. */
export const followOtherTabs = (..._keys: string[]) => {};

import type { Theme } from './theme';

/** Sheets that any screen may open. The root stack and each tab's stack register a route for every one. */
export const APP_SHEETS = ['ai-consent', 'screen-time-ask'] as const;

export type AppSheet = (typeof APP_SHEETS)[number];

const tabs = ['lock', 'fuel', 'gym', 'squad', 'you'];

let path = '/';

/** Remembers the screen on show. The root layout calls it on every change of the path. */
export const notePath = (current: string) => {
  path = current;
};

/** The tab that a path belongs to, if any. */
export const tabOf = (current: string) => tabs.find((tab) => tab === current.split('/')[1]);

/** The route that opens the sheet over the user's current tab, or over everything outside the tabs. */
export function sheetHref(name: AppSheet) {
  const tab = tabOf(path);
  return tab ? `/${tab}/${name}` : `/${name}`;
}

/** How every stack presents a sheet route. */
export const sheetOptions = (theme: Theme) =>
  ({
    presentation: 'formSheet',
    headerShown: false,
    sheetAllowedDetents: 'fitToContents',
    sheetGrabberVisible: true,
    sheetCornerRadius: 24,
    contentStyle: { backgroundColor: theme.surface },
  }) as const;

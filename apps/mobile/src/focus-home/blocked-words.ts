/*
 * Turns the counts of a mode into the title, detail and button label of its card. The cases are
 * tried in order, so the empty mode is settled first.
 */
import { counted } from '@brovik/shared';

export interface Blocked {
  appCount: number;
  siteCount: number;
  /** Only the listed apps stay open. */
  allowList: boolean;
  locked: boolean;
}

/** What a mode blocks, in the words of its card. */
export function blockedWords({ appCount, siteCount, allowList, locked }: Blocked) {
  const apps = counted(appCount, 'app');
  const sites = counted(siteCount, 'site');
  if (appCount + siteCount === 0) {
    return { title: 'Nothing blocked yet', detail: 'Pick the apps this mode blocks', edit: 'Choose' };
  }
  if (allowList) {
    return {
      title: locked ? `Only ${apps} open` : `Allows only ${apps}`,
      detail: 'Everything else is blocked',
      edit: 'Edit',
    };
  }
  // At least one site is left here, so sites take the title. With apps they move to the detail:
  // "Blocks 1 app" over "1 site".
  if (appCount === 0) return { title: locked ? `${sites} on lock` : `Blocks ${sites}`, edit: 'Edit' };
  return {
    title: locked ? `${apps} on lock` : `Blocks ${apps}`,
    detail: siteCount > 0 ? sites : undefined,
    edit: 'Edit',
  };
}

import { capitalized, counted } from '@brovik/shared';

import { appsLabel } from '@/focus/modes/mode';

export interface Blocked {
  /** Undefined: picked on a phone that alone knows how many. */
  appCount?: number;
  siteCount: number;
  /** Only the listed apps stay open, on the phone. */
  allowList: boolean;
  locked: boolean;
  /** What has to happen before sites are blocked, which a computer alone does. */
  sitesWaitFor?: string;
}

export const blocksNothing = ({ appCount, siteCount }: Pick<Blocked, 'appCount' | 'siteCount'>) =>
  appCount === 0 && siteCount === 0;

/** What a mode blocks, in the words of its card. */
export function blockedWords(blocked: Blocked): { title: string; detail?: string } {
  const { appCount, siteCount, allowList, locked, sitesWaitFor } = blocked;
  const apps = appsLabel(appCount);
  const sites = counted(siteCount, 'site');
  if (blocksNothing(blocked)) {
    return {
      title: 'Nothing blocked yet',
      detail: `Pick the apps this mode ${allowList ? 'leaves open' : 'blocks'}`,
    };
  }
  if (appCount === 0) {
    return {
      title: locked ? `${sites} on lock` : `Blocks ${sites}`,
      detail: sitesWaitFor && `Once ${sitesWaitFor}`,
    };
  }
  if (allowList) {
    return {
      title: locked ? `Only ${apps} open` : `Allows only ${apps}`,
      detail: 'Everything else on your phone is blocked',
    };
  }
  return {
    title: locked ? `${capitalized(apps)} on lock` : `Blocks ${apps}`,
    detail: siteCount > 0 ? [sites, sitesWaitFor].filter(Boolean).join(' once ') : undefined,
  };
}

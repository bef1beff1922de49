import { planFromScan } from '@brovik/shared';
import { useEffect, useMemo, useState } from 'react';

import { useGymData, useGymLoad } from '@/gym/data';

import { useScans } from '../scan-store';
import { optionsFromParams, startingOptions } from './plan-options';
import { useScanPlan } from './scan-plan';

export type PlanParams = Partial<Record<'scanId' | 'days' | 'minutes' | 'equipment', string>>;

/** The plan that an address asks for: made anew from a check-in, or the one that the user follows. */
export function useShownPlan({ scanId, days, minutes, equipment }: PlanParams) {
  useGymLoad();
  const gym = useGymData();
  const { scans, loaded: scansLoaded, refresh } = useScans();
  const { draft, build, open } = useScanPlan();
  const [handled, setHandled] = useState<string>();

  const source = scanId ? undefined : gym.program?.madeFrom;
  const wanted = scanId ?? source?.scanId;
  const scan = wanted ? scans.find(({ id }) => id === wanted) : scans[0];
  const isMissing = !scansLoaded || (!!scanId && !scan);
  useEffect(() => {
    if (isMissing) void refresh();
    // Once for each address: a check-in that isn't there would be asked for again and again.
  }, [scanId]);

  let key: string | undefined;
  if (scanId || gym.loaded) key = source ? `program:${source.scanId}` : scan && `scan:${scan.id}`;
  useEffect(() => {
    if (!key || key === handled) return;
    if (source && gym.program) open(gym.program);
    else if (scan) {
      const asked = optionsFromParams({ days, minutes, equipment });
      build(scan, asked ?? startingOptions(gym.program, gym.trainDays));
    }
    setHandled(key);
  });

  const fullDose = useMemo(
    () => draft?.fullDose ?? (draft && scan ? planFromScan(scan, draft.options).fullDose : true),
    [draft, scan],
  );
  return {
    draft: key && key === handled ? draft : undefined,
    /** There is nothing to make a plan from. */
    isNone: !key && scansLoaded && (!!scanId || gym.loaded),
    scan,
    fullDose,
  };
}

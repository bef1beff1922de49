/*
 * Asks for location in up to two steps, first while the app is open and then at any time, each
 * after an explainer. Nothing is asked when leave is already given or the system won't ask again.
 * Both exported functions close the explainer in `finally`, so it also goes when a request fails.
 */
import { closeLocationAsk, type LocationAskReason, showLocationAsk } from '@/location/location-ask';
import { type LocationService, locationService } from '@/native/location';

/** Asks for location while the app is open, after the explainer. The caller closes the explainer. */
async function askForeground(service: LocationService, why: LocationAskReason): Promise<boolean> {
  const { granted, canAskAgain } = await service.permission('foreground');
  if (granted || !canAskAgain) return granted;
  await showLocationAsk('whileUsing', why);
  return (await service.requestPermission('foreground')).granted;
}

export async function allowHere(service: LocationService): Promise<boolean> {
  try {
    return await askForeground(service, 'here');
  } finally {
    closeLocationAsk();
  }
}

/** What watching arrivals needs: location at any time. */
export async function allowArrivals(): Promise<'ok' | 'denied' | 'needsAlways'> {
  if (!locationService) return 'denied';
  try {
    if (!(await askForeground(locationService, 'arrive'))) return 'denied';
    // Only looked up once the first step is granted. From here on a refusal is "needsAlways", not
    // "denied".
    const { granted, canAskAgain } = await locationService.permission('background');
    if (granted) return 'ok';
    if (!canAskAgain) return 'needsAlways';
    await showLocationAsk('always', 'arrive');
    return (await locationService.requestPermission('background')).granted ? 'ok' : 'needsAlways';
  } finally {
    closeLocationAsk();
  }
}

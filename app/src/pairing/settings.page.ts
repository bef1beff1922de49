import type { Tarnwick } from '../bridge/tarnwick';
import { statusText } from '../tray/texts';

declare const tarnwick: Tarnwick;

const show = (result: Parameters<typeof statusText>[0]) => {
  (document.getElementById('status') as HTMLElement).textContent = statusText(result).line;
};
tarnwick.onUpdate(show);
void tarnwick.getLock().then(show);

import { find, make, put } from '../pages/dom';
import type { TimelapseChoice } from '../pages/tarnwick';
import type { Filming } from '../timelapse/film';
import { isReady, lockInRuns } from './lock-view';
import { lastResult, onRender, overlay, redraw } from './page-state';
import { showSelf } from './self-view';

const SOURCES = [
  ['screen', 'Screen'],
  ['camera', 'You'],
] as const;

const switches = [...document.querySelectorAll('.film')].flatMap((row) =>
  SOURCES.map(([source, label]) => {
    const control = make('input', { type: 'checkbox', role: 'switch' });
    row.append(make('label', {}, label, control));
    return { source, control };
  }),
);

/** What the aside of a running lock-in says. */
const STATES: Record<Filming, string> = {
  off: 'Off',
  asking: 'Waiting for your answer',
  declined: 'Not filmed',
  discarded: 'Discarded',
  on: 'Filming',
  paused: 'Paused',
  ended: 'Ended after 24 hours',
  'without camera': "Can't film you",
  'without screen': "Can't film your screen",
};

const NEITHER: TimelapseChoice = { screen: false, camera: false };

/** The account's choice. Where filming was declined it is not this computer's: a switch turned on asks again. */
function choice(): TimelapseChoice {
  const { settings, filming } = lastResult() ?? {};
  const isRefused = filming === 'declined' || filming === 'discarded';
  return (!isRefused && settings?.macTimelapse) || NEITHER;
}

/** What of this computer a timelapse films, in the lock-in card and in the card of a running lock-in. */
export function startFilmSwitches() {
  const filming = find('filming');
  const lockIn = find('lock-in');

  onRender((result, linked) => {
    const film = choice();
    put(filming, { hidden: !isReady(result, linked) || !lockInRuns(result) });
    put(find('filming-state'), { textContent: STATES[result.filming ?? 'off'] });
    for (const { source, control } of switches) {
      // The account takes no other film of that lock-in.
      put(control, { checked: film[source], disabled: result.filming === 'discarded' });
    }
    const card = [filming, lockIn].find(({ hidden }) => !hidden);
    const showsSelf = film.camera && result.filming !== 'paused' && result.filming !== 'ended';
    const slot = showsSelf ? card?.querySelector<HTMLElement>('.self-view') : null;
    showSelf(
      slot ?? null,
      card === filming
        ? 'This is what the timelapse films.'
        : 'The timelapse films you like this during the lock-in.',
    );
  });

  for (const { source, control } of switches) {
    control.onchange = () => {
      const macTimelapse = { ...choice(), [source]: control.checked };
      overlay({ macTimelapse });
      void tarnwick.setTimelapse(macTimelapse);
    };
  }
  document.addEventListener('visibilitychange', redraw);
}

import { find, make, put } from '../pages/dom';
import { drawIcon } from '../pages/icons';
import { twoClicks } from '../pages/two-clicks';
import { briefError } from './brief-error';
import { goOnFrom } from './hero';
import { activeLists, blockedBeside } from './lock-view';
import { onRender, redraw, refresh } from './page-state';

const unlock = find<HTMLButtonElement>('unlock');
const list = find('blocked-list');
let drawn = '';
let isEnding = false;
/** On the button. */
const failure = briefError(2500);

function drawChips({ sites, apps }: ReturnType<typeof activeLists>) {
  const wanted = JSON.stringify([sites, apps]);
  if (wanted === drawn) return;
  drawn = wanted;
  const appChips = apps.map((app) => {
    const icon = make('span');
    drawIcon(icon, 'laptop');
    return make('li', { className: 'chip', title: 'App on this computer' }, icon, app);
  });
  list.replaceChildren(...sites.map((site) => make('li', { className: 'chip' }, site)), ...appChips);
}

/** What this computer blocks, and the emergency unlock. */
export function startBlockedCard() {
  const clicks = twoClicks(unlock, {
    armedLabel: 'Click again to unlock',
    rest: redraw,
    async act() {
      isEnding = true;
      redraw();
      const outcome = await tarnwick.emergencyUnlock();
      isEnding = false;
      if (!outcome.ok) return failure.tell(outcome.error);
      await refresh();
      goOnFrom(unlock);
    },
  });

  onRender((result) => {
    const { state, blocking } = result;
    const isOpen = !state?.shouldLock || !blocking || blocking.now === 'free';
    put(find('blocked'), { hidden: isOpen });
    if (isOpen) return;
    put(find('blocked-heading'), {
      textContent:
        blocking.now === 'blocking' ? 'Blocking on this computer' : 'To be blocked on this computer',
    });
    const lists = activeLists(result);
    // While nobody answers, no apps are closed.
    if (result.error) lists.apps = [];
    const isEmpty = !lists.sites.length && !lists.apps.length;
    put(find('blocked-mode'), { textContent: lists.name });
    const beside = blockedBeside(result);
    put(find('blocked-beside'), { hidden: !beside, textContent: beside });
    put(list, { hidden: isEmpty });
    drawChips(lists);
    const left = state.emergencyUnlocksRemaining;
    put(unlock, { hidden: !(left > 0) || !!state.activeUnlockUntil || !!state.strict });
    const label = isEnding ? 'Unlocking…' : `Emergency unlock · ${left} left`;
    if (!clicks.armed) put(unlock, { textContent: failure.text || label });
  });
}

import { serviceText, turnOnText } from '../enforcement/service-text';
import { accountText } from '../lock/lock-result';
import { find, put, whileBusy } from '../pages/dom';
import { onRender, setAccount } from './page-state';

const READ_MS = 5000;

const synced = find('synced');
const turnOn = find<HTMLButtonElement>('service-on');

async function loadFooter() {
  const { token, userId } = await tarnwick.getConfig();
  setAccount(token ? userId || 'unnamed' : '');
  const service = await tarnwick.daemonStatus();
  const { state, warning } = serviceText(service);
  const isShown = service.supported && !!token;
  put(find('service'), { hidden: !isShown });
  put(find('service-state'), { textContent: `System-level blocking ${state}` });
  const action = turnOnText(service);
  put(turnOn, { hidden: !action, textContent: action ?? '' });
  put(find('service-warning'), { hidden: !isShown || !warning, textContent: warning });
}

/** Whom this computer follows, and how firmly it blocks. */
export function startFooter() {
  void loadFooter();
  setInterval(loadFooter, READ_MS);
  // It may have just been unlinked, or linked: the account's cards go and come at once.
  onRender((result, linked) => {
    put(synced, { textContent: linked ? accountText(result) : '' });
    if (linked ? !result.state : !result.error) void loadFooter();
  });
  turnOn.onclick = async () => {
    await whileBusy(turnOn, tarnwick.enableDaemon);
    await loadFooter();
  };
  find('open-full-app').onclick = () => void tarnwick.openFullApp();
}

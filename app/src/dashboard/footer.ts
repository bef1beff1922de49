import { serviceText, turnOnText } from '../enforcement/service-text';
import { accountText } from '../lock/lock-result';
import { find, put, whileBusy } from '../pages/dom';
import { onRender, setAccount } from './page-state';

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
  // The computer may have just been linked or unlinked, and the system service turned on or off elsewhere.
  onRender((result, linked) => {
    put(synced, { textContent: linked ? accountText(result) : '' });
    void loadFooter();
  });
  turnOn.onclick = async () => {
    await whileBusy(turnOn, tarnwick.enableDaemon);
    await loadFooter();
  };
  find('open-full-app').onclick = () => void tarnwick.openFullApp();
}

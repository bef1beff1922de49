import { find, make, put, whileBusy } from '../pages/dom';
import { setAccount } from './page-state';

const READ_MS = 5000;

const synced = find('synced');
const turnOn = find<HTMLButtonElement>('service-on');

async function loadFooter() {
  const { token, userId } = await tarnwick.getConfig();
  const account = token ? userId || 'your account' : '';
  setAccount(account);
  if (synced.title !== account || !account) {
    synced.title = account;
    synced.replaceChildren(...(account ? ['Synced as ', make('b', {}, account)] : []));
  }
  const { supported, managed } = await tarnwick.daemonStatus();
  put(find('service'), { hidden: !supported || !token });
  put(find('service-state'), { textContent: `System-level blocking ${managed ? 'on' : 'off'}` });
  put(turnOn, { hidden: managed });
}

/** Whom this computer follows, and how firmly it blocks. */
export function startFooter() {
  void loadFooter();
  setInterval(loadFooter, READ_MS);
  turnOn.onclick = async () => {
    await whileBusy(turnOn, tarnwick.enableDaemon);
    await loadFooter();
  };
  find('open-full-app').onclick = () => void tarnwick.openFullApp();
}

/*
 * Shows either how to link this computer or how it stands once linked, with the lock's state and
 * the switch for system-level blocking. Loading subscribes to updates, then reads the lock and the
 * token: with a token the linked view opens, without one a code is fetched and polled until it is
 * approved, expires or is replaced. Pushed results are rendered at once and can send a linked page
 * back to linking. Requests for codes and polls can outlive their view, so a counter tells late
 * answers from current ones.
 */
import './settings.css';
import { capitalized } from '@brovik/shared';
import { canTurnOff, serviceText, turnOnText } from '../enforcement/service-text';
import { accountText, isRefused, type LockPollResult } from '../lock/lock-result';
import { find, make, put, whileBusy } from '../pages/dom';
import { drawIcon, drawIcons } from '../pages/icons';
import type { PageIcon } from '../pages/page-icons';
import { twoClicks } from '../pages/two-clicks';
import { formatCode, statusLine } from './settings-texts';

const POLL_MS = 2500;
const SLOW_MS = 1500;

const title = find('title');
const subtitle = find('subtitle');
const code = find('code');
const hint = find('hint');
const linkAnew = find<HTMLButtonElement>('link-anew');
const unlink = find<HTMLButtonElement>('unlink');
const service = find('service');
const serviceSwitch = find<HTMLButtonElement>('service-switch');
const serviceUpdate = find<HTMLButtonElement>('service-update');

/** What shows only while the computer is being linked, and what only once it is. */
const linking = [find('code-heading'), find('steps')];
/**
 * The unlink button is never hidden by itself, only with this group, so the rest of the page reads
 * its hidden flag to learn which view is open.
 */
const linked = [find('status'), find('note'), find('photos'), unlink];

/**
 * Holds either the polling interval or the single retry after a failed request for a code.
 * clearInterval cancels both in a browser.
 */
let pollTimer: ReturnType<typeof setInterval> | undefined;
/** Counts the views and codes: an answer that was asked for in an earlier one comes too late. */
let view = 0;
/**
 * Kept so that the link's texts can be drawn again without a new result, as after a refused
 * unlinking.
 */
let last: LockPollResult = {};
/** Why it could not be unlinked or linked anew: that stands until the lock is over. */
let refusal = '';

function setStatus(icon: PageIcon, line: string) {
  const place = find('status-icon');
  place.className = icon;
  drawIcon(place, icon);
  find('status-line').textContent = line;
}

function render(result?: LockPollResult) {
  if (!result) return;
  last = result;
  // Compares with false on purpose: a result without a state, as when offline, says nothing about
  // the lock and leaves the refusal standing.
  if (result.state?.shouldLock === false) refusal = '';
  setStatus(...statusLine(result));
  // Sites may be closed here also for a computer that is not linked.
  if (unlink.hidden) find('status').hidden = !result.blocking?.closed;
  else renderLink();
}

function renderLink() {
  const expired = isRefused(last);
  put(code, { hidden: expired });
  put(subtitle, {
    textContent: expired ? 'No longer linked to your Brovik account.' : 'Linked to your Brovik account.',
  });
  // A refusal outranks the usual account text and is the only one of the two marked as an error.
  setPairStatus(refusal || accountText(last), !!refusal);
}

function setPairStatus(text: string, isError = false) {
  put(hint, { textContent: text });
  hint.classList.toggle('error', isError);
}

function stopPolling() {
  clearInterval(pollTimer);
  // Clearing the timer does not stop a request already sent. Raising the count makes its answer
  // count as late.
  view++;
}

function showView(isLinked: boolean, heading: string) {
  stopPolling();
  title.textContent = heading;
  for (const part of linking) part.hidden = isLinked;
  for (const part of linked) part.hidden = !isLinked;
}

function showCode(shown?: string) {
  code.textContent = formatCode(shown);
  code.className = shown ? '' : 'waiting';
  code.hidden = false;
}

function offerLink(label: string) {
  linkAnew.textContent = label;
  linkAnew.hidden = false;
}

/** Nothing is wrong, or no longer. */
function clearTrouble() {
  setPairStatus('');
  linkAnew.hidden = true;
}

/** The user may try again at once; this goes on trying as well. */
function tellTrouble(error: string) {
  setPairStatus(error, true);
  offerLink('Try again');
}

async function startLinkFlow() {
  service.hidden = true;
  showView(false, 'Link this computer');
  subtitle.textContent = 'Enter the code below on your phone.';
  showCode();
  clearTrouble();
  await askForCode();
}

async function askForCode() {
  // Taken before the wait. A click on the link button meanwhile raises the count, and this
  // request's code is then dropped.
  const current = view;
  const slow = setTimeout(() => {
    // On a retry the earlier error still stands in the hint and is not replaced by the waiting
    // text.
    if (view === current && !hint.textContent) setPairStatus('Waiting for Brovik to answer…');
  }, SLOW_MS);
  const started = await tarnwick.startDeviceLink();
  clearTimeout(slow);
  if (view !== current) return;
  // During a lock the computer keeps its link, so the linked view returns with the reason and no
  // retry is set.
  if (!started.ok && started.locked) return showLinked(started.error);
  if (!started.ok) {
    tellTrouble(started.error || "Couldn't get a code.");
    // Asks again without starting the whole flow over, so the error and its button stay while the
    // retry runs.
    pollTimer = setTimeout(askForCode, POLL_MS);
    return;
  }
  clearTrouble();
  showCode(started.code);
  // The interval does not wait for answers, so several polls for one code can be under way
  // together.
  pollTimer = setInterval(() => void poll(started.code), POLL_MS);
}

async function poll(shown: string) {
  const current = view;
  const { status, error } = await tarnwick.pollDeviceLink(shown);
  // Comes before the check for lateness: the session is stored before this answer is given, so the
  // computer is linked whichever view is open.
  if (status === 'linked') return showLinked();
  if (view !== current) return;
  if (status === 'expired') {
    // An expired code can't be approved any more. This also discards other polls still under way,
    // which could clear the message below.
    stopPolling();
    showCode();
    setPairStatus('That code expired.');
    offerLink('Get a new code');
  } else if (status === 'error') tellTrouble(error || 'Connection error. Try again.');
  else clearTrouble();
}

function showLinked(refused = '') {
  showView(true, 'This computer');
  const check = make('span');
  drawIcon(check, 'check');
  code.replaceChildren(check, 'Linked');
  code.className = 'linked';
  // Without an argument this wipes a refusal left from before.
  refusal = refused;
  renderLink();
  offerLink('Re-link this computer');
  void loadDaemon();
}

function offerChange(button: HTMLButtonElement, label: string, change: () => Promise<unknown>) {
  put(button, { textContent: `${label} system-level blocking…` });
  // Assigning onclick replaces the former handler, so repeated status reads don't make one click
  // run several changes.
  button.onclick = async () => {
    button.textContent = label === 'Turn off' ? 'Turning off…' : 'Waiting for your admin password…';
    // The status is read again after a failure as well, which puts the proper label back.
    await whileBusy(button, change).finally(loadDaemon);
  };
}

async function loadDaemon() {
  const status = await tarnwick.daemonStatus();
  const { supported, managed } = status;
  const turnOn = turnOnText(status);
  // Its change is under way.
  if (serviceSwitch.disabled || serviceUpdate.disabled) return;
  // The view may have changed during the wait, so a late status must not bring the service back
  // into the linking view.
  service.hidden = !supported || unlink.hidden;
  const { state, warning } = serviceText(status);
  put(find('service-state'), { textContent: capitalized(state) });
  put(find('service-warning'), { hidden: !warning, textContent: warning });
  // A service that is managed and still has something to turn on needs an update, which gets its
  // own button beside the switch.
  put(serviceUpdate, { hidden: !managed || !turnOn });
  offerChange(serviceUpdate, 'Update', tarnwick.enableDaemon);
  const canEnd = canTurnOff(status);
  // Hidden only when the service can be neither turned off nor turned on.
  put(serviceSwitch, { className: canEnd ? '' : 'primary', hidden: !canEnd && !turnOn });
  if (canEnd) offerChange(serviceSwitch, 'Turn off', tarnwick.disableDaemon);
  else offerChange(serviceSwitch, 'Turn on', tarnwick.enableDaemon);
}

async function checkLinked() {
  const { token } = await tarnwick.getConfig();
  // The flag is read after the wait. Of two checks under way together, the first switches the view
  // at once and the second then finds nothing to do.
  if (!token && !unlink.hidden) await startLinkFlow();
}

async function load() {
  tarnwick.onUpdate((result) => {
    render(result);
    // It can be turned on and off elsewhere too, and the account be deleted on the phone.
    if (!unlink.hidden) void loadDaemon();
    // Being offline leaves the state out too, so the token decides whether the link is really
    // gone.
    if (!unlink.hidden && !result.state) void checkLinked();
  });
  // Subscribed first, so no update is missed during this wait. The result is also kept for the
  // linked view, which draws its text from it.
  render(await tarnwick.getLock());
  const { token } = await tarnwick.getConfig();
  if (token) showLinked();
  else await startLinkFlow();
}

drawIcons();
linkAnew.onclick = () => void startLinkFlow();
twoClicks(unlink, {
  armedLabel: 'Click again to unlink',
  rest() {
    unlink.textContent = 'Unlink this computer';
  },
  async act() {
    const outcome = await tarnwick.unlinkComputer();
    // Reads the token rather than trusting the outcome alone; an empty one opens the linking view.
    if (outcome.ok) void checkLinked();
    else {
      refusal = outcome.error;
      renderLink();
    }
  },
});
void load();

/*
 * Shows and edits the title of the running lock-in. A click swaps the line for the field; typing
 * saves after a second's rest, and leaving the field saves what is still new. While a save is
 * under way its text counts as the title, and renders leave the line alone as long as the field is
 * open.
 */
import { find, put } from '../pages/dom';
import { failure } from './hero';
import { lockInRuns } from './lock-view';
import { lastResult, onRender, redraw } from './page-state';

const SAVE_AFTER_MS = 1000;

const line = find('lock-title');
const field = find<HTMLInputElement>('lock-title-field');
const note = find('lock-title-note');
let editing = false;
let before = '';
let saved = '';
/** On its way. */
let sent: string | undefined;
/** It couldn't be saved: the field offers it again. */
let unsaved: string | undefined;
let saveTimer: ReturnType<typeof setTimeout> | undefined;

const currentTitle = () => sent ?? lastResult()?.settings?.manualLockTitle ?? '';

function edit() {
  editing = true;
  before = currentTitle();
  saved = before;
  field.value = unsaved ?? before;
  put(line, { hidden: true });
  put(field, { hidden: false });
  put(note, { hidden: false });
  field.select();
}

async function save(text: string) {
  const title = text.trim();
  if (title === saved.trim()) return;
  saved = text;
  sent = title;
  redraw();
  const outcome = await tarnwick.setLockTitle(text);
  // A later save may have put its own title here by now, which must stay.
  if (sent === title) sent = undefined;
  unsaved = outcome.ok ? undefined : text;
  if (!outcome.ok) {
    // To leave the field tries again.
    saved = currentTitle();
    failure.tell(outcome.error);
  }
  redraw();
}

function endEdit(text: string) {
  if (!editing) return;
  // Hiding the field can blur it, which calls this again; with the flag down that call returns at
  // once.
  editing = false;
  clearTimeout(saveTimer);
  void save(text);
  // Asked before the field is hidden, since hiding can take the focus away.
  const hadFocus = document.activeElement === field;
  put(field, { hidden: true });
  put(note, { hidden: true });
  redraw();
  if (hadFocus) line.focus();
}

/** The running lock-in's title: a line that turns into a field when it is clicked. */
export function startLockTitle() {
  onRender((result) => {
    if (editing) return;
    const isRunning = lockInRuns(result);
    if (!isRunning) unsaved = undefined;
    const title = currentTitle();
    put(line, {
      hidden: !isRunning,
      textContent: title ? `${title} ✎` : '+ What are you working on?',
      className: title ? 'link named' : 'link',
    });
  });

  line.onclick = edit;
  field.oninput = () => {
    clearTimeout(saveTimer);
    saveTimer = setTimeout(() => void save(field.value), SAVE_AFTER_MS);
  };
  field.onkeydown = (event) => {
    if (event.isComposing || !['Enter', 'Escape'].includes(event.key)) return;
    // The line has the focus next: this key must not press it.
    event.preventDefault();
    // Escape goes back to the title from before the edit. If the timer has already saved something
    // newer, this sends the old one again.
    endEdit(event.key === 'Enter' ? field.value : before);
  };
  field.onblur = () => endEdit(field.value);
  window.addEventListener('blur', () => endEdit(field.value));
}

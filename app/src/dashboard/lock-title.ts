import { find, put } from '../pages/dom';
import { failure } from './hero';
import { lockInRuns } from './lock-view';
import { lastResult, onRender, overlay, redraw } from './page-state';

const SAVE_AFTER_MS = 1000;

const line = find('lock-title');
const field = find<HTMLInputElement>('lock-title-field');
const note = find('lock-title-note');
let editing = false;
let before = '';
let saved = '';
let saveTimer: ReturnType<typeof setTimeout> | undefined;

const currentTitle = () => lastResult()?.settings?.manualLockTitle ?? '';

function edit() {
  editing = true;
  before = currentTitle();
  saved = before;
  field.value = before;
  put(line, { hidden: true });
  put(field, { hidden: false });
  put(note, { hidden: false });
  field.select();
}

function save(text: string) {
  if (text.trim() === saved.trim()) return;
  saved = text;
  overlay({ manualLockTitle: text.trim() || undefined });
  void tarnwick.setLockTitle(text).then((outcome) => outcome.ok || failure.tell(outcome.error));
}

function endEdit(text: string) {
  if (!editing) return;
  editing = false;
  clearTimeout(saveTimer);
  save(text);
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
    const title = currentTitle();
    put(line, {
      hidden: !lockInRuns(result),
      textContent: title ? `${title} ✎` : '+ What are you working on?',
      className: title ? 'link named' : 'link',
    });
  });

  line.onclick = edit;
  field.oninput = () => {
    clearTimeout(saveTimer);
    saveTimer = setTimeout(() => save(field.value), SAVE_AFTER_MS);
  };
  field.onkeydown = (event) => {
    if (event.isComposing || !['Enter', 'Escape'].includes(event.key)) return;
    // The line has the focus next: this key must not press it.
    event.preventDefault();
    endEdit(event.key === 'Enter' ? field.value : before);
  };
  field.onblur = () => endEdit(field.value);
  window.addEventListener('blur', () => endEdit(field.value));
}

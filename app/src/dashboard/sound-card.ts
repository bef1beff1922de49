/*
 * Lets the user choose focus music, its volume and break reminders, and plays the music. The card
 * is filled once per account from its stored choices; after that the controls act on the sound
 * directly and send each choice on. Changes that could not be sent are collected and go out with
 * the next save or load. Stopping clears all of it, so that the next load reads afresh.
 */
import type { FocusTrack, ProductivitySettings } from '@brovik/shared';
import { drawChoices } from '../pages/choices';
import { find, put } from '../pages/dom';
import { Sound } from './focus-sounds';

const BREAKS = [
  [0, 'Off'],
  [25, '25 min'],
  [50, '50 min'],
  [90, '90 min'],
] as const;

const card = find('sound');
const volume = find<HTMLInputElement>('volume');
/**
 * Also the sign that the card is filled: while it is set, nothing is read again.
 */
let settings: ProductivitySettings | null = null;

function drawVolume() {
  volume.style.setProperty('--filled', volume.value);
  // Screen readers would say "0.5".
  volume.ariaValueText = `${Math.round(volume.valueAsNumber * 100)}%`;
}

/** What the account hasn't heard of yet: it is told once it answers. */
let unsaved: Partial<ProductivitySettings> = {};

async function save(change: Partial<ProductivitySettings> = {}) {
  // If a volume of 0.3 failed to save and a track is chosen next, both are sent together; a newer
  // value for the same setting wins.
  const sent = { ...unsaved, ...change };
  unsaved = sent;
  const { error } = await tarnwick.setActivitySettings(sent);
  // A save begun during the wait has put its own object here, which includes these changes. Only
  // the latest save may clear it, or a change still on its way would be forgotten if it failed.
  if (!error && unsaved === sent) unsaved = {};
}

function buildMusic(tracks: readonly FocusTrack[], { focusMusicTrack }: ProductivitySettings) {
  // The empty id stands for no music: it is saved like a track but stops the sound.
  const options = [['', 'Off'] as const, ...tracks.map(({ id, name }) => [id, name] as const)];
  const mark = drawChoices<string>(find('tracks'), options, (id) => {
    if (id) Sound.play(id, volume.valueAsNumber);
    else Sound.stop();
    void save({ focusMusicTrack: id });
  });
  mark(focusMusicTrack);
}

function buildBreaks({ breakReminderMinutes = 0 }: ProductivitySettings) {
  const mark = drawChoices<number>(
    find('breaks'),
    BREAKS,
    (minutes) => void save({ breakReminderMinutes: minutes }),
  );
  mark(breakReminderMinutes);
}

/** Reads the account's choices once; the sound that was on goes on. */
export async function loadSounds() {
  // Goes first, also when the card is filled, so that choices kept from an outage reach the
  // account before its settings are read.
  if (Object.keys(unsaved).length > 0) await save();
  if (settings) return;
  const answer = await tarnwick.activitySettings();
  // Two loads can overlap; the first to finish fills the card, and the other must not start the
  // sound again.
  if (!answer.settings || settings) return;
  settings = answer.settings;
  volume.valueAsNumber = settings.focusMusicVolume;
  drawVolume();
  buildMusic(answer.tracks ?? [], settings);
  buildBreaks(settings);
  put(card, { hidden: false });
  if (settings.focusMusicTrack) Sound.play(settings.focusMusicTrack, settings.focusMusicVolume);
}

/** The next account has choices of its own; without one, nothing could turn the sound off. */
export function stopSounds() {
  settings = null;
  unsaved = {};
  Sound.stop();
  put(card, { hidden: true });
}

volume.oninput = () => {
  drawVolume();
  Sound.setVol(volume.valueAsNumber);
};
// Dragging fires many input events but one change event at the end, so the sound follows the hand
// and the account gets one write.
volume.onchange = () => void save({ focusMusicVolume: volume.valueAsNumber });

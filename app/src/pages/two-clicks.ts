import { whileBusy } from './dom';

const ARMED_MS = 4000;

export interface TwoClicks {
  /** What the button says once the first click has armed it. */
  armedLabel: string;
  /** Puts the button's usual label back. */
  rest: () => void;
  act: () => Promise<void>;
}

/** Makes a button for what can't be taken back: only a second click within four seconds acts. */
export function twoClicks(button: HTMLButtonElement, { armedLabel, rest, act }: TwoClicks) {
  let arm: ReturnType<typeof setTimeout> | undefined;

  function disarm() {
    clearTimeout(arm);
    arm = undefined;
    button.classList.remove('armed');
    rest();
  }

  button.addEventListener('click', ({ detail }) => {
    if (arm) {
      // A double click is one decision: its second half has read nothing.
      if (detail > 1) return;
      disarm();
      void whileBusy(button, act);
      return;
    }
    arm = setTimeout(disarm, ARMED_MS);
    button.classList.add('armed');
    button.textContent = armedLabel;
  });

  // Nor is a key held down a second one.
  button.addEventListener('keydown', (event) => event.repeat && event.preventDefault());

  return {
    /** While it waits for the second click, redraws leave its label alone. */
    get armed() {
      return arm !== undefined;
    },
  };
}

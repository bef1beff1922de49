import type { ServiceStatus } from '../pages/tarnwick';

/** Who blocks on this computer, as its tray and its pages tell it. */
export function serviceText({ managed, trouble }: ServiceStatus) {
  const whileOpen = 'Brovik blocks only while it is open.';
  if (trouble === 'stopped') {
    return {
      state: 'stopped',
      sentence: `System-level blocking has stopped. Until it is on again, ${whileOpen}`,
    };
  }
  if (trouble) {
    return {
      state: 'on for another user',
      sentence: `Another user of this computer turned on system-level blocking. For you, ${whileOpen}`,
    };
  }
  return { state: managed ? 'on' : 'off', sentence: '' };
}

/** Whether it can be turned on here. Turned on for another user, it would be taken from them. */
export const mayTurnOn = ({ supported, managed, trouble }: ServiceStatus) =>
  supported && !managed && trouble !== 'of another user';

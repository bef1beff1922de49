import type { ServiceStatus } from '../pages/tarnwick';

/** How the system service is, behind the words "System-level blocking", and what that means for the user. */
export function serviceText({ managed, trouble }: ServiceStatus): { state: string; warning: string } {
  const whileOpen = 'Brovik blocks only while it is open.';
  if (trouble === 'stopped') return { state: 'stopped', warning: `Until it is on again, ${whileOpen}` };
  if (trouble) return { state: 'on for another user', warning: `For you, ${whileOpen}` };
  return { state: managed ? 'on' : 'off', warning: '' };
}

/** Whether it can be turned on here. Turned on for another user, it would be taken from them. */
export const mayTurnOn = ({ supported, managed, trouble }: ServiceStatus) =>
  supported && !managed && trouble !== 'of another user';

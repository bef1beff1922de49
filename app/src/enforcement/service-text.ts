import type { ServiceStatus } from '../pages/tarnwick';

/** How the system service is, behind the words "System-level blocking", and what that means for the user. */
export function serviceText({ managed, trouble, needsUpdate }: ServiceStatus): {
  state: string;
  warning: string;
} {
  const whileOpen = 'Brovik blocks only while it is open.';
  if (trouble === 'stopped') return { state: 'stopped', warning: `Until it is on again, ${whileOpen}` };
  if (trouble === 'of a former user')
    return {
      state: 'on for a user who is gone',
      warning: `Turn it off, then on again for you. Until then, ${whileOpen}`,
    };
  if (trouble) return { state: 'on for another user', warning: `For you, ${whileOpen}` };
  if (needsUpdate)
    return {
      state: 'on, not updated yet',
      warning: 'Brovik was updated. This part of it needs your permission.',
    };
  return { state: managed ? 'on' : 'off', warning: '' };
}

/** What turning it on does here, if it can be. Turned on for another user, it would be taken from them. */
export function turnOnText({ supported, managed, trouble, needsUpdate }: ServiceStatus) {
  if (!supported || (trouble && trouble !== 'stopped')) return undefined;
  if (!managed) return 'Turn on';
  return needsUpdate ? 'Update' : undefined;
}

/** Nobody else could turn off that of a user who is gone. */
export const canTurnOff = ({ managed, trouble }: ServiceStatus) => managed || trouble === 'of a former user';

/**
 * Names the alarm sounds in two groups and joins them, loud ones first.
 */
export const LOUD_ALARM_SOUNDS = ['siren', 'classic', 'radar', 'chime'] as const;
export const CALM_ALARM_SOUNDS = ['beep', 'marimba', 'bells', 'musicbox', 'sunrise'] as const;
export const ALARM_SOUNDS = [...LOUD_ALARM_SOUNDS, ...CALM_ALARM_SOUNDS] as const;

// The older, smaller kit. New screens are built from `@/ui`, whose members of the same names are others.

export * from '../brand/goat-climb';
export * from '../brand/sprite';
export * from '../coach/audit-reply-card';
export * from '../coach/brovik-block';
export * from '../coach/coach-avatar';
export * from '../coach/onboarding-scaffold';
export * from '../dictation/mic-button';
export * from './button';
export * from './card';
export * from './divider';
export * from './icon';
export * from './labels';
export * from './logo';
export * from './progress-bar';
export * from './screen';
export * from './text';
export * from './tokens';

export * from './coach-knowledge';
export * from './coach-prompt';
export * from './coach-records';
export * from './coach-tools';
export * from './onboarding-flow';
export * from './onboarding-profile';
export * from './time-audit';

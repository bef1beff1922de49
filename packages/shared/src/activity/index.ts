export * from './activity-records';
export * from './focus-tracks';
export * from './productivity-records';

export * from './alarm-records';
export * from './sounds';

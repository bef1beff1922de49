export * from './scan-share';

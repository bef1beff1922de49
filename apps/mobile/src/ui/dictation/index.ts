export * from './mic-button';
export * from './use-dictation';

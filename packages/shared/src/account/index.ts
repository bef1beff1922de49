export * from './account-answers';
export * from './analytics';
export * from './linking';
export * from './preferences';
export * from './profile';
export * from './sign-in';
export * from './you';

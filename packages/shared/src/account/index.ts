export * from './account-answers';
export * from './analytics';
export * from './linking';
export * from './preference-defaults';
export * from './preferences';
export * from './profile';
export * from './sign-in';
export * from './you';

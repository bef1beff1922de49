export * from './answers';
export * from './flow';
export * from './physique';
export * from './plan';
export * from './profile-from-answers';

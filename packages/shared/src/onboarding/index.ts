export * from './answers';
export * from './physique';
export * from './plan';

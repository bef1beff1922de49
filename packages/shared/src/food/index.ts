export * from './recipe-steps';

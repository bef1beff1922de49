export type * from './answers';
export * from './friends';
export * from './groups';
export * from './posts';
export * from './text';
export * from './users';

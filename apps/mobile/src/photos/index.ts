export * from './photo-options';
export * from './photo-pager';
export * from './photo-shapes';
export * from './photo-tag';

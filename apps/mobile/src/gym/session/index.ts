export * from './dates';
export * from './lines';
export * from './live-lifts';
export * from './live-session';
export {
  type LastDoneMap,
  type PlannedLift,
  planExercise,
  ruleFor,
} from './plan-lift';
export * from './program-edits';
export * from './session-from-template';
export * from './supersets';
export * from './template-summary';
export * from './today-plan';
export * from './typed-number';

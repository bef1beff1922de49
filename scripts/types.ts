/*
 * Runs the type checks alone and exits with 1 if any fails.
 */
import { types } from './checks';
import { runSteps } from './steps';

const outcomes = await runSteps(types);
process.exitCode = outcomes.every((outcome) => outcome.ok) ? 0 : 1;

import { prepareTypes, types } from './checks';
import { runSteps } from './steps';

await prepareTypes();
const outcomes = await runSteps(types);
process.exitCode = outcomes.every((outcome) => outcome.ok) ? 0 : 1;

/*
 * Runs the phones step alone and prints the last 600 characters of its output.
 */
import { phones } from './scripts/builds';
import { runSteps } from './scripts/steps';

const [o] = await runSteps([phones]);
console.log(o?.output.slice(-600));

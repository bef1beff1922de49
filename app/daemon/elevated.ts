import { tasks } from './tasks';

/** The program that the administrator prompt starts. */
const [task, ...args] = process.argv.slice(2);
try {
  tasks[task as keyof typeof tasks](...(args as [string, string, string]));
} catch (error) {
  console.error((error as Error).message);
  process.exitCode = 1;
}

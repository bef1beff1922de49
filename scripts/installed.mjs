import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';

const stamp = 'node_modules/.installed';
/** What the lock file asks for, in the form that this Node can load. */
const wanted = () =>
  createHash('sha256')
    .update(readFileSync('package-lock.json'))
    .update(process.versions.modules)
    .digest('hex');

export const isInstalled = () => existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted();

// npm runs this file whenever it has changed `node_modules`, whoever asked it to (see package.json).
if (process.argv[1]?.endsWith('installed.mjs')) writeFileSync(stamp, wanted());

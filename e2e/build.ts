import { buildFullApp } from '../scripts/full-app';

/** Once for all test files: each opens the same build. */
export default async function build() {
  const { ok, output } = await buildFullApp();
  if (!ok) throw new Error(output);
}

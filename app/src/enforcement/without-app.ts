import type { Frame } from './blocker-hosts-core';
import { quote } from './script-runner';

/** The lines outside the frame; all of them where its end is missing. */
const LINES_OUTSIDE =
  '$0 == start { held = $0; next } held == "" { print; next } { held = held "\\n" $0 } $0 == end { held = "" } END { if (held) print held }';

/**
 * On a Mac all users start the same app, and one may throw it away while it runs for another, whose sites would stay
 * closed for good. Behind a command that needs the app's program: does without it what opens them, if that is asked for.
 */
export function orWithoutApp(program: string, hosts: string, { start, end }: Frame, list: string): string {
  const [app, file, sites] = [program, hosts, list].map((path) => quote(path, 'darwin'));
  const lines = `awk -v start='${start}' -v end='${end}' '${LINES_OUTSIDE}' ${file}`;
  const steps = [
    `[ ! -e ${app} ]`,
    `grep -qx '\\[\\]' ${sites}`,
    `lines=$(${lines})`,
    // On a full disk the file stays as it is.
    `new=${file}.brovik-$$`,
    `cp -p ${file} "$new"`,
    `printf '%s\\n' "$lines" > "$new"`,
    `mv -f "$new" ${file}`,
  ];
  return ` || { ${steps.join(' && ')}; }`;
}

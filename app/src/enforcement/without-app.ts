import type { Frame } from './blocker-hosts-core';
import { flushCommands } from './hosts-file';
import { quote } from './script-runner';

/** All lines but the frame and those that close sites in it. Where its end is missing it is left as it is. */
const LINES_KEPT = `
$0 == start { if (held) print held; held = $0; kept = ""; next }
!held { print; next }
$0 == end { printf "%s", kept; held = ""; next }
{ held = held "\\n" $0 }
!/^(127\\.0\\.0\\.1|::1) [-_.0-9A-Za-z]+$/ { kept = kept $0 "\\n" }
END { if (held) print held }`;

/**
 * On a Mac all users start the same app, and one may throw it away while it runs for another, whose sites would stay
 * closed for good. Behind a command that needs the app's program: does without it what opens them, if that is asked for.
 */
export function orWithoutApp(program: string, hosts: string, { start, end }: Frame, list: string): string {
  const [app, file, sites] = [program, hosts, list].map((path) => quote(path, 'darwin'));
  const steps = [
    `[ ! -e ${app} ]`,
    `grep -qx '\\[\\]' ${sites}`,
    `hosts=${file}`,
    `lines=$(LC_ALL=C awk -v start='${start}' -v end='${end}' '${LINES_KEPT}' "$hosts")`,
    // What a link points to is replaced, not the link.
    `while [ -h "$hosts" ]; do cd "$(dirname "$hosts")"; hosts=$(readlink "$(basename "$hosts")"); done`,
    `new=$hosts.brovik-$$`,
    // On a full disk the file stays as it is.
    `{ cp -p "$hosts" "$new" && printf '%s\\n' "$lines" > "$new" && mv -f "$new" "$hosts" || { rm -f "$new"; false; }; }`,
  ];
  const flush = flushCommands().map(([name, args]) => `${[name, ...args].join(' ')}; `);
  return ` || { ${steps.join(' && ')} && { ${flush.join('')}true; }; }`;
}

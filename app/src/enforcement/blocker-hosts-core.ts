import { join } from 'node:path/win32';
import { domainToASCII } from 'node:url';

/**
 * The text rules of the hosts block. Whoever enforces a lock owns one block in the system's hosts file, between two
 * marker lines, and no other line. Texts are passed byte for byte (Latin-1), so that a file in any encoding keeps it.
 */
export const START = '# >>> Brovik Focus Lock >>>';
export const END = '# <<< Brovik Focus Lock <<<';

export interface Frame {
  start: string;
  end: string;
}
/** The system service's. */
export const SERVICE: Frame = { start: START, end: END };

/** Names a user by where their Brovik keeps its data: by that others can tell whether it is still there. */
export const blockOwner = (userData: string) => Buffer.from(userData).toString('base64url');
export const dataOf = (owner: string) => Buffer.from(owner, 'base64url').toString();

/** Each user's app has a block of its own, beside those of the service and of the computer's other users. */
export const frameOf = (user: string): Frame => ({
  start: `# >>> Brovik Focus Lock of ${user} >>>`,
  end: `# <<< Brovik Focus Lock of ${user} <<<`,
});

export const HOSTS =
  process.platform === 'win32'
    ? join(process.env.WINDIR || 'C:\\Windows', 'System32', 'drivers', 'etc', 'hosts')
    : '/etc/hosts';

/** The host name of a site as the user wrote it; null when there is none that a hosts line can carry. */
export function hostOf(site: unknown): string | null {
  const host = String(site)
    .trim()
    .replace(/^https?:\/\//, '')
    .replace(/\/.*$/s, '');
  if (/[\s#]/.test(host)) return null;
  const name = /^[\w.-]+$/.test(host) ? host : domainToASCII(host);
  return /^[\w.-]+$/.test(name) ? name : null;
}

/** Both address families for both names: a browser that prefers IPv6 would reach the real site otherwise. */
const linesOf = (host: string) =>
  [host, `www.${host}`].flatMap((name) => [`127.0.0.1 ${name}`, `::1 ${name}`]);

function blockedLines(domains: readonly string[]): string[] {
  return domains.flatMap((site) => {
    const host = hostOf(site);
    return host ? linesOf(host) : [];
  });
}

export function buildBlock(domains: readonly string[], { start, end } = SERVICE): string {
  return [start, ...blockedLines(domains), end].join('\n');
}

const ADDRESSES = ['127.0.0.1 ', '::1 '];

/** A line as the block has them, or the beginning of one: a write may have been cut short. */
const isOwnLine = (line: string) =>
  ADDRESSES.some(
    (address) =>
      address.startsWith(line) || (line.startsWith(address) && /^[\w.-]+$/.test(line.slice(address.length))),
  );

/** What people write between the markers stays. */
const withoutOwnLines = (text: string) =>
  text
    .split('\n')
    .filter((line) => !isOwnLine(line.trimEnd()))
    .join('\n');

/**
 * The content without the app's block. A block runs from a start marker to the next end marker with no
 * second start marker between them, so that a stray marker never takes the user's lines with it.
 */
export function stripBlock(content: string, frame = SERVICE): string {
  const kept: string[] = [];
  let from = 0;
  let strayStart = false;
  const keep = (to: number) => {
    const text = content.slice(from, to);
    strayStart ||= text.includes(frame.start);
    kept.push(from ? text.replace(/^\r?\n/, '') : text);
  };
  for (
    let end = content.indexOf(frame.end);
    end !== -1;
    end = content.indexOf(frame.end, end + frame.end.length)
  ) {
    const start = content.lastIndexOf(frame.start, end);
    if (start >= from) {
      keep(start);
      kept.push(withoutOwnLines(content.slice(start + frame.start.length, end)));
    }
    // Left in place, it would make a block of the stray start and all the lines between them.
    else if (strayStart) keep(end);
    else continue;
    from = end + frame.end.length;
  }
  if (!from) return content;
  const last = kept.length;
  keep(content.length);
  return kept
    .map((text, at) => (at < last ? text.replace(/\n$/, '') : text))
    .filter((text) => text !== '')
    .join('\n');
}

/**
 * Takes out what is left of a block when a hand edit deleted one of its marker lines: next to the other
 * marker, whole groups of four lines as the block has them, and behind these the lines of a broken group of the
 * block that is written now.
 */
function stripRemains(content: string, domains: readonly string[], { start, end } = SERVICE): string {
  if (!content.includes(start) && !content.includes(end)) return content;
  const written = new Set(blockedLines(domains));
  const lines = content.split('\n');
  const line = (at: number) => lines[at]?.trimEnd() ?? '';
  const isGroup = (at: number) => {
    const host = /^127\.0\.0\.1 (\S+)$/.exec(line(at))?.[1];
    return !!host && linesOf(host).every((text, offset) => text === line(at + offset));
  };
  const ours = new Set<number>();
  const take = (marker: number, step: 1 | -1) => {
    let at = marker + step;
    for (;;) {
      const isBroken = at !== marker + step && written.has(line(at));
      const size = isGroup(step === 1 ? at : at - 3) ? 4 : isBroken ? 1 : 0;
      if (!size) return;
      for (const past = at + size * step; at !== past; at += step) ours.add(at).add(marker);
    }
  };
  for (const marker of lines.keys()) {
    if (line(marker) === start) take(marker, 1);
    if (line(marker) === end) {
      ours.add(marker);
      take(marker, -1);
      // A write that was cut short within the start marker has left the frame's room empty behind it.
      const at = lines.findLastIndex((text, before) => before < marker && text.trim() !== '');
      const cut = line(at);
      if (cut && start.startsWith(cut) && marker - at > start.length - cut.length) ours.add(at);
    }
  }
  return ours.size ? lines.filter((_, at) => !ours.has(at)).join('\n') : content;
}

/** Would removing the block change this content? */
export const holdsBlock = (content: string, frame = SERVICE) =>
  stripRemains(stripBlock(content, frame), [], frame) !== content;

/**
 * Does the block close these sites, and no others unless `orMore`? The service closes hosts of encrypted DNS beside them.
 */
export function blocks(
  content: string,
  domains: readonly string[],
  frame = SERVICE,
  orMore = frame === SERVICE,
): boolean {
  const wanted = new Set(blockedLines(domains));
  if (!wanted.size) return !holdsBlock(content, frame);
  const from = content.lastIndexOf(frame.start);
  const block = content.slice(from, content.indexOf(frame.end, from)).split('\n').slice(1, -1);
  const closed = new Set(block.map((line) => line.trimEnd()));
  return [...wanted].every((line) => closed.has(line)) && (orMore || closed.size === wanted.size);
}

/** Is there a block in a frame beside these? */
export const holdsOther = (content: string, frames: readonly Frame[]) =>
  (content.match(/^# >>> Brovik Focus Lock\b.* >>>$/gm) ?? []).some(
    (marker) => !frames.some(({ start }) => start === marker),
  );

/** Whose blocks there are, beside the system service's. */
export const ownersIn = (content: string) =>
  [...content.matchAll(/^# >>> Brovik Focus Lock of ([\w-]+) >>>$/gm)].map(([, owner = '']) => owner);

/** Every line of the user's, with one line end after the last; the domains are those that are blocked next. */
export function keptLines(current: string, domains: readonly string[] = [], frame = SERVICE): string {
  const others = stripRemains(stripBlock(current, frame), domains, frame);
  let length = others.length;
  while (length > 0 && ' \t\r\n'.includes(others.charAt(length - 1))) length--;
  return `${others.slice(0, length)}\n`;
}

/** The whole content as it should be: the user's lines, then the block for these domains, if any can be closed. */
export function withBlock(current: string, domains: readonly string[] = [], frame = SERVICE): string {
  const block = domains.some(hostOf) ? `${buildBlock(domains, frame)}\n` : '';
  return keptLines(current, domains, frame) + block;
}

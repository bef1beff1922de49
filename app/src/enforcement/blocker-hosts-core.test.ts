/*
 * Checks how blocked sites are written into a hosts file and taken out again without touching
 * anyone else's lines. Fixed examples cover the format of the block, damaged markers, blocks of
 * several users and the questions asked about a file. A property test at the end then runs whole
 * series of locks over generated files. Many cases call the writer twice, with sites and then
 * without, because damage often shows only when the lock ends.
 */
import fc from 'fast-check';
import { describe, expect, it } from 'vitest';
import {
  blocks,
  buildBlock,
  END,
  frameOf,
  holdsBlock,
  holdsOther,
  SERVICE,
  START,
  stripBlock,
  withBlock,
} from './blocker-hosts-core';

const linesOf = (host: string) => [
  `127.0.0.1 ${host}`,
  `::1 ${host}`,
  `127.0.0.1 www.${host}`,
  `::1 www.${host}`,
];

describe('buildBlock', () => {
  it('writes both names of a host for both address families, between the markers', () => {
    expect(buildBlock(['x.com', 'Reddit.com']).split('\n')).toEqual([
      START,
      ...linesOf('x.com'),
      ...linesOf('Reddit.com'),
      END,
    ]);
  });

  // An address is cut down to its host, and an umlaut becomes its ASCII form. An entry with a line
  // break, tab or comment sign inside is dropped whole: cut in two, it could add a line of its own
  // to the file, such as another address for bank.com.
  it.each([
    [' https://news.example.com/today?x=1 ', linesOf('news.example.com')],
    ['münchen.de', linesOf('xn--mnchen-3ya.de')],
    ['https://', []],
    ['a.com\n6.6.6.6 bank.com', []],
    ['a.com # b.com', []],
    ['a.com#b.com', []],
    ['a.com\tb.com', []],
    ['*.example.com', []],
    ['a.com\u2028b.com', []],
  ])('writes %j as the host names it stands for, or not at all', (site, lines) => {
    expect(buildBlock([site]).split('\n')).toEqual([START, ...lines, END]);
  });
});

describe('withBlock', () => {
  const block = buildBlock(['x.com']);

  // The block goes to the end of the file, and its lines end in a bare line feed. Lines above keep
  // their carriage returns, save the last one, which loses its own together with the blank lines
  // below it. Two old blocks become one, and a file without sites still ends in a line feed.
  it.each([
    ['', [], '\n'],
    ['', ['x.com'], `\n${block}\n`],
    [
      '127.0.0.1 localhost\r\n10.0.0.5 nas\r\n\r\n',
      ['x.com'],
      `127.0.0.1 localhost\r\n10.0.0.5 nas\n${block}\n`,
    ],
    [`127.0.0.1 localhost\n${block}\n10.0.0.5 nas`, [], '127.0.0.1 localhost\n10.0.0.5 nas\n'],
    [
      `127.0.0.1 localhost\r\n${block.replaceAll('\n', '\r\n')}\r\n10.0.0.5 nas`,
      [],
      '127.0.0.1 localhost\r\n10.0.0.5 nas\n',
    ],
    [`a\n${block}\nb\n${buildBlock(['y.com'])}\nc`, ['x.com'], `a\nb\nc\n${block}\n`],
  ])('turns %j with %j into the whole file', (current, domains, wanted) => {
    expect(withBlock(current, domains)).toBe(wanted);
  });

  it.each([
    ['the end marker', (text: string) => text.replace(`\n${END}`, '')],
    ['the start marker', (text: string) => text.replace(`${START}\n`, '')],
    [
      'the start marker and the lines below it',
      (text: string) => text.replace(`${START}\n127.0.0.1 x.com\n`, ''),
    ],
    ['the end marker and the lines above it', (text: string) => text.replace(`\n::1 www.y.com\n${END}`, '')],
  ])('heals a block of which a hand deleted %s, and removes all of it later', (_, edit) => {
    const sites = ['x.com', 'y.com'];
    // A user's line directly below the damage shows that the repair stops at the block's own lines
    // and doesn't cut to the end of the file.
    const edited = edit(withBlock('10.0.0.5 nas\n', sites)).concat('127.0.0.1 shop.test\n');
    const healed = withBlock(edited, sites);
    expect(healed).toBe(`10.0.0.5 nas\n127.0.0.1 shop.test\n${buildBlock(sites)}\n`);
    // Called without sites: the healed block must be whole enough to be found by its markers
    // alone.
    expect(withBlock(healed)).toBe('10.0.0.5 nas\n127.0.0.1 shop.test\n');
  });

  it('removes all of a block that was cut short while it was written into its frame', () => {
    // Keeps the line feed before the end marker, so that the marker still stands on its own line
    // in the files built below.
    const lines = buildBlock(['x.com']).slice(0, -END.length);
    const left = Array.from(lines, (_, length) => {
      // Simulates a write that stopped after this many characters: the frame has its full size
      // already, and line feeds fill what was not yet written. Every length is tried, so the cut
      // also falls inside the start marker and inside addresses.
      const written = lines.slice(0, length).padEnd(lines.length, '\n');
      return withBlock(`10.0.0.5 nas\n${written}${END}\n`);
    });
    // However far the write got, the result must be the same single text.
    expect(new Set(left)).toEqual(new Set(['10.0.0.5 nas\n']));
  });

  it('never makes a block of two stray markers once the block between them is gone', () => {
    // Once the inner block is removed, the outer start and end would frame the nas and the
    // printer. The calls lock, unlock and lock again, as the loss would come only with a later
    // call.
    const nested = `${START}\n10.0.0.5 nas\n${block}\n10.0.0.6 printer\n${END}\n`;
    const lines = withBlock(withBlock(withBlock(nested, ['x.com'])), ['x.com']).split('\n');
    expect(lines).toEqual(expect.arrayContaining(['10.0.0.5 nas', '10.0.0.6 printer']));
  });

  it.each([
    ['between the markers', withBlock('', ['x.com']).replace(END, `10.0.0.5 nas\n# mine\n${END}`)],
    ['next to a marker that stands alone', `${START}\n10.0.0.5 nas\n# mine\n`],
  ])('keeps what a user writes %s', (_, written) => {
    const lines = withBlock(withBlock(written, ['y.com'])).split('\n');
    // A start marker that stands alone may stay behind, so it is left out of the comparison with
    // the blank lines.
    expect(lines.filter((line) => line && line !== START)).toEqual(['10.0.0.5 nas', '# mine']);
  });

  it('takes no empty comment for the beginning of a marker', () => {
    // A write cut short can leave the first characters of a marker, but a lone comment sign may be
    // the user's and has to stay.
    expect(withBlock(`10.0.0.5 nas\n#\n\n${END}\n`)).toBe('10.0.0.5 nas\n#\n');
  });

  it('takes no line that a user points elsewhere next to a marker that stands alone', () => {
    // The user's lines read exactly like lines of the block. Both must still be there after a lock
    // and its end, so equal text beside a stray marker is no proof of ownership.
    const own = `${END}\n127.0.0.1 x.com\n${START}\n127.0.0.1 x.com\n`;
    expect(withBlock(withBlock(own, ['x.com'])).match(/127\.0\.0\.1 x\.com/g)).toHaveLength(2);
  });

  it('leaves the block of another user of this computer alone, and knows of it', () => {
    const ann = frameOf('ann');
    const anns = withBlock('10.0.0.5 nas\n', ['y.com'], ann);
    // A block is found only by the frame it was written with: neither the service nor ben takes
    // ann's for its own.
    expect([SERVICE, frameOf('ben')].map((frame) => holdsBlock(anns, frame))).toEqual([false, false]);
    const both = withBlock(anns, ['x.com']);
    // The second block is added below the first, whose text stays the same to the letter; each can
    // then be removed without the other.
    expect(both).toBe(`${anns}${buildBlock(['x.com'])}\n`);
    expect(withBlock(both)).toBe(anns);
    expect(withBlock(both, [], ann)).toBe(withBlock('10.0.0.5 nas\n', ['x.com']));
    // True as long as the file has a block whose frame is not among the known ones; with both
    // named, none is left over.
    expect([[ann], [SERVICE], [ann, SERVICE]].map((known) => holdsOther(both, known))).toEqual([
      true,
      true,
      false,
    ]);
  });

  it("tells which sites a block closes, beside the lines of the user's own", () => {
    const told = (frame = SERVICE) => {
      const content = withBlock('127.0.0.1 z.com\n127.0.0.1 x.com\n', ['x.com', 'y.com'], frame);
      // The block closes x.com and y.com. For ann the list must name exactly these, in any order,
      // so x.com alone is false; for the service a part of them is enough. z.com stands only in
      // the user's own line and doesn't count, and an empty list is false for both.
      return [['x.com'], ['y.com', 'x.com'], ['z.com'], []].map((sites) => blocks(content, sites, frame));
    };
    expect(told(frameOf('ann'))).toEqual([false, true, false, false]);
    // The service closes more than its lock names.
    expect(told()).toEqual([true, true, false, false]);
  });

  it('removes a half-marked block when the lock ends before it is healed', () => {
    // The end marker gives way to a user's line. No sites are passed afterwards, so the block has
    // to be recognised from what is left of it.
    const edited = withBlock('10.0.0.5 nas\n', ['x.com', 'y.com']).replace(END, '127.0.0.1 shop.test');
    expect(holdsBlock(edited)).toBe(true);
    expect(withBlock(edited)).toBe('10.0.0.5 nas\n127.0.0.1 shop.test\n');
  });
});

/** Lines as people, other tools and half-done edits leave them, with stray markers among them. */
const foreignLine = fc.oneof(
  fc.constantFrom(
    '127.0.0.1 localhost',
    '::1 localhost',
    '127.0.0.1 shop.test',
    '::1 www.shop.test',
    '# 127.0.0.1 x.com',
    '10.0.0.5\tnas',
    '',
    '  ',
  ),
  fc.string({ unit: 'binary-ascii' }).map((text) => text.replace(/[\r\n]/g, '')),
  fc.string().map((text) => Buffer.from(`# ${text.replace(/[\r\n]/g, '')}à`).toString('latin1')),
);
/**
 * One entry is a full address, so that generated locks also pass through the reduction to a host
 * name. The list may be empty, which stands for a lock's end in the middle of a series.
 */
const sites = fc.uniqueArray(fc.constantFrom('x.com', 'y.com', 'https://z.com/a', 'dns.google'), {
  maxLength: 4,
});
/** Sometimes with a line of the user's in it. */
const ownBlock = fc
  .tuple(sites, fc.constantFrom([], ['10.0.0.6\tprinter'], ['# mine', '10.0.0.7 tv']))
  .map(([domains, foreign]) => ({
    text: buildBlock(domains).replace(END, [...foreign, END].join('\n')),
    foreign,
  }));
const lineEnd = fc.constantFrom('\n', '\r\n');

/** A stray start and a stray end in one file would make a block of what lies between them: one kind a file. */
const hostsFile = fc
  .constantFrom(START, END)
  .chain((stray) =>
    fc.tuple(
      fc.array(
        fc.tuple(
          fc.oneof(
            { weight: 6, arbitrary: foreignLine.map((text) => ({ text, foreign: [text] })) },
            { weight: 1, arbitrary: fc.constant({ text: stray, foreign: [] }) },
            { weight: 2, arbitrary: ownBlock },
          ),
          lineEnd,
        ),
        { maxLength: 25 },
      ),
      fc.boolean(),
    ),
  )
  .map(([parts, ended]) => ({
    text: parts.map(([{ text }, end], at) => text + (ended || at < parts.length - 1 ? end : '')).join(''),
    foreign: parts.flatMap(([part]) => part.foreign),
  }));

/**
 * Blank lines and line ends may change when the file is rewritten, so they don't count; the order
 * and text of the remaining lines do.
 */
const entries = (lines: string[]) => lines.map((line) => line.trimEnd()).filter((line) => line !== '');

describe('any hosts file', () => {
  it('keeps every line that is not ours, through a lock and its end', () => {
    // The fixed seed makes each run try the same files, so a failure can be repeated.
    fc.assert(
      fc.property(hostsFile, fc.array(sites, { minLength: 1, maxLength: 4 }), ({ text, foreign }, locks) => {
        // Each step works on the file that the one before it left, and the empty list at the end
        // lifts the last lock. A line lost at any step would be missing from there on.
        let content = text;
        for (const domains of [...locks, []]) {
          content = withBlock(content, domains);
          // Writing the same sites again must change nothing, or the file would grow or shift with
          // each repeated write.
          expect(withBlock(content, domains)).toBe(content);
          const others = stripBlock(content).split('\n');
          // Stray markers are filtered out first, since they belong to neither side; the user's
          // lines must then match in number and order, including those that stood inside a block.
          expect(entries(others.filter((line) => !line.includes(START) && !line.includes(END)))).toEqual(
            entries(foreign),
          );
        }
        expect(holdsBlock(content)).toBe(false);
      }),
      { numRuns: 3000, seed: 36 },
    );
  });
});

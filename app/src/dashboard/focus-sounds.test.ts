/*
 * Measures the focus sounds in a real browser, since they need its Web Audio. The sound module is
 * bundled into a script that leaves its exports in a global of the page. For each track the
 * measuring function is sent into that page, renders the sound offline and returns plain numbers,
 * which are compared here with limits for level, loudness and clicks.
 */
import { FOCUS_MUSIC_TRACKS } from '@brovik/shared';
import { build } from 'esbuild';
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';
import { launchBrowser } from '../../test/browser';
import { findChromium } from '../shell/dev/chromium';
import type { startTrack } from './focus-sounds';

declare const sounds: { startTrack: typeof startTrack };

interface Heard {
  /** Of full scale; more would be distorted. */
  peak: number;
  /** As loud as it is heard, in decibels of full scale. */
  loudness: number;
  /** The largest jump from one sample to the next where the noise begins anew, where the sound starts and stops, and elsewhere. */
  seam: number;
  edges: number;
  inside: number;
  lastSample: number;
}

/** Renders five seconds of a sound, the last of them silent, and measures it. Runs in the page. */
async function listen(id: string): Promise<Heard> {
  const rate = 48_000;
  const context = new OfflineAudioContext(2, 5 * rate, rate);
  const out = new GainNode(context);
  const ear = new BiquadFilterNode(context, { type: 'highpass', frequency: 38, Q: 0.5 });
  const merger = new ChannelMergerNode(context, { numberOfInputs: 2 });
  // Both channels of the result come from the left side of the sound: the first as it is, for peak
  // and jumps, the second through the two filters, for loudness.
  out.connect(new ChannelSplitterNode(context)).connect(merger, 0, 0);
  out.connect(ear);
  ear
    .connect(new BiquadFilterNode(context, { type: 'highshelf', frequency: 1500, gain: 4 }))
    .connect(new ChannelSplitterNode(context))
    .connect(merger, 0, 1);
  merger.connect(context.destination);
  const stop = sounds.startTrack(context, id, out);
  // Has to be arranged before rendering starts. The rendering halts at second 4, so that the stop
  // runs at that point of the sound's own time.
  void context.suspend(4).then(() => {
    stop?.();
    return context.resume();
  });

  const rendered = await context.startRendering();
  const [sound, heard] = [rendered.getChannelData(0), rendered.getChannelData(1)];
  const jump = (from: number, to: number) => {
    let largest = 0;
    // For the seam this compares a single pair: from 2 - 1/48000 to 2 is sample 95,999 against
    // 96,000, where the two-second noise starts over.
    for (let at = Math.round(from * rate); at < to * rate; at++)
      largest = Math.max(largest, Math.abs((sound[at + 1] ?? 0) - (sound[at] ?? 0)));
    return largest;
  };
  // The mean square over seconds 1 to 3, clear of the fades at start and stop.
  const power = heard.subarray(rate, 3 * rate).reduce((sum, sample) => sum + sample ** 2, 0) / (2 * rate);
  return {
    peak: sound.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0),
    loudness: 10 * Math.log10(power),
    seam: jump(2 - 1 / rate, 2),
    edges: Math.max(jump(0, 0.02), jump(4 - 0.001, 4.02)),
    inside: jump(0.5, 1.5),
    lastSample: sound.findLastIndex((sample) => sample !== 0) / rate,
  };
}

describe.skipIf(!findChromium())('the focus sounds', { timeout: 60_000 }, () => {
  let browser: Browser;
  let page: Page;

  beforeAll(async () => {
    const { outputFiles } = await build({
      entryPoints: [`${import.meta.dirname}/focus-sounds.ts`],
      bundle: true,
      write: false,
      format: 'iife',
      globalName: 'sounds',
    });
    browser = await launchBrowser();
    page = await browser.newPage();
    await page.addScriptTag({ content: outputFiles[0]?.text });
  }, 60_000);
  afterAll(() => browser?.close());

  it.each(FOCUS_MUSIC_TRACKS.map(({ id }) => id))(
    '%s is about as loud as the others, and never clicks',
    async (id) => {
      // The noise is random, so one good rendering proves little.
      for (let time = 0; time < 4; time++) {
        const heard = await page.evaluate(listen, id);
        expect(heard.peak).toBeLessThan(1);
        expect(heard.loudness).toBeGreaterThan(-20);
        expect(heard.loudness).toBeLessThan(-11);
        expect(Math.max(heard.seam, heard.edges)).toBeLessThan(1.3 * heard.inside);
        // The fade-out takes 15 ms, so a sound stopped at 4 s has ended by about 4.015 s.
        expect(heard.lastSample).toBeLessThan(4.02);
      }
    },
  );
});

import { readFileSync } from 'node:fs';
import type { AxeResults, RunOptions } from 'axe-core';
import type { Page } from 'playwright-core';

const axe = readFileSync('node_modules/axe-core/axe.min.js', 'utf8');

/** Serious faults for those who can't see the screen or use a mouse. The palette's own colours are not judged here. */
async function accessibilityFaults(page: Page): Promise<string[]> {
  const options: RunOptions = {
    resultTypes: ['violations'],
    // The latter takes texts in several elements for one long word; `speechless` does its work.
    rules: { 'color-contrast': { enabled: false }, 'label-content-name-mismatch': { enabled: false } },
  };
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe);
  const { violations } = await page.evaluate(
    (chosen) => (window as unknown as { axe: { run(o: object): Promise<AxeResults> } }).axe.run(chosen),
    options,
  );
  return violations
    .filter(({ impact }) => /serious|critical/.test(impact ?? ''))
    .flatMap(({ id, help, nodes }) => nodes.map(({ html }) => `${id}: ${help}: ${html.slice(0, 300)}`));
}

/** Where a screen reader can't tell where it is. Axe takes a page that fills a phone for a dialog, and asks for nothing. */
const unnamed = (page: Page) =>
  page.evaluate(() => {
    const shown = (selector: string) =>
      [...document.querySelectorAll(selector)].filter(
        (element) =>
          element.checkVisibility({ visibilityProperty: true }) &&
          !element.closest('[aria-hidden="true"], [inert]'),
      ).length;
    const mains = shown('main, [role="main"]');
    // The welcome's own title is the app's name.
    const isWelcome = [...document.querySelectorAll('h1')].some((title) => title.textContent === 'Brovik');
    const isNamed = document.title !== '' && (document.title !== 'Brovik' || isWelcome);
    return [
      ...(mains === 1 || shown('[role="dialog"], [role="alertdialog"]') > 0
        ? []
        : [`${mains} main landmarks`]),
      ...(isNamed ? [] : ['the page has no title of its own']),
    ];
  });

/** Buttons whose name lacks words that are seen on them: who speaks to the computer says what is to be seen. */
const speechless = (page: Page) =>
  page.evaluate(() => {
    const words = (text: string): string[] => text.toLowerCase().match(/\p{L}{2,}|\d+/gu) ?? [];
    const seen = (element: Element): string[] =>
      [...element.childNodes].flatMap((node) => {
        if (node.nodeType === 3) return words(node.textContent ?? '');
        return node instanceof HTMLElement && node.checkVisibility({ opacityProperty: true })
          ? seen(node)
          : [];
      });
    return [...document.querySelectorAll('button[aria-label], a[aria-label]')]
      .filter((button) => button.checkVisibility({ opacityProperty: true }))
      .flatMap((button) => {
        const name = button.getAttribute('aria-label') ?? '';
        // "Sat" is spoken as "Saturday".
        const isSaid = (word: string) => words(name).some((spoken) => spoken.startsWith(word));
        const missing = seen(button).filter((word) => !isSaid(word));
        return missing.length > 0
          ? [`the button "${name}" is not called by its words: ${missing.join(' ')}`]
          : [];
      });
  });

/** In pixels: of words that are cut off before that, nobody can tell what they say. */
const FEW_LETTERS = 40;

/**
 * Words and controls that stick out of the page, and not in a list that scrolls sideways; words cut to a few letters;
 * and those that go on in the next line.
 */
export const overflowing = (page: Page) =>
  page.evaluate((fewLetters) => {
    const scrolls = (element: Element | null): boolean =>
      element !== null &&
      ((/auto|scroll/.test(getComputedStyle(element).overflowX) &&
        element.scrollWidth > element.clientWidth + 1) ||
        scrolls(element.parentElement));
    const isShown = (element: Element) =>
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    const range = document.createRange();
    const isBroken = (node: Node) => {
      const text = node.textContent ?? '';
      // A long address has to go on in the next line.
      const words = /\s/.test(text) ? [...text.matchAll(/\p{L}+|\d[\d.,]*/gu)] : [];
      return words.some(({ index, 0: word }) => {
        range.setStart(node, index);
        range.setEnd(node, index + word.length);
        const [first, ...others] = range.getClientRects();
        return first !== undefined && others.some(({ top }) => top > first.top + 1);
      });
    };
    return [...document.querySelectorAll('body *')]
      .filter((element) => {
        const texts = [...element.childNodes].filter(
          (node) => node.nodeType === 3 && node.textContent?.trim(),
        );
        const says = texts.length > 0;
        if (!says && !element.matches('button, input, textarea, [role=button], [role=switch]')) return false;
        const { left, right, width } = element.getBoundingClientRect();
        const isCut =
          getComputedStyle(element).textOverflow === 'ellipsis' &&
          element.clientWidth < Math.min(fewLetters, element.scrollWidth);
        const sticksOut = (left < -1 || right > innerWidth + 1) && !scrolls(element);
        return width > 0 && (isCut || sticksOut || texts.some(isBroken)) && isShown(element);
      })
      .map((element) => `no room for it (page ${innerWidth} wide): ${element.outerHTML.slice(0, 200)}`);
  }, FEW_LETTERS);

/** Pages that what has the focus would pull sideways beside a scroll bar. This browser shows none: a border stands in. */
const pulledSideways = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[data-page-body]')]
      .filter((body) => {
        body.style.borderRight = '10px solid';
        const { scrollWidth, clientWidth } = body;
        body.style.borderRight = '';
        return scrollWidth > clientWidth + 1;
      })
      .map((body) => `scrolls sideways beside a scroll bar: ${body.textContent.slice(0, 80)}`),
  );

/** Two lines of a list one on the other: the row between them shows nothing. */
const doubledLines = (page: Page) =>
  page.evaluate(() => {
    const isLine = (element: Element | null) =>
      element instanceof HTMLElement && element.offsetHeight === 1 && element.offsetWidth > 100;
    return [...document.querySelectorAll('div:empty + div:empty')]
      .filter((line) => isLine(line) && isLine(line.previousElementSibling))
      .map((line) => `two lines with nothing between them, above: ${line.nextElementSibling?.textContent}`);
  });

/** Where what scrolls or clips cuts off the ring that shows the keyboard's focus. */
export async function cutRings(page: Page): Promise<string[]> {
  // From the first key on the focus shows, and comes into sight.
  await page.keyboard.press('Tab');
  return page.evaluate(() => {
    const clips = (element: Element) => getComputedStyle(element).overflow !== 'visible';
    const isCut = (stop: HTMLElement) => {
      stop.focus();
      const { outlineStyle, outlineWidth, outlineOffset } = getComputedStyle(stop);
      if (document.activeElement !== stop || outlineStyle === 'none') return false;
      const reach = Number.parseFloat(outlineWidth) + Number.parseFloat(outlineOffset) - 1;
      const { left, right, top, bottom, height } = stop.getBoundingClientRect();
      let around = stop.parentElement;
      while (around && around !== document.body) {
        const edge = around.getBoundingClientRect();
        const isOver =
          left - reach < edge.left ||
          right + reach > edge.right ||
          (height < edge.height && (top - reach < edge.top || bottom + reach > edge.bottom));
        if (clips(around) && isOver) return true;
        around = around.parentElement;
      }
      return false;
    };
    return [...document.querySelectorAll<HTMLElement>('button, a[href], [tabindex="0"]')]
      .filter((stop) => stop.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
      .filter(isCut)
      .map((stop) => `its focus ring is cut off: ${stop.outerHTML.slice(0, 200)}`);
  });
}

/**
 * What is wrong with the screen on show, for eyes, ears and keyboards. `screens.e2e.ts` looks at all that an address
 * opens; a test that works its way to a screen which no address fills looks there itself.
 */
export const screenFaults = async (page: Page): Promise<string[]> => [
  ...(await accessibilityFaults(page)),
  ...(await unnamed(page)),
  ...(await speechless(page)),
  ...(await overflowing(page)),
  ...(await pulledSideways(page)),
  ...(await doubledLines(page)),
];

// A few words to draw with: every picture is a list of shapes, written as SVG text.

export type Point = readonly [x: number, y: number];

/**
 * An undefined value is allowed so that a caller can pass an optional attribute as it is; `tag`
 * then leaves it out.
 */
type Attributes = Record<string, string | number | undefined>;

/**
 * Numbers are rounded to one decimal, and the unary plus drops a trailing zero: 12.04 becomes
 * "12.0", then 12. Strings go in as they are, so path data has to pass through `tidy` first.
 * Without children the element closes itself.
 */
const tag = (name: string, attributes: Attributes, children = '') => {
  const text = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${typeof value === 'number' ? +value.toFixed(1) : value}"`)
    .join('');
  return children ? `<${name}${text}>${children}</${name}>` : `<${name}${text}/>`;
};

/**
 * `more` is spread last, so it can replace `fill` or even the tidied `d`.
 */
export const shape = (fill: string, d: string, more: Attributes = {}) =>
  tag('path', { fill, d: tidy(d), ...more });

export const line = (stroke: string, width: number, d: string, more: Attributes = {}) =>
  tag('path', {
    fill: 'none',
    stroke,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    d: tidy(d),
    ...more,
  });

/**
 * Without `ry` the ellipse is a circle.
 */
export const dot = (fill: string, [cx, cy]: Point, rx: number, ry = rx, more: Attributes = {}) =>
  tag('ellipse', { fill, cx, cy, rx, ry, ...more });

export const group = (transform: string, ...shapes: string[]) => tag('g', { transform }, shapes.join(''));

const xmlns = 'http://www.w3.org/2000/svg';

/** The title is for who opens the file; the app names its pictures itself. */
export const titled =
  (title: string) =>
  (width: number, height: number, viewBox: string, ...shapes: string[]) =>
    `${tag('svg', { xmlns, width, height, viewBox }, `<title>${title}</title>${shapes.join('')}`)}\n`;

export const picture = titled('The Brovik goat');

/**
 * Shortens only numbers with a decimal point and then collapses white space: "M 10.26  .52"
 * becomes "M 10.3 0.5", while whole numbers stay untouched.
 */
const tidy = (d: string) =>
  d
    .replace(/-?\d*\.\d+/g, (number) => String(+Number(number).toFixed(1)))
    .replace(/\s+/g, ' ')
    .trim();

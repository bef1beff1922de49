import { isCounted, type ScreenTimeBar, type ScreenTimeRange, type ScreenTimeView } from './screen-time-view';

/** The chart's own measures in points. The bubble stands above `TOP`, the day labels below `BASE`. */
export const CHART_HEIGHT = 240;
export const BUBBLE_HEIGHT = 44;
export const TOP = 52;
export const BASE = 216;
const PLOT = BASE - TOP;
const AXIS = 32;
/** An axis label closer than this to the average's would run into it. */
const LABEL_ROOM = 12;

/** A bar's coloured part, as the outline of an SVG path. */
const block = (left: number, width: number, top: number, bottom: number, corner = 0) => {
  const r = Math.min(corner, bottom - top);
  return r > 0
    ? `M${left} ${bottom}V${top + r}a${r} ${r} 0 0 1 ${r} ${-r}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}V${bottom}z`
    : `M${left} ${bottom}V${top}h${width}V${bottom}z`;
};

export interface BarShape {
  bar: ScreenTimeBar;
  centre: number;
  /** The top of its total; none when nothing was counted. */
  top?: number;
  grey?: string;
  accent?: string;
}

/** Where everything in the chart stands, for a chart of this width. */
export function chartLayout({ bars, avg }: ScreenTimeView, range: ScreenTimeRange, width: number) {
  const plotWidth = Math.max(0, width - AXIS);
  const slot = plotWidth / bars.length;
  const barWidth = range === 'week' ? Math.min(24, 0.55 * slot) : Math.min(6, 0.6 * slot);
  const corner = Math.min(6, barWidth / 2);
  const gap = barWidth >= 12 ? 2 : 1.5;

  const most = Math.max(avg ?? 0, ...bars.map(({ total }) => total ?? 0));
  const step = Math.max(1, Math.ceil(most / 180));
  const y = (minutes: number) => BASE - (minutes / (180 * step)) * PLOT;
  const avgY = avg === null ? undefined : y(avg);

  const shapes = bars.map((bar, index): BarShape => {
    const centre = (index + 0.5) * slot;
    if (!isCounted(bar)) return { bar, centre };
    const left = centre - barWidth / 2;
    const top = y(bar.total);
    const accentTop = y(bar.blocked);
    const greyBottom = bar.blocked > 0 ? accentTop - gap : BASE;
    const accent = (from: number, r?: number) =>
      bar.blocked > 0 ? block(left, barWidth, from, BASE, r) : undefined;
    return greyBottom - top > corner
      ? { bar, centre, top, grey: block(left, barWidth, top, greyBottom, corner), accent: accent(accentTop) }
      : { bar, centre, top, accent: accent(Math.min(top, accentTop), corner) };
  });

  return {
    plotWidth,
    slot,
    avgY,
    shapes,
    lines: [3, 2, 1].map((count) => {
      const lineY = y(count * step * 60);
      const isFree = avgY === undefined || Math.abs(avgY - lineY) >= LABEL_ROOM;
      return { y: lineY, label: isFree ? `${count * step}h` : undefined };
    }),
  };
}

export type ChartLayout = ReturnType<typeof chartLayout>;

/** The counted bar that lies nearest to a point of the chart, the earlier one of two. */
export function barAt({ shapes, slot }: ChartLayout, x: number): ScreenTimeBar | undefined {
  if (slot === 0) return undefined;
  const counted = shapes.filter(({ top }) => top !== undefined);
  const distance = ({ centre }: BarShape) => Math.abs(centre - x);
  return counted.reduce<BarShape | undefined>(
    (nearest, shape) => (nearest && distance(nearest) <= distance(shape) ? nearest : shape),
    undefined,
  )?.bar;
}

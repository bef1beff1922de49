/*
 * Draws screen time as one bar per day and lets the user pick a day to read its figures. The view
 * and the measured width go through chartLayout, and its result serves both the drawing and the
 * search for the bar under a pointer, so the two can't disagree. Pointer and keys end in the same
 * select function, which reports a new day to the parent. The parent passes the selected day back,
 * and from that come the highlight, the stem and the bubble. The legend is a separate component
 * that shares the hatch pattern.
 */
import { clamp, durationLabel, shortDate, shortWeekday, weekdayDate } from '@brovik/shared';
import { type ReactNode, useId, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, Line, Path, Pattern, Rect, Text as SvgText } from 'react-native-svg';

import { haptic, light, stepping, T, usePointing } from '@/ui';

import {
  BASE,
  type BarShape,
  BUBBLE_HEIGHT,
  barAt,
  CHART_HEIGHT,
  type ChartLayout,
  chartLayout,
  TOP,
} from './chart-layout';
import {
  type CountedBar,
  isCounted,
  type ScreenTimeBar,
  type ScreenTimeRange,
  type ScreenTimeView,
} from './screen-time-view';

export interface ScreenTimeChartProps {
  view: ScreenTimeView;
  /**
   * Decides the width of the bars and the kind of day labels; the days themselves come from the
   * view.
   */
  range: ScreenTimeRange;
  /** The day that the chart shows the figures of. */
  selected?: string;
  /**
   * Called only with a counted day that isn't selected already.
   */
  onSelect: (day: string) => void;
}

/** A bar for each day, the part spent in blocked apps at its foot. A finger, the mouse and the arrow keys pick a day. */
export function ScreenTimeChart({ view, range, selected, onSelect }: ScreenTimeChartProps) {
  // Stays 0 until the first layout. Until then nothing is drawn, and barAt finds no bar because
  // the slots have no width.
  const [width, setWidth] = useState(0);
  const layout = useMemo(() => chartLayout(view, range, width), [view, range, width]);
  // Can be a day without a count. Such a day gets neither bubble nor stem.
  const shown = layout.shapes.find(({ bar }) => bar.day === selected);

  const select = (bar?: ScreenTimeBar) => {
    // Moving about within one bar ends here, so the haptic tick marks a real change of day.
    if (!bar || bar.day === selected) return;
    haptic.tick();
    onSelect(bar.day);
  };
  const pointing = usePointing((x) => select(barAt(layout, x)));

  // The keys walk through the counted days only: with Monday and Wednesday counted, one step from
  // Monday goes to Wednesday.
  const counted = view.bars.filter(isCounted);
  const at = counted.findIndex(({ day }) => day === selected);
  // Kept at 0 when nothing was counted, so that the slider's maximum doesn't fall below its
  // minimum.
  const last = Math.max(0, counted.length - 1);
  // With no day selected, a step either way starts at the first counted day. If there is none,
  // select gets undefined and does nothing.
  const step = (steps: number) => select(counted[at < 0 ? 0 : clamp(at + steps, 0, last)]);
  return (
    <View
      {...stepping(Math.max(at, 0), { min: 0, max: last, step: 1 }, step)}
      {...pointing}
      aria-label={`Screen time by day, ${view.label}`}
      aria-valuetext={counted[at] ? spoken(counted[at]) : 'No day selected'}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.chart}
    >
      {width > 0 && (
        <View aria-hidden style={styles.drawing}>
          <Drawing layout={layout} range={range} shown={shown} />
          {shown && isCounted(shown.bar) && <Bubble bar={shown.bar} centre={shown.centre} room={width} />}
        </View>
      )}
    </View>
  );
}

/**
 * The spoken counterpart of the bubble, which is hidden from screen readers. Blocked apps are left
 * out when they took no time.
 */
function spoken({ date, total, blocked }: CountedBar): string {
  const inBlocked = blocked > 0 ? `, ${durationLabel(blocked)} in blocked apps` : '';
  return `${weekdayDate(date)}: ${durationLabel(total)}${inBlocked}`;
}

interface DrawingProps {
  layout: ChartLayout;
  range: ScreenTimeRange;
  shown?: BarShape;
}

function Drawing({ layout, range, shown }: DrawingProps) {
  const { plotWidth, slot, avgY, shapes, lines } = layout;
  // On the web, SVG ids are shared by the whole document. The legend defines a hatch too, so each
  // needs an id of its own.
  const hatch = useId();
  // The plot is 32 points narrower than the chart; labels start 8 into that strip and have 24
  // left.
  const axis = plotWidth + 8;
  // The stem runs from the bubble's lower edge to 3 points above the bar: a bar with its top at 60
  // gets one from 44 to 57.
  const stemTop = shown?.top !== undefined && shown.top - 3 > BUBBLE_HEIGHT ? shown.top - 3 : undefined;
  // Later elements cover earlier ones, so the grid lies behind the bars and the average line runs
  // over them. A day not counted yet fills its slot over the full height of the plot, less half a
  // point on each side, which keeps neighbours apart. The 4 added to label positions moves the
  // text's baseline down so that its middle is about level with the line.
  return (
    <Svg width="100%" height={CHART_HEIGHT}>
      <Hatch id={hatch} size={5} line={1.4} />
      {lines.map(({ y, label }) => (
        <G key={y}>
          <Line x1={0} x2={plotWidth} y1={y} y2={y} stroke={light.gridLine} strokeWidth={1} />
          {label && <Label x={axis} y={y + 4} text={label} />}
        </G>
      ))}
      {shapes.map(({ bar, centre, grey, accent }, index) =>
        bar.notCounted ? (
          <Rect
            key={bar.day}
            x={index * slot + 0.5}
            y={TOP}
            width={Math.max(0, slot - 1)}
            height={BASE - TOP}
            rx={3}
            fill={`url(#${hatch})`}
          />
        ) : (
          <G key={bar.day} opacity={shown && shown.centre !== centre ? 0.42 : 1}>
            {grey && <Path d={grey} fill={light.chartBar} />}
            {accent && <Path d={accent} fill={light.accent} />}
          </G>
        ),
      )}
      <Line x1={0} x2={plotWidth} y1={BASE + 0.5} y2={BASE + 0.5} stroke={light.baseLine} strokeWidth={1} />
      <Label x={axis} y={BASE + 4} text="0" />
      {shown && stemTop !== undefined && (
        <Line
          x1={shown.centre}
          x2={shown.centre}
          y1={BUBBLE_HEIGHT}
          y2={stemTop}
          stroke={light.text3}
          strokeWidth={1.5}
          strokeLinecap="round"
        />
      )}
      {range === 'week' ? <WeekDays shapes={shapes} shown={shown} /> : <MonthDays shapes={shapes} />}
      {avgY !== undefined && (
        <>
          <Line
            x1={0}
            x2={plotWidth}
            y1={avgY}
            y2={avgY}
            stroke={light.ok}
            strokeWidth={1.2}
            strokeDasharray="4 3"
          />
          <Label x={axis} y={avgY + 4} color={light.ok} weight="600" text="avg" />
        </>
      )}
    </Svg>
  );
}

/**
 * The baseline of the day labels, 20 points below the bars' foot and 4 above the chart's lower
 * edge.
 */
const DAY_LABELS = 236;

/**
 * Comparing by identity works because the shown shape is taken from this same array.
 */
const WeekDays = ({ shapes, shown }: { shapes: BarShape[]; shown?: BarShape }) =>
  shapes.map((shape) => (
    <Label
      key={shape.bar.day}
      x={shape.centre}
      y={DAY_LABELS}
      size={12}
      anchor="middle"
      {...(shape === shown && { color: light.accent, weight: '700' })}
      text={shortWeekday(shape.bar.date)}
    />
  ));

/**
 * Labels the bars at index 0, 7, 14 and so on. The first label is longer, as it names the month
 * too, and starts at the left edge, where a centred text would be cut off.
 */
const MonthDays = ({ shapes }: { shapes: BarShape[] }) =>
  shapes
    .filter((_, index) => index % 7 === 0)
    .map(({ bar, centre }, week) => (
      <Label
        key={bar.day}
        x={week === 0 ? 0 : centre}
        y={DAY_LABELS}
        size={12}
        anchor={week === 0 ? 'start' : 'middle'}
        text={week === 0 ? shortDate(bar.date) : String(bar.date.getDate())}
      />
    ));

interface LabelProps {
  x: number;
  /** The line that the text stands on. */
  y: number;
  size?: number;
  anchor?: 'start' | 'middle';
  color?: string;
  weight?: string;
  text: string;
}

const Label = ({ x, y, size = 11, anchor = 'start', color = light.text2, weight, text }: LabelProps) => (
  <SvgText x={x} y={y} fontSize={size} textAnchor={anchor} fill={color} fontWeight={weight}>
    {text}
  </SvgText>
);

/**
 * A square tile with a strip down its left side, repeated and turned by 45 degrees into diagonal
 * stripes. With userSpaceOnUse the size is in the drawing's own units and doesn't grow with the
 * filled shape.
 */
const Hatch = ({ id, size, line }: { id: string; size: number; line: number }) => (
  <Defs>
    <Pattern id={id} width={size} height={size} patternUnits="userSpaceOnUse" patternTransform="rotate(45)">
      <Rect width={size} height={size} fill={light.hatch} />
      <Rect width={line} height={size} fill={light.hatchLine} />
    </Pattern>
  </Defs>
);

/** The shown day's figures, over its bar. */
function Bubble({ bar, centre, room }: { bar: CountedBar; centre: number; room: number }) {
  // Unknown until the first layout; the bubble is invisible until then, so it isn't seen jumping
  // into place.
  const [width, setWidth] = useState<number>();
  // Centred over the bar but kept inside the chart: in 382 points, a bubble 120 wide over a centre
  // of 375 would start at 315 and is moved back to 262. Over a centre of 25 it starts at 0.
  const left = width === undefined ? 0 : Math.max(0, Math.min(centre - width / 2, room - width));
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      // Moved rather than placed: a view placed near the right edge would wrap its texts.
      style={[styles.bubble, { opacity: width === undefined ? 0 : 1, transform: [{ translateX: left }] }]}
    >
      <T v="cap" muted style={styles.date}>
        {weekdayDate(bar.date)}
      </T>
      <View style={styles.figures}>
        <T v="sub" num style={styles.total}>
          {durationLabel(bar.total)}
        </T>
        <T v="cap" num accent style={styles.blocked}>
          {`${durationLabel(bar.blocked)} blocked`}
        </T>
      </View>
    </View>
  );
}

/** What the chart's colours mean. */
export function ScreenTimeLegend({ notCounted }: { notCounted: boolean }) {
  const hatch = useId();
  // The hatched square is inset by 0.25 so that its half-point outline just fits into the 10
  // points of the other swatches. Its stripes are finer than the chart's to show at that size.
  return (
    <View style={styles.legend}>
      <Item label="Total">
        <View style={[styles.swatch, { backgroundColor: light.chartBar }]} />
      </Item>
      <Item label="Blocked apps">
        <View style={[styles.swatch, { backgroundColor: light.accent }]} />
      </Item>
      {notCounted && (
        <Item label="Not counted yet">
          <Svg width={10} height={10}>
            <Hatch id={hatch} size={3.5} line={1} />
            <Rect
              x={0.25}
              y={0.25}
              width={9.5}
              height={9.5}
              rx={2.75}
              fill={`url(#${hatch})`}
              stroke={light.hatchLine}
              strokeWidth={0.5}
            />
          </Svg>
        </Item>
      )}
    </View>
  );
}

const Item = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.item}>
    {children}
    <T v="cap" muted>
      {label}
    </T>
  </View>
);

/**
 * The drawing takes no pointer events, so they reach the chart itself. On the web, pan-y leaves
 * vertical drags to the page's scrolling.
 */
const styles = StyleSheet.create({
  chart: {
    height: CHART_HEIGHT,
    borderRadius: 8,
    outlineOffset: 6,
    cursor: 'pointer',
    userSelect: 'none',
    touchAction: 'pan-y',
  },
  drawing: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  bubble: {
    position: 'absolute',
    top: 0,
    left: 0,
    height: BUBBLE_HEIGHT,
    paddingHorizontal: 11,
    justifyContent: 'center',
    borderRadius: 11,
    borderCurve: 'continuous',
    backgroundColor: light.sunken,
  },
  date: { fontSize: 11, lineHeight: 15 },
  figures: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  total: { lineHeight: 19, fontWeight: '700' },
  blocked: { lineHeight: 19, fontWeight: '600' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4, marginTop: 12 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { width: 10, height: 10, borderRadius: 3 },
});

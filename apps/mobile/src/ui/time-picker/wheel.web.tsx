/*
 * Builds the wheel from a scrolling element with the browser's scroll snapping. Its rows are blank
 * and take the clicks; two copies of the labels lie over them, one masked to the centre row and
 * one to the rest. Both follow the CSS variable `--offset`, which scroll events write without a
 * render. A scroll come to rest, a click and an arrow key all end in `select`, which reports a row
 * that differs from `committed`, the one last reported or received.
 */
import { clamp } from '@brovik/shared';
import { type CSSProperties, type KeyboardEvent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { TextStyle } from 'react-native';

import { useMotion } from '../motion';
import { T } from '../text';
import { light } from '../theme';
import type { WheelProps } from './wheel';
import { nearestRow, ROW_HEIGHT, WHEEL_HEIGHT, WHEEL_WIDTH } from './wheel-size';

/** How long the wheel must stand still before it reports its row. */
const SETTLE_MS = 140;

export function Wheel({ rows, row, align, label, valueText, onSelect, onType }: WheelProps) {
  const box = useRef<HTMLDivElement>(null);
  const scroller = useRef<HTMLDivElement>(null);
  const committed = useRef(row);
  /** From then on the labels follow the scrolling alone: drawn at a new row at once, they would jump back to it. */
  const [start] = useState(() => startAt(row));
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { reduce } = useMotion();
  // Users who want less motion get jumps in place of glides.
  const behavior = reduce ? 'instant' : 'smooth';

  useLayoutEffect(() => {
    // Done before the first paint, so that the wheel doesn't show at row 0 and then move. Later
    // rows are left to the effect below, which may glide to them.
    scroller.current?.scrollTo({ top: row * ROW_HEIGHT, behavior: 'instant' });
    // A report still pending must not reach the parent after the wheel is gone.
    return () => clearTimeout(settling.current);
  }, []);

  useEffect(() => {
    // A row that `select` reported returns here already committed, so the wheel isn't scrolled
    // twice.
    if (row === committed.current) return;
    committed.current = row;
    scroller.current?.scrollTo({ top: row * ROW_HEIGHT, behavior });
  }, [row, behavior]);

  const select = (wanted: number) => {
    // A click or a key overtakes the report still waiting from an earlier scroll.
    clearTimeout(settling.current);
    const next = clamp(wanted, 0, rows.length - 1);
    const offset = scroller.current?.scrollTop ?? 0;
    // The scroll started here fires scroll events and so sets the timer again. By the time that
    // runs out, the wheel rests on the committed row and `select` does nothing more.
    if (Math.abs(offset - next * ROW_HEIGHT) > 0.5) {
      scroller.current?.scrollTo({ top: next * ROW_HEIGHT, behavior });
    }
    if (next === committed.current) return;
    committed.current = next;
    onSelect(next);
  };

  const onScroll = () => {
    const offset = scroller.current?.scrollTop ?? 0;
    // Scrolled by 80, the variable is -80px and the labels move up two rows.
    box.current?.style.setProperty('--offset', `${-offset}px`);
    clearTimeout(settling.current);
    // Each event puts the report off again, so a turning wheel reports once, at rest, with the
    // offset of its last event.
    settling.current = setTimeout(() => select(nearestRow(offset, rows.length)), SETTLE_MS);
  };

  const onKeyDown = (event: KeyboardEvent) => {
    const step = { ArrowUp: -1, ArrowDown: 1 }[event.key];
    // Counted from the committed row and not from the scroll position, which lags during a glide:
    // two quick presses of the down arrow at row 3 lead to row 5.
    if (step) select(committed.current + step);
    else if (event.key === 'Enter' || event.key === ' ') onType();
    else return;
    // Reached just for keys that the wheel used. The arrows would otherwise scroll the element
    // themselves too; Tab and the rest keep their work.
    event.preventDefault();
  };

  // `start` stays the same in every render, so React has no change to write and the offset set by
  // `onScroll` stands.
  return (
    <div ref={box} style={{ ...styles.box, textAlign: align, ...start }}>
      <div
        ref={scroller}
        role="spinbutton"
        tabIndex={0}
        aria-label={label}
        aria-valuetext={valueText}
        aria-valuenow={row}
        aria-valuemin={0}
        aria-valuemax={rows.length - 1}
        aria-description="Arrow keys change it. Enter lets you type a time."
        onScroll={onScroll}
        onKeyDown={onKeyDown}
        style={styles.scroller}
      >
        {rows.map((text, index) => (
          // biome-ignore lint/a11y/noStaticElementInteractions: the keyboard works the wheel as a whole
          // biome-ignore lint/a11y/useKeyWithClickEvents: the keyboard works the wheel as a whole
          <div
            key={text}
            style={styles.row}
            onClick={() => (index === committed.current ? onType() : select(index))}
          />
        ))}
      </div>
      <Labels rows={rows} mask={outside} textStyle={styles.outer} />
      <Labels rows={rows} mask={inside} textStyle={styles.centre} />
    </div>
  );
}

/**
 * Row 3 gives -120px, the value that a scroll to that row would write.
 */
const startAt = (row: number) => ({ '--offset': `${-row * ROW_HEIGHT}px` }) as CSSProperties;

/** A copy of the labels that follows the scrolling, seen through a mask. */
const Labels = ({ rows, mask, textStyle }: { rows: string[]; mask: string; textStyle: TextStyle }) => (
  <div aria-hidden style={{ ...styles.band, maskImage: mask }}>
    <div style={styles.labels}>
      {rows.map((text) => (
        <T key={text} num style={[{ lineHeight: ROW_HEIGHT, textAlign: 'inherit' as never }, textStyle]}>
          {text}
        </T>
      ))}
    </div>
  </div>
);

const top = (WHEEL_HEIGHT - ROW_HEIGHT) / 2;
const bottom = top + ROW_HEIGHT;
/**
 * Two stops at one place make a hard edge: this copy shows from 80 to 120px and nowhere else.
 */
const inside = `linear-gradient(transparent ${top}px, black ${top}px ${bottom}px, transparent ${bottom}px)`;
// The farther a label is from the centre, the fainter.
const outside = `linear-gradient(rgb(0 0 0 / 0.35) 20px, rgb(0 0 0 / 0.7) 60px, rgb(0 0 0 / 0.85) ${top}px,
  transparent ${top}px ${bottom}px, rgb(0 0 0 / 0.85) ${bottom}px, rgb(0 0 0 / 0.7) 140px, rgb(0 0 0 / 0.35) 180px)`;

/**
 * The scroller and the labels have the same padding of 80 above and below, which keeps blank rows
 * and labels in line and lets the end rows reach the centre. `border-box` keeps that padding
 * within the height of 200.
 */
const styles = {
  box: { position: 'relative', width: WHEEL_WIDTH, height: WHEEL_HEIGHT },
  scroller: {
    height: '100%',
    boxSizing: 'border-box',
    padding: `${top}px 0`,
    overflowY: 'scroll',
    overscrollBehavior: 'contain',
    scrollSnapType: 'y mandatory',
    scrollbarWidth: 'none',
    borderRadius: 10,
    // A group cuts off what reaches out of it.
    outlineOffset: -2,
    cursor: 'pointer',
  },
  row: { height: ROW_HEIGHT, scrollSnapAlign: 'center' },
  band: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  labels: {
    display: 'flex',
    flexDirection: 'column',
    padding: `${top}px 10px`,
    transform: 'translateY(var(--offset))',
  },
  outer: { color: light.text2 },
  centre: { color: light.text, fontWeight: '600' },
} satisfies Record<string, CSSProperties | TextStyle>;

/*
 * Draws the activity report as a PDF with hand-placed coordinates. The sections down the first
 * page take the height at which they begin and answer where they end, so the next one moves along
 * when text wraps or a section is left out. The two rankings share one height and close that page,
 * and the table of days opens pages of its own. Footers come last because they need the final
 * number of pages.
 */
import {
  type ActivityKind,
  addDaysIso,
  daysBetween,
  type ProductivityReport,
  sumOf,
  weekStart,
} from '@brovik/shared';
import { COLORS, contentWidth, type Doc, MARGIN, printable, printPdf, rule, write } from './pdf-page';
import { dayIn, duration } from './words';

const KINDS: Record<ActivityKind, { color: string; label: string }> = {
  productive: { color: '#248A3D', label: 'Productive' },
  neutral: { color: '#AEAEB2', label: 'Neutral' },
  distracting: { color: '#F2545B', label: 'Distracting' },
};
/**
 * The bar in the summary, its legend and the stacked chart share this order, so the colors line
 * up.
 */
const KIND_ORDER: ActivityKind[] = ['productive', 'neutral', 'distracting'];

const HOUR = 3600;
const WEEK = 7;
const MOST_BARS = 31;
const SECTION_GAP = 26;

/** A report to keep: a page for a week, and for more than that a table of the days. */
export function pdfReport(report: ProductivityReport, name: string): Promise<Buffer> {
  return printPdf(`Activity report, ${spanLabel(report)}`, (doc) => {
    let y = heading(doc, report, name);
    // Leaving here also keeps the summary from dividing by a total of zero.
    if (report.totalSeconds === 0) {
      const text = 'Nothing tracked in these days. Brovik fills this in while your computer is linked.';
      write(doc, text, { y: y + SECTION_GAP, color: COLORS.quiet });
      return;
    }
    y = summary(doc, report, y + 22);
    y = insights(doc, report, y + SECTION_GAP);
    // A single day gets no chart, and the rankings move up into its place.
    if (report.from < report.to) y = days(doc, report, y + SECTION_GAP);
    // On a Letter page of 612 points the content is 516 wide, so each column gets (516 - 32) / 2 =
    // 242.
    const half = (contentWidth(doc) - 32) / 2;
    const apps = report.topApps.map((app) => ({ ...app, color: KINDS[app.kind].color }));
    const categories = report.topCategories.map((category) => ({ ...category, color: COLORS.accent }));
    ranking(doc, 'Most used apps', apps, MARGIN, y + SECTION_GAP, half);
    ranking(doc, 'Where the time went', categories, MARGIN + half + 32, y + SECTION_GAP, half);
    if (report.days.length > WEEK) dayTable(doc, report);
    footers(doc, report);
  });
}

function spanLabel({ from, to }: Pick<ProductivityReport, 'from' | 'to'>): string {
  const end = dayIn(to, { month: 'long', day: 'numeric', year: 'numeric' });
  if (from === to) return end;
  // The first day names its year only when the two years differ.
  const sameYear = from.slice(0, 4) === to.slice(0, 4);
  const start = dayIn(from, { month: 'long', day: 'numeric', year: sameYear ? undefined : 'numeric' });
  return `${start} to ${end}`;
}

function heading(doc: Doc, report: ProductivityReport, name: string): number {
  write(doc, 'Brovik', { y: MARGIN, size: 11, bold: true, color: COLORS.accent });
  // The name shares a line with the title at the left, which keeps 60 points for itself.
  const place = { x: MARGIN + 60, y: MARGIN, width: contentWidth(doc) - 60 };
  write(doc, printable(name, ''), { ...place, size: 10, color: COLORS.quiet, align: 'right' });
  const y = write(doc, 'Activity report', { y: MARGIN + 26, size: 26, bold: true });
  return write(doc, spanLabel(report), { y: y + 2, size: 12, color: COLORS.quiet });
}

const section = (doc: Doc, title: string, y: number, x = MARGIN, width = contentWidth(doc)) =>
  write(doc, title, { x, y, width, size: 13, bold: true }) + 8;

function summary(doc: Doc, report: ProductivityReport, top: number): number {
  const radius = 36;
  ring(doc, MARGIN + radius, top + radius, radius, report.score / 100);
  write(doc, String(report.score), {
    x: MARGIN,
    y: top + radius - 17,
    width: 2 * radius,
    size: 24,
    bold: true,
    align: 'center',
  });
  write(doc, 'of 100', {
    x: MARGIN,
    y: top + radius + 11,
    width: 2 * radius,
    size: 7,
    color: COLORS.quiet,
    align: 'center',
  });

  // With 516 points of content the ring and its gap take 100, which leaves 416 for the figures:
  // four columns of 104, each with 8 kept free.
  const left = MARGIN + 2 * radius + 28;
  const width = MARGIN + contentWidth(doc) - left;
  const figures = [
    ['At the computer', report.totalSeconds],
    ['Productive', report.productiveSeconds],
    ['Deep focus', report.focusSeconds],
    ['Distracting', report.distractingSeconds],
  ] as const;
  for (const [index, [label, seconds]] of figures.entries()) {
    const place = { x: left + (index * width) / figures.length, width: width / figures.length - 8 };
    write(doc, label, { ...place, y: top + 2, size: 9, color: COLORS.quiet });
    write(doc, duration(seconds), { ...place, y: top + 15, size: 14, bold: true });
  }
  // Taken as the remainder, so that the three shares fill the bar exactly.
  const neutral = report.totalSeconds - report.productiveSeconds - report.distractingSeconds;
  const seconds = {
    productive: report.productiveSeconds,
    neutral,
    distracting: report.distractingSeconds,
  };
  // The clip rounds the outer ends while the parts stay plain rectangles. It must be undone by the
  // restore below, or whatever is drawn later outside the bar would be cut off.
  doc
    .save()
    .roundedRect(left, top + 44, width, 8, 4)
    .clip();
  let x = left;
  for (const kind of KIND_ORDER) {
    // Two productive hours out of eight take a quarter of the 416 points, 104.
    const share = (width * seconds[kind]) / report.totalSeconds;
    // Viewers show a hair even of a shape without width.
    if (share > 0) doc.rect(x, top + 44, share, 8).fill(KINDS[kind].color);
    x += share;
  }
  doc.restore();
  legend(doc, left, top + 60);
  return top + 2 * radius;
}

function legend(doc: Doc, left: number, y: number) {
  let x = left;
  for (const kind of KIND_ORDER) {
    doc.circle(x + 3, y + 5.5, 3).fill(KINDS[kind].color);
    write(doc, KINDS[kind].label, { x: x + 10, y, width: 70, size: 8, color: COLORS.quiet });
    // The width is measured in the font and size that the write above has just set, so this has to
    // come after it.
    x += 20 + doc.widthOfString(KINDS[kind].label);
  }
}

function ring(doc: Doc, x: number, y: number, radius: number, share: number) {
  // The stroke is 7 wide and centered on this circle, so with a radius of 36 it reaches 35.5 and
  // stays inside.
  const inner = radius - 4;
  doc.lineWidth(7).circle(x, y, inner).stroke(COLORS.line);
  if (share <= 0) return;
  // An arc that ends where it starts would draw nothing, so a full ring is a circle.
  if (share >= 1) {
    doc.circle(x, y, inner).stroke(COLORS.accent);
    return;
  }
  const angle = 2 * Math.PI * share;
  // Starts at the top and runs clockwise; y grows downward, hence the minus. A share of 0.25 ends
  // level with the center, at its right.
  const end = [x + inner * Math.sin(angle), y - inner * Math.cos(angle)];
  // Past one half the arc needs the flag for the longer way round. The cap is set back so that
  // later lines don't get round ends.
  doc
    .path(`M ${x} ${y - inner} A ${inner} ${inner} 0 ${share > 0.5 ? 1 : 0} 1 ${end.join(' ')}`)
    .lineCap('round')
    .stroke(COLORS.accent)
    .lineCap('butt');
}

function insights(doc: Doc, report: ProductivityReport, top: number): number {
  // Takes back the gap that the caller has added, so that the next section doesn't get two.
  if (report.insights.length === 0) return top - SECTION_GAP;
  let y = section(doc, 'What stands out', top);
  for (const insight of report.insights) {
    doc.circle(MARGIN + 3, y + 6, 2).fill(COLORS.accent);
    y = write(doc, printable(insight, ''), {
      x: MARGIN + 14,
      y,
      width: contentWidth(doc) - 14,
      wrap: true,
    });
    y += 4;
  }
  return y - 4;
}

/**
 * One column of the chart, with its seconds for each kind.
 */
interface Bar {
  label: string;
  parts: Record<ActivityKind, number>;
}

/** There are too many days for a bar each: a bar is a week then. */
const isByWeek = ({ from, to }: ProductivityReport) => daysBetween(from, to) >= MOST_BARS;

function bars(report: ProductivityReport): Bar[] {
  const { from, to, days } = report;
  // Weeks begin at the start of a calendar week, which may lie before the report's first day.
  const [first, step] = isByWeek(report) ? [weekStart(from), WEEK] : [from, 1];
  // Both ends count. A report of 40 days that begins three days into a week spans 43 from that
  // week's start, and 43 / 7 rounds up to 7 bars.
  const count = Math.ceil((daysBetween(first, to) + 1) / step);
  const starts = Array.from({ length: count }, (_, bar) => addDaysIso(first, bar * step));
  return starts.map((start) => {
    const end = addDaysIso(start, step);
    // The end is exclusive, so no day falls into two bars, and ISO days compare correctly as text.
    // A bar without any logged days stays at zero.
    const inBar = days.filter(({ day }) => day >= start && day < end);
    const sum = (secondsOf: (day: (typeof days)[number]) => number) => sumOf(inBar, secondsOf);
    return {
      label: dayIn(
        start,
        daysBetween(from, to) < WEEK ? { weekday: 'short' } : { month: 'short', day: 'numeric' },
      ),
      parts: {
        productive: sum((day) => day.productiveSeconds),
        neutral: sum((day) => day.neutralSeconds),
        distracting: sum((day) => day.distractingSeconds),
      },
    };
  });
}

function days(doc: Doc, report: ProductivityReport, top: number): number {
  const chart = bars(report);
  const height = 110;
  const y = section(doc, isByWeek(report) ? 'Week by week' : 'Day by day', top) + 4;
  const bottom = y + height;
  const highest = Math.max(...chart.map(({ parts }) => sumParts(parts)));
  // The smallest step that needs at most four intervals: for 9 hours, 1 and 2 are too fine, so it
  // is 4, and the scale below rounds up to 12. Beyond 128 hours it is 64.
  const hoursApart = [1, 2, 4, 8, 16, 32].find((each) => highest / HOUR / each <= 4) ?? 64;
  const scale = Math.max(hoursApart * Math.ceil(highest / HOUR / hoursApart), hoursApart) * HOUR;
  const axis = 30;

  for (let hours = 0; hours * HOUR <= scale; hours += hoursApart) {
    const line = bottom - (height * hours * HOUR) / scale;
    rule(doc, line, MARGIN + axis, contentWidth(doc) - axis);
    write(doc, `${hours} h`, { y: line - 5, width: axis - 8, size: 7, color: COLORS.quiet, align: 'right' });
  }

  const room = (contentWidth(doc) - axis) / chart.length;
  // Seven bars have 69 points each and stop at a width of 34; 31 bars have under 16 each and are
  // about 10 wide.
  const width = Math.min(34, room * 0.62);
  // With 31 bars every third gets a label, 11 in all.
  const everyLabel = Math.ceil(chart.length / 13);
  for (const [index, { label, parts }] of chart.entries()) {
    const x = MARGIN + axis + index * room + (room - width) / 2;
    let base = bottom;
    for (const kind of KIND_ORDER) {
      const part = (height * parts[kind]) / scale;
      if (part > 0) doc.rect(x, base - part, width, part).fill(KINDS[kind].color);
      // The next kind is stacked on top of this one.
      base -= part;
    }
    if (index % everyLabel === 0) {
      const place = { x: x + width / 2 - 25, y: bottom + 6, width: 50 };
      write(doc, label, { ...place, size: 8, color: COLORS.quiet, align: 'center' });
    }
  }
  return bottom + 16;
}

const sumParts = (parts: Bar['parts']) => parts.productive + parts.neutral + parts.distracting;

interface Ranked {
  name: string;
  seconds: number;
  color: string;
}

function ranking(doc: Doc, title: string, items: Ranked[], x: number, top: number, width: number) {
  let y = section(doc, title, top, x, width);
  // The first item sets the full width, so the list has to come with the longest first.
  const most = items[0]?.seconds ?? 1;
  for (const { name, seconds, color } of items.slice(0, 6)) {
    write(doc, printable(name, 'Another app'), { x, y, width: width - 80, size: 9 });
    write(doc, duration(seconds), { x, y, width, size: 9, color: COLORS.quiet, align: 'right' });
    doc.roundedRect(x, y + 14, width, 3, 1.5).fill(COLORS.line);
    // At least 3 points, so that a tiny share still shows with its round ends.
    doc.roundedRect(x, y + 14, Math.max(3, (width * seconds) / most), 3, 1.5).fill(color);
    y += 25;
  }
}

function dayTable(doc: Doc, report: ProductivityReport) {
  const columns = ['Day', 'At the computer', 'Productive', 'Deep focus', 'Distracting'];
  const first = 150;
  // Four columns share what the day's name leaves: (516 - 150) / 4 = 91.5 points.
  const width = (contentWidth(doc) - first) / (columns.length - 1);
  const row = (cells: string[], y: number, style: { bold?: boolean; color?: string }) => {
    for (const [index, cell] of cells.entries()) {
      const place =
        index === 0
          ? { width: first }
          : { x: MARGIN + first + (index - 1) * width, width, align: 'right' as const };
      write(doc, cell, { ...place, y, size: 9, ...style });
    }
    rule(doc, y + 15);
  };
  // Makes the first row open a new page with its own header.
  let y = Number.POSITIVE_INFINITY;
  for (const day of report.days) {
    // On a Letter page, 792 points high, rows run from 69 down to 699, which is 31 a page; the
    // next would pass 704.
    if (y > doc.page.height - MARGIN - 40) {
      doc.addPage();
      row(columns, MARGIN, { color: COLORS.quiet });
      y = MARGIN + 21;
    }
    const seconds = [day.totalSeconds, day.productiveSeconds, day.focusSeconds, day.distractingSeconds];
    const name = dayIn(day.day, { weekday: 'short', month: 'short', day: 'numeric', year: 'numeric' });
    row([name, ...seconds.map(duration)], y, {});
    y += 21;
  }
}

function footers(doc: Doc, report: ProductivityReport) {
  // Going back to earlier pages works because printPdf keeps them buffered until the end.
  const { count } = doc.bufferedPageRange();
  for (let page = 0; page < count; page += 1) {
    doc.switchToPage(page);
    // Text below the margin would begin a page of its own.
    doc.page.margins.bottom = 0;
    const line = { y: doc.page.height - 36, size: 8, color: COLORS.quiet };
    write(doc, `Activity report, ${spanLabel(report)}`, line);
    write(doc, `${page + 1} of ${count}`, { ...line, align: 'right' });
  }
}

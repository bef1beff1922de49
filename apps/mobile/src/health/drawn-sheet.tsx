/*
 * Draws a still picture of the system's Health sheet, so that the user knows it when the real one
 * comes. The parts stand at fixed places on a sheet of the size SHEET gives, and SECTIONS supplies
 * the groups of switches for the kind of question. One look, light or dark, is chosen at the top
 * and handed down to each part. The picture takes no presses and is hidden from screen readers.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, useColorScheme, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

import { BrovikIcon } from '@/ui';

import type { HealthAskKind } from './health-ask';
import { SHEET } from './sheet-layout';
import { SECTIONS, type SheetSection } from './sheet-words';

/**
 * Both looks need the same keys, as the parts take either. The page colour must stay a six-digit
 * hex value, because the fade adds two digits for the opacity to it; the others can take any form.
 */
const looks = {
  light: {
    page: '#F2F2F7',
    group: '#FFFFFF',
    text: '#000000',
    quiet: 'rgba(60,60,67,0.6)',
    line: 'rgba(60,60,67,0.18)',
    grey: 'rgba(120,120,128,0.16)',
    blue: '#007AFF',
  },
  dark: {
    page: '#1C1C1E',
    group: '#2C2C2E',
    text: '#FFFFFF',
    quiet: 'rgba(235,235,245,0.6)',
    line: 'rgba(84,84,88,0.6)',
    grey: 'rgba(120,120,128,0.32)',
    blue: '#3D9BFA',
  },
};
type Look = typeof looks.light;

/** The system's Health sheet, as the phone will show it. */
export function DrawnSheet({ kind }: { kind: HealthAskKind }) {
  // The scheme can also be unknown, and then the light look is used.
  const look = looks[useColorScheme() === 'dark' ? 'dark' : 'light'];
  // In the light look this runs from #F2F2F700, fully clear, to #F2F2F7EB, about 92% opaque, at
  // 22% of the height, and stays so to the bottom. It is drawn after the sections and before the
  // two buttons, so it covers the rows that run down behind them but not the buttons. The style
  // gets it under two names, for React Native and for the browser.
  const fade = `linear-gradient(${look.page}00, ${look.page}EB 22%)`;
  return (
    <View aria-hidden style={[styles.sheet, { backgroundColor: look.page }]}>
      <Words look={look} style={styles.title} text="Health Access" />
      <View style={styles.app}>
        <AppHeart />
      </View>
      <Words look={look} style={styles.name} text="Health" />
      <Words
        look={look}
        style={styles.wish}
        text="“Brovik” would like to access and update your Health data."
      />
      <View style={[styles.all, { backgroundColor: look.group }]}>
        <Words look={look} style={{ color: look.blue }} text="Turn On All" />
      </View>
      {SECTIONS[kind].map((section) => (
        <Section key={section.title} look={look} {...section} />
      ))}
      <View style={[styles.fade, { experimental_backgroundImage: fade, backgroundImage: fade }]} />
      <View style={[styles.button, { top: 662, height: 49, backgroundColor: look.grey }]}>
        <Words look={look} style={[styles.choice, { color: look.quiet }]} text="Allow" />
      </View>
      <View style={[styles.button, { top: 723, height: 51 }]}>
        <Words look={look} style={[styles.choice, { color: look.blue }]} text="Don’t Allow" />
      </View>
    </View>
  );
}

/**
 * The path's fill finds the gradient by its id, so the two must change together. The box has the
 * size of the drawing, so the path's units are the picture's own.
 */
const AppHeart = () => (
  <Svg width={52} height={46} viewBox="0 0 52 46">
    <Defs>
      <LinearGradient id="health-heart" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#FF61A6" />
        <Stop offset="1" stopColor="#FF2D3A" />
      </LinearGradient>
    </Defs>
    <Path
      d="M26 45C17 38 2 28 2 14.5 2 7 7.6 1.5 14.5 1.5 19 1.5 23.5 4 26 8.5 28.5 4 33 1.5 37.5 1.5 44.4 1.5 50 7 50 14.5 50 28 35 38 26 45Z"
      fill="url(#health-heart)"
    />
  </Svg>
);

/**
 * The user's font size is ignored: larger text would run out of the fixed places. The given style
 * comes last, so a colour in it wins over the look's text colour.
 */
const Words = ({ look, style, text }: { look: Look; style?: StyleProp<TextStyle>; text: string }) => (
  <Text allowFontScaling={false} style={[styles.words, { color: look.text }, style]}>
    {text}
  </Text>
);

/**
 * The top is measured from the sheet's upper edge, so a section doesn't move when the one above it
 * grows. The title is absolute, and the rows leave 25 free for it. With three rows of 51.5 they
 * end 179.5 below the top, and the explanation follows 10 further down. A line is drawn above each
 * row but the first.
 */
const Section = ({ look, title, top, rows, explanation, dimmed }: SheetSection & { look: Look }) => (
  <View style={[styles.section, { top }]}>
    <Words
      look={look}
      style={[styles.caption, { color: look.quiet, opacity: dimmed ? 0.35 : 1 }]}
      text={title}
    />
    <View style={[styles.rows, { backgroundColor: look.group, opacity: dimmed ? 0.3 : 1 }]}>
      {rows.map(({ icon, label }, index) => (
        <View key={label} style={[styles.row, index > 0 && { borderTopWidth: 1, borderTopColor: look.line }]}>
          <BrovikIcon name={icon} size={24} color={icon === 'heart' ? '#FF2D55' : '#FF6A00'} />
          <Words look={look} style={styles.label} text={label} />
          <View style={[styles.track, { backgroundColor: look.grey }]}>
            <View style={styles.thumb} />
          </View>
        </View>
      ))}
    </View>
    {explanation && (
      <Words
        look={look}
        style={[styles.explanation, { color: look.quiet }]}
        text={`App Explanation: ${explanation}`}
      />
    )}
  </View>
);

/**
 * The numbers depend on each other. The button at 662 with a height of 49 ends at 711, which
 * leaves 12 to the next at 723. The track's padding of 2 leaves 24 of its 28 for the thumb, which
 * sits at the left, so the switches look off. The sheet cuts off what runs over its edge.
 */
const styles = StyleSheet.create({
  sheet: { width: SHEET.width, height: SHEET.height, overflow: 'hidden' },
  words: { fontSize: 17, lineHeight: 22 },
  title: { position: 'absolute', top: 28, left: 0, right: 0, textAlign: 'center', fontWeight: '600' },
  app: {
    position: 'absolute',
    left: 160,
    top: 90,
    width: 81,
    height: 81,
    borderRadius: 19,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 6px rgba(0,0,0,0.14)',
  },
  name: { position: 'absolute', left: 38, top: 208, fontSize: 22, lineHeight: 28, fontWeight: '700' },
  wish: { position: 'absolute', left: 38, right: 38, top: 240 },
  all: {
    position: 'absolute',
    left: 22,
    right: 23,
    top: 359,
    height: 51,
    borderRadius: 25.5,
    justifyContent: 'center',
    paddingHorizontal: 18,
  },
  section: { position: 'absolute', left: 22, right: 23 },
  caption: { position: 'absolute', left: 16, fontSize: 13, lineHeight: 18 },
  rows: { marginTop: 25, borderRadius: 25, borderCurve: 'continuous' },
  row: { height: 51.5, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  label: { flex: 1 },
  track: { width: 62, height: 28, borderRadius: 14, padding: 2 },
  thumb: { width: 38, height: 24, borderRadius: 12, backgroundColor: '#FFFFFF' },
  explanation: { marginTop: 10, paddingHorizontal: 16, fontSize: 13, lineHeight: 18 },
  fade: { position: 'absolute', top: 630, left: 0, right: 0, bottom: 0 },
  button: {
    position: 'absolute',
    left: 39,
    right: 39,
    borderRadius: 25.5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  choice: { fontWeight: '600' },
});

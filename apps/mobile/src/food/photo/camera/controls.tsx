/*
 * Draws the buttons that lie over the camera's picture: the round ones on top, the switch to the
 * search, the upload and the shutter. None of them keeps state; what is on, ready or busy comes in
 * as props and presses go out through callbacks. Whatever is lit swaps the two film colors, with
 * ink as its ground. The exported sizes let the layout around them reckon with their heights.
 */
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, filmColors, type IconName, Press, T } from '@/ui';

/**
 * The outer width of the ring. Its border of 4 on both sides leaves 68 inside, so the disc of 58
 * has a gap of 5 all around.
 */
export const SHUTTER = 76;
/**
 * Made up of a segment's 34 and the padding of 3 above and below; change them together.
 */
export const MODES_HEIGHT = 40;

type RoundButtonProps = {
  icon: IconName;
  /**
   * Read out by a screen reader, not drawn: the icon is all that can be seen.
   */
  label: string;
  /** Absent for a button that is no switch. */
  on?: boolean;
  /** Struck through while it is off. */
  struck?: boolean;
  onPress: () => void;
};

/** A round button of the top bar. */
export const RoundButton = ({ icon, label, on, struck, onPress }: RoundButtonProps) => (
  <Press
    aria-label={label}
    selected={on}
    onPress={onPress}
    style={[styles.round, on && styles.lit]}
    pressedStyle={styles.pressed}
  >
    <BrovikIcon name={icon} size={20} color={on ? filmColors.ground : filmColors.ink} />
    {struck && !on && <View style={styles.strike} />}
  </Press>
);

/** Between the camera and the food search. */
export const ModeSwitch = ({ onSearch }: { onSearch: () => void }) => (
  <View style={styles.modes}>
    <Press selected feedback={null} style={[styles.mode, styles.lit]}>
      <T v="sub" style={[styles.modeText, styles.dark]}>
        Photo
      </T>
    </Press>
    <Press feedback="tick" onPress={onSearch} style={styles.mode} pressedStyle={styles.pressed}>
      <T v="sub" style={styles.modeText}>
        Search
      </T>
    </Press>
  </View>
);

/**
 * Its width of 64 has a counterpart in the row that holds it, an empty view on the far side that
 * keeps the shutter in the middle.
 */
export const UploadButton = ({ onPress }: { onPress: () => void }) => (
  <Press aria-label="Upload a photo" onPress={onPress} style={styles.upload} pressedStyle={styles.pressed}>
    <View style={styles.library}>
      <BrovikIcon name="image" size={24} color={filmColors.ink} />
    </View>
    <T v="cap" style={styles.ink}>
      Upload
    </T>
  </Press>
);

export type ShutterProps = { ready: boolean; busy: boolean; onPress: () => void };

/**
 * Not ready and busy both block the press, so a second tap can't start another picture during the
 * first, but they look different: the whole ring is dimmed until the camera is ready, and only the
 * disc shrinks while a picture is taken.
 */
export const Shutter = ({ ready, busy, onPress }: ShutterProps) => (
  <Press
    aria-label="Snap"
    feedback="medium"
    disabled={!ready || busy}
    onPress={onPress}
    style={[styles.ring, !ready && styles.dimmed]}
    pressedStyle={styles.held}
  >
    <View style={[styles.disc, busy && styles.held]} />
  </Press>
);

const ROUND = 40;

/**
 * Some styles serve twice: "lit" for a round switch that is on and for the chosen mode, "held" for
 * the ring under a finger and for the disc while busy.
 */
const styles = StyleSheet.create({
  round: {
    width: ROUND,
    height: ROUND,
    borderRadius: ROUND / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: filmColors.glass,
    outlineColor: filmColors.ink,
  },
  lit: { backgroundColor: filmColors.ink },
  strike: {
    position: 'absolute',
    width: 26,
    height: 2,
    borderRadius: 1,
    backgroundColor: filmColors.ink,
    transform: [{ rotate: '45deg' }],
  },
  pressed: { opacity: 0.6 },
  modes: {
    alignSelf: 'center',
    flexDirection: 'row',
    height: MODES_HEIGHT,
    padding: 3,
    borderRadius: MODES_HEIGHT / 2,
    backgroundColor: filmColors.glass,
  },
  mode: {
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 17,
    outlineColor: filmColors.ink,
  },
  modeText: { fontWeight: '600', color: filmColors.ink },
  dark: { color: filmColors.ground },
  ink: { color: filmColors.ink },
  upload: { width: 64, alignItems: 'center', gap: 4, borderRadius: 12, outlineColor: filmColors.ink },
  library: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 2,
    borderColor: filmColors.ink,
  },
  ring: {
    width: SHUTTER,
    height: SHUTTER,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SHUTTER / 2,
    borderWidth: 4,
    borderColor: filmColors.ink,
    outlineColor: filmColors.ink,
  },
  dimmed: { opacity: 0.4 },
  disc: { width: 58, height: 58, borderRadius: 29, backgroundColor: filmColors.ink },
  held: { transform: [{ scale: 0.9 }] },
});

/*
 * Shows a how-to video as a still with a play button, its title and source beneath. A press swaps
 * the still for the player where the app can embed one, and otherwise opens the watch page.
 * Whether it plays is the only state held here, and nothing in this component turns it back to the
 * still.
 */
import { dotted } from '@brovik/shared';
import { useState } from 'react';
import { Image, Linking, StyleSheet, View } from 'react-native';

import { fmtClock } from '@/gym/session';
import { BrovikIcon, light, Press, T } from '@/ui';
import { keyframes, MovingView } from '@/ui/moving';

import { type ExerciseVideo, thumbUrl, watchUrl } from './exercise-videos';
import { canEmbed, VideoFrame } from './video-frame';

export interface HowToVideoProps {
  /**
   * For z_press, which has neither title nor length, no length badge is drawn and the label reads
   * “Play the how-to video”.
   */
  video: ExerciseVideo;
  /** Plays at once, where the app can play it. */
  autoPlay?: boolean;
}

export function HowToVideo({ video, autoPlay = false }: HowToVideoProps) {
  // The initial value counts on the first render alone: a later change of autoPlay or video leaves
  // it as it is, so a caller that wants the still back has to mount anew, say with another key.
  // Where embedding is impossible, autoPlay opens nothing by itself.
  const [playing, setPlaying] = useState(autoPlay && canEmbed());
  const { title, channel, durationSec } = video;
  const length = durationSec && fmtClock(durationSec);
  const source = dotted(channel, length);
  const play = () => {
    // A link that fails to open is passed over silently, and the still stays there to be pressed
    // again.
    if (canEmbed()) setPlaying(true);
    else void Linking.openURL(watchUrl(video)).catch(() => {});
  };
  return (
    <View style={styles.column}>
      <View style={styles.box}>
        {playing ? (
          <VideoFrame video={video} />
        ) : (
          <Press
            onPress={play}
            aria-label={`Play ${title ?? 'the how-to video'}`}
            style={styles.still}
            pressedStyle={styles.pressed}
          >
            <MovingView style={[styles.fill, styles.appear]}>
              <Image source={{ uri: thumbUrl(video) }} resizeMode="cover" style={styles.fill} />
            </MovingView>
            <View style={[styles.fill, styles.veil]} />
            <View style={styles.disc}>
              <BrovikIcon name="play" size={24} color={light.accent} />
            </View>
            <T style={[styles.badge, styles.service]}>YouTube</T>
            {length && (
              <T num style={[styles.badge, styles.length]}>
                {length}
              </T>
            )}
          </Press>
        )}
      </View>
      {(title || source) && (
        <View>
          {title && (
            <T v="h3" numberOfLines={2}>
              {title}
            </T>
          )}
          {source && (
            <T v="cap" muted num>
              {source}
            </T>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The box clips its content to the rounded corners. Picture and veil fill it absolutely; the disc
 * and the badges show above them because they come later in the tree.
 */
const styles = StyleSheet.create({
  column: { gap: 10 },
  box: {
    width: '100%',
    aspectRatio: 16 / 9,
    borderRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
    backgroundColor: '#141418',
  },
  still: { flex: 1, alignItems: 'center', justifyContent: 'center', outlineOffset: -4, borderRadius: 14 },
  pressed: { opacity: 0.85 },
  fill: { ...StyleSheet.absoluteFill },
  appear: { ...keyframes({ from: { opacity: 0 }, to: { opacity: 1 } }), animationDuration: '150ms' },
  veil: { backgroundColor: 'rgba(0,0,0,0.28)' },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.94)',
  },
  badge: {
    position: 'absolute',
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '700',
    color: '#FFFFFF',
    textShadowColor: 'rgba(0,0,0,0.6)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  service: { top: 10, left: 12 },
  length: { right: 12, bottom: 10 },
});

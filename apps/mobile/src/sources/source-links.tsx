/*
 * Draws the cited works as links, either grouped under the explanation of each number or one at a
 * time. The grouped list builds its rows from the same link component that other screens can use
 * directly, and a separate link leads to the web page with all sources. Presses go through
 * openLink.
 */
import { StyleSheet, View } from 'react-native';

import { openLink } from '@/native/links';
import { BrovikIcon, light, Press, T } from '@/ui';

import { SOURCES_URL, type SourceSection } from './citations';

/** What each number rests on, with a link to every work. */
export const SourceSections = ({ sections }: { sections: SourceSection[] }) => (
  <View style={styles.sections}>
    {sections.map(({ title, how, sources }) => (
      <View key={title} style={styles.section}>
        <T v="h3" role="heading" aria-level={3}>
          {title}
        </T>
        <T v="cap" muted style={styles.how}>
          {how}
        </T>
        {sources.map(({ label, cite, url }) => (
          <SourceLink key={url} label={label} cite={cite} url={url} />
        ))}
      </View>
    ))}
  </View>
);

/** A link that opens a work's public page. */
export const SourceLink = ({ label, cite, url }: { label: string; cite?: string; url: string }) => (
  <Press
    role="link"
    onPress={() => openLink(url)}
    style={styles.link}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <View style={styles.work}>
      <T accent style={cite ? styles.label : styles.short}>
        {label}
      </T>
      {cite && (
        <T v="cap" muted>
          {cite}
        </T>
      )}
    </View>
    <BrovikIcon name="chev" size={14} color={light.accent} />
  </Press>
);

/**
 * Has the link role like the works themselves, so a count of the links on a screen includes it.
 */
export const AllSourcesLink = () => (
  <Press
    role="link"
    onPress={() => openLink(SOURCES_URL)}
    hitSlop={8}
    style={styles.all}
    hoveredStyle={styles.hovered}
    pressedStyle={styles.pressed}
  >
    <T v="sub" accent style={styles.allLabel}>
      See all sources
    </T>
  </Press>
);

/**
 * A work with a `cite` line uses the larger `label` size; one without it, as in the plan's card,
 * uses `short`. `minWidth: 0` lets a long title shrink and wrap beside the arrow.
 */
const styles = StyleSheet.create({
  sections: { gap: 18 },
  section: { gap: 2 },
  how: { marginBottom: 4 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 6, borderRadius: 6 },
  hovered: { opacity: 0.8 },
  pressed: { opacity: 0.5 },
  work: { flex: 1, minWidth: 0, gap: 1 },
  label: { fontSize: 15, lineHeight: 20 },
  short: { fontSize: 14, lineHeight: 19 },
  all: { alignSelf: 'flex-start', borderRadius: 6 },
  allLabel: { fontWeight: '600' },
});

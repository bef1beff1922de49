/*
 * Shows the parts of the first kit, which has a Button, Card, Chip and Pill of its own beside
 * those of '@/ui'. It holds no state and passes no handlers, so what is chosen, loading or
 * disabled is fixed by the props below.
 */
import { StyleSheet, View } from 'react-native';

import { Button, Card, Chip, Divider, Icon, Logo, Pill, ProgressBar, Text } from '@/ui/first-kit';

/**
 * These parts take other props than their namesakes in '@/ui': a chip is "selected" here and "on"
 * there.
 */
export function FirstKitSection() {
  return (
    <>
      <Card>
        <Text variant="display">The climb</Text>
        <Text tone="secondary">Kept for the launch and its oldest screens.</Text>
        <Divider />
        <View style={styles.line}>
          <Logo />
          <Logo variant="tile" />
          <Logo variant="mark" />
          <Icon name="moon" />
          <Icon name="clock" />
        </View>
      </Card>
      <Button label="Continue" iconRight="arrow-up" />
      <Button variant="secondary" size="md" label="Not now" icon="moon" />
      <Button variant="danger" size="md" label="Delete" disabled />
      <Button variant="plain" size="sm" label="Skip" />
      <Button loading />
      <View style={styles.line}>
        <Pill label="Neutral" />
        <Pill label="Live" tone="success" />
        <Pill label="Late" tone="warn" icon="clock" />
      </View>
      <View style={styles.line}>
        <Chip label="Focus" emoji="🎯" selected />
        <Chip label="Sleep" emoji="🌙" />
      </View>
      <ProgressBar value={0.4} />
    </>
  );
}

/**
 * Wraps, so a row that is too wide for the phone goes on below.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 12 },
});

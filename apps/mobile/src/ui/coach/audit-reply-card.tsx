/*
 * Shows what a running time audit needs from the user: an answer to the latest ping, a way to
 * pause, or a way to resume. The session in the store picks the view, and comparing its ping and
 * reply times decides whether the answer field appears. Wake, sleep and reply share one lock, so
 * while one is under way the others are refused and their controls disabled. The reply field
 * relies on the lock's yes-or-no result to know whether to put the text back.
 */
import { type AuditSession, DAY_MS } from '@brovik/shared';
import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { useStore } from '@/store';

import { appendTranscript, MicButton, useDictation } from '../dictation';
import { Card } from '../first-kit/card';
import { type GlyphName, Icon } from '../first-kit/icon';
import { Text } from '../first-kit/text';
import { palette, space } from '../first-kit/tokens';
import { Press } from '../press';

/** Answers the pings of a running time audit. */
export function AuditReplyCard() {
  const audit = useStore((state) => state.audit);
  const { auditReply, auditSleep, auditWake } = useStore.getState();
  // Stands above the early returns, since React needs the same hooks in the same order on each
  // render.
  const { busy, run } = useOneAtATime();
  if (!audit || audit.state === 'completed' || audit.state === 'cancelled') return null;

  if (audit.state !== 'active') {
    // Any state that gets this far and is not `sleeping` reads as quiet hours, so a newly added
    // state would show that text too.
    const paused = audit.state === 'sleeping' ? 'Marked asleep' : 'Quiet hours';
    return (
      <Card>
        <Line
          glyph="moon"
          text={`${paused} — pings paused`}
          action="I'm awake"
          busy={busy}
          onPress={() => run(auditWake)}
        />
      </Card>
    );
  }
  const waiting = waitsForReply(audit);
  return (
    <Card style={styles.card}>
      <Line
        glyph="clock"
        text={waiting ? 'What did you do? (1–2 words)' : `Time audit on · Day ${dayOf(audit)} of 7`}
        action="Sleep"
        busy={busy}
        onPress={() => run(auditSleep)}
      />
      {waiting && <Reply busy={busy} onSend={(text) => run(() => auditReply(text))} />}
    </Card>
  );
}

/**
 * Counts from 1: 36 hours in gives floor(1.5) + 1 = 2. The cap keeps an audit that runs past its
 * week at day 7.
 */
const dayOf = ({ startAt }: AuditSession) =>
  Math.min(7, Math.floor((Date.now() - Date.parse(startAt)) / DAY_MS) + 1);

/**
 * A ping at 10:00 with a reply at 9:00 is still open; a reply at 10:00 or later closes it, and
 * without a ping there is nothing to answer.
 */
const waitsForReply = ({ lastPingAt, lastReplyAt }: AuditSession) =>
  !!lastPingAt && (!lastReplyAt || Date.parse(lastReplyAt) < Date.parse(lastPingAt));

/** Runs one action at a time. Answers whether it worked; a refused one did not. */
function useOneAtATime() {
  const [busy, setBusy] = useState(false);
  // The ref changes at once, while `busy` waits for the next render; two quick taps in between
  // would both pass a check of `busy`.
  const running = useRef(false);
  const run = async (action: () => Promise<void>) => {
    if (running.current) return false;
    running.current = true;
    setBusy(true);
    try {
      await action();
      return true;
    } catch {
      return false;
    } finally {
      running.current = false;
      setBusy(false);
    }
  };
  return { busy, run };
}

type LineProps = { glyph: GlyphName; text: string; action: string; busy: boolean; onPress: () => void };

const Line = ({ glyph, text, action, busy, onPress }: LineProps) => (
  <View style={styles.line}>
    <Icon name={glyph} size={18} color={palette.textSecondary} />
    <Text variant="small" tone="secondary" style={styles.grow}>
      {text}
    </Text>
    <Press onPress={onPress} disabled={busy} hitSlop={8} pressedStyle={styles.pressed}>
      <Text variant="small" tone="accent">
        {action}
      </Text>
    </Press>
  </View>
);

function Reply({ busy, onSend }: { busy: boolean; onSend: (text: string) => Promise<boolean> }) {
  const [typed, setTyped] = useState('');
  const voiceEnabled = useStore((state) => state.voiceEnabled);
  // Adds to the text as it is when the speech arrives, not as it was when dictation began.
  const dictation = useDictation((said) => setTyped((now) => appendTranscript(now, said)));
  const { recording } = dictation;
  const ready = typed.trim() !== '' && !busy && !recording;

  const send = async () => {
    if (!ready) return;
    // The field empties before the wait. `typed` still holds this render's value, so a failure
    // restores exactly what was there, spaces included.
    setTyped('');
    if (!(await onSend(typed.trim()))) setTyped(typed);
  };

  return (
    <View style={styles.line}>
      {voiceEnabled && dictation.supported && (
        <MicButton size={40} active={recording} onPress={dictation.toggle} />
      )}
      <TextInput
        value={recording ? appendTranscript(typed, dictation.partial) : typed}
        onChangeText={setTyped}
        onSubmitEditing={send}
        editable={!busy && !recording}
        placeholder={recording ? 'Listening…' : 'e.g. emails'}
        placeholderTextColor={palette.textTertiary}
        autoCapitalize="none"
        returnKeyType="send"
        aria-label="What did you do?"
        style={styles.field}
      />
      <Press
        aria-label="Send"
        onPress={send}
        disabled={!ready}
        style={[styles.send, typed.trim() !== '' && styles.sendReady]}
        pressedStyle={styles.pressed}
      >
        <Icon name="arrow-up" color={typed.trim() ? palette.onAccent : palette.textTertiary} />
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  grow: { flex: 1 },
  pressed: { opacity: 0.6 },
  field: {
    flex: 1,
    minWidth: 0,
    height: 40,
    paddingHorizontal: space.base,
    borderRadius: 20,
    fontSize: 16,
    color: palette.text,
    backgroundColor: palette.surfaceAlt,
  },
  send: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.surfaceSunken,
  },
  sendReady: { backgroundColor: palette.accent },
});

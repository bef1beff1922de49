import type { ReactNode, Ref } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { Overlay } from '../overlay/overlay';

type DialogCardProps = {
  role: 'dialog' | 'alertdialog';
  title: string;
  message?: string;
  /** Puts the buttons one under the other. */
  stacked?: boolean;
  onRequestClose: () => void;
  onPressOutside: () => void;
  /** The buttons, after a field if there is one. */
  children: ReactNode;
};

export function DialogCard(props: DialogCardProps) {
  const { role, title, message, stacked, onRequestClose, onPressOutside, children } = props;
  return (
    <Overlay role={role} label={[title, message].filter(Boolean).join('. ')} onRequestClose={onRequestClose}>
      <View style={styles.layer}>
        <Pressable
          style={[StyleSheet.absoluteFill, styles.dim]}
          onPress={onPressOutside}
          aria-hidden
          tabIndex={-1}
        />
        <View style={styles.card}>
          <ScrollView style={styles.texts} contentContainerStyle={styles.textsInner}>
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
            {message ? <Text style={styles.message}>{message}</Text> : null}
          </ScrollView>
          <View style={[styles.buttons, stacked && styles.stacked]}>{children}</View>
        </View>
      </View>
    </Overlay>
  );
}

type DialogButtonProps = {
  ref?: Ref<View>;
  label: string;
  kind: 'primary' | 'plain' | 'destructive';
  onPress: () => void;
};

export function DialogButton({ ref, label, kind, onPress }: DialogButtonProps) {
  return (
    <Pressable
      ref={ref}
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, styles[kind], pressed && styles.pressed]}
    >
      <Text style={[styles.label, kind === 'plain' ? styles.plainLabel : styles.solidLabel]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  dim: { backgroundColor: 'rgba(10,6,30,0.38)' },
  card: {
    width: '100%',
    maxWidth: 320,
    maxHeight: '100%',
    padding: 16,
    gap: 18,
    borderRadius: 20,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 24px 64px -12px rgba(20,10,60,0.34)',
  },
  texts: { flexGrow: 0 },
  textsInner: { gap: 6, paddingTop: 6, paddingHorizontal: 4 },
  title: { fontSize: 17, lineHeight: 22, fontWeight: '600', textAlign: 'center', color: '#000000' },
  message: { fontSize: 15, lineHeight: 20, textAlign: 'center', color: '#6C6C70' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  stacked: { flexDirection: 'column-reverse', flexWrap: 'nowrap' },
  button: {
    flexGrow: 1,
    flexBasis: 0,
    minHeight: 46,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  primary: { backgroundColor: '#5D4FEA' },
  plain: { backgroundColor: 'rgba(118,118,128,0.12)' },
  destructive: { backgroundColor: '#F2545B' },
  pressed: { opacity: 0.7 },
  label: { fontSize: 16, lineHeight: 21, fontWeight: '600', textAlign: 'center' },
  solidLabel: { color: '#FFFFFF' },
  plainLabel: { color: '#5D4FEA' },
});

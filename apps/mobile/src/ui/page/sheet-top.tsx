import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Title } from '../title';
import { type HeaderAction, SheetTextButton } from './header-buttons';
import { usePageTitle } from './page-title';

export interface SheetTopProps {
  title: string;
  onCancel: () => void;
  /** What the sheet is for. None where a choice in it ends it. */
  action?: HeaderAction;
}

/** The top row of a sheet in which something is put together: cancel, its name, and the action. */
export function SheetTop({ title, onCancel, action }: SheetTopProps) {
  const row = useRef<View>(null);
  usePageTitle(title, row);
  return (
    <View ref={row} style={styles.row}>
      <View style={styles.side}>
        <SheetTextButton label="Cancel" onPress={onCancel} />
      </View>
      <Title v="h3" numberOfLines={1}>
        {title}
      </Title>
      <View style={[styles.side, styles.end]}>{action && <SheetTextButton bold {...action} />}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 52, marginTop: 8 },
  side: { flex: 1, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
});

import { Children, Fragment, isValidElement, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { haptic } from './haptic';
import type { IconName } from './icons/drawings';
import { BrovikIcon } from './icons/icon';
import { Pill } from './indicators/pill';
import { Press, type PressProps } from './press';
import { Switch } from './switch';
import { HAIRLINE, light } from './theme';

/** From a group's left edge to what a row begins with. */
export const ROW_INSET = 16;
const ICON = 24;
export const ROW_GAP = 12;

/** From a group's left edge to the text of a row that has an icon. */
export const ROW_TEXT_INSET = ROW_INSET + ICON + ROW_GAP;

export interface GroupProps {
  header?: string;
  /** Shown right after the header. */
  badge?: ReactNode;
  /** 2 for the raised shadow. */
  level?: 1 | 2;
  /** A quiet explanation below the rows. */
  note?: string;
  /** Where the lines between the rows begin; by default at the text of the row beneath. */
  inset?: number;
  children?: ReactNode;
}

/** Where a row's text begins. A row in a component of its own is taken for one with an icon. */
const textInset = ({ type, props }: ReactElement) => {
  const { icon, lead } = props as RowProps;
  return type === Row && !icon && !lead ? ROW_INSET : ROW_TEXT_INSET;
};

/** Rows on one card, as in a settings list. */
export function Group({ header, badge, level = 1, note, inset, children }: GroupProps) {
  const rows = Children.toArray(children).filter(isValidElement);
  return (
    <View>
      {header && (
        <View style={styles.header}>
          <Text role="heading" aria-level={2} style={styles.headerText}>
            {header}
          </Text>
          {badge && <View>{badge}</View>}
        </View>
      )}
      <View style={[styles.group, { boxShadow: level === 2 ? light.l2 : light.l1 }]}>
        {rows.map((row, index) => (
          <Fragment key={row.key}>
            {index > 0 && <View style={[styles.separator, { marginLeft: inset ?? textInset(row) }]} />}
            {row}
          </Fragment>
        ))}
      </View>
      {note && <Text style={styles.note}>{note}</Text>}
    </View>
  );
}

export interface RowProps {
  icon?: IconName;
  /** Stands in the icon's place: an avatar, a tile. */
  lead?: ReactNode;
  label: ReactNode;
  sub?: ReactNode;
  value?: ReactNode;
  /** After the value: a pill, a spinner. */
  trail?: ReactNode;
  /** By default shown when the row has an action and no switch. */
  chevron?: boolean;
  toggle?: { value: boolean; onChange: (value: boolean) => void };
  /** A button of its own at the row's end. */
  button?: ReactNode;
  onPress?: () => void;
  /** Takes no press for now. */
  busy?: boolean;
  /** What the press plays, where it isn't the usual. */
  feedback?: PressProps['feedback'];
  /** Whether it is the chosen one of several rows. */
  selected?: boolean;
  /** Whether what the row opens right below it is open. */
  expanded?: boolean;
  /** Makes the whole row a checkbox, ticked or not; `lead` shows which. */
  checked?: boolean;
  destructive?: boolean;
  /** Not available yet: the row shows that, and takes no press, value or switch. */
  soon?: boolean;
}

export function Row({ soon, ...row }: RowProps) {
  if (!soon) return <LiveRow {...row} />;
  return (
    <View aria-disabled style={[styles.row, styles.soon]}>
      <Lead icon={row.icon} lead={row.lead} color={light.text2} />
      <Label label={row.label} sub={row.sub} color={light.text} />
      <View>
        <Pill label="Coming soon" />
      </View>
    </View>
  );
}

/** Takes away for good what the page is about, once its `onPress` has asked. */
export const DeleteRow = (row: Pick<RowProps, 'label' | 'sub' | 'onPress' | 'busy'>) => (
  <Row {...row} icon="x" destructive chevron={false} />
);

function LiveRow({
  icon,
  lead,
  label,
  sub,
  value,
  trail,
  chevron,
  toggle,
  button,
  onPress,
  busy,
  feedback,
  selected,
  expanded,
  checked,
  destructive,
}: RowProps) {
  const content = (
    <>
      <Lead icon={icon} lead={lead} color={destructive ? light.danger : light.text2} />
      <Label label={label} sub={sub} color={destructive ? light.danger : light.text} />
      {isText(value) ? <Text style={styles.value}>{value}</Text> : value}
      {trail && <View>{trail}</View>}
    </>
  );
  const arrow = (chevron ?? (onPress && !toggle)) && (
    <View style={styles.arrow}>
      <BrovikIcon name="chev" size={16} color={light.text3} />
    </View>
  );
  const action = {
    onPress,
    busy,
    feedback,
    selected,
    'aria-expanded': expanded,
    ...(checked !== undefined && { role: 'checkbox' as const, 'aria-checked': checked }),
    dataSet: { row: '', ...(destructive && { destructive: '' }) },
    hoveredStyle: styles.hovered,
    pressedStyle: styles.pressed,
  };
  if (!toggle && !button) {
    return onPress ? (
      <Press {...action} style={styles.row}>
        {content}
        {arrow}
      </Press>
    ) : (
      <View style={styles.row}>
        {content}
        {arrow}
      </View>
    );
  }
  // The row's button lies beneath: what lies inside a button could not be reached by a screen reader.
  return (
    <View style={styles.row}>
      {onPress && (
        <Press
          {...action}
          aria-label={[label, sub, value].filter(isText).join(', ')}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View aria-hidden={!!onPress} style={styles.beside}>
        {content}
      </View>
      {toggle && (
        <Switch
          label={typeof label === 'string' ? label : undefined}
          value={toggle.value}
          onChange={(next) => {
            haptic.tick();
            toggle.onChange(next);
          }}
        />
      )}
      {button}
      {arrow}
    </View>
  );
}

const isText = (node: ReactNode) => typeof node === 'string' || typeof node === 'number';

const Lead = ({ icon, lead, color }: { icon?: IconName; lead?: ReactNode; color: string }) =>
  lead ?? (icon && <BrovikIcon name={icon} size={ICON} color={color} />);

const Label = ({ label, sub, color }: { label: ReactNode; sub?: ReactNode; color: string }) => (
  <View style={styles.label}>
    {isText(label) ? <Text style={[styles.labelText, { color }]}>{label}</Text> : label}
    {isText(sub) ? <Text style={styles.sub}>{sub}</Text> : sub}
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: ROW_INSET, marginBottom: 6 },
  headerText: { flexShrink: 1, fontSize: 13, lineHeight: 18, fontWeight: '600', color: light.text2 },
  group: { backgroundColor: light.surface, borderRadius: 16, borderCurve: 'continuous', overflow: 'hidden' },
  note: { marginTop: 8, paddingHorizontal: ROW_INSET, fontSize: 13, lineHeight: 18, color: light.text2 },
  separator: { height: HAIRLINE, backgroundColor: light.hairline },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ROW_GAP,
    minHeight: 52,
    paddingHorizontal: ROW_INSET,
    paddingVertical: 10,
  },
  beside: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ROW_GAP, pointerEvents: 'none' },
  arrow: { pointerEvents: 'none' },
  hovered: { backgroundColor: light.hover },
  pressed: { backgroundColor: light.bg },
  soon: { opacity: 0.55 },
  label: { flex: 1, minWidth: 0 },
  labelText: { fontSize: 17, lineHeight: 22, textWrap: 'pretty' },
  sub: { fontSize: 13, lineHeight: 18, color: light.text2 },
  // A long one leaves the label room.
  value: {
    maxWidth: '65%',
    fontSize: 17,
    color: light.text2,
    textAlign: 'right',
    fontVariant: ['tabular-nums'],
  },
});

/*
 * Lets the user pick appliances by tapping a drawn kitchen. Places are given in the drawing's own
 * units and multiplied by the measured width over the drawing's width, so nothing is placed before
 * the first layout. Over the drawing lie invisible tap areas, and over those the labelled pills.
 * Both hand the changed list to `onChange`, and the choice itself is held by the parent.
 */
import { MEAL_APPLIANCES, type MealApplianceId, toggled } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BrovikIcon, light, Press, T } from '@/ui';

import { KITCHEN, KitchenDrawing } from './kitchen-drawing';

/** Where a tap means the appliance, and where its label ends. */
const PLACES: Record<
  MealApplianceId,
  { hit: readonly [number, number, number, number]; label: readonly [number, number] }
> = {
  stove: { hit: [42, 158, 92, 58], label: [70, 166] },
  oven: { hit: [86, 200, 50, 72], label: [120, 262] },
  air_fryer: { hit: [124, 108, 46, 50], label: [146, 106] },
  microwave: { hit: [214, 112, 88, 82], label: [250, 110] },
  rice_cooker: { hit: [282, 162, 46, 48], label: [298, 160] },
};

/**
 * In screen units, not scaled with the drawing, so the labels stay readable on a narrow screen.
 * Only the point they hang from moves.
 */
const LABEL = { width: 140, height: 30 };

/** On a narrow screen the microwave's label would cover the air fryer's, which then stands above it. */
const raiseOf = (id: MealApplianceId, scale: number) => (id === 'air_fryer' && scale < 1 ? LABEL.height : 0);

interface KitchenProps {
  value: readonly MealApplianceId[];
  /**
   * Gets the whole list as it is after the tap, not just the tapped id.
   */
  onChange: (value: MealApplianceId[]) => void;
}

/** Which appliances there are, told by tapping them in a picture of a kitchen. */
export function Kitchen({ value, onChange }: KitchenProps) {
  // Zero until the first layout. Until then the box is 360 high and empty, and afterwards its
  // height keeps the drawing's proportions.
  const [width, setWidth] = useState(0);
  const scale = width / KITCHEN.width;
  const toggle = (id: MealApplianceId) => onChange(toggled(value, id));
  return (
    <View
      style={{ height: width ? KITCHEN.height * scale : 360 }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <>
          <KitchenDrawing chosen={value} width={width} />
          {MEAL_APPLIANCES.map(({ id }) => {
            // At a scale of 0.5 the stove's area becomes left 21, top 79, width 46 and height 29.
            // The areas of stove and oven overlap a little, and there the one later in
            // `MEAL_APPLIANCES` gets the tap.
            const [left, top, wide, high] = PLACES[id].hit.map((length) => length * scale);
            // Hidden from screen readers and the tab key, since the pill below does the same with
            // a name and a selected state.
            return (
              <Press
                key={id}
                aria-hidden
                tabIndex={-1}
                style={[styles.place, { left, top, width: wide, height: high }]}
                onPress={() => toggle(id)}
              />
            );
          })}
          {MEAL_APPLIANCES.map(({ id, label }) => {
            const isOn = value.includes(id);
            const [x, y] = PLACES[id].label;
            const ink = isOn ? light.onAccent : light.text;
            // The box is centred on x and ends at y: at scale 1 the stove's, at 70 and 166, has
            // left 0 and top 136. With `box-none` the empty sides of the box let taps through to
            // the areas beneath.
            return (
              <View
                key={id}
                pointerEvents="box-none"
                style={[
                  styles.label,
                  { left: x * scale - LABEL.width / 2, top: y * scale - LABEL.height - raiseOf(id, scale) },
                ]}
              >
                <Press
                  aria-label={label}
                  selected={isOn}
                  hitSlop={6}
                  onPress={() => toggle(id)}
                  style={[
                    styles.pill,
                    {
                      backgroundColor: isOn ? light.accent : light.surface,
                      boxShadow: isOn ? '0 6px 14px -4px rgba(93,79,234,0.55)' : light.l2,
                    },
                  ]}
                >
                  <BrovikIcon name={isOn ? 'check' : 'plus'} size={12} color={ink} />
                  <T v="cap" numberOfLines={1} style={[styles.text, { color: ink }]}>
                    {label}
                  </T>
                </Press>
              </View>
            );
          })}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute' },
  label: { position: 'absolute', ...LABEL, alignItems: 'center' },
  pill: {
    height: LABEL.height,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 11,
    borderRadius: 15,
  },
  text: { fontWeight: '700' },
});

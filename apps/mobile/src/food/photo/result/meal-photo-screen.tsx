/*
 * Brings together the reading of one meal photo, its corrections and its logging. useReading gives
 * the phase and the meal, useEdits makes of them the items and rows that can be changed, and log
 * sends those rows to the fuel store. The foot switches between a mode that logs and one that
 * fixes, while the note editor, the food lookup and the food editor lie over both.
 */
import { router } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Btn, FullView, haptic, light, showFailure, useCloseTo, useWhenHere } from '@/ui';
import { dismissMode, KeyboardRoom } from '@/ui/page/keyboard';

import { useFuel } from '../../fuel/fuel-store';
import { type MealShot, peekMealShot } from '../../fuel/hand-over';
import { toastLogged, whereLogged } from '../../fuel/toast-logged';
import { LookupFood } from '../../log/lookup-food';
import { logTo } from '../../log/slot-and-date';
import { FixOrEditBar } from './fix-or-edit-bar';
import { FoodEditor } from './food-editor';
import { NoteEditor } from './note-editor';
import { PhotoHeader } from './photo-header';
import { PhotoPanel } from './photo-panel';
import { OutlineBtn } from './photo-working';
import { mealToLog } from './read-meal';
import { useEdits } from './use-edits';
import { useFriendsSeeIt } from './use-friends-see-it';
import { useReading } from './use-reading';

/** Shows what a photo of a meal was read as, lets it be corrected, and logs it. */
export function MealPhotoScreen() {
  // The function itself is passed, so React calls it once at mount, and the screen keeps that shot
  // for as long as it lives.
  const [shot] = useState(peekMealShot);
  const leave = useCloseTo('/fuel');
  // Without a shot there is nothing to show. Leaving waits for an effect, because navigation must
  // not start during a render.
  useEffect(() => {
    if (!shot) leave();
  }, [shot, leave]);
  return shot && <MealPhoto shot={shot} onBack={leave} />;
}

/**
 * Split from the screen so that its hooks can count on a shot being there.
 */
function MealPhoto({ shot, onBack }: { shot: MealShot; onBack: () => void }) {
  const insets = useSafeAreaInsets();
  // In a wide window the app is a column of it.
  const [screen, setScreen] = useState<{ width: number; height: number }>(useWindowDimensions());
  const reading = useReading(shot);
  const { phase, meal, note, isFixing } = reading;
  const edits = useEdits(reading);
  // Starts with the slot that came with the shot and can be changed in the panel. The date stays
  // that of the shot.
  const [slot, setSlot] = useState(shot.slot);
  const friends = useFriendsSeeIt(!!meal);
  const [isFixMode, setFixMode] = useState(false);
  const [fixText, setFixText] = useState('');
  const [overlay, setOverlay] = useState<'note' | 'lookup'>();
  const [isLogging, setLogging] = useState(false);
  const whenHere = useWhenHere();
  const panel = useRef<ScrollView>(null);

  const log = async () => {
    // Keeps a second press from logging the meal twice while the first is under way.
    if (!meal || isLogging) return;
    setLogging(true);
    // The photo goes along only if the friends switch is on and the reading has an image. Any
    // falsy value here adds no photo key below.
    const photo = friends.value && reading.image();
    try {
      const logged = await useFuel.getState().log({
        ...logTo({ slot, date: shot.date }),
        ...mealToLog(meal.name, edits.rows),
        ...(photo && { photo }),
      });
      // isLogging stays set after a success, so the meal cannot be logged again while the screen
      // closes. Only a failure frees the button.
      haptic.success();
      whenHere(() => router.dismissTo('/fuel'));
      toastLogged(logged, `Logged to ${whereLogged(logged)}`);
    } catch (error) {
      haptic.warning();
      setLogging(false);
      showFailure("Couldn't log it", error);
    }
  };
  const update = async () => {
    // The items go along as they stand now, with the corrections made by hand. If the fix does not
    // succeed, the text and the keyboard stay for another try.
    if (!(await reading.fix(fixText.trim(), edits.items))) return;
    setFixText('');
    Keyboard.dismiss();
  };

  // In these two phases there is no meal to log or adjust, so the whole foot is left out.
  const isStuck = phase.is === 'empty' || phase.is === 'failed';
  // A failure that may not be retried locks the note. One that exists still shows, but its button
  // is disabled.
  const mayNote = phase.is !== 'failed' || phase.mayRetry;
  const bottom = Math.max(insets.bottom, 8) + 8;
  // The photo takes a share of the height up to a limit. A screen 844 high gives it 346, or 253 in
  // fix mode, and one 1000 high gives 360 or 262.
  const [part, most] = isFixMode ? [0.3, 262] : [0.41, 360];
  const band = {
    width: screen.width,
    height: Math.round(Math.min(part * screen.height, most)),
    top: insets.top,
  };
  // The key on the ScrollView mounts it anew when the mode changes, so each mode starts at its
  // top. A shot without a size counts as 3 by 4.
  return (
    <KeyboardRoom>
      <FullView
        name="Your meal"
        style={styles.screen}
        onLayout={({ nativeEvent }) => setScreen(nativeEvent.layout)}
      >
        <StatusBar style="light" />
        <PhotoHeader
          photo={{ uri: shot.uri, width: shot.width || 3, height: shot.height || 4 }}
          band={band}
          label={meal?.name || 'Your meal'}
          rows={phase.is === 'done' ? edits.rows : []}
          reading={phase.is === 'reading' || isFixing ? { sent: reading.sent } : undefined}
          note={note}
          noteAction={
            !isFixMode && (mayNote || note)
              ? { disabled: !mayNote || isFixing, onPress: () => setOverlay('note') }
              : undefined
          }
          onBack={onBack}
        />
        <ScrollView
          key={isFixMode ? 'fix' : 'meal'}
          ref={panel}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode={dismissMode}
          style={styles.panel}
          contentContainerStyle={styles.content}
        >
          <PhotoPanel
            reading={reading}
            edits={edits}
            isFixMode={isFixMode}
            place={{ slot, onSlot: setSlot, at: shot.at, date: shot.date }}
            friends={friends}
            onBack={onBack}
          />
        </ScrollView>
        {!isStuck && (
          <Foot>
            {isFixMode ? (
              <FixOrEditBar
                note={fixText}
                onNote={setFixText}
                busy={isFixing}
                onUpdate={() => void update()}
                onLookUp={() => {
                  Keyboard.dismiss();
                  setOverlay('lookup');
                }}
                onDone={() => {
                  // The typed correction is not cleared here, so it is there again when fix mode
                  // is next opened.
                  Keyboard.dismiss();
                  setFixMode(false);
                }}
                bottom={bottom}
              />
            ) : (
              <View style={[styles.buttons, { paddingBottom: bottom }]}>
                <OutlineBtn
                  label="Adjust"
                  width={124}
                  disabled={!meal}
                  onPress={() => {
                    haptic.light();
                    Keyboard.dismiss();
                    // Ends a weight still being typed before the mode changes, since the panel is
                    // then mounted anew.
                    edits.endWeight();
                    setFixMode(true);
                  }}
                />
                <View style={styles.log}>
                  <Btn
                    label="Log it"
                    disabled={!meal || meal.items.length === 0}
                    loading={isLogging}
                    onPress={() => void log()}
                  />
                </View>
              </View>
            )}
          </Foot>
        )}
        {overlay === 'note' && (
          <NoteEditor
            note={note}
            bottom={isStuck ? bottom : bottom + 64}
            onDone={(text) => {
              setOverlay(undefined);
              // The current items go with the new note, as they do with a fix.
              reading.changeNote(text, edits.items);
            }}
          />
        )}
        {overlay === 'lookup' && (
          <LookupFood
            onClose={() => setOverlay(undefined)}
            onPick={(food, grams) => {
              edits.add(food, grams);
              setOverlay(undefined);
              haptic.success();
              // Scrolling at once would reach the end of the old list. The wait lets the new row
              // be laid out first, and the optional call covers a panel that has gone by then.
              setTimeout(() => panel.current?.scrollToEnd({ animated: true }), 250);
            }}
            onByHand={(name) => {
              setOverlay(undefined);
              edits.addByHand(name);
            }}
          />
        )}
        {edits.target && (
          <FoodEditor
            key={edits.target.index}
            item={edits.target.item}
            fresh={edits.target.fresh}
            onChange={edits.change}
            onRemove={edits.remove}
            onClose={edits.close}
          />
        )}
      </FullView>
    </KeyboardRoom>
  );
}

/**
 * The fade hangs 20 above the foot, over the end of the panel, and lets touches through to what
 * lies under it.
 */
const Foot = ({ children }: { children: ReactNode }) => (
  <View>
    <View style={styles.fade} />
    {children}
  </View>
);

/**
 * Appending 00 makes the same colour transparent, which works only while light.bg is a hex colour
 * of six digits.
 */
const fade = `linear-gradient(${light.bg}00, ${light.bg})`;

/**
 * The panel slides 24 up over the photo. COVERED in framing.ts counts on that same number when it
 * places foods and labels, so the two must change together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: light.bg },
  panel: {
    flex: 1,
    marginTop: -24,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    borderCurve: 'continuous',
    backgroundColor: light.bg,
  },
  content: { gap: 14, paddingTop: 18, paddingHorizontal: 16, paddingBottom: 24 },
  buttons: { flexDirection: 'row', gap: 10, paddingTop: 8, paddingHorizontal: 16 },
  log: { flex: 1 },
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: -20,
    height: 20,
    pointerEvents: 'none',
    experimental_backgroundImage: fade,
    backgroundImage: fade,
  },
});

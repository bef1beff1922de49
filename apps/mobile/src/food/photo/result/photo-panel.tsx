/*
 * Chooses what stands below the photo from the reading's phase, whether a meal is there, and the
 * fix mode. A reading that came up empty or failed ends in an alert with ways to go on; otherwise
 * the summary or the working is shown. Both draw on the same edits object, so changes made in one
 * view carry over to the other.
 */
import { FUEL_PHOTOS_PER_DAY } from '@brovik/shared';
import { StyleSheet, View } from 'react-native';

import { Btn, LinkBtn, Skeleton, T, Title } from '@/ui';

import { FoodRows } from './food-rows';
import { FriendsSeeIt, type FriendsSeeItProps, MealSummary, type MealSummaryProps } from './meal-summary';
import { PhotoWorking } from './photo-working';
import { AmountControl, FixTotals, TopPill } from './top-numbers';
import type { Edits } from './use-edits';
import type { Reading } from './use-reading';

/** From this many on, the photos left today are told. */
const FEW_LEFT = 3;

interface PhotoPanelProps {
  reading: Reading;
  edits: Edits;
  isFixMode: boolean;
  /**
   * Spread into the summary as it is, so slot, time and date pass through untouched.
   */
  place: Pick<MealSummaryProps, 'slot' | 'onSlot' | 'at' | 'date'>;
  friends: FriendsSeeItProps;
  onBack: () => void;
}

/** What lies below the photo: the meal, how it was worked out, or why there is none. */
export function PhotoPanel({ reading, edits, isFixMode, place, friends, onBack }: PhotoPanelProps) {
  // The meal may still be undefined past the early return below. Fix mode then falls back to the
  // summary, whose missing name and numbers become skeletons, and the amount control is disabled.
  const { phase, meal, left, retry } = reading;
  // This exit comes before the count of photos left, so that line isn't shown here. Retake is
  // offered in both cases, a retry just for a failure that allows it.
  if (phase.is === 'empty' || phase.is === 'failed') {
    return (
      <View role="alert" style={styles.stuck}>
        <Title v={phase.is === 'empty' ? 'h1' : 'h2'} center>
          {phase.is === 'failed' ? phase.text : 'No food found'}
        </Title>
        <Btn label="Retake" onPress={onBack} />
        {phase.is === 'failed' && phase.mayRetry && <LinkBtn label="Try again" onPress={retry} />}
      </View>
    );
  }
  return (
    <>
      {isFixMode && meal ? (
        <PhotoWorking
          totals={<FixTotals edits={edits} />}
          items={edits.items}
          rows={edits.rows}
          seen={meal.seen}
          scale={meal.scale}
          leftOut={meal.leftOut}
          onOpen={edits.open}
        />
      ) : (
        <MealSummary
          {...place}
          name={meal?.name}
          restaurant={meal?.restaurant}
          kcal={meal && <TopPill big number="kcal" edits={edits} />}
          macros={
            meal && {
              proteinG: <TopPill number="proteinG" edits={edits} />,
              carbsG: <TopPill number="carbsG" edits={edits} />,
              fatG: <TopPill number="fatG" edits={edits} />,
            }
          }
          amount={<AmountControl edits={edits} disabled={!meal} />}
        >
          {meal ? edits.items.length > 0 && <FoodRows edits={edits} /> : <Skeleton height={132} />}
          <FriendsSeeIt {...friends} />
        </MealSummary>
      )}
      {left !== undefined && left <= FEW_LEFT && (
        <T v="cap" muted center>{`${left} of ${FUEL_PHOTOS_PER_DAY} photos left today`}</T>
      )}
    </>
  );
}

const styles = StyleSheet.create({ stuck: { gap: 18, paddingTop: 24 } });

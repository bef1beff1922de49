/*
 * Shows one workout's photos in a pager with thumbnails, or buttons to add the first ones when
 * there are none. Photos that only the post has and those kept on this device form one row of
 * pages, the post's first, and a single index runs over both. Adding goes through the hook's
 * `add`; removing changes the store and then syncs the post. What is shown follows from the store,
 * so neither path hands photos back to the card.
 */
import { clamp } from '@brovik/shared';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/gym/session';
import { IS_PHONE, THIS_DEVICE } from '@/native/this-device';
import { type PhotoPage, PhotoPager, PhotoTag } from '@/photos';
import { BrovikIcon, Card, light, Photo, Press, SideScroll, SoftBtn, showConfirm, T } from '@/ui';

import { type PhotographedWorkout, useAddPhotos, useLiftPhotoList, useShotUris } from './lift-photo-hooks';
import { type LiftShot, useLiftPhotos } from './lift-photo-store';
import { choosePhotos, offerPhotoSources, type PhotoPicker, takePhoto, withConsent } from './photo-sources';
import { usePostedElsewhere } from './posted-photos';
import { catchUp, syncLiftPhotos } from './sync-lift-photos';

export interface LiftPhotoCardProps extends PhotographedWorkout {
  /** The workout was saved just now. */
  fresh?: boolean;
  /** The workout was deleted: its photos can only be looked at and removed. */
  gone?: boolean;
}

/** A workout's photos, and the ways to more. */
export function LiftPhotoCard({ fresh, gone, ...workout }: LiftPhotoCardProps) {
  const { workoutId, shared } = workout;
  const { loaded, photos } = useLiftPhotoList();
  const { shots, room, busy, add } = useAddPhotos(workout);
  const elsewhere = usePostedElsewhere(workoutId, shared);
  // Counts the pages of both kinds, and is thereby also the index that the next added photo will
  // get.
  const count = elsewhere.length + shots.length;
  const entry = photos[workoutId];
  // Waits for the store to be read, and runs again when the workout becomes shared while the card
  // is open.
  useEffect(() => {
    if (loaded && shared) catchUp(workoutId);
  }, [loaded, shared, workoutId]);

  // What the user last chose, which may lie past the end after a removal; `index` below is the one
  // to use.
  const [chosen, setChosen] = useState(0);
  // `count` is the one from the render in which the adding began. With 3 photos before, index 3 is
  // the first of the new ones, however many were added. When nothing was picked or kept, `add`
  // answers 0 and the page stays.
  const addAndShow = async (pick: PhotoPicker) => {
    if ((await add(pick)) > 0) setChosen(count);
  };
  // Until the store is read, no photos could just mean not read yet, so the buttons for a first
  // photo would flash up. The hooks stand above this return because React needs them to run in the
  // same order on each render.
  if (!loaded) return null;
  if (count === 0)
    return <NoPhotos shared={shared} fresh={fresh} busy={busy} room={room} onPick={addAndShow} />;
  // Removing the last of 3 photos leaves `chosen` at 2 while `count` is 2, so the index becomes 1.
  // `count` is at least 1 here, which keeps the upper bound from going below 0.
  const index = clamp(chosen, 0, count - 1);
  return (
    <Photos
      {...workout}
      shots={shots}
      elsewhere={elsewhere}
      index={index}
      onIndex={setChosen}
      busy={busy}
      onAdd={room > 0 && !gone ? () => void offerPhotoSources(room, addAndShow) : undefined}
      onPost={shared && entry?.share === 'post'}
    />
  );
}

interface NoPhotosProps {
  shared: boolean;
  fresh?: boolean;
  busy: boolean;
  /**
   * How many photos still fit. It limits a choice from the library; the camera is called without
   * it.
   */
  room: number;
  onPick: (pick: PhotoPicker) => void;
}

/**
 * Both buttons are disabled while photos are being added, but just one says so: the camera button
 * on a phone, elsewhere the library button, which then stands alone.
 */
const NoPhotos = ({ shared, fresh, busy, room, onPick }: NoPhotosProps) => (
  <Card style={styles.card}>
    <View>
      <T v="h3">Add photos</T>
      <T v="cap" muted>
        {shared
          ? 'They go on your post and into your Lift photos'
          : 'They go into your Lift photos. Only you see them.'}
      </T>
    </View>
    <View style={styles.buttons}>
      {IS_PHONE && (
        <View style={styles.grow}>
          <SoftBtn
            wide
            icon="camera"
            label={busy ? 'Adding…' : 'Take photo'}
            disabled={busy}
            onPress={() => void withConsent(() => onPick(takePhoto))}
          />
        </View>
      )}
      <View style={styles.grow}>
        <SoftBtn
          wide
          icon="image"
          label={IS_PHONE ? 'Camera roll' : busy ? 'Adding…' : 'Choose photos'}
          disabled={busy}
          onPress={() => void withConsent(() => onPick(() => choosePhotos(room)))}
        />
      </View>
    </View>
    {fresh && (
      <T v="cap" muted center>
        {`Or skip it. You can add photos later from ${shared ? 'your post or ' : ''}History.`}
      </T>
    )}
  </Card>
);

interface PhotosProps extends Omit<PhotographedWorkout, 'shared'> {
  shots: readonly LiftShot[];
  /** Those that only the post has; they come first. */
  elsewhere: readonly PhotoPage[];
  /**
   * Counts over `elsewhere` and then `shots`, so it isn't an index into `shots`.
   */
  index: number;
  onIndex: (index: number) => void;
  busy: boolean;
  /** Absent when there is no room. */
  onAdd?: () => void;
  /** The photos go with the post. */
  onPost: boolean;
}

function Photos({ workoutId, date, shots, elsewhere, index, onIndex, busy, onAdd, onPost }: PhotosProps) {
  const uriOf = useShotUris(shots);
  // With 2 photos from elsewhere, index 2 is `shots[0]`, while index 1 looks up -1 and gives
  // undefined. An undefined `shot` thus means that this device doesn't have the photo, and the
  // card then offers no removal.
  const shot = shots[index - elsewhere.length];
  const day = shortDate(date);
  // A photo's address is an empty string until the hook has read it; its page is there from the
  // start, so the count doesn't jump.
  const pages = [...elsewhere, ...shots.map((each) => ({ key: each.id, source: { uri: uriOf(each) } }))];
  const several = pages.length > 1;
  // The store goes first: it notes the photo as taken back before dropping it, and the sync has to
  // find that change.
  const remove = async () => {
    if (!shot) return;
    await useLiftPhotos.getState().removeShot(workoutId, shot.id);
    await syncLiftPhotos(workoutId);
  };
  // A hidden photo isn't among those that go with the post, so the question mentions the post just
  // for the others.
  const askToRemove = () =>
    showConfirm(
      'Remove this photo?',
      onPost && !shot?.hidden
        ? 'It comes off your post and out of your Lift photos.'
        : 'It comes out of your Lift photos.',
      { text: 'Remove', style: 'destructive', onPress: () => void remove() },
      'Keep',
    );
  // A single photo needs no thumbnail of itself. The strip then gets no pages and appears only for
  // its add button, or not at all when adding isn't possible either.
  return (
    <Card style={styles.card}>
      <View style={styles.frame}>
        <PhotoPager
          pages={pages}
          index={index}
          onIndex={onIndex}
          label={(page) => `Post-lift photo ${page + 1} of ${pages.length}, ${day}`}
        />
        <PhotoTag label={day} style={styles.topLeft} />
        {several && <PhotoTag label={`${index + 1} / ${pages.length}`} style={styles.topRight} />}
        {shot?.hidden && <PhotoTag label="Only you" style={styles.bottomLeft} />}
      </View>
      {(several || onAdd) && <Thumbnails pages={several ? pages : []} {...{ index, onIndex, busy, onAdd }} />}
      {shot ? (
        <SoftBtn wide quiet label={busy ? 'Adding…' : 'Remove'} disabled={busy} onPress={askToRemove} />
      ) : (
        <T v="cap" muted center>
          {`On your post, but not on ${THIS_DEVICE}. Make the workout private to take it off.`}
        </T>
      )}
    </Card>
  );
}

type ThumbnailsProps = Pick<PhotosProps, 'index' | 'onIndex' | 'busy' | 'onAdd'> & {
  pages: readonly PhotoPage[];
};

/**
 * The first page is called the cover, which is one of the post's own photos when there are any
 * from elsewhere. The add button comes after the last thumbnail.
 */
function Thumbnails({ pages, index, onIndex, busy, onAdd }: ThumbnailsProps) {
  return (
    <SideScroll contentContainerStyle={styles.row}>
      {pages.map(({ key, source }, at) => (
        <Press
          key={key}
          feedback="tick"
          selected={at === index}
          aria-label={`Photo ${at + 1}${at === 0 ? ', the cover' : ''}`}
          onPress={() => onIndex(at)}
          style={[styles.thumb, at === index && styles.chosen]}
          pressedStyle={styles.pressed}
        >
          <Photo source={source} style={styles.fill} />
        </Press>
      ))}
      {onAdd && (
        <Press
          aria-label="Add more photos"
          disabled={busy}
          onPress={onAdd}
          style={[styles.thumb, styles.add, busy && styles.pressed]}
          hoveredStyle={styles.hovered}
          pressedStyle={styles.pressed}
        >
          <BrovikIcon name="plus" size={20} color={light.accent} />
        </Press>
      )}
    </SideScroll>
  );
}

/**
 * In `chosen` the first shadow is painted over the second, so 2px of surface colour separate the
 * picture from a 2px accent ring. Shadows take no room, so choosing a thumbnail doesn't move the
 * others.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  grow: { flexGrow: 1, flexBasis: 130 },
  frame: { borderRadius: 14, borderCurve: 'continuous', overflow: 'hidden', backgroundColor: light.chipOn },
  topLeft: { top: 10, left: 10 },
  topRight: { top: 10, right: 10 },
  bottomLeft: { bottom: 10, left: 10 },
  row: { gap: 8 },
  thumb: {
    width: 52,
    height: 66,
    borderRadius: 10,
    borderCurve: 'continuous',
    backgroundColor: light.sunken,
  },
  chosen: { boxShadow: `0 0 0 2px ${light.surface}, 0 0 0 4px ${light.accent}` },
  fill: { width: '100%', height: '100%', borderRadius: 10 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: light.accent,
    backgroundColor: light.accentWash,
  },
  hovered: { backgroundColor: light.accentSoft },
  pressed: { opacity: 0.5 },
});

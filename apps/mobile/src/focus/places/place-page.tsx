/*
 * Shows one place, the gym or another, either as a set-up with a finishing button or as a page for
 * editing it. `usePlaceEditor` holds the place and carries out its changes; the fields, the switch
 * and the footer all work through that one editor. The page waits for the stored places before it
 * chooses between the two forms, and shows a skeleton until then. Where places aren't supported, a
 * note takes the page's place.
 */
import { useEffect, useState } from 'react';

import { Btn, DeleteRow, Empty, Group, Page, Skeleton, showConfirm, useCloseTo } from '@/ui';

import { PlaceFields, PlacePrivacy, PlaceSwitch } from './place-fields';
import { placesSupported } from './place-list';
import { type PlaceEditor, usePlaceEditor } from './use-place-editor';

export interface PlacePageProps {
  /** An id that no place has makes a new one. */
  id: string;
  title?: string;
  /** Where the page closes to when nothing lies below it. */
  home: string;
}

/**
 * The check sits outside `SupportedPlace`, so the editor's hooks don't run on a device without
 * support.
 */
export const PlacePage = (props: PlacePageProps) =>
  placesSupported() ? <SupportedPlace {...props} /> : <PhoneOnly title={props.title ?? 'Place'} />;

const PhoneOnly = ({ title }: { title: string }) => (
  <Page title={title}>
    <Empty
      icon="phone"
      title="Needs the installed app"
      sub="Your phone notices when you arrive and leave. Open Brovik on your iPhone to set it up."
    />
  </Page>
);

function SupportedPlace({ id, title, home }: PlacePageProps) {
  const editor = usePlaceEditor(id);
  const { place, saved, gym, loaded } = editor;
  const close = useCloseTo(home);
  // Decided once: picking the spot does not end the set-up.
  const [inSetup, setInSetup] = useState<boolean>();
  // An id that no place has needs the set-up, and so does the saved gym while it has no spot. A
  // saved place with a spot goes straight to editing.
  const needsSetup = !saved || !place.spot;
  // Before loading ends even a saved place looks new, so nothing is decided until then.
  useEffect(() => {
    if (loaded) setInSetup((now) => now ?? needsSetup);
  }, [loaded, needsSetup]);

  const askToDelete = () =>
    showConfirm(`Delete ${place.name}?`, 'Its apps stop being blocked there.', {
      text: 'Delete',
      style: 'destructive',
      // Closes only after the removal has gone through; if that fails, the page stays.
      onPress: () => void editor.remove().then(close),
    });

  // After a delete the place is no longer saved, but `inSetup` is still false, so the title keeps
  // its name while the page closes.
  return (
    <Page
      title={title ?? (saved || inSetup === false ? place.name : 'New place')}
      gap={20}
      footerBackdrop
      footer={inSetup && <FinishSetup editor={editor} close={close} />}
    >
      {inSetup === undefined ? (
        <Skeleton height={200} />
      ) : (
        <>
          <PlaceFields editor={editor} />
          {!inSetup && <PlaceSwitch editor={editor} />}
          <PlacePrivacy />
          {!inSetup && !gym && (
            <Group>
              <DeleteRow label="Delete place" onPress={askToDelete} />
            </Group>
          )}
        </>
      )}
    </Page>
  );
}

function FinishSetup({ editor, close }: { editor: PlaceEditor; close: () => void }) {
  const { place, saved, gym, busy } = editor;
  // These are the same needs that turning on checks, spot and apps, plus a name that isn't only
  // spaces. The gym is exempt from the name check.
  const isComplete = place.spot !== undefined && place.apps > 0 && (gym || place.name.trim() !== '');
  // `saved` is the value from when the button was pressed, so it stays false here even after
  // `saveNew` has added the place.
  const finish = async () => {
    const outcome = await (saved ? editor.setEnabled(true) : editor.saveNew());
    // A new place is kept even when it can't be turned on.
    if (!saved || outcome === 'ok') close();
  };
  return (
    <Btn
      label={gym ? 'Turn on' : 'Save'}
      disabled={!isComplete}
      loading={busy === 'switch' || busy === 'save'}
      onPress={finish}
    />
  );
}

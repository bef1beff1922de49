/*
 * Links a computer by sending the code typed here to approveDeviceLink. The typed text is reduced
 * to a plain code on each render, and a long enough one enables the button. Submitting opens a
 * warning, and only its confirmation starts the request. The state moves from entering to linking,
 * then to linked on success or back to entering on refusal. After a success, seeComputer keeps
 * refreshing the store in the background while the page already shows the result.
 */
import { LINK_CODE_MIN, plainLinkCode } from '@brovik/shared';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MAC_DOWNLOAD_URL } from '@/api/settings';
import { desktopWindow, isOfComputer } from '@/native/desktop-window';
import { SaveAccount, useAccountSaved } from '@/sign-in/save-account';
import { useStore } from '@/store';
import {
  BrovikIcon,
  Btn,
  Card,
  Field,
  FieldError,
  FitText,
  haptic,
  IconTile,
  light,
  Page,
  showConfirm,
  T,
  useCloseTo,
} from '@/ui';
import { share } from '@/ui/share';

import { seeComputer } from './see-computer';

/** Signs a computer into the account: the user types the code that its companion shows. */
export function LinkScreen() {
  // The raw text is kept, dash and lower case included, so the field shows just what was typed.
  // The plain code is derived from it and never written back.
  const [typed, setTyped] = useState('');
  // A single state instead of separate flags: the page can't be linking and linked at once.
  const [state, setState] = useState<'entering' | 'linking' | 'linked'>('entering');
  const [error, setError] = useState<string>();
  const code = plainLinkCode(typed);
  // False while a request runs, so neither the button nor the keyboard's submit key can start a
  // second one. For example, abcd-2345 becomes the eight characters ABCD2345, which pass the
  // length check.
  const ready = code.length >= LINK_CODE_MIN && state === 'entering';

  // code comes from the render in which the question was opened, so the code that was confirmed is
  // the one that is sent.
  async function link() {
    setState('linking');
    setError(undefined);
    const outcome = await useStore.getState().approveDeviceLink(code);
    if (outcome.ok) {
      haptic.success();
      // Not awaited, since it can wait 3 + 3 + 4 + 10 = 20 seconds between its reads. It touches
      // only the store, so it may go on after this page has closed.
      void seeComputer();
    } else haptic.warning();
    // The backend's own reason wins over the general text. Returning to entering enables the
    // button again with the typed code still in place, ready to correct or resend.
    setError(outcome.ok ? undefined : (outcome.error ?? "Couldn't link that computer."));
    setState(outcome.ok ? 'linked' : 'entering');
  }

  // The keyboard's submit key calls this too and ignores the button's disabled state, so ready is
  // checked here again.
  const ask = () =>
    ready &&
    showConfirm(
      'Link this computer to your account?',
      "Only continue for a computer you're setting up yourself. If someone sent you this code, don't link it: it would give them full access to your account.",
      { text: "It's my computer, link it", onPress: () => void link() },
    );

  // The companion's window belongs to the linked computer afterwards.
  const isLastChance = useAccountSaved() === false && desktopWindow() && !isOfComputer();

  // This return has to stay below the hooks, useAccountSaved among them, or their number would
  // change once the computer is linked.
  if (state === 'linked') return <Linked />;
  return (
    <Page
      title="Link your computer"
      rideKeyboard
      footerBackdrop
      footer={
        <Btn
          label="Link computer"
          icon="laptop"
          disabled={!ready}
          loading={state === 'linking'}
          onPress={ask}
        />
      }
    >
      {isLastChance && (
        <SaveAccount sub="Add your phone number now: a linked computer can't, and unlinking it would lose your account" />
      )}
      <Download />
      <T v="sub">
        Then open Brovik on your computer and it shows a code. Type that code here to sign the computer into
        your account.
      </T>
      <View style={[styles.note, styles.warning]}>
        <BrovikIcon name="warn" size={20} color={light.warnInk} />
        <T v="cap" style={[styles.text, { color: light.warnInk }]}>
          Only enter a code shown on your own computer. Never enter a code someone sends you: it gives them
          access to your account.
        </T>
      </View>
      <View style={styles.field}>
        <Field
          big
          aria-label="Code from your computer"
          placeholder="ABCD-2345"
          value={typed}
          onChangeText={(text) => {
            // The first edit removes the error, because it belongs to the code that was refused
            // and not to the new text.
            setTyped(text);
            setError(undefined);
          }}
          onSubmitEditing={ask}
          maxLength={9}
          autoCapitalize="characters"
          autoCorrect={false}
          autoComplete="off"
          spellCheck={false}
          style={styles.code}
        />
        <FieldError center text={error} />
      </View>
      <View style={styles.note}>
        <BrovikIcon name="info" size={20} color={light.text2} />
        <T v="cap" muted style={styles.text}>
          The code is in the Brovik computer app's Settings. It changes and expires after 10 minutes.
        </T>
      </View>
    </Page>
  );
}

/**
 * The address is in the message and also passed as url.
 */
const sendDownloadLink = () =>
  share(`Brovik for Mac and Windows: ${MAC_DOWNLOAD_URL}`, { url: MAC_DOWNLOAD_URL, copied: 'Link copied' });

const Download = () => (
  <Card style={styles.card}>
    <View style={styles.lead}>
      <IconTile name="laptop" size={44} />
      <View style={styles.text}>
        <T v="h3">Get Brovik for your computer</T>
        <T v="cap" muted>
          Free with your account, for Windows PCs and Macs with Apple silicon (M1 or newer).
        </T>
      </View>
    </View>
    <Btn
      kind="secondary"
      icon="share"
      label="Send me the download link"
      onPress={() => void sendDownloadLink()}
    />
    <T v="cap" muted>
      Send it to your computer (AirDrop works on a Mac), or open this address in its browser:
    </T>
    <FitText selectable style={styles.address}>
      {MAC_DOWNLOAD_URL.replace(/^https?:\/\//, '')}
    </FitText>
  </Card>
);

/**
 * Promises that locks reach the computer only if syncDesktop isn't false. Unread settings count as
 * on, as they do on the computer's page.
 */
function Linked() {
  const syncs = useStore((state) => state.lockSettings?.syncDesktop !== false);
  return (
    <Page title="Link your computer" footer={<Btn label="Done" onPress={useCloseTo('/lock')} />}>
      <Card style={styles.linked}>
        <IconTile name="check" size={44} />
        <T v="h3" center role="alert">
          Your computer is linked
        </T>
        <T v="sub" muted center>
          It's signed into your account now.
          {syncs && ' Locks you start on your phone block your computer too.'}
        </T>
      </Card>
    </Page>
  );
}

/**
 * warning is applied after note, so its padding of 14 replaces note's horizontal padding of 4.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  lead: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
  address: { fontSize: 15, fontWeight: '600', color: light.text },
  note: { flexDirection: 'row', gap: 10, paddingHorizontal: 4 },
  warning: {
    padding: 14,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
    backgroundColor: light.warnBg,
  },
  field: { gap: 8 },
  code: {
    fontSize: 28,
    fontWeight: '600',
    letterSpacing: 5,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  linked: { alignItems: 'center', gap: 8, paddingVertical: 28 },
});

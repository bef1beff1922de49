/*
 * Builds the profile page of the signed-in user: identity, health, settings, units, leaving the
 * account and the small print. Everything below the health card waits for the check of whether the
 * account is saved. The rows read shared stores, turn what they find into a line of text through
 * the helpers in you-lines, and push a route when pressed. Only the deletion link keeps state of
 * its own.
 */
import { type Href, router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SITE_URL } from '@/api/settings';
import { ConnectHealthCard } from '@/health/connect-health-card';
import { HeartTile } from '@/health/heart-tile';
import { isOfComputer } from '@/native/desktop-window';
import { openLink } from '@/native/links';
import { readSummary, useSummary } from '@/profile/devices/summary';
import { SaveAccount, useAccountSaved } from '@/sign-in/save-account';
import { useStore } from '@/store';
import { areRead, useFeatures, useVerav, veravLine } from '@/store/settings';
import { useUnits } from '@/store/units';
import { useFresh } from '@/store/use-fresh';
import { Group, light, Page, Press, Row, Seg, T } from '@/ui';

import { BuildStamp } from './build-stamp';
import { IdentityCard } from './identity-card';
import { askToDeleteAccount, askToSignOut } from './leave-account';
import { devicesLine, featuresLine, notificationsLine } from './you-lines';

/**
 * `as const` keeps the values as the literals "lb" and "kg" instead of plain strings, so the type
 * of the chosen unit stays exact.
 */
const UNITS = [
  { value: 'lb', label: 'lb' },
  { value: 'kg', label: 'kg' },
] as const;

/**
 * Returns a handler instead of navigating at once, so `onPress={go('/login')}` pushes the route on
 * the press and not while rendering.
 */
const go = (href: Href) => () => router.push(href);

/** Who the user is, and the way to every setting of the account. */
export function YouHome() {
  // Three answers count here: undefined while the device is still asked, false when the offer may
  // be shown, and true when there is nothing to save. Testing for undefined first matters, because
  // `!saved` alone would take "not known yet" for "not saved".
  const saved = useAccountSaved();
  return (
    <Page title="Profile">
      <IdentityCard />
      <ConnectHealthCard where="settings" />
      {/* The device tells in a moment: nothing is shown that the offer would push down then. */}
      {saved !== undefined && (
        <>
          {!saved && !isOfComputer() && (
            <SaveAccount sub="Add your phone number so a new phone gets your account back" />
          )}
          <Settings />
          <ThisApp />
          <Leave />
          <Foot />
        </>
      )}
    </Page>
  );
}

/**
 * The sublines come from sources that arrive at different times. Each row therefore needs a text
 * for the time before its source has answered, or it would grow when the answer comes.
 */
function Settings() {
  const { features } = useFeatures();
  const { status: block } = useVerav();
  // Undefined until a summary has been read. The devices line copes with that: it goes by the lock
  // state alone and, if that knows of no computer either, names examples of devices.
  const summary = useSummary((state) => state.summary);
  const lock = useStore((state) => state.lockState);
  // Fetches the summary anew, while the selector above redraws the row once the store has it.
  useFresh(readSummary);
  return (
    <Group>
      <Row
        lead={<HeartTile size={24} />}
        label="Apple Health and devices"
        sub={devicesLine(summary, lock)}
        onPress={go('/you/connections')}
      />
      <Row
        icon="sliders"
        label="Features"
        // A space keeps the row's height until the backend has told.
        sub={areRead(features) ? featuresLine(features) : ' '}
        onPress={go('/you/features')}
      />
      <Row icon="eye" label="Privacy" sub="Who sees workouts and lock-ins" onPress={go('/you/privacy')} />
      <Row
        icon="doc"
        label="Health sources"
        sub="The studies behind your targets and zones"
        onPress={go('/you/sources?topic=all')}
      />
      <Row icon="verav" label="Brovik Block" sub={veravLine(block).sub || ' '} onPress={go('/you/verav')} />
    </Group>
  );
}

/**
 * Reads the features again for its own subline: which notifications are named depends on which
 * features are on.
 */
function ThisApp() {
  const { features } = useFeatures();
  return (
    <Group>
      <Row
        icon="bell"
        label="Notifications"
        sub={areRead(features) ? notificationsLine(features) : ' '}
        onPress={go('/you/notifications')}
      />
      <UnitRow />
    </Group>
  );
}

/**
 * The switch sits in the row's trailing slot, and the row itself has no `onPress`, so only the two
 * segments change the unit. The fixed width keeps the control from taking the label's room.
 */
function UnitRow() {
  const { unit, setUnit } = useUnits();
  return (
    <Row
      icon="kettlebell"
      label="Units"
      sub="Body weight, and lifts without their own"
      trail={
        <View style={styles.units}>
          <Seg aria-label="Units" items={UNITS} value={unit} onChange={setUnit} />
        </View>
      }
    />
  );
}

/**
 * The same computer check as for the save offer picks the subline: a switch made in a computer's
 * window doesn't outlast it.
 */
const Leave = () => (
  <Group>
    <Row
      icon="user"
      label="Switch account"
      sub={isOfComputer() ? 'Only until this window closes' : 'Sign in to another account'}
      onPress={go('/login')}
    />
    <Row icon="logout" label="Sign out" destructive onPress={askToSignOut} />
  </Group>
);

function Foot() {
  // Only the first eight characters go into the build stamp, enough to tell accounts apart without
  // printing the whole id. Without a user the stamp gets no extra part.
  const userId = useStore((state) => state.userId);
  return (
    <View style={styles.foot}>
      <View style={styles.links}>
        <SmallLink label="Privacy policy" onPress={() => openLink(`${SITE_URL}/app/privacy`)} />
        <SmallLink label="Terms" onPress={() => openLink(`${SITE_URL}/app/terms`)} />
        <SmallLink label="Support" onPress={() => openLink(`${SITE_URL}/contact`)} />
      </View>
      <View style={styles.links}>
        <SmallLink label="Licences" onPress={go('/you/licences')} />
        <DeleteAccount />
      </View>
      <BuildStamp extra={userId ? `acct ${userId.slice(0, 8)}` : undefined} />
    </View>
  );
}

function DeleteAccount() {
  // The setter is handed to the dialog's code, which reports through it whether a deletion is
  // running. Label and `busy` follow the same flag, so they can't disagree. Keeping it here
  // redraws this link alone and not the whole foot.
  const [deleting, setDeleting] = useState(false);
  return (
    <SmallLink
      label={deleting ? 'Deleting…' : 'Delete account'}
      busy={deleting}
      onPress={() => askToDeleteAccount(setDeleting)}
    />
  );
}

/**
 * The text is small, so `hitSlop` widens the area that takes a press by 8 on each side.
 */
const SmallLink = ({ label, busy, onPress }: { label: string; busy?: boolean; onPress: () => void }) => (
  <Press busy={busy} onPress={onPress} hitSlop={8} style={styles.link} pressedStyle={styles.pressed}>
    <T v="cap" style={styles.linkLabel}>
      {label}
    </T>
  </Press>
);

const styles = StyleSheet.create({
  units: { width: 96 },
  foot: { gap: 14, paddingVertical: 8 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 20, rowGap: 8 },
  link: { borderRadius: 6 },
  pressed: { opacity: 0.5 },
  linkLabel: { color: light.text2 },
});

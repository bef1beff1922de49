/*
 * Lists the credits that the build has put into the app, code apart from fonts and drawings,
 * followed by the fixed sources of food data. The credits are parsed once, split by kind and drawn
 * as rows that unfold to the licence's full text. The food rows open a web page instead.
 */
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';

import { openLink } from '@/native/links';
import { BrovikIcon, Group, type IconName, light, Page, Row, T } from '@/ui';

import { type Credit, creditLine, creditTitle, flowing, readCredits } from './credits';

/**
 * Written without a scheme because the note shows it as text to read and doesn't open it.
 */
const ODBL = 'opendatacommons.org/licenses/odbl/1-0';

/** Whose work the app is built on, and the terms that it comes under. */
export function LicencesScreen() {
  // `useMemo` calls the function without arguments, so it falls back to its default text, the one
  // that the build fills in. With nothing there to parse, the list is empty and both groups have
  // no rows.
  const credits = useMemo(readCredits, []);
  return (
    <Page title="Licences">
      <Credits header="Code" icon="doc" credits={credits.filter(({ isArt }) => !isArt)} />
      <Credits header="Fonts and drawings" icon="image" credits={credits.filter(({ isArt }) => isArt)} />
      <Group header="Food data" note={`Open Food Facts data is available under the ODbL at ${ODBL}.`}>
        <Row
          icon="utensils"
          label="Open Food Facts"
          sub="Barcode foods, © Open Food Facts contributors, under the Open Database License (ODbL)"
          onPress={() => openLink('https://world.openfoodfacts.org')}
        />
        <Row
          icon="utensils"
          label="USDA FoodData Central"
          sub="U.S. Department of Agriculture, Agricultural Research Service. Public domain."
          onPress={() => openLink('https://fdc.nal.usda.gov')}
        />
      </Group>
    </Page>
  );
}

/**
 * The first name serves as the key, so two credits in one list mustn't begin with the same name.
 */
const Credits = ({ header, icon, credits }: { header: string; icon: IconName; credits: Credit[] }) => (
  <Group header={header}>
    {credits.map((credit) => (
      <CreditRow key={credit.names[0]} icon={icon} credit={credit} />
    ))}
  </Group>
);

function CreditRow({ icon, credit }: { icon: IconName; credit: Credit }) {
  // Each row holds its own flag, so several can be open at once. The text is made to flow only
  // while its row is open, which spares the closed ones that work. All names are listed above it
  // if there are several, since the title gives only the shortest.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Row
        icon={icon}
        label={creditTitle(credit)}
        sub={creditLine(credit)}
        expanded={open}
        chevron={false}
        trail={<BrovikIcon name="chevUpDown" size={16} color={light.text3} />}
        onPress={() => setOpen(!open)}
      />
      {open && (
        <T v="cap" muted selectable style={styles.text}>
          {credit.names.length > 1 && `${credit.names.join(', ')}\n\n`}
          {flowing(credit.text)}
        </T>
      )}
    </>
  );
}

const styles = StyleSheet.create({ text: { paddingHorizontal: 16, paddingBottom: 16 } });

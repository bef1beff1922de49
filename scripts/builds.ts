/*
 * Lists the builds as steps whose work waits to be called; phones stands apart, so running builds
 * bundles nothing for phones.
 */
import { buildCompanion } from '../app/scripts/build';
import { buildFullApp, bundleForPhones } from './full-app';
import { type Step, settled } from './steps';

export const builds: Step[] = [
  { name: "full app's page", work: buildFullApp },
  { name: 'companion', work: () => settled(buildCompanion()) },
];

export const phones: Step = { name: 'full app for iOS and Android', work: bundleForPhones };

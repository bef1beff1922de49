import { buildCompanion } from '../app/scripts/build';
import { buildFullApp } from './full-app';
import { type Step, settled } from './steps';

export const builds: Step[] = [
  { name: "full app's page", work: buildFullApp },
  { name: 'companion', work: () => settled(buildCompanion()) },
];

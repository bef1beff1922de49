/*
 * Lists the gallery's sections in the order of their chips. The gallery finds an entry by its
 * name, renders its component and spreads its page props, if it has any, onto the page.
 */
import type { ComponentType } from 'react';

import type { PageProps } from '@/ui';

import { CoachSection } from './coach-section';
import { ControlsSection } from './controls-section';
import { FiguresSection } from './figures-section';
import { FirstKitSection } from './first-kit-section';
import { IconsSection } from './icons-section';
import { IndicatorsSection } from './indicators-section';
import { ListsSection } from './lists-section';
import { OverlaysSection } from './overlays-section';
import { PageSection, page } from './page-section';
import { StatesSection } from './states-section';
import { StepsSection } from './steps-section';
import { TextSection } from './text-section';

/**
 * The type asks for at least one entry, so the gallery can fall back on the first without a check
 * for undefined. To add a section, add an entry here.
 */
export const sections: [Entry, ...Entry[]] = [
  { name: 'Text', Section: TextSection },
  { name: 'Icons', Section: IconsSection },
  { name: 'Page', Section: PageSection, page },
  { name: 'Lists', Section: ListsSection },
  { name: 'Controls', Section: ControlsSection },
  { name: 'Indicators', Section: IndicatorsSection },
  { name: 'States', Section: StatesSection },
  { name: 'Overlays', Section: OverlaysSection },
  { name: 'Figures', Section: FiguresSection },
  { name: 'Coach', Section: CoachSection },
  { name: 'Steps', Section: StepsSection },
  { name: 'First kit', Section: FirstKitSection },
];

interface Entry {
  /**
   * The chip's label, its key and the value in the address all at once, so it has to be unique: of
   * two alike, only the first would be found.
   */
  name: string;
  Section: ComponentType;
  /** What the section sets on the page around it. */
  page?: PageProps;
}

import { BottomOverhang } from './footer';
import { Page, type PageProps } from './page';

/** The frame of a form sheet that scrolls, or that has a footer. It lies over the tab bar. */
export const SheetPage = (page: Omit<PageProps, 'headerShown' | 'insetAdjustment'>) => (
  <BottomOverhang value={0}>
    <Page {...page} headerShown={false} insetAdjustment="never" />
  </BottomOverhang>
);

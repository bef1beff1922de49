/*
 * Fills the sites and computer apps screen with the shared NotBuiltYet view.
 */
import { NotBuiltYet } from '@/ui';

export const SitesScreen = () => <NotBuiltYet title="Sites and computer apps" icon="globe" />;

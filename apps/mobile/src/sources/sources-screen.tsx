import { NotBuiltYet } from '@/ui';

export const SourcesScreen = () => <NotBuiltYet title="Sources" icon="doc" />;

import { NotBuiltYet } from '@/ui';

export const AiConsentSheet = () => <NotBuiltYet title="Photos and AI" icon="camera" />;

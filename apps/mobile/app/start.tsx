import { Redirect } from 'expo-router';

/** Where a new user comes in. */
export default () => <Redirect href="/onboarding" />;

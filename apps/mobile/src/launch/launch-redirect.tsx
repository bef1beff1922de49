import { Redirect } from 'expo-router';

export const LaunchRedirect = () => <Redirect href="/lock" />;

/*
 * Redirects to the squad invite, with squad's index beneath it for going back.
 */
import { Redirect } from 'expo-router';

export default () => <Redirect withAnchor href="/squad/invite" />;

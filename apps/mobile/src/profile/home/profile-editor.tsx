import { HandleScreen } from '@/friends/people/handle-screen';

/** The user's name and handle. */
export const ProfileEditor = () => <HandleScreen withName />;

export { BlockedScreen } from './blocked-screen';
export { FeaturesScreen } from './features-screen';
export { NotificationsScreen } from './notifications-screen';
export { PrivacyScreen } from './privacy-screen';

export { JoinScreen } from './join-screen';
export { LoginScreen } from './login-screen';
export { PhoneScreen } from './phone-screen';

export { PhoneScreen as default } from '@/sign-in/phone-screen';

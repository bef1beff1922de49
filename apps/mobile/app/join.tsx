export { JoinScreen as default } from '@/sign-in/join-screen';

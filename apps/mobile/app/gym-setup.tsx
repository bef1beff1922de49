export { GymSetupScreen as default } from '@/onboarding/gym-setup-screen';

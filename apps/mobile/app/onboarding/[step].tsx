export { StepScreen as default } from '@/onboarding/step-screen';

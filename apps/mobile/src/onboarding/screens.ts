export { GymSetupScreen } from './gym-setup-screen';
export { StepScreen } from './step-screen';
export { WelcomeScreen } from './welcome-screen';

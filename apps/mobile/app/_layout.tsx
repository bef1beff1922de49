export { Crashed as ErrorBoundary } from '@/launch/crashed';
export { RootLayout as default } from '@/launch/root-layout';

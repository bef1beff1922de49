export { RootLayout as default } from '@/launch/root-layout';

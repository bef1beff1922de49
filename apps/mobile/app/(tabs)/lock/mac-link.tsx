export { LinkScreen as default } from '@/computer-link/link-screen';

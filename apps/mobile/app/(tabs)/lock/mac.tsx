export { ComputerScreen as default } from '@/computer-link/computer-screen';

export { PairScreen as default } from '@/block-pairing/pair-screen';

export { PlaceScreen as default } from '@/places/place-screen';

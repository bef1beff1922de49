export { LicencesScreen } from './licences-screen';

export { ProfileEditor } from './profile-editor';
export { YouHome } from './you-home';

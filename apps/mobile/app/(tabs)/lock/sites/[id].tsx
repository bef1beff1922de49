export { SitesScreen as default } from '@/modes/sites-screen';

export { SourcesScreen as default } from '@/sources/sources-screen';

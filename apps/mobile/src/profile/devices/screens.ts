export { ConnectionsScreen } from './connections-screen';
export { WearableScreen } from './wearable-screen';

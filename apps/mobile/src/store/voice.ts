/*
 * Switches voice on or off: the device stores '1' or '0' first, and the state follows only when
 * that write succeeds.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { appState } from './state';

export const VOICE_ENABLED = 'brovik.voiceEnabled';

export async function toggleVoice(voiceEnabled: boolean) {
  await AsyncStorage.setItem(VOICE_ENABLED, voiceEnabled ? '1' : '0');
  appState.setState({ voiceEnabled });
}

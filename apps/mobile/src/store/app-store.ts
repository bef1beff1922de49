import type { StoreApi, UseBoundStore } from 'zustand';

import * as alarms from './alarms';
import * as audit from './audit';
import * as channel from './channel';
import * as coach from './coach';
import { reportFocusNow } from './focus-minutes';
import * as lock from './lock';
import * as nutrition from './nutrition';
import { reconcileOnboardingFlag, setFunnelDone } from './onboarding-flag';
import * as pairing from './pairing';
import * as session from './session';
import { bootstrap } from './start-up';
import { type AppState, appState } from './state';
import { toggleVoice } from './voice';

const { loadLock: _internal, ...lockActions } = lock;

const actions = {
  bootstrap,
  reconcileOnboardingFlag,
  setFunnelDone,
  ...session,
  ...nutrition,
  ...audit,
  toggleVoice,
  ...lockActions,
  reportFocusNow,
  ...channel,
  ...alarms,
  ...pairing,
  ...coach,
};

/** The app's state with everything that changes it. Read it through selectors, so that a screen redraws only for its own. */
export const useStore = appState as UseBoundStore<StoreApi<AppState & typeof actions>>;
Object.assign(useStore.getInitialState(), actions);

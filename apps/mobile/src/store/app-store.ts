import {
  deleteAlarm,
  dismissAlarm,
  emergencyStopAlarm,
  rearmAlarms,
  refreshAlarm,
  upsertAlarm,
} from './alarms';
import { auditReply, auditSleep, auditWake, refreshAudit, startAudit, stopAudit } from './audit';
import { refreshChannel, updateChannel, verifyChannelPhone } from './channel';
import {
  completeOnboarding,
  generateCoachAvatar,
  refreshMessages,
  rerollCoachName,
  saveProfile,
  sendMessage,
  setCoachName,
} from './coach';
import { reportFocusNow } from './focus-minutes';
import {
  changeMode,
  changeSchedule,
  deleteMode,
  deleteSchedule,
  emergencyUnlock,
  reEnforceSchedule,
  refreshLock,
  saveMode,
  saveSchedule,
  sendReinstall,
  setActiveMode,
  toggleLock,
  updateLock,
} from './lock';
import {
  addWater,
  createMealPrep,
  deleteMeal,
  deleteMealPrep,
  deleteWorkout,
  eatMealPrep,
  logMeal,
  refreshMealPreps,
  refreshNutrition,
  saveWeight,
  saveWorkout,
  updateNutritionSettings,
} from './nutrition';
import { reconcileOnboardingFlag, setFunnelDone } from './onboarding-flag';
import { pairAlarmTag, pairTag, unpairAlarmTag, unpairTag } from './pairing';
import {
  approveDeviceLink,
  continueAsGuest,
  deleteAccount,
  ensureAccount,
  phoneStart,
  phoneVerify,
  refresh,
  signInWithApple,
  signInWithGoogle,
  signOut,
  startDeviceLink,
} from './session';
import { bootstrap } from './start-up';
import { appState } from './state';
import { toggleVoice } from './voice';
import { withActions } from './with-actions';

/** The app's state with everything that changes it. Read it through selectors, so that a screen redraws only for its own. */
export const useStore = withActions(appState, {
  bootstrap,
  continueAsGuest,
  ensureAccount,
  signInWithGoogle,
  signInWithApple,
  phoneStart,
  phoneVerify,
  startDeviceLink,
  approveDeviceLink,
  reconcileOnboardingFlag,
  setFunnelDone,
  signOut,
  deleteAccount,
  refresh,

  refreshLock,
  updateLock,
  toggleLock,
  emergencyUnlock,
  pairTag,
  unpairTag,
  setActiveMode,
  saveMode,
  changeMode,
  deleteMode,
  saveSchedule,
  changeSchedule,
  deleteSchedule,
  reEnforceSchedule,
  reportFocusNow,
  sendReinstall,

  refreshAlarm,
  rearmAlarms,
  upsertAlarm,
  deleteAlarm,
  dismissAlarm,
  emergencyStopAlarm,
  pairAlarmTag,
  unpairAlarmTag,

  sendMessage,
  refreshMessages,
  setCoachName,
  rerollCoachName,
  generateCoachAvatar,
  toggleVoice,
  saveProfile,
  completeOnboarding,

  refreshNutrition,
  logMeal,
  deleteMeal,
  addWater,
  saveWeight,
  saveWorkout,
  deleteWorkout,
  updateNutritionSettings,
  refreshMealPreps,
  createMealPrep,
  eatMealPrep,
  deleteMealPrep,

  refreshAudit,
  startAudit,
  stopAudit,
  auditReply,
  auditSleep,
  auditWake,
  refreshChannel,
  updateChannel,
  verifyChannelPhone,
});

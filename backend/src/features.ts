import { activity } from './activity/routes';
import { alarms } from './alarms/routes';
import { timeAudit } from './audit/routes';
import { knowledge } from './coach/knowledge-routes';
import { coach } from './coach/routes';
import type { Feature } from './context';
import { foods } from './foods/routes';
import { friends } from './friends/routes';
import { download } from './http/download';
import { health } from './http/health';
import { lockHistory } from './lock/history-routes';
import { lockIn } from './lock/lock-in-routes';
import { lock } from './lock/routes';
import { mealPhotos } from './meal-photos/routes';
import { mealPlans } from './meal-plans/routes';
import { mealSettings } from './meal-plans/settings-routes';
import { neighbours } from './neighbours/neighbours';
import { fuel } from './nutrition/fuel-routes';
import { nutrition } from './nutrition/routes';
import { onboarding } from './onboarding/routes';
import { recipes } from './recipes/routes';
import { scans } from './scans/routes';
import { deletions } from './session/deleted-routes';
import { pairing } from './session/pairing-routes';
import { signIn } from './session/sign-in-routes';
import { squadFeed } from './squad/feed-routes';
import { squadFriend } from './squad/friend-routes';
import { squadGroups } from './squad/group-routes';
import { squadNotifications } from './squad/notification-routes';
import { squadPeople } from './squad/people-routes';
import { postPhotos } from './squad/photo-routes';
import { squadTasks } from './squad/task-routes';
import { squadWeek } from './squad/week-routes';
import { timelapse } from './timelapse/routes';
import { gym } from './workouts/gym-routes';
import { liftPhotos } from './workouts/lift-photos';
import { workouts } from './workouts/routes';
import { avatar } from './you/avatar-routes';
import { profile } from './you/profile-routes';
import { you } from './you/routes';

/** Everything that the backend answers, one file each. */
export const features: Feature[] = [
  health,
  download,
  signIn,
  pairing,
  deletions,
  profile,
  avatar,
  you,
  onboarding,
  lock,
  lockIn,
  lockHistory,
  alarms,
  friends,
  coach,
  knowledge,
  timeAudit,
  activity,
  nutrition,
  fuel,
  foods,
  mealPhotos,
  workouts,
  gym,
  liftPhotos,
  scans,
  mealPlans,
  recipes,
  mealSettings,
  timelapse,
  squadFeed,
  squadTasks,
  squadPeople,
  squadFriend,
  squadGroups,
  squadWeek,
  squadNotifications,
  postPhotos,
  neighbours,
];

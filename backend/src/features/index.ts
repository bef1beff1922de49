import type { Feature } from '../context';
import { activity } from './activity';
import { alarms } from './alarms';
import { avatar } from './avatar';
import { coach } from './coach';
import { download } from './download';
import { friends } from './friends';
import { health } from './health';
import { knowledge } from './knowledge';
import { lock } from './lock';
import { lockHistory } from './lock-history';
import { lockIn } from './lock-in';
import { mealPlans } from './meal-plans';
import { nutrition } from './nutrition';
import { onboarding } from './onboarding';
import { pairing } from './pairing';
import { profile } from './profile';
import { signIn } from './sign-in';
import { squadFeed } from './squad-feed';
import { squadFriend } from './squad-friend';
import { squadGroups } from './squad-groups';
import { squadNotifications } from './squad-notifications';
import { squadPeople } from './squad-people';
import { squadTasks } from './squad-tasks';
import { squadWeek } from './squad-week';
import { timeAudit } from './time-audit';
import { timelapse } from './timelapse';
import { workouts } from './workouts';
import { you } from './you';

/** Everything that the backend answers, one file each. */
export const features: Feature[] = [
  health,
  download,
  signIn,
  pairing,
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
  workouts,
  mealPlans,
  timelapse,
  squadFeed,
  squadTasks,
  squadPeople,
  squadFriend,
  squadGroups,
  squadWeek,
  squadNotifications,
];

import type { SquadUser } from '@brovik/shared';
import { View } from 'react-native';

import { UserAvatar } from '../squad-look';

interface AvatarStackProps {
  users: readonly SquadUser[];
  size: number;
  /** From one to the next. */
  step: number;
  /** The colour behind them. */
  ring: string;
}

/** People side by side, each over the one before. */
export const AvatarStack = ({ users, size, step, ring }: AvatarStackProps) => (
  <View aria-hidden style={{ width: size + step * (users.length - 1), height: size }}>
    {users.map((user, index) => (
      <View
        key={user.userId}
        style={
          index > 0 && {
            position: 'absolute',
            left: step * index - 2,
            top: -2,
            padding: 2,
            borderRadius: size / 2 + 2,
            backgroundColor: ring,
          }
        }
      >
        <UserAvatar user={user} size={size} />
      </View>
    ))}
  </View>
);

import { useGymData } from '@/gym/data';
import { LoadError, Skeleton } from '@/ui';

/** Stands for what comes with the workouts and the program until they are read. */
export function GymUnread({ height }: { height: number }) {
  const { loaded, error, refresh } = useGymData();
  return loaded && error ? (
    <LoadError what="your workouts" onRetry={refresh} />
  ) : (
    <Skeleton height={height} />
  );
}

import { readAgain, useStore } from '@/store';
import { LoadError, Skeleton } from '@/ui';

/** Stands for what comes with the lock's settings until they are there. */
export function LockLoading(size: { width?: number; height: number }) {
  const isOffline = useStore(({ ready, online }) => ready && !online);
  return isOffline ? (
    <LoadError what="your lock settings" onRetry={() => readAgain('refreshLock')} />
  ) : (
    <Skeleton {...size} />
  );
}

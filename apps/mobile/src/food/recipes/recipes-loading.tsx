import { LoadError, Skeleton } from '@/ui';

interface RecipesLoadingProps {
  failed: boolean;
  retry: () => void;
  height: number;
}

/** Stands for the own recipes and what is planned of them until they are read. */
export const RecipesLoading = ({ failed, retry, height }: RecipesLoadingProps) =>
  failed ? <LoadError what="your recipes" onRetry={retry} /> : <Skeleton height={height} />;

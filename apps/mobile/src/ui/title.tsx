import { T, type TProps } from './text';

/** The heading of a screen or a sheet. */
export const Title = (props: TProps) => <T v="h1" role="heading" aria-level={1} {...props} />;

import { IconBtn } from '@/ui';

type AddButtonProps = {
  label: string;
  onPress: () => void;
  disabled?: boolean;
};

/** The plus at the end of a food's row. */
export const AddButton = (props: AddButtonProps) => <IconBtn icon="plus" kind="accent" {...props} />;

import { IconBtn, type IconBtnProps } from '@/ui';

type AddButtonProps = Pick<IconBtnProps, 'label' | 'onPress' | 'busy'>;

/** The plus at the end of a food's row. */
export const AddButton = (props: AddButtonProps) => <IconBtn icon="plus" kind="accent" {...props} />;

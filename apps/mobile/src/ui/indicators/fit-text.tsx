import { Text, type TextProps } from 'react-native';

/** One line of text that shrinks its type where it would not fit, to `minimumFontScale` of its size. */
export const FitText = (props: TextProps) => <Text {...props} numberOfLines={1} adjustsFontSizeToFit />;

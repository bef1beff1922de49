import { Field, type FieldProps } from '@/ui';

/** Where the name of a food is typed to be looked up. */
export const FoodField = (field: Pick<FieldProps, 'busy' | 'placeholder' | 'value' | 'onChangeText'>) => (
  <Field
    icon="search"
    aria-label="Food"
    autoFocus
    returnKeyType="search"
    autoCorrect={false}
    clearButtonMode="while-editing"
    {...field}
  />
);

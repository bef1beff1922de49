import * as z from 'zod';

/** Text of at most `max` characters, where an emoji counts as one and not as its two code units. */
export function textUpTo(max: number, text = z.string(), error = `At most ${max} characters`) {
  return text.refine(
    (value) => value.length <= max || (value.length <= 2 * max && Array.from(value).length <= max),
    { error },
  );
}

/** The first characters of a text, counted the same way. */
export const firstCharacters = (text: string, count: number): string =>
  text.length <= count ? text : Array.from(text).slice(0, count).join('');

type WithoutDefault<Field> = Field extends z.ZodDefault<infer Inner> | z.ZodPrefault<infer Inner>
  ? Inner
  : Field;

type Changes<Shape extends z.ZodRawShape> = {
  [Key in keyof Shape]: z.ZodOptional<WithoutDefault<Shape[Key]>>;
};

/**
 * The record that changes some fields of another one: every field may be absent and then stays
 * unchanged, so the defaults of the full record are not filled in (zod's own `partial` would).
 */
export function changesOf<Shape extends z.ZodRawShape>(record: z.ZodObject<Shape>) {
  const fields = Object.entries(record.shape).map(([name, field]) => [
    name,
    z.optional(field instanceof z.ZodDefault || field instanceof z.ZodPrefault ? field.unwrap() : field),
  ]);
  return z.object(Object.fromEntries(fields) as Changes<Shape>);
}

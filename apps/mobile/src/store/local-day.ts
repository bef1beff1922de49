const two = (value: number) => String(value).padStart(2, '0');

/** The device's own calendar day, "YYYY-MM-DD". */
export const localDay = (date = new Date()) =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** The UTC day, under which focus minutes are counted. */
export const utcDay = (date = new Date()) => date.toISOString().slice(0, 10);

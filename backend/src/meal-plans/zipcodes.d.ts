/**
 * Types the one call that is made on the `zipcodes` package.
 */
declare module 'zipcodes' {
  const codes: {
    lookup(zip: string): { city: string; state: string; country: string } | undefined;
  };
  export default codes;
}

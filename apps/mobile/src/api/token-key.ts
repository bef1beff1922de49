/** Under this key the session token is stored. */
export const TOKEN_KEY = 'tarnwick.token';

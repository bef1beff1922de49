/** How long the splash has been on show before the app's code ran. The system shows a picture of its own until then. */
export const splashOnShowMs = () => 0;

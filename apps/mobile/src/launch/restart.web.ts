export const restart = () => window.location.reload();

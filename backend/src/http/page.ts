/** A small page of the backend's own. */
export const page = (title: string, body: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  :root { color-scheme: light dark; font: 17px/1.5 system-ui, sans-serif; }
  body { max-width: 34rem; margin: 0 auto; padding: 15vh 1.5rem 3rem; }
  h1 { font-size: 2rem; line-height: 1.2; letter-spacing: -0.02em; }
  li { margin: 0.5rem 0; }
</style>
</head>
<body>
<h1>${title}</h1>
${body}
</body>
</html>
`;

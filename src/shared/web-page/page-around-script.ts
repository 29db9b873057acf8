/** Posted when the partner's script can't be had. */
export const SCRIPT_MISSING = 'scriptMissing';

type Page = { title?: string; styles?: string; body?: string };

/** A page of the app's own, in which a partner's script draws what the resident sees. */
export const pageAroundScript = ({ title = '', styles = '', body = '' }: Page) => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0">
<title>${title}</title>
<style>${styles}</style>
</head>
<body>${body}</body>
</html>`;

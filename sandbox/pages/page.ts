export const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const style = `
  :root { color-scheme: light dark; --ground: #f2f4f7; --card: #fff; --text: #131517; --quiet: #5b646d;
    --line: #dae0e5; --accent: #007bc7; --on-accent: #fff }
  @media (prefers-color-scheme: dark) { :root { --ground: #131517; --card: #24272b; --text: #f8fafc;
    --quiet: #adb5bd; --line: #3a3f45; --accent: #5bb8f5; --on-accent: #131517 } }
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100dvh; display: grid; align-content: center; justify-content: center;
    grid-template-columns: minmax(0, 440px); padding: 32px 20px; background: var(--ground);
    color: var(--text); font: 16px/1.5 Inter, system-ui, sans-serif }
  svg.mark { width: 56px; height: 56px; color: var(--accent) }
  h1 { margin: 16px 0 4px; font-size: 28px; line-height: 1.2; letter-spacing: -.02em }
  h2 { margin: 24px 0 4px; font-size: 18px }
  p { margin: 0 0 12px } .quiet { color: var(--quiet) }
  button, .button { font: inherit; cursor: pointer }
  :focus-visible { outline: 3px solid var(--accent); outline-offset: 2px }
  textarea { width: 100%; min-height: 120px; margin: 8px 0 16px; padding: 12px; font: inherit;
    color: inherit; background: var(--card); border: 1px solid var(--line); border-radius: 12px }
  .main { width: 100%; padding: 14px; border: 0; border-radius: 999px; background: var(--accent);
    color: var(--on-accent); font-weight: 600 }`;

const mark = `<svg class="mark" viewBox="0 0 56 56" aria-hidden="true"><rect width="56" height="56" rx="16"
  fill="currentColor"/><path d="M14 27 28 15l14 12v14a2 2 0 0 1-2 2H16a2 2 0 0 1-2-2Z" fill="#fff"/><path
  d="M28 39c-4 0-6-2.6-6-5.6 0-3.4 3-4.8 4.4-8.4 4 2 7.6 4.8 7.6 8.7 0 3-2 5.3-6 5.3Z"
  fill="currentColor"/></svg>`;

/** A small page as the app's browser tabs show it, in the light and the dark. */
export const page = (title: string, content: string, ownStyle = '') => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>${style}${ownStyle}</style>
<main>${mark}<h1>${escapeHtml(title)}</h1>${content}</main>
</html>`;

import { residentNames } from '../state.ts';

export const authorizationPage = (url: URL) =>
  `<!doctype html><title>Sign in</title><form method="post" action="${escape(url.pathname + url.search)}">${residentNames
    .map((name) => `<button name="resident" value="${name}">${name}</button>`)
    .join('')}</form>`;

export const refusedSignInPage = (redirectUri: string) =>
  `<!doctype html><title>Sign in</title><p>Unknown address: ${escape(redirectUri)}</p>`;

const escape = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

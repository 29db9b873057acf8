import { escapeHtml, page } from './page.ts';

/** Where residents change how they sign in. */
export const accountPage = (email: string) =>
  page(
    'Your account',
    `<h2>E-mail address</h2><p>${escapeHtml(email)}</p>
    <p>Confirm a new address with the link that we have sent to it.</p>
    <h2>Password</h2><p>Last changed four months ago.</p>`,
  );

export const usedUpLinkPage = () =>
  page('This link has been used', '<p>Open your account from the app once more.</p>');

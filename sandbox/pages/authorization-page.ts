import type { ResidentName } from '../seed/resident-names.ts';
import { escapeHtml, page } from './page.ts';

const residents: Record<ResidentName, string> = {
  'Moving in': 'Maya gets her keys in twelve days',
  'Moving twice': 'Amara moves into two homes: one today',
  'Living in': 'Daniel has lived here for over a year',
  'Web portal': 'Priya’s home has its own portal site',
  'Every kind of home': 'Jonas has three: one of each kind',
  'No home': 'Elena has moved out of her last one',
};

const style = `
  form { display: grid; gap: 12px; margin-top: 24px }
  .resident { display: grid; grid-template-columns: 44px 1fr; column-gap: 14px; align-items: center;
    padding: 14px 16px; text-align: left; color: inherit; background: var(--card);
    border: 1px solid var(--line); border-radius: 16px; transition: border-color .15s }
  .resident:hover, .resident:active { border-color: var(--accent) }
  .initial { grid-row: span 2; display: grid; place-items: center; width: 44px; height: 44px;
    border-radius: 50%; background: color-mix(in srgb, var(--accent) 14%, transparent);
    color: var(--accent); font-weight: 600 }
  .name { font-weight: 600; line-height: 1.3 } .line { font-size: 14px; line-height: 1.4 }`;

/** The sign-in page: one chooses a resident, without a password. */
export const authorizationPage = ({ pathname, search }: URL) =>
  page(
    'Sign in to Hearthlane',
    `<p class="quiet">Whose phone is this today?</p>
    <form method="post" action="${escapeHtml(pathname + search)}">${Object.entries(residents)
      .map(
        ([name, line], index) => `
      <button class="resident" name="resident" value="${name}"
        aria-labelledby="name-${index}" aria-describedby="line-${index}">
        <span class="initial" aria-hidden="true">${line.charAt(0)}</span>
        <span class="name" id="name-${index}">${name}</span>
        <span class="line quiet" id="line-${index}">${line}</span>
      </button>`,
      )
      .join('')}
    </form>`,
    style,
  );

export const refusedSignInPage = (redirectUri: string) =>
  page(
    'This sign-in can’t go on',
    `<p>It would end at an address that isn’t the app’s: <code>${escapeHtml(redirectUri || 'none')}</code></p>`,
  );

import { useTranslation } from 'react-i18next';
import { create } from 'zustand';
import { DiscardChangesDialog } from '@/shared/forms/use-discard-guard';

const TYPED = 'hearthlane-typed:';

/** Tells the app whether something is typed in the page that would go with it. */
export const tellTyping = `
// Whoever types before a slow page has loaded is heard of here.
const typedIn = new Set(
  [...document.querySelectorAll('input, textarea')].filter((field) => field.value !== field.defaultValue),
);
const tellTyped = () => ReactNativeWebView.postMessage('${TYPED}' + (typedIn.size > 0));
tellTyped();
addEventListener('input', ({ target }) => {
  if (target.value === '') typedIn.delete(target);
  else typedIn.add(target);
  tellTyped();
}, true);
addEventListener('submit', () => {
  typedIn.clear();
  tellTyped();
}, true);`;

type TypedText = {
  isThere: boolean;
  /** Present while the resident is asked. */
  answer?: (mayGo: boolean) => void;
};

const useTypedText = create<TypedText>(() => ({ isThere: false }));

/** Gives whether the page's message was about its typed text. */
export function hearTyping(message: string): boolean {
  if (!message.startsWith(TYPED)) return false;
  const isThere = message === `${TYPED}true`;
  useTypedText.setState({ isThere });
  // The page may say so just after a link has come.
  if (!isThere) useTypedText.getState().answer?.(true);
  return true;
}

/** The page is gone, and with it the question. */
export function forgetTyping() {
  useTypedText.getState().answer?.(false);
  useTypedText.setState({ isThere: false });
}

/** Something takes the place of the portal’s page. What is typed there goes only when told to. */
export async function mayLeavePortalPage(): Promise<boolean> {
  const { isThere, answer: answerEarlier } = useTypedText.getState();
  answerEarlier?.(false);
  if (!isThere) return true;
  return new Promise((resolve) => {
    // The question ends at once, or it would take with it the one that follows.
    const answer = (mayGo: boolean) => {
      useTypedText.setState({ answer: undefined });
      resolve(mayGo);
    };
    useTypedText.setState({ answer });
  });
}

/** The question stands above all pages, as the portal may lie below another one. */
export const LeavePortalPageDialog = () =>
  useTypedText(({ answer }) => answer) ? <Question /> : null;

function Question() {
  const { t } = useTranslation('residesk', { keyPrefix: 'discardDialog' });
  const { answer } = useTypedText();
  return (
    <DiscardChangesDialog
      t={t}
      visible
      onDiscard={() => answer?.(true)}
      onKeepEditing={() => answer?.(false)}
    />
  );
}

import { useTranslation } from 'react-i18next';
import { create } from 'zustand';
import { DiscardDialog } from '@/shared/forms/use-discard-guard';
import { TYPED } from './tell-typing';

type TypedText = {
  /** The address of the page in which something is typed. */
  page?: string;
  /** Present while the resident is asked. */
  answer?: (mayGo: boolean) => void;
  /** The last link into the app that the page itself has led to. */
  ownLink?: string;
};

const useTypedText = create<TypedText>(() => ({}));

/** Gives whether the page's message was about its typed text. */
export function hearTyping(message: string): boolean {
  if (!message.startsWith(TYPED)) return false;
  const page = message.slice(TYPED.length) || undefined;
  useTypedText.setState({ page });
  // The page may say so just after a link has come.
  if (!page) useTypedText.getState().answer?.(true);
  return true;
}

/** The page is gone, and with it the question. */
export function forgetTyping() {
  useTypedText.getState().answer?.(false);
  useTypedText.setState({ page: undefined });
}

/** Where the page itself leads out of the portal, as after a signature, it is done: that link needs no question. */
export const letPass = (ownLink: string) => useTypedText.setState({ ownLink });

/**
 * Something takes the place of the portal's page, such as the page of a link. What is typed there goes only
 * when told to.
 */
export async function mayLeavePortalPage(link?: string): Promise<boolean> {
  const { page, answer: answerEarlier, ownLink } = useTypedText.getState();
  answerEarlier?.(false);
  useTypedText.setState({ ownLink: undefined });
  if (!page || (link && link === ownLink)) return true;
  return new Promise((resolve) => {
    // The question ends at once, or it would take with it the one that follows.
    const answer = (mayGo: boolean) => {
      useTypedText.setState({ answer: undefined });
      resolve(mayGo);
    };
    useTypedText.setState({ answer });
  });
}

export const pageWithText = () => useTypedText.getState().page;
export const useIsTextTyped = () => useTypedText(({ page }) => page !== undefined);

/** The question stands above all pages, as the portal may lie below another one. */
export const LeavePortalPageDialog = () =>
  useTypedText(({ answer }) => answer) ? <Question /> : null;

function Question() {
  const { t } = useTranslation('residesk', { keyPrefix: 'discardDialog' });
  const { answer } = useTypedText();
  return answer && <DiscardDialog t={t} answer={answer} />;
}

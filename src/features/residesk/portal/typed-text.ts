import { create } from 'zustand';
import { askToDiscard } from '@/shared/forms/use-discard-guard';
import { i18n } from '@/shared/localization/i18n';
import { TYPED } from './tell-typing';

type TypedText = {
  /** The address of the page in which something is typed. */
  page?: string;
  /** To the latest question whether it may go. */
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
    const t = i18n.getFixedT(null, 'residesk', 'discardDialog');
    useTypedText.setState({ answer: askToDiscard(t, resolve) });
  });
}

export const pageWithText = () => useTypedText.getState().page;
export const useIsTextTyped = () => useTypedText(({ page }) => page !== undefined);

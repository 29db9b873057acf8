import { useTranslation } from 'react-i18next';
import { StyleSheet, useUnistyles } from 'react-native-unistyles';
import { WebPage } from '@/shared/web-page/web-page';
import type { TokenDetails } from './card';
import { admitToCardPage, cardPage, cardScript, type CardPageEvent } from './card-page';
import type { CardTheme } from './card-theme';

export const WIDGET_HEIGHT = 254;

export type TokenHandlers = {
  handleTokenEvent: (event: { data: TokenDetails }) => void;
  handleTokenGeneratingEvent: () => void;
  handleTokenFailed: () => void;
};

type PaymentWidgetProps = TokenHandlers & {
  checkoutClientScriptUrl: string;
  sessionStorageObject: object;
  checkoutFormTheme: CardTheme;
  handleWidgetInitialized: () => void;
  handleWidgetError: () => void;
  /** There is no form, or what it says can't be read. */
  onFail: (reason: string) => void;
};

/**
 * The carrier's form for a card. The app never sees the card, only a token for it. Later renders, themes
 * and languages don't reload the form, because somebody may be typing in it.
 */
export function PaymentWidget({
  checkoutClientScriptUrl,
  sessionStorageObject,
  checkoutFormTheme,
  onFail,
  ...handlers
}: PaymentWidgetProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.paymentInformation' });
  const { colors } = useUnistyles().theme;
  const act = ({ eventType, paymentDetails }: Message) => {
    if (eventType === 'widgetInitialized') handlers.handleWidgetInitialized();
    if (eventType === 'widgetError') handlers.handleWidgetError();
    if (eventType === 'tokenGenerating') handlers.handleTokenGeneratingEvent();
    if (eventType === 'token' && paymentDetails)
      handlers.handleTokenEvent({ data: paymentDetails });
    // A token without card details can't be paid with, so it counts as failed.
    else if (eventType === 'token' || eventType === 'tokenFailed') handlers.handleTokenFailed();
  };
  const hear = (text: string) => {
    try {
      act(readMessage(text));
    } catch (error) {
      onFail((error as Error).message);
    }
  };

  return (
    <WebPage
      title={t('title')}
      html={cardPage({ styles: checkoutFormTheme.styles, background: colors.containerLowest })}
      script={cardScript({ checkoutClientScriptUrl, sessionStorageObject })}
      decide={admitToCardPage(checkoutClientScriptUrl)}
      onMessage={({ data }) => hear(data)}
      onFail={({ kind, stays }) => stays || onFail(kind)}
      scrolls={false}
      loadingSign={null}
      style={styles.page}
    />
  );
}

type Message = { eventType: CardPageEvent; paymentDetails?: TokenDetails | null };

/** Anything that is valid JSON but no record says nothing. */
function readMessage(text: string): Message {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    // Any other text may hold a token, so it isn't repeated in the error.
    throw new Error(text.startsWith('Error: ') ? text : 'it says what is no message');
  }
}

const styles = StyleSheet.create((theme) => ({
  page: {
    height: WIDGET_HEIGHT,
    marginBottom: -8,
    backgroundColor: theme.colors.containerLowest,
  },
}));

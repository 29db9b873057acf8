import type { Theme } from 'design-system';
import type { TFunction } from 'i18next';

/** The carrier's page knows no transparent colours. */
const write = (color: string) => color.toUpperCase().slice(0, 7);
const rem = (length: number) => `${length / 16}rem`;

/** How the carrier draws its form, so that it looks like one of the app's own. */
export const getCardTheme = (
  { colors, spacing }: Theme,
  t: TFunction<'rentersInsurance', 'steps.paymentInformation'>,
) => ({
  styles: `.container { background-color: ${write(colors.containerLowest)} }
label { margin-bottom: ${rem(-spacing.xxl)} !important; margin-top: ${rem(spacing.xxs)} !important; color: ${write(colors.onSurfaceVariant)} !important; font-size: ${rem(12)} !important; font-weight: 500 !important }
.input-container { height: ${rem(50)} !important }
input { line-height: 2.4rem !important }
.payment-group { margin-bottom: 0.25rem !important }
.credit-cards { display: none !important }
.frame--invalid, .frame--focus, input:focus, .invalid { border-width: 2px !important }`,
  primaryColor: write(colors.primary),
  inputTextColor: write(colors.onSurfaceVariant),
  inputBorderColor: write(colors.outline),
  inputPlaceholderTextColor: write(colors.onSurfaceVariant),
  inputBoxShadow: 'inset 0 1px 3px rgba(0,0,0,0.07)',
  borderRadius: '0.25rem',
  fontFamily: 'sans-serif',
  hideLabelsOnEmptyFields: false,
  errorColor: write(colors.errorText),
  focusColor: write(colors.primary),
  paymentFields: {
    creditCard: {
      ccButtonName: 'Credit Card',
      ccName: { label: t('ccNameLabel'), placeholder: t('ccNamePlaceholder') },
      ccNumber: { label: t('ccNumberLabel'), placeholder: t('ccNumberPlaceholder') },
      ccExpiration: {
        label: t('ccExpirationLabel'),
        placeholderMonth: t('ccExpirationMonthPlaceholder'),
        placeholderYear: t('ccExpirationYearPlaceholder'),
      },
      ccCVV: { label: t('ccCVVLabel'), placeholder: t('ccCVVPlaceholder') },
    },
  },
});

export type CardTheme = ReturnType<typeof getCardTheme>;

/** What the carrier's script finds in the storage of its page. */
export const getCardSession = (dozUsername: string, custTheme: CardTheme) => ({
  custLoginId: dozUsername,
  custName: 'Corvanta',
  custTheme,
  paymentMethodsAllowed: ['CC'],
  widget: 'payment',
  useCheckOutFrames: true,
});

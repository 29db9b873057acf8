import { Snackbar } from 'design-system';
import { useTranslation } from 'react-i18next';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { StyleSheet } from 'react-native-unistyles';
import { useStore } from 'zustand';
import { useIsLasting } from '@/shared/hooks/use-is-lasting';
import { change, mayHaveArrived, outboxStore } from '@/shared/outbox/parcels';
import type { SendingName } from '@/shared/outbox/sending-names';
import { useCombinedUnits, useUserInfo } from '@/shared/session/session-hooks';
import type { UnitType } from '@/shared/session/units';
import { openLink } from './links/open-link';

/** Their own screens send them until the server has them, or cover the app meanwhile. */
type NeedsNoNotice =
  | 'canopy-connect'
  | 'concierge-call'
  | 'concierge-call-acknowledgement'
  | 'concierge-consent'
  | 'measure-one'
  | 'onboarding-hand-over'
  | 'onboarding-status'
  | 'renters-insurance-buy-flow'
  | 'tpi-upload';

type About = { home: string; id: string; category: UnitType };

const details = ({ home }: About) => `/account/property-details/${home}`;
const messages = { Hearthlane: 'contact', Onboarding: 'onboarding', Residesk: 'native' };

/** Where one can try again. Their words stand in the texts `unsent`. */
const pages: Record<Exclude<SendingName, NeedsNoNotice>, (about: About) => string> = {
  'cancel-scheduled-payment': () => '/payments',
  'delete-autopayment': () => '/payments',
  'emergency-contact': (about) => `${details(about)}/emergency-contact`,
  'mailing-address': (about) => `${details(about)}/address`,
  'maintenance-cancellation': ({ id }) => `/maintenance/${id}/cancel`,
  'maintenance-request': () => '/maintenance/new',
  message: ({ id, category }) => `/${messages[category]}/messages/${id}`,
  'move-out-notice': () => '/contact/move-out',
  'new-vehicle': (about) => `${details(about)}/vehicle/new`,
  'phone-number': (about) => `${details(about)}/phone-number`,
  'remove-payment-method': () => '/payments/wallet',
  'renters-insurance-bind': () => '/renters-insurance/buy',
  utility: ({ id }) => `/onboarding/utilities/${id}`,
  vehicle: (about) => `${details(about)}/vehicle/${about.id}`,
};

const hasPage = (name: string): name is keyof typeof pages => name in pages;

/** A screen in front says at once what has failed. */
const UNSENT_AFTER_MS = 500;

/**
 * Says what has failed while its own screen wasn't in front, in any of the resident's homes, and leads there. It
 * takes a place of its own below all pages, and waits while somebody types.
 */
export function UnsentNotice() {
  const { t } = useTranslation('common', { keyPrefix: 'unsent' });
  const userId = useUserInfo()?.userId;
  const units = useCombinedUnits();
  const isTyping = useKeyboardState(({ isVisible }) => isVisible);
  const unseen = useStore(outboxStore(), ({ parcels }) =>
    parcels.find(({ status, isSeen, scope }) => {
      const [owner, home, name = ''] = scope.split('/');
      const isKnown = units.some(({ residencyId }) => residencyId === home) && hasPage(name);
      return status === 'failed' && !isSeen && owner === userId && isKnown;
    }),
  );
  const isLasting = useIsLasting(unseen !== undefined, UNSENT_AFTER_MS);
  if (!unseen || !isLasting || isTyping) return null;

  const [, home = '', name, ...id] = unseen.scope.split('/');
  const kind = name as keyof typeof pages;
  const dismiss = () => change(unseen.id, { isSeen: true });
  const open = () => {
    dismiss();
    const { uuid, category } = units.find(({ residencyId }) => residencyId === home)!;
    const page = pages[kind]({ home, id: id.join('/'), category });
    // A page that names the home itself opens whichever is selected.
    const query = page.includes(home) ? '' : `?residencyId=${uuid}`;
    void openLink({ path: `hearthlane:/${page}${query}`, initial: false });
  };
  return (
    <Snackbar
      key={unseen.id}
      visible
      isInPage
      showCloseIcon
      type="error"
      text={t(mayHaveArrived(unseen) ? 'unclear' : 'failed', { what: t(`what.${kind}`) })}
      action={{ text: t('open'), trackingId: 'unsent-open', onPress: open }}
      onDismiss={dismiss}
      wrapperStyle={styles.place}
      testID="unsent-notice"
    />
  );
}

const styles = StyleSheet.create((theme, runtime) => ({
  place: {
    // Lies over the blank that pages keep for the phone's own bar.
    marginTop: -runtime.insets.bottom,
    paddingBottom: runtime.insets.bottom + theme.spacing.xs,
    paddingTop: theme.spacing.xs,
    backgroundColor: theme.colors.surface,
  },
}));

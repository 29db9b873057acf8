/*
 * Shows the carrier's phone number and email address in a bottom sheet, as links that call or
 * write. Two sheets share one body, HelpActionSheetContent, and differ in their heading, label and
 * test id. The body lays out each contact as a Way: an icon, the link, and notes below it. The
 * number and address that are dialled come from Constants, not from the translations that are
 * displayed.
 */
import { Heading, Icon, Text, type IconName, type SheetProps } from 'design-system';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { Constants } from '@/shared/configuration/constants';
import { CloseButtonActionSheet } from '../controls/close-button-action-sheet';
import { TrackedLink } from '../controls/tracked-link';
import { serviceDeskCall } from './service-desk';
import type { HelpActionSheetMakeAClaimName, HelpActionSheetName } from './sheets';

/** How to reach the insurance carrier. */
export function HelpActionSheet({ hide }: SheetProps<typeof HelpActionSheetName>) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.helpSection' });
  return (
    <CloseButtonActionSheet
      aria-label={t('header')}
      handleClose={() => hide()}
      testID="ri-help-action-sheet"
    >
      <HelpActionSheetContent />
    </CloseButtonActionSheet>
  );
}

/**
 * Both texts come from this sheet's own translations and are handed down, while the phone number,
 * hours and email still come from `components.helpSection`.
 */
export function MakeAClaimHelpActionSheet({
  hide,
}: SheetProps<typeof HelpActionSheetMakeAClaimName>) {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'components.makeAClaimHelpSection',
  });
  return (
    <CloseButtonActionSheet
      aria-label={t('header')}
      handleClose={() => hide()}
      testID="ri-make-a-claim-help-action-sheet"
    >
      <HelpActionSheetContent headerText={t('header')} subheadingText={t('subheading')} />
    </CloseButtonActionSheet>
  );
}

/**
 * Without these, the body falls back to the general help heading and leaves the subheading out.
 */
type ContentProps = { headerText?: string; subheadingText?: string };

/**
 * The heading falls back with `||`, so an empty `headerText` also gives the general one.
 */
function HelpActionSheetContent({ headerText, subheadingText }: ContentProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'components.helpSection' });
  return (
    <>
      <View>
        <Heading type="title-large">{headerText || t('header')}</Heading>
        {subheadingText && <Text color="onSurfaceVariant">{subheadingText}</Text>}
      </View>
      <Way icon="phone" notes={[t('weekdayHours'), t('weekendHours')]}>
        <TrackedLink href={serviceDeskCall} trackingId="ri-help-phone-number-button">
          <Text type="body-large" color="primaryText">
            {t('phoneNumber')}
          </Text>
        </TrackedLink>
      </Way>
      <Way icon="email-outline" notes={[t('sendMessage')]}>
        <TrackedLink
          href={`mailto:${Constants.INSURANCE_SERVICE_EMAIL}`}
          trackingId="ri-help-email-button"
        >
          <Text type="body-large" color="primaryText">
            {t('email')}
          </Text>
        </TrackedLink>
      </Way>
    </>
  );
}

type WayProps = { icon: IconName; notes: string[]; children: ReactNode };

/**
 * Each note's text is also its React key, so the notes of one Way must differ from each other. The
 * weekday and weekend hours do.
 */
const Way = ({ icon, notes, children }: WayProps) => (
  <View style={styles.way}>
    <View style={styles.icon}>
      <Icon name={icon} size={18} color="onSurfaceVariant" />
    </View>
    <View style={styles.words}>
      {children}
      {notes.map((note) => (
        <Text key={note} color="onSurfaceVariant">
          {note}
        </Text>
      ))}
    </View>
  </View>
);

/**
 * `words` takes the width that the icon leaves, so long notes wrap instead of running out of the
 * row.
 */
const styles = StyleSheet.create((theme) => ({
  way: { flexDirection: 'row', gap: theme.spacing.sm },
  icon: { paddingTop: theme.spacing.xxs },
  words: { flex: 1 },
}));

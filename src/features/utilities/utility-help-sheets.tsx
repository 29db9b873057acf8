import { ActionSheet, Heading, IconButton, Text, type SheetProps } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import {
  AccountConfirmationHelpSheetName,
  FindAccountNumberHelpSheetName,
  UtilitiesNotFoundHelpSheetName,
} from './sheet-names';

type Topic = 'accountConfirmation' | 'findAccountNumber' | 'utilitiesNotShown';

const helpWith = (topic: Topic, sheetId: string) =>
  function HelpSheet({ hide }: SheetProps) {
    return <UtilityHelpSheet topic={topic} sheetId={sheetId} hide={hide} />;
  };

export const AccountConfirmationHelpSheet = helpWith(
  'accountConfirmation',
  AccountConfirmationHelpSheetName,
);
export const FindAccountNumberHelpSheet = helpWith(
  'findAccountNumber',
  FindAccountNumberHelpSheetName,
);
export const UtilitiesNotFoundHelpSheet = helpWith(
  'utilitiesNotShown',
  UtilitiesNotFoundHelpSheetName,
);

type UtilityHelpSheetProps = Pick<SheetProps, 'hide'> & { topic: Topic; sheetId: string };

/** A question about utilities, and its answer. */
function UtilityHelpSheet({ sheetId, topic, hide }: UtilityHelpSheetProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities.help' });
  const title = t(`${topic}.title`);
  return (
    <ActionSheet aria-label={title}>
      <View style={styles.header}>
        <Heading style={styles.title}>{title}</Heading>
        <IconButton
          icon="close"
          aria-label={t('close')}
          trackingId={`${sheetId}-close-icon`}
          onPress={() => void hide()}
        />
      </View>
      <Text>{t(`${topic}.description`)}</Text>
    </ActionSheet>
  );
}

const styles = StyleSheet.create((theme) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.xs },
  title: { flex: 1 },
}));

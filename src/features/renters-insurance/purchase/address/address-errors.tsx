import { Text, type TextProps } from 'design-system';
import { Trans, useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { PhoneNumberLink } from '../../coverage/controls/phone-number-link';
import type { ScrubAddress } from '../offer-schemas';

/** Explains why the server didn't accept an address. */
export function AddressErrors({ extendedStatuses }: Pick<ScrubAddress, 'extendedStatuses'>) {
  // The first one only says that the address wasn't accepted.
  const reasons = extendedStatuses.slice(1).map(({ description }) => description);
  return reasons.length > 0 ? (
    <AddressScrubError errorDescriptions={reasons} />
  ) : (
    <DefaultAddressError />
  );
}

function AddressScrubError({ errorDescriptions }: { errorDescriptions: string[] }) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.propertyInformation' });
  return (
    <Reasons intro={t('doubleCheckErrors')} reasons={errorDescriptions} linkStyle={styles.link} />
  );
}

/** The server has given no reasons: these are the usual ones. */
function DefaultAddressError() {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.propertyInformation' });
  const reasons = [t('defaultError1'), t('defaultError2'), t('defaultError3'), t('defaultError4')];
  return <Reasons intro={t('defaultErrorIntro')} reasons={reasons} />;
}

type ReasonsProps = { intro: string; reasons: string[]; linkStyle?: TextProps['style'] };

function Reasons({ intro, reasons, linkStyle }: ReasonsProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'steps.propertyInformation' });
  return (
    // Without a look of its own, a phone would leave the view out, and not read it.
    <View role="alert" aria-live="assertive" collapsable={false} style={styles.panel}>
      <Text>{intro}</Text>
      {reasons.map((reason) => (
        <Text key={reason} type="label-large-prominent">
          • {reason}
        </Text>
      ))}
      <Text>
        <Trans
          t={t}
          i18nKey="contactForIssues"
          components={[<PhoneNumberLink key="phone" style={linkStyle} />]}
        />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  panel: { gap: theme.spacing.xs },
  link: { textDecorationLine: 'none' },
}));

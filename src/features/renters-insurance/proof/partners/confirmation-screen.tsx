import { ButtonFooter, Heading, Icon, Text } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { NavigationButton } from '../../coverage/controls/navigation-button';
import { UploadBody } from '../upload/upload-body';
import type { PartnerName } from './partner';

/** Thanks for an account that is connected. What the policies are worth shows among the tasks. */
export function ConfirmationScreen({ partnerName }: { partnerName: PartnerName }) {
  const { t } = useTranslation('rentersInsurance');
  const router = useRouter();
  return (
    <UploadBody
      isCentred
      footer={
        <ButtonFooter type="stacked">
          <NavigationButton
            type="text"
            icon="star-outline"
            text={t('widgets.confirmationScreen.ratePolicyVerificationExperience')}
            href={`/renters-insurance/${partnerName}/feedback`}
          />
          <NavigationButton
            text={t('navigation.close')}
            onPress={() => router.dismissTo('/onboarding')}
          />
        </ButtonFooter>
      }
    >
      <Icon
        name="shield-check-outline"
        size={56}
        color="successText"
        testID="shield-check-outline"
      />
      <Heading type="headline-medium" isCentred>
        {t('widgets.confirmationScreen.headline')}
      </Heading>
      <Text type="body-medium" color="onSurfaceVariant" isCentred>
        {t('widgets.confirmationScreen.body')}
      </Text>
    </UploadBody>
  );
}

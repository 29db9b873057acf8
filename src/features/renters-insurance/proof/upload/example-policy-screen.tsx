import { Button } from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { EdgeToEdgePage } from '../../coverage/controls/edge-to-edge-page';
import { InsurancePicture } from '../../coverage/controls/insurance-picture';
import { useVisit } from '../../coverage/use-visit';
import { instructionsHref } from '../proof-routes';
import { UploadBody } from './upload-body';

/** What the page that proves a policy looks like. */
export function ExamplePolicyRoute() {
  const { t } = useTranslation('rentersInsurance', {
    keyPrefix: 'tpi.upload.instructions.examplePolicy',
  });
  const router = useRouter();
  useVisit();
  return (
    <EdgeToEdgePage
      disableRouterModals={false}
      header={{
        title: t('headerTitle'),
        dismissType: 'icon',
        forceDismissRoute: instructionsHref,
      }}
      testID="ri-example-policy-page"
    >
      <UploadBody>
        <View style={styles.frame}>
          <InsurancePicture
            name="example_policy.png"
            accessible
            accessibilityLabel={t('imageLabel')}
            testID="ri-upload-instructions-example-policy-image"
            style={{ width: '100%', aspectRatio: 0.77, maxHeight: 750 }}
          />
        </View>
        <Button
          type="outlined"
          text={t('close')}
          trackingId="ri-example-policy-close-button"
          onPress={() => router.dismissTo(instructionsHref)}
          style={styles.close}
        />
      </UploadBody>
    </EdgeToEdgePage>
  );
}

const styles = StyleSheet.create((theme) => ({
  frame: {
    padding: theme.spacing.xs,
    borderRadius: theme.shape.corner.sm,
    backgroundColor: theme.colors.containerLow,
  },
  close: { marginTop: 'auto' },
}));

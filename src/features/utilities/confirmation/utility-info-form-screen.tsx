import { Skeleton, SkeletonText } from 'design-system';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { graphql } from '@/shared/api/graphql';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { Page } from '@/shared/page/page';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import type { UtilityProvider } from '../documents';
import { UtilitiesPage } from '../utilities-page';
import { useUtilityProviders } from '../use-utility-providers';
import { useUtilityTitle } from '../use-utility-title';
import { segmentOf, utilityKinds } from '../utility-kinds';
import { UtilityInfoForm } from './utility-info-form';

const UtilityFormSettingsQuery = graphql(`
  query UtilityFormSettings($residencyId: ID!) {
    residentOnboardingSettings(residencyId: $residencyId) {
      __typename
      ... on ResidentOnboardingSettings {
        utilityAccountNumberEnabled
        utilityUploadEnabled
      }
    }
  }
`);

/** The form of the utility that the address names. One that isn't designated leads to the list. */
export function UtilityInfoFormScreen() {
  const { utilityType: segment = '' } = useLocalSearchParams<{ utilityType: string }>();
  const titleOf = useUtilityTitle();
  const settings = useHomeAnswer(UtilityFormSettingsQuery);
  const ways = settings.data?.residentOnboardingSettings;
  const provider = useProvider(segment);
  const kind = provider?.utilityType ?? utilityKinds.find((one) => segmentOf(one) === segment);
  return (
    <UtilitiesPage
      header={{
        title: kind ? titleOf(kind) : '',
        dismissType: 'back',
        forceDismissRoute: undefined,
      }}
      testID="utilities-info-form-screen"
    >
      <Page.ContextScrollView enabled contentContainerStyle={styles.content}>
        {provider && !settings.isLoading ? (
          <UtilityInfoForm
            provider={provider}
            accountNumberEnabled={ways?.utilityAccountNumberEnabled ?? true}
            uploadEnabled={ways?.utilityUploadEnabled ?? true}
          />
        ) : (
          <UtilityInfoFormSkeleton />
        )}
      </Page.ContextScrollView>
    </UtilitiesPage>
  );
}

/** Once found it stays: no later answer takes a form away from whoever fills it in. */
function useProvider(segment: string) {
  const router = useRouter();
  const { utilities, failure } = useUtilityProviders();
  const [provider, setProvider] = useState<UtilityProvider>();
  const found = utilities?.providers.find(({ utilityType }) => segmentOf(utilityType) === segment);
  if (!provider && found) setProvider(found);

  const isMissing = !provider && !found && (utilities ?? failure) !== undefined;
  useWhen(isMissing, () => {
    if (failure) Datadog.addError(failure, { context: 'utility_info_form_query' });
    router.dismissTo('/onboarding/utilities');
  });
  return provider;
}

const UtilityInfoFormSkeleton = () => (
  <>
    <Skeleton style={styles.card} />
    <Skeleton style={styles.dropzone} />
    <SkeletonText size="small" />
    <Skeleton style={styles.field} />
    <Skeleton style={styles.field} />
    <Skeleton style={styles.button} />
  </>
);

const styles = StyleSheet.create((theme) => ({
  content: { flexGrow: 1, gap: theme.spacing.md },
  card: { height: 160 },
  dropzone: { height: 80 },
  field: { height: 56 },
  button: { height: 48, marginTop: 'auto', borderRadius: theme.shape.corner.full },
}));

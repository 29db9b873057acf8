import { Skeleton, SkeletonText } from 'design-system';
import { useLocalSearchParams, useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native-unistyles';
import { isProblem } from '@/shared/api/read-answer';
import { useWhen } from '@/shared/hooks/use-when';
import { Datadog } from '@/shared/monitoring/datadog';
import { useHomeAnswer } from '@/shared/session/use-home-answer';
import { UtilityInfoFormQuery } from '../documents';
import { segmentOf, utilityKinds } from '../utility-kinds';
import { UtilityInfoForm, UtilityInfoPage, type UtilityInfoFormProps } from './utility-info-form';

/** The form of the utility that the address names. One that isn't designated leads to the list. */
export function UtilityInfoFormScreen() {
  const { utilityType: segment = '' } = useLocalSearchParams<{ utilityType: string }>();
  const utility = useUtility(segment);
  if (utility) return <UtilityInfoForm {...utility} />;
  return (
    <UtilityInfoPage kind={utilityKinds.find((kind) => segmentOf(kind) === segment)}>
      <UtilityInfoFormSkeleton />
    </UtilityInfoPage>
  );
}

/** Once found it stays: no later answer takes a form away from whoever fills it in. */
function useUtility(segment: string) {
  const router = useRouter();
  const { data, failure } = useHomeAnswer(UtilityInfoFormQuery, { inParts: true });
  const [utility, setUtility] = useState<UtilityInfoFormProps>();
  const { residentUtilityProviders: answer, residentOnboardingSettings: ways } = data ?? {};
  const providers = answer?.__typename === 'ResidentUtilityProviders' ? answer.providers : [];
  const provider = providers.find(({ utilityType }) => segmentOf(utilityType) === segment);
  if (!utility && provider) {
    const hasWays = ways?.__typename === 'ResidentOnboardingSettings';
    setUtility({
      provider,
      accountNumberEnabled: !hasWays || ways.utilityAccountNumberEnabled,
      uploadEnabled: !hasWays || ways.utilityUploadEnabled,
    });
  }

  const isMissing = !utility && !provider && (data ?? failure) !== undefined;
  useWhen(isMissing, () => {
    const context = 'utility_form_submission';
    if (failure) Datadog.addError(failure, { context: 'utility_info_form_query' });
    else if (isProblem(answer)) {
      const { message } = answer;
      Datadog.addError(new Error('Utility providers query problem'), { context, message });
    } else if (!answer) {
      Datadog.addError(new Error('Unexpected query response in UtilityInfoForm'), { context });
    }
    router.dismissTo('/onboarding/utilities');
  });
  return utility;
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
  card: { height: 160 },
  dropzone: { height: 80 },
  field: { height: 56 },
  button: { height: 48, marginTop: 'auto', borderRadius: theme.shape.corner.full },
}));

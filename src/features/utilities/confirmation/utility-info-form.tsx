import { Button, ButtonFooter, Divider, SheetManager, Text } from 'design-system';
import { useRouter } from 'expo-router';
import { FormProvider, useWatch } from 'react-hook-form';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { StyleSheet } from 'react-native-unistyles';
import { FormFailure } from '@/shared/forms/form-failure';
import { useForm } from '@/shared/forms/use-form';
import { useSaving } from '@/shared/forms/use-saving';
import { useSingleRun } from '@/shared/hooks/use-single-run';
import { StillChecking } from '@/shared/outbox/still-checking';
import { Page } from '@/shared/page/page';
import { WaitingButton } from '@/shared/page/waiting-button';
import type { UtilityProvider, UtilitySubmission } from '../documents';
import { FindAccountNumberHelpSheetName } from '../sheet-names';
import { UtilitiesPage } from '../utilities-page';
import { useUtilityTitle } from '../use-utility-title';
import { segmentOf } from '../utility-kinds';
import { AccountNumberInput, ServiceStartDateInput } from './account-fields';
import { useDiscardGuard } from './discard-changes';
import { useConfirmationFile } from './use-confirmation-file';
import { UtilityFileUpload } from './utility-file-upload';
import {
  buildUtilityInfoFormSchema,
  type UtilityInfoSettings,
  type UtilityInfoValues,
} from './utility-info-schema';
import { UtilityProviderCard } from './utility-provider-card';
import { ON_RECORD, utilitySaving, type UtilityInfo } from './utility-saving';

export type UtilityInfoFormProps = UtilityInfoSettings & { provider: UtilityProvider };

/** Confirms one utility. It begins with what was saved before; what comes later changes nothing typed. */
export function UtilityInfoForm({ provider, ...settings }: UtilityInfoFormProps) {
  const { t } = useTranslation('onboarding', { keyPrefix: 'utilities' });
  const { accountNumberEnabled, uploadEnabled } = settings;
  const router = useRouter();
  const schema = buildUtilityInfoFormSchema(settings);
  const form = useForm({
    schema,
    defaultValues: valuesOnRecord(provider.residentSubmission),
    // The fields start their checks themselves.
    mode: 'onSubmit',
  });
  const values = useWatch({ control: form.control }) as UtilityInfoValues;
  const confirmation = useConfirmationFile(provider.id, form);
  const saving = useSaving(form, utilitySaving, {
    subject: segmentOf(provider.utilityType),
    contentOf: (info) => infoOf(provider, info),
    valuesOf: ({ providerId: _id, file, ...answers }) => ({ ...answers, file: file ?? undefined }),
    failureText: t('errorMessage'),
    onSaved: () => router.dismissTo('/onboarding/utilities'),
  });
  useDiscardGuard(saving.hasChanges);

  const { run: save, isRunning } = useSingleRun(async () => {
    confirmation.dismissFailure();
    if (await confirmation.isSettled()) saving.submit();
  });

  const saveButton = (
    <StillChecking isInDoubt={saving.isInDoubt}>
      <WaitingButton
        text={t('saveButton')}
        trackingId="utilities-save-button"
        isWaiting={isRunning || saving.isSending}
        isDisabled={!schema.safeParse(values).success}
        onPress={() => void save()}
      />
    </StillChecking>
  );
  return (
    <FormProvider {...form}>
      <UtilityInfoPage kind={provider.utilityType} saveButton={saveButton}>
        <FormFailure
          text={confirmation.failure ?? saving.failure}
          onDismiss={() => {
            confirmation.dismissFailure();
            saving.dismissFailure();
          }}
        />
        <UtilityProviderCard
          name={provider.companyName ?? ''}
          phone={provider.phoneNumber}
          url={provider.websiteUrl}
        />
        {uploadEnabled && (
          <UtilityFileUpload
            file={values.file}
            onPick={confirmation.pick}
            onDelete={confirmation.remove}
          />
        )}
        {uploadEnabled && accountNumberEnabled && (
          <View style={styles.or}>
            <Divider style={styles.line} />
            <Text type="body-medium" color="onSurfaceVariant">
              {t('orManuallyEnter')}
            </Text>
            <Divider style={styles.line} />
          </View>
        )}
        {accountNumberEnabled && (
          <>
            <AccountNumberInput />
            <ServiceStartDateInput />
            <Button
              type="text"
              text={t('help.findAccountNumber.button')}
              trackingId="utilities-account-number-help-button"
              onPress={() => void SheetManager.show(FindAccountNumberHelpSheetName)}
            />
          </>
        )}
      </UtilityInfoPage>
    </FormProvider>
  );
}

type UtilityInfoPageProps = { kind?: string; saveButton?: ReactNode; children: ReactNode };

/** The frame of the form, also while that loads. Its button stays in sight above the keyboard. */
export function UtilityInfoPage({ kind, saveButton, children }: UtilityInfoPageProps) {
  const titleOf = useUtilityTitle();
  return (
    <UtilitiesPage
      header={{
        title: kind ? titleOf(kind) : '',
        dismissType: 'back',
        forceDismissRoute: undefined,
      }}
      StickyFooterComponent={
        saveButton && (
          <KeyboardStickyView>
            <ButtonFooter type="stacked">{saveButton}</ButtonFooter>
          </KeyboardStickyView>
        )
      }
      testID="utilities-info-form-screen"
    >
      <Page.ContextScrollView
        enabled
        // The button is this high with the room around it.
        bottomOffset={120}
        contentContainerStyle={styles.content}
      >
        {children}
      </Page.ContextScrollView>
    </UtilitiesPage>
  );
}

const valuesOnRecord = (known: UtilitySubmission | null): UtilityInfoValues => ({
  accountNumber: known?.accountNumber ?? '',
  serviceStartDate: known?.serviceStartDate ?? '',
  file: known?.attachmentFileName
    ? {
        id: ON_RECORD,
        name: known.attachmentFileName,
        size: known.attachmentFileSize ?? 0,
        mimeType: 'application/octet-stream',
        uri: '',
        status: 'ready',
      }
    : undefined,
});

function infoOf(provider: UtilityProvider, values: UtilityInfoValues): UtilityInfo {
  const { file: onRecord } = valuesOnRecord(provider.residentSubmission);
  const isThere = !values.file || values.file.status === 'ready';
  // Until a new file is there, nothing takes the place of the one on record.
  const file = isThere ? values.file : onRecord;
  // In a browser its address can be the whole picture.
  const sent = file ? { ...file, uri: '' } : onRecord ? null : undefined;
  return { ...values, providerId: provider.id, file: sent };
}

const styles = StyleSheet.create((theme) => ({
  content: { flexGrow: 1, gap: theme.spacing.md },
  or: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing.sm },
  line: { flex: 1, alignSelf: 'center' },
}));

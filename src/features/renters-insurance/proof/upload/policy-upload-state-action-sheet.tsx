import { ActionSheet, Button, Heading, Text, type SheetProps } from 'design-system';
import { randomUUID } from 'expo-crypto';
import { useEffect, useState, type ComponentProps } from 'react';
import { Trans, useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { useWhen } from '@/shared/hooks/use-when';
import { remove } from '@/shared/outbox/parcels';
import { StillChecking } from '@/shared/outbox/still-checking';
import { useParcels } from '@/shared/outbox/use-send-once';
import { SelectedPolicyInfoCard } from '../file-card/selected-policy-info-card';
import { TPI_INVALID_DOCUMENT_ERROR } from '../proof-names';
import type { PolicyUploadStateActionSheetName, UploadFault } from '../sheets';
import { usePolicyDirectUploadStateStore } from './direct-upload-store';
import { fileUploadToFileInfo, type PolicyFileInfo } from './picked-document';
import { isOnRejectedScreen, tpiUpload } from './tpi-upload';

/**
 * Covers the app while a document is on its way, and says what went wrong. It follows the upload itself,
 * for the screen that began it may have been left.
 */
export function PolicyUploadStateActionSheet({
  payload: fault,
  hide,
}: SheetProps<typeof PolicyUploadStateActionSheetName>) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi' });
  const { isOnItsWay, isInDoubt, hasFailed, fileInfo, startedAt, giveUp } = useUpload();
  const isLate = useIsLate(startedAt);
  const shownFault = fault ?? (hasFailed && { code: 'upload', erroredFileInfo: fileInfo });
  const isOver = !shownFault && !isOnItsWay;
  useWhen(isOver, () => hide());

  const uploadDifferentFile = () => {
    usePolicyDirectUploadStateStore.getState().resetUpload();
    void hide();
  };
  // Only after this sheet has closed: closing it would also remove a quick failure of the next upload.
  const proceedAnyway = () => void hide().then(fault?.onProceedAnyway);
  return (
    <ActionSheet
      aria-label={t('header.headline')}
      closable={Boolean(shownFault) || isLate}
      testID="ri-policy-upload-state"
    >
      {shownFault ? (
        <UploadPolicyErrorContent
          {...shownFault}
          onUploadDifferentFile={uploadDifferentFile}
          onProceedAnyway={fault?.onProceedAnyway && proceedAnyway}
        />
      ) : (
        <UploadPolicyProcessingContent
          fileInfo={fileInfo}
          isInDoubt={isInDoubt}
          onLeave={isLate ? () => void hide() : undefined}
          onUploadAgain={isLate ? giveUp : undefined}
        />
      )}
    </ActionSheet>
  );
}

/** The last upload. When it is over, its file is still known until the sheet has closed. */
function useUpload() {
  const upload = useParcels(tpiUpload, '').parcels.at(-1);
  const [last, setLast] = useState(upload);
  if (upload && upload !== last) setLast(upload);
  const content = last?.content;
  const [isDealtWith] = useState(content !== undefined && isOnRejectedScreen(content));

  // A failed upload goes when the sheet closes: the resident has read of it, and the server hasn't got it.
  const refusedId = upload?.status === 'failed' ? upload.id : undefined;
  useEffect(() => () => void (refusedId && remove(refusedId)), [refusedId]);
  return {
    isOnItsWay: upload?.status === 'sending',
    isInDoubt: upload?.isInDoubt ?? false,
    hasFailed: upload?.status === 'failed' && !isDealtWith,
    fileInfo: content && fileUploadToFileInfo(content.directUploadFile),
    startedAt: content?.startedAt,
    // Possible only while the file is being stored: after that, the server may make a policy of it.
    giveUp:
      upload?.status === 'sending' && !upload.isOverAt
        ? () => {
            remove(upload.id);
            // The next try counts as another.
            usePolicyDirectUploadStateStore.getState().setData({ uploadId: randomUUID() });
          }
        : undefined,
  };
}

/** An upload may take this long, as the sheet says. */
const USUAL_MS = 45_000;

function useIsLate(startedAt = Infinity) {
  const [lateId, setLateId] = useState<number>();
  useEffect(() => {
    if (startedAt === Infinity) return undefined;
    const timer = setTimeout(() => setLateId(startedAt), startedAt + USUAL_MS - Date.now());
    return () => clearTimeout(timer);
  }, [startedAt]);
  return lateId === startedAt;
}

type UploadPolicyProcessingContentProps = {
  fileInfo?: PolicyFileInfo;
  isInDoubt: boolean;
  /** Given when an upload takes longer than usual: the sheet closes, and the upload goes on. */
  onLeave?: () => void;
  onUploadAgain?: () => void;
};

function UploadPolicyProcessingContent({
  fileInfo,
  isInDoubt,
  onLeave,
  onUploadAgain,
}: UploadPolicyProcessingContentProps) {
  const { t } = useTranslation('rentersInsurance');
  const texts = 'tpi.policyUploadStateActionSheet';
  return (
    <>
      <Heading type="title-large">{t(`${texts}.processing.title`)}</Heading>
      {fileInfo && <SelectedPolicyInfoCard fileInfo={fileInfo} status="processing" step="Upload" />}
      <StillChecking isInDoubt={isInDoubt}>
        <Text type="label-large" weight="regular" style={styles.hint}>
          {t(`${texts}.processing.${onLeave ? 'late' : 'description'}`)}
        </Text>
      </StillChecking>
      {onUploadAgain && (
        <Button
          text={t(`${texts}.uploadDifferentFileUnknown`)}
          trackingId="ri-upload-late-again-button"
          onPress={onUploadAgain}
        />
      )}
      {onLeave && (
        <Button
          type="outlined"
          text={t('components.actionSheet.close')}
          trackingId="ri-upload-late-close-button"
          onPress={onLeave}
        />
      )}
    </>
  );
}

const faults = 'policyUploadStateActionSheet.error';

/** By error code, the keys of title, description and button. */
const errorTexts = {
  too_big: [`${faults}.title.fileTooLarge`, `${faults}.description.default`, 'uploadDifferentFile'],
  invalid_enum_value: [
    `${faults}.title.invalidFileType`,
    `${faults}.description.default`,
    'uploadDifferentFile',
  ],
  [TPI_INVALID_DOCUMENT_ERROR]: [
    'invalidDocument.title',
    'invalidDocument.description',
    'uploadDifferentFile',
  ],
} as const;

/** After any other error, a new try may work. */
const unknownErrorTexts = [
  `${faults}.title.unknown`,
  `${faults}.description.unknown`,
  'policyUploadStateActionSheet.uploadDifferentFileUnknown',
] as const;

type UploadPolicyErrorContentProps = UploadFault & { onUploadDifferentFile: () => void };

function UploadPolicyErrorContent({
  code,
  erroredFileInfo,
  onUploadDifferentFile,
  onProceedAnyway,
}: UploadPolicyErrorContentProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'tpi' });
  const [title, description, button] =
    code in errorTexts ? errorTexts[code as keyof typeof errorTexts] : unknownErrorTexts;
  return (
    <>
      <Heading type="title-large">{t(title)}</Heading>
      <Text color="onSurfaceVariant">
        <Trans t={t} i18nKey={description} components={{ bold: <Text weight="bold" /> }} />
      </Text>
      <Text type="label-large" color="onSurfaceVariant">
        {t('directFileConstraints')}
      </Text>
      {erroredFileInfo && (
        <SelectedPolicyInfoCard fileInfo={erroredFileInfo} status="error" step="Upload" />
      )}
      <UploadDifferentFileButton
        text={t(button)}
        trackingId="ri-upload-different-policy"
        onPress={onUploadDifferentFile}
      />
      {onProceedAnyway && (
        <Button
          type="text"
          text={t('invalidDocument.proceedAnyway')}
          trackingId="ri-invalid-document-proceed-anyway"
          onPress={onProceedAnyway}
        />
      )}
    </>
  );
}

const UploadDifferentFileButton = (props: ComponentProps<typeof Button>) => (
  <Button {...props} type="text" icon="tray-arrow-up" />
);

const styles = StyleSheet.create({
  hint: { fontFamily: 'HelveticaNowTextIt', textAlign: 'center' },
});

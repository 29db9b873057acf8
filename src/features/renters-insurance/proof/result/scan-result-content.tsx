import {
  Button,
  ButtonFooter,
  Card,
  Heading,
  Icon,
  Progress,
  Text,
  UntrackedListItemV2,
  type IconProps,
  type TextProps,
} from 'design-system';
import { useRouter } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native-unistyles';
import { BulletList } from '@/shared/page/bullet-list';
import { Confetti } from '../../coverage/controls/confetti';
import { NavigationButton } from '../../coverage/controls/navigation-button';
import type { CoveragePolicyRecord } from '../../coverage/use-coverage-policy';
import type { OccupancyCoverage } from '../../coverage/use-occupancy-coverage';
import { NotFullyCoveredAlert } from '../../coverage/help/not-fully-covered-alert';
import { SelectedPolicyInfoCard } from '../file-card/selected-policy-info-card';
import { uploadAgainHref } from '../proof-routes';
import type { PolicyFileInfo } from '../upload/picked-document';
import { useProofStart } from '../use-proof-exit';
import { UploadBody } from '../upload/upload-body';
import { FadeText } from './fade-text';
import type { ScanResult } from './scan-result';
import { generateTotalDurationString, type useWaitingMessage } from './use-waiting-message';

type ScanResultContentProps = {
  result: ScanResult;
  waiting: ReturnType<typeof useWaitingMessage>;
  policy: CoveragePolicyRecord;
  coverage: OccupancyCoverage;
};

export function ScanResultContent({ result, waiting, policy, coverage }: ScanResultContentProps) {
  const { t } = useTranslation('rentersInsurance');
  const router = useRouter();
  const uploadAgain = () => router.dismissTo(uploadAgainHref);
  const ways = {
    tasks: '/onboarding',
    start: useProofStart(),
    'another upload': uploadAgainHref,
  } as const;
  const { view, footer, feedbackRef, offersOtherFile } = result;
  const isReport = view === 'not read' || view === 'compared';
  return (
    <UploadBody
      isCentred={!isReport}
      footer={
        <ButtonFooter type="stacked">
          {feedbackRef && (
            <NavigationButton
              type="text"
              icon="star-outline"
              text={t('tpi.feedback.rateUploadExperience')}
              href={{
                pathname: '/renters-insurance/upload/standard/feedback',
                params: { coveragePolicyId: policy.id, feedbackRef },
              }}
            />
          )}
          <NavigationButton
            text={footer.text}
            onPress={() => router.dismissTo(ways[footer.leadsTo])}
          />
        </ButtonFooter>
      }
    >
      {view === 'scanning' && <Scanning {...waiting} fileInfo={policy.file} />}
      {view === 'taking too long' && (
        <Announcement
          {...result}
          titleType="headline-small"
          icon={{ name: 'clock-time-three-outline', size: 64, color: 'warning' }}
        />
      )}
      {view === 'thanks' && (
        <>
          <Confetti />
          <Announcement
            {...result}
            titleType="headline-medium"
            icon={{ name: 'shield-check-outline', size: 56, color: 'success' }}
          />
        </>
      )}
      {isReport && <Report {...result} fileInfo={policy.file} />}
      {result.isHouseholdAtRisk && <NotFullyCoveredAlert coverage={coverage} />}
      {offersOtherFile && (
        <Button
          type="text"
          icon="tray-arrow-up"
          text={t('tpi.scanResult.uploadADifferentFile')}
          trackingId="ri-upload-different-policy-button-invalid-scan-result"
          onPress={uploadAgain}
          style={styles.atFoot}
        />
      )}
    </UploadBody>
  );
}

type ScanningProps = ReturnType<typeof useWaitingMessage> & { fileInfo: PolicyFileInfo | null };

function Scanning({ message, totalMs, fileInfo }: ScanningProps) {
  const { t } = useTranslation('rentersInsurance');
  if (message === undefined || totalMs === undefined) return null;
  return (
    <>
      <Icon name="file-find" size={60} color="primary" />
      <FadeText type="headline-small" aria-live="polite" isCentred>
        {message}
      </FadeText>
      <Progress indeterminate aria-label={t('tpi.scanProcessing.progressLabel')} />
      <Text color="onSurfaceVariant" isCentred>
        {t('tpi.scanProcessing.almostThere', { duration: generateTotalDurationString(totalMs, t) })}
      </Text>
      {fileInfo && (
        <SelectedPolicyInfoCard fileInfo={fileInfo} status="upload_success" step="SmartScan" />
      )}
    </>
  );
}

type AnnouncementProps = Pick<ScanResult, 'title' | 'subtitle'> & {
  titleType: TextProps['type'];
  icon: IconProps;
};

const Announcement = ({ title, titleType, subtitle, icon }: AnnouncementProps) => (
  <>
    <Icon {...icon} />
    <Heading type={titleType} isCentred>
      {title}
    </Heading>
    <Text type="body-large" color="onSurfaceVariant" isCentred>
      {subtitle}
    </Text>
  </>
);

type ReportProps = ScanResult & { fileInfo: PolicyFileInfo | null };

/** What the scan says of the document, or why it can't say anything. */
const Report = ({ title, subtitle, issues, rows, fileInfo }: ReportProps) => (
  <>
    <Heading type="headline-medium">{title}</Heading>
    <Text type={rows ? 'title-medium' : 'body-medium'} color="onSurfaceVariant">
      {subtitle}
    </Text>
    {issues && <BulletList items={issues} type="label-large" color="onSurfaceVariant" />}
    {rows ? (
      <Card padding="none">
        {rows.map((row, place) => (
          <UntrackedListItemV2
            key={place}
            {...row}
            layoutVariant="stacked-single-line"
            leadingIconColor="errorText"
            bodyNumberOfLines={0}
          />
        ))}
      </Card>
    ) : (
      fileInfo && <SelectedPolicyInfoCard fileInfo={fileInfo} status="error" step="SmartScan" />
    )}
  </>
);

const styles = StyleSheet.create({ atFoot: { alignSelf: 'center', marginTop: 'auto' } });

import { useRouter, type Href } from 'expo-router';
import { useTranslation } from 'react-i18next';
import { Button, Heading, Text } from 'design-system';
import { LinkButton } from '../coverage/controls/link-button';
import type { CoveragePolicy } from '../coverage/use-coverage-policies';
import { OthersWithoutCover } from '../coverage/help/not-fully-covered-alert';
import { IllustratedContent } from './illustrated-content';
import { PolicyWarningDialog } from '../coverage/policy-warning-dialog';

type RequirementContentProps = {
  rentersInsuranceAllowed: boolean;
  /** What the lease asks for. */
  headline: string;
  /** There is a policy that counts or is under review: another one would only cost money. */
  isProved: boolean;
  /** What has come already of the requirement. */
  standing?: string;
  uploadText: string;
  latestPolicy: CoveragePolicy | null;
};

/** The lease requires insurance: buy it or prove it, unless that is done. */
export function RequirementContent({
  rentersInsuranceAllowed,
  headline,
  isProved,
  standing,
  uploadText,
  latestPolicy,
}: RequirementContentProps) {
  const { t: tInsurance } = useTranslation('rentersInsurance');
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'getStarted' });
  const router = useRouter();
  return (
    <>
      <IllustratedContent
        picture={{ name: 'megaphone2.svg', label: t('megaphone'), testID: 'ri-megaphone-svg' }}
        texts={
          <>
            <Heading isCentred>{headline}</Heading>
            {standing && (
              <Text type="body-large" isCentred>
                {standing}
              </Text>
            )}
            <OthersWithoutCover />
          </>
        }
        actions={
          isProved || rentersInsuranceAllowed ? (
            <>
              {isProved ? (
                <Button
                  text={tInsurance('navigation.done')}
                  trackingId="ri-button-done-get-started-requirement"
                  onPress={() => router.back()}
                />
              ) : (
                <LinkButton
                  href={purchase}
                  text={t('buy')}
                  trackingId="ri-button-nav-insurance-buy-flow-get-started-requirement-allowed"
                />
              )}
              <LinkButton
                href={upload}
                type="outlined"
                text={uploadText}
                trackingId="ri-button-open-tpi-upload-get-started-requirement-allowed"
              />
            </>
          ) : (
            <>
              <LinkButton
                href={upload}
                text={uploadText}
                trackingId="ri-button-nav-open-tpi-upload-get-started-requirement-not-allowed"
              />
              <Button
                type="text"
                text={t('finishLater')}
                trackingId="ri-button-finish-later-get-started-requirement-not-allowed"
                onPress={() => router.back()}
              />
            </>
          )
        }
        isSelling={rentersInsuranceAllowed}
      />
      <PolicyWarningDialog latestPolicy={latestPolicy} />
    </>
  );
}

type NoRequirementContentProps = {
  rentersInsuranceAllowed: boolean;
  uploadEnabled: boolean;
  isCovered: boolean;
};

/** The lease requires none; a resident may want some. */
export function NoRequirementContent({
  rentersInsuranceAllowed,
  uploadEnabled,
  isCovered,
}: NoRequirementContentProps) {
  const { t } = useTranslation('rentersInsurance', { keyPrefix: 'getStarted' });
  const router = useRouter();
  const isSelling = rentersInsuranceAllowed && !isCovered;
  const offer = isSelling ? 'allowed' : 'not-allowed';
  return (
    <IllustratedContent
      picture={{
        name: 'belongings-scaled.svg',
        label: t('belongings'),
        testID: 'ri-belongings-svg',
      }}
      texts={
        <>
          <Heading isCentred>{t('protectYourBelongings')}</Heading>
          <Text type="body-large" isCentred>
            {t(isCovered ? 'alreadyCovered' : 'guardYourValuables')}
          </Text>
        </>
      }
      actions={
        <>
          {isSelling && (
            <LinkButton
              href={purchase}
              text={t('buy')}
              trackingId="ri-button-nav-insurance-buy-flow-get-started-no-requirement-allowed"
            />
          )}
          {uploadEnabled && (
            <LinkButton
              href={upload}
              type={isSelling ? 'text' : 'filled'}
              text={t('uploadExistingPolicy')}
              trackingId={`ri-button-nav-open-tpi-upload-get-started-no-requirement-${offer}`}
            />
          )}
          {uploadEnabled && !isSelling && (
            <Button
              type="text"
              text={t('skip')}
              trackingId="ri-button-nav-skip-get-started-no-requirement-not-allowed"
              onPress={() => router.back()}
            />
          )}
        </>
      }
      isSelling={isSelling}
    />
  );
}

const purchase = '/renters-insurance/buy' as Href;
const upload = '/renters-insurance/upload' as Href;

import { Button, PortalSnackbar, SNACKBAR_DURATION } from 'design-system';
import { Link } from 'expo-router';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { graphql } from '@/shared/api/graphql';
import { useReturnParameter } from '@/shared/navigation/use-return-parameter';
import { useHomeAnswer } from '@/shared/session/use-home-answer';

const moveOutLinkQuery = graphql(`
  query moveOutLink($residencyId: ID!) {
    moveOutEligibilitySettings(residencyId: $residencyId) {
      __typename
      ... on MoveOutEligibilitySettings {
        id
        onlineNoticeToVacateAllowed
      }
      ... on Problem {
        message
      }
    }
  }
`);

/** The way to the move-out request, and the word that one was sent. */
export function MoveOutLink() {
  const { t } = useTranslation('contact', { keyPrefix: 'moveOut' });
  const { data } = useHomeAnswer(moveOutLinkQuery, { orThrow: false });
  const [isConfirming, setIsConfirming] = useState(false);
  useReturnParameter('moveOutRequestComplete', () => setIsConfirming(true), 'true');
  return (
    <>
      {data?.moveOutEligibilitySettings.onlineNoticeToVacateAllowed && (
        <Link href="/contact/move-out" asChild>
          <Button type="outlined" text={t('title')} trackingId="move-out-request-button" />
        </Link>
      )}
      <PortalSnackbar
        visible={isConfirming}
        text={t('success')}
        duration={SNACKBAR_DURATION.medium}
        onDismiss={() => setIsConfirming(false)}
      />
    </>
  );
}

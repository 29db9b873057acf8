import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import {
  ListItemGroup,
  ListItemIconButton,
  ListItemV2,
  PortalSnackbar,
  SNACKBAR_DURATION,
} from 'design-system';
import { Constants } from '@/shared/configuration/constants';
import { getSupportId } from '@/shared/platform/device';
import { useBaseUrl, useUserInfo } from '@/shared/session/session-hooks';

/** What support asks for: which app this is, and which phone. */
export function AppMetadata({ rowStyle }: { rowStyle?: StyleProp<ViewStyle> }) {
  const { t } = useTranslation('common', { keyPrefix: 'aboutApp' });
  const baseUrl = useBaseUrl();
  const user = useUserInfo();
  const supportId = getSupportId();
  // Counts the copies, so that each one gets a message of its own; 0: none is shown.
  const [shownCopy, setShownCopy] = useState(0);

  const copy = async (id: string) => {
    await setStringAsync(id);
    setShownCopy((shown) => shown + 1);
  };

  return (
    <>
      <ListItemGroup>
        <ListItemV2
          title={t('version')}
          body={Constants.VERSION_NUMBER}
          trackingId="version"
          style={rowStyle}
        />
        {Constants.BUILD_NUMBER !== '' && (
          <ListItemV2
            title={t('buildNumber')}
            body={Constants.BUILD_NUMBER}
            trackingId="build-number"
            style={rowStyle}
          />
        )}
        {baseUrl !== Constants.PROD_BASE_URL && (
          <ListItemV2
            title={t('backendUrl')}
            body={baseUrl}
            trackingId="backend-url"
            style={rowStyle}
          />
        )}
        {Constants.APP_REVISION !== 'UNKNOWN_CLIENT_REVISION' && (
          <ListItemV2
            title={t('revision')}
            body={Constants.APP_REVISION.slice(0, 8)}
            trackingId="revision"
            style={rowStyle}
          />
        )}
        {user && isStaff(user.email) && (
          <IdRow
            title={t('userId')}
            id={user.userId}
            trackingId="userId"
            style={rowStyle}
            onCopy={copy}
            copyButton={{ 'aria-label': t('copyUserId'), trackingId: 'copy-user-id-button' }}
          />
        )}
        {Boolean(supportId) && (
          <IdRow
            title={t('supportId')}
            id={supportId}
            trackingId="supportId"
            style={rowStyle}
            onCopy={copy}
            copyButton={{ 'aria-label': t('copySupportId'), trackingId: 'copy-support-id-button' }}
          />
        )}
      </ListItemGroup>
      <PortalSnackbar
        key={shownCopy}
        visible={shownCopy > 0}
        text={t('idCopied')}
        duration={SNACKBAR_DURATION.short}
        onDismiss={() => setShownCopy(0)}
      />
    </>
  );
}

/** Every address contains an empty domain, and then nobody is staff. */
const isStaff = (email = '') =>
  Constants.STAFF_EMAIL_DOMAIN !== '' && email.includes(Constants.STAFF_EMAIL_DOMAIN);

type IdRowProps = {
  title: string;
  id: string;
  trackingId: string;
  style?: StyleProp<ViewStyle>;
  onCopy: (id: string) => void;
  copyButton: { 'aria-label': string; trackingId: string };
};

/** A press anywhere on the row copies the id. */
const IdRow = ({ title, id, trackingId, style, onCopy, copyButton }: IdRowProps) => (
  <ListItemV2
    title={title}
    body={id}
    role="link"
    trackingId={trackingId}
    style={style}
    onPress={() => onCopy(id)}
    trailingElement={(slot) => (
      <ListItemIconButton
        {...slot}
        {...copyButton}
        icon="content-copy"
        onPress={() => onCopy(id)}
      />
    )}
  />
);

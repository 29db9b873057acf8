import { useTranslation } from 'react-i18next';
import { Button } from 'design-system';
import { FullScreenSplashPage } from '@/shared/page/full-screen-splash-page';
import { ResideskAppIcon } from '@/shared/page/residesk-app-icon';
import { reloadAtHome } from '@/shared/platform/reload';
import { logout } from '@/shared/session/logout';
import type { ErrorScreenKind } from './portal-steps';

/** Stands in place of the portal, with the ways on. */
export function GenericError({ kind }: { kind: ErrorScreenKind }) {
  const { t } = useTranslation('residesk', { keyPrefix: 'genericErrors.fullscreenErrors' });
  return (
    <FullScreenSplashPage
      image={<ResideskAppIcon />}
      title={t(`${kind}.title`)}
      subtitle={t(`${kind}.message`)}
    >
      <Button trackingId="generic-error-home" onPress={reloadAtHome} text={t('buttons.home')} />
      <Button
        type="outlined"
        trackingId="generic-error-logout"
        onPress={() => logout()}
        text={t('buttons.logout')}
      />
    </FullScreenSplashPage>
  );
}

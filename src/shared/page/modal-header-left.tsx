import { Button, IconButton } from 'design-system';
import { useTranslation } from 'react-i18next';
import { View, type ViewProps } from 'react-native';
import type { PageHeaderConfig } from './page-header-config';
import { styleSheet } from './page-styles';
import { useDismiss } from './use-dismiss';

export type ModalHeaderLeftProps = Pick<
  PageHeaderConfig,
  'dismissType' | 'dismissText' | 'onDismiss' | 'fallbackDismissRoute' | 'forceDismissRoute'
> &
  Pick<ViewProps, 'onLayout'> & { isLandscapeLayout?: boolean };

/** Leaves a modal page. */
export const ModalHeaderLeft = ({
  dismissType = 'button',
  dismissText,
  onDismiss,
  fallbackDismissRoute,
  forceDismissRoute,
  onLayout,
}: ModalHeaderLeftProps) => {
  const { t } = useTranslation('common');
  const leave = useDismiss({ fallbackDismissRoute, forceDismissRoute });
  const dismiss = onDismiss ?? leave;
  const text = dismissText ?? t('cancel');

  return (
    <View style={styleSheet.modalHeader} onLayout={onLayout}>
      {dismissType === 'icon' || dismissType === 'backIcon' ? (
        <IconButton
          icon={dismissType === 'icon' ? 'close' : 'arrow-left'}
          aria-label={text}
          trackingId="close-modal-icon"
          onPress={dismiss}
        />
      ) : (
        <Button type="text" text={text} trackingId="close-modal-button" onPress={dismiss} />
      )}
    </View>
  );
};

/** The arrow of an ordinary page's header. */
export const BackControl = () => {
  const { t } = useTranslation('common');
  return <ModalHeaderLeft dismissType="backIcon" dismissText={t('back')} />;
};

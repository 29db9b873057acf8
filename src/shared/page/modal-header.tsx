import { useLatestElement, useScreenOptions } from 'design-system';
import { useMemo } from 'react';
import { View } from 'react-native';
import { hasOwnDismissControl } from './dismiss-rules';
import { ModalHeaderLeft, type ModalHeaderLeftProps } from './modal-header-left';
import type { PageHeaderConfig } from './page-header-config';
import { styleSheet } from './page-styles';
import { usePageHeaderOptions } from './use-page-header-options';

export type ModalHeaderProps = ModalHeaderLeftProps &
  Pick<PageHeaderConfig, 'title' | 'HeaderRight' | 'installTitle' | 'showHeader'>;

/** Declares the stack header of a modal page; it draws nothing in the page. */
export const ModalHeader = ({
  title,
  HeaderRight,
  installTitle,
  showHeader = true,
  ...dismissal
}: ModalHeaderProps) => {
  const { dismissType = 'button', forceDismissRoute } = dismissal;
  const left = useLatestElement(<ModalHeaderLeft {...dismissal} />);
  const right = useLatestElement(<View style={styleSheet.modalHeader}>{HeaderRight}</View>);
  const options = usePageHeaderOptions({
    title,
    showHeader,
    installTitle,
    isModal: true,
    headerRight: HeaderRight ? right : undefined,
  });
  const hasLeft = hasOwnDismissControl(dismissType, forceDismissRoute !== undefined);

  useScreenOptions(
    'frame',
    useMemo(() => ({ ...options, ...(hasLeft && { headerLeft: left }) }), [options, hasLeft, left]),
  );
  return null;
};

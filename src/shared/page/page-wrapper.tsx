import { View, type ViewProps } from 'react-native';
import { styleSheet } from './page-styles';

export type PageWrapperProps = ViewProps & {
  isModal?: boolean;
  /** Changes nothing on a phone. */
  disableRouterModals?: boolean;
};

export const PageWrapper = ({
  isModal = false,
  disableRouterModals: _disableRouterModals,
  style,
  ...viewProps
}: PageWrapperProps) => (
  <View
    role="main"
    {...viewProps}
    style={[styleSheet.wrapper, isModal && styleSheet.modalContainer, style]}
  />
);

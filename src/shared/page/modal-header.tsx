import { useLatestElement, useScreenOptions } from 'design-system';
import { useMemo, useState } from 'react';
import { useWindowDimensions, View, type LayoutChangeEvent } from 'react-native';
import { hasOwnDismissControl } from './dismiss-rules';
import { ModalHeaderLeft, type ModalHeaderLeftProps } from './modal-header-left';
import type { PageHeaderConfig } from './page-header-config';
import { styleSheet } from './page-styles';
import { usePageHeaderOptions } from './use-page-header-options';

/** Beside these the title has room by itself. */
const ICON_BUTTON_WIDTH = 48;

type ModalHeaderProps = ModalHeaderLeftProps &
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
  const { measure, titleStyle } = useTitleRoom();
  const left = useLatestElement(<ModalHeaderLeft {...dismissal} onLayout={measure} />);
  const right = useLatestElement(
    <View style={styleSheet.modalHeader} onLayout={measure}>
      {HeaderRight}
    </View>,
  );
  const options = usePageHeaderOptions({
    title,
    showHeader,
    installTitle,
    isModal: true,
    headerRight: HeaderRight ? right : undefined,
    headerTitleContainerStyle: titleStyle,
  });
  const hasLeft = hasOwnDismissControl(dismissType, forceDismissRoute !== undefined);

  useScreenOptions(
    'frame',
    useMemo(() => ({ ...options, ...(hasLeft && { headerLeft: left }) }), [options, hasLeft, left]),
  );
  return null;
};

/** The stack centres the title and would draw it under a word beside it: "Save" is longer elsewhere. */
function useTitleRoom() {
  const { width } = useWindowDimensions();
  const [controlWidth, setControlWidth] = useState(0);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setControlWidth((widest) => Math.max(widest, layout.width));
  const isWide = controlWidth > ICON_BUTTON_WIDTH;
  return { measure, titleStyle: isWide && { maxWidth: width - 2 * controlWidth } };
}

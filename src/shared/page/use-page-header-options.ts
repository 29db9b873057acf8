import {
  HeaderTitle,
  isWeb,
  useDefaultHeaderOptions,
  useLatestElement,
  useResponsiveLayout,
} from 'design-system';
import type { NativeStackNavigationOptions } from 'expo-router';
import { HeaderBackContext } from 'expo-router/react-navigation';
import { createElement, use, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useUnistyles } from 'react-native-unistyles';
import { BackControl } from './modal-header-left';
import type { PageHeaderConfig } from './page-header-config';

const LONGEST_BACK_TITLE = 14;

type PageHeaderOptionsInput = Pick<
  PageHeaderConfig,
  'showHeader' | 'withTabs' | 'installTitle' | 'headerTitleTextProps' | 'headerTitleContainerStyle'
> & {
  title?: string;
  isModal?: boolean;
  /** It can be left even when it is the first page, opened by its address. Modal pages always can. */
  hasWayOut?: boolean;
  headerRight?: NativeStackNavigationOptions['headerRight'];
};

/** The options of a page's stack header. The record changes only with what is in it. */
export const usePageHeaderOptions = ({
  title = '',
  showHeader = false,
  headerRight,
  isModal = false,
  hasWayOut = isModal,
  withTabs = false,
  installTitle = true,
  headerTitleTextProps,
  headerTitleContainerStyle,
}: PageHeaderOptionsInput): NativeStackNavigationOptions => {
  const { t } = useTranslation('common');
  const { colors } = useUnistyles().theme;
  const { isLandscapeLayout } = useResponsiveLayout();
  const { defaultHeaderOptions, scrollHeaderOptions } = useDefaultHeaderOptions();

  const headerTitle = useLatestElement(
    createElement(HeaderTitle, {
      title,
      animateHeaderTitle: false,
      isLandscapeLayout,
      headerTitleTextProps,
      headerTitleContainerStyle,
    }),
  );

  // Android draws only the arrow.
  const back = use(HeaderBackContext);
  const previousTitle = back ? back.title : t('back');
  const headerBackTitle =
    previousTitle && previousTitle.length > LONGEST_BACK_TITLE ? t('back') : previousTitle;

  // A browser's own back control is read aloud with the name of its route, so the app's own stands there.
  const hasOwnBack = back ? isWeb : hasWayOut;
  const headerLeft = useLatestElement(createElement(BackControl));

  return useMemo(
    () => ({
      // A page above a modal one names it on its way back.
      ...(installTitle && { headerTitle, ...(isModal && { title }) }),
      ...defaultHeaderOptions,
      ...(!showHeader && scrollHeaderOptions),
      // A see-through header would show the stack's background, which doesn't follow the theme.
      ...((withTabs || !showHeader) && { headerStyle: { backgroundColor: colors.surface } }),
      headerBackTitle,
      ...(hasOwnBack && { headerLeft }),
      ...(headerRight && { headerRight }),
      headerTitleAlign: isLandscapeLayout && !isModal ? 'left' : 'center',
    }),
    [
      installTitle,
      isModal,
      title,
      headerTitle,
      defaultHeaderOptions,
      showHeader,
      scrollHeaderOptions,
      withTabs,
      colors,
      headerBackTitle,
      hasOwnBack,
      headerLeft,
      headerRight,
      isLandscapeLayout,
    ],
  );
};

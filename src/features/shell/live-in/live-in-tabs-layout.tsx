import { useTranslation } from 'react-i18next';
import { Pressable, type PressableProps } from 'react-native';
import {
  createResponsiveTabNavigator,
  NavigationBar,
  NavigationBarLayouts,
  TabBarIcon,
  useResponsiveLayout,
  withTracking,
} from 'design-system';
import { HearthlaneNavigationLogo } from './hearthlane-navigation-logo';
import { ScreenWrapper } from './screen-wrapper';

const { Navigator, Screen } = createResponsiveTabNavigator();

const NavBarButton = withTracking<PressableProps>(Pressable, {
  componentName: 'NavBarButton',
  propsToTrack: { content: 'aria-label', isSelected: 'aria-selected' },
});

/** A tab's button has to stay the same component, or it would lose focus whenever the bar draws. */
const trackedButton = (trackingId: string) => (props: PressableProps) => (
  <NavBarButton {...props} trackingId={trackingId} />
);

const tabs = [
  {
    route: '(home)',
    title: 'navigation.home',
    icon: 'home',
    unfocusedIcon: 'home-outline',
    button: trackedButton('bottom-nav-home'),
  },
  {
    route: 'contact',
    title: 'navigation.contact',
    icon: 'message',
    unfocusedIcon: 'message-outline',
    button: trackedButton('bottom-nav-contact'),
  },
  {
    route: 'account',
    title: 'navigation.account',
    icon: 'account-circle',
    unfocusedIcon: 'account-circle-outline',
    button: trackedButton('bottom-nav-account'),
  },
] as const;

/** The tabs "Home", "Contact" and "Me", with their bar below the pages or beside them. */
export function LiveInTabsLayout() {
  const { t } = useTranslation('common');
  const { isLandscapeLayout, isSidebarCollasped } = useResponsiveLayout();
  const wideLayout = isSidebarCollasped
    ? NavigationBarLayouts.collapsed
    : NavigationBarLayouts.landscape;
  const layout = isLandscapeLayout ? wideLayout : NavigationBarLayouts.portrait;
  return (
    <Navigator
      screenOptions={{ headerShown: false }}
      ScreenWrapper={ScreenWrapper}
      tabBar={(bar) => (
        <NavigationBar {...bar} layout={layout} logo={<HearthlaneNavigationLogo />} />
      )}
    >
      {tabs.map(({ route, title, icon, unfocusedIcon, button }) => (
        <Screen
          key={route}
          name={route}
          options={{
            title: t(title),
            tabBarButton: button,
            tabBarIcon: (props: { focused: boolean; color: string; size: number }) => (
              <TabBarIcon
                {...props}
                icon={icon}
                unfocusedIcon={unfocusedIcon}
                shouldAnimate={layout !== NavigationBarLayouts.landscape}
              />
            ),
          }}
        />
      ))}
    </Navigator>
  );
}

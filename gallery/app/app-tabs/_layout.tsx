/*
 * Shows the responsive navigation bar around two tabs, Home and Contact. The layout follows the
 * screen: portrait has one form, landscape has a wide and a collapsed one.
 */
import {
  createResponsiveTabNavigator,
  Icon,
  NavigationBar,
  NavigationBarLayouts,
  TabBarIcon,
  useResponsiveLayout,
} from 'design-system';

/**
 * Made once, outside the component: made inside, they would be new component types on each render,
 * and the tabs would lose their state.
 */
const { Navigator, Screen } = createResponsiveTabNavigator();

export default function AppTabs() {
  const { isLandscapeLayout, isSidebarCollasped } = useResponsiveLayout();
  // Counts only in landscape; in portrait the collapsed flag has no effect.
  const wideLayout = isSidebarCollasped
    ? NavigationBarLayouts.collapsed
    : NavigationBarLayouts.landscape;
  return (
    <Navigator
      tabBar={(props) => (
        <NavigationBar
          {...props}
          layout={isLandscapeLayout ? wideLayout : NavigationBarLayouts.portrait}
          logo={<Icon name="home-heart" size={48} color="primary" />}
        />
      )}
    >
      <Screen
        name="home"
        options={{
          title: 'Home',
          tabBarIcon: (icon) => (
            <TabBarIcon {...icon} icon="home" unfocusedIcon="home-outline" shouldAnimate />
          ),
        }}
      />
      <Screen
        name="contact"
        options={{
          title: 'Contact',
          tabBarIcon: (icon) => (
            <TabBarIcon {...icon} icon="message" unfocusedIcon="message-outline" shouldAnimate />
          ),
        }}
      />
    </Navigator>
  );
}

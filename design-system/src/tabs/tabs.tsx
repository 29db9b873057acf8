import type { ComponentType, ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';

import { Divider } from '../feedback/divider';
import type { TabBarProps } from '../navigation/tab-bar-props';
import { TabItem } from './tab-item';
import { TabButton, type TabItemButtonProps } from './tab-button';

type TabsProps = Omit<TabBarProps, 'insets'> & {
  insets?: TabBarProps['insets'];
  tabBarButton?: ComponentType<TabItemButtonProps>;
  containerStyle?: StyleProp<ViewStyle>;
  tabContainerStyle?: StyleProp<ViewStyle>;
};

/** The tab bar above tabbed pages: the `tabBar` of a top-tab navigator. */
export function Tabs({
  state,
  descriptors,
  navigation,
  tabBarButton = TabButton,
  containerStyle,
  tabContainerStyle,
}: TabsProps): ReactNode {
  return (
    <View style={[styles.container, containerStyle]}>
      <View role="tablist" style={[styles.tabs, tabContainerStyle]}>
        {state.routes.map((route, index) => (
          <TabItem
            key={route.key}
            {...{ route, index, descriptors, navigation, tabBarButton }}
            stateIndex={state.index}
          />
        ))}
      </View>
      <Divider style={styles.divider} />
    </View>
  );
}

const styles = StyleSheet.create((theme) => ({
  container: { width: '100%', backgroundColor: theme.colors.surface },
  tabs: {
    flexDirection: 'row',
    width: '100%',
    paddingHorizontal: { xxs: theme.spacing.none, sm: theme.spacing.md },
  },
  divider: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    backgroundColor: theme.colors.containerHighest,
    zIndex: -1,
  },
}));

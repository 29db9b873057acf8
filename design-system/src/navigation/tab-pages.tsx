import { StyleSheet } from 'react-native';
import { Screen, ScreenContainer } from 'react-native-screens';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TabNavigatorProps } from './create-tab-navigator';
import type { TabBarProps } from './tab-bar-props';

type Navigator = Pick<TabNavigatorProps<object>, 'state' | 'descriptors' | 'actions' | 'emitter'>;

/** The pages of all tabs that were opened, the current one in front. */
export function TabPages({ state, descriptors }: Pick<Navigator, 'state' | 'descriptors'>) {
  return (
    <ScreenContainer hasTwoStates style={styles.pages}>
      {state.routes.map((route, index) =>
        // The router names a tab that was never opened by its route alone.
        route.key === route.name ? null : (
          <Screen
            key={route.key}
            enabled
            activityState={index === state.index ? 2 : 0}
            style={StyleSheet.absoluteFill}
          >
            {descriptors[route.key]?.render()}
          </Screen>
        ),
      )}
    </ScreenContainer>
  );
}

export function useTabBarProps({ state, descriptors, actions, emitter }: Navigator): TabBarProps {
  const insets = useSafeAreaInsets();
  return {
    state,
    descriptors,
    navigation: { navigate: actions.navigate, emit: (event) => emitter.emit(event) },
    insets,
  };
}

const styles = StyleSheet.create({ pages: { flex: 1, overflow: 'hidden' } });

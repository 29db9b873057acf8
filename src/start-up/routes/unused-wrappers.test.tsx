import { render } from '@testing-library/react-native';
import { ZoomTransitionTargetContextProvider } from 'expo-router/build/link/zoom/zoom-transition-context-providers';
import { NavigationActivityProvider } from 'expo-router/build/views/NavigationActivityContext';
import { RouteActivity } from 'expo-router/build/views/NavigationAwareActivity';
import { Text } from 'react-native';
import DelayedFreeze from 'react-native-screens/src/components/helpers/DelayedFreeze';

test('what is left out around each screen would draw nothing', async () => {
  const page = <Text>Payments</Text>;
  const wrapped = await render(
    <DelayedFreeze freeze={false}>
      <NavigationActivityProvider activityThreshold={undefined} activityDisabled={false}>
        <ZoomTransitionTargetContextProvider route={{}}>
          <RouteActivity type="route">{page}</RouteActivity>
        </ZoomTransitionTargetContextProvider>
      </NavigationActivityProvider>
    </DelayedFreeze>,
  );
  expect(wrapped.toJSON()).toEqual((await render(page)).toJSON());
});

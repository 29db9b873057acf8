import { renderHook } from '@testing-library/react-native';
import { RoutingQueueApiContext } from 'expo-router/build/global-state/routingQueueContext';
import { NavigationStateContext } from 'expo-router/build/react-navigation/core/NavigationStateContext';
import { StackRouter } from 'expo-router/react-navigation';
import type { ComponentProps, ReactNode } from 'react';
import { useEnqueueRoutingIntent } from './routing-queue';

type Queue = ComponentProps<typeof RoutingQueueApiContext>['value'];
type State = ComponentProps<typeof NavigationStateContext>['value'];

const names = (...routeNames: string[]) => ({
  type: 'ACTION' as const,
  payload: { action: { type: 'ROUTE_NAMES_CHANGED', payload: { routeNames } } },
});
const goBack = { type: 'ACTION' as const, payload: { action: { type: 'GO_BACK' } } };

test('only names that change nothing which is open wait until the app is idle', async () => {
  jest.useFakeTimers();
  const enqueue = jest.fn();
  const Around = ({ children }: { children: ReactNode }) => (
    <RoutingQueueApiContext value={{ enqueue } as unknown as Queue}>
      <NavigationStateContext value={{ state: { routes: [{ name: 'home' }] } } as State}>
        {children}
      </NavigationStateContext>
    </RoutingQueueApiContext>
  );
  const { result, rerender } = await renderHook(useEnqueueRoutingIntent, { wrapper: Around });
  // With another function the router would make each screen another `navigation`.
  const first = result.current;
  await rerender(undefined);
  expect(result.current).toBe(first);

  result.current(names('contact', 'home'));
  expect(enqueue).not.toHaveBeenCalled();
  result.current(goBack);
  result.current(names('sign-in'));
  expect(enqueue.mock.calls).toEqual([[goBack], [names('sign-in')]]);
  jest.runAllTimers();
  expect(enqueue).toHaveBeenLastCalledWith(names('contact', 'home'));
});

test('the library tells names by the same action', () => {
  const routes = [{ key: 'home-1', name: 'home' }];
  const stack = { key: 'stack-1', type: 'stack', index: 0, routeNames: ['home'], routes };
  const { action } = names('contact', 'home').payload;
  const options = { routeNames: [], routeGetIdList: {} };
  const told = StackRouter({}).getStateForAction(stack as never, action as never, options);
  expect(told).toMatchObject({ state: { routeNames: ['contact', 'home'] } });
});

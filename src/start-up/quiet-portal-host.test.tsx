import type * as PortalLibrary from '@gorhom/portal';
import { usePortalState } from '@gorhom/portal/src/hooks/usePortalState';
import { render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { usePortal } from './quiet-portal-host';

// As the phone's bundle has it.
const { Portal, PortalProvider } = jest.requireActual<typeof PortalLibrary>('@gorhom/portal/src');
const onRender = jest.fn();

function Host() {
  const { registerHost } = usePortal('notes');
  useEffect(registerHost, [registerHost]);
  onRender();
  return usePortalState('notes').map(({ node }) => node);
}

test('a host draws what comes to it, and nothing is drawn again for a host alone', async () => {
  const note = (
    <Portal key="note" hostName="notes">
      <Text>Saved</Text>
    </Portal>
  );
  const page = (isSaved: boolean) => (
    <PortalProvider shouldAddRootHost={false}>
      {[<Host key="host" />, isSaved && note]}
    </PortalProvider>
  );
  const { rerender } = await render(page(false));
  expect(onRender).toHaveBeenCalledTimes(1);
  await rerender(page(true));
  expect(screen.getByText('Saved')).toBeOnTheScreen();
});

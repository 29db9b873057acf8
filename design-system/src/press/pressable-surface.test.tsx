import { render, screen } from '@testing-library/react-native';
import { PressableSurface } from './pressable-surface';

it('has no address to follow while it is disabled', async () => {
  await render(
    <>
      <PressableSurface role="link" href="/pay" testID="open" />
      <PressableSurface role="link" href="/pay" testID="locked" isDisabled />
    </>,
  );
  expect(screen.getByTestId('open').props.href).toBe('/pay');
  expect(screen.getByTestId('locked').props.href).toBeUndefined();
});

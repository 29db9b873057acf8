import { render, screen } from '@testing-library/react-native';
import { AlertBanner } from './feedback/alert-banner';
import { Text } from './text';

it('a phone reads out what appears as an alert, a status or live text', async () => {
  await render(
    <>
      <AlertBanner testID="banner" text="Not saved" />
      <Text role="alert">Failed</Text>
      <Text role="status">Checking</Text>
      <Text aria-live="polite">Wrong date</Text>
      <Text>Rent</Text>
    </>,
  );
  // A `View` translates it for the phone, a `Text` doesn't.
  expect(screen.getByTestId('banner').props['aria-live']).toBe('assertive');
  const howLoud = (element: { props: Record<string, unknown> }) =>
    element.props.accessibilityLiveRegion;
  expect(howLoud(screen.getByText('Failed'))).toBe('assertive');
  expect(howLoud(screen.getByText('Checking'))).toBe('polite');
  expect(howLoud(screen.getByText('Wrong date'))).toBe('polite');
  expect(howLoud(screen.getByText('Rent'))).toBeUndefined();
});

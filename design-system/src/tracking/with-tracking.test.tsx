import { fireEvent, render, screen } from '@testing-library/react-native';
import i18next from 'i18next';
import { useState, type ReactNode } from 'react';
import { initReactI18next } from 'react-i18next';
import { Pressable } from 'react-native';
import { Button } from '../buttons/button';
import { resources } from '../texts/resources';
import { OutlinedTextField } from '../text-field/outlined-text-field';
import { useTracking, type TrackingData, type TrackingRecord } from './use-tracking';
import { withTracking } from './with-tracking';

beforeAll(() => i18next.use(initReactI18next).init({ resources, lng: 'en' }));

const renderTracked = async (children: ReactNode) => {
  const records: TrackingRecord[] = [];
  const Root = ({ children: app }: { children: ReactNode }) => {
    const { Track } = useTracking({ pathname: '/home' }, { dispatch: (r) => records.push(r) });
    return <Track>{app}</Track>;
  };
  await render(<Root>{children}</Root>);
  return records;
};

const Scope = ({ data, children }: { data: TrackingData; children: ReactNode }) => {
  const { Track } = useTracking(data);
  return <Track>{children}</Track>;
};

it('reports a press once, with the data that the scopes around it have at that moment', async () => {
  const Flow = () => {
    const [step, setStep] = useState('quote');
    return (
      <Scope data={{ virtualPathname: step }}>
        <Button text="Next" trackingId="next" onPress={() => setStep('payment')} />
      </Scope>
    );
  };
  const records = await renderTracked(<Flow />);
  expect(records).toEqual([]);

  await fireEvent.press(screen.getByText('Next'));
  await fireEvent.press(screen.getByText('Next'));
  const press = { action: 'press', trackingId: 'next', componentName: 'Button', pathname: '/home' };
  expect(records).toEqual([
    { ...press, virtualPathname: 'quote' },
    { ...press, virtualPathname: 'payment' },
  ]);
});

it('never lets typed text into an event', async () => {
  const secret = '123-45-6789';
  const onChangeText = jest.fn();
  const onBlur = jest.fn();
  const records = await renderTracked(
    <OutlinedTextField
      label="Account number"
      trackingId="account"
      isInvalid
      value={secret}
      onChangeText={onChangeText}
      onBlur={onBlur}
    />,
  );
  const field = screen.getByLabelText('Account number');
  await fireEvent.changeText(field, `${secret}0`);
  await fireEvent(field, 'blur', { nativeEvent: { text: secret } });

  expect(onChangeText).toHaveBeenCalledWith(`${secret}0`);
  expect(onBlur).toHaveBeenCalledTimes(1);
  expect(records).toEqual([expect.objectContaining({ action: 'edit', isInvalid: true })]);
  expect(JSON.stringify(records)).not.toContain(secret);
});

it('takes the press that the router hands over under either name as one', async () => {
  const Tab = withTracking(Pressable, {
    componentName: 'TabItem',
    propsToTrack: { isSelected: 'aria-selected' },
    handlersToTrack: { onPress: 'press', onClick: 'press' },
  });
  const open = jest.fn();
  const records = await renderTracked(
    <>
      <Tab testID="tab" aria-selected onPress={open} />
      <Button text="Pay" onClick={open} />
      <Button text="Skip" onClick={open} onPress={open} />
    </>,
  );
  await fireEvent.press(screen.getByTestId('tab'));
  await fireEvent.press(screen.getByText('Pay'));
  await fireEvent.press(screen.getByText('Skip'));
  expect(open).toHaveBeenCalledTimes(4);
  expect(records.map(({ componentName, isSelected }) => [componentName, isSelected])).toEqual([
    ['TabItem', true],
    ['Button', undefined],
    ['Button', undefined],
  ]);
});

it('runs the handler though the report fails, and without any scope', async () => {
  const Broken = ({ children }: { children: ReactNode }) => {
    const { Track } = useTracking(undefined, {
      dispatch: () => {
        throw new Error('offline');
      },
    });
    return <Track>{children}</Track>;
  };
  const onPress = jest.fn();
  await render(
    <>
      <Broken>
        <Button text="Retry" onPress={onPress} />
      </Broken>
      <Button text="Update" onPress={onPress} />
    </>,
  );
  await fireEvent.press(screen.getByText('Retry'));
  await fireEvent.press(screen.getByText('Update'));
  expect(onPress).toHaveBeenCalledTimes(2);
});

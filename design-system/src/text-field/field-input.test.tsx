import { fireEvent, render, screen } from '@testing-library/react-native';
import i18next from 'i18next';
import { initReactI18next } from 'react-i18next';
import { resources } from '../texts/resources';
import type { OutlinedFieldProps } from './field-props';
import { OutlinedTextField } from './outlined-text-field';
import { TextFieldDelete } from './text-field-delete';

beforeAll(() => i18next.use(initReactI18next).init({ resources, lng: 'en' }));

it.each<[OutlinedFieldProps, string]>([
  [{ label: 'City' }, 'City'],
  [{ label: 'City', isRequired: true }, 'City (required)'],
  [{ label: 'City', supportingText: ' ' }, 'City'],
  [{ label: 'City', supportingText: 'Enter a city' }, 'City, description: Enter a city'],
  [
    { label: 'City', supportingText: 'Enter a city', isRequired: true },
    'City (required), description: Enter a city',
  ],
  [{ label: 'City', 'aria-label': 'Where you live' }, 'Where you live'],
])('%j is announced as "%s"', async (props, name) => {
  await render(<OutlinedTextField {...props} testID="field" isInvalid />);
  const input = screen.getByLabelText(name);
  expect(input.props.accessibilityHint).toBe('invalid data');
});

it('is named by its label once it is filled: the text hides the name that a field has itself', async () => {
  await render(<OutlinedTextField label="City" isRequired value="Portland" />);
  const { accessibilityLabelledBy } = screen.getByDisplayValue('Portland').props;
  const label = screen.getByText('City', { includeHiddenElements: true });
  expect(accessibilityLabelledBy).toBe(label.props.id);
  expect(accessibilityLabelledBy).toBeTruthy();
});

it('can be emptied only while it holds text', async () => {
  const onChangeText = jest.fn();
  await render(
    <>
      <TextFieldDelete label="Address" value="https://example.com" onChangeText={onChangeText} />
      <TextFieldDelete label="Empty" value="" onChangeText={onChangeText} />
    </>,
  );
  await fireEvent.press(screen.getByLabelText('clear input'));
  expect(onChangeText.mock.calls).toEqual([['']]);
});

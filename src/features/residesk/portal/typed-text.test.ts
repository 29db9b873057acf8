import { runInNewContext } from 'node:vm';
import { tellTyping } from './typed-text';

it('tells of what was typed before the page had loaded', () => {
  const told: string[] = [];
  const fields = [
    { value: 'The tap drips', defaultValue: '' },
    { value: 'Kitchen', defaultValue: 'Kitchen' },
  ];
  const hear: Record<string, (event: object) => void> = {};
  runInNewContext(tellTyping, {
    document: { querySelectorAll: () => fields },
    addEventListener: (name: string, listener: () => void) => (hear[name] = listener),
    ReactNativeWebView: { postMessage: (text: string) => told.push(text) },
  });
  fields[0]!.value = '';
  hear.input?.({ target: fields[0] });
  expect(told).toEqual(['hearthlane-typed:true', 'hearthlane-typed:false']);
});

import { canopyConnect } from './canopy-connect';
import { measureOne } from './measure-one';
import { readMessage, type Meaning, type WidgetBridgeMessage } from './partner';

const pull = { pull_id: 'pull-1', metadata: { connection_uuid: 'made-with' } };
const action = (name: string, more?: object) => ({
  eventType: 'userAction',
  data: { action: name, ...more },
});
const event = (type: string, more?: object) => ({
  event: { connection_id: 'own', type, ...more },
});

const said: [WidgetBridgeMessage, Meaning][] = [
  [{ eventType: 'load' }, event('LOAD')],
  [{ eventType: 'sectionViewed', data: { section: 'Insurers' } }, event('Insurers')],
  [
    { eventType: 'authenticationSuccess', data: { pull } },
    {
      confirmation: {
        connectionId: 'made-with',
        latestPullId: 'pull-1',
        eventType: 'AUTHENTICATION_SUCCESS',
      },
    },
  ],
  [action('INSURER_SELECTED'), event('INSURER_SELECTED', { data: null })],
  [
    action('DOCUMENTS_SUBMITTED', { pull, data: { pages: 2 } }),
    {
      ...event('DOCUMENTS_SUBMITTED', { pull_id: 'pull-1', data: '{"pages":2}' }),
      confirmation: { connectionId: 'own', latestPullId: 'pull-1' },
    },
  ],
  [action('DOCUMENTS_SUBMITTED'), event('DOCUMENTS_SUBMITTED', { data: null })],
  [action('toString'), {}],
  [{ eventType: 'error', error: 'Closed' }, {}],
];

test.each(said)('Canopy Connect says %j', (message, meaning) => {
  expect(canopyConnect.interpret(message, 'own')).toEqual(meaning);
});

const told = (type: string, data: string | null) => ({
  event: { connection_uuid: 'own', type, data },
});

test.each<[WidgetBridgeMessage, Meaning]>([
  [{ eventType: 'load' }, told('load', null)],
  [
    { eventType: 'consentStatusChanged', data: { isGiven: true } },
    told('consentStatusChanged', '{"isGiven":true}'),
  ],
  [{ eventType: 'error', error: 'Closed' }, told('error', '"Closed"')],
  [
    { eventType: 'itemsCreated', data: { name: 'Maya Okafor' } },
    { confirmation: { connectionId: 'own', eventType: 'itemsCreated' } },
  ],
  [{ eventType: 'somethingNew' }, {}],
])('MeasureOne says %j', (message, meaning) => {
  expect(measureOne.interpret(message, 'own')).toEqual(meaning);
});

test('an error about a message quotes nothing of it', () => {
  const read = (text: string) => canopyConnect.interpret(readMessage(text), 'own');
  for (const text of ['Maya Okafor', '{"eventType":"userAction","name":"Maya Okafor"}']) {
    expect(() => read(text)).toThrow(
      expect.not.objectContaining({ message: expect.stringContaining('Maya') }),
    );
  }
});

import { screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { initializeLocalization } from '@/shared/localization/i18n';
import { texts } from '@/start-up/texts';
import { MaintenanceRequestListItem } from './maintenance-request-list-item';

beforeAll(() => initializeLocalization(texts));

const list = { homePageV2: true, inApplet: false };
const applet = { homePageV2: true, inApplet: true };
const olderList = { homePageV2: false, inApplet: false };
const olderApplet = { homePageV2: false, inApplet: true };

test.each([
  ['Set to Waiting', list, ['Submitted', 'Drip', 'Soon.', 'Set to Waiting', '2']],
  ['Cancelation Pending', applet, ['Canceled', 'Drip', 'Soon.', 'Cancelation Pending', '2']],
  ['Technician Scheduled', list, ['Scheduled', 'Drip', 'Soon.', '2']],
  ['A new status', applet, ['Submitted', 'Drip', 'Soon.', '2']],
  ['A new status', olderList, ['Drip', 'Soon.', 'A new status', '2']],
  ['Completed', olderApplet, ['Drip', 'Soon.']],
])('a request that is "%s" says so as far as its list does: %j', async (status, where, said) => {
  const notifications = [true, false, false].map((read, place) => ({ id: `${place}`, read }));
  const item = { id: '1', title: 'Drip', displayStatus: status, statusDetails: 'Soon.' };
  await renderRouter({
    index: () => (
      <>
        <MaintenanceRequestListItem {...where} item={{ ...item, notifications }} />
        <MaintenanceRequestListItem {...where} item={{ ...item, title: '', notifications: null }} />
      </>
    ),
  });
  const words = screen.getAllByText(/\w/).map((node) => node.children.join(''));
  const untitled = said
    .filter((word) => word !== '2')
    .map((word) => word.replace('Drip', 'New maintenance request'));
  expect(words).toEqual([...said, ...untitled]);
});

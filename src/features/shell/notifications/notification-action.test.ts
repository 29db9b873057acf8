import build from '@/shared/configuration/build.json';
import { Datadog } from '@/shared/monitoring/datadog';
import { getNotificationAction } from './notification-action';

const url = `https://harbor-view.${build.portalWebDomain}/connect/payments`;
const opensPage = { type: 'DEEPLINK_NOTIFICATION', payload: { url } };
const onlyOpensApp = { type: 'DISPLAY_ONLY_NOTIFICATION' };

const read = (data?: Record<string, unknown>, pushed?: Record<string, unknown>) =>
  getNotificationAction({
    date: 0,
    request: {
      identifier: '1',
      content: { title: null, body: null, data },
      trigger: { type: 'push', payload: pushed },
    },
  });

test('a notification says what a tap on it does', () => {
  const warn = jest.spyOn(Datadog, 'logWarn').mockReturnValue();
  const report = jest.spyOn(Datadog, 'addError').mockReturnValue();

  expect(read(opensPage)).toEqual(opensPage);
  expect(read({ ...opensPage, payload: JSON.stringify({ url }) })).toEqual(opensPage);
  expect(read({ type: 'OTHER' }, opensPage)).toEqual(opensPage);
  expect(read()).toEqual(onlyOpensApp);
  expect(read({ payload: 'no type' })).toEqual(onlyOpensApp);
  expect([warn, report].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);

  expect(read({ type: 'OTHER' })).toEqual(onlyOpensApp);
  expect(warn).toHaveBeenCalledTimes(1);
  expect(read({ ...opensPage, payload: '{' })).toEqual({ ...opensPage, payload: '{' });
  expect(report).toHaveBeenCalledTimes(1);
});

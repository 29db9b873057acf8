import { formatISO } from 'date-fns/formatISO';
import { Constants } from '@/shared/configuration/constants';
import { snowplowTrackerStore } from '@/shared/monitoring/tracker-store';
import { getDeviceModel, getOS, getSupportId, getSystemVersion } from '@/shared/platform/device';

const systemVersion = getSystemVersion();
const deviceModel = getDeviceModel();
const { VERSION_NUMBER, BUILD_NUMBER, APP_REVISION } = Constants;

export const USER_AGENT = `Resident/${VERSION_NUMBER} (production; ${BUILD_NUMBER}) android/${systemVersion} (${deviceModel}) Mobile`;

/** The headers of every request to the resident API and to the identity service. */
export const commonHeaders = (): Record<string, string> => ({
  'Client-App-Version': VERSION_NUMBER,
  'Client-App-Build': BUILD_NUMBER,
  'Client-App-Revision': APP_REVISION,
  'Client-App-Platform': getOS(),
  'Client-App-Platform-Version': systemVersion,
  'Client-App-Device-Model': deviceModel,
  'Client-App-Device-Datetime': formatISO(new Date()),
  'Client-App-Session-Tracking-ID': snowplowTrackerStore.getState().sessionId ?? 'undefined',
  'Client-App-Support-ID': getSupportId(),
  'User-Agent': USER_AGENT,
});

import { Constants } from '@/shared/configuration/constants';
import type { TrackingRecord } from '@/shared/monitoring/tracker-store';
import type { SelfDescribingJson } from '@/shared/platform/analytics-service';

const IDENTITY_SCHEMA = 'iglu:io.quorel.snowplow/identity_lite/jsonschema/1-0-0';

// Each global context stands on the tracker under its tag, and goes by it.
export const MOBILE_APP_UPDATE_CONTEXT_TAG = 'MOBILE_APP_UPDATE_CONTEXT';
export const RESIDENCY_CONTEXT_TAG = 'RESIDENCY_CONTEXT_TAG';
export const SUPPORT_ID_CONTEXT_TAG = 'SUPPORT_ID_CONTEXT_TAG';
export const PAGE_CONTEXT_TAG = 'PAGE_CONTEXT_TAG';

/** The scripts that run: an over-the-air update, or those that came with the app. */
export const generateMobileAppUpdateContext = (running: {
  runtimeVersion: string | null;
  updateId: string | null;
}): SelfDescribingJson => ({
  schema: IDENTITY_SCHEMA,
  data: {
    versionNumber: Constants.VERSION_NUMBER,
    mobileAppUpdateRuntimeVersion: running.runtimeVersion,
    mobileAppUpdateId: running.updateId,
  },
});

export const generateResidencyContextData = (residencyId: string): SelfDescribingJson => ({
  schema: IDENTITY_SCHEMA,
  data: { residencyId },
});

export const generateResidencyContext = (residencyId: string) => ({
  [RESIDENCY_CONTEXT_TAG]: generateResidencyContextData(residencyId),
});

export const generateSupportIdContextData = (supportId: string): SelfDescribingJson => ({
  schema: 'iglu:com.snowplowanalytics.iglu/anything-a/jsonschema/1-0-0',
  data: { supportId },
});

export const generateSupportIdContext = (supportId: string) => ({
  [SUPPORT_ID_CONTEXT_TAG]: generateSupportIdContextData(supportId),
});

export const generatePageContext = (data: { path: string; referrer?: string }) => ({
  [PAGE_CONTEXT_TAG]: { schema: 'iglu:com.segment/page/jsonschema/1-0-0', data },
});

/** The whole record; the collector's own schemas have room for little of it. */
export const generateBlobContext = (record: TrackingRecord): SelfDescribingJson => ({
  schema: IDENTITY_SCHEMA,
  data: { residentBlob: record, elementType: record.componentName },
});

import { Datadog } from '@/shared/monitoring/datadog';
import { createDatadogConfig } from './datadog-config';

export function initializeDatadog() {
  const { shared, platform } = createDatadogConfig();
  Datadog.init(shared, platform);
}

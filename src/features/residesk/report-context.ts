import type { Context } from '@/shared/monitoring/datadog';
import { describeContext } from '@/shared/platform/monitoring-service';
import { withoutQueries } from '@/shared/web-page/page-rules';

/** What monitoring may know: behind their paths, the portal's addresses carry codes and signatures. */
export const reportContext = (context: Context): Context =>
  JSON.parse(
    JSON.stringify(describeContext(context), (_key, value) =>
      typeof value === 'string' ? withoutQueries(value) : value,
    ),
  );

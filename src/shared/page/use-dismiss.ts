import { usePathname, useRouter } from 'expo-router';
import { dismissTargetOf } from './dismiss-rules';
import type { PageHeaderConfig } from './page-header-config';

type Routes = Pick<PageHeaderConfig, 'fallbackDismissRoute' | 'forceDismissRoute'>;

/** The way out of a modal page, as its header has it. */
export function useDismiss(routes: Routes = {}) {
  const router = useRouter();
  const pathname = usePathname();
  return () => {
    const target = dismissTargetOf({ pathname, canGoBack: router.canGoBack(), ...routes });
    if (target === 'back') router.back();
    else router.dismissTo(target);
  };
}

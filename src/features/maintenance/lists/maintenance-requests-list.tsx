import { use } from 'react';
import { useTranslation } from 'react-i18next';
import Animated, { Easing, LinearTransition } from 'react-native-reanimated';
import { EmptyNote } from '@/shared/page/empty-note';
import { Page } from '@/shared/page/page';
import { PageRefreshControl } from '@/shared/page/page-refresh-control';
import { useFeatures } from '@/shared/residency/use-features';
import { AnimatedMaintenanceRequestListItem } from './animated-maintenance-request-list-item';
import { ListedRequests } from './listed-requests';

const makeRoom = LinearTransition.duration(800).easing(Easing.out(Easing.poly(6)));

/** The requests of one tab, as one card. */
export function MaintenanceRequestsList({ past }: { past: boolean }) {
  const { t } = useTranslation('maintenance');
  const { requests, newId } = use(ListedRequests);
  const { data: features } = useFeatures(['home_page_v2']);
  const shown = requests.filter((request) => Boolean(request.past) === past);
  return (
    <Animated.FlatList
      data={shown}
      keyExtractor={({ id }) => id}
      itemLayoutAnimation={makeRoom}
      refreshControl={<PageRefreshControl />}
      renderScrollComponent={(props) => <Page.ContextScrollView {...props} />}
      renderItem={({ item, index }) => (
        <AnimatedMaintenanceRequestListItem
          item={item}
          homePageV2={features?.home_page_v2 ?? false}
          newId={newId}
          isFirst={index === 0}
          isLast={index === shown.length - 1}
        />
      )}
      ListEmptyComponent={<EmptyNote text={past ? t('noPastRequests') : t('noCurrentRequests')} />}
    />
  );
}

export const CurrentRequestsScreen = () => <MaintenanceRequestsList past={false} />;
export const PastRequestsScreen = () => <MaintenanceRequestsList past />;

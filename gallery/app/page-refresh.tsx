import { Card, SkeletonText, Text } from 'design-system';
import { Page } from '@/shared/page/page';
import { useRefreshRegistry } from '@/shared/page/use-refresh-registry';
import { useLoads } from '../use-loads';
import { WithSession } from '../with-session';

/** Each card joins the page's pull-to-refresh on its own. */
function Balance({ name, loadingTime }: { name: string; loadingTime: number }) {
  const { words, ...section } = useLoads(loadingTime);
  useRefreshRegistry({ id: name, ...section });
  return <Card title={name}>{section.fetching ? <SkeletonText /> : <Text>{words}</Text>}</Card>;
}

export default function RefreshPage() {
  return (
    <WithSession>
      <Page
        header={{ title: 'Balances' }}
        refreshEnabled
        listStyles={{ contentContainerStyle: { gap: 16 } }}
      >
        <Balance name="Rent" loadingTime={500} />
        <Balance name="Utilities" loadingTime={1500} />
      </Page>
    </WithSession>
  );
}

import { Card, SkeletonText, Text } from 'design-system';
import { useState } from 'react';
import { Page } from '@/shared/page/page';
import { useRefreshRegistry } from '@/shared/page/use-refresh-registry';
import { WithSession } from '../with-session';

/** Each card joins the page's pull-to-refresh on its own. */
function Balance({ name, loadingTime }: { name: string; loadingTime: number }) {
  const [fetching, setFetching] = useState(false);
  const [loads, setLoads] = useState(1);
  const load = () => {
    setFetching(true);
    setTimeout(() => {
      setFetching(false);
      setLoads((count) => count + 1);
    }, loadingTime);
  };
  useRefreshRegistry({ id: name, fetching, queryExecute: load });
  return (
    <Card title={name}>
      {fetching ? (
        <SkeletonText />
      ) : (
        <Text>{`Loaded ${loads === 1 ? 'once' : `${loads} times`}`}</Text>
      )}
    </Card>
  );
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

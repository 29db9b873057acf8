import { Divider, IconButton, ListItemV2 } from 'design-system';
import { useState } from 'react';
import { PageV2 } from '@/shared/page/second-generation/page-v2';
import { useRefreshRegistryV2 } from '@/shared/page/second-generation/use-page-v2-refresh';
import { useLoads } from '../use-loads';
import { WithSession } from '../with-session';

const packages = Array.from({ length: 200 }, (_, index) => `Package ${index + 1}`);

/** In the page, so that it joins its pull-to-refresh. */
function Introduction() {
  const { words, ...section } = useLoads(500);
  useRefreshRegistryV2({ id: 'packages', ...section });
  return <ListItemV2 title={words} />;
}

export default function ListPageV2() {
  const [isNewestFirst, setIsNewestFirst] = useState(false);
  return (
    <WithSession>
      <PageV2
        title="Packages"
        headerRight={
          <IconButton
            icon="chevron-down"
            aria-label="Turn around"
            onPress={() => setIsNewestFirst((was) => !was)}
          />
        }
      >
        <PageV2.List
          refreshEnabled
          data={isNewestFirst ? [...packages].reverse() : packages}
          keyExtractor={(name) => name}
          renderItem={({ item }) => <ListItemV2 title={item} onPress={() => {}} />}
          ItemSeparatorComponent={Divider}
          ListHeaderComponent={Introduction}
        />
      </PageV2>
    </WithSession>
  );
}

import { ListItemV2 } from 'design-system';
import { Page } from '@/shared/page/page';

const requests = Array.from({ length: 20 }, (_, index) => `Past request ${index + 1}`);

export default function PastRequests() {
  return (
    <Page.List
      header={{ title: 'Past', hideTitle: true }}
      data={requests}
      renderItem={({ item }) => <ListItemV2 title={item} onPress={() => {}} />}
    />
  );
}

import { ListItemV2 } from 'design-system';
import { Page } from '@/shared/page/page';

const requests = Array.from({ length: 20 }, (_, index) => `Current request ${index + 1}`);

export default function CurrentRequests() {
  return (
    <Page.List
      header={{ title: 'Current', hideTitle: true }}
      data={requests}
      renderItem={({ item }) => <ListItemV2 title={item} onPress={() => {}} />}
    />
  );
}

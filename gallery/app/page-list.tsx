import { Divider, ListItemV2, Text } from 'design-system';
import { Page } from '@/shared/page/page';
import { WithSession } from '../with-session';

const payments = Array.from({ length: 1000 }, (_, index) => `Payment ${index + 1}`);

const Introduction = () => <Text>Everything that you have paid since you moved in.</Text>;

export default function ListPage() {
  return (
    <WithSession>
      <Page
        header={{ title: 'Payment history' }}
        listProps={{
          data: payments,
          keyExtractor: (payment) => payment,
          renderItem: ({ item }) => (
            <ListItemV2 title={item} trailingSupportText="$1,250.00" onPress={() => {}} />
          ),
          ItemSeparatorComponent: () => <Divider />,
          ListHeaderComponent: Introduction,
        }}
      />
    </WithSession>
  );
}

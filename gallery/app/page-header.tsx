import { IconButton, ListItemV2 } from 'design-system';
import { View } from 'react-native';
import { Page } from '@/shared/page/page';
import { WithSession } from '../with-session';

const rooms = Array.from({ length: 20 }, (_, index) => `Room ${index + 1}`);

/** A header that stands still, over content that the screen lays out itself. */
export default function PageWithHeader() {
  return (
    <WithSession>
      <Page
        header={{
          title: 'Property details',
          showHeader: true,
          installTitle: true,
          headerRight: ({ style }) => (
            <View style={style}>
              <IconButton icon="pencil" aria-label="Edit" onPress={() => {}} />
            </View>
          ),
        }}
        fabPosition="bottom-left"
      >
        <Page.ContextScrollView contentContainerStyle={{ padding: 16 }}>
          {rooms.map((room) => (
            <ListItemV2 key={room} title={room} onPress={() => {}} />
          ))}
        </Page.ContextScrollView>
      </Page>
    </WithSession>
  );
}

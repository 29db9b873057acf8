import { IconButton, Text } from 'design-system';
import { View } from 'react-native';
import { Page } from '@/shared/page/page';
import { WithSession } from '../with-session';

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
          <Text>A short page.</Text>
        </Page.ContextScrollView>
      </Page>
    </WithSession>
  );
}

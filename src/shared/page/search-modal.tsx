import {
  Divider,
  IconButton,
  ListItemV2,
  TextField,
  isWeb,
  useLatestElement,
  useScreenOptions,
} from 'design-system';
import { useRouter } from 'expo-router';
import { useEffect, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { useFocusEffect } from '@/shared/navigation/use-focus-effect';
import { matchesOf } from './search-matches';
import { useSearchStore } from './search-store';
import { usePageHeaderOptions } from './use-page-header-options';

/** Picks one text of a long list, for the screen that filled `useSearchStore` and opened this. */
export const SearchModal = () => {
  const { data, setSearchModalValues } = useSearchStore();
  const [texts] = useState(data);
  // The list is used once: when a link opens this screen, there is none.
  useEffect(() => setSearchModalValues({ data: [] }), [setSearchModalValues]);
  return texts.length > 0 ? <Search texts={texts} /> : <Leave />;
};

/** Without a list there is nothing to choose, so this leads back. */
function Leave() {
  const router = useRouter();
  useFocusEffect(() => (router.canGoBack() ? router.back() : router.dismissTo('/')), [router]);
  return null;
}

function Search({ texts }: { texts: string[] }) {
  const { title, searchLabel, placeholder, setSearchModalValues } = useSearchStore();
  const { t } = useTranslation('common', { keyPrefix: 'searchModal' });
  const router = useRouter();
  const headerOptions = usePageHeaderOptions({ title, showHeader: true, isModal: true });
  const [query, setQuery] = useState('');

  const headerLeft = useLatestElement(
    <IconButton
      icon="close"
      aria-label={t('close')}
      trackingId="search-modal-close"
      style={styles.close}
      onPress={() => router.back()}
    />,
  );
  useScreenOptions(
    'frame',
    useMemo(() => ({ ...headerOptions, headerLeft }), [headerOptions, headerLeft]),
  );

  const pick = (text: string) => {
    setSearchModalValues({ selectedItem: text });
    router.back();
  };

  return (
    <View role="main" style={styles.screen}>
      <TextField
        autoFocus
        icon="magnify"
        label={searchLabel}
        placeholder={placeholder}
        trackingId="search-modal-search-box"
        value={query}
        onChangeText={setQuery}
      />
      <FlatList
        data={matchesOf(texts, query)}
        keyExtractor={(text, index) => `${index}-${text}`}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        ItemSeparatorComponent={Divider}
        ListFooterComponent={<View style={styles.end} />}
        renderItem={({ item }) => (
          <ListItemV2
            title={item}
            role="button"
            trackingId="search-modal-item"
            style={styles.row}
            onPress={() => pick(item)}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create((theme, runtime) => ({
  screen: { flex: 1, backgroundColor: theme.colors.surface },
  // A phone's header insets its controls, a browser's doesn't.
  close: { right: isWeb ? 0 : 10 },
  row: { backgroundColor: theme.colors.containerLowest },
  end: { paddingBottom: theme.spacing.lg + runtime.insets.bottom },
}));

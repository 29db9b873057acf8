import {
  Divider,
  IconButton,
  ListItemV2,
  TextField,
  isWeb,
  useLatestElement,
  useScreenOptions,
} from 'design-system';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, View } from 'react-native';
import { StyleSheet } from 'react-native-unistyles';
import { matchesOf } from './search-matches';
import { useSearchStore } from './search-store';
import { useDismiss } from './use-dismiss';
import { usePageHeaderOptions } from './use-page-header-options';

/** Picks one text of a long list, for the screen that filled `useSearchStore` and opened this. */
export function SearchModal() {
  const { title, data, searchLabel, placeholder, setSearchModalValues } = useSearchStore();
  const { t } = useTranslation('common', { keyPrefix: 'searchModal' });
  const goBack = useDismiss();
  const headerOptions = usePageHeaderOptions({ title, showHeader: true, isModal: true });
  const [query, setQuery] = useState('');

  const headerLeft = useLatestElement(
    <IconButton
      icon="close"
      aria-label={t('close')}
      trackingId="search-modal-close"
      style={styles.close}
      onPress={goBack}
    />,
  );
  useScreenOptions(
    'frame',
    useMemo(() => ({ ...headerOptions, headerLeft }), [headerOptions, headerLeft]),
  );

  const pick = (text: string) => {
    setSearchModalValues({ selectedItem: text });
    goBack();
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
        data={matchesOf(data, query)}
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

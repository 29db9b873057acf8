import { create } from 'zustand';
import { i18n } from '@/shared/localization/i18n';

type SearchValues = {
  title?: string;
  data: string[];
  searchLabel?: string;
  placeholder?: string;
  /** What was picked. Whoever opened the modal clears it, to see the same pick again. */
  selectedItem?: string;
};

type SearchStore = SearchValues & {
  setSearchModalValues: (values: Partial<SearchValues>) => void;
};

/**
 * How the search modal and the screen that opens it speak: the screen puts a list in, the modal puts out what
 * was picked.
 */
export const useSearchStore = create<SearchStore>((set) => ({
  title: i18n.t('common:searchModal.titleDefault'),
  data: [],
  searchLabel: i18n.t('common:searchModal.searchLabelDefault'),
  placeholder: i18n.t('common:searchModal.placeholderDefault'),
  setSearchModalValues: set,
}));

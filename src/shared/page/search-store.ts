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

/** Between the search modal and the screen that opens it: the list going in, the pick coming out. */
export const useSearchStore = create<SearchStore>((set) => ({
  title: i18n.t('common:searchModal.titleDefault'),
  data: [],
  searchLabel: i18n.t('common:searchModal.searchLabelDefault'),
  placeholder: i18n.t('common:searchModal.placeholderDefault'),
  setSearchModalValues: set,
}));

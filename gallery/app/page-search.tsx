import { Button, Text } from 'design-system';
import { useRouter, type Href } from 'expo-router';
import { Page } from '@/shared/page/page';
import { useSearchStore } from '@/shared/page/search-store';
import { WithSession } from '../with-session';

const issues = ['Broken window', 'Dripping tap', 'No heating', 'No hot water', 'Noisy fridge'];

/** Picks one text of a long list in a page of its own. */
export default function SearchPage() {
  const router = useRouter();
  const { selectedItem, setSearchModalValues } = useSearchStore();
  const open = () => {
    setSearchModalValues({
      data: issues.flatMap((issue) => [issue, `${issue} upstairs`, `${issue} in the bathroom`]),
    });
    router.push('/search-modal' as Href);
  };
  return (
    <WithSession>
      <Page header={{ title: 'What is wrong?' }}>
        <Text>{selectedItem ?? 'Nothing picked yet'}</Text>
        <Button type="outlined" text="Search" onPress={open} />
      </Page>
    </WithSession>
  );
}

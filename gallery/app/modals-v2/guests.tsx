import { ListItemV2 } from 'design-system';
import { ModalScreenV2 } from '@/shared/page/second-generation/modal-v2';
import { useRefreshRegistryV2 } from '@/shared/page/second-generation/use-page-v2-refresh';
import { useLoads } from '../../use-loads';

const guests = Array.from({ length: 40 }, (_, index) => `Guest ${index + 1}`);

function Introduction() {
  const { words, ...section } = useLoads(500);
  useRefreshRegistryV2({ id: 'guests', ...section });
  return <ListItemV2 title={words} />;
}

export default function SecondModalV2() {
  return (
    <ModalScreenV2 title="Guests" dismissType="icon">
      <ModalScreenV2.List
        refreshEnabled
        data={guests}
        keyExtractor={(name) => name}
        renderItem={({ item }) => <ListItemV2 title={item} onPress={() => {}} />}
        ListHeaderComponent={<Introduction />}
      />
    </ModalScreenV2>
  );
}

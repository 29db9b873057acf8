import { Text } from 'design-system';
import { PageV2 } from '@/shared/page/second-generation/page-v2';
import { WithSession } from '../with-session';

export default function StaticHeaderPageV2() {
  return (
    <WithSession>
      <PageV2 title="Parking" staticHeader>
        <PageV2.ScrollView>
          {Array.from({ length: 60 }, (_, space) => (
            <Text key={space}>{`Space ${space + 1} is taken.`}</Text>
          ))}
        </PageV2.ScrollView>
      </PageV2>
    </WithSession>
  );
}

import { Card, Text } from 'design-system';
import { Page } from '@/shared/page/page';
import { WithSession } from '../with-session';

/** The title stands in the page and moves into the header as it scrolls. */
export default function PlainPage() {
  return (
    <WithSession>
      <Page header={{ title: 'House rules' }} listStyles={{ contentContainerStyle: { gap: 16 } }}>
        {Array.from({ length: 30 }, (_, rule) => (
          <Card key={rule} title={`Rule ${rule + 1}`}>
            <Text>Quiet hours are from ten at night to seven in the morning.</Text>
          </Card>
        ))}
      </Page>
    </WithSession>
  );
}

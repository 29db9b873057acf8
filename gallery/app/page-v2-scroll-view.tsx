import { Button, Card, Text, TextField } from 'design-system';
import { useState } from 'react';
import { PageV2 } from '@/shared/page/second-generation/page-v2';
import { WithSession } from '../with-session';

/** The last field stays above the keyboard, and the footer below everything. */
export default function ScrollViewPageV2() {
  const [note, setNote] = useState('');
  return (
    <WithSession>
      <PageV2 title="Move-in notes">
        <PageV2.ScrollView contentContainerStyle={{ gap: 16 }}>
          {Array.from({ length: 12 }, (_, room) => (
            <Card key={room} title={`Room ${room + 1}`}>
              <Text>Walls, floor and windows are in good order.</Text>
            </Card>
          ))}
          <TextField label="Anything else?" value={note} onChangeText={setNote} />
        </PageV2.ScrollView>
        <PageV2.StickyFooter>
          <Button text="Save" onPress={() => {}} />
        </PageV2.StickyFooter>
      </PageV2>
    </WithSession>
  );
}

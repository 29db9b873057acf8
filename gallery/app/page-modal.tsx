import { SegmentedButtons, Text } from 'design-system';
import { useState } from 'react';
import type { DismissType } from '@/shared/page/page-header-config';
import { Page } from '@/shared/page/page';
import { WithSession } from '../with-session';

const dismissTypes: DismissType[] = ['button', 'icon', 'back', 'backIcon'];

export default function ModalPage() {
  const [dismissType, setDismissType] = useState<DismissType>('button');
  return (
    <WithSession>
      <Page isModal header={{ title: 'Add a vehicle', dismissType }} hideFeedbackFab>
        <Text>How this page is left:</Text>
        <SegmentedButtons
          value={dismissType}
          onValueChange={(value) => setDismissType(value as DismissType)}
          buttons={dismissTypes.map((value) => ({ value, label: value }))}
        />
      </Page>
    </WithSession>
  );
}

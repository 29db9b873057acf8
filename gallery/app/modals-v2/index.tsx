import { Button, SegmentedButtons, Text } from 'design-system';
import { useRouter, type Href } from 'expo-router';
import { useState } from 'react';
import type { DismissType } from '@/shared/page/page-header-config';
import { ModalScreenV2 } from '@/shared/page/second-generation/modal-v2';

const dismissTypes: DismissType[] = ['button', 'icon', 'back', 'backIcon'];

export default function FirstModalV2() {
  const router = useRouter();
  const [dismissType, setDismissType] = useState<DismissType>('button');
  return (
    <ModalScreenV2 title="Add a guest" dismissType={dismissType}>
      <ModalScreenV2.ScrollView contentContainerStyle={{ gap: 16 }}>
        <Text>How this page is left:</Text>
        <SegmentedButtons
          value={dismissType}
          onValueChange={(value) => setDismissType(value as DismissType)}
          buttons={dismissTypes.map((value) => ({ value, label: value }))}
        />
        <Button
          text="Choose from a list"
          onPress={() => router.push('/modals-v2/guests' as Href)}
        />
      </ModalScreenV2.ScrollView>
    </ModalScreenV2>
  );
}

import { router, type Href } from 'expo-router';
import { graphqlClientStore } from '@/shared/api/graphql-client-store';
import { addToDevMenu } from '@/shared/platform/dev-menu';

export const registerDevMenuItems = () =>
  addToDevMenu([
    { label: 'Dev Test Routes', act: () => router.push('/dev' as Href) },
    { label: 'Toggle Mock Mode', act: toggleMockMode },
    { label: 'Mock Client Settings', act: () => router.push('/dev/mock-client' as Href) },
  ]);

function toggleMockMode() {
  const { client, realClient, enableMockMode, disableMockMode } = graphqlClientStore.getState();
  if (client === realClient) enableMockMode();
  else disableMockMode();
}

import { useLocalSearchParams } from 'expo-router';

/** Which request the screen is about. An address may say it twice: then the first counts. */
export function useRequestId(): string {
  const { id } = useLocalSearchParams<{ id?: string | string[] }>();
  return [id].flat()[0] ?? '';
}

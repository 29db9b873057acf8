import { File as LocalFile } from 'expo-file-system';

type FormFile = { uri: string; name: string; type: string };

/** A file of this device as part of a form that is sent. */
export async function openFormFile({ uri, name, type }: FormFile): Promise<Blob> {
  const file = new LocalFile(uri);
  // The phone's requests take anything with these three members.
  return { name, type, bytes: () => file.bytes() } as unknown as Blob;
}

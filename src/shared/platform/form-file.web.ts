type FormFile = { uri: string; name: string; type: string };

/** A picked file as part of a form that is sent. The browser knows it by a "blob:" address. */
export async function openFormFile({ uri, name, type }: FormFile): Promise<Blob> {
  const picked = await fetch(uri);
  return new File([await picked.blob()], name, { type });
}

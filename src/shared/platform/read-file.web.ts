/** The bytes of a picked file. The browser knows it by a "blob:" address. */
export const readFile = async (uri: string): Promise<Uint8Array<ArrayBuffer>> =>
  new Uint8Array(await (await fetch(uri)).arrayBuffer());

export const sizeOfFile = async (uri: string): Promise<number> => (await readFile(uri)).length;

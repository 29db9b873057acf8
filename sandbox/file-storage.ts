import { createHash, randomUUID } from 'node:crypto';
import { send, type Exchange, type Routes } from './http.ts';

const uploadSeconds = 60 * 60;

type Place = {
  key: string;
  contentType: string;
  /** The MD5 digest in base64, when it was announced. */
  checksum?: string;
  /** Proves that the API has reserved the place. */
  signature: string;
  expiresAt: number;
  content?: Buffer;
};

/** The storage service that files are sent to directly, at places that the API reserves. */
export class FileStorage {
  #places = new Map<string, Place>();

  routes: Routes = {
    'POST /storage': (exchange) => this.#takeForm(exchange),
    'PUT /storage/*': (exchange) => this.#takeContent(exchange),
    'GET /storage/*': (exchange) => {
      const place = this.#find(exchange);
      if (!place?.content) return send(exchange, 404);
      return send(exchange, 200, place.content, { 'Content-Type': place.contentType });
    },
  };

  clear() {
    this.#places.clear();
  }

  /** A place that is reserved again is the same one, with what it holds. */
  reserve({ id, fileName, ...file }: ReservedFile): Place {
    const key = `uploads/${id}/${fileName.replace(/[^\w.-]+/g, '_')}`;
    const place = {
      signature: randomUUID(),
      ...this.#places.get(key),
      ...file,
      key,
      expiresAt: Date.now() + uploadSeconds * 1000,
    };
    this.#places.set(key, place);
    return place;
  }

  has = (key: string) => this.#places.get(key)?.content !== undefined;

  #find({ url }: Exchange) {
    return this.#places.get(decodeURIComponent(url.pathname).replace('/storage/', ''));
  }

  async #takeForm(exchange: Exchange) {
    const form = await readMultipart(exchange);
    const file = form?.get('file');
    const place = this.#places.get(String(form?.get('key')));
    if (!form || !(file instanceof File)) return refuse(exchange, 400, 'MalformedPOSTRequest');
    if (
      !place ||
      place.signature !== form.get('signature') ||
      place.contentType !== form.get('Content-Type')
    ) {
      return refuse(exchange, 403, 'AccessDenied');
    }
    if (place.expiresAt < Date.now()) return refuse(exchange, 403, 'PolicyExpired');
    place.content = Buffer.from(await file.arrayBuffer());
    return send(exchange, 204);
  }

  #takeContent(exchange: Exchange) {
    const { headers, body, url } = exchange;
    const place = this.#find(exchange);
    if (
      !place ||
      place.expiresAt < Date.now() ||
      place.signature !== url.searchParams.get('signature') ||
      place.contentType !== headers['content-type'] ||
      place.checksum !== headers['content-md5']
    ) {
      return refuse(exchange, 403, 'SignatureDoesNotMatch');
    }
    if (createHash('md5').update(body).digest('base64') !== place.checksum) {
      return refuse(exchange, 400, 'BadDigest');
    }
    place.content = body;
    return send(exchange, 200);
  }
}

type ReservedFile = {
  id: string;
  fileName: string;
  contentType: string;
  checksum?: string;
};

const refuse = (exchange: Exchange, status: number, code: string) =>
  send(exchange, status, `<Error><Code>${code}</Code></Error>`, {
    'Content-Type': 'application/xml',
  });

async function readMultipart({ headers, body }: Exchange) {
  try {
    const form = await new Response(new Uint8Array(body), {
      headers: { 'Content-Type': headers['content-type'] ?? '' },
    }).formData();
    // The types of the phone's own form hide this one's reading side.
    const fields = [...(form as unknown as Iterable<[string, unknown]>)];
    // Like any such service, this one ignores what follows the file.
    return new Map(fields.slice(0, fields.findIndex(([name]) => name === 'file') + 1));
  } catch {
    return undefined;
  }
}

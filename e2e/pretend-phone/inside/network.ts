import { textOf } from './built-ins.ts';
import { EventEmitter } from './event-emitter.ts';
import { askHost } from './host.ts';

/** Each character of a body stands for one byte. */
export type Answer = {
  status: number;
  statusText: string;
  url: string;
  redirected: boolean;
  headers: [string, string][];
  body: string;
};
export type Request = {
  url: string;
  method: string;
  headers?: [string, string][];
  redirect?: RequestRedirect;
  body: string | null;
};

class NativeResponse extends EventEmitter {
  answer?: Answer;

  get status() {
    return this.answer?.status;
  }
  get statusText() {
    return this.answer?.statusText;
  }
  get url() {
    return this.answer?.url;
  }
  get redirected() {
    return this.answer?.redirected;
  }
  get _rawHeaders() {
    return this.answer?.headers;
  }
  async startStreaming() {
    return Uint8Array.from(this.answer!.body, (character) => character.charCodeAt(0));
  }
  cancelStreaming() {}
  async arrayBuffer() {
    return (await this.startStreaming()).buffer;
  }
  async text() {
    return decodeURIComponent(escape(this.answer!.body));
  }
}

class NativeRequest extends EventEmitter {
  #response: NativeResponse;
  #fail: (error: Error) => void = () => {};

  constructor(response: NativeResponse) {
    super();
    this.#response = response;
  }
  async start(url: string, init: Omit<Request, 'url' | 'body'>, bytes: Uint8Array | null) {
    const body = bytes && textOf(bytes);
    this.#response.answer = await Promise.race([
      askHost<Answer>({ request: { ...init, url, body } }),
      new Promise<never>((_resolve, reject) => (this.#fail = reject)),
    ]);
  }
  cancel() {
    this.#fail(new Error('The request was canceled.'));
  }
}

export const network = { NativeRequest, NativeResponse };

/*
 * Keeps a few small texts in memory, lists them as links and answers a request for one by the id
 * at the end of its path. Those named in slow go out in timed parts, so that their download lasts
 * a few seconds, while the rest leave in one piece. The ids in the links are the keys by which
 * sendDocument finds the text again.
 */
import { send, type Exchange } from '../http.ts';

type PortalDocument = { label: string; type: string; disposition?: string; content: string };

/** Each comes in its own way, as the files of real portals do. */
const documents: Record<string, PortalDocument> = {
  lease: {
    label: 'Lease',
    type: 'text/plain',
    disposition: 'attachment; filename="Lease-2027.docx"',
    content: 'You may live here.',
  },
  'house-rules': {
    label: 'House rules, slowly',
    type: 'text/plain; charset=utf-8',
    disposition: 'attachment; filename="House rules.txt"',
    content: 'Quiet hours begin at ten. '.repeat(40),
  },
  statement: {
    label: 'Statement, of unknown length',
    type: 'text/csv',
    disposition: 'attachment; filename="Statement.csv"',
    content: 'month,paid\n'.repeat(40),
  },
  receipt: {
    label: 'Receipt, without a name',
    type: 'text/plain',
    disposition: 'attachment',
    content: 'Paid.',
  },
  plan: {
    label: 'Floor plan, of an unknown kind',
    type: 'application/x-floor-plan',
    disposition: 'attachment; filename="plan.fpl"',
    content: '+--+',
  },
};

const slow = ['house-rules', 'statement'];
/**
 * Twenty parts with 150 ms before each make a slow download last about three seconds. The house
 * rules are 1040 characters long, so a part has 52.
 */
const PARTS = 20;
const PART_MS = 150;

export const documentList = () =>
  `<ul>${Object.entries(documents)
    .map(([id, { label }]) => `<li><a href="/documents/${id}">${label}</a></li>`)
    .join('')}</ul>`;

export function sendDocument(exchange: Exchange) {
  const id = exchange.url.pathname.replace('/documents/', '');
  const document = documents[id];
  if (!document) return send(exchange, 404);
  const { type, disposition, content } = document;
  const headers = {
    'Content-Type': type,
    ...(disposition && { 'Content-Disposition': disposition }),
    // With cookies, a browser doesn't take "*" for all.
    'Access-Control-Expose-Headers': 'Content-Disposition',
  };
  if (!slow.includes(id)) return send(exchange, 200, content, headers);
  // The statement goes out without a length, so Node sends it in chunks and the receiver can't
  // work out its progress. The length counts characters, which equals bytes as long as the text is
  // plain ASCII.
  return sendSlowly(exchange, content, {
    ...headers,
    ...(id !== 'statement' && { 'Content-Length': String(content.length) }),
  });
}

/** A test that has much to do meanwhile asks for slower parts: "/documents/house-rules?part-ms=500". */
function sendSlowly({ response, url }: Exchange, content: string, headers: Record<string, string>) {
  response.writeHead(200, headers);
  const size = Math.ceil(content.length / PARTS);
  let sent = 0;
  const partMs = Number(url.searchParams.get('part-ms') ?? PART_MS);
  const clock = setInterval(() => {
    response.write(content.slice(sent, sent + size));
    sent += size;
    // Goes on until the last part is written or the receiver has gone; without the second test the
    // timer would run on for nobody.
    if (sent < content.length && !response.destroyed) return;
    clearInterval(clock);
    response.end();
  }, partMs);
}

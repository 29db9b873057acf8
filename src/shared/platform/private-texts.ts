import { withoutQueries } from './without-queries';

/** Longer ones are pictures, written out as text. */
const LONGEST = 5_000;

/** The longest first: a name may stand within a sentence. */
let hidden: string[] = [];

const isId = /(^id|Id|Ids|Uuid|Uuids)$/;
/** As those of events. */
const isNameInCode = /^[a-z\d]+(_[a-z\d]+)+$/;

/** An id says nothing about anybody, and leads to what has failed. */
function textsIn(value: unknown): string[] {
  if (typeof value === 'string') return isNameInCode.test(value) ? [] : [value];
  return Object.entries(Object(value)).flatMap(([name, item]) =>
    isId.test(name) ? [] : textsIn(item),
  );
}

/**
 * What residents write, choose and are called: from now on no report repeats a text of this record, whoever
 * makes the report, and whoever has said the text again.
 */
export function hideInReports(record: unknown) {
  const all = new Set(hidden);
  for (const text of textsIn(record)) {
    const { length } = text.trim();
    if (length < 2 || length > LONGEST) continue;
    // The second is how it stands in a record that was written out.
    all.add(text.trim()).add(JSON.stringify(text.trim()).slice(1, -1));
  }
  if (all.size > hidden.length) {
    hidden = [...all].sort((one, other) => other.length - one.length);
  }
}

/** A "no" is no part of "not", of "status=no" or of "no-network". */
const joins = /[^\s!-,.:;<>?@[-^`{-~]/;

function without(text: string, part: string): string {
  let kept = '';
  let from = 0;
  for (let at = text.indexOf(part); at >= 0; at = text.indexOf(part, from)) {
    const end = at + part.length;
    const isWhole = !joins.test(text.charAt(at - 1)) && !joins.test(text.charAt(end));
    kept += text.slice(from, at) + (isWhole ? '…' : part);
    from = end;
  }
  return kept + text.slice(from);
}

/** What a log or an error may say: nothing that is the resident's own, and no address's query. */
export const reportable = (text: string): string =>
  withoutQueries(hidden.reduce((left, part) => without(left, part), text));

import mime from 'mime';

/** A quoted name. The extended form, `filename*`, is passed over; an unquoted one isn't used. */
const parameter = /filename[^;\r\n=*]*=(?:"((?:[^"\\]|\\.)*)")?/;
/** Signs with a meaning in paths, and what can't be seen. */
const forbidden = /[/\\?<>:*|"]|[^ -~\u00a0-\u{10ffff}]/gu;
/** In characters of up to four bytes: a file system takes 255 bytes. */
const LONGEST_NAME = 60;

/** What a file is called, by its headers in lower case. "" when its type is unknown. */
export function computeFilename(headers: Record<string, string>, fallback: string): string {
  const extension = mime.getExtension(headers['content-type'] ?? '');
  if (!extension) return '';
  const given = parameter.exec(headers['content-disposition'] ?? '')?.[1]?.replace(forbidden, '_');
  const name = (given || fallback).replace(/\.[^.]*$/, '');
  return `${[...name].slice(0, LONGEST_NAME).join('')}.${extension}`;
}

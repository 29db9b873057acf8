import { Mime } from 'mime/lite';
import standardTypes from 'mime/types/standard.js';

const microsoft = 'application/vnd.ms-';
const office = 'application/vnd.openxmlformats-officedocument.';
/** Without the library's long list of rare types. */
const types = new Mime(standardTypes, {
  [`${microsoft}excel`]: ['xls'],
  [`${microsoft}outlook`]: ['msg'],
  [`${microsoft}powerpoint`]: ['ppt'],
  [`${office}presentationml.presentation`]: ['pptx'],
  [`${office}spreadsheetml.sheet`]: ['xlsx'],
  [`${office}wordprocessingml.document`]: ['docx'],
});

/** A phone finds no type by itself where a name has a space or an accent. */
export const findFileType = (path: string) => types.getType(path) ?? 'application/octet-stream';

/** A quoted name. The extended form, `filename*`, is passed over; an unquoted one isn't used. */
const parameter = /filename[^;\r\n=*]*=(?:"((?:[^"\\]|\\.)*)")?/;
/** Signs with a meaning in paths and in the addresses of files, and what can't be seen. */
const forbidden = /[/\\?#%<>:*|"]|[^ -~\u00a0-\u{10ffff}]/gu;
/** In characters of up to four bytes: a file system takes 255 bytes. */
const LONGEST_NAME = 60;

/** What a file is called, by its headers in lower case. "" when its type is unknown. */
export function computeFilename(headers: Record<string, string>, fallback: string): string {
  const extension = types.getExtension(headers['content-type'] ?? '');
  if (!extension) return '';
  const given = parameter.exec(headers['content-disposition'] ?? '')?.[1]?.replace(forbidden, '_');
  const name = (given || fallback).replace(/\.[^.]*$/, '');
  return `${[...name].slice(0, LONGEST_NAME).join('')}.${extension}`;
}

import { computeFilename } from './compute-filename';

const pdf = 'application/pdf';
const word = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document';

test.each([
  // content-disposition, content-type, the file's name
  ['attachment; filename="Lease-2024.docx"', pdf, 'Lease-2024.pdf'],
  ['attachment; filename="House rules.docx"', word, 'House rules.docx'],
  ['attachment; filename="notes"', 'text/plain; charset=utf-8', 'notes.txt'],
  [`attachment; filename*=UTF-8''other; filename="a;b.pdf"`, pdf, 'a;b.pdf'],
  ['attachment; filename=report.pdf', pdf, 'unnamed.pdf'],
  ['attachment; filename=""', pdf, 'unnamed.pdf'],
  ['attachment; filename="open', pdf, 'unnamed.pdf'],
  ['attachment', pdf, 'unnamed.pdf'],
  ['attachment; filename="../../databases/tokens"', pdf, '.._..pdf'],
  ['attachment; filename="%2e%2e%2fBill #12.pdf"', pdf, '_2e_2e_2fBill _12.pdf'],
  ['attachment; filename="Año\t1 🏠.pdf"', pdf, 'Año_1 🏠.pdf'],
  [`attachment; filename="${'é'.repeat(300)}.pdf"`, pdf, `${'é'.repeat(60)}.pdf`],
  ['attachment; filename="a.xyz"', 'application/x-nobody-knows', ''],
])('%s as %s is called %s', (disposition, type, name) => {
  const headers = { 'content-disposition': disposition, 'content-type': type };
  expect(computeFilename(headers, 'unnamed')).toBe(name);
});

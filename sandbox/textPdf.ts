import { buffer } from 'node:stream/consumers';

/** A document of plain lines, page by page, in letters of one width. */
export const textPdf = async (pages: string[][]): Promise<Buffer> => {
  const { default: PDFDocument } = await import('pdfkit');
  const pdf = new PDFDocument({ size: 'A4', margin: 36, autoFirstPage: false });
  const bytes = buffer(pdf);
  for (const lines of pages) {
    pdf.addPage().font('Courier').fontSize(9).text(lines.join('\n'), { lineGap: 3 });
  }
  pdf.end();
  return bytes;
};

const LINE_HEIGHT = 13;
const TOP = 800;

// A line ends its text at a bracket, and the standard fonts know the letters of Western Europe.
const toPdfText = (line: string) => line.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\xff]/g, '?');

const contentOf = (lines: string[]) => {
  const texts = lines.map((line) => `(${toPdfText(line)}) Tj T*`).join('\n');
  return `BT /F1 9 Tf ${LINE_HEIGHT} TL 40 ${TOP} Td\n${texts}\nET`;
};

/** A document of plain lines, page by page, in letters of one width. */
export const textPdf = (pages: string[][]): Buffer => {
  const pageId = (index: number) => 4 + index * 2;
  const kids = pages.map((_, index) => `${pageId(index)} 0 R`).join(' ');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} /MediaBox [0 0 595 842] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Courier /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((lines, index) => {
      const content = contentOf(lines);
      const resources = '/Resources << /Font << /F1 3 0 R >> >>';
      return [
        `<< /Type /Page /Parent 2 0 R ${resources} /Contents ${pageId(index) + 1} 0 R >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let document = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    const offset = document.length;
    document += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`;
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\n`;
  return Buffer.from(
    `${document}${table}${trailer}startxref\n${document.length}\n%%EOF\n`,
    'latin1',
  );
};

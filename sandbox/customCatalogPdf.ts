/*
 * Draws PDFs with pdfkit and hands them back as buffers: either plain pictures, one to a page, or
 * a member's own catalog with welcome page, optional cover and product pages. Both exported
 * functions open a document with newPdf, start collecting its bytes, draw page after page and then
 * end it. The draw functions share the document's state, above all the current page and the text
 * position pdf.y, so their order is the order on paper. Positions are counted in points from the
 * top left corner.
 */
import { buffer } from 'node:stream/consumers';
import type { CatalogItem, CustomCatalog } from './customCatalogRecord';
import { renderPicture } from './pictures/pictures';

/**
 * In points, 72 to the inch: a page is 7.5 by 10 inches.
 */
const WIDTH = 540;
const HEIGHT = 720;
const MARGIN = 30;
const WHITE = '#ffffff';
const INK = '#2a2028';
const QUIET = '#6d6470';
const PINK = '#CB257C';
const BLUE = '#1B497E';
const LINE = '#e3dce1';

type Pdf = PDFKit.PDFDocument;

/** Who loads the sandbox into a process of her own gets a mark behind the file's name. */
const roboto = (weight: string) =>
  require.resolve(`@expo-google-fonts/roboto/${weight}/Roboto_${weight}.ttf`).replace(/\?.*/, '');

const newPdf = async (title: string, author?: string) => {
  // Only when one is wanted: it would make every start slower.
  const { default: PDFDocument } = await import('pdfkit');
  // Without a first page of its own, the document begins with the page that the caller adds;
  // otherwise a blank one would lead.
  const pdf = new PDFDocument({
    size: [WIDTH, HEIGHT],
    margin: 0,
    autoFirstPage: false,
    info: { Title: title, Author: author ?? 'Corvessa' },
  });
  pdf.registerFont('plain', roboto('400Regular'));
  pdf.registerFont('bold', roboto('700Bold'));
  return pdf;
};

const pictureOf = async (path: string, width: number) => {
  // JPEG is one of the two formats that pdfkit can embed, PNG being the other.
  const picture = await renderPicture({ path, width }, 'jpeg');
  // One missing picture rejects the whole PDF instead of leaving a gap in it.
  if (!picture) throw new Error(`No picture ${path}`);
  return picture;
};

/** The pictures of a catalog's pages, bound together. */
export const pagesPdf = async (title: string, pictures: string[]): Promise<Buffer> => {
  const pdf = await newPdf(title);
  // Reading starts here, but the promise settles only once pdf.end() has closed the stream;
  // awaiting it before that would hang.
  const bytes = buffer(pdf);
  for (const path of pictures) {
    pdf.addPage().image(await pictureOf(path, 900), 0, 0, { width: WIDTH, height: HEIGHT });
  }
  pdf.end();
  return bytes;
};

/** Her greeting, the cover, and then the products with the prices that she asks. */
export const customCatalogPdf = async (catalog: CustomCatalog): Promise<Buffer> => {
  const pdf = await newPdf(`${catalog.name} de ${catalog.owner}`, catalog.owner);
  const bytes = buffer(pdf);
  drawWelcome(pdf.addPage(), catalog);
  if (catalog.cover) {
    const cover = await pictureOf(catalog.cover, 900);
    pdf.addPage().image(cover, 0, 0, { width: WIDTH, height: HEIGHT });
  }
  for (const [index, items] of catalog.pages.entries()) {
    // A page's pictures are rendered together, but the pages one after another, which keeps them
    // in order. Promise.all keeps the order of the items, so pictures[place] belongs to the item
    // at that place.
    const pictures = await Promise.all(
      items.map(({ product }) => pictureOf(`productos/${product.id}_1.jpg`, 360)),
    );
    // Numbers count product pages only; the welcome page and the cover have none.
    drawFrame(pdf.addPage(), catalog, index + 1);
    for (const [place, item] of items.entries()) drawItem(pdf, item, pictures[place], place);
  }
  pdf.end();
  return bytes;
};

interface Style extends PDFKit.Mixins.TextOptions {
  size: number;
  tone?: string;
  bold?: boolean;
}

const write = (pdf: Pdf, text: string, x: number, y: number, style: Style) => {
  // Size, tone and bold are ours; what remains goes to pdfkit. Font, size and colour are set on
  // each call because the document keeps those of the text before.
  const { size, tone = INK, bold, ...options } = style;
  pdf.font(bold ? 'bold' : 'plain').fontSize(size);
  pdf.fillColor(tone).text(text, x, y, options);
};

const drawWelcome = (pdf: Pdf, catalog: CustomCatalog) => {
  const { greeting, owner, phone, email, storeId, validUntil } = catalog;
  const band = pdf.linearGradient(0, 0, WIDTH, 420).stop(0, BLUE).stop(1, PINK);
  pdf.rect(0, 0, WIDTH, 420).fill(band);
  const line = (text: string, y: number, style: Style) =>
    write(pdf, text, 60, y, { width: WIDTH - 120, align: 'center', ...style });

  line('Corvessa', 64, { size: 40, tone: WHITE, bold: true });
  line('Bienvenid@', 150, { size: 30, tone: WHITE, bold: true });
  // From 204 the greeting may fill 196 points, so it ends at 400, inside the band of 420; longer
  // text is cut with an ellipsis.
  line(greeting, 204, { size: 18, tone: WHITE, lineGap: 4, height: 196, ellipsis: true });
  line(owner, 456, { size: 22, bold: true });
  // From here pdf.y, where the last text ended, places the lines, so those left out leave no gap.
  if (phone || email) line('Contáctame para cualquier duda', pdf.y + 10, { size: 15, tone: QUIET });
  if (phone) line(`+52 ${phone}`, pdf.y + 8, { size: 15, link: `tel:+52${phone}` });
  if (email) line(email, pdf.y + 4, { size: 15, link: `mailto:${email}` });
  if (storeId) {
    const store = `corvessa.example/tienda/${storeId}`;
    line('Haz tu pedido en mi tienda', pdf.y + 14, { size: 15, tone: QUIET });
    line(store, pdf.y + 4, { size: 15, tone: PINK, link: encodeURI(`https://${store}`) });
  }
  if (validUntil) line(`Vigente hasta el ${validUntil}`, 680, { size: 12, tone: QUIET });
};

const drawFrame = (pdf: Pdf, { name, owner }: CustomCatalog, page: number) => {
  const across = { width: WIDTH - 2 * MARGIN };
  pdf.rect(0, 0, WIDTH, 44).fill(BLUE);
  write(pdf, name, MARGIN, 14, { size: 14, tone: WHITE, bold: true });
  write(pdf, owner, MARGIN, 14, { ...across, size: 14, tone: WHITE, align: 'right' });
  write(pdf, String(page), MARGIN, HEIGHT - 22, {
    ...across,
    size: 10,
    tone: QUIET,
    align: 'center',
  });
};

/**
 * Two columns fill the width between the margins: 232 + 16 + 232 = 480. Two rows from 60 end at
 * 692, just above the page number at 698, so a page holds four items.
 */
const CELL = { width: 232, height: 308, gap: 16 };
const PRICE_HEIGHT = 62;

const drawItem = (pdf: Pdf, item: CatalogItem, picture: Buffer | undefined, place: number) => {
  const { product, price, isSoldOut } = item;
  // Places run from left to right, then down: place 3 is in column 1 and row 1, at left 278 and
  // top 384.
  const left = MARGIN + (place % 2) * (CELL.width + CELL.gap);
  const top = 60 + Math.floor(place / 2) * (CELL.height + CELL.gap);
  pdf.roundedRect(left, top, CELL.width, CELL.height, 10).lineWidth(1).stroke(LINE);

  // Without a price there is more room for the picture.
  const size = price === undefined && !isSoldOut ? 170 + PRICE_HEIGHT - 14 : 170;
  if (picture) {
    const fit: [number, number] = [CELL.width - 24, size];
    pdf.image(picture, left + 12, top + 10, { fit, align: 'center', valign: 'center' });
  }
  const x = left + 12;
  const y = top + size + 20;
  const inside = { width: CELL.width - 24, height: 18, ellipsis: true };
  write(pdf, product.name, x, y, { ...inside, size: 13, bold: true });
  const sizes = product.sizes.map(({ label }) => label);
  // Takes the first and last label as they stand, so the product's sizes must be in order.
  const range = sizes.length > 1 ? `Tallas ${sizes[0]} a ${sizes.at(-1)}` : sizes[0];
  write(pdf, `ID ${product.id} · ${range}`, x, y + 18, { ...inside, size: 10, tone: QUIET });
  if (isSoldOut) write(pdf, 'Agotado', x, y + 54, { size: 13, tone: QUIET, bold: true });
  // The price is passed again because the check narrows only the variable, not the item's optional
  // field.
  if (price !== undefined) drawPrice(pdf, { ...item, price }, x, y + 42);
};

const pesos = (amount: number) => `$${amount.toLocaleString('es-MX')}`;

const drawPrice = (
  pdf: Pdf,
  { price, isLowest, installments }: CatalogItem & { price: number },
  x: number,
  y: number,
) => {
  const box = (left: number, width: number) =>
    pdf.roundedRect(left, y, width, PRICE_HEIGHT, 6).lineWidth(0.8).stroke(INK);
  // The price box of 84, a gap of 6 and the instalment box of 118 make 208, the cell's width less
  // 12 on either side.
  const centred = { width: 84, align: 'center' } as const;
  box(x, 84);
  write(pdf, isLowest ? 'Desde' : 'Precio', x, y + 12, { ...centred, size: 9, tone: QUIET });
  write(pdf, pesos(price), x, y + 25, { ...centred, size: 19, tone: PINK, bold: true });
  if (!installments) return;

  const { weekly_payments, installment_weeks, downpayment } = installments;
  const part = (amount: number, label: string, top: number) => {
    // The line stays open, so the label follows the amount in smaller type; no other text may be
    // written in between.
    write(pdf, pesos(amount), x + 98, top, { size: 14, bold: true, continued: true });
    pdf.font('plain').fontSize(10).text(` ${label}`);
  };
  box(x + 90, 118);
  if (downpayment) part(downpayment, 'enganche', y + 11);
  // Two lines share the box at 11 and 34; without a down payment the only one sits near the
  // middle, at 22.
  part(weekly_payments, `x${installment_weeks} pagos`, y + (downpayment ? 34 : 22));
};

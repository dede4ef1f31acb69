/** A size of the guide, its cells in the order of the table's titles. */
export interface SizeRow {
  size1: number | string;
  /** Stands below the first cell. */
  labelSize1?: string;
  size2?: number | string;
  size3?: number | string;
  size4?: number | string;
  size5?: number | string;
  size6?: number | string;
  size7?: number | string;
  size8?: number | string;
  size9?: number | string;
}

type Cell = number | string;

const toRow = (cells: Cell[], labelSize1?: string): SizeRow => ({
  size1: '',
  ...Object.fromEntries(cells.map((cell, index) => [`size${index + 1}`, cell])),
  ...(labelSize1 !== undefined && { labelSize1 }),
});

const rows = (...table: Cell[][]) => table.map((cells) => toRow(cells));

/** Each row begins with what stands below its first cell. */
const labelledRows = (...table: [label: string, ...Cell[]][]) =>
  table.map(([label, ...cells]) => toRow(cells, label));

/**
 * The size guide. Feet, and lengths of clothes without a unit, are in centimetres. Of most tables of
 * clothes the shop has given one size; the others follow it in even steps until it gives them, too.
 */
export const tableData = {
  headerShoesSizes: ['MEX*', 'USA', 'EURO', 'UK'],
  headerWomenClothesSizesUpper: ['Talla', 'Busto', 'Cintura', 'Cadera'],
  headerClothesSizesLower: ['Talla', 'Cintura', 'Cadera', 'Entrepierna'],
  headerWomenBrasierSizes: ['Tallas', 'Copa/\nContorno/\nBusto', 'Contorno/\nBajo/\nBusto'],
  headerWomenPantaletasSizes: ['Tallas', 'Cintura', 'Cadera'],
  headerWomenRegularesSizes: ['MEX', 'MEX', 'USA', 'Cintura', 'Cadera', 'Entrepierna'],
  headerWomenCurvySizes: ['MEX', 'Cintura', 'Cadera', 'Entrepierna'],
  headerMenPlayeraCorta: ['MEX', 'USA', 'Pecho', 'Espalda', 'Largo'],
  headerMenCamisa: [
    'MEX',
    'MEX',
    'USA',
    'Pecho',
    'Cintura',
    'Largo',
    'Largo Manga',
    'Espalda',
    'Cuello',
  ],
  headerMenPlayeraLarga: ['MEX', 'USA', 'Pecho', 'Espalda', 'Largo', 'Largo\nManga'],
  headerMenSudadera: ['MEX', 'USA', 'Pecho', 'Espalda', 'Largo'],
  headerMenPantalon: ['MEX', 'MEX', 'USA', 'Cintura', 'Cadera', 'Entrepierna'],
  headerMenJogger: ['MEX', 'MEX', 'USA', 'Cintura', 'Largo costado'],
  headerMenPants: ['MEX', 'MEX', 'USA', 'Cintura', 'Cadera', 'Largo costado'],
  headerMenBermuda: ['MEX', 'MEX', 'USA', 'Cintura', 'Cadera', 'Entrepierna'],
  headerKidsClothesSizes: ['Talla', 'Altura', 'Pecho', 'Cintura', 'Cadera', 'Entrepierna'],
  headerBabiesClothesSizes: ['Talla*', 'Altura', 'Pecho', 'Cintura', 'Cadera', 'Entrepierna'],

  menShoesSizes: rows(
    [25, 7, 40, 6.5],
    [25.5, 7.5, 41, 7],
    [26, 8, 41.5, 7.5],
    [26.5, 8.5, 42, 8],
    [27, 9, 43, 8.5],
    [27.5, 9.5, 43.5, 9],
    [28, 10, 44, 9.5],
    [28.5, 10.5, 44.5, 10],
    [29, 11, 45, 10.5],
    [29.5, 11.5, 46, 11],
    [30, 12, 46.5, 11.5],
    [30.5, 12.5, 47, 12],
    [31, 13, 48, 12.5],
  ),
  womenShoesSizes: rows(
    [22, 5, 35, 2.5],
    [22.5, 5.5, 35.5, 3],
    [23, 6, 36, 3.5],
    [23.5, 6.5, 37, 4],
    [24, 7, 37.5, 4.5],
    [24.5, 7.5, 38, 5],
    [25, 8, 38.5, 5.5],
    [25.5, 8.5, 39, 6],
    [26, 9, 40, 6.5],
    [26.5, 9.5, 40.5, 7],
    [27, 10, 41, 7.5],
  ),
  kidsShoesSizes: rows(
    [12, 3, 19, 3],
    [13, 4, 20, 4],
    [13.5, 5, 21, 5],
    [14, 6, 22, 6],
    [14.5, 7, 24, 7],
    [15, 8, 25, 8],
    [15.5, 9, 26, 9],
    [16, 10, 28, 9],
    [17, 11, 29, 10],
    [18, 12, 30, 11],
    [19, 13, 31, 12],
    [20, 1, 32, 13],
    [21, 2, 33, 1],
  ),
  womenClothesSizesUpper: labelledRows(
    ['XXCH', 3, 80, 62.5, 85],
    ['5 / XCH', 28, 85, 67.5, 90],
    ['7 / CH', 30, 90, 72.5, 95],
    ['9 / M', 32, 95, 77.5, 100],
    ['11 / L', 34, 100, 82.5, 105],
    ['13 / XL', 36, 105, 87.5, 110],
    ['15 / XXL', 38, 110, 92.5, 115],
    ['17', 40, '', 97.5, 120],
    ['19', 42, '', 102.5, 125],
    ['21', 44, '', 107.5, 130],
    ['23', 46, '', 112.5, 135],
  ),
  womenClothesSizesLower: labelledRows(
    ['XXCH', 3, 62.5, 85, 79],
    ['XCH', 5, 67.5, 90, 79],
    ['CH', 7, 72.5, 95, 79],
    ['M', 9, 77.5, 100, 79],
    ['L', 11, 82.5, 105, 79],
    ['XL', 13, 87.5, 110, 79],
    ['XXL', 15, 92.5, 115, 79],
    ['', 17, 97.5, 120, 79],
    ['', 19, 102.5, 125, 79],
    ['', 21, 107.5, 130, 79],
    ['', 23, 112.5, 135, 79],
  ),
  womenBrasierSizes: rows(
    ['32B', '85cm', '78cm'],
    ['34B', '90cm', '83cm'],
    ['36B', '95cm', '88cm'],
    ['38B', '100cm', '93cm'],
    ['40B', '105cm', '98cm'],
    ['34C', '92.5cm', '83cm'],
    ['36C', '97.5cm', '88cm'],
    ['38C', '102.5cm', '93cm'],
    ['40C', '107.5cm', '98cm'],
  ),
  womenPantaletasSizes: rows(
    ['ECH', '68cm', '90cm'],
    ['CH', '73cm', '95cm'],
    ['M', '78cm', '100cm'],
    ['G', '83cm', '105cm'],
    ['EG', '88cm', '110cm'],
    ['EEG', '93cm', '115cm'],
  ),
  womenRegularesSizes: rows(
    ['3', 'EECH', 'XXS', '62.5cm', '85cm', '79cm'],
    ['5', 'ECH', 'XS', '67.5cm', '90cm', '79cm'],
    ['7', 'CH', 'S', '72.5cm', '95cm', '79cm'],
    ['9', 'M', 'M', '77.5cm', '100cm', '79cm'],
    ['11', 'G', 'L', '82.5cm', '105cm', '79cm'],
    ['13', 'EG', 'XL', '87.5cm', '110cm', '79cm'],
    ['15', 'EEG', 'XXL', '92.5cm', '115cm', '79cm'],
    ['17', 'EEEG', 'XXXL', '97.5cm', '120cm', '79cm'],
    ['19', '', '', '102.5cm', '125cm', '79cm'],
    ['21', '', '', '107.5cm', '130cm', '79cm'],
    ['23', '', '', '112.5cm', '135cm', '79cm'],
  ),
  womenCurvySizes: rows(
    ['36', '91cm', '112.5cm', '79 cm'],
    ['38', '96cm', '117.5cm', '79 cm'],
    ['40', '101cm', '122.5cm', '79 cm'],
    ['42', '106cm', '127.5cm', '79 cm'],
  ),
  menPlayeraCortaSizes: rows(
    ['XCH', 'XS', '94cm', '42cm', '67cm'],
    ['CH', 'S', '99cm', '43.5cm', '69cm'],
    ['M', 'M', '104cm', '45cm', '71cm'],
    ['G', 'L', '109cm', '46.5cm', '73cm'],
    ['XG', 'XL', '114cm', '48cm', '75cm'],
    ['XXG', 'XXL', '119cm', '49.5cm', '77cm'],
  ),
  menCamisaSizes: rows(
    ['38cm', 'XCH', 'XS', '101.5cm', '93cm', '72cm', '65.4cm', '44.1cm', '39.1cm'],
    ['40cm', 'CH', 'S', '106.5cm', '98cm', '74cm', '66.4cm', '45.6cm', '41.1cm'],
    ['42cm', 'M', 'M', '111.5cm', '103cm', '76cm', '67.4cm', '47.1cm', '43.1cm'],
    ['44cm', 'G', 'L', '116.5cm', '108cm', '78cm', '68.4cm', '48.6cm', '45.1cm'],
    ['46cm', 'XG', 'XL', '121.5cm', '113cm', '80cm', '69.4cm', '50.1cm', '47.1cm'],
    ['48cm', 'XXG', 'XXL', '126.5cm', '118cm', '82cm', '70.4cm', '51.6cm', '49.1cm'],
  ),
  menPlayeraLargaSizes: rows(
    ['XCH', 'XS', '96cm', '42.5cm', '67cm', '60cm'],
    ['CH', 'S', '101cm', '44cm', '69cm', '61cm'],
    ['M', 'M', '106cm', '45.5cm', '71cm', '62cm'],
    ['G', 'L', '111cm', '47cm', '73cm', '63cm'],
    ['XG', 'XL', '116cm', '48.5cm', '75cm', '64cm'],
    ['XXG', 'XXL', '121cm', '50cm', '77cm', '65cm'],
  ),
  menSudaderaSizes: rows(
    ['XCH', 'XS', '103.5cm', '53cm', '69cm'],
    ['CH', 'S', '108.5cm', '54.5cm', '71cm'],
    ['M', 'M', '113.5cm', '56cm', '73cm'],
    ['G', 'L', '118.5cm', '57.5cm', '75cm'],
    ['XG', 'XL', '123.5cm', '59cm', '77cm'],
    ['XXG', 'XXL', '128.5cm', '60.5cm', '79cm'],
  ),
  menPantalonSizes: rows(
    ['28', 'XCH', 'XS', '79cm', '95cm', '79cm'],
    ['30', 'CH', 'S', '84cm', '100cm', '79cm'],
    ['32', 'M', 'M', '89cm', '105cm', '79cm'],
    ['34', 'G', 'L', '94cm', '110cm', '79cm'],
    ['36', 'XG', 'XL', '99cm', '115cm', '79cm'],
    ['38', 'XXG', 'XXL', '104cm', '120cm', '79cm'],
  ),
  menJoggerSizes: rows(
    ['28', 'XCH', 'XS', '70cm', '94cm'],
    ['30', 'CH', 'S', '75cm', '95cm'],
    ['32', 'M', 'M', '80cm', '96cm'],
    ['34', 'G', 'L', '85cm', '97cm'],
    ['36', 'XG', 'XL', '90cm', '98cm'],
    ['38', 'XXG', 'XXL', '95cm', '99cm'],
  ),
  menPantsSizes: rows(
    ['28', 'XCH', 'XS', '72cm', '94cm', '98cm'],
    ['30', 'CH', 'S', '77cm', '99cm', '99cm'],
    ['32', 'M', 'M', '82cm', '104cm', '100cm'],
    ['34', 'G', 'L', '87cm', '109cm', '101cm'],
    ['36', 'XG', 'XL', '92cm', '114cm', '102cm'],
    ['38', 'XXG', 'XXL', '97cm', '119cm', '103cm'],
  ),
  menBermudaSizes: rows(
    ['28', 'XCH', 'XS', '79cm', '98cm', '19cm'],
    ['30', 'CH', 'S', '84cm', '103cm', '19cm'],
    ['32', 'M', 'M', '89cm', '108cm', '19cm'],
    ['34', 'G', 'L', '94cm', '113cm', '19cm'],
    ['36', 'XG', 'XL', '99cm', '118cm', '19cm'],
    ['38', 'XXG', 'XXL', '104cm', '123cm', '19cm'],
  ),
  kidsMaleClothesSizes: rows(
    ['3-4', 104, 56, 56, 58.5, 43.5],
    ['4-5', 110, 58.5, 57, 61.5, 47.5],
    ['5-6', 116, 61, 58, 64.5, 51.5],
    ['6-7', 122, 63.5, 59, 67.5, 55.5],
    ['7-8', 128, 66, 60, 70, 59.5],
    ['8-9', 134, 68.5, 61, 72.5, 63.5],
    ['9-10', 140, 71, 62, 75, 67.5],
    ['10-11', 146, 73.5, 63, 77.5, 71.5],
  ),
  kidsFemaleClothesSizes: rows(
    ['3-4', 104, 56, 56, 58.5, 43.5],
    ['4-5', 110, 58.5, 57, 61.5, 47.5],
    ['5-6', 116, 61, 58, 64.5, 51.5],
    ['6-7', 122, 63.5, 59, 67.5, 55.5],
    ['7-8', 128, 66, 59.5, 70, 59],
    ['8-9', 134, 68.5, 60.5, 73, 63],
    ['9-10', 140, 71, 61.5, 76, 67],
    ['10-11', 146, 73.5, 62.5, 79, 71],
  ),
  babiesMonthsClothesSizes: rows(
    ['3-6', 62, 44.5, 45.5, 45, 23],
    ['6-9', 68, 46, 47, 47, 26],
    ['9-12', 74, 47.5, 48.5, 49, 29],
    ['12-18', 80, 49, 50.5, 51, 32],
    ['18-24', 86, 51, 52, 53, 35],
  ),
  babiesYearsClothesSizes: rows(
    ['1', 80, 49, 50.5, 51, 32],
    ['2', 86, 51, 52, 53, 35],
    ['3', 92, 52.5, 54, 54.5, 38],
    ['3X', 98, 54, 55.5, 56.5, 40.5],
  ),
};

export interface MeasuringSection {
  id: number;
  title: string;
  subtitle: string;
  imageTitle: string;
  /** The name of a picture. */
  image: string;
}

const INTRODUCTION = 'Para elegir la talla correcta, debes medir tu cuerpo de la siguiente manera';

const measure = (name: string, how: string) => `${name}\n${how}`;
const text = (...paragraphs: string[]) => paragraphs.join('\n\n');

const waist =
  'Pasa la cinta alrededor de tu cuerpo, uno o dos dedos arriba del ombligo. No la aprietes.';
const hips = 'Junta los pies y pasa la cinta por la parte más ancha de tu cadera.';
const inseam =
  'Mide la parte interior de la pierna, de la entrepierna al tobillo, con la cinta recta.';

const picture = (id: number, imageTitle: string, image: string): MeasuringSection => ({
  id,
  title: '',
  subtitle: '',
  imageTitle,
  image,
});

export const howToSizeManSections: MeasuringSection[] = [
  {
    ...picture(1, 'A. Playera manga corta', 'ropa_caballero-a'),
    title: 'Cómo medir partes altas',
    subtitle: text(
      INTRODUCTION,
      measure('PECHO', 'Pasa la cinta por la parte más ancha del pecho, a un mismo nivel.'),
      measure('ESPALDA', 'Mide la parte más ancha de la espalda, con la cinta a un mismo nivel.'),
      measure(
        'CUELLO',
        'Mide el cuello de una camisa por dentro, de punta a punta y en línea recta.',
      ),
    ),
  },
  picture(2, 'B. Camisa', 'ropa_caballero-b'),
  picture(3, 'C. Playera manga larga', 'ropa_caballero-c'),
  picture(4, 'D. Sudadera', 'ropa_caballero-d'),
  {
    ...picture(5, 'E. Pantalon', 'ropa_caballero-e'),
    title: 'Cómo medir partes bajas',
    subtitle: text(
      measure('CINTURA', waist),
      measure('CADERA', hips),
      measure('ENTREPIERNA', inseam),
    ),
  },
  picture(6, 'F. Jogger', 'ropa_caballero-f'),
  picture(7, 'F. Pants', ''),
  picture(8, 'G. Bermuda', 'ropa_caballero-g'),
];

export const howToSizeWomanSections: MeasuringSection[] = [
  picture(1, '', 'women-measures'),
  {
    ...picture(2, 'BRASIER y PANTALETAS', 'ropa_dama-a'),
    title: 'BRA: Cómo medir',
    subtitle: text(
      INTRODUCTION,
      measure('Copa / contorno busto', 'Pasa la cinta por la parte más alta del busto.'),
      measure(
        'Contorno bajo busto',
        'Pasa la cinta por el diafragma, justo debajo de la varilla del bra.',
      ),
    ),
  },
  {
    ...picture(3, 'BODIES', 'ropa_dama-b'),
    title: 'BODIES: Cómo medir',
    subtitle: INTRODUCTION,
  },
  {
    ...picture(4, 'REGULARES Y CURVY', 'ropa_dama-c'),
    title: 'Cómo medir',
    subtitle: text(
      INTRODUCTION,
      measure('CINTURA', waist),
      measure('CADERAS', hips),
      measure('LARGO', inseam),
    ),
  },
];

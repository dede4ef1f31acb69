import { BodyType } from '@/domain/productTypes';
import { tableData as data, type SizeRow } from '@/domain/sizeGuide';

interface GuideTable {
  title?: string;
  headers: string[];
  rows: SizeRow[];
  note?: string;
}

const IN_CENTIMETRES = 'Todas las medidas son en centímetros';

const clothes: Record<string, GuideTable[]> = {
  [BodyType.MAN]: [
    {
      title: 'Playera manga corta',
      headers: data.headerMenPlayeraCorta,
      rows: data.menPlayeraCortaSizes,
    },
    { title: 'Camisa', headers: data.headerMenCamisa, rows: data.menCamisaSizes },
    {
      title: 'Playera manga larga',
      headers: data.headerMenPlayeraLarga,
      rows: data.menPlayeraLargaSizes,
    },
    { title: 'Sudadera', headers: data.headerMenSudadera, rows: data.menSudaderaSizes },
    { title: 'Pantalon', headers: data.headerMenPantalon, rows: data.menPantalonSizes },
    { title: 'Jogger', headers: data.headerMenJogger, rows: data.menJoggerSizes },
    { title: 'Pants', headers: data.headerMenPants, rows: data.menPantsSizes },
    { title: 'Bermuda', headers: data.headerMenBermuda, rows: data.menBermudaSizes },
  ],
  [BodyType.WOMAN]: [
    {
      title: 'Partes altas',
      headers: data.headerWomenClothesSizesUpper,
      rows: data.womenClothesSizesUpper,
      note: IN_CENTIMETRES,
    },
    {
      title: 'Partes bajas',
      headers: data.headerClothesSizesLower,
      rows: data.womenClothesSizesLower,
      note: IN_CENTIMETRES,
    },
    { title: 'BRASIER', headers: data.headerWomenBrasierSizes, rows: data.womenBrasierSizes },
    {
      title: 'PANTALETAS',
      headers: data.headerWomenPantaletasSizes,
      rows: data.womenPantaletasSizes,
    },
    { title: 'REGULARES', headers: data.headerWomenRegularesSizes, rows: data.womenRegularesSizes },
    { title: 'CURVY', headers: data.headerWomenCurvySizes, rows: data.womenCurvySizes },
  ],
  [BodyType.BOY]: [
    { headers: data.headerKidsClothesSizes, rows: data.kidsMaleClothesSizes, note: IN_CENTIMETRES },
  ],
  [BodyType.GIRL]: [
    {
      headers: data.headerKidsClothesSizes,
      rows: data.kidsFemaleClothesSizes,
      note: IN_CENTIMETRES,
    },
  ],
  [BodyType.BABY]: [
    {
      title: 'Bebés meses',
      headers: data.headerBabiesClothesSizes,
      rows: data.babiesMonthsClothesSizes,
      note: `${IN_CENTIMETRES}. *Talla en meses.`,
    },
    {
      title: 'Bebés minis',
      headers: data.headerBabiesClothesSizes,
      rows: data.babiesYearsClothesSizes,
      note: `${IN_CENTIMETRES}. *Talla en años.`,
    },
  ],
};

const shoes: Record<string, SizeRow[]> = {
  [BodyType.WOMAN]: data.womenShoesSizes,
  [BodyType.BOY]: data.kidsShoesSizes,
  [BodyType.GIRL]: data.kidsShoesSizes,
  [BodyType.BABY]: data.kidsShoesSizes,
};

/** Unknown wearers find men's shoes, and no clothes. */
export const getSizeTables = (isFootwear: boolean, bodyType = ''): GuideTable[] =>
  isFootwear
    ? [
        {
          headers: data.headerShoesSizes,
          rows: shoes[bodyType] ?? data.menShoesSizes,
          note: '* Las medidas son en centímetros',
        },
      ]
    : (clothes[bodyType] ?? []);

import { type SizeRow, tableData } from './sizeGuide';

const tables: [title: keyof typeof tableData, ...rows: (keyof typeof tableData)[]][] = [
  ['headerShoesSizes', 'menShoesSizes', 'womenShoesSizes', 'kidsShoesSizes'],
  ['headerWomenClothesSizesUpper', 'womenClothesSizesUpper'],
  ['headerClothesSizesLower', 'womenClothesSizesLower'],
  ['headerWomenBrasierSizes', 'womenBrasierSizes'],
  ['headerWomenPantaletasSizes', 'womenPantaletasSizes'],
  ['headerWomenRegularesSizes', 'womenRegularesSizes'],
  ['headerWomenCurvySizes', 'womenCurvySizes'],
  ['headerMenPlayeraCorta', 'menPlayeraCortaSizes'],
  ['headerMenCamisa', 'menCamisaSizes'],
  ['headerMenPlayeraLarga', 'menPlayeraLargaSizes'],
  ['headerMenSudadera', 'menSudaderaSizes'],
  ['headerMenPantalon', 'menPantalonSizes'],
  ['headerMenJogger', 'menJoggerSizes'],
  ['headerMenPants', 'menPantsSizes'],
  ['headerMenBermuda', 'menBermudaSizes'],
  ['headerKidsClothesSizes', 'kidsMaleClothesSizes', 'kidsFemaleClothesSizes'],
  ['headerBabiesClothesSizes', 'babiesMonthsClothesSizes', 'babiesYearsClothesSizes'],
];

const cellsOf = (row: SizeRow | string) =>
  Object.entries(row).flatMap(([name, cell]) => (name === 'labelSize1' ? [] : [cell]));

test.each(tables)('every row has a cell for each title of %s', (header, ...names) => {
  for (const name of names) {
    expect(tableData[name].length).toBeGreaterThan(3);
    for (const row of tableData[name]) {
      expect(cellsOf(row)).toHaveLength(tableData[header].length);
    }
  }
});

test('the sizes that the shop has given stand in their tables', () => {
  const { womenClothesSizesUpper, menCamisaSizes, kidsShoesSizes } = tableData;
  expect(womenClothesSizesUpper[3]).toEqual({
    size1: 32,
    labelSize1: '9 / M',
    size2: 95,
    size3: 77.5,
    size4: 100,
  });
  expect(cellsOf(menCamisaSizes[2] ?? '').join(' ')).toBe(
    '42cm M M 111.5cm 103cm 76cm 67.4cm 47.1cm 43.1cm',
  );
  expect(kidsShoesSizes.map(cellsOf)).toContainEqual([16, 10, 28, 9]);
});

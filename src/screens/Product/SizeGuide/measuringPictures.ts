type Point = [x: number, y: number];

export interface MeasuringDrawing {
  /** The garment or the body, in a square of 320. */
  shapes: string[];
  /** Seams, buttons and faces. */
  details?: string;
  /** Where the tape lies, and what it measures there. */
  measures: { from: Point; to: Point; name: string }[];
  /** What the text beside the picture calls by a letter. */
  letters?: { text: string; at: Point }[];
}

const across = (name: string, y: number, left: number, right: number) => ({
  name,
  from: [left, y] as Point,
  to: [right, y] as Point,
});
const down = (name: string, x: number, top: number, bottom: number) => ({
  name,
  from: [x, top] as Point,
  to: [x, bottom] as Point,
});

const trousers = (hem: number, flare = 0): string => {
  const out = (hem - 40) * 0.06 + flare;
  return `M104 40H216L${216 + out} ${hem}H${176 - flare / 2}L160 128L${144 + flare / 2} ${hem}H${104 - out}Z`;
};
const waistAndHips = [across('Cintura', 40, 104, 216), across('Cadera', 96, 100, 220)];
const waistband = 'M103 54H217M160 54V100';

const longSleeved =
  'M122 52Q160 78 198 52L244 74Q256 82 259 96L286 240L254 248L220 130V286H100V130L66 248L34 240L61 96Q64 82 76 74Z';
const upperMeasures = [across('Pecho', 142, 100, 220), across('Espalda', 98, 84, 236)];

const person = (shoulder: number, waist: number, hips: number): string => {
  const half = (width: number, side: 1 | -1) => 160 + width * side;
  const flank = (side: 1 | -1) =>
    `C${half(shoulder, side)} 84 ${half(shoulder + 4, side)} 92 ${half(shoulder + 5, side)} 104`;
  return [
    `M152 62V74${flank(-1)}`,
    `L${half(shoulder + 20, -1)} 186H${half(shoulder + 9, -1)}L${half(shoulder - 7, -1)} 118`,
    `Q${half(waist - 1, -1)} 142 ${half(waist, -1)} 146Q${half(hips, -1)} 168 ${half(hips, -1)} 192`,
    `L${half(hips - 7, -1)} 300H${half(hips - 24, -1)}L156 204H164`,
    `L${half(hips - 24, 1)} 300H${half(hips - 7, 1)}L${half(hips, 1)} 192`,
    `Q${half(hips, 1)} 168 ${half(waist, 1)} 146Q${half(waist - 1, 1)} 142 ${half(shoulder - 7, 1)} 118`,
    `L${half(shoulder + 9, 1)} 186H${half(shoulder + 20, 1)}L${half(shoulder + 5, 1)} 104`,
    `C${half(shoulder + 4, 1)} 92 ${half(shoulder, 1)} 84 168 74V62Z`,
  ].join('');
};
const head = (radius: number, y: number): string =>
  `M${160 - radius} ${y}a${radius} ${radius * 1.15} 0 1 0 ${radius * 2} 0a${radius} ${radius * 1.15} 0 1 0 ${-radius * 2} 0Z`;

const bodyMeasures = (chest: string, shoulder: number, waist: number, hips: number) => [
  across(chest, 114, 160 - shoulder + 6, 160 + shoulder - 6),
  across('Cintura', 146, 160 - waist, 160 + waist),
  across('Cadera', 188, 160 - hips, 160 + hips),
  down('Entrepierna', 160, 206, 300),
];

const child = (measures: MeasuringDrawing['measures'], details: string): MeasuringDrawing => ({
  shapes: [head(26, 40), person(34, 26, 30)],
  details,
  measures: [down('Altura', 262, 12, 300), ...measures],
});

const baby = (height: number): MeasuringDrawing => ({
  shapes: [
    head(42, 66),
    `M140 112H180Q210 116 222 140L246 176Q238 192 226 186L204 164Q210 196 204 ${height - 62}L214 ${height}H174L166 ${height - 56}H154L146 ${height}H106L116 ${height - 62}Q110 196 116 164L94 186Q82 192 74 176L98 140Q110 116 140 112Z`,
  ],
  details: 'M146 66v2M174 66v2M150 82q10 8 20 0M158 18q8 6 2 12',
  measures: [
    down('Altura', 276, 18, height),
    across('Pecho', 150, 112, 208),
    across('Cintura', 188, 112, 208),
  ],
});

/** By the names that the sections of the guide give them. */
export const measuringPictures: Record<string, MeasuringDrawing> = {
  foot: {
    shapes: [
      'M150 300C112 300 106 262 112 232C118 200 100 168 98 128C96 92 112 70 142 66C190 60 222 80 222 122C222 164 200 196 200 238C200 276 186 300 150 300Z',
      'M104 50a17 21 0 1 0 34 0a17 21 0 1 0-34 0ZM143 40a12 15 0 1 0 24 0a12 15 0 1 0-24 0ZM171 45a10.5 13 0 1 0 21 0a10.5 13 0 1 0-21 0ZM194 56a9 11 0 1 0 18 0a9 11 0 1 0-18 0ZM212 72a8 9.5 0 1 0 16 0a8 9.5 0 1 0-16 0Z',
    ],
    measures: [{ name: '', from: [252, 300], to: [252, 26] }],
    letters: [
      { text: 'A', at: [272, 306] },
      { text: 'B', at: [272, 32] },
    ],
  },
  'women-measures': {
    shapes: [head(19, 40), person(37, 24, 39)],
    details: 'M141 40Q138 62 146 66M179 40Q182 62 174 66',
    measures: bodyMeasures('Busto', 37, 24, 39),
  },
  'men-measures': {
    shapes: [head(19, 40), person(46, 33, 35)],
    measures: bodyMeasures('Pecho', 46, 33, 35),
  },
  'boy-measures': child(bodyMeasures('Pecho', 34, 26, 30), 'M136 30q22-18 48 0'),
  'girl-measures': child(
    bodyMeasures('Pecho', 34, 26, 30),
    'M134 36Q124 56 130 66M186 36Q196 56 190 66M136 30Q160 14 184 30',
  ),
  'baby-months': baby(262),
  'baby-years': baby(296),
  'ropa_dama-a': {
    shapes: [
      'M74 96Q70 150 114 152Q150 152 160 124Q170 152 206 152Q250 150 246 96L230 40H220L228 92Q190 70 160 112Q130 70 92 92L100 40H90Z',
      'M72 196H248Q246 232 222 238Q182 244 174 292H146Q138 244 98 238Q74 232 72 196Z',
    ],
    measures: [
      across('Contorno busto', 110, 76, 244),
      across('Bajo busto', 156, 96, 224),
      across('Cintura', 196, 72, 248),
      across('Cadera', 230, 86, 234),
    ],
  },
  'ropa_dama-b': {
    shapes: [
      'M112 34L120 84Q160 116 200 84L208 34H220L226 108Q206 146 214 194Q216 234 176 296H144Q104 234 106 194Q114 146 94 108L100 34Z',
    ],
    measures: [
      across('Busto', 108, 94, 226),
      across('Cintura', 152, 108, 212),
      across('Cadera', 200, 106, 214),
    ],
  },
  'ropa_dama-c': {
    shapes: [trousers(296)],
    details: waistband,
    measures: [...waistAndHips, down('Largo', 252, 130, 296)],
  },
  'ropa_caballero-a': {
    shapes: [
      'M122 52Q160 78 198 52L244 74L280 130L244 152L220 124V286H100V124L76 152L40 130L76 74Z',
    ],
    measures: [...upperMeasures, down('Largo', 160, 66, 286)],
  },
  'ropa_caballero-b': {
    shapes: [longSleeved],
    details: 'M160 66V286M122 52L148 84L160 66L172 84L198 52M168 108v.1M168 160v.1M168 212v.1',
    measures: [
      { name: 'Cuello', from: [122, 44], to: [198, 44] },
      ...upperMeasures,
      across('Cintura', 214, 100, 220),
      { name: 'Largo manga', from: [262, 82], to: [296, 236] },
    ],
  },
  'ropa_caballero-c': {
    shapes: [longSleeved],
    measures: [...upperMeasures, { name: 'Largo manga', from: [262, 82], to: [296, 236] }],
  },
  'ropa_caballero-d': {
    shapes: [longSleeved],
    details: 'M100 270H220M37 226L70 234M283 226L250 234M120 240L134 190H186L200 240Z',
    measures: [...upperMeasures, down('Largo', 160, 66, 286)],
  },
  'ropa_caballero-e': {
    shapes: [trousers(296)],
    details: `${waistband}M112 54L104 84M208 54L216 84`,
    measures: [...waistAndHips, down('Entrepierna', 252, 130, 296)],
  },
  'ropa_caballero-f': {
    shapes: [trousers(296, -12)],
    details: `${waistband}M112 276H150M208 276H170`,
    measures: [across('Cintura', 40, 104, 216), down('Largo costado', 252, 40, 296)],
  },
  'ropa_caballero-g': {
    shapes: [trousers(206, 8)],
    details: waistband,
    measures: [...waistAndHips, down('Entrepierna', 252, 130, 206)],
  },
};

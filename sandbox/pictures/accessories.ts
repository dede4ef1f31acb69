/*
 * Draws bags, a watch, jewellery, a belt and a sheet of paper as strings of SVG markup. Apart from
 * paper, the exported functions take colour and variant from a Look, whose design number selects
 * among shapes, stones or details. Later strings cover earlier ones, so the order of each list is
 * the stacking order and matters as much as the coordinates. Several fills refer to url(#metal),
 * so the SVG that holds a drawing must define that id.
 */
import type { Look } from './leather';
import {
  against,
  bothSides,
  circle,
  darker,
  ellipse,
  fold,
  gleam,
  group,
  lighter,
  line,
  part,
  rectangle,
  seam,
} from './paint';

/** Accessories lie or stand in a square of 1000. */
const gold = '#cda349';

const bag = (look: Look) => {
  const { tone, texture, shine, design, isBack } = look;
  // Odd designs get the body that widens downwards; even ones, 0 included, get the upright body
  // that flap and clasp belong to.
  const body =
    design % 2
      ? 'M190 400 L810 400 C842 560 860 720 866 850 C860 884 840 896 810 896 L190 896 C160 896 140 884 134 850 C140 720 158 560 190 400 Z'
      : 'M170 440 C170 400 200 386 240 386 L760 386 C800 386 830 400 830 440 L850 830 C850 874 820 892 780 892 L220 892 C180 892 150 874 150 830 Z';
  const flap =
    'M162 400 C300 378 700 378 838 400 C846 520 800 620 700 640 L300 640 C200 620 154 520 162 400 Z';
  const clasp =
    rectangle(462, 600, 76, 66, gold, 'rx="14"') +
    rectangle(478, 616, 44, 34, darker(gold, 0.3), 'rx="8"');
  // The handles end at y 410 and 420, below the body's upper edge, so they are drawn first and the
  // body hides their ends. The gold rings come later, at x 330 where the front handle meets the
  // bag and, mirrored about 500, at 670.
  return [
    line('M300 410 C310 80 690 80 700 410', darker(tone, 0.45), 30),
    line('M330 420 C340 150 660 150 670 420', darker(tone, 0.15), 34),
    line('M330 420 C340 150 660 150 670 420', lighter(tone, 0.1), 10, 'opacity=".5"'),
    part(body, tone, { texture }),
    seam('M176 860 L824 860 M172 850 L206 420 M828 850 L794 420', tone),
    isBack ? part('M270 520 H730 V760 H270 Z', tone, { texture }) : '',
    !isBack && design % 2 === 0
      ? part(flap, lighter(tone, 0.05), { texture }) +
        seam('M180 420 C180 530 220 604 306 622 L694 622 C780 604 820 530 820 420', tone) +
        clasp
      : '',
    !isBack && design % 2
      ? line('M168 560 H832', darker(tone, 0.35), 5) +
        line('M306 866 L322 430 M694 866 L678 430', darker(tone, 0.15), 44) +
        rectangle(440, 640, 120, 40, gold, 'rx="6" opacity=".9"')
      : '',
    bothSides(circle(330, 430, 22, gold) + circle(330, 430, 10, darker(gold, 0.4)), 500),
    design === 3 || design === 4
      ? line('M720 440 L750 560', gold, 6) +
        line('M740 560 l-14 130 M750 560 l0 136 M760 560 l14 130', against(tone, 0.4), 9)
      : '',
    gleam('M212 470 C200 560 192 640 188 760', shine, 16),
  ].join('');
};

const backpack = (look: Look) => {
  const { tone, texture = 'weave', design, isBack } = look;
  const accent =
    [gold, '#e0563f', against(tone, 0.7), lighter(tone, 0.3), darker(tone, 0.35)][design % 5] ??
    gold;
  // The side straps are drawn before the bag, which covers their ends. Seen from behind, two wide
  // straps and a mesh panel replace the pocket and the badge.
  return [
    line('M440 150 C440 60 560 60 560 150', darker(tone, 0.35), 26),
    line(
      'M250 560 C180 640 180 780 240 850 M750 560 C820 640 820 780 760 850',
      darker(tone, 0.4),
      40,
    ),
    part(
      'M240 330 C240 180 350 128 500 128 C650 128 760 180 760 330 L782 850 C780 900 750 916 700 916 L300 916 C250 916 220 900 218 850 Z',
      tone,
      { texture },
    ),
    line('M262 470 C260 250 330 176 500 176 C670 176 740 250 738 470', darker(tone, 0.5), 9),
    isBack
      ? line(
          'M380 190 C330 400 330 600 300 880 M620 190 C670 400 670 600 700 880',
          darker(tone, 0.3),
          70,
        ) + part('M400 300 H600 V800 H400 Z', lighter(tone, 0.1), { texture: 'mesh' })
      : part(
          'M290 560 C290 530 310 520 340 520 L660 520 C690 520 710 530 710 560 L724 830 C722 860 706 870 680 870 L320 870 C294 870 278 860 276 830 Z',
          lighter(tone, 0.05),
          { texture },
        ) +
        line('M296 590 H704', darker(tone, 0.5), 9) +
        line('M690 590 v60', accent, 12) +
        rectangle(430, 300, 140, 84, accent, 'rx="10"') +
        rectangle(446, 330, 108, 9, '#ffffff', 'opacity=".8"') +
        rectangle(446, 350, 70, 9, '#ffffff', 'opacity=".8"'),
    fold('M250 500 C300 520 420 500 480 480', 22),
  ].join('');
};

/**
 * The first two strokes share #2b2a2e because watch replaces that exact text to lighten them on a
 * dark face. The red hand has another colour and stays as it is.
 */
const hands =
  line('M500 500 L448 430', '#2b2a2e', 13) +
  line('M500 500 L590 452', '#2b2a2e', 9) +
  line('M480 530 L540 400', '#c23a3a', 4);

const watch = (look: Look) => {
  const { tone, design } = look;
  const isSteel = design % 2 === 0;
  // Entries 1 and 3 are the dark faces. Their colours are compared again below to choose light
  // hands, so a new value has to be entered in both places.
  const face = ['#fbfaf6', '#1f2638', '#f3e4da', '#23322c', '#fbfaf6'][design % 5] ?? '#fff';
  const strap = 'M398 60 C400 40 600 40 602 60 L628 330 L372 330 Z';
  const links = Array.from({ length: 7 }, (_, at) =>
    line(`M${394 - at * 4} ${84 + at * 36} H${606 + at * 4}`, darker(tone, 0.5), 5, 'opacity=".6"'),
  ).join('');
  // Just the upper strap is built here. The matrix below maps y to 1000 - y, so its end at 330
  // reappears at 670.
  const half =
    part(strap, tone, { light: 'round' }) +
    (isSteel
      ? links + line('M450 60 L440 330 M550 60 L560 330', darker(tone, 0.4), 4, 'opacity=".5"')
      : seam('M414 70 L392 330 M586 70 L608 330', tone));
  // Twelve bars, 30 degrees apart. Those at 0, 90, 180 and 270 degrees have an index divisible by
  // 3 and are 36 long instead of 20.
  const marks = Array.from({ length: 12 }, (_, at) =>
    group(`rotate(${at * 30} 500 500)`, rectangle(495, 340, 10, at % 3 ? 20 : 36, gold, 'rx="3"')),
  ).join('');
  // The crown spans x 700 to 744 and the case reaches 714, so with the crown drawn first 30 units
  // of it stand out. Each smaller circle leaves a rim of the one before, and the pale glare comes
  // last, over the hands.
  return [
    half,
    group('matrix(1 0 0 -1 0 1000)', half),
    rectangle(700, 474, 44, 52, gold, 'rx="10"'),
    circle(500, 500, 214, darker(tone, 0.5)),
    circle(500, 500, 210, 'url(#metal)'),
    circle(500, 500, 178, darker(tone, 0.4)),
    circle(500, 500, 174, face),
    marks,
    design > 2 ? circle(500, 580, 36, 'none', `stroke="${gold}" stroke-width="4"`) : '',
    face === '#1f2638' || face === '#23322c' ? hands.replaceAll('#2b2a2e', '#f6f4ef') : hands,
    circle(500, 500, 13, gold),
    '<path d="M376 420 A150 150 0 0 1 520 344 L420 620 A160 160 0 0 1 376 420 Z" fill="#ffffff" opacity=".14"/>',
  ].join('');
};

const stone = (x: number, y: number, radius: number, tone: string) =>
  circle(x, y, radius, tone) +
  `<path d="M${x} ${y - radius} L${x + radius * 0.7} ${y} L${x} ${y + radius} L${x - radius * 0.7} ${y} Z" fill="#ffffff" opacity=".35"/>` +
  circle(x - radius * 0.35, y - radius * 0.4, radius * 0.22, '#ffffff', 'opacity=".9"');

const stones = ['#3f8f7a', '#b8304f', '#4b74c9', '#f2efe8', '#7a4fa0'];

/**
 * y is not the centre: the tip lies one size below it and the notch 0.35 of a size above. Size 100
 * at y 570 puts the notch at 535 and the tip at 670.
 */
const heart = (x: number, y: number, size: number) =>
  `<path d="M${x} ${y + size} C${x - size * 1.6} ${y - size * 0.1} ${x - size * 0.8} ${y - size * 1.2} ${x} ${y - size * 0.35} C${x + size * 0.8} ${y - size * 1.2} ${x + size * 1.6} ${y - size * 0.1} ${x} ${y + size} Z" fill="url(#metal)"/>`;

/**
 * radius is the middle of the stroke, so width 34 on radius 150 covers 133 to 167. The dark circle
 * beneath is 5 wider and shows as an edge of 2.5 on either side.
 */
const ring = (x: number, y: number, radius: number, width: number, tone: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="${darker(tone, 0.45)}" stroke-width="${width + 5}"/>` +
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="none" stroke="url(#metal)" stroke-width="${width}"/>`;

const earring = ({ tone, design }: Look) => {
  const gem = stones[design % 5] ?? '#fff';
  return (
    [
      ring(300, 540, 150, 34, tone) + circle(300, 390, 20, 'url(#metal)'),
      stone(300, 330, 40, gem) +
        line('M300 372 V440', tone, 9) +
        part(
          'M300 430 C350 540 390 600 390 670 C390 730 350 762 300 762 C250 762 210 730 210 670 C210 600 250 540 300 430 Z',
          gem,
        ) +
        gleam('M250 660 C250 620 270 590 286 560', 0.6, 9),
      circle(300, 330, 26, 'url(#metal)') +
        [0, 1, 2]
          .map(
            (at) =>
              line(`M${300 + (at - 1) * 8} 350 L${240 + at * 60} ${690 + (at % 2) * 60}`, tone, 6) +
              circle(240 + at * 60, 700 + (at % 2) * 60, 22, 'url(#metal)'),
          )
          .join(''),
      circle(300, 500, 108, darker('#f2efe8', 0.2)) +
        circle(300, 500, 104, '#f4f0e8') +
        circle(264, 460, 30, '#ffffff') +
        ring(300, 500, 116, 12, tone),
      circle(300, 330, 22, 'url(#metal)') + line('M300 350 V480', tone, 7) + heart(300, 570, 100),
    ][design % 5] ?? ''
  );
};

/**
 * earring draws around x 300, and the copy moves 400 to the right, so the pair is balanced around
 * 500 with the second one 20 lower.
 */
const earrings = (look: Look) => earring(look) + group('translate(400 20)', earring(look));

const necklace = ({ tone, design }: Look) => {
  const chain = 'M190 110 C200 420 360 640 500 690 C640 640 800 420 810 110';
  // The shift by one gives a necklace a different stone from the earrings of the same design;
  // design 4 wraps round to entry 0.
  const gem = stones[(design + 1) % 5] ?? '#fff';
  // In the row of pearls the offset is squared, so it curves up like the chain: the middle one
  // sits at y 704 with radius 30, the outer ones at 704 - 56 = 648 with radius 24.
  const pendant = [
    heart(500, 770, 74),
    stone(500, 760, 58, gem) + ring(500, 760, 62, 12, tone),
    ring(500, 770, 66, 16, tone) + circle(500, 770, 16, gem),
    [-2, -1, 0, 1, 2]
      .map((at) =>
        circle(
          500 + at * 62,
          704 - Math.abs(at) * Math.abs(at) * 14,
          30 - Math.abs(at) * 3,
          '#f4f0e8',
          `stroke="${darker(tone, 0.2)}" stroke-width="3"`,
        ),
      )
      .join(''),
    '<path d="M500 690 L528 750 L594 758 L546 804 L558 870 L500 838 L442 870 L454 804 L406 758 L472 750 Z" fill="url(#metal)"/>',
  ][design % 5];
  // The same path is stroked three times, dark and widest first. The dash patterns 15 5 and 7 13
  // both repeat every 20 units, which puts one highlight on each link.
  return [
    line(chain, darker(tone, 0.4), 13),
    line(chain, tone, 10, 'stroke-dasharray="15 5"'),
    line(chain, lighter(tone, 0.7), 4, 'stroke-dasharray="7 13"'),
    design === 4
      ? line(
          'M230 110 C260 330 380 500 500 540 C620 500 740 330 770 110',
          tone,
          6,
          'stroke-dasharray="9 4"',
        )
      : '',
    ring(500, 696, 14, 6, tone),
    pendant,
  ].join('');
};

const belt = (look: Look) => {
  const { tone, texture, design, shine } = look;
  const metal = design % 2 ? '#c3c6cc' : gold;
  const coil = (radius: number) =>
    `<ellipse cx="500" cy="420" rx="${radius}" ry="${radius * 0.42}" fill="none" stroke="${darker(tone, 0.45)}" stroke-width="16"/>`;
  // The wide ellipse and the coils form the rolled strap behind, so they precede the front band.
  // The buckle lies on a darker copy, 2 lower and with a stroke of 28 against 22, which shows as
  // its edge.
  return [
    ellipse(500, 412, 326, 126, 'none', `stroke="${darker(tone, 0.55)}" stroke-width="132"`),
    [330, 290].map(coil).join(''),
    part(
      'M106 420 C110 560 300 640 500 640 C700 640 890 560 894 420 L894 548 C880 690 700 770 500 770 C300 770 120 690 106 548 Z',
      tone,
      { texture },
    ),
    seam('M118 462 C150 590 320 656 500 656 C680 656 850 590 882 462', tone),
    seam('M118 536 C150 680 320 752 500 752 C680 752 850 680 882 536', tone),
    rectangle(
      396,
      622,
      208,
      166,
      'none',
      `rx="20" stroke="${darker(metal, 0.35)}" stroke-width="28"`,
    ),
    rectangle(396, 620, 208, 166, 'none', `rx="20" stroke="${metal}" stroke-width="22"`),
    line('M410 704 H560', metal, 18),
    rectangle(664, 600, 44, 158, darker(tone, 0.12), 'rx="6" transform="rotate(-9 686 680)"'),
    [250, 200]
      .map((x) => ellipse(x, 590 + (x - 250) * -0.1 + 40, 9, 11, darker(tone, 0.75)))
      .join(''),
    gleam('M150 560 C200 650 300 690 370 706', shine, 12),
  ].join('');
};

/**
 * The bars step by 14 from x 310, and those with an index divisible by 3 are 9 wide instead of 5;
 * the widths follow the index alone and encode nothing.
 */
const paper = () =>
  group(
    'rotate(-4 500 500)',
    [
      part('M250 120 H690 L770 200 V880 H250 Z', '#fbfaf7', { light: 'none' }),
      part('M690 120 L770 200 H690 Z', '#e3dfd6', { light: 'none' }),
      rectangle(250, 240, 520, 110, '#cb257c'),
      [430, 480, 530, 580]
        .map((y, at) => rectangle(310, y, 400 - at * 50, 16, '#c9c5bd', 'rx="8"'))
        .join(''),
      Array.from({ length: 28 }, (_, at) =>
        rectangle(310 + at * 14, 680, at % 3 ? 5 : 9, 120, '#2b2a2e'),
      ).join(''),
    ].join(''),
  );

export const accessories = { bag, backpack, watch, earrings, necklace, belt, paper };

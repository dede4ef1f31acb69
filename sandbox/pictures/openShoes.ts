/*
 * Draws five kinds of shoe as strings of SVG, each from one `Look`. Every drawing is a list of
 * pieces painted in order, so what lies behind comes first: the far side and inside, then heel or
 * sole, then the leather with its light, then ornaments and buckles. Small helpers for bows,
 * heels, straps and buckles are shared between them. Moulded pieces take a name that becomes the
 * id of a clip path, so a name may occur once in a drawing. `design` selects the variants by
 * parity or threshold, and `shine` strengthens the highlights.
 */
import { type Look, moulded, overlay, shade, sheen, stitches } from './leather';
import { circle, darker, ellipse, group, lighter, line, part } from './paint';

/** Shoes for women that leave the instep bare, and the long boot. */
const insole = '#dcc3a8';
/**
 * Buckles, rings and studs are edged with a darker shade of this, and the heel of the pump in
 * design 3 is made of it.
 */
const brass = '#cda349';

/**
 * Drawn around the origin, which is the middle of the knot, and only then scaled, turned and moved
 * to `x`, `y`. A negative turn lifts the right end.
 */
const bow = (x: number, y: number, scale: number, tone: string, turn = -14) => {
  const loop = 'M0 0 C-22 -34 -66 -46 -84 -30 C-94 -14 -92 18 -80 32 C-60 40 -24 24 0 0 Z';
  // The left half: the tail lies under the loop, and two dark creases run over the loop towards
  // the knot.
  const half =
    part('M-4 4 C-26 22 -40 44 -58 66 L-28 70 C-16 50 -6 30 4 8 Z', darker(tone, 0.06)) +
    part(loop, lighter(tone, 0.08)) +
    line(
      'M-12 -2 C-30 -8 -46 -10 -62 -8 M-12 4 C-28 10 -42 14 -56 16',
      '#0c0a10',
      5,
      'opacity=".2"',
    );
  // The same half is mirrored for the right side, and the knot comes last to cover the place where
  // both meet.
  return group(
    `translate(${x} ${y}) rotate(${turn}) scale(${scale})`,
    half +
      group('scale(-1 1)', half) +
      part('M-14 -16 H14 Q20 0 14 16 H-14 Q-20 0 -14 -16 Z', darker(tone, 0.05)),
  );
};

/**
 * `x` and `y` are its centre, and it turns about that point. The dark frame is 10 wide and the
 * brass one over it 7, which leaves an edge of 1.5 on either side.
 */
const buckle = (x: number, y: number, turn = 0) =>
  `<rect x="${x - 16}" y="${y - 20}" width="32" height="40" rx="7" fill="none" stroke="${darker(brass, 0.3)}" stroke-width="10" transform="rotate(${turn} ${x} ${y})"/>` +
  `<rect x="${x - 16}" y="${y - 20}" width="32" height="40" rx="7" fill="none" stroke="${brass}" stroke-width="7" transform="rotate(${turn} ${x} ${y})"/>`;

/**
 * Both heels end at 743, the ground on which the pump, the sandals and the ballerina stand. Their
 * upper ends are covered by the piece painted after them, so a change to the top shows only where
 * that piece ends.
 */
const stiletto =
  'M786 538 C834 566 856 640 862 738 Q862 743 868 743 L884 743 Q889 743 889 738 C890 660 908 590 900 500 Z';
const blockHeel =
  'M764 548 C780 610 784 680 784 738 Q784 743 790 743 L890 743 Q896 743 896 738 C898 660 908 580 902 500 Z';

/**
 * The stiletto gets no texture, even if one is given. Its shade and highlight are narrower too, to
 * fit a tip about 27 wide against 112 for the block. The dark line at the foot is cut off by the
 * outline of the heel.
 */
const heelOf = (isBlock: boolean, tone: string, texture?: string) =>
  moulded(
    'heel',
    { outline: isBlock ? blockHeel : stiletto, tone, texture: isBlock ? texture : undefined },
    shade(904, 640, isBlock ? 50 : 26, 180, 0.9) +
      shade(840, 520, 120, 60, 0.9) +
      sheen(isBlock ? 826 : 866, 640, isBlock ? 26 : 10, 130, 0.6) +
      line('M700 740 H920', '#0c0a10', 12, 'opacity=".5"'),
  );

/**
 * Odd designs have the block heel, even ones the stiletto. Design 3 is therefore a block heel in
 * brass, design 2 adds a bow and design 4 a ring.
 */
const pump = (look: Look) => {
  const { tone, texture, shine, design } = look;
  // The near edge of the opening, used both in the outline and for the light line along it, so
  // that the two can't drift apart. It has no move of its own and must follow the point 306 604.
  const near = 'C352 646 440 646 530 588 C640 516 738 424 822 342 C846 320 880 322 890 346';
  // The insole comes first because the upper must cover its near side. Highlights may ask for more
  // than full opacity, as 0.55 + 0.85 = 1.4, which SVG treats as 1. Above a shine of 0.4 narrow,
  // hard glints are added to the soft ones.
  return [
    part(
      'M306 606 C380 606 450 586 530 536 C640 466 736 384 812 330 C840 312 872 316 884 340 L820 420 L540 620 L340 660 Z',
      insole,
      { light: 'none' },
    ),
    line(
      'M330 620 C400 620 470 600 540 552 C650 482 740 400 820 346',
      '#0c0a10',
      16,
      'opacity=".1"',
    ),
    heelOf(design % 2 === 1, design === 3 ? brass : darker(tone, 0.06), texture),
    moulded(
      'upper',
      {
        outline: `M58 724 C104 690 204 646 306 604 ${near} C912 400 918 460 900 522 C812 532 730 566 650 630 C570 700 490 742 390 742 L104 742 C70 742 46 736 58 724 Z`,
        tone,
        texture,
      },
      [
        line(`M306 604 ${near}`, lighter(tone, 0.2), 9, 'opacity=".8"'),
        sheen(214, 682, 150, 26, 0.55 + shine, -22),
        sheen(700, 510, 190, 34, 0.45 + shine * 0.5, -43),
        shine > 0.4 ? sheen(220, 672, 90, 8, 1, -23) + sheen(700, 494, 120, 8, 0.8, -43) : '',
        shade(300, 756, 330, 40, 1),
        shade(660, 660, 260, 50, 0.9, -36),
        shade(924, 430, 46, 130, 0.9),
      ].join(''),
    ),
    line(
      'M104 741 L390 742 C490 742 572 700 652 632 C732 568 812 534 898 524',
      darker(tone, 0.65),
      6,
    ),
    design === 2 ? bow(292, 634, 0.62, tone, -22) : '',
    design === 4 ? ring(286, 640, tone) : '',
  ].join('');
};

/**
 * The innermost ellipse is filled with the tone of the shoe and so passes for a hole; this works
 * only on leather of that same tone. `pump` uses the ring above its declaration, which is fine
 * because it is called after the module has loaded.
 */
const ring = (x: number, y: number, tone: string) =>
  ellipse(x, y, 25, 21, darker(brass, 0.3)) +
  ellipse(x, y - 1, 23, 19, brass) +
  ellipse(x, y, 14, 11, tone);

/** A strap over the foot: its near side, and the inside of the far one behind it. */
const strap = (
  name: string,
  outline: string,
  { tone, texture, shine }: Look,
  light: [number, number],
) =>
  group('translate(11 3)', part(outline, darker(tone, 0.5), { light: 'none' })) +
  moulded(
    name,
    { outline, tone, texture },
    sheen(light[0], light[1], 70, 34, 0.6 + shine, -24) +
      shade(light[0] + 20, light[1] + 110, 120, 50, 0.7) +
      stitches(outline, tone),
  );

/** Around the ankle, with its buckle. */
const ankleStrap = (x: number, y: number, width: number, tone: string) => {
  // A curve that hangs 33 below `y` in the middle, three quarters of the 44 of its control points.
  // The highlight and the buckle are placed from the left end, whatever the width, so a strap much
  // narrower than the 210 and 252 used here would leave them off the curve.
  const around = `M${x} ${y} C${x + 30} ${y + 44} ${x + width - 30} ${y + 44} ${x + width} ${y}`;
  return (
    line(around, darker(tone, 0.35), 27) +
    line(around, tone, 23) +
    line(
      `M${x + 30} ${y + 18} C${x + 70} ${y + 30} ${x + 110} ${y + 32} ${x + 140} ${y + 30}`,
      '#ffffff',
      6,
      'opacity=".3"',
    ) +
    buckle(x + 66, y + 26, 8)
  );
};

/**
 * The far half of the ankle strap, arched upwards where `ankleStrap` hangs down. It must be
 * painted before the rest of the shoe, with nearly the same place and width as the near half, so
 * that their ends meet.
 */
const behindAnkle = (x: number, y: number, width: number, tone: string) =>
  line(
    `M${x} ${y} C${x + 30} ${y - 34} ${x + width - 30} ${y - 34} ${x + width} ${y}`,
    darker(tone, 0.5),
    22,
  );

/**
 * Here even designs have the block heel, the reverse of `pump`. From design 2 on a second strap is
 * added: design 2 is a block heel with two straps, design 1 a stiletto with one.
 */
const heeledSandal = (look: Look) => {
  const { tone, texture, shine, design } = look;
  // The heel goes under the footbed, and the straps stand on it. The ankle strap is last, since it
  // covers the upper edge of the quarter.
  return [
    behindAnkle(690, 322, 208, tone),
    heelOf(design % 2 === 0, darker(tone, 0.06), texture),
    part(
      'M60 722 C140 708 300 712 384 690 C530 646 660 490 880 478 C904 480 910 506 900 520 C740 534 640 640 560 696 C500 732 440 743 380 743 L96 743 C62 743 50 732 60 722 Z',
      insole,
    ),
    line(
      'M84 742 L380 743 C450 743 506 728 566 688 C650 630 750 536 898 520',
      darker(tone, 0.5),
      8,
    ),
    strap(
      'toes',
      'M170 722 C168 668 194 624 240 606 C270 594 306 582 334 580 C343 580 346 586 342 594 C322 632 314 672 316 715 Z',
      look,
      [250, 626],
    ),
    design > 1
      ? strap(
          'foot',
          'M346 712 C352 660 376 606 410 570 C438 540 476 516 512 506 C522 504 526 510 522 520 C496 570 470 620 456 678 Z',
          look,
          [420, 570],
        )
      : '',
    moulded(
      'quarter',
      {
        outline:
          'M744 500 C760 440 776 380 806 330 L900 318 C918 380 920 440 902 500 C850 490 800 488 744 500 Z',
        tone,
        texture,
      },
      sheen(846, 420, 40, 80, 0.5 + shine) +
        shade(922, 420, 40, 110, 0.9) +
        shade(820, 512, 120, 30, 0.7),
    ),
    ankleStrap(690, 322, 210, tone),
  ].join('');
};

/**
 * There is always a second strap: upright in odd designs, slanting over the foot in even ones.
 * Just one of the two is drawn, so both can be named `foot`. Above design 2 five studs are added,
 * each 27 further right and 9 higher than the one before, from 222 to 330.
 */
const flatSandal = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const cork = '#c99d6b';
  return [
    behindAnkle(636, 486, 250, tone),
    part(
      'M58 694 C64 676 110 680 180 690 C360 704 560 690 700 676 C800 664 880 656 930 664 C950 672 950 700 946 720 C942 738 930 743 910 743 L120 743 C76 743 52 722 58 694 Z',
      cork,
    ),
    line('M70 722 C90 738 110 741 130 741 L910 741 C930 741 940 734 944 722', darker(cork, 0.6), 9),
    line(
      'M74 692 C200 712 560 704 700 688 C800 676 880 668 936 676',
      lighter(cork, 0.4),
      5,
      'opacity=".7"',
    ),
    strap(
      'toes',
      'M182 704 C178 640 206 590 256 568 C296 550 346 536 384 532 C393 532 396 538 393 546 C372 596 362 650 364 704 Z',
      look,
      [280, 588],
    ),
    design % 2
      ? strap(
          'foot',
          'M424 703 C424 640 444 580 480 544 C510 516 560 490 604 482 C614 481 618 487 615 496 C590 560 572 620 570 694 Z',
          look,
          [508, 542],
        )
      : strap(
          'foot',
          'M330 560 C420 500 530 470 650 468 L660 502 C560 508 450 540 350 596 Z',
          look,
          [500, 510],
        ),
    design > 2
      ? [0, 1, 2, 3, 4]
          .map(
            (at) =>
              circle(222 + at * 27, 626 - at * 9, 8, darker(brass, 0.3)) +
              circle(222 + at * 27, 624 - at * 9, 6.5, '#ecd592'),
          )
          .join('')
      : '',
    moulded(
      'quarter',
      {
        outline: 'M772 674 C770 600 776 540 800 490 L886 480 C912 540 920 600 912 664 Z',
        tone,
        texture,
      },
      sheen(846, 560, 40, 80, 0.5 + shine) +
        shade(930, 580, 46, 110, 0.9) +
        shade(840, 680, 120, 34, 0.7),
    ),
    ankleStrap(636, 486, 252, tone),
  ].join('');
};

/**
 * Designs 2 and 5 get a ring, as their remainder by 3 is 2; designs 0, 1, 3 and 4 get a bow.
 */
const ballerina = (look: Look) => {
  const { tone, texture, shine, design } = look;
  // As in `pump`, one curve serves the outline and the light along the opening; it continues from
  // 280 604.
  const near = 'C330 656 430 676 540 666 C680 652 786 592 852 524 C870 506 898 510 906 532';
  // The sole is painted after the upper and hides its straight lower edge, as it begins at about
  // 713 and the upper ends at 726.
  return [
    part(
      'M280 608 C340 626 440 634 540 622 C680 606 776 552 842 508 C866 496 888 502 896 524 L860 600 L540 690 L320 680 Z',
      insole,
      { light: 'none' },
    ),
    line(
      'M300 626 C370 642 450 650 540 640 C680 622 780 568 850 522',
      '#0c0a10',
      16,
      'opacity=".1"',
    ),
    moulded(
      'upper',
      {
        outline: `M58 712 C56 664 150 630 280 604 ${near} C922 580 932 640 930 700 L930 726 L62 726 Z`,
        tone,
        texture,
      },
      [
        line(`M280 604 ${near}`, lighter(tone, 0.2), 15, 'opacity=".75"'),
        sheen(170, 664, 120, 26, 0.5 + shine, -14),
        sheen(770, 634, 150, 32, 0.45 + shine * 0.5, -32),
        shine > 0.4 ? sheen(164, 656, 70, 7, 1, -15) + sheen(790, 610, 90, 7, 0.8, -36) : '',
        shade(480, 736, 480, 34, 0.9),
        shade(946, 620, 50, 130, 0.9),
        shade(50, 716, 60, 60, 0.6),
      ].join(''),
    ),
    part(
      'M54 718 C54 712 60 712 68 713 L926 713 C934 713 936 716 935 722 L932 738 C931 742 928 743 922 743 L720 743 L706 734 C500 732 300 742 120 740 C76 738 54 732 54 718 Z',
      '#3a2c28',
      { light: 'none' },
    ),
    design % 3 === 2 ? ring(254, 642, tone) : bow(250, 640, 0.62, tone, -14),
  ].join('');
};

/**
 * Odd designs have grey dashes on a dark line down the shaft, like a zip, and even ones two rows
 * of stitches. Above design 2 a strap with a buckle is added inside the moulded piece, so its ends
 * are cut off at the outline of the boot.
 */
const longBoot = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const outline =
    'M150 858 C142 800 210 762 310 744 C396 728 436 690 440 610 C446 440 414 250 420 38 C520 76 680 98 772 72 C764 260 740 470 756 640 C766 720 800 780 796 858 Z';
  // The slant lifts each point by 0.12 of its x and then moves all by 28 and 80. The ball at 330
  // 896 comes to a height of about 936 and the heel at 790 954 to about 939, so both stand nearly
  // level. That is lower in the picture than the 743 of the other shoes.
  return group(
    // The ball of the foot stands on the ground beside the heel.
    'matrix(1 -0.12 0 1 28 80)',
    [
      part('M420 40 C500 8 690 28 772 74 C690 104 510 86 420 40 Z', darker(tone, 0.6)),
      moulded(
        'upper',
        { outline, tone, texture },
        [
          overlay('M840 880 L840 700 C760 720 700 780 690 880 Z', lighter(tone, 0.03), texture),
          stitches('M320 744 C380 770 410 810 414 860', tone),
          design % 2
            ? line('M684 60 C672 300 664 560 690 870', '#0c0a10', 14, 'opacity=".25"') +
              line('M684 60 C672 300 664 560 690 870', '#c3c6cc', 7, 'stroke-dasharray="5 4"')
            : stitches('M560 70 C548 320 556 520 590 700 M572 72 C560 320 568 520 602 700', tone),
          shade(470, 690, 110, 24, 0.6, -24),
          shade(640, 640, 150, 18, 0.5, 8),
          shade(560, 590, 130, 14, 0.4, -8),
          sheen(520, 350, 56, 330, 0.5 + shine * 0.6),
          shine > 0.4 ? sheen(500, 320, 10, 200, 0.8) : '',
          sheen(270, 800, 120, 30, 0.5 + shine, -14),
          shade(790, 360, 80, 420, 0.9),
          shade(412, 330, 36, 330, 0.7),
          shade(460, 880, 380, 50, 0.9),
          design > 2
            ? line('M420 640 C540 696 680 696 800 636', '#0c0a10', 36, 'opacity=".2"') +
              line('M420 636 C540 692 680 692 800 632', lighter(tone, 0.08), 28) +
              buckle(600, 676)
            : '',
        ].join(''),
      ),
      part(
        'M144 852 C138 872 146 880 164 882 C220 888 280 894 330 896 C420 896 560 866 650 866 L676 940 L790 954 C800 920 806 890 800 852 C640 848 300 850 144 850 Z',
        '#2a2325',
        { light: 'none' },
      ),
    ].join(''),
  );
};

/**
 * The results refer to `glow` and `dusk` without defining them, so the definitions have to be
 * added afterwards, as `withDefinitions` does.
 */
export const openShoes = { pump, heeledSandal, flatSandal, ballerina, longBoot };

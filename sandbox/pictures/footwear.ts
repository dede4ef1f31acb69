import {
  against,
  circle,
  darker,
  ellipse,
  fold,
  gleam,
  group,
  lighter,
  line,
  mix,
  part,
  rectangle,
  seam,
} from './paint';

/** What a drawing needs to know of a product. */
export interface Look {
  tone: string;
  texture?: string;
  shine: number;
  design: number;
  isBack?: boolean;
}

/** Shoes are drawn from the side, the toe to the left, in a square of 1000 with the ground here. */
export const GROUND = 742;

const white = '#f6f4ef';
const soleTones = [white, '#efe3cf', white, '#2b2a2e', '#b98a58'];
const lightSole = ({ tone, design }: Look) => {
  const sole = soleTones[design % soleTones.length] ?? white;
  return sole === tone ? white : sole;
};
const accentOf = ({ tone, design }: Look) =>
  [against(tone, 0.75), '#e0563f', '#2f6fb0', '#d9a441', mix(tone, '#ffffff', 0.55)][design % 5] ??
  tone;

/** Laces cross the instep from the eyelets to its ridge. */
const laces = (from: [number, number], to: [number, number], count: number, tone: string) =>
  Array.from({ length: count }, (_, index) => {
    const share = index / (count - 1);
    const x = from[0] + (to[0] - from[0]) * share;
    const y = from[1] + (to[1] - from[1]) * share;
    const lace = `M${x + 34} ${y + 44} Q${x + 6} ${y + 26} ${x - 12} ${y - 5}`;
    return (
      line(lace, '#0c0a10', 19, 'opacity=".2"') +
      line(lace, tone, 14) +
      circle(x + 35, y + 45, 6, '#3a3a40')
    );
  }).join('');

const sneakerUpper =
  'M88 650 C74 560 150 522 250 506 C340 490 410 440 474 360 C490 342 505 336 522 338 C570 410 660 446 742 430 C802 418 828 372 846 322 C858 298 890 304 894 336 C930 430 950 560 930 650 Z';

const lowCollar = (look: Look) => {
  const lining = darker(look.tone, 0.55);
  return (
    part(
      'M500 350 C560 296 770 276 856 318 C830 376 800 424 742 432 C660 448 560 410 500 350 Z',
      lining,
    ) +
    part(
      'M466 372 C448 306 470 252 520 246 C570 242 606 280 618 352 C612 408 560 420 520 396 Z',
      lighter(look.tone, 0.12),
      { texture: look.texture },
    )
  );
};

const courtSole = (look: Look) => {
  const tone = lightSole(look);
  const sole = `M76 640 C66 700 88 742 140 742 L884 742 C932 742 950 700 940 636 C780 656 240 660 76 640 Z`;
  return part(sole, tone) + seam('M92 668 C260 688 770 686 930 664', tone);
};

const badge = (look: Look) => {
  const accent = accentOf(look);
  return [
    part('M430 620 C520 570 590 520 640 470 L690 480 C640 545 570 600 500 634 Z', accent, {
      light: 'none',
    }) +
      part('M540 630 C620 580 680 530 722 478 L768 474 C724 545 670 600 610 636 Z', accent, {
        light: 'none',
      }),
    line('M440 610 Q560 640 610 540 T800 480', accent, 24),
    circle(640, 560, 42, accent) + circle(640, 560, 25, look.tone),
    [0, 46, 92].map((x) => line(`M${520 + x} 622 L${590 + x} 500`, accent, 20)).join(''),
    part('M480 606 L800 500 L770 560 L520 632 Z', accent, { light: 'none' }),
  ][look.design % 5];
};

const court = (look: Look) => {
  const { tone, texture, shine } = look;
  const panel = mix(tone, accentOf(look), 0.18);
  return [
    lowCollar(look),
    part(sneakerUpper, tone, { texture }),
    part('M88 650 C74 560 150 522 250 506 C290 540 300 600 286 652 Z', panel, { texture }),
    seam('M262 512 C300 548 310 604 298 650', tone),
    [150, 180, 210].map((x) => circle(x, 566 - (x - 150) / 4, 5, darker(tone, 0.5))).join(''),
    part('M268 502 C350 484 420 436 486 350 L522 338 L560 392 C510 470 420 540 330 566 Z', panel, {
      texture,
    }),
    seam('M338 552 C420 530 500 462 546 396', tone),
    part(
      'M846 322 C858 298 890 304 894 336 C930 430 950 560 930 650 L800 650 C820 560 800 480 790 404 C822 384 836 352 846 322 Z',
      panel,
      { texture },
    ),
    seam('M812 646 C830 560 814 480 803 404', tone),
    badge(look),
    laces([318, 486], [478, 356], 5, lightSole(look) === '#2b2a2e' ? '#2b2a2e' : white),
    gleam('M120 590 C140 555 190 540 236 530', shine),
    fold('M88 646 C300 664 740 662 930 644', 14),
    courtSole(look),
  ].join('');
};

const runner = (look: Look) => {
  const { tone } = look;
  const accent = accentOf(look);
  const sole = lightSole(look);
  return [
    lowCollar(look),
    part(sneakerUpper, tone, { texture: 'mesh' }),
    part('M88 650 C78 590 104 552 150 532 C190 570 260 606 330 650 Z', accent),
    part('M300 650 C400 600 470 520 512 430 L566 398 C560 500 500 590 430 650 Z', accent),
    part(
      'M470 650 C560 600 610 520 626 432 L680 440 C676 530 640 600 580 650 Z',
      lighter(accent, 0.25),
    ),
    part(
      'M846 322 C858 298 890 304 894 336 C930 430 950 560 930 650 L700 650 C780 600 800 500 790 404 C822 384 836 352 846 322 Z',
      accent,
    ),
    part('M856 316 C868 266 904 266 910 296 L900 356 L872 350 Z', darker(accent, 0.3)),
    laces([318, 486], [478, 356], 5, white),
    fold('M88 640 C300 656 740 650 936 630', 14),
    part(
      'M66 646 C52 690 78 738 150 742 L850 742 C930 742 984 706 962 612 C880 600 830 652 740 640 C600 616 520 668 400 660 C280 654 180 664 66 646 Z',
      sole,
    ),
    line('M110 700 C260 690 330 716 470 700 S720 690 930 664', against(sole, 0.18), 7),
    part(
      'M84 718 C100 738 130 742 150 742 L850 742 C890 742 926 734 946 712 C800 726 300 730 84 718 Z',
      accent,
    ),
    [200, 300, 400, 500, 600, 700, 800].map((x) => rectangle(x, 731, 14, 12, '#ffffff')).join(''),
  ].join('');
};

const rubberSole = (look: Look) =>
  part(
    'M84 650 C76 704 92 742 140 742 L890 742 C926 742 940 706 934 646 C780 660 240 664 84 650 Z',
    white,
  ) +
  line(
    'M92 676 C260 692 770 690 932 670',
    look.design % 2 ? '#c23a3a' : against(look.tone, 0.1),
    7,
  ) +
  part('M84 652 C72 580 118 540 178 530 C236 548 262 604 262 658 Z', white) +
  line('M100 640 C96 590 130 558 176 550', '#d9d5cc', 5);

const canvas = (look: Look) => {
  const { tone, texture } = look;
  return [
    lowCollar(look),
    part(sneakerUpper, tone, { texture }),
    part('M268 502 C350 484 420 436 486 350 L522 338 L556 390 C510 470 420 540 330 566 Z', tone, {
      texture,
    }),
    seam('M338 552 C420 530 500 462 540 396', tone),
    seam('M560 400 C600 480 610 570 600 648', tone),
    seam('M574 404 C614 484 624 572 614 648', tone),
    rectangle(874, 380, 30, 250, white, 'rx="6" opacity=".9"'),
    laces([308, 490], [478, 356], 6, white),
    fold('M88 646 C300 664 740 662 930 644', 14),
    rubberSole(look),
  ].join('');
};

const highTop = (look: Look) => {
  const { tone, texture } = look;
  const upper =
    'M88 650 C74 560 150 522 250 506 C340 490 420 430 462 330 C484 270 490 220 496 176 C600 196 740 196 848 168 C872 300 940 480 930 650 Z';
  return [
    part('M496 178 C560 130 780 124 850 170 C760 210 600 212 496 178 Z', darker(tone, 0.55)),
    part('M478 240 C462 170 480 110 530 104 C580 102 606 140 612 210 Z', lighter(tone, 0.12), {
      texture,
    }),
    part(upper, tone, { texture }),
    seam('M520 196 C620 214 740 212 846 186', tone),
    part(
      'M268 502 C350 484 424 430 466 326 C486 270 492 220 496 176 L556 190 C548 330 500 500 330 566 Z',
      tone,
      { texture },
    ),
    seam('M340 550 C490 490 530 330 542 196', tone),
    look.design % 2
      ? circle(690, 330, 60, white) +
        circle(690, 330, 46, accentOf(look)) +
        circle(690, 330, 20, white)
      : part('M560 600 L800 420 L830 470 L610 640 Z', accentOf(look), { light: 'none' }),
    rectangle(862, 330, 26, 300, white, 'rx="6" opacity=".9" transform="rotate(-8 875 480)"'),
    laces([308, 490], [440, 366], 4, white),
    laces([456, 320], [484, 200], 4, white),
    fold('M88 646 C300 664 740 662 930 644', 14),
    rubberSole(look),
  ].join('');
};

const pumpUpper =
  'M56 724 C80 690 190 652 306 586 C340 640 470 622 560 536 C650 450 720 370 796 316 C846 292 896 300 908 330 C924 400 920 470 900 524 C800 536 670 606 570 676 C490 730 410 744 320 744 L106 744 C76 744 52 740 56 724 Z';

const pump = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const isBlock = design % 2 === 1;
  const heel = isBlock
    ? 'M760 548 C778 620 780 680 780 742 L896 742 C898 660 908 590 902 516 Z'
    : 'M792 544 C832 580 850 650 856 742 L882 742 C884 650 906 590 902 516 Z';
  return [
    part(
      'M306 586 C380 540 560 436 796 316 C846 292 896 300 908 330 C820 350 700 470 600 560 C480 650 340 650 306 586 Z',
      '#d9bfa2',
    ),
    part(heel, design === 3 ? '#cda349' : darker(tone, 0.12), {
      texture: isBlock ? texture : undefined,
      light: 'round',
    }),
    part(pumpUpper, tone, { texture }),
    line(
      'M100 743 L320 743 C410 743 490 729 570 675 C670 605 800 535 898 524',
      darker(tone, 0.6),
      7,
    ),
    gleam('M120 700 C190 668 250 642 300 612', shine, 12),
    gleam('M640 500 C700 430 760 380 830 346', shine * 0.7, 9),
    gleam('M886 360 C894 410 892 450 884 490', shine * 0.7, 9),
    design === 2 ? bow(300, 640, 0.8, tone) : '',
    design === 4 ? circle(282, 636, 26, '#cda349') + circle(282, 636, 15, tone) : '',
  ].join('');
};

const bow = (x: number, y: number, scale: number, tone: string) =>
  group(
    `translate(${x} ${y}) scale(${scale}) rotate(-14)`,
    part('M0 0 C-50 -46 -84 -36 -80 2 C-82 38 -46 40 0 0 Z', lighter(tone, 0.1)) +
      part('M0 0 C50 -46 84 -36 80 2 C82 38 46 40 0 0 Z', lighter(tone, 0.1)) +
      ellipse(0, 0, 15, 18, darker(tone, 0.15)),
  );

const buckle = (x: number, y: number, turn = 0) =>
  `<rect x="${x - 18}" y="${y - 20}" width="36" height="40" rx="7" fill="none" stroke="#c9a24c" stroke-width="8" transform="rotate(${turn} ${x} ${y})"/>`;

const heeledSandal = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const strap = { texture, light: 'round' as const };
  const isBlock = design % 2 === 0;
  return [
    // The far side of the ankle strap lies behind everything.
    line('M690 318 C720 284 880 276 908 312', darker(tone, 0.35), 22),
    part(
      isBlock
        ? 'M776 520 L790 742 L898 742 L908 486 Z'
        : 'M800 520 C842 580 856 660 860 742 L884 742 C888 650 908 580 908 488 Z',
      darker(tone, 0.1),
      { light: 'round' },
    ),
    part(
      'M66 722 C150 704 300 716 390 690 C540 640 660 490 900 462 C922 464 924 500 904 512 C700 540 600 690 440 734 C400 744 340 744 300 744 L96 744 C66 744 56 734 66 722 Z',
      '#d3b08a',
    ),
    line(
      'M84 742 L300 742 C400 742 450 734 510 690 C620 610 730 530 904 510',
      darker(tone, 0.55),
      9,
    ),
    part(
      'M148 722 C150 640 220 586 300 592 C372 598 418 640 428 690 L372 712 C356 660 320 640 284 640 C236 640 206 670 204 722 Z',
      tone,
      strap,
    ),
    design > 1
      ? part('M262 716 C290 600 380 520 470 520 L500 560 C420 570 350 630 330 716 Z', tone, strap)
      : '',
    part(
      'M772 500 C768 430 780 370 806 326 L906 312 C926 370 926 430 908 476 C860 472 810 482 772 500 Z',
      tone,
      { texture },
    ),
    line('M690 318 C720 366 870 366 908 314', darker(tone, 0.25), 28),
    line('M690 318 C720 364 870 364 908 314', tone, 23),
    buckle(768, 350, 8),
    gleam('M184 650 C210 616 260 602 310 610', shine + 0.1, 8),
    gleam('M888 350 C898 390 898 420 890 450', shine, 8),
  ].join('');
};

const studs = [
  [190, 600],
  [236, 574],
  [290, 562],
  [344, 568],
  [396, 594],
] as const;

const flatSandal = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const strap = { texture, light: 'round' as const };
  return [
    line('M640 470 C680 420 850 410 886 452', darker(tone, 0.35), 24),
    part(
      'M64 676 C200 656 700 660 918 640 C946 650 948 690 930 706 C700 742 200 748 92 738 C56 730 50 694 64 676 Z',
      '#c99d6b',
    ),
    line('M74 716 C240 742 700 730 934 694', darker('#c99d6b', 0.5), 16),
    part('M776 650 C764 570 772 500 800 450 L882 446 C912 510 918 590 908 642 Z', tone, {
      texture,
    }),
    part(
      'M130 676 C140 590 230 530 330 536 C420 542 470 600 478 664 L408 668 C394 616 360 592 316 590 C258 588 214 620 206 674 Z',
      tone,
      strap,
    ),
    design % 2
      ? part(
          'M300 670 C330 540 430 470 560 462 L640 460 L660 500 C520 510 400 570 372 670 Z',
          tone,
          strap,
        )
      : part('M330 556 C420 500 540 452 650 446 L662 486 C560 494 440 540 352 592 Z', tone, strap),
    line('M640 470 C680 516 840 516 886 454', darker(tone, 0.25), 30),
    line('M640 470 C680 514 840 514 886 454', tone, 25),
    buckle(730, 500, 6),
    design > 2 ? studs.map(([x, y]) => circle(x, y, 9, '#e9d28e')).join('') : '',
    gleam('M170 610 C210 568 280 554 330 558', shine, 8),
  ].join('');
};

const bootDetail = ({ tone, design }: Look) =>
  [
    part(
      'M560 268 C590 330 590 400 580 470 L690 470 C700 400 700 330 716 262 Z',
      darker(tone, 0.45),
      { texture: 'weave' },
    ),
    line('M650 260 C640 400 640 520 660 660', '#b9bcc4', 9, 'stroke-dasharray="5 4"') +
      rectangle(640, 270, 18, 46, '#c9a24c', 'rx="5"'),
    laces([330, 540], [452, 300], 6, darker(tone, 0.5)),
    line('M452 470 C560 520 740 520 850 470', darker(tone, 0.25), 34) +
      line('M452 468 C560 518 740 518 850 468', lighter(tone, 0.06), 28) +
      buckle(640, 506),
    seam('M470 440 C580 470 700 470 836 430', tone) + bow(490, 470, 0.7, tone),
  ][design % 5];

const ankleBoot = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const sole = design % 2 ? '#3a2c22' : '#232226';
  return [
    part('M446 226 C520 186 740 180 812 214 C740 252 540 262 446 226 Z', darker(tone, 0.6)),
    part(
      'M84 686 C74 610 160 566 290 544 C390 524 446 470 456 390 C462 330 452 276 446 226 C540 262 740 252 812 214 C816 320 836 430 858 520 C880 590 884 640 880 686 Z',
      tone,
      { texture },
    ),
    seam('M300 548 C360 580 390 630 392 684', tone),
    fold('M452 400 C500 440 540 460 600 470', 20),
    fold('M848 500 C790 520 740 520 700 510', 18),
    bootDetail(look),
    line('M812 216 C826 190 838 190 838 214 L834 262', darker(tone, 0.3), 10),
    gleam('M126 626 C160 592 230 578 290 568', shine, 12),
    gleam('M488 300 C496 360 490 410 474 450', shine * 0.6, 10),
    part(
      'M78 682 C70 706 78 720 100 722 L560 722 C590 720 610 714 640 712 L640 742 L890 742 C898 716 896 700 886 682 C700 694 260 696 78 682 Z',
      sole,
    ),
    seam('M96 698 C300 706 700 704 880 696', sole),
  ].join('');
};

const longBoot = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const boot =
    'M150 858 C142 800 210 762 310 744 C396 728 436 690 440 610 C446 440 414 250 420 76 C520 104 680 100 772 66 C764 260 740 470 756 640 C766 720 800 780 796 858 Z';
  return group(
    'translate(28 -14)',
    [
      part('M420 78 C500 40 690 34 772 68 C690 106 510 112 420 78 Z', darker(tone, 0.6)),
      part(boot, tone, { texture }),
      `<path d="${boot}" fill="url(#round)" opacity=".5"/>`,
      fold('M440 620 C500 660 570 668 640 650', 22),
      fold('M444 560 C520 600 600 600 680 570', 16),
      fold('M756 640 C700 670 660 676 620 668', 18),
      design % 2
        ? line('M684 96 C672 300 664 560 690 820', '#c3c6cc', 8, 'stroke-dasharray="5 4"')
        : seam('M560 104 C548 320 556 520 590 700', tone),
      design > 2
        ? line('M446 640 C540 690 680 690 756 636', lighter(tone, 0.08), 26) + buckle(610, 676)
        : '',
      gleam('M470 150 C464 300 484 450 480 590', shine * 0.8, 16),
      gleam('M190 806 C220 778 270 768 316 760', shine, 10),
      part(
        'M144 852 C138 872 146 878 164 878 L540 878 C580 872 620 862 660 860 L668 956 L790 956 C800 920 806 890 800 852 C640 866 300 868 144 852 Z',
        '#2a2325',
      ),
    ].join(''),
  );
};

const ballerina = (look: Look) => {
  const { tone, texture, shine, design } = look;
  return [
    part(
      'M300 600 C420 556 720 520 850 508 C900 510 912 530 906 548 C760 600 560 668 420 664 C340 660 306 636 300 600 Z',
      '#dcc3a8',
    ),
    part(
      'M70 716 C80 660 190 628 296 596 C330 664 440 676 560 656 C700 632 800 560 862 506 C896 496 920 512 922 544 C934 600 934 670 926 716 Z',
      tone,
      { texture },
    ),
    line('M298 600 C332 666 440 678 560 658 C700 634 800 562 862 510', lighter(tone, 0.2), 9),
    part(
      'M66 712 C62 734 74 742 100 742 L560 742 L700 734 L716 742 L924 742 C934 734 934 722 930 710 C700 722 240 724 66 712 Z',
      '#3a2c28',
    ),
    design % 3 === 2
      ? circle(262, 646, 24, '#cda349') + circle(262, 646, 14, tone)
      : bow(266, 642, 0.85, tone),
    gleam('M112 682 C140 664 180 650 214 642', shine + 0.05, 11),
    gleam('M700 650 C770 620 830 580 880 540', shine * 0.6, 9),
  ].join('');
};

const lowShoe =
  'M74 690 C62 620 150 582 262 560 C366 540 430 494 486 420 C500 404 516 400 532 408 C580 470 670 500 750 482 C806 468 836 428 852 386 C864 366 884 372 888 402 C920 490 934 600 920 690 Z';

const lowShoeInside = (tone: string) =>
  part(
    'M500 412 C580 360 770 344 860 384 C836 436 806 478 750 486 C670 504 580 474 500 412 Z',
    darker(mix(tone, '#c08a55', 0.5), 0.4),
  );

const heeledSole = (tone: string) =>
  part(
    'M66 686 C56 712 70 722 96 722 L600 722 C620 720 640 714 660 712 L664 742 L924 742 C934 724 934 704 926 686 C700 698 240 700 66 686 Z',
    tone,
  ) + seam('M84 700 C300 712 700 708 916 700', tone);

const loafer = (look: Look) => {
  const { tone, texture, shine, design } = look;
  return [
    lowShoeInside(tone),
    part(lowShoe, tone, { texture }),
    part(
      'M128 622 C190 566 300 560 366 540 C420 520 460 470 496 414 C510 400 524 402 532 410 L556 438 C500 540 380 610 240 632 C190 640 150 640 128 622 Z',
      lighter(tone, 0.07),
      { texture },
    ),
    seam('M124 634 C190 656 290 640 380 602 C470 562 530 500 562 446', tone),
    part(
      'M352 548 C390 530 420 506 444 476 L560 560 C540 610 500 650 452 688 L380 688 C420 640 400 590 352 548 Z',
      darker(tone, 0.08),
      { texture },
    ),
    [
      line('M400 556 L446 522', darker(tone, 0.6), 11),
      line('M392 566 C420 540 450 520 480 500', '#cda349', 15) +
        circle(392, 566, 11, '#cda349') +
        circle(480, 500, 11, '#cda349'),
      line('M410 560 L396 620 M424 552 L430 616', lighter(tone, 0.18), 13),
    ][design % 3],
    gleam('M104 640 C112 620 124 608 140 600', shine, 10),
    gleam('M868 430 C886 500 890 570 888 640', shine * 0.6, 9),
    heeledSole(design % 2 ? '#5a3c26' : '#28252a'),
  ].join('');
};

const oxford = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const dots = [
    [206, 590],
    [226, 610],
    [238, 634],
    [242, 660],
  ] as const;
  return [
    lowShoeInside(tone),
    part('M470 436 C458 390 476 352 516 350 C556 350 584 384 592 440 Z', darker(tone, 0.1), {
      texture,
    }),
    part(lowShoe, tone, { texture }),
    seam('M216 572 C262 600 276 650 270 690', tone),
    design % 2 ? dots.map(([x, y]) => circle(x, y, 5, darker(tone, 0.6))).join('') : '',
    part(
      'M336 542 C410 520 452 470 486 420 C500 404 516 400 532 408 L640 490 C610 590 560 650 520 690 L440 690 C450 620 410 570 336 542 Z',
      lighter(tone, 0.05),
      { texture },
    ),
    seam('M350 538 C424 570 464 624 456 688', tone),
    seam('M652 498 C640 590 650 640 670 688', tone),
    laces([386, 520], [484, 420], 4, darker(tone, 0.5)),
    gleam('M100 636 C120 604 160 592 200 582', shine + 0.15, 13),
    gleam('M868 430 C886 500 890 570 888 640', shine * 0.7, 9),
    heeledSole('#26211f'),
  ].join('');
};

export const footwear = {
  court,
  runner,
  canvas,
  highTop,
  pump,
  heeledSandal,
  flatSandal,
  ankleBoot,
  longBoot,
  ballerina,
  loafer,
  oxford,
};

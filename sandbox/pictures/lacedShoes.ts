/*
 * Draws seven kinds of closed shoe, each a function from a `Look` to one string of SVG. The layers
 * go from back to front: the opening with its lining and tongue, the upper with its pieces, the
 * laces if there are any, and the sole, which covers the upper's lower edge. `design` is a number
 * whose remainders pick marks, trims and soles, so one number gives a repeatable variation. The
 * sneakers are drawn straight on the ground, while the loafer, the lace-up and the boot are drawn
 * level and then tilted by `onHeel`. Outlines, seams and lace positions repeat the same
 * coordinates and have to move together.
 */
import { type Look, moulded, overlay, shade, sheen, stitches, within } from './leather';
import { circle, darker, group, isDark, lighter, line, mix, part } from './paint';

/**
 * Sneakers, lace-ups and loafers in the proportions of real ones. Everything on an upper is cut off
 * at its outline, so that pieces may run over it, and the light lies on all of them together.
 */
const white = '#f7f6f3';
/**
 * Serves as a sole in `court` and as a tread in `runner`.
 */
const gum = '#b88a5c';
/**
 * The dark counterpart of `white`, for trims, laces and soles where white would not stand out.
 */
const coal = '#2b2a2e';

/**
 * What `upper` needs to shape a piece. The outline, tone and texture are passed on to `moulded`,
 * while `shine` and `rise` stay behind to place and strengthen the light.
 */
interface Upper {
  /**
   * A closed path that is also the cutting edge for the pieces. They may therefore be drawn
   * roughly past it, as the heel and toe pieces are.
   */
  outline: string;
  tone: string;
  texture?: string;
  /**
   * Added to 0.5 for the highlight on the toe. Callers shift it by material: `runner`, `canvas`
   * and `highTop` take 0.1 off, and `oxford` adds 0.15.
   */
  shine: number;
  /** How much higher than a low shoe's its opening lies. */
  rise?: number;
}

/** Round at the toe and the heel, hollow below the ankle, dark where it meets the sole. */
const upper = ({ shine, rise = 0, ...piece }: Upper, pieces: string) =>
  moulded(
    'upper',
    piece,
    [
      pieces,
      sheen(190, 606, 150, 46, 0.5 + shine),
      sheen(660, 560 - rise / 2, 210, 70 + rise / 3, 0.42),
      shade(400, 690, 420, 74, 0.75),
      shade(800, 700, 300, 76, 0.7),
      shade(950, 580 - rise / 2, 70, 170 + rise / 2, 0.8),
      shade(58, 660, 80, 90, 0.8),
    ].join(''),
  );

/** From eyelet to eyelet along the instep, each over its ridge to the other side. */
const laces = (
  from: [number, number],
  to: [number, number],
  count: number,
  tone: string,
  width = 14,
) => {
  // Needed to make `along` a unit vector, so that the distances given to `spot` are real units
  // however long the row of laces is. The two ends must differ, or this divides by zero.
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
  const along = [(to[0] - from[0]) / length, (to[1] - from[1]) / length] as const;
  // Gives the point at a share of the way from `from` to `to`, moved sideways by `inwards`. For
  // the court's row, 352 535 to 492 414, `along` is about 0.76 and -0.65, so `spot(0, 44)` is "381
  // 568", down and right onto the upper. A negative distance goes out over the ridge. Swapping the
  // two ends would turn the sides round.
  const spot = (share: number, inwards: number) => {
    const x = from[0] + (to[0] - from[0]) * share - along[1] * inwards;
    const y = from[1] + (to[1] - from[1]) * share + along[0] * inwards;
    return `${Math.round(x)} ${Math.round(y)}`;
  };
  // The first lace lies at share 0 and the last at 1, so six of them stand 0.2 apart. `count` has
  // to be at least 2, since the step divides by `count - 1`.
  return Array.from({ length: count }, (_, index) => {
    const share = index / (count - 1);
    // Starts 44 in from the ridge and ends 9 beyond it. The bend is shifted 0.03 forward along the
    // row and the end 0.03 back, which gives the lace its slant and curve.
    const lace = `M${spot(share, 44)} Q${spot(share + 0.03, 16)} ${spot(share - 0.03, -9)}`;
    // Painted from below upwards: the eyelet as a stroke just 0.1 long, a faint shadow 5 wider
    // than the lace, the lace in a darker tone, and its own tone at 0.66 of the width. At width 14
    // that leaves a dark edge of about 2.4 on both sides.
    return (
      line(`M${spot(share, 45)} l.1 0`, '#0c0a10', width * 1.25, 'opacity=".55"') +
      line(lace, '#0c0a10', width + 5, 'opacity=".18"') +
      line(lace, darker(tone, 0.14), width) +
      line(lace, tone, width * 0.66)
    );
  }).join('');
};

/** What stands out on a colour without quarrelling with it. */
const trimOf = ({ tone, design }: Look) =>
  [
    isDark(tone) ? white : coal,
    isDark(tone) ? lighter(tone, 0.3) : darker(tone, 0.28),
    isDark(tone) ? '#d9b48a' : white,
    isDark(tone) ? white : darker(tone, 0.55),
    mix(tone, '#ffffff', 0.6),
  ][design % 5] ?? white;

/**
 * Shared by `court`, `runner` and `canvas`. The stretch from 532 406 to 866 438 is the rim of the
 * opening, which `paddedCollar` and `canvas` trace again. The lower edge at 704 is hidden, as the
 * soles begin well above it.
 */
const lowUpper =
  'M74 676 C64 610 104 578 184 570 C246 564 292 558 334 540 C398 514 452 464 496 410 C506 398 522 396 532 406 C572 452 632 496 704 500 C776 502 832 476 866 438 C878 424 900 426 906 442 C922 490 934 530 930 572 C928 610 934 640 936 664 L936 704 L74 704 Z';

/** The tongue lies under the laces, flat, and looks out above them; behind it the far side's lining. */
const lowOpening = (tone: string, lining: string, texture?: string) =>
  part(
    'M540 410 C590 444 650 463 708 462 C776 460 826 440 858 408 C868 398 882 402 886 424 L886 540 L540 540 Z',
    darker(lining, 0.34),
  ) +
  part(
    'M318 560 C392 508 440 456 480 396 C498 372 510 352 520 344 C530 334 574 336 588 350 C598 362 586 404 590 470 L500 540 Z',
    darker(lining, 0.1),
  ) +
  part(
    'M318 560 C392 508 440 456 480 396 C498 372 510 352 520 344 C526 338 546 338 552 346 C558 358 530 400 520 440 L420 560 Z',
    tone,
    { texture },
  );

/**
 * Its upper edge follows `lowUpper` through 496 410 to 532 406. The laces and the seam at 312 574
 * are placed to suit it, so they have to be moved with it.
 */
const lowEyestay =
  'M296 562 C392 520 452 464 496 410 C506 398 522 396 532 406 L566 442 C520 520 440 586 352 622 C322 610 302 590 296 562 Z';

/**
 * The strokes run along the rim itself, so when the upper is cut off at its outline about half of
 * their width remains, 28 of the 56. The wider stroke beneath shows as a thin dark edge of 3.
 */
const paddedCollar = (tone: string) =>
  line(
    'M532 406 C572 452 632 496 704 500 C776 502 832 476 866 438',
    darker(tone, 0.3),
    62,
    'opacity=".5"',
  ) + line('M532 406 C572 452 632 496 704 500 C776 502 832 476 866 438', tone, 56);

/**
 * A flat sole with a seam round it. The shading and the two long lines run past its ends and
 * depend on `within` to cut them off.
 */
const cupSole = (tone: string) => {
  // The top edge, between about 648 and 676, overlaps the upper, whose outline goes down to 704.
  // The bottom is at 742, the height of the ground.
  const sole =
    'M64 676 C64 662 72 656 84 657 C300 676 700 672 930 648 C942 648 947 656 948 672 L946 712 C944 732 932 742 910 742 L170 742 C110 742 66 728 64 676 Z';
  return (
    part(sole, tone, { light: 'none' }) +
    within(
      'sole',
      sole,
      shade(500, 752, 600, 40, 0.8) +
        line('M60 722 C120 736 300 732 950 730', '#0c0a10', 3, 'opacity=".22"') +
        line('M60 664 C300 684 700 680 950 656', '#ffffff', 7, 'opacity=".5"'),
    ) +
    stitches('M84 680 C300 696 700 692 936 668', tone)
  );
};

/**
 * The mark on the side of a court shoe. It is used inside the upper, so it is cut off at the
 * outline and lit with the rest.
 */
const sideMark = (look: Look) => {
  const trim = trimOf(look);
  // The candidates are all built and one is taken. Remainder 1 is eight holes in two rows of four,
  // the sixth at 624 594, and remainder 2 is deliberately plain: `design` 7 gives an empty string.
  return [
    overlay('M470 642 C560 604 630 556 676 500 L716 502 C676 566 600 620 516 650 Z', trim) +
      overlay('M560 652 C636 616 690 566 728 504 L764 500 C734 570 676 622 604 656 Z', trim),
    [0, 1, 2, 3, 4, 5, 6, 7]
      .map((at) =>
        circle(590 + (at % 4) * 34, 560 + Math.floor(at / 4) * 34, 5, darker(look.tone, 0.5)),
      )
      .join(''),
    '',
    overlay('M560 720 C580 640 620 560 650 480 L716 490 C690 570 650 650 636 720 Z', trim),
    overlay('M470 634 L800 544 L780 588 L520 656 Z', trim),
  ][look.design % 5];
};

/**
 * Variation comes from two remainders of `design`: by five for the trim, the side mark and the
 * sole, by two for the heel tab and the laces. The combinations therefore repeat after ten.
 * Numbers 4 and 9 both have the gum sole, but 4 has a heel in the trim colour and 9 one in the
 * shoe's own tone.
 */
const court = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const trim = trimOf(look);
  const lining = mix(tone, '#efe9df', 0.5);
  // Goes out to 960, beyond the heel of `lowUpper`, so the outline gives the tab its rear edge.
  const heel =
    'M846 452 C868 420 900 420 960 430 L960 560 C900 566 866 560 838 536 C846 510 850 480 846 452 Z';
  // The collar comes first among the pieces, and the eyestay after the side mark, so that it
  // covers the mark's upper end and the front of the collar. The laces follow outside `upper`,
  // because they reach over the ridge and would be cut off there.
  return [
    lowOpening(tone, lining, texture),
    upper(
      { outline: lowUpper, tone, texture, shine },
      [
        paddedCollar(lighter(tone, 0.06)),
        overlay(
          'M60 700 C40 560 150 560 214 596 C262 610 300 650 318 710 Z',
          lighter(tone, 0.05),
          texture,
        ),
        stitches('M210 606 C252 620 286 654 304 706', tone),
        [0, 1, 2, 3]
          .map((at) => circle(184 - at * 24, 592 + at * 3, 3.6, darker(tone, 0.5)))
          .join(''),
        overlay(
          'M960 700 L960 540 C900 552 850 560 812 600 C790 630 776 660 770 700 Z',
          lighter(tone, 0.04),
          texture,
        ),
        stitches('M940 556 C890 562 848 574 822 606 C800 634 788 660 782 700', tone),
        sideMark(look) ?? '',
        overlay(lowEyestay, lighter(tone, 0.06), texture),
        stitches('M312 574 C336 602 348 606 354 610 C436 576 508 514 554 444', tone),
        overlay(heel, design % 2 ? tone : trim),
      ].join(''),
    ),
    laces([352, 535], [492, 414], 6, isDark(tone) && design % 2 ? coal : white),
    cupSole([white, white, white, isDark(tone) ? coal : white, gum][design % 5] ?? white),
  ].join('');
};

/**
 * `tone` colours the foam and `tread` the layer under it, as well as the stripe towards the heel.
 */
const foamSole = (tone: string, tread: string) => {
  const sole =
    'M46 668 C50 640 80 640 110 652 C280 684 420 668 560 660 C700 652 800 640 900 612 C940 600 968 620 972 654 C974 690 960 716 936 726 L900 730 L170 730 C104 728 52 706 46 668 Z';
  // The tread is painted before the foam, which hides its upper part. Along the middle the foam
  // ends at 730 and the tread at 742, so a strip of 12 is seen, and the nine grooves from 734 to
  // 740 fall into it.
  return (
    part(
      'M64 696 C90 742 130 742 170 742 L900 742 C936 742 956 726 964 700 L900 716 L170 718 Z',
      tread,
      { light: 'none' },
    ) +
    [160, 250, 340, 430, 520, 610, 700, 790, 880]
      .map((x) => line(`M${x} 734 v6`, '#0c0a10', 5, 'opacity=".35"'))
      .join('') +
    part(sole, tone, { light: 'none' }) +
    within(
      'sole',
      sole,
      shade(500, 742, 600, 46, 0.8) +
        shade(960, 700, 120, 70, 0.5) +
        line('M60 690 C240 722 420 700 580 694 S860 680 980 640', '#0c0a10', 5, 'opacity=".14"') +
        line('M60 696 C240 728 420 706 580 700 S860 686 980 646', '#ffffff', 5, 'opacity=".5"') +
        line(
          'M560 716 C700 712 820 704 950 684',
          tread,
          12,
          `opacity="${isDark(tone) ? 0.8 : 0.55}"`,
        ),
    )
  );
};

/**
 * The fabric is fixed: the upper and the tongue are mesh whatever texture the look names. Toe and
 * heel pieces exchange colours with odd and even designs, so the trim appears on one of the two.
 */
const runner = (look: Look) => {
  const { tone, shine, design } = look;
  const trim = trimOf(look);
  const lining = darker(tone, 0.3);
  // The padded parts, collar and eyestay, share this lighter tone and so stand out from the mesh.
  const soft = lighter(tone, 0.12);
  // Five side marks, of which `design % 5` picks one. Several run down to 700 or 720 and are
  // trimmed by the outline and covered by the sole.
  const marks = [
    overlay('M452 690 C560 640 640 580 700 506 L744 510 C700 600 620 660 540 700 Z', trim),
    overlay('M500 720 C520 640 590 560 690 500 L760 500 C650 570 590 640 580 720 Z', trim),
    overlay('M470 700 L600 476 L640 490 L560 640 L700 506 L744 508 L560 700 Z', trim),
    overlay('M500 690 L640 520 L780 690 L724 690 L640 590 L556 690 Z', trim),
    overlay('M460 650 L660 560 L640 610 L820 540 L600 690 L620 630 Z', trim),
  ];
  // The pull loop at the heel is painted first, so the upper hides its lower ends and it seems to
  // come from inside.
  return [
    line('M892 470 C880 392 930 392 920 470', darker(tone, 0.4), 13),
    lowOpening(tone, lining, 'mesh'),
    upper(
      { outline: lowUpper, tone, texture: 'mesh', shine: shine - 0.1 },
      [
        paddedCollar(soft),
        overlay(
          'M40 720 L40 560 C90 560 130 590 164 622 C220 660 330 668 470 720 Z',
          design % 2 ? trim : darker(tone, 0.16),
        ),
        marks[design % 5] ?? '',
        overlay(
          'M960 720 L960 470 C930 480 900 500 880 540 C860 590 800 630 700 650 L700 720 Z',
          design % 2 ? darker(tone, 0.16) : trim,
        ),
        overlay(lowEyestay, soft),
        stitches('M312 574 C336 602 348 606 354 610 C436 576 508 514 554 444', tone),
      ].join(''),
    ),
    laces([352, 532], [492, 414], 6, design === 1 ? trim : white, 12),
    foamSole(white, [tone, gum, tone, coal, tone][design % 5] ?? tone),
  ].join('');
};

/** Rubber all round, a line along it, and over the toes. */
const rubberSole = (look: Look) => {
  const sole =
    'M60 668 C60 656 66 650 80 651 C300 672 700 668 932 646 C944 646 946 654 946 668 L944 714 C942 732 930 742 910 742 L130 742 C84 742 62 716 60 668 Z';
  // The rubber stays white whatever the look. The line along it is red for odd designs; for even
  // ones it is the shoe's tone, darkened when that is light so that it still shows on the white.
  return (
    part(sole, white, { light: 'none' }) +
    within(
      'sole',
      sole,
      shade(500, 756, 600, 44, 0.8) +
        line(
          'M40 672 C300 694 700 690 960 666',
          look.design % 2 ? '#b93a3a' : isDark(look.tone) ? look.tone : darker(look.tone, 0.2),
          7,
        ) +
        line('M40 726 C300 732 700 730 960 724', '#0c0a10', 3, 'opacity=".2"'),
    )
  );
};

/**
 * Drawn out to 50 at the left and 720 below, past the outlines it is used on. It needs to be among
 * the pieces of an `upper`, which give it the round toe. It suits both the low and the high shoe,
 * since their outlines are the same in front.
 */
const toeCap = (tone: string) =>
  overlay('M50 720 L50 540 C150 520 206 560 226 610 C236 640 240 680 240 720 Z', tone);

/**
 * `design` matters here just for the line on the sole, through `rubberSole`. Toe cap, heel strip
 * and laces stay white.
 */
const canvas = (look: Look) => {
  const { tone, texture, shine } = look;
  // The rim is a thin band of 18 instead of the padded collar. The toe cap and the heel strip come
  // last among the pieces and so lie over the seams.
  return [
    lowOpening(tone, mix(tone, '#efe9df', 0.6), texture),
    upper(
      { outline: lowUpper, tone, texture, shine: shine - 0.1 },
      [
        line('M532 406 C572 452 632 496 704 500 C776 502 832 476 866 438', tone, 18),
        stitches('M540 432 C580 476 640 514 704 516 C776 518 830 494 862 462', tone),
        overlay(lowEyestay, tone, texture),
        stitches('M312 574 C336 602 348 606 354 610 C436 576 508 514 554 444', tone),
        stitches('M566 458 C606 540 620 620 622 700 M578 464 C618 546 632 620 634 700', tone),
        overlay('M882 400 L960 400 L960 720 L906 720 C912 620 904 520 882 400 Z', white),
        toeCap(white),
      ].join(''),
    ),
    laces([340, 540], [492, 414], 6, white),
    rubberSole(look),
  ].join('');
};

/**
 * Equal to `lowUpper` from the toe to 334 540 and again at the lower edge, so the same toe cap and
 * rubber sole fit. Between them the instep climbs to a rim between about 250 and 280.
 */
const highUpper =
  'M74 676 C64 610 104 578 184 570 C246 564 292 558 334 540 C396 510 438 456 460 392 C474 348 482 308 488 276 C492 264 504 262 516 266 C606 286 714 282 800 250 C814 246 824 250 828 264 C840 352 874 430 908 500 C930 556 934 620 936 664 L936 704 L74 704 Z';

/**
 * A canvas shoe with a raised collar. Odd designs carry a round patch at the ankle, even ones a
 * slanting stripe.
 */
const highTop = (look: Look) => {
  const { tone, texture, shine, design } = look;
  const trim = trimOf(look);
  const lining = mix(tone, '#efe9df', 0.6);
  // The far lining and the tongue are painted first, then the upper over them. `rise` 170 lifts
  // the side light from 560 to 475 and stretches it. The laces are two rows because the instep
  // bends near 450 430, and one straight row would leave the edge. The ring on the patch turns to
  // `coal` if the trim is white, as with design 3 on a dark shoe, since it would vanish on the
  // white disc.
  return [
    part('M490 276 C560 232 740 216 818 252 L812 300 L494 310 Z', darker(lining, 0.34)),
    part(
      'M330 560 C396 506 430 440 448 384 C462 330 468 270 474 232 C480 216 556 212 568 228 C576 246 572 290 568 330 L480 380 Z',
      darker(lining, 0.1),
    ),
    part(
      'M330 560 C396 506 430 440 448 384 C462 330 468 270 474 232 C480 220 520 216 528 228 C534 246 520 310 512 340 L420 560 Z',
      tone,
      { texture },
    ),
    upper(
      { outline: highUpper, tone, texture, shine: shine - 0.1, rise: 170 },
      [
        stitches('M488 292 C606 318 720 310 830 276', tone),
        stitches('M488 304 C606 330 720 322 830 288', tone),
        overlay(
          'M296 562 C396 510 438 456 460 392 C474 348 482 308 488 250 L552 260 C548 390 480 570 352 622 C322 610 302 590 296 562 Z',
          tone,
          texture,
        ),
        stitches('M312 574 C336 602 348 606 354 610 C466 556 530 390 538 284', tone),
        design % 2
          ? circle(680, 408, 52, white) +
            circle(680, 408, 52, 'none', `stroke="${darker(tone, 0.4)}" stroke-width="2.5"`) +
            circle(
              680,
              408,
              30,
              'none',
              `stroke="${trim === white ? coal : trim}" stroke-width="12"`,
            )
          : overlay('M540 720 C640 640 720 560 776 450 L822 470 C780 570 710 660 620 720 Z', trim),
        overlay('M806 240 L860 240 L960 500 L960 720 L906 720 C910 580 842 430 806 240 Z', white),
        toeCap(white),
      ].join(''),
    ),
    laces([344, 536], [430, 454], 4, white),
    laces([446, 420], [484, 290], 4, white),
    rubberSole(look),
  ].join('');
};

/**
 * Shared by `loafer` and `oxford`, and drawn level. The lower edge at 706 disappears under the
 * welt of `heeledSole`.
 */
const dressUpper =
  'M62 690 C52 650 100 626 190 610 C262 598 312 580 356 554 C410 522 452 486 488 452 C498 442 512 442 520 450 C566 500 640 530 716 526 C786 522 836 496 868 454 C880 440 900 444 906 460 C922 510 934 570 930 640 L930 706 L62 706 Z';

/** A welt all along, and a heel of leather layers. It is drawn for `onHeel`. */
const heeledSole = (tone: string) =>
  part(
    'M50 694 C50 686 58 684 66 685 C300 700 700 698 934 678 C944 678 946 684 946 692 L942 742 C942 750 938 752 932 752 L708 743 L690 712 C560 706 420 726 300 726 C220 726 150 720 90 714 C64 710 50 706 50 694 Z',
    tone,
    { light: 'none' },
  ) +
  line('M698 718 L944 706 M704 730 L943 728', '#ffffff', 2, 'opacity=".16"') +
  stitches('M62 694 C300 709 700 707 938 687', tone);

/** The ball of the foot stands on the ground, and the rest rises to the heel. */
const onHeel = (content: string) => group('matrix(1 -0.043 0 1 0 30)', content);

/**
 * The inside as seen through the opening, a darkened blend of the shoe's tone and tan. The
 * straight lower edge at 560 is covered by the upper, so this has to be painted before it.
 */
const dressOpening = (tone: string) =>
  part(
    'M500 470 C560 486 640 496 712 492 C780 488 830 464 860 430 C870 420 884 426 888 442 L888 560 L500 560 Z',
    darker(mix(tone, '#c79a68', 0.65), 0.3),
  );

/**
 * Has no laces; what sits on the strap is chosen by `design % 3` and the sole's colour by `design
 * % 2`, so the variants repeat after six. Design 4 has the metal bar and the dark sole.
 */
const loafer = (look: Look) => {
  const { tone, texture, shine, design } = look;
  // Runs down to 720, below the outline's 706, so that the strap goes right into the sole once it
  // is cut off.
  const strap =
    'M352 556 C392 534 430 506 462 476 L560 566 C550 620 520 660 480 720 L392 720 C430 650 404 590 352 556 Z';
  // The tilt has to take in the sole as well as the upper. It moves a point by 30 - 0.043 * x: the
  // ball of the sole at 300 726 comes to about 743 and the heel's corner at 932 752 to about 742,
  // so both meet the ground. A changed heel height needs another slope.
  return onHeel(
    [
      dressOpening(tone),
      upper(
        { outline: dressUpper, tone, texture, shine },
        [
          overlay(
            'M500 440 C560 520 640 550 716 546 C800 540 850 510 880 450 L820 440 L560 420 Z',
            lighter(tone, 0.08),
            texture,
          ),
          line(
            'M96 656 C180 622 300 640 392 612 C470 588 520 530 546 490',
            '#0c0a10',
            10,
            'opacity=".14"',
          ),
          line(
            'M96 650 C180 616 300 634 392 606 C470 582 520 524 546 484',
            lighter(tone, 0.18),
            5,
            'opacity=".8"',
          ),
          stitches('M98 666 C180 634 300 652 394 624', tone),
          overlay(strap, lighter(tone, 0.04), texture),
          stitches('M366 556 C410 590 436 650 404 716 M456 492 L546 574', tone),
          [
            overlay('M420 558 L470 520 L486 536 L436 578 Z', darker(tone, 0.5)),
            line('M408 570 C440 560 470 536 492 508', '#8a682a', 15) +
              line('M408 567 C440 557 470 533 492 505', '#dcb660', 9) +
              circle(408, 569, 12, '#cda349') +
              circle(492, 507, 12, '#cda349'),
            overlay(
              'M420 552 L452 528 C476 560 484 600 476 640 L454 632 L440 646 C446 610 440 580 420 552 Z',
              lighter(tone, 0.08),
            ),
          ][design % 3] ?? '',
          overlay('M960 720 L960 560 C890 570 840 610 826 720 Z', lighter(tone, 0.03), texture),
        ].join(''),
      ),
      heeledSole(design % 2 ? '#5a3c26' : '#28252a'),
    ].join(''),
  );
};

/**
 * Laced low over a tongue and polished more than the others, with 0.15 added to the shine.
 */
const oxford = (look: Look) => {
  const { tone, texture, shine, design } = look;
  // Kept as one path because the shadow and the first row of stitching must lie on the same seam.
  // The second row repeats it 10 to the right.
  const cap = 'M224 590 C262 616 280 660 276 720';
  // Odd designs get six punched dots behind the cap's seam. The small square term bends their row:
  // the fourth, with `at` 3, lies at 254.2 663. The laced panel is painted after them, and the
  // laces come last but for the sole, over its front edge.
  return onHeel(
    [
      dressOpening(tone),
      part(
        'M380 560 C430 520 460 480 484 436 C492 418 502 406 510 402 C522 398 552 402 560 412 C566 430 556 470 556 500 L480 560 Z',
        darker(tone, 0.2),
      ),
      upper(
        { outline: dressUpper, tone, texture, shine: shine + 0.15 },
        [
          line(cap, '#0c0a10', 9, 'opacity=".14"'),
          stitches(`${cap} M234 588 C272 614 290 660 286 720`, tone),
          design % 2
            ? [0, 1, 2, 3, 4, 5]
                .map((at) =>
                  circle(244 + at * 4 - at * at * 0.2, 612 + at * 17, 4.2, darker(tone, 0.6)),
                )
                .join('')
            : '',
          overlay(
            'M340 564 C400 530 452 486 488 440 L530 440 C580 510 640 540 716 546 C690 590 640 620 600 720 L460 720 C470 650 420 590 340 564 Z',
            lighter(tone, 0.05),
            texture,
          ),
          stitches('M362 566 C440 592 484 650 472 716 M702 552 C672 590 624 624 588 716', tone),
          line(
            'M520 450 C566 500 640 530 716 526 C786 522 836 496 868 454',
            lighter(tone, 0.12),
            16,
          ),
          overlay('M960 720 L960 560 C890 570 840 610 826 720 Z', lighter(tone, 0.03), texture),
        ].join(''),
      ),
      laces([402, 528], [484, 456], 4, isDark(tone) ? darker(tone, 0.4) : coal, 9),
      heeledSole('#26211f'),
    ].join(''),
  );
};

/**
 * The foot ends in the same lower edge as `dressUpper`, so `heeledSole` fits here too. The shaft
 * rises to about 220 at the back and 236 in front.
 */
const bootUpper =
  'M62 690 C52 640 100 604 190 588 C270 574 336 556 384 520 C436 478 452 420 452 350 C452 310 450 280 450 246 C452 234 464 232 476 236 C580 256 700 250 786 220 C800 216 810 222 812 236 C816 330 838 410 874 480 C904 540 924 590 930 640 L930 706 L62 706 Z';

/** How a boot is closed, or what adorns it. */
const bootDetail = ({ tone, texture, design }: Look) =>
  [
    overlay(
      'M560 200 L724 200 C720 300 706 390 686 452 Q676 478 646 480 Q612 480 604 454 C594 380 580 300 560 200 Z',
      darker(tone, 0.45),
      'weave',
    ),
    line('M650 236 C640 400 660 540 700 700', '#0c0a10', 15, 'opacity=".25"') +
      line('M650 236 C640 400 660 540 700 700', '#b9bcc4', 8, 'stroke-dasharray="5 4"') +
      line('M650 258 v40', '#c9a24c', 14),
    overlay(
      'M320 570 C430 520 452 420 450 200 L506 200 C512 420 480 560 384 622 C350 612 330 594 320 570 Z',
      lighter(tone, 0.05),
      texture,
    ) + stitches('M336 580 C350 600 368 608 384 610 C468 550 498 420 494 250', tone),
    line('M430 470 C560 520 740 510 900 440', '#0c0a10', 44, 'opacity=".16"') +
      line('M430 466 C560 516 740 506 900 436', lighter(tone, 0.08), 34) +
      `<rect x="616" y="474" width="46" height="50" rx="8" fill="none" stroke="#c9a24c" stroke-width="9"/>` +
      line('M640 499 h26', '#c9a24c', 6),
    stitches('M440 450 C580 490 720 480 870 420 M440 462 C580 502 720 492 876 432', tone),
  ][design % 5] ?? '';

/**
 * The dark inside and the pull loop are painted first, so that the upper hides their lower parts.
 * `bootDetail` works inside the outline and gives the elastic, zip, lace panel, strap or seams.
 */
const ankleBoot = (look: Look) => {
  const { tone, texture, shine, design } = look;
  // `rise` 190 brings the side light up to 465 and the heel's shadow to 485, and one more light is
  // laid along the shaft. The laces are in two rows, for the instep and the shaft, and are painted
  // over the finished upper because their ends go past its outline.
  return onHeel(
    [
      part('M450 248 C530 204 720 190 812 236 L800 290 L460 290 Z', darker(tone, 0.6)),
      line('M790 226 C806 180 832 190 826 262', darker(tone, 0.3), 11),
      upper(
        { outline: bootUpper, tone, texture, shine, rise: 190 },
        [
          overlay('M960 720 L960 540 C880 550 830 600 816 720 Z', lighter(tone, 0.03), texture),
          line('M330 560 C390 590 420 640 424 716', '#0c0a10', 8, 'opacity=".12"'),
          stitches('M320 566 C380 596 410 646 414 716', tone),
          bootDetail(look),
          shade(470, 470, 60, 34, 0.5, -30),
          sheen(520, 340, 34, 130, 0.35 + shine),
        ].join(''),
      ),
      design === 2
        ? laces([366, 534], [452, 400], 4, coal, 10) + laces([454, 360], [452, 262], 3, coal, 10)
        : '',
      heeledSole(design % 2 ? '#3a2c22' : '#232226'),
    ].join(''),
  );
};

/**
 * The keys are the names by which a shoe is asked for. They are spread into `footwear` before the
 * open shoes, so a key used in both would go to the open one.
 */
export const lacedShoes = { court, runner, canvas, highTop, loafer, oxford, ankleBoot };

/*
 * Draws garments, from the front or the back, as strings of SVG markup. Outlines are written for
 * the right-hand side and completed in one of two ways: whole turns a half path into one
 * symmetrical outline, and both repeats finished markup on the other side, as for sleeves. cloth
 * lays colour, print and shading over the same path. Each garment lists its parts from back to
 * front, so the order decides what covers what. The shading and the prints are fills named by id,
 * which the SVG around the drawing must define.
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
  symmetrical,
} from './paint';

/** Clothes are drawn from the front, hanging, in a box of 800 by 1000 around this line. */
const MIDDLE = 400;

const both = (content: string) => bothSides(content, MIDDLE);

/** A piece of cloth: its colour, weave and print, with light that falls off towards its sides. */
const cloth = (d: string, { tone, texture }: Look, print?: string) =>
  part(d, tone, { texture, light: 'none' }) +
  (print ? `<path d="${d}" fill="url(#${print})"/>` : '') +
  `<path d="${d}" fill="url(#cloth)"/><path d="${d}" fill="url(#volume)" opacity=".5"/>`;

const whole = (half: string) => symmetrical(half, MIDDLE);

/**
 * Runs from the neck at 400, 212 to the hem at 400, 894 and is left open for whole to complete.
 * blouse and jacket replace pieces of this exact text, the neck curve and the hem from 872 on, so
 * a change to those numbers has to be made there too.
 */
const torso =
  'M400 212 C446 212 478 190 494 152 L560 176 C590 188 612 204 624 232 C612 320 608 400 606 480 C604 620 612 760 618 872 C540 890 470 894 400 894';
const shortSleeve =
  'M552 173 C622 196 664 232 694 306 L744 436 C716 462 676 476 634 482 L596 372 Z';
const longSleeve =
  'M552 173 C630 198 668 250 686 334 C708 470 726 620 736 776 C712 790 676 794 648 788 C640 650 622 520 592 400 Z';
const cuff = 'M648 752 L735 744 L738 800 C710 812 676 814 650 808 Z';

/** The back of the neck, seen from the front. */
const inside = (look: Look) =>
  part(
    'M306 152 C340 130 460 130 494 152 C478 196 446 216 400 216 C354 216 322 196 306 152 Z',
    darker(look.tone, 0.42),
    { texture: look.texture },
  ) + rectangle(378, 150, 44, 18, lighter(look.tone, 0.75), 'rx="3"');

/**
 * The wide band follows the neck edge of torso and hides it, so it is drawn after the body. It
 * reaches down to 214 + 9.5 = 223.5, and the thin line at 226 marks its lower edge.
 */
const roundNeck = ({ tone }: Look) =>
  line('M306 152 C322 190 354 214 400 214 C446 214 478 190 494 152', darker(tone, 0.12), 19) +
  line(
    'M297 158 C314 202 350 226 400 226 C450 226 486 202 503 158',
    darker(tone, 0.4),
    2,
    'opacity=".6"',
  );

/**
 * The last fold is drawn once, right of the middle, so the cloth does not look like a perfect
 * mirror image.
 */
const bodyFolds =
  both(
    fold('M600 430 C570 520 560 600 566 700', 26) + fold('M590 300 C560 340 540 360 500 380', 20),
  ) + fold('M430 600 C420 700 440 800 430 880', 24);

const sun = (tone: string) =>
  circle(400, 430, 74, tone, 'opacity=".92"') +
  [470, 492, 514]
    .map((y, at) => rectangle(320, y - 22, 160, 5 + at * 3, '#ffffff', 'opacity=".75"'))
    .join('');

const tee = (look: Look) => {
  const { tone, design, isBack } = look;
  const print = design === 1 ? 'sailor' : undefined;
  // Design 1 has an empty motif because its pattern is the sailor print in the cloth itself.
  // Design 2 is a chest pocket in the shirt's own tone, told apart by its outline.
  const motif = [
    sun(against(tone, 0.7)),
    '',
    rectangle(452, 320, 92, 104, tone, `stroke="${darker(tone, 0.35)}" stroke-width="3"`),
    [0, 1, 2]
      .map((row) =>
        rectangle(182, 360 + row * 34, 436, 17, against(tone, 0.5 + row * 0.15), 'opacity=".85"'),
      )
      .join(''),
    line('M300 470 L370 350 L410 420 L440 376 L500 470', against(tone, 0.7), 13) +
      circle(468, 342, 16, against(tone, 0.7)),
  ][design % 5];
  // The body follows the sleeves to cover their inner edges at the armholes, and the neck band
  // comes last to cover the body's upper edge.
  return [
    inside(look),
    both(cloth(shortSleeve, look, print) + seam('M634 464 C676 458 712 446 736 420', tone)),
    cloth(whole(torso), look, print),
    isBack ? '' : motif,
    bodyFolds,
    seam('M184 856 C300 878 500 878 616 856', tone),
    roundNeck(look),
  ].join('');
};

/**
 * The darker inner pieces are laid first and the lighter leaves over them. The copied look keeps
 * the texture, but no print is passed, so the collar stays plain on a checked shirt.
 */
const collar = (look: Look) =>
  both(
    cloth('M400 214 C440 196 480 170 496 138 L470 116 C450 120 350 120 330 116 Z', {
      ...look,
      tone: darker(look.tone, 0.28),
    }),
  ) +
  both(
    cloth('M400 216 C430 196 462 160 470 116 C500 128 516 150 520 178 L470 262 Z', {
      ...look,
      tone: lighter(look.tone, 0.06),
    }),
  );

const buttons = (from: number, to: number, count: number, tone: string) =>
  Array.from({ length: count }, (_, at) => {
    // Both ends are included: from 270 to 840 with 7 buttons the step is 570 / 6 = 95. count must
    // be at least 2, since 1 would divide zero by zero.
    const y = from + ((to - from) * at) / (count - 1);
    return (
      circle(400, y + 2, 9, '#0c0a10', 'opacity=".25"') +
      circle(400, y, 8, tone) +
      circle(398, y - 2, 2, '#00000066')
    );
  }).join('');

/**
 * The comparison is on the exact text of the tone: that one shade gets white buttons, and other
 * tones get a lighter shade of themselves.
 */
const placket = (look: Look) =>
  part('M380 222 L420 222 L420 892 L380 892 Z', look.tone, {
    texture: look.texture,
    light: 'none',
  }) + buttons(270, 840, 7, look.tone === '#f3f1ec' ? '#ffffff' : lighter(look.tone, 0.6));

const shirt = (look: Look) => {
  const { tone, design, isBack } = look;
  // An undefined entry means plain cloth, as cloth adds a print layer just when it gets a name.
  // Designs 1 and 3 carry checks and stripes, on the chest pocket too.
  const print = [undefined, 'checks', undefined, 'stripes', undefined][design % 5];
  return [
    both(
      cloth(longSleeve, look, print) +
        cloth(cuff, look, print) +
        fold('M690 400 C660 460 650 480 630 500', 22),
    ),
    cloth(whole(torso), look, print),
    bodyFolds,
    isBack
      ? seam('M190 300 C300 322 500 322 610 300', tone)
      : placket(look) +
        cloth('M462 326 L560 326 L560 420 L511 446 L462 420 Z', look, print) +
        seam('M470 346 L552 346', tone),
    collar(look),
  ].join('');
};

const balloonSleeve =
  'M548 172 C640 190 690 260 716 370 C754 500 770 620 752 726 C720 760 680 762 650 734 C628 620 620 500 592 400 Z';

const blouse = (look: Look) => {
  const { tone, design, shine, isBack } = look;
  const print = ['flowers', undefined, 'dots', undefined, 'stripes'][design % 5];
  // All five necks are built, and design % 5 picks one for the front view. ribbon is a const
  // declared further down, which works as long as blouse is not called before the module has
  // finished loading.
  const neck = [
    roundNeck(look),
    both(part('M400 360 L494 150 L526 160 L414 402 Z', lighter(tone, 0.05))),
    collar(look) + buttons(290, 830, 7, lighter(tone, 0.6)),
    ribbon(look),
    both(
      [0, 1, 2]
        .map((row) =>
          line(
            `M404 ${262 + row * 40} q22 26 44 0 t44 0 t44 0`,
            against(tone, 0.2),
            7,
            'opacity=".6"',
          ),
        )
        .join(''),
    ) + roundNeck(look),
  ];
  // The V-neck swaps the start of torso for a straight line from 400, 372 to 494, 152. If that
  // text no longer matched, replace would return torso unchanged and the neck would stay round
  // without an error. The dark triangle below uses the same corners to fill the opening.
  const front =
    design % 5 === 1 && !isBack
      ? torso.replace('M400 212 C446 212 478 190 494 152', 'M400 372 L494 152')
      : torso;
  return [
    inside(look),
    design % 5 === 1 && !isBack ? part('M400 372 L494 152 L306 152 Z', darker(tone, 0.5)) : '',
    both(
      cloth(balloonSleeve, look, print) +
        cloth('M652 726 L750 718 L744 772 L660 776 Z', look) +
        fold('M730 480 C716 580 712 640 716 716', 20) +
        fold('M680 420 C676 560 684 640 690 726', 20),
    ),
    cloth(whole(front), look, print),
    bodyFolds,
    gleam('M520 420 C504 560 506 700 512 840', shine * 0.5, 16),
    isBack ? roundNeck(look) : neck[design % 5],
  ].join('');
};

/**
 * Loops first, then tails, then the knot, which hides the place where the mirrored halves meet.
 */
const ribbon = (look: Look) =>
  roundNeck(look) +
  both(
    cloth('M400 232 C440 190 500 186 512 222 C516 262 450 268 400 240 Z', {
      ...look,
      tone: lighter(look.tone, 0.08),
    }) +
      cloth('M400 240 C430 300 440 360 462 440 L414 450 C410 380 404 300 394 244 Z', {
        ...look,
        tone: lighter(look.tone, 0.08),
      }),
  ) +
  ellipse(400, 236, 17, 20, darker(look.tone, 0.12));

/**
 * The number of lines is rounded down, so the last may stop short of the width: 404 gives 36
 * lines, the last one 385 from the first.
 */
const rib = (x: number, y: number, width: number, height: number, tone: string) =>
  Array.from({ length: Math.floor(width / 11) }, (_, at) =>
    line(`M${x + at * 11} ${y} v${height}`, darker(tone, 0.4), 2.5, 'opacity=".4"'),
  ).join('');

/**
 * The band spans y 850 to 924 and hides the lower edge of torso, so it has to be drawn after the
 * body.
 */
const hem = ({ tone }: Look) =>
  part(
    'M184 850 C300 866 500 866 616 850 L610 908 C500 924 300 924 190 908 Z',
    darker(tone, 0.06),
  ) + rib(200, 866, 404, 44, tone);

const sweater = (look: Look) => {
  const { tone, design, isBack } = look;
  // Knit replaces the look's own texture for sleeves and body, while the neck and the hem still
  // receive the look as it came.
  const knitted = { ...look, texture: 'knit' };
  // Each repeat goes down 136 in two opposite bends, so four of them run from y 270 to 814. The
  // second strand starts 12 to the right and bends the other way, which makes the two cross.
  const cable = (x: number) =>
    line(`M${x} 270 ${'q26 34 0 68 t0 68 '.repeat(4)}`, darker(tone, 0.3), 9, 'opacity=".35"') +
    line(
      `M${x + 12} 270 ${'q-26 34 0 68 t0 68 '.repeat(4)}`,
      lighter(tone, 0.35),
      8,
      'opacity=".5"',
    );
  const bands = [300, 352, 404]
    .map((y, at) =>
      rectangle(
        182,
        y,
        436,
        26,
        [lighter(tone, 0.6), against(tone, 0.45), lighter(tone, 0.35)][at] ?? tone,
        'opacity=".8"',
      ),
    )
    .join('');
  return [
    inside(look),
    both(
      cloth(longSleeve, knitted) +
        part(cuff, darker(tone, 0.06)) +
        rib(660, 752, 80, 52, tone) +
        fold('M690 400 C660 460 650 480 630 500', 22),
    ),
    cloth(whole(torso), knitted),
    isBack ? '' : design % 2 ? bands : cable(330) + cable(400) + cable(470),
    bodyFolds,
    hem(look),
    roundNeck(look),
  ].join('');
};

const hoodie = (look: Look) => {
  const { tone, design, isBack } = look;
  const accent = against(tone, 0.7);
  // The hood follows the body so that it lies over the shoulders; the front then adds a dark
  // opening and cords, the back a single fold. In design 1 the inner circle is painted in the
  // garment's tone, which makes the motif look like a ring. Designs 2 and 4 have no motif.
  return [
    both(
      cloth(longSleeve, look) +
        part(cuff, darker(tone, 0.06)) +
        rib(660, 752, 80, 52, tone) +
        fold('M690 400 C660 460 650 480 630 500', 26),
    ),
    cloth(whole(torso), look),
    isBack
      ? ''
      : [
          line('M290 420 H510', accent, 30) + line('M330 474 H470', accent, 12),
          circle(400, 430, 64, accent) + circle(400, 430, 44, tone),
          '',
          sun(accent),
          '',
        ][design % 5],
    bodyFolds,
    isBack
      ? ''
      : cloth('M300 640 L500 640 L560 770 L560 850 L240 850 L240 770 Z', {
          ...look,
          tone: lighter(tone, 0.04),
        }) + seam('M304 652 L496 652 M508 656 L550 762 M292 656 L250 762', tone),
    hem(look),
    part(
      'M276 232 C250 120 320 62 400 60 C480 62 550 120 524 232 C490 290 440 310 400 310 C360 310 310 290 276 232 Z',
      lighter(tone, 0.03),
      { texture: look.texture },
    ),
    isBack
      ? fold('M400 70 V300', 14)
      : part(
          'M316 216 C300 140 350 104 400 104 C450 104 500 140 484 216 C460 262 430 280 400 282 C370 280 340 262 316 216 Z',
          darker(tone, 0.5),
        ),
    isBack
      ? ''
      : both(
          line('M440 262 C446 320 440 370 446 430', lighter(tone, 0.75), 8) +
            rectangle(441, 424, 10, 24, '#b9bcc4'),
        ),
  ].join('');
};

const jacketPocket = (look: Look) =>
  cloth('M452 330 L572 330 L572 372 L512 396 L452 372 Z', look) +
  circle(512, 376, 8, '#c9a24c') +
  seam('M460 384 L460 500 L564 500 L564 384', look.tone);

const jacket = (look: Look) => {
  const { tone, texture, design, shine, isBack } = look;
  // Twill marks a denim jacket and decides how the front closes: chest pockets and buttons for
  // twill, a zip and slanted pocket lines for other textures.
  const isDenim = texture === 'twill';
  const thread = isDenim ? '#d9a65a' : against(tone, 0.4);
  // Stops at x 404 instead of 400, so the mirrored halves leave a gap of 8. The pale strip beneath
  // shows through it until buttons or the 18 wide zip are drawn on top.
  const half =
    'M404 240 C440 214 478 190 494 152 L560 176 C590 188 612 204 624 232 C612 320 608 400 606 480 C604 620 610 740 612 846 L404 852 Z';
  // The back has no opening, so it uses the whole torso, with the middle of its hem raised from
  // 894 to 858. Wide lapels go on the front of odd designs that are not twill, before the collar
  // that lies over them.
  return [
    both(
      cloth(longSleeve, look) +
        cloth(cuff, look) +
        fold('M690 400 C660 460 650 480 630 500', 26) +
        gleam('M690 380 C710 500 716 600 722 700', shine, 9),
    ),
    rectangle(370, 180, 60, 660, lighter(tone, 0.72)),
    isBack
      ? cloth(whole(torso.replace(/872 C.*/, '846 C540 856 470 858 400 858')), look) +
        seam('M196 330 C300 346 500 346 604 330', tone)
      : both(cloth(half, look)),
    bodyFolds,
    both(cloth('M404 838 L616 832 L612 892 L404 898 Z', { ...look, tone: darker(tone, 0.08) })),
    isBack
      ? ''
      : isDenim
        ? both(
            jacketPocket(look) +
              line('M470 520 L452 830 M556 520 L572 830', thread, 3, 'stroke-dasharray="8 6"'),
          ) + buttons(270, 860, 7, '#c9a24c')
        : both(
            line('M476 640 L566 560', darker(tone, 0.55), 10) +
              line('M476 640 L566 560', '#c3c6cc', 4),
          ) +
          line('M400 244 V890', darker(tone, 0.5), 18) +
          line('M400 244 V890', '#c3c6cc', 8, 'stroke-dasharray="6 4"') +
          rectangle(393, 300, 14, 38, '#c3c6cc', 'rx="4"'),
    !isDenim && design % 2 && !isBack
      ? both(
          cloth('M404 420 L408 240 L490 140 L540 176 L548 300 L500 310 Z', {
            ...look,
            tone: lighter(tone, 0.06),
          }),
        )
      : '',
    collar(look),
  ].join('');
};

const jeans = (look: Look) => {
  const { tone, design, isBack } = look;
  const worn = { ...look, texture: 'twill' };
  const flare = [0, 40, -22, 12, 58][design % 5] ?? 0;
  const thread = '#d9a65a';
  // flare moves the outer hem by its full value and the inner one by a third in the opposite
  // direction. At 58 the hem runs from about 433 to 650, at -22 from about 459 to 570. The
  // stitching above the hem uses the same terms and must change with them.
  const leg = `M400 90 L566 84 C590 220 606 300 604 420 C600 600 ${584 + flare} 780 ${592 + flare} 946 C${540 + flare} 956 ${490 - flare / 3} 956 ${452 - flare / 3} 950 C446 780 430 560 404 380 Z`;
  const pocket = isBack
    ? cloth('M446 200 L552 196 L556 300 L502 330 L450 304 Z', worn) +
      line('M456 250 Q500 280 550 246', thread, 3.5, 'stroke-dasharray="8 5"')
    : line('M462 140 C470 196 520 222 578 222', thread, 3.5, 'stroke-dasharray="8 5"') +
      line('M452 140 C460 206 514 234 580 234', darker(tone, 0.5), 4);
  const holes =
    design === 2
      ? [0, 1, 2].map((at) => line(`M490 ${560 + at * 14} h70`, '#f0efe9', 6)).join('')
      : '';
  // Narrowing to 0.85 would pull the drawing to the left; the shift of 60 puts the middle back, as
  // 60 + 0.85 * 400 = 400. The waistband follows the legs to cover their tops, and the loops go
  // over it.
  return group(
    'translate(60 0) scale(.85 1)',
    [
      both(cloth(leg, worn)),
      both(
        `<ellipse cx="520" cy="440" rx="42" ry="190" fill="#ffffff" opacity=".1"/><ellipse cx="520" cy="440" rx="24" ry="130" fill="#ffffff" opacity=".1"/>`,
      ),
      both(
        fold('M430 400 C470 390 520 370 560 340', 18) +
          fold('M460 640 C510 650 550 640 590 620', 16) +
          holes +
          pocket +
          line(`M${466 - flare / 3} 928 L${582 + flare} 922`, thread, 3, 'stroke-dasharray="8 5"'),
      ),
      isBack
        ? line('M400 140 V380', thread, 3.5, 'stroke-dasharray="8 5"')
        : line(
            'M400 140 V330 M424 140 C428 250 424 310 400 336',
            thread,
            3.5,
            'stroke-dasharray="8 5"',
          ),
      cloth('M230 76 C340 92 460 92 570 76 L574 136 C460 152 340 152 226 136 Z', worn),
      line(
        'M236 88 C340 104 460 104 564 88 M232 126 C340 142 460 142 568 126',
        thread,
        3,
        'stroke-dasharray="8 5"',
      ),
      [282, 500]
        .map((x) =>
          rectangle(
            x,
            74,
            20,
            74,
            lighter(tone, 0.08),
            `stroke="${darker(tone, 0.4)}" stroke-width="2"`,
          ),
        )
        .join(''),
      isBack
        ? rectangle(470, 92, 74, 46, '#a4703f', 'rx="3"')
        : circle(400, 116, 13, '#c9a24c') + circle(400, 116, 7, '#a37d2c'),
    ].join(''),
  );
};

/**
 * Folds start 44 apart and fan out by spread: at 108 the outer ones go from 88 to 216 away from
 * the middle. The last control point lies straight above the end, so they meet the hem vertically.
 */
const skirtFolds = (top: number, bottom: number, spread: number) =>
  [-2, -1, 0, 1, 2]
    .map((at) =>
      fold(
        `M${400 + at * 44} ${top} C${400 + at * 60} ${(top + bottom) / 2} ${400 + at * spread} ${bottom - 80} ${400 + at * spread} ${bottom}`,
        26,
      ),
    )
    .join('');

const skirt = (look: Look) => {
  const { tone, design, shine } = look;
  const print = [undefined, 'flowers', 'checks', undefined, 'dots'][design % 5];
  const width = [640, 690, 600, 700, 650][design % 5] ?? 640;
  // width is an x position, not the skirt's full width. The hem edge lies 30 further out, so 640
  // ends at 670 and the skirt is 2 * 270 = 540 wide there.
  const half = `M400 150 L536 146 C560 280 ${width - 30} 560 ${width + 30} 860 C580 896 490 906 400 906`;
  return [
    cloth(whole(half), look, print),
    skirtFolds(190, 874, (width - 400) / 2.1),
    gleam('M330 240 C300 440 270 640 250 840', shine * 0.6, 18),
    cloth('M262 112 C350 126 450 126 538 112 L542 172 C450 186 350 186 258 172 Z', {
      ...look,
      tone: darker(tone, 0.06),
    }),
    design % 2 ? buttons(210, 840, 8, lighter(tone, 0.7)) : '',
  ].join('');
};

const dress = (look: Look) => {
  const { tone, design, shine, isBack } = look;
  const print = ['flowers', undefined, 'dots', 'flowers', undefined][design % 5];
  const hasSleeves = design % 2 === 1;
  // Either top starts on the middle line and ends at x 562, where half continues down the side, so
  // a new neckline has to keep to both.
  const top = hasSleeves
    ? 'M400 190 C440 190 462 150 474 108 L532 126 C552 134 560 150 562 170'
    : 'M400 226 C446 220 470 170 478 88 L512 88 C514 160 534 206 562 230';
  const half = `${top} C556 250 552 260 550 270 C540 330 518 380 512 430 C556 560 632 760 664 914 C580 946 490 952 400 952`;
  const sleeve = 'M524 122 C590 140 626 190 652 280 C630 306 590 318 552 312 L540 210 Z';
  const belt = 'M288 404 C350 420 450 420 512 404 L514 446 C450 462 350 462 286 446 Z';
  // The dark inside of the neck is laid first and the sleeves go under the body. The belt comes
  // after folds and gleam, across the waist at y 430, and the bow of design 3 follows it because
  // it sits on the belt. Design 0 has a belt in the dress's own tone, designs 1 to 4 a darker one.
  return [
    part(
      hasSleeves
        ? 'M326 108 C360 92 440 92 474 108 C462 152 440 192 400 192 C360 192 338 152 326 108 Z'
        : 'M306 92 C330 176 470 176 494 92 L500 200 L400 240 L300 200 Z',
      darker(tone, 0.42),
    ),
    hasSleeves
      ? both(cloth(sleeve, look, print) + fold('M600 200 C606 240 600 270 596 300', 18))
      : '',
    cloth(whole(half), look, print),
    both(fold('M470 250 C476 310 470 360 462 404', 18)),
    skirtFolds(450, 920, 108),
    gleam('M340 500 C310 640 280 780 262 890', shine * 0.6, 18),
    cloth(belt, { ...look, tone: design % 5 === 0 ? tone : darker(tone, 0.22) }),
    design === 4
      ? line('M232 690 C340 722 460 722 568 690', darker(tone, 0.35), 8, 'opacity=".5"') +
        line('M264 570 C350 596 450 596 536 570', darker(tone, 0.35), 8, 'opacity=".5"')
      : '',
    design === 2 && !isBack ? buttons(250, 380, 4, lighter(tone, 0.7)) : '',
    design === 3 && !isBack
      ? part(
          'M400 428 C420 396 470 396 470 426 C470 456 420 456 400 432 C380 456 330 456 330 426 C330 396 380 396 400 428 Z',
          darker(tone, 0.12),
        )
      : '',
  ].join('');
};

export const clothing = { tee, shirt, blouse, sweater, hoodie, jacket, jeans, skirt, dress };

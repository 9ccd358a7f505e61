// Clothes and limbs, in the face's coordinates: shoulders at 95, belt at 255, soles at 636.
import type { Pen } from '../../../brush/canvas';
import { cloud } from '../../../brush/shapes';
import type { Dress, Headdress, Look } from '../looks';
import { beast } from './headdresses';
import {
  blossom,
  cord,
  darker,
  flat,
  folds,
  gem,
  INK,
  IVORY,
  LEATHER,
  lighter,
  metal,
  mix,
  moved,
  oval,
  type Point,
  paint,
  paired,
  ribbon,
  scales,
  skinShade,
  trace,
} from './ink';

/**
 * The signature the pieces of clothing share, so that the tables below can swap one for another. A
 * part draws in whatever coordinates its caller has set on the pen.
 */
type Part = (g: Pen, look: Look) => void;

const BOOT = '#34293a';

/** How wide somebody is built. */
export const girthOf = ({ face }: Look): number =>
  ({ lady: 0.72, young: 0.93, lean: 0.96, square: 1.05, heavy: 1.2 })[face];

/**
 * The conditional spread adds `inside` only when a callback is given, so the options don't carry
 * the key with an undefined value.
 */
const flesh = (g: Pen, outline: string, { skin }: Look, inside?: () => void) =>
  paint(g, outline, skin, { shade: skinShade(skin), depth: 7, edge: 1.8, ...(inside && { inside }) });

/**
 * Each place is the left end of a cloud 30 wide, so a blossom is shifted by 14 to sit near the
 * same middle. The face decides between the two, not the dress. Since `b0` is appended as the
 * alpha digits, `look.metal` has to be a plain six-digit hex colour.
 */
function brocade(g: Pen, look: Look, ...places: Point[]): void {
  for (const [x, y] of places) {
    if (look.face === 'lady') blossom(g, [x + 14, y], 9, lighter(look.accent, 0.4));
    else cloud(g, x, y, 30, `${look.metal}b0`);
  }
}

export const cloak: Part = (g, look) =>
  paint(
    g,
    'M-70 84C-110 200 -112 400 -134 560Q-80 590 -30 566Q40 610 96 566Q150 590 212 520C170 420 176 220 84 84z',
    darker(look.accent, 0.14),
    {
      depth: 14,
      inside: () => {
        // The lining is much darker than the cloak, so that the body drawn over it later stands
        // out.
        flat(g, 'M-70 120Q-80 400 -90 590H110Q110 300 70 120z', darker(look.accent, 0.55));
        folds(
          g,
          darker(look.accent, 0.48),
          13,
          [100, 170, 136, 300, 130, 440, 152, 566],
          [120, 180, 160, 320, 156, 420, 186, 540],
          [-90, 260, -100, 380, -104, 480, -112, 570],
        );
        // This trim repeats the curves of the cloak's hem, moved up by 4. Whoever reshapes the hem
        // has to change both paths.
        trace(g, 'M-134 556Q-80 586 -30 562Q40 606 96 562Q150 586 212 516', look.metal, 9);
      },
    },
  );

/**
 * One leg is drawn to the right of x = 0 and `paired` supplies the other. The order runs from
 * cloth to boot to greave to knee plate, because each later piece covers the upper end of the one
 * before.
 */
const legs: Part = (g, look) =>
  paired(g, 0, () => {
    const cloth = darker(look.main, 0.4);
    paint(g, 'M2 320H70C88 390 98 450 80 500H32C10 450 6 400 2 320z', cloth, {
      depth: 9,
      inside: () => folds(g, darker(cloth), 5, [30, 430, 40, 456, 60, 468, 84, 462]),
    });
    paint(
      g,
      'M34 496H82C84 540 78 570 80 598C92 610 112 614 116 624L112 638H46Q40 620 46 596C40 560 32 540 34 496z',
      BOOT,
      { gloss: 0.2, inside: () => trace(g, 'M44 636H116', IVORY, 9) },
    );
    metal(g, 'M32 498L58 484L86 498C86 540 80 566 80 590L63 600L45 590C42 560 32 540 32 498z', look.metal, {
      depth: 9,
      inside: () => trace(g, 'M59 510L63 598M34 548Q60 562 84 548', darker(look.metal, 0.55)),
    });
    metal(g, 'M59 470L82 488L76 510L59 520L40 510L35 488z', lighter(look.metal, 0.1));
    gem(g, 59, 495, 5, look.accent);
  });

/**
 * The legs come first, since the skirt has to hide their tops: they begin at 320 and the skirt
 * reaches down to about 446. Both armour and the bare chest use this part.
 */
const skirt: Part = (g, look) => {
  legs(g, look);
  paint(g, 'M-56 250H56Q92 340 106 440Q56 466 14 446L0 380L-14 446Q-56 466 -104 440Q-92 340 -56 250z', look.main, {
    depth: 10,
    inside: () => {
      paired(g, 0, () => folds(g, darker(look.main), 6, [56, 370, 62, 400, 66, 420, 68, 450]));
      // The hem once more, 2 higher, in two strokes that leave out the notch in the middle.
      trace(g, 'M106 438Q56 464 14 444M-14 444Q-56 464 -104 438', look.accent, 12);
    },
  });
  paired(g, 0, () => {
    // The outline is kept in a constant because it serves twice, for the plate and for the cord
    // along its edge.
    const plate = 'M16 256H58Q86 320 96 386Q64 408 26 400z';
    metal(g, plate, look.metal, {
      gloss: 0.3,
      depth: 8,
      inside: () => {
        // The two pairs are a corner and a size. The scales therefore span 10 to 100 across and
        // 256 to 406 down, slightly more than the plate, so that no bare strip is left at its
        // edge.
        scales(g, look.metal, [10, 256], [90, 150]);
        cord(g, plate, darker(look.accent, 0.2), 11);
      },
    });
  });
  // It hangs over the notch of the skirt, which rises to 380 at x = 0, and so hides the legs that
  // would show there.
  const apron = 'M-26 260H22L26 430L-2 468L-30 430z';
  paint(g, apron, look.main, {
    inside: () => {
      cord(g, apron, look.metal, 8);
      // A cloud 30 wide that starts at -17 has its middle at -2, which is also the middle of the
      // apron.
      brocade(g, look, [-17, 360], [-17, 410]);
    },
  });
};

/**
 * Armour and bare chest both draw this last, because it has to cover the line at 250 to 256 where
 * trunk and skirt meet. The sash is laid first, then its hanging end, the leather strap and the
 * buckle on top.
 */
const warBelt: Part = (g, look) => {
  paint(g, 'M-60 228Q0 240 60 228L64 270Q0 286 -64 270z', look.accent, {
    inside: () => folds(g, darker(look.accent), 4, [-60, 240, -20, 252, 20, 250, 62, 238]),
  });
  paint(g, ribbon([30, 272, 60, 320, 30, 370, 74, 420], 17), look.accent, { depth: 3 });
  cord(g, 'M-60 260Q0 274 60 260', LEATHER, 11);
  moved(g, [-3, 262], () => beast(g, look.metal), 0, 1.15);
};

export const neck: Part = (g, look) => {
  // The neck isn't scaled by girth in `drawPerson`, so its width comes from here. It is centred on
  // x = 5: for a lady it runs from 4 - 12 = -8 to 6 + 12 = 18. The lower points at 86 and 140 are
  // the same for everyone, since the clothes are drawn over them.
  const half = { lady: 12, young: 16, lean: 17, square: 21, heavy: 26 }[look.face];
  flesh(g, `M${4 - half} 30V62Q${2 - half} 76 -44 86L0 140L52 86Q${8 + half} 76 ${6 + half} 60V20z`, look, () =>
    flat(g, 'M-30 30H40V46Q14 72 -30 66z', skinShade(look.skin)),
  );
};

/**
 * The cloth under the armour. It ends at 256, 6 below the top of the skirt, so that no gap opens
 * between them.
 */
const TRUNK = 'M-22 72Q0 104 30 70L84 94C88 150 66 200 58 256H-58C-66 200 -86 150 -80 94z';

const mirrorPlates: Part = (g, look) => {
  const plate = 'M0 112L46 96Q70 124 68 166Q40 196 0 178z';
  const inside = () => {
    cord(g, plate, look.metal, 10);
    cloud(g, 26, 146, 30, look.metal);
  };
  // Half of the breast is drawn and mirrored about x = -3. The two discs that follow are centred
  // on that line and cover the seam between the halves.
  paired(g, -3, () => paint(g, plate, look.main, { gloss: 0.3, depth: 8, inside }), 0.94);
  metal(g, oval(-3, 158, 22), look.metal);
  metal(g, oval(-3, 158, 14), '#dfeaf2');
};

const beastPlate: Part = (g, look) => {
  const plate = 'M-50 100L-3 116L48 98Q74 130 66 168L-3 208L-68 168Q-74 130 -50 100z';
  metal(g, plate, darker(look.metal, 0.2), { depth: 10, inside: () => cord(g, plate, look.main, 16) });
  // The mask is lighter than the plate, which was darkened by 0.2, or it would be lost against it.
  moved(g, [-3, 156], () => beast(g, lighter(look.metal, 0.1)), 0, 1.6);
};

const lamellae: Part = (g, look) => {
  // The rows are drawn from the lowest up, at 196, 172, 148 and 124. Each is 28 high but only 24
  // apart, so every row laps 4 over the one below it.
  for (let y = 196; y > 110; y -= 24) {
    // Half the width of a row, growing towards the shoulders: 66 - 72 / 9 = 58 at y = 196 and 66
    // at y = 124.
    const half = 66 - (y - 124) / 9;
    metal(g, `M${-half} ${y}Q0 ${y + 10} ${half} ${y}v28Q0 ${y + 38} ${-half} ${y + 28}z`, look.metal, {
      gloss: 0.3,
      depth: 8,
      inside: () => {
        for (let x = -60; x < 66; x += 12) trace(g, `M${x} ${y}v36`, darker(look.metal, 0.55), 1.2);
        trace(g, `M-66 ${y + 14}Q0 ${y + 24} 66 ${y + 14}`, look.main, 3);
      },
    });
  }
  // The shoulder straps end on the top row, so they have to follow the loop.
  paired(g, 0, () => {
    cord(g, 'M44 90L40 132', LEATHER, 11);
    gem(g, 40, 134, 6, look.metal);
  });
};

/** A robe worn over one shoulder, as scholarly generals do. */
const halfRobe: Part = (g, look) => {
  // The plates go down whole, and the robe then covers what lies to the right of its slanting
  // edge.
  mirrorPlates(g, look);
  paint(g, 'M36 76L86 94C90 150 68 200 60 250H-56Q24 190 36 76z', look.main, {
    depth: 10,
    inside: () => {
      folds(g, darker(look.main), 6, [66, 110, 58, 160, 40, 206, 8, 240]);
      // The same curve as the robe's open edge, drawn the other way round, with the same control
      // point.
      cord(g, 'M36 76Q24 190 -56 250', look.metal, 11);
    },
  });
};

/**
 * The breastplate follows from the headdress, as a look has no field of its own for it here.
 * Headdresses that are missing from the table get the mirror plates through `cuirassOf`.
 */
const CUIRASSES: Partial<Record<Headdress, Part>> = {
  hood: halfRobe,
  crown: halfRobe,
  knot: halfRobe,
  lion: beastPlate,
  horned: beastPlate,
  plumes: beastPlate,
  helmet: lamellae,
  straw: lamellae,
  band: lamellae,
};

const cuirassOf = ({ headdress }: Look): Part => CUIRASSES[headdress] ?? mirrorPlates;

/**
 * Each dress comes in two halves because `drawPerson` puts the upper arms and the neck between
 * them. `below` is skipped in a bust, so nothing that a bust needs may be drawn there.
 */
const DRESSES: Record<Dress, { readonly below: Part; readonly above: Part }> = {
  armour: {
    below: skirt,
    above(g, look) {
      paint(g, TRUNK, look.main, { depth: 12 });
      // The belly plate runs from 160 to 244. The cuirass then covers its upper edge and the belt
      // its lower one, so it has to come before both.
      metal(g, 'M-62 160H64L56 244H-56z', darker(look.metal, 0.15), {
        gloss: 0.2,
        depth: 10,
        inside: () => scales(g, look.metal, [-66, 160], [134, 90], 11),
      });
      cuirassOf(look)(g, look);
      warBelt(g, look);
    },
  },
  bare: {
    below: skirt,
    above(g, look) {
      const shade = skinShade(look.skin);
      // The outline is that of TRUNK except for the higher neckline, so the belt and the skirt fit
      // without changes.
      flesh(g, 'M-20 66Q0 80 28 64L84 94C88 150 66 200 58 256H-58C-66 200 -86 150 -80 94z', look, () =>
        paired(g, -3, () => {
          // A broad soft shade goes under the thin, darker lines that draw the muscles. Half the
          // chest is given and mirrored.
          folds(g, shade, 9, [2, 150, 14, 176, 50, 178, 68, 146]);
          folds(
            g,
            mix(shade, INK, 0.45),
            2.2,
            [0, 116, -2, 176, 50, 180, 68, 142],
            [6, 100, 22, 92, 40, 94, 58, 98],
            [2, 200, 12, 204, 22, 204, 32, 198],
            [0, 176, 1, 196, 1, 214, 0, 232],
            [40, 180, 38, 200, 36, 214, 32, 230],
          );
        }),
      );
      cord(g, 'M58 92Q10 180 -54 226', LEATHER, 15);
      // The studs are placed by hand along the strap above and have to move with it.
      for (const [x, y] of [
        [38, 126],
        [10, 164],
        [-24, 200],
      ] as const)
        gem(g, x, y, 5, look.metal);
      warBelt(g, look);
    },
  },
  robe: {
    below(g, look) {
      // The boots start at 600 and the robe's hem hangs to 614 and lower, so drawing them first
      // hides their tops.
      paired(g, 0, () =>
        paint(g, 'M14 600H60Q82 612 80 636H14z', BOOT, { inside: () => trace(g, 'M10 635H84', IVORY, 8) }),
      );
      paint(g, 'M-56 250H56Q74 440 84 614Q0 630 -80 614Q-72 440 -56 250z', mix(IVORY, look.accent, 0.15), {
        inside: () =>
          folds(g, '#a89cb0', 5, [-14, 400, -18, 480, -22, 540, -22, 620], [14, 400, 18, 480, 24, 540, 24, 620]),
      });
      // The two front panels differ, so `paired` won't do. `side` mirrors the panel through a
      // width of -1 or 1, and `hem` is how far its outer corner reaches: to -104 on the left and
      // 136 on the right.
      for (const [side, hem] of [
        [-1, 104],
        [1, 136],
      ] as const) {
        moved(
          g,
          [0, 0],
          () =>
            paint(g, `M6 250H58C84 360 88 490 ${hem} 590Q90 616 40 606Q22 420 6 250z`, look.main, {
              depth: 10,
              inside: () => {
                folds(g, darker(look.main), 8, [44, 280, 60, 380, 64, 480, 80, 600]);
                brocade(g, look, [48, 560], [76, 530], [42, 480]);
                // It retraces the front edge and the hem of the panel. The numbers have to stay
                // equal to those of the outline above.
                cord(g, `M6 250Q22 420 40 606Q90 616 ${hem} 590`, look.accent, 20);
              },
            }),
          0,
          side,
          1,
        );
      }
      // Fills the gap between the two panels, whose front edges start 6 from the middle and draw
      // apart downwards.
      const apron = 'M-20 260H16L22 450L-2 474L-26 450z';
      paint(g, apron, look.accent, {
        inside: () => {
          cord(g, apron, look.metal, 6);
          brocade(g, look, [-17, 430]);
        },
      });
    },
    above(g, look) {
      paint(g, 'M-20 70L0 112L28 68L78 96C86 150 66 200 58 256H-58C-66 200 -82 150 -74 96z', look.main, {
        depth: 12,
        inside: () => {
          folds(
            g,
            darker(look.main),
            6,
            [50, 150, 44, 190, 30, 214, 16, 234],
            [-52, 150, -50, 190, -46, 210, -38, 234],
          );
          brocade(g, look, [28, 140], [-62, 130]);
        },
      });
      // The collar is built in layers, ivory lining before coloured band and the left side before
      // the right. The right band has to come last, as it crosses the breast to -52 and laps over
      // the left one.
      paint(g, 'M-17 62Q-10 90 12 108L0 128Q-24 100 -27 70z', IVORY, { depth: 2 });
      paint(g, 'M-26 66Q-20 100 2 124L-10 142Q-38 110 -42 78z', look.accent, { depth: 3 });
      paint(g, 'M25 58Q18 100 -36 160L-30 176Q30 110 35 68z', IVORY, { depth: 2 });
      paint(g, 'M34 64Q26 116 -52 196L-52 226Q42 136 52 78z', look.accent, {
        depth: 3,
        inside: () => trace(g, 'M48 76Q38 134 -52 220', look.metal, 2),
      });
      // The belt covers the join at 250 to 256 between the upper robe and the panels.
      paint(g, 'M-60 228Q0 238 60 228L61 266Q0 278 -61 266z', darker(look.accent, 0.3));
      cord(g, 'M-59 248Q0 258 59 248', look.metal, 4);
      metal(g, oval(-2, 253, 16, 13), look.metal);
      gem(g, -2, 253, 7, '#58c8a0');
      cord(g, 'M36 270L42 372', '#c9322c', 2.5);
      gem(g, 39, 326, 11, '#8fe0bc');
    },
  },
  gown: {
    below(g, look) {
      const silk = lighter(look.main, 0.62);
      paint(
        g,
        'M-48 214H48C96 320 70 470 190 610Q130 646 60 628Q0 648 -60 630Q-110 640 -150 618C-80 480 -92 320 -48 214z',
        silk,
        {
          depth: 14,
          shade: mix(silk, look.main, 0.7),
          inside: () => {
            // The folds fan out towards the hem. For x = 40 one starts at 24, is pulled towards 48
            // and ends at 88.
            for (const x of [-40, -14, 14, 40])
              folds(g, mix(silk, look.main, 0.7), 9, [x * 0.6, 260, x * 1.2, 400, x * 1.2, 520, x * 2.2, 640]);
          },
        },
      );
      // The overskirt is mirrored like the robe's panels and is also uneven, reaching -136 on the
      // left and 172 on the right.
      for (const [side, hem] of [
        [-1, 136],
        [1, 172],
      ] as const) {
        moved(
          g,
          [0, 0],
          () =>
            paint(g, `M4 214H50C100 310 84 440 ${hem} 548Q100 560 66 510C30 420 20 320 4 214z`, look.main, {
              depth: 10,
              inside: () => {
                folds(g, darker(look.main, 0.25), 8, [36, 250, 66, 340, 66, 440, 110, 540]);
                brocade(g, look, [72, 490], [50, 420], [100, 524]);
                cord(g, `M4 214C20 320 30 420 66 510Q100 560 ${hem} 548`, look.metal, 7);
              },
            }),
          0,
          side,
          1,
        );
      }
    },
    above(g, look) {
      // The skin reaches down to 140, below the upper edge of the bodice, so that no gap shows
      // between the two.
      flesh(g, 'M-12 68Q-30 84 -62 90Q-82 98 -78 140H84Q88 98 68 90Q38 84 26 66', look, () =>
        paired(g, 4, () => folds(g, skinShade(look.skin), 2, [6, 98, 16, 93, 28, 92, 42, 94])),
      );
      paint(
        g,
        'M-62 132Q-34 112 -2 130Q32 112 66 132C72 164 50 186 46 220H-46C-50 186 -72 164 -62 132z',
        lighter(look.accent, 0.45),
        {
          depth: 9,
          inside: () => {
            cord(g, 'M-62 132Q-34 112 -2 130Q32 112 66 132', look.metal, 7);
            blossom(g, [-2, 156], 14, look.main);
          },
        },
      );
      // The edges of the jacket overlap the sides of the bodice, so they follow it. The sash comes
      // later and hides the lower ends of both.
      paired(g, 2, () =>
        paint(g, 'M40 80L74 92Q92 130 66 170L46 222H20Q52 150 40 80z', look.main, {
          inside: () => cord(g, 'M40 80Q52 150 20 222', lighter(look.accent, 0.2), 11),
        }),
      );
      trace(g, 'M-14 72Q2 112 28 70', look.metal, 2.4);
      gem(g, 4, 95, 4.4);
      paint(g, 'M-50 194Q0 204 52 194L52 232Q0 242 -52 232z', look.accent);
      // Ribbons and bow are mirrored about x = -2, and the gem after them covers the knot where
      // the halves meet.
      paired(g, -2, () => {
        paint(g, ribbon([0, 220, 30, 300, -6, 380, 30, 470], 16), look.accent, { depth: 3, edge: 1.5 });
        paint(g, 'M0 218C30 190 50 232 0 220z', lighter(look.accent), { depth: 2, edge: 1.5 });
      });
      gem(g, -2, 218, 7, look.metal);
    },
  },
};

export const below: Part = (g, look) => DRESSES[look.dress].below(g, look);
export const above: Part = (g, look) => DRESSES[look.dress].above(g, look);

/** The cloud collar of high rank, over a robe. */
export const mantle: Part = (g, look) => {
  const lobes = 'M34 70L88 90Q106 96 114 88Q112 122 94 130Q84 152 64 144Q52 160 40 150Q48 110 34 70z';
  paired(
    g,
    3,
    () =>
      paint(g, lobes, darker(look.accent, 0.12), {
        inside: () => {
          cord(g, lobes, look.metal, 7);
          cloud(g, 56, 114, 32, look.metal);
        },
      }),
    0.96,
  );
};

/** The four pennants that the greatest generals carry on their backs. */
export const pennants: Part = (g, look) => {
  // The flag hangs from a pole that rises from the origin, hence the negative heights. Turning the
  // pole about its foot then takes flag and tip along.
  const cloth = 'M0 -210L70 -150L0 -110z';
  paired(g, 3, () => {
    // Two angles on one side, doubled by `paired`, make the four.
    for (const turn of [19, 40]) {
      moved(
        g,
        [24, 150],
        () => {
          paint(g, cloth, look.accent, { inside: () => cord(g, cloth, look.metal, 9) });
          cord(g, 'M0 0V-214', LEATHER, 4);
          metal(g, 'M0 -236L6 -216L0 -208L-6 -216z', look.metal);
        },
        turn,
      );
    }
  });
};

/** What lies around the neck, over the sleeves. */
export const collar: Part = (g, look) => {
  if (look.marks.includes('fur')) {
    // Gown and armour share the ivory fur.
    const fur = look.dress === 'bare' ? '#e0a040' : look.dress === 'robe' ? '#57506a' : IVORY;
    paired(g, 3, () =>
      paint(
        g,
        'M22 60l12 -6l4 7l14 -3l1 8l16 0l-3 9l16 4l-7 7l10 10l-12 2l3 12l-13 -3l-2 13l-11 -7l-7 13l-8 -9l-12 12l-4 -11l-16 6Q22 96 22 60z',
        fur,
        { edge: 1.6, inside: () => trace(g, 'M40 74l10 6M54 88l10 7M36 96l5 10M24 104l1 9', darker(fur, 0.45), 2) },
      ),
    );
  } else if (look.dress === 'armour') {
    // The scarf fills the neckline of the armour and is left out under fur.
    paint(g, 'M-22 62Q2 86 32 58L52 80Q40 116 -4 122Q-38 110 -44 82z', look.accent, {
      inside: () =>
        folds(
          g,
          darker(look.accent, 0.45),
          3.4,
          [-34, 80, -14, 104, 20, 102, 42, 74],
          [-22, 102, -8, 114, 16, 112, 34, 98],
        ),
    });
  }
  // Bells don't depend on the choice above and can hang over fur or scarf.
  if (!look.marks.includes('bells')) return;
  cord(g, 'M-26 70Q0 128 36 68', look.main, 4);
  for (const [x, y] of [
    [-20, 90],
    [3, 104],
    [26, 90],
  ] as const) {
    metal(g, oval(x, y, 9), look.metal);
    trace(g, `M${x} ${y + 2}v6`, INK, 2);
  }
};

/** Draws with the origin at one joint and the next one straight below it. */
function bone(g: Pen, from: Point, to: Point, width: number, draw: (length: number) => void): void {
  const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
  // A turn by t carries the downward direction to (-sin t, cos t), hence the negated dx. A joint
  // 10 to the left and 10 below gives atan2(10, 10), or 45 degrees. `width` scales across the limb
  // and leaves its length alone.
  moved(g, from, () => draw(Math.hypot(dx, dy)), (Math.atan2(-dx, dy) * 180) / Math.PI, width, 1);
}

/**
 * `top` and `end` are half widths at the joints, while `belly` is a control point that the outline
 * doesn't reach. With 22, 32 and 22 the middle is (22 + 64 + 22) / 4 = 27 wide to each side. Both
 * ends are rounded past the joint, so that neighbouring pieces overlap.
 */
const limb = (length: number, top: number, belly: number, end: number) =>
  `M${-top} 0C${-top} ${-top * 1.2} ${top} ${-top * 1.2} ${top} 0Q${belly} ${length / 2} ${end} ${length}Q0 ${length + end} ${-end} ${length}Q${-belly} ${length / 2} ${-top} 0z`;

const isSleeved = ({ dress }: Look) => dress === 'robe' || dress === 'gown';

export function upperArm(g: Pen, look: Look, shoulder: Point, elbow: Point): void {
  bone(g, shoulder, elbow, girthOf(look), (length) => {
    if (look.dress === 'bare')
      flesh(g, limb(length, 25, 36, 19), look, () => cord(g, `M-34 ${length * 0.5}h68`, look.metal, 8));
    else
      paint(g, limb(length, 22, 32, isSleeved(look) ? 29 : 22), look.main, {
        depth: 9,
        inside: () =>
          folds(g, darker(look.main), 5, [-16, length * 0.5, -6, length * 0.7, 6, length * 0.8, 22, length * 0.85]),
      });
  });
}

export function forearm(g: Pen, look: Look, elbow: Point, hand: Point): void {
  const girth = girthOf(look);
  // The wrist stops 14 short of the hand, where the fist will sit. From (138, 202) to (72, 254) is
  // 84, so `reach` is about 0.83 and the wrist lies near (83, 245). Elbow and hand have to be more
  // than 14 apart, or the wrist falls behind the elbow.
  const reach = 1 - 14 / Math.hypot(hand[0] - elbow[0], hand[1] - elbow[1]);
  const wrist: Point = [elbow[0] + (hand[0] - elbow[0]) * reach, elbow[1] + (hand[1] - elbow[1]) * reach];
  if (isSleeved(look)) {
    const [[ex, ey], [wx, wy]] = [elbow, wrist];
    // The side on which the elbow lies, seen from the wrist: 1 for right, -1 for left. It lets one
    // path serve both arms.
    const out = Math.sign(ex - wx);
    // The sleeve hangs 160 below the lower of the two joints, whichever way the forearm points.
    const low = Math.max(ey, wy) + 160;
    // Only the opening of the sleeve. The outline begins with it and the trim follows it again.
    const cuff = `M${wx} ${wy - 20}Q${wx - out * 12} ${wy + 60} ${wx + out * 10} ${low}`;
    paint(
      g,
      `${cuff}C${ex + out * 20} ${low} ${ex + out * 38 * girth} ${ey + 60} ${ex + out * 28 * girth} ${ey - 6}Q${ex} ${ey - 34} ${wx} ${wy - 20}z`,
      look.main,
      {
        depth: 9,
        inside: () => {
          folds(g, darker(look.main), 7, [
            ex,
            ey,
            ex,
            ey + 40,
            (ex + wx) / 2,
            low - 50,
            (ex + wx) / 2 + out * 6,
            low - 12,
          ]);
          brocade(g, look, [(ex + wx) / 2 + out * 22 - 15, low - 70]);
          cord(g, cuff, look.accent, 24);
        },
      },
    );
    // A wide sleeve hides the forearm, so the bracer below is left out.
    return;
  }
  bone(g, elbow, wrist, girth, (length) => {
    if (look.dress === 'bare') flesh(g, limb(length, 20, 24, 14), look);
    else paint(g, limb(length, 21, 23, 14), look.main);
    metal(g, `M-22 ${length * 0.3}L0 ${length * 0.1}L22 ${length * 0.3}L16 ${length}H-16z`, look.metal, {
      depth: 7,
      inside: () => trace(g, `M-20 ${length - 7}h40M-22 ${length * 0.5}h44`, darker(look.accent, 0.2), 4),
    });
  });
}

/** The armour of the right shoulder. Great generals have a lion's mask on it. */
export function pauldron(g: Pen, look: Look, ornate: boolean): void {
  // The lower plate comes first, because the cap laps over its upper edge.
  metal(g, 'M-14 6L38 -2Q54 30 52 62Q24 72 -2 58z', look.metal, {
    gloss: 0.3,
    inside: () => {
      scales(g, look.metal, [-16, 4], [74, 66], 10);
      cord(g, 'M52 62Q24 72 -2 58', look.accent, 11);
    },
  });
  // The ornate cap runs out to a raised point at (60, -12) instead of (48, 4).
  metal(g, `M-26 -18C0 -36 30 -26 42 -6L${ornate ? '60 -12' : '48 4'}Q54 14 44 24Q14 36 -14 22z`, look.metal, {
    depth: 7,
    inside: () => trace(g, 'M-14 14Q14 28 46 15', darker(look.metal, 0.55)),
  });
  if (ornate) moved(g, [14, 0], () => beast(g, lighter(look.metal, 0.12)), 16, 0.95);
  else gem(g, 14, 0, 5, look.accent);
}

/** Closed around something upright. */
export function fist(g: Pen, look: Look): void {
  flesh(g, 'M-14 -14Q0 -20 14 -14Q21 0 16 15Q2 21 -12 16Q-19 2 -14 -14z', look);
  const crease = mix(skinShade(look.skin), INK, 0.55);
  trace(g, 'M-15 -5H5M-16 3H5M-14 10H4', crease, 1.3);
  // The thumb lies over the creases at the top of the fist. Its shade equals the skin, so no
  // darker side appears on so small a shape.
  paint(g, 'M15 -10Q8 -24 -6 -20Q-11 -15 -4 -12L6 -7', look.skin, { depth: 0, shade: look.skin, edge: 1.5 });
}

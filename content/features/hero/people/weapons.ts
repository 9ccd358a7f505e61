// What people hold. Each thing points upwards, and the hand closes around its origin.
import type { Pen } from '../../../brush/canvas';
import type { Look, Weapon } from '../looks';
import { beast } from './headdresses';
import {
  blossom,
  cord,
  darker,
  flat,
  folds,
  gem,
  IVORY,
  LEATHER,
  leaf,
  metal,
  moved,
  oval,
  paint,
  paired,
  RUBY,
  ribbon,
  strands,
  trace,
} from './ink';

/**
 * Drawn in the weapon's own coordinates: y grows downwards, so what lies above the hand has a
 * negative y. The look only gives colours here; the shapes are the same for everyone.
 */
type Part = (g: Pen, look: Look) => void;

const STEEL = '#cdd9e6';
const WOOD = '#8a5a34';

/**
 * The outline is filled with steel, and the ridge is a thin line traced inside it. Both are path
 * strings in the same coordinates, so moving a blade means changing both.
 */
const blade = (g: Pen, outline: string, ridge: string) =>
  metal(g, outline, STEEL, { shade: '#7486a4', depth: 6, inside: () => trace(g, ridge, '#5f708c', 1.4) });

/** Hangs down however its weapon is turned. */
function tassel(g: Pen, y: number, colour = RUBY): void {
  // The first column of the matrix shows where the x axis points now, and turning by the opposite
  // angle levels it again. For a weapon turned by 30 degrees, a is 0.87 and b is 0.5, so the
  // tassel is turned by -30. An even scale changes a and b alike and leaves the angle as it is.
  const { a, b } = g.getTransform();
  moved(
    g,
    [0, y],
    () => {
      strands(
        g,
        colour,
        11,
        [0, 0, -12, 8, -12, 30, -5, 54],
        [0, 0, 16, 6, 14, 32, 28, 52],
        [0, 0, 8, 16, 8, 40, 20, 62],
        [0, 0, -2, 16, -2, 40, 8, 64],
      );
    },
    (-Math.atan2(b, a) * 180) / Math.PI,
  );
}

/**
 * Wraps a head in the parts that the long weapons share. The order is the layering: the head
 * covers the top of the tassel, and the collar comes last, since it has to hide the seam near y
 * -200 where head and shaft meet. A new head should therefore end at about that height.
 */
const polearm =
  (head: Part): Part =>
  (g, look) => {
    // The comparison is with the exact text of the colour, so the same colour written in another
    // way would take the accent instead of the metal.
    cord(g, 'M0 -200V400', darker(look.main === '#f1eee6' ? look.metal : look.accent, 0.35), 9);
    for (const y of [-110, 60, 380]) metal(g, `M-7 ${y}h14v12h-14z`, look.metal);
    // Starts 2 above the end of the shaft, so that no gap shows between them.
    metal(g, 'M-7 398H7L0 432z', look.metal);
    tassel(g, -186);
    head(g, look);
    metal(g, 'M-7 -204H7L11 -190L6 -180H-6L-11 -190z', look.metal);
  };

/**
 * Callers draw the blade first: the guard reaches up to y -42 and so overlaps its foot, at -34 for
 * the sword and -32 for the sabre. The pommel likewise follows the grip and the tassel, whose ends
 * it covers.
 */
function hilt(g: Pen, look: Look): void {
  cord(g, 'M0 -20V30', LEATHER, 9);
  tassel(g, 38, look.accent);
  metal(g, oval(0, 35, 8), look.metal);
  metal(g, 'M0 -18L-16 -20L-26 -36L-10 -32L0 -42L10 -32L26 -36L16 -20z', look.metal);
  gem(g, 0, -28, 4);
}

/**
 * The record type demands an entry for every Weapon, so a new name there does not compile until it
 * is drawn here.
 */
export const WEAPONS: Record<Weapon, Part> = {
  spear: polearm((g) =>
    blade(g, 'M0 -334Q6 -280 18 -244L7 -226L12 -214L0 -200L-12 -214L-7 -226L-18 -244Q-6 -280 0 -334z', 'M0 -330V-204'),
  ),
  serpent: polearm((g) =>
    blade(
      g,
      'M-8 -200Q-24 -220 -9 -238Q0 -250 -13 -268Q-22 -286 -6 -302L-14 -334L2 -314L16 -334L11 -300Q0 -286 10 -270Q22 -250 11 -234Q0 -220 8 -200z',
      'M0 -204Q-12 -220 1 -236Q11 -250 -2 -270Q-10 -286 2 -304',
    ),
  ),
  glaive: polearm((g, look) => {
    blade(
      g,
      'M-10 -196C-52 -226 -48 -296 12 -338Q4 -304 12 -280L28 -276L12 -258L10 -196z',
      'M-6 -210C-34 -236 -30 -284 2 -320',
    );
    folds(g, look.main, 6, [0, -214, -22, -238, 10, -252, -8, -286]);
    moved(g, [0, -204], () => beast(g, look.metal), 0, 0.85);
  }),
  halberd: polearm((g, look) => {
    blade(g, 'M0 -338L12 -286L5 -270V-200H-5V-270L-12 -286z', 'M0 -330V-204');
    paired(g, 0, () => {
      cord(g, 'M4 -252H26M4 -228H26', look.metal, 4);
      blade(g, 'M48 -290C12 -270 12 -210 48 -190C32 -220 32 -260 48 -290z', '');
    });
    gem(g, 0, -240, 6);
  }),
  trident: polearm((g) =>
    blade(
      g,
      'M0 -338L11 -300L7 -262Q20 -268 30 -296Q36 -250 12 -232L8 -200H-8L-12 -232Q-36 -250 -30 -296Q-20 -268 -7 -262L-11 -300z',
      'M0 -330V-204',
    ),
  ),
  axe: polearm((g, look) => {
    // One path with two closed shapes: the spike on top and the small point at the back.
    blade(g, 'M0 -310L8 -280V-200H-8V-280zM6 -262L38 -246L6 -230z', '');
    blade(
      g,
      'M-4 -266Q-26 -268 -34 -300C-70 -270 -70 -216 -34 -190Q-26 -224 -4 -226z',
      'M-36 -284C-56 -260 -56 -228 -36 -206',
    );
    moved(g, [-4, -246], () => beast(g, look.metal), 0, 0.8);
  }),
  staff(g, look) {
    cord(g, 'M0 430C4 200 -4 -80 2 -200C-44 -214 -40 -282 2 -282C36 -280 38 -240 20 -228', WOOD, 10);
    // The two digits added to the accent are its opacity, 0x50 of 0xff or about 31 percent, so the
    // accent has to be written with six hex digits.
    flat(g, oval(0, -246, 26), `${look.accent}50`);
    gem(g, 0, -246, 14, '#7fe0f0');
    paint(g, ribbon([0, -196, 40, -180, 6, -130, 44, -90], 13), look.accent, { depth: 2 });
    paint(g, 'M-8 -192L-30 -186L-34 -122L-12 -126z', '#f6dc78', {
      depth: 2,
      inside: () => trace(g, 'M-26 -178h12l-13 10h12l-13 12h12M-21 -182l-2 48', RUBY, 1.8),
    });
  },
  sword(g, look) {
    blade(g, 'M-10 -34L-9 -250L0 -278L9 -250L10 -34z', 'M0 -272V-36');
    hilt(g, look);
  },
  sabre(g, look) {
    blade(g, 'M-10 -32C-18 -110 -38 -200 20 -272L20 -226L12 -218Q6 -120 10 -32z', 'M-2 -40C-8 -110 -20 -190 12 -250');
    hilt(g, look);
  },
  hammer(g, look) {
    cord(g, 'M0 -130V60', LEATHER, 11);
    metal(g, 'M-9 -196L0 -226L9 -196zM-12 -124h24v18h-24z', look.metal);
    // Covers the inner ends of the spike and the collar, which is why it follows them.
    metal(g, oval(0, -160, 44, 42), look.metal, {
      depth: 10,
      // Two path strings joined into one. The ovals keep the height of the ball but are narrower,
      // which makes them look like ribs.
      inside: () => trace(g, oval(0, -160, 28, 42) + oval(0, -160, 10, 42), darker(look.metal, 0.6), 1.8),
    });
    gem(g, 0, 62, 8, look.metal);
  },
  bow(g, look) {
    trace(g, 'M48 -196V196', IVORY, 1.6);
    // One limb is drawn upwards from the hand, and the factor -1 flips it into the lower one. The
    // tips come to y -198 and 198, just over the ends of the string.
    for (const side of [1, -1]) {
      moved(
        g,
        [0, 0],
        () => {
          cord(g, 'M0 0C-4 -40 -30 -70 -6 -126C10 -160 52 -172 48 -198Q46 -212 34 -220', darker(look.accent, 0.2), 9);
          metal(g, leaf([0, -20, -20, -40, -34, -70, -32, -104], 15), look.metal);
          gem(g, 34, -220, 6, look.metal);
        },
        0,
        1,
        side,
      );
    }
  },
  crossbow(g, look) {
    trace(g, 'M-66 -84L0 -40L66 -84', IVORY, 1.6);
    cord(g, 'M-66 -84Q0 -150 66 -84', look.metal, 8);
    blade(g, 'M0 -172L8 -146H-8z', '');
    paint(g, 'M-10 -146H10L13 -30L8 44H-8L-13 -30z', WOOD);
    metal(g, 'M-15 -108h30v50h-30z', look.metal);
    gem(g, 0, -84, 6, look.main);
  },
  fan(g, look) {
    const feather = look.accent === '#33303c' ? '#403a54' : IVORY;
    // From the outside inwards, so that the middle feather lies on top. The outer ones are also
    // smaller: 1 - 39 / 170 gives 0.77.
    for (const turn of [-39, 39, -26, 26, -13, 13, 0]) {
      moved(
        g,
        [0, -22],
        () =>
          paint(g, 'M0 0C-18 -50 -20 -96 0 -116C20 -96 18 -50 0 0z', feather, {
            depth: 4,
            edge: 1.4,
            inside: () => trace(g, 'M0 0V-104M0 -70l-9 -12M0 -58l9 -12', darker(feather), 1),
          }),
        turn,
        1 - Math.abs(turn) / 170,
      );
    }
    cord(g, 'M0 -24V30', LEATHER, 7);
    metal(g, 'M0 -16L-21 -42Q0 -60 21 -42z', look.metal);
    gem(g, 0, -38, 5.5, '#58c8a0');
  },
  silkFan(g, look) {
    cord(g, 'M0 -40V30', WOOD, 4);
    tassel(g, 30, look.accent);
    paint(g, oval(0, -72, 42), IVORY, {
      inside: () => {
        trace(g, 'M-30 -44Q-6 -62 22 -98M-8 -64Q10 -60 24 -66', WOOD, 2);
        for (const at of [
          [-12, -66],
          [14, -90],
          [20, -62],
        ] as const)
          blossom(g, at, 10, '#f4789c');
      },
    });
    cord(g, oval(0, -72, 42), look.metal, 2.4);
  },
  scroll(g, look) {
    paint(g, 'M-14 -84H58V6H-14z', '#dcbc78', {
      inside: () => {
        for (let x = -2; x < 58; x += 12) trace(g, `M${x} -84V6M${x + 6} -64v8m0 5v10m0 5v8`, '#6a4a24', 1.5);
        trace(g, 'M-14 -72H58M-14 -8H58', look.main, 2.4);
      },
    });
    // The rolled-up part, 18 wide, comes last to cover the left edge of the sheet.
    cord(g, 'M-8 -82V14', '#c8a05c', 18);
  },
  flute(g, look) {
    cord(g, 'M0 -130V70', '#6cd0a8', 8);
    // Six holes, from y -104 to -29.
    for (let y = -104; y < -24; y += 15) flat(g, oval(0, y, 2), '#1c4a3c');
    tassel(g, 60, look.accent);
  },
  gourd(g, look) {
    cord(g, 'M0 -26V-14', WOOD, 8);
    paint(g, 'M-7 -16C-10 10 -30 20 -15 44C-52 66 -34 110 0 110C34 110 52 66 15 44C30 20 10 10 7 -16z', '#e09a3c', {
      depth: 9,
      gloss: 0.4,
    });
    cord(g, 'M-15 44H15', RUBY, 4);
    tassel(g, 44, look.accent);
  },
};

// Large pictures: landscapes behind screens, ground, and the houses that stand on it.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { CINNABAR, GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../brush/colours';
import { clear, cloud, disc, fade, glow, hills, mirrored, polygon, stroke, write } from '../brush/shapes';
import { landscapeAt, WORLD_LAND } from './land';

/** Far hills, mist, a sun and a few birds: what lies behind the login and the loading screens. */
export const landscape =
  (seed: string, options: { words?: string; sky?: readonly string[] } = {}): Draw =>
  (g, w, h) => {
    const { words = '', sky = ['#e9d9b4', '#f3e8cd', '#e6d3a8'] } = options;
    // The numbers are drawn in a fixed order: two for the sun, one for the pavilion, two for each
    // bird. A further draw between them hands different numbers to all that comes later.
    const roll = dice(seed);
    g.fillStyle = fade(g, h, sky);
    g.fillRect(0, 0, w, h);
    const sx = w * (0.62 + roll() * 0.2);
    const sy = h * (0.16 + roll() * 0.06);
    disc(g, sx, sy, w * 0.1);
    g.fillStyle = fade(g, w * 0.2, ['#c8402f', '#dd7a55'], 'y', sy - w * 0.1);
    g.fill();
    // Painted from far to near, so each range covers the foot of the one before, with mist laid in
    // between. The suffix gives each range its own seed.
    hills(g, w, h * 0.52, h * 0.2, '#a9a48f', `${seed} far`, 7);
    hills(g, w, h * 0.64, h * 0.2, '#77766a', `${seed} middle`, 6);
    mist(g, w, h * 0.6, h * 0.1);
    hills(g, w, h * 0.82, h * 0.22, '#4a4a44', `${seed} near`, 5);
    mist(g, w, h * 0.78, h * 0.1);
    // The ground starts transparent at 0.74 of the height, so it has no hard upper edge across the
    // near hills, and 0.74 + 0.26 brings it to the lower edge.
    g.fillStyle = fade(g, h * 0.26, ['#2b2a2600', '#2b2a26', INK], 'y', h * 0.74);
    g.fillRect(0, h * 0.74, w, h * 0.26);
    pavilion(g, w * (0.16 + roll() * 0.1), h * 0.79, w * 0.16);
    pine(g, w * 0.93, h * 0.86, w * 0.4, seed);
    g.strokeStyle = '#3a3732';
    // Never thinner than one unit: a width of 640 gives 1.6, while anything below 400 stays at 1.
    g.lineWidth = Math.max(1, w / 400);
    for (let i = 0; i < 5; i++) {
      const x = w * (0.2 + i * 0.06 + roll() * 0.03);
      const y = h * (0.2 + roll() * 0.06);
      const s = w * 0.012;
      g.beginPath();
      g.moveTo(x - s, y - s * 0.6);
      g.quadraticCurveTo(x - s * 0.3, y - s * 0.7, x, y);
      g.quadraticCurveTo(x + s * 0.3, y - s * 0.7, x + s, y - s * 0.6);
      g.stroke();
    }
    if (words) write(g, words, w / 2, h * 0.3, w * 0.22, { fill: '#2a1c12', edge: '#f3e8cdcc', within: w * 0.8 });
  };

/** Open ground between hills, bare in the middle, where two armies meet. */
export const battlefield =
  (seed: string): Draw =>
  (g, w, h) => {
    const horizon = h * 0.2;
    g.save();
    g.beginPath();
    g.rect(0, 0, w, horizon);
    g.clip();
    // Drawn 1.6 times as high as the strip that shows, so the clip keeps the upper 62.5 percent.
    // With h at 1000 the strip is 200 and the picture 320; its dark ground would start at 237 and
    // is cut away.
    landscape(seed)(g, w, horizon * 1.6);
    g.restore();
    g.save();
    g.beginPath();
    g.rect(0, horizon, w, h - horizon);
    g.clip();
    g.translate(0, horizon);
    // The offset comes from the length of the seed, not its letters: five letters give 700 + 4500
    // = 5200. Seeds of equal length therefore pass the same offset here and differ only in the
    // hills above. The spread makes a copy, so WORLD_LAND itself keeps its things.
    landscapeAt({ ...WORLD_LAND, things: undefined, treeless: true }, 700 + seed.length * 900, 900)(g, w, h - horizon);
    g.restore();
    // Covers the seam between the two clipped parts. The strip runs from 0.17 to 0.24 of the
    // height and is densest at 0.205, just below the horizon at 0.2, so it has to come after both.
    mist(g, w, horizon - h * 0.03, h * 0.07);
    g.save();
    g.translate(w / 2, h * 0.55);
    // Stretches the circle into an oval, 0.62 of the width to either side and 0.775 up and down.
    // The glow ends fully transparent at the rim, so the bare ground has no outline.
    g.scale(1, 1.25);
    disc(g, 0, 0, w * 0.62);
    g.fillStyle = glow(g, 0, 0, w * 0.62, ['#d9c594', '#cdb883cc', '#cdb88300']);
    g.fill();
    g.restore();
  };

function mist(g: Pen, w: number, y: number, height: number) {
  g.fillStyle = fade(g, height, ['#f3e8cd00', '#f3e8cdcc', '#f3e8cd00'], 'y', y);
  g.fillRect(0, y, w, height);
}

/**
 * The point x, y is the middle of the foot. One unit is size / 40: the lowest roof is 52 units
 * across, so it spans 1.3 times size, and the spire rises 58 units above y.
 */
function pavilion(g: Pen, x: number, y: number, size: number) {
  const s = size / 40;
  g.save();
  g.translate(x, y);
  g.scale(s, s);
  g.fillStyle = '#24211d';
  for (const [level, width] of [
    [0, 26],
    [-17, 20],
    [-32, 14],
  ] as const) {
    g.beginPath();
    g.moveTo(-width, level - 10);
    g.quadraticCurveTo(-width * 0.5, level - 12, -width * 0.36, level - 19);
    g.lineTo(width * 0.36, level - 19);
    g.quadraticCurveTo(width * 0.5, level - 12, width, level - 10);
    g.closePath();
    g.fill();
    g.fillRect(-width * 0.6, level - 11, 2.4, 12);
    g.fillRect(width * 0.6 - 2.4, level - 11, 2.4, 12);
    g.fillRect(-width * 0.3, level - 10, width * 0.6, 10);
  }
  g.fillRect(-22, 0, 44, 4);
  g.fillRect(-1, -58, 2, 10);
  g.fillStyle = '#e8a24a';
  g.fillRect(-3, -8, 6, 6);
  g.restore();
}

/**
 * The point x, y is the foot of the trunk, and the tree leans left, its crown reaching about 0.62
 * of size to that side. That is why the landscape can plant it close to the right edge.
 */
function pine(g: Pen, x: number, y: number, size: number, seed: string) {
  // A roll of its own: the 600 draws for the needles leave the sequence that landscape goes on
  // using for its birds untouched.
  const roll = dice(`${seed} pine`);
  const s = size;
  stroke(
    g,
    [
      [x, y],
      [x - s * 0.06, y - s * 0.4],
      [x - s * 0.22, y - s * 0.7],
    ],
    s * 0.06,
    '#1e1b17',
    seed,
  );
  stroke(
    g,
    [
      [x - s * 0.05, y - s * 0.36],
      [x - s * 0.4, y - s * 0.5],
    ],
    s * 0.025,
    '#1e1b17',
    seed,
  );
  for (const [dx, dy, r] of [
    [-0.24, -0.74, 0.2],
    [-0.42, -0.53, 0.16],
    [-0.08, -0.56, 0.17],
    [-0.52, -0.64, 0.1],
    [0.02, -0.76, 0.14],
  ] as const) {
    for (let i = 0; i < 60; i++) {
      // Half a turn from pi to two pi, with both ends included because i stops at 59. Since y
      // grows downwards, these needles point up, and the factor 0.42 below flattens each tuft into
      // a shelf.
      const angle = Math.PI + (i / 59) * Math.PI;
      const length = s * r * (0.6 + roll() * 0.4);
      g.strokeStyle = roll() < 0.3 ? '#3d473a' : '#22261f';
      g.lineWidth = Math.max(0.8, s * 0.004);
      g.beginPath();
      g.moveTo(x + s * dx, y + s * dy);
      g.lineTo(x + s * dx + Math.cos(angle) * length, y + s * dy + Math.sin(angle) * length * 0.42);
      g.stroke();
    }
  }
}

export interface House {
  readonly roof: Tone;
  /**
   * Not read for tents or a mine, which bring their own colours.
   */
  readonly wall: string;
  /**
   * Counts only for kinds that reach the storey loop in house; tents, gate and mine return before
   * it.
   */
  readonly levels: number;
  /**
   * Tents and gates put up a default sign when this is absent, a mine shows none at all, and the
   * other kinds raise a pennant only if there is text.
   */
  readonly banner?: string;
  /**
   * Absent means hall. Field and wood add their things to an ordinary building, while tents, gate
   * and mine replace it.
   */
  readonly kind?: 'hall' | 'tower' | 'tents' | 'gate' | 'field' | 'mine' | 'wood';
}

/**
 * With satisfies, each entry is checked as a Tone but the exact keys are kept, so a misspelt
 * colour name in HOUSES fails to compile.
 */
const ROOFS = {
  red: { light: '#d2634a', base: '#8f2a1e', dark: '#4a120e' },
  blue: { light: '#6f9fae', base: '#355f70', dark: '#18303b' },
  green: { light: '#74a58c', base: '#34695a', dark: '#163630' },
  gold: { light: '#f0cb74', base: '#b8802a', dark: '#6a420d' },
  slate: { light: '#8d8b84', base: '#54534d', dark: '#2b2a27' },
  straw: { light: '#dcb876', base: '#a67e3f', dark: '#644720' },
} satisfies Record<string, Tone>;

export const HOUSES: Record<string, House> = {
  palace: { roof: ROOFS.gold, wall: '#9c2f24', levels: 3 },
  camp: { roof: ROOFS.red, wall: '#d8c49a', levels: 1, kind: 'tents' },
  forge: { roof: ROOFS.slate, wall: '#6b4a38', levels: 1 },
  science: { roof: ROOFS.blue, wall: '#e6d8b8', levels: 2 },
  market: { roof: ROOFS.green, wall: '#caa06a', levels: 1 },
  altar: { roof: ROOFS.blue, wall: '#d9d2c0', levels: 2, kind: 'tower' },
  prison: { roof: ROOFS.slate, wall: '#77726a', levels: 1, kind: 'gate' },
  tavern: { roof: ROOFS.red, wall: '#e0c795', levels: 2 },
  tower: { roof: ROOFS.green, wall: '#d9c9a3', levels: 4, kind: 'tower' },
  gate: { roof: ROOFS.slate, wall: '#8d8577', levels: 1, kind: 'gate' },
  farm: { roof: ROOFS.straw, wall: '#d3bd8e', levels: 1, kind: 'field' },
  mine: { roof: ROOFS.straw, wall: '#a39a8a', levels: 1, kind: 'mine' },
  wood: { roof: ROOFS.straw, wall: '#b98f5c', levels: 1, kind: 'wood' },
  house: { roof: ROOFS.slate, wall: '#e3d6b9', levels: 1 },
};

/**
 * Here y is the top of the walls below and half is half their width; the eaves reach out to 1.22
 * of it. The line join, cap and width set outside the save stay on the pen after the return.
 */
function roofed(g: Pen, x: number, y: number, half: number, height: number, roof: Tone) {
  g.beginPath();
  g.moveTo(x - half * 1.22, y - height * 0.1);
  g.quadraticCurveTo(x - half * 0.86, y - height * 0.16, x - half * 0.6, y - height);
  g.lineTo(x + half * 0.6, y - height);
  g.quadraticCurveTo(x + half * 0.86, y - height * 0.16, x + half * 1.22, y - height * 0.1);
  // The eaves sag to y + 0.05 of the height in the middle, which is 2 units for a roof of 40, so
  // the roof overlaps the top of the wall.
  g.quadraticCurveTo(x, y + height * 0.2, x - half * 1.22, y - height * 0.1);
  g.closePath();
  g.lineJoin = 'round';
  g.strokeStyle = '#1b1410';
  g.lineWidth = 3;
  // Outline first, then fill: the fill hides the inner half of the stroke, and 1.5 of its 3 units
  // remain outside. The same path then serves as the clip.
  g.stroke();
  g.fillStyle = fade(g, height, [roof.light, roof.base, roof.dark], 'y', y - height);
  g.fill();
  g.save();
  g.clip();
  g.strokeStyle = clear(roof.dark, 0.55);
  g.lineWidth = 1.4;
  // Nineteen tile lines fan out from 0.6 of half at the ridge to 1.3 below the eaves. They
  // overshoot the roof on purpose of the clip, which must be gone before the ridge is drawn above
  // it.
  for (let i = -9; i <= 9; i++) {
    g.beginPath();
    g.moveTo(x + (i / 9) * half * 0.6, y - height);
    g.quadraticCurveTo(x + (i / 9) * half * 0.8, y - height * 0.3, x + (i / 9) * half * 1.3, y + height * 0.15);
    g.stroke();
  }
  g.restore();
  g.strokeStyle = '#1b1410';
  g.lineWidth = 7;
  g.lineCap = 'round';
  g.beginPath();
  g.moveTo(x - half * 0.66, y - height - 2);
  g.lineTo(x + half * 0.66, y - height - 2);
  g.stroke();
  // The same path again, narrower: 3.4 over 7 leaves a dark rim of 1.8 on each side.
  g.strokeStyle = roof.light;
  g.lineWidth = 3.4;
  g.stroke();
}

/**
 * Here y is the foot of the wall, whereas roofed takes its top; house passes y to one and y less
 * the floor height to the other.
 */
function walls(g: Pen, x: number, y: number, half: number, height: number, wall: string) {
  g.beginPath();
  g.rect(x - half, y - height, half * 2, height);
  g.strokeStyle = '#1b1410';
  g.lineWidth = 3;
  g.stroke();
  g.fillStyle = wall;
  g.fill();
  g.fillStyle = fade(g, height, ['#00000066', '#00000000', '#00000022'], 'y', y - height);
  g.fill();
  // The bit set by | 1 makes the count odd, so that one bay is the middle and holds the door. A
  // half of 78 gives 6, then 7; 53 gives 4, then 5; 46 gives 3.
  const bays = Math.max(3, Math.round(half / 14) | 1);
  const bay = (half * 2) / bays;
  for (let i = 0; i < bays; i++) {
    const middle = i === (bays - 1) / 2;
    g.fillStyle = middle ? '#2a1710' : '#4d2c1a';
    g.fillRect(
      x - half + bay * i + bay * 0.2,
      y - height * (middle ? 0.82 : 0.72),
      bay * 0.6,
      height * (middle ? 0.82 : 0.44),
    );
    if (!middle) {
      g.fillStyle = '#f2c36c';
      g.fillRect(x - half + bay * i + bay * 0.28, y - height * 0.64, bay * 0.44, height * 0.28);
    }
    g.fillStyle = '#8f2a1e';
    g.fillRect(x - half + bay * i - 1.5, y - height, 3, height);
  }
  // Each bay draws only its left post, so the last one closes the right edge. It uses the red left
  // over from the loop, which runs at least three times.
  g.fillRect(x + half - 1.5, y - height, 3, height);
}

/** A building drawn for 256 by 256, with its shadow, its banner and what its trade leaves about. */
export const house =
  (of: House): Draw =>
  (g, w, h) => {
    // The 256 square is fitted to the shorter side, centred across and stood on the lower edge:
    // 512 by 256 moves it 128 to the right, 256 by 512 moves it 256 down.
    const s = Math.min(w, h) / 256;
    g.translate((w - 256 * s) / 2, h - 256 * s);
    g.scale(s, s);
    g.save();
    g.translate(128, 206);
    g.scale(1, 0.3);
    disc(g, 0, 0, 112);
    g.fillStyle = glow(g, 0, 0, 112, ['#1d160eb0', '#1d160e66', '#1d160e00']);
    g.fill();
    g.restore();
    const kind = of.kind ?? 'hall';
    // Comes before the building, so the foot and walls cover the far strips. Each is 9 high at a
    // step of 11, leaving gaps of 2.
    if (kind === 'field') {
      for (let i = 0; i < 5; i++) {
        polygon(
          g,
          [20 + i * 10, 176 + i * 11],
          [150 + i * 10, 176 + i * 11],
          [144 + i * 10, 185 + i * 11],
          [14 + i * 10, 185 + i * 11],
        );
        g.fillStyle = i % 2 ? '#c9a13e' : '#e3c463';
        g.fill();
      }
    }
    if (kind === 'mine') {
      polygon(g, [20, 208], [44, 120], [100, 62], [164, 76], [212, 128], [236, 208]);
      g.strokeStyle = '#1b1410';
      g.lineWidth = 3;
      g.lineJoin = 'round';
      g.stroke();
      g.fillStyle = fade(g, 144, ['#b3ac9c', '#7b766a', '#4a463e'], 'y', 62);
      g.fill();
      for (const [facet, shade] of [
        [[44, 120, 100, 62, 92, 136], '#ffffff3a'],
        [[100, 62, 164, 76, 92, 136], '#ffffff22'],
        [[164, 76, 212, 128, 172, 146], '#00000022'],
        [[212, 128, 236, 208, 172, 146], '#00000044'],
        [[44, 120, 92, 136, 20, 208], '#ffffff18'],
        [[100, 62, 92, 136, 172, 146], '#00000010'],
      ] as const) {
        // Six numbers make three corners. The shades are translucent white or black, so the fade
        // of the rock shows through.
        polygon(g, [facet[0], facet[1]], [facet[2], facet[3]], [facet[4], facet[5]]);
        g.fillStyle = shade;
        g.fill();
      }
      for (const [x, y, r, colour] of [
        [188, 204, 15, '#8fa9b8'],
        [208, 208, 11, '#b9cbd4'],
        [66, 206, 13, '#9db3bf'],
      ] as const) {
        polygon(g, [x - r, y], [x - r * 0.5, y - r], [x + r * 0.5, y - r * 1.1], [x + r, y]);
        g.fillStyle = colour;
        // Takes the dark line and width of 3 that were set for the rock.
        g.stroke();
        g.fill();
      }
      g.beginPath();
      g.arc(128, 188, 30, Math.PI, 0);
      g.lineTo(158, 208);
      g.lineTo(98, 208);
      g.fillStyle = '#120d0a';
      g.fill();
      g.strokeStyle = '#a06a34';
      g.lineWidth = 7;
      g.stroke();
      return;
    }
    if (kind === 'tents') {
      for (const [x, y, size] of [
        [74, 176, 0.8],
        [186, 180, 0.8],
        [128, 208, 1.15],
      ] as const) {
        polygon(g, [x - 62 * size, y], [x, y - 92 * size], [x + 62 * size, y]);
        g.strokeStyle = '#1b1410';
        g.lineWidth = 4;
        g.stroke();
        g.fillStyle = fade(g, 124 * size, ['#f0e2bf', '#cdb684', '#8f7a4f'], 'x', x - 62 * size);
        g.fill();
        polygon(g, [x - 15 * size, y], [x, y - 56 * size], [x + 15 * size, y]);
        g.fillStyle = '#33221a';
        g.fill();
        // The coloured tip follows the slope of the tent: 71 of 92 units up, the half width of 62
        // has shrunk to about 14.
        polygon(g, [x - 14 * size, y - 71 * size], [x, y - 92 * size], [x + 14 * size, y - 71 * size]);
        g.fillStyle = of.roof.base;
        g.fill();
      }
      pennant(g, 128, 104, of.banner ?? '兵');
      return;
    }
    // Stone foot with steps.
    polygon(g, [26, 212], [38, 192], [218, 192], [230, 212]);
    g.fillStyle = fade(g, 20, ['#b5ad9c', '#6f685b'], 'y', 192);
    g.strokeStyle = '#1b1410';
    g.lineWidth = 3;
    g.stroke();
    g.fill();
    g.fillStyle = '#d2cab8';
    // Each step is 6 wider and starts 3 further left, so all stay centred on 128.
    for (let i = 0; i < 3; i++) g.fillRect(106 - i * 3, 194 + i * 6, 44 + i * 6, 3);
    const half = kind === 'tower' ? 46 : 78;
    if (kind === 'gate') {
      g.beginPath();
      g.rect(40, 120, 176, 74);
      g.strokeStyle = '#1b1410';
      g.stroke();
      g.fillStyle = fade(g, 74, [of.wall, '#4b463e'], 'y', 120);
      g.fill();
      g.strokeStyle = '#00000033';
      g.lineWidth = 1.5;
      for (let row = 0; row < 6; row++) {
        g.beginPath();
        g.moveTo(40, 130 + row * 11);
        g.lineTo(216, 130 + row * 11);
        for (let i = 0; i < 9; i++) {
          // Odd rows shift by 10, half the stone length of 20, so the joints don't line up.
          g.moveTo(50 + i * 20 + (row % 2) * 10, 130 + row * 11);
          g.lineTo(50 + i * 20 + (row % 2) * 10, 141 + row * 11);
        }
        g.stroke();
      }
      g.beginPath();
      // From pi to 0 the arc runs over the top, because y grows downwards. The fill closes the
      // shape along the left side by itself.
      g.arc(128, 166, 22, Math.PI, 0);
      g.lineTo(150, 194);
      g.lineTo(106, 194);
      g.fillStyle = '#1d130d';
      g.fill();
      for (let i = 0; i < 9; i++) {
        g.fillStyle = of.wall;
        g.fillRect(40 + i * 20, 110, 13, 12);
      }
      walls(g, 128, 112, 46, 22, '#c9b58c');
      roofed(g, 128, 92, 52, 34, of.roof);
      pennant(g, 128, 56, of.banner ?? '关');
      return;
    }
    let y = 194;
    let width = half;
    // Halls of more than two storeys get lower floors and roofs so that they fit the square. The
    // palace ends with its ridge near 36; a fourth hall storey would rise above 0 and be cut off.
    const floor = kind === 'tower' ? 22 : of.levels > 2 ? 28 : 36;
    const rise = kind === 'tower' ? 18 : of.levels > 2 ? 28 : 40;
    for (let level = 0; level < of.levels; level++) {
      walls(g, 128, y, width, floor, of.wall);
      roofed(g, 128, y - floor, width, rise, of.roof);
      // Climbs by less than the full roof, so the next storey, drawn later, covers the ridge below
      // it. In the palace each step is 28 + 22.96, which puts the feet at 194, 143.04 and 92.08.
      y -= floor + rise * 0.82;
      width *= kind === 'tower' ? 0.84 : 0.68;
    }
    if (kind === 'wood') {
      for (let i = 0; i < 6; i++) {
        // Subtracting a negative moves the second row 9 to the right, half the spacing of 18: the
        // lower logs lie at 184, 202 and 220, the upper at 193, 211 and 229, resting in the gaps.
        const x = 184 + (i % 3) * 18 - Math.floor(i / 3) * -9;
        disc(g, x, 206 - Math.floor(i / 3) * 15, 9);
        g.strokeStyle = '#1b1410';
        g.lineWidth = 3;
        g.stroke();
        g.fillStyle = '#e0b170';
        g.fill();
        disc(g, x, 206 - Math.floor(i / 3) * 15, 4);
        g.fillStyle = '#a86c30';
        g.fill();
      }
    }
    if (of.banner) pennant(g, 214, 150, of.banner);
  };

/**
 * The pole stands at x from y - 34 down to y + 42, and the cloth hangs to its right, so callers
 * place the pole and not the middle of the flag.
 */
function pennant(g: Pen, x: number, y: number, text: string) {
  g.strokeStyle = '#1b1410';
  g.lineWidth = 4;
  g.beginPath();
  g.moveTo(x, y + 42);
  g.lineTo(x, y - 34);
  g.stroke();
  g.beginPath();
  g.moveTo(x + 2, y - 32);
  g.quadraticCurveTo(x + 18, y - 38, x + 34, y - 30);
  g.lineTo(x + 34, y);
  g.quadraticCurveTo(x + 18, y - 8, x + 2, y - 2);
  g.closePath();
  g.fillStyle = CINNABAR;
  g.strokeStyle = '#3c0c08';
  g.lineWidth = 2;
  g.stroke();
  g.fill();
  write(g, text, x + 18, y - 18, 24, { fill: GOLD_LIGHT });
}

/** Paper with a scene in thin wash: large panels on which the feature puts its own things. */
export const mural =
  (seed: string, words = ''): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, h, ['#4a3a2c', '#33271e', '#221a14']);
    g.fillRect(0, 0, w, h);
    g.save();
    // Affects both ranges of hills, and the restore brings back full strength for the clouds and
    // the frame.
    g.globalAlpha = 0.5;
    hills(g, w, h * 0.95, h * 0.5, '#7d6a50', `${seed} far`, 6);
    hills(g, w, h, h * 0.38, '#1a140f', `${seed} near`, 5);
    g.restore();
    if (words) {
      g.save();
      g.globalAlpha = 0.16;
      // The smaller limit wins: a panel of 600 by 200 asks for 140, one of 200 by 600 for 100.
      write(g, words, w / 2, h * 0.4, Math.min(h * 0.7, w * 0.5), { fill: GOLD_LIGHT, within: w * 0.8 });
      g.restore();
    }
    const size = Math.min(w, h) * 0.1;
    mirrored(g, w, () => cloud(g, w * 0.06, h * 0.14, size, clear(GOLD, 0.35)));
    g.strokeStyle = clear(GOLD, 0.6);
    g.lineWidth = 2;
    // Set in by 1 because a line of 2 lies half on either side of its path; at 0 the outer half
    // would fall off the picture.
    g.strokeRect(1, 1, w - 2, h - 2);
  };

/** Long, low picture over a list: a scene with the feature's name in gold. */
export const banner =
  (seed: string, words: string): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, w, [TONES.red.dark, '#6d1c15', '#a5432c', '#d98f4e'], 'x');
    g.fillRect(0, 0, w, h);
    // Placed by the width but sized by the height, so the sun stays round and whole on a long
    // strip: 600 by 100 gives a radius of 30 at 480.
    disc(g, w * 0.8, h * 0.44, h * 0.3);
    g.fillStyle = '#ffe2a4';
    g.fill();
    hills(g, w, h, h * 0.5, '#5a1a12', `${seed} far`, 6);
    hills(g, w, h, h * 0.3, '#2a0c08', `${seed} near`, 5);
    if (words) write(g, words, w * 0.32, h * 0.48, h * 0.5, { edge: '#2a0c08', within: w * 0.55 });
    g.strokeStyle = GOLD;
    g.lineWidth = 2;
    g.strokeRect(1, 1, w - 2, h - 2);
  };

// What lies over every scene: lacquer and gold, and pictograms that can be told apart at a glance.
import type { Draw, Pen } from '../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK, TONES, type Tone } from '../brush/colours';
import { drawAt } from '../brush/drawAt';
import {
  clear,
  cloud,
  disc,
  fade,
  fret,
  glow,
  lacquer,
  line,
  mirrored,
  polygon,
  rounded,
  write,
} from '../brush/shapes';
import { flag, hundred, MONEY, nation, outlined } from './goods';
import type { Frames } from './shared';

const { red, jade, ink, gold } = TONES;
const EDGE = '#1d0f08';
/**
 * These lists run from light to dark, the order in which down lays them from top to bottom. Single
 * entries serve as flat colours too, so a changed order would also recolour parts that have no
 * gradient.
 */
const GILT = ['#fff3c4', '#e9bb5c', '#9a6420'];
const SILK = ['#f0705a', '#bd2a1e', '#6e100d'];
const STEEL = ['#ffffff', '#c9d6de', '#7d8e9c'];
const TILES = ['#6f9a98', '#2f5558', '#17302f'];
const PAPER = ['#fff8e0', '#ead6a4'];

/**
 * Takes the two ends of the gradient, where fade wants a length and a start: 44 to 96 becomes a
 * length of 52 from 44. Without ends it covers the whole square of hundred.
 */
const down = (g: Pen, colours: readonly string[], from = 0, to = 100) => fade(g, to - from, colours, 'y', from);

/**
 * Draws in coordinates around the middle of the 100 square, from -50 to 50, turned by an angle in
 * radians; positive is clockwise because y points down. Saving and restoring lets several turned
 * parts follow one another without their angles adding up.
 */
function turned(g: Pen, angle: number, draw: () => void): void {
  g.save();
  g.translate(50, 50);
  g.rotate(angle);
  draw();
  g.restore();
}

/**
 * Painted from back to front: plume, neck guard, face opening, dome, wings, brim. The dome's path
 * is left open at the bottom, and the brim has to come after it to cover that side.
 */
const helmet = hundred((g) => {
  g.beginPath();
  g.moveTo(48, 22);
  g.bezierCurveTo(42, 0, 74, -2, 90, 22);
  g.bezierCurveTo(78, 14, 76, 20, 78, 30);
  g.bezierCurveTo(68, 16, 58, 16, 54, 24);
  outlined(g, down(g, SILK, 0, 34), EDGE, 4);
  polygon(g, [24, 52], [76, 52], [90, 90], [50, 84], [10, 90]);
  outlined(g, down(g, SILK, 44, 96), EDGE);
  for (const y of [68, 78]) line(g, GOLD, 2.5, [24 - (y - 52) * 0.3, y], [76 + (y - 52) * 0.3, y]);
  rounded(g, 35, 52, 30, 35, 12);
  outlined(g, '#24130c', GOLD_LIGHT, 5);
  g.beginPath();
  g.moveTo(21, 56);
  g.bezierCurveTo(19, 12, 81, 12, 79, 56);
  outlined(g, down(g, GILT, 20, 64), EDGE);
  line(g, GOLD_DARK, 2, [50, 25], [50, 46]);
  mirrored(g, 100, () => {
    polygon(g, [26, 58], [8, 50], [4, 30], [16, 42], [28, 44]);
    outlined(g, down(g, GILT, 28, 62), EDGE, 4);
  });
  polygon(g, [20, 48], [50, 44], [80, 48], [80, 58], [58, 57], [50, 66], [42, 57], [20, 58]);
  outlined(g, down(g, GILT, 42, 68), EDGE, 4);
  disc(g, 50, 51, 5.5);
  outlined(g, '#35b89a', EDGE, 3);
  disc(g, 50, 22, 5);
  outlined(g, GOLD_LIGHT, EDGE, 3);
});

const pouch = hundred((g) => {
  const brocade = ['#6cc0a4', '#2b8070', '#12423e'];
  polygon(g, [38, 34], [22, 14], [38, 16], [50, 7], [62, 16], [78, 14], [62, 34]);
  outlined(g, down(g, brocade, 6, 44), EDGE);
  g.beginPath();
  g.moveTo(37, 32);
  g.bezierCurveTo(-4, 56, 6, 93, 50, 93);
  g.bezierCurveTo(94, 93, 104, 56, 63, 32);
  g.closePath();
  outlined(g, down(g, brocade, 28, 98), EDGE);
  disc(g, 50, 67, 16);
  outlined(g, down(g, GILT, 50, 86), EDGE, 3);
  g.fillStyle = '#12423e';
  g.fillRect(44, 61, 12, 12);
  rounded(g, 32, 29, 36, 9, 4);
  outlined(g, down(g, GILT, 26, 42), EDGE, 4);
  for (const [colour, width] of [
    [EDGE, 7],
    [SILK[0], 3.5],
  ] as const) {
    line(g, colour, width, [64, 35], [78, 40], [85, 52]);
  }
  polygon(g, [85, 48], [94, 70], [79, 70]);
  outlined(g, down(g, SILK, 46, 76), EDGE, 4);
});

const letter = hundred((g) => {
  // Goes first because the envelope, turned the other way, covers its lower end.
  turned(g, 0.62, () => {
    g.beginPath();
    g.moveTo(4, -6);
    g.bezierCurveTo(-12, -24, -6, -46, 6, -58);
    g.bezierCurveTo(18, -42, 18, -22, 4, -6);
    outlined(g, down(g, STEEL, -60, 6), EDGE, 4);
    line(g, '#56656f', 2, [4, -8], [6, -50]);
  });
  turned(g, -0.12, () => {
    rounded(g, -43, -20, 86, 58, 4);
    outlined(g, down(g, PAPER, -20, 38), EDGE);
    line(g, '#b89a60', 2, [-41, 36], [-10, 8]);
    line(g, '#b89a60', 2, [41, 36], [10, 8]);
    polygon(g, [-42, -19], [42, -19], [0, 15]);
    outlined(g, down(g, ['#f3dfae', '#d9b877'], -20, 16), '#6d4c22', 3);
    disc(g, 0, 11, 12);
    outlined(g, down(g, SILK, -4, 28), EDGE, 3);
    write(g, '信', 0, 11, 17);
  });
});

const drum = hundred((g) => {
  mirrored(g, 100, () => {
    line(g, EDGE, 9, [10, 8], [42, 28]);
    line(g, '#e2b26c', 4.5, [10, 8], [42, 28]);
  });
  g.beginPath();
  g.moveTo(16, 42);
  g.quadraticCurveTo(2, 62, 18, 82);
  g.quadraticCurveTo(50, 100, 82, 82);
  g.quadraticCurveTo(98, 62, 84, 42);
  outlined(g, fade(g, 88, [SILK[2], SILK[0], SILK[1], SILK[2]], 'x', 6), EDGE);
  g.beginPath();
  g.ellipse(50, 41, 35, 14, 0, 0, Math.PI * 2);
  outlined(g, down(g, PAPER, 28, 56), EDGE);
  // Two rows of seven studs. Subtracting i * i * 0.85 lifts the outer ones by up to 7.65, in line
  // with the drum's curve; the lower row is set closer, 9.5 instead of 11 apart, because the drum
  // narrows there.
  for (let i = -3; i <= 3; i++) {
    for (const y of [61, 84]) {
      disc(g, 50 + i * (y > 70 ? 9.5 : 11), y - i * i * 0.85, 2.4);
      outlined(g, GOLD_LIGHT, EDGE, 1.5);
    }
  }
  disc(g, 50, 72, 5.5);
  g.strokeStyle = GOLD_LIGHT;
  g.lineWidth = 3;
  g.stroke();
  mirrored(g, 100, () => {
    disc(g, 39, 27, 7);
    outlined(g, down(g, SILK, 18, 38), EDGE, 4);
  });
});

/** Four tiles of jade and gold. */
const more = hundred((g) => {
  for (const [i, colours] of [GILT, ['#8fd8b8', '#2b8070'], ['#8fd8b8', '#2b8070'], GILT].entries()) {
    // Column from the remainder, row from the quotient: tile 3 lands at (53, 52). A step of 38 for
    // tiles 32 wide leaves gaps of 6.
    const [x, y] = [15 + (i % 2) * 38, 14 + Math.floor(i / 2) * 38];
    rounded(g, x, y, 32, 32, 7);
    outlined(g, down(g, colours, y, y + 38), EDGE);
    polygon(g, [x + 16, y + 8], [x + 24, y + 16], [x + 16, y + 24], [x + 8, y + 16]);
    g.fillStyle = '#00000040';
    g.fill();
  }
});

/**
 * Two arrowheads that point right at angle 0; -π/2 points them up and π/2 down.
 */
const chevrons = (angle: number): Draw =>
  hundred((g) =>
    turned(g, angle, () => {
      for (const x of [-30, 0]) {
        polygon(g, [x - 4, -32], [x + 12, -32], [x + 38, 0], [x + 12, 32], [x - 4, 32], [x + 20, 0]);
        outlined(g, down(g, GILT, -34, 40), EDGE);
      }
    }),
  );

/**
 * Each sword is drawn upright in a turned square, 0.72 to one side or the other, and the second
 * lies over the first. Guard and pommel come after blade and grip, whose ends they cover.
 */
const swords = hundred((g) => {
  for (const angle of [-0.72, 0.72]) {
    turned(g, angle, () => {
      polygon(g, [0, -58], [8, -44], [7, 22], [-7, 22], [-8, -44]);
      outlined(g, fade(g, 16, STEEL, 'x', -8), EDGE, 4.5);
      line(g, '#6f808d', 1.5, [0, -48], [0, 20]);
      rounded(g, -4.5, 26, 9, 22, 2);
      outlined(g, SILK[1], EDGE, 4);
      rounded(g, -16, 20, 32, 9, 4);
      outlined(g, down(g, GILT, 18, 32), EDGE, 4);
      disc(g, 0, 50, 6);
      outlined(g, GOLD_LIGHT, EDGE, 4);
    });
  }
});

/** The cauldron that stands for the rule over all. */
const cauldron = hundred((g) => {
  // Handles and legs go first: rim and bowl cover the ends where they are joined.
  mirrored(g, 100, () => {
    g.beginPath();
    g.roundRect(20, 9, 15, 24, 4);
    outlined(g, down(g, GILT, 6, 44), EDGE);
    polygon(g, [24, 62], [40, 68], [30, 92], [19, 92]);
    outlined(g, down(g, GILT, 40, 96), EDGE);
  });
  g.beginPath();
  g.moveTo(16, 32);
  g.bezierCurveTo(8, 88, 92, 88, 84, 32);
  outlined(g, down(g, GILT, 24, 80), EDGE);
  rounded(g, 10, 26, 80, 10, 4);
  outlined(g, down(g, GILT, 24, 42), EDGE, 4);
  fret(g, 22, 44, 58, 11, '#6a3f12');
});

const tribute = hundred((g) => {
  // 8 and 4 are the keys of the grain and the copper coin in MONEY; the coin comes second and
  // overlaps the sack's lower right.
  drawAt(g, MONEY[8], 2, 2, 76);
  drawAt(g, MONEY[4], 44, 42, 54);
});

/**
 * Centred on x = 50: half is the distance to the tips of the eaves, and y is the ridge. The tips
 * lie at 0.55 of the height, above the foot, which gives the upward curl. With half 34, y 9 and
 * height 16 the ridge runs from 31.3 to 68.7, the tips are at 16 and 84 at y = 17.8, and the foot
 * is at 25.
 */
function roof(g: Pen, half: number, y: number, height: number): void {
  g.beginPath();
  g.moveTo(50 - half * 0.55, y);
  g.lineTo(50 + half * 0.55, y);
  g.quadraticCurveTo(50 + half * 0.7, y + height * 0.7, 50 + half, y + height * 0.55);
  g.lineTo(50 + half * 0.85, y + height);
  g.lineTo(50 - half * 0.85, y + height);
  g.lineTo(50 - half, y + height * 0.55);
  g.quadraticCurveTo(50 - half * 0.7, y + height * 0.7, 50 - half * 0.55, y);
  outlined(g, down(g, TILES, y, y + height * 1.3), EDGE, 4);
  line(g, GOLD, 2.5, [50 - half * 0.55, y + 1], [50 + half * 0.55, y + 1]);
}

const gate = hundred((g) => {
  rounded(g, 26, 22, 48, 38, 1);
  outlined(g, SILK[1], EDGE, 4);
  for (const x of [34, 46, 58]) {
    g.fillStyle = GOLD_LIGHT;
    g.fillRect(x, 50, 8, 7);
  }
  roof(g, 34, 9, 16);
  roof(g, 45, 32, 15);
  polygon(g, [12, 59], [88, 59], [93, 90], [7, 90]);
  outlined(g, down(g, ['#e6dcc4', '#9a8e76'], 58, 94), EDGE, 4);
  for (const y of [69, 79]) line(g, '#00000030', 1.5, [11, y], [89, y]);
  g.beginPath();
  // Corners of 11 on a width of 22 make the top of the gateway a half circle; the lower two stay
  // square.
  g.roundRect(39, 66, 22, 24, [11, 11, 0, 0]);
  outlined(g, '#4a120e', EDGE, 3);
});

/** The realm as a painter sees it: sun, ranges and a river. It fills its disc. */
const realm = hundred((g) => {
  // Fills the square to its corners and leaves the round cut to porthole, which clips the scene.
  g.fillStyle = down(g, ['#8fc4c4', '#f6e6b8', '#f6e6b8']);
  g.fillRect(0, 0, 100, 100);
  disc(g, 71, 27, 10);
  g.fillStyle = '#dc4630';
  g.fill();
  // x and top are the summit, and half is the distance from there to either foot at base. The
  // control points beside the summit have its height, so the two curves meet without a kink.
  const peak = (x: number, top: number, half: number, base: number, colours: readonly string[]) => {
    g.beginPath();
    g.moveTo(x - half, base);
    g.bezierCurveTo(x - half * 0.4, base - 8, x - half * 0.35, top, x, top);
    g.bezierCurveTo(x + half * 0.35, top, x + half * 0.4, base - 8, x + half, base);
    outlined(g, down(g, colours, top, base), '#16343a', 1.6);
  };
  const far = ['#3f7fa6', '#9cc8b4', '#ecdfb0'];
  const near = ['#1c5c7a', '#3d9478', '#b9c47c'];
  peak(58, 30, 24, 62, far);
  peak(12, 32, 22, 62, far);
  peak(35, 16, 27, 64, near);
  peak(86, 36, 24, 66, near);
  g.fillStyle = down(g, ['#c5cc84', '#5f8c4a'], 60, 100);
  g.fillRect(0, 61, 100, 40);
  g.beginPath();
  // Six units wide at the horizon and 44 at the lower edge, so that the river seems to come
  // nearer.
  g.moveTo(58, 61);
  g.bezierCurveTo(30, 68, 66, 72, 18, 100);
  g.lineTo(62, 100);
  g.bezierCurveTo(88, 72, 46, 68, 64, 61);
  outlined(g, down(g, ['#cdeaf0', '#3f94c0'], 60, 100), '#2a5a66', 1.5);
  cloud(g, 52, 44, 22, '#ffffffdd');
  drawAt(g, flag('', red), 12, 44, 30);
});

const home = hundred((g) => {
  g.fillStyle = down(g, ['#8fc4c4', '#f6e6b8', '#7a9c58']);
  g.fillRect(0, 0, 100, 100);
  drawAt(g, gate, 13, 6, 74);
});

const almanac = hundred((g) => {
  rounded(g, 14, 14, 72, 78, 7);
  outlined(g, down(g, PAPER), EDGE);
  g.beginPath();
  g.roundRect(14, 14, 72, 22, [7, 7, 0, 0]);
  outlined(g, down(g, SILK, 8, 44), EDGE, 3);
  for (const x of [29, 63]) {
    rounded(g, x, 6, 8, 18, 4);
    outlined(g, GOLD_LIGHT, EDGE, 3);
  }
  write(g, '历', 50, 63, 50, { fill: '#3a1c0c' });
});

const shield = hundred((g) => {
  g.beginPath();
  g.moveTo(50, 6);
  g.quadraticCurveTo(66, 18, 86, 18);
  g.quadraticCurveTo(90, 74, 50, 95);
  g.quadraticCurveTo(10, 74, 14, 18);
  g.quadraticCurveTo(34, 18, 50, 6);
  outlined(g, down(g, GILT), EDGE);
  polygon(g, [50, 22], [73, 50], [59, 50], [59, 74], [41, 74], [41, 50], [27, 50]);
  outlined(g, down(g, ['#b4f07a', '#2f8a20'], 20, 80), EDGE, 4);
});

const beacon = hundred((g) => {
  // Outer flame, then the bright core; both stand on (50, 56). The size moves the tip from (54, 2)
  // at 1 to about (52, 26) at 0.55.
  for (const [size, colours] of [
    [1, ['#ffb03a', '#e03a12']],
    [0.55, ['#fffbd0', '#ffd24a']],
  ] as const) {
    g.beginPath();
    g.moveTo(50, 56);
    g.bezierCurveTo(50 - 44 * size, 52, 50 - 16 * size, 56 - 34 * size, 50 + 4 * size, 56 - 54 * size);
    g.bezierCurveTo(50 + 6 * size, 56 - 30 * size, 50 + 46 * size, 48, 50, 56);
    // A canvas ignores a line width of 0 and would keep the 4 of the outer flame, so the core gets
    // 0.1, which is as good as no edge.
    outlined(g, down(g, colours, 0, 56), EDGE, size < 1 ? 0.1 : 4);
  }
  polygon(g, [24, 50], [76, 50], [76, 62], [68, 62], [76, 94], [24, 94], [32, 62], [24, 62]);
  outlined(g, down(g, ['#e6dcc4', '#8a7e66'], 50, 96), EDGE, 4);
});

const hammer = hundred((g) =>
  turned(g, 0.6, () => {
    rounded(g, -6, -20, 12, 66, 4);
    outlined(g, '#c68f4c', EDGE);
    rounded(g, -29, -40, 58, 30, 6);
    outlined(g, down(g, STEEL, -42, -6), EDGE);
  }),
);

const crown = hundred((g) => {
  polygon(g, [18, 80], [8, 28], [32, 48], [50, 14], [68, 48], [92, 28], [82, 80]);
  outlined(g, down(g, GILT, 10, 90), EDGE);
  disc(g, 50, 60, 8);
  outlined(g, SILK[1], EDGE, 3);
});

/**
 * The corner decides the sign: 26 is half the side of 52 and gives a round dot, 6 a square with
 * soft corners.
 */
const recordMark = (corner: number): Draw =>
  hundred((g) => {
    rounded(g, 24, 24, 52, 52, corner);
    outlined(g, down(g, SILK, 20, 90), GOLD_LIGHT);
  });

/** A ring of gold around whatever is drawn in it. */
function ring(g: Pen, x: number, y: number, r: number, width: number): void {
  // r is the outer edge of the gold, so the path runs half a width further in. The dark line is 3
  // wider and shows 1.5 on both sides: a radius of 50 and a width of 7 put the gold between 43 and
  // 50 and the dark out to 51.5, still inside a picture of 104.
  disc(g, x, y, r - width / 2);
  g.strokeStyle = EDGE;
  g.lineWidth = width + 3;
  g.stroke();
  g.strokeStyle = down(g, [GOLD_LIGHT, GOLD, GOLD_DARK, GOLD], y - r, y + r);
  g.lineWidth = width;
  g.stroke();
}

/** A pictogram on a lacquered disc, with room for a name across its foot. */
const medal =
  (sign: Draw, tone: Tone): Draw =>
  (g, w) => {
    // Sizes come from the width; extra height stays empty below the disc. At a width of 84 the
    // radius is 38 around y = 41, and the sign is 61 wide, with its middle a little above the
    // disc's.
    const r = w / 2 - 4;
    disc(g, w / 2, r + 3, r - 1);
    g.fillStyle = glow(g, w / 2, r * 0.8, r * 1.3, [tone.light, tone.base, tone.dark]);
    g.fill();
    ring(g, w / 2, r + 3, r, 3);
    drawAt(g, sign, w / 2 - r * 0.8, r * 0.16 + 2, r * 1.6);
  };

/** A pictogram that stands in the bottom row, lit from behind. */
const dockButton =
  (sign: Draw): Draw =>
  (g, w) => {
    // Sign and light have fixed sizes in pixels, whatever the width: the sign takes the upper 66,
    // which leaves 20 of a height of 86 below it.
    g.fillStyle = glow(g, w / 2, 38, 38, ['#ffcf7a70', '#ffb04a28', '#ffb04a00']);
    g.fillRect(0, 0, w, 80);
    drawAt(g, sign, (w - 66) / 2, 0, 66);
  };

/**
 * 0 shows 国 on red; other numbers go through nation, so 2 shows 吴.
 */
export const nationButton = (n: number): Draw => dockButton(n ? flag(nation(n).name, nation(n).tone) : flag('国', red));

/** The large button to another scene: a painting in a studded ring, and a plate for its name. */
const porthole =
  (scene: Draw): Draw =>
  (g, w, h) => {
    const r = w / 2 - 2;
    const y = r + 2;
    g.save();
    // At a width of 128 the clip has a radius of 52 around (64, 64), and the scene is laid at 12
    // with a size of 104, so it exactly encloses the clip. The gold ring, from 49 to 62, then
    // covers the cut edge.
    disc(g, w / 2, y, r - 10);
    g.clip();
    drawAt(g, scene, 12, 12, w - 24);
    g.restore();
    ring(g, w / 2, y, r, 13);
    disc(g, w / 2, y, r - 6.5);
    g.strokeStyle = down(g, [red.light, red.base, red.dark], 0, w);
    g.lineWidth = 7;
    g.stroke();
    for (let i = 0; i < 16; i++) {
      disc(g, w / 2 + Math.sin((i * Math.PI) / 8) * (r - 6.5), y + Math.cos((i * Math.PI) / 8) * (r - 6.5), 1.8);
      g.fillStyle = GOLD_LIGHT;
      g.fill();
    }
    // Has to come last, as this shift is not taken back. At 128 by 134 the plate spans 20 to 108
    // across and the lowest 32 pixels.
    g.translate(w / 2 - 44, h - 32);
    lacquer(g, 88, 32, red, 7);
  };

const LACQUER = ['#4a1a14f2', '#2c100df2', '#1a0b09f2'];

function goldEdge(g: Pen, w: number, y: number): void {
  g.fillStyle = EDGE;
  g.fillRect(0, y - 1, w, 5);
  g.fillStyle = fade(g, w, [GOLD_DARK, GOLD_LIGHT, GOLD, GOLD_LIGHT, GOLD_DARK], 'x');
  g.fillRect(0, y, w, 3);
}

const topStrip: Draw = (g, w, h) => {
  // Reversed in a copy: reverse works in place, and dock reads the same list.
  g.fillStyle = down(g, [...LACQUER].reverse(), 0, 42);
  g.fillRect(0, 0, w, 42);
  g.fillStyle = down(g, ['#00000060', '#00000000'], 44, h);
  g.fillRect(0, 44, w, h);
  goldEdge(g, w, 42);
};

const dock: Draw = (g, w, h) => {
  g.fillStyle = down(g, ['#00000000', '#00000055'], 0, 10);
  g.fillRect(0, 0, w, 10);
  g.fillStyle = down(g, ['#6a2018', ...LACQUER], 10, h);
  g.fillRect(0, 10, w, h);
  fret(g, 2, 17, w, 9, clear(GOLD, 0.22));
  goldEdge(g, w, 10);
};

const slot: Draw = (g, w, h) => {
  // The inset of 1 makes room for the outer half of the line of 2.
  rounded(g, 1, 1, w - 2, h - 2, h / 2);
  outlined(g, '#0e0706', clear(GOLD, 0.45), 2);
};

/** Behind the player's name; it ends in a swallow's tail of gold. */
const plate: Draw = (g, w, h) => {
  polygon(g, [0, 2], [w - 14, 2], [w - 2, h / 2], [w - 14, h - 2], [0, h - 2]);
  g.fillStyle = down(g, ['#4a1a14e8', '#1a0b09dc'], 0, h);
  g.fill();
  for (const [colour, width] of [
    [EDGE, 4],
    [GOLD, 1.8],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  }
};

const light: Draw = (g, w, h) => {
  g.fillStyle = glow(g, w / 2, h / 2, w / 2, ['#ffffff', '#ffe9a088', '#ffd27a00']);
  g.fillRect(0, 0, w, h);
};

const card =
  (text: string, tone: Tone): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, tone, 6);
    write(g, text, w / 2, h / 2, w * 0.66, { edge: tone.dark });
  };

const tab =
  (sign: Draw): Draw =>
  (g, w, h) => {
    // The shorter side less 10 is the sign's size: 64 by 32 gives 22 at (21, 5), 36 by 72 gives 26
    // at (5, 23).
    const size = Math.min(w, h) - 10;
    lacquer(g, w, h, ink, 6);
    drawAt(g, sign, (w - size) / 2, (h - size) / 2, size);
  };

const speech = hundred((g) => {
  polygon(g, [26, 64], [50, 68], [20, 92]);
  outlined(g, PAPER[1], EDGE);
  rounded(g, 8, 14, 84, 58, 20);
  outlined(g, down(g, PAPER), EDGE);
  for (const x of [30, 50, 70]) {
    disc(g, x, 43, 6);
    g.fillStyle = SILK[1];
    g.fill();
  }
});

/**
 * Width, height and drawing by frame name. The builders used here are constants that are called
 * while the module loads, so the table has to stay below them.
 */
export const HUD: Frames = {
  mainUI_topStrip: [640, 54, topStrip],
  mainUI_dock: [640, 82, dock],
  mainUI_slot: [40, 28, slot], // margins 16, 12
  mainUI_line: [
    18,
    44,
    (g, w, h) => {
      g.fillStyle = down(g, [clear(GOLD, 0), clear(GOLD, 0.6), clear(GOLD, 0)], 0, h);
      g.fillRect(w / 2 - 0.75, 0, 1.5, h);
    },
  ],
  mainUI_headPlate: [252, 80, plate],
  mainUI_headRing: [104, 104, (g, w) => ring(g, w / 2, w / 2, w / 2 - 2, 7)],
  mainUI_levelPlate: [56, 26, (g, w, h) => lacquer(g, w, h, red, 6)],
  mainUI_vipPlate: [66, 24, (g, w, h) => lacquer(g, w, h, gold, 5)],
  mainUI_fight: [26, 26, swords],
  mainUI_expGroove: [173, 13, slot],
  mainUI_expFill: [
    169,
    9,
    (g, w, h) => {
      // The bar is four pixels smaller than the groove of 173 by 13 in both directions, so it
      // leaves a rim of 2 when centred in it.
      rounded(g, 0, 0, w, h, h / 2);
      g.fillStyle = down(g, ['#c8f59a', '#5cb83a', '#2c7420'], 0, h);
      g.fill();
    },
  ],
  mainUI_expGlow: [
    169,
    24,
    (g, w, h) => {
      rounded(g, 0, 0, w, h, h / 2);
      g.fillStyle = down(g, ['#d8ff9000', '#d8ff9018', '#d8ff9070', '#d8ff9018', '#d8ff9000'], 0, h);
      g.fill();
    },
  ],
  mainUI_expBlock: [
    10,
    18,
    (g, w, h) => {
      polygon(g, [w / 2, 1], [w - 1, h / 2], [w / 2, h - 1], [1, h / 2]);
      outlined(g, GOLD_LIGHT, INK, 2);
    },
  ],
  mainUI_expSpark: [28, 28, light],
  mainUI_btn_hero: [80, 86, dockButton(helmet)],
  mainUI_btn_bag: [80, 86, dockButton(pouch)],
  mainUI_btn_mail: [80, 86, dockButton(letter)],
  mainUI_btn_hall: [80, 86, dockButton(drum)],
  mainUI_btn_8: [80, 86, nationButton(0)],
  mainUI_btn_more: [80, 86, dockButton(more)],
  mainUI_btn_less: [80, 86, dockButton(chevrons(0))],
  mainUI_btn_world: [128, 134, porthole(realm)],
  mainUI_btn_city: [128, 134, porthole(home)],
  mainUI_btn_home: [84, 90, medal(gate, gold)],
  mainUI_btn_region: [84, 90, medal(swords, red)],
  mainUI_btn_contest: [70, 78, medal(cauldron, jade)],
  mainUI_btn_levy: [70, 78, medal(tribute, jade)],
  mainUI_btn_calendar: [64, 74, medal(almanac, jade)],
  mainUI_btn_buff: [64, 74, medal(shield, red)],
  mainUI_btn_superVip: [64, 74, medal(crown, red)],
  mainUI_btn_warning: [76, 84, medal(beacon, red)],
  mainUI_btn_help: [70, 78, medal(hammer, jade)],
  mainUI_btn_contact: [64, 74, medal(speech, jade)],
  mainUI_btn_record: [52, 52, medal(recordMark(26), ink)],
  mainUI_btn_recording: [52, 52, medal(recordMark(6), ink)],
  mainUI_btn_fold: [64, 32, tab(chevrons(-Math.PI / 2))],
  mainUI_btn_unfold: [64, 32, tab(chevrons(Math.PI / 2))],
  mainUI_btn_overview: [36, 72, tab(chevrons(0))],
  mainUI_card_life: [32, 48, card('终', red)],
  mainUI_card_week: [32, 48, card('周', jade)],
  mainUI_card_month: [32, 48, card('月', gold)],
  mainUI_privateChat: [40, 40, speech],
};

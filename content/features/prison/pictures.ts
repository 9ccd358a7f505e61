/*
 * Draws the prison: its background, cells, bars, captions and frames. Small painters for wall,
 * floor, chain and beam are combined into larger scenes, which are painted from back to front and
 * darkened at the edges last. The painters leave their fill and stroke settings on the shared pen,
 * so each step sets the colour it needs.
 */
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, PAPER } from '../../brush/colours';
import { clear, disc, fade, fret, glow, goldRim, line, mirrored, polygon, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { seal } from '../../pictures/marks';
import { all, rod, shape } from '../../pictures/pictograms';
import { gilded, inBox, ribbon, shine } from '../heroParty/splendour';

const STONES = ['#4a4a50', '#42434a', '#524f50', '#3b3d45'];
const STRAW = ['#c9a24e', '#a07c34', '#e0c070'];
/**
 * Cells and their bars share this height and a width of 136, so one fits exactly over the other.
 */
const CELL_HEIGHT = 240;
/** Three courses of the wall. */
const MORE = 126;

const torch = all(
  rod('wood', 'M50 52V96', 7),
  shape('orange', 'M38 46C24 30 44 24 42 10C48 14 50 18 51 22C54 14 54 10 56 2C70 20 76 34 62 46z'),
  shape('gold', 'M45 46C40 38 50 34 51 27C58 34 61 40 56 46z'),
  shape('iron', 'M34 44H66L58 60H42z'),
);

function wall(g: Pen, w: number, h: number, course: number): void {
  // The dice are named after the width, so walls of different widths get their own mix of stones.
  const roll = dice(`wall${w}`);
  g.fillStyle = '#191a1e';
  // This dark ground shows through between the stones as mortar.
  g.fillRect(0, 0, w, h);
  for (let row = 0; row * course < h; row++) {
    // Stones are two courses wide, and odd rows start one course further left, which staggers the
    // joints.
    for (let x = -(row % 2) * course; x < w; x += 2 * course) {
      g.fillStyle = fade(g, course * 2, [STONES[Math.floor(roll() * STONES.length)], '#26272c'], 'y', row * course);
      // Leaving 1.5 free on each side makes a joint 3 wide.
      rounded(g, x + 1.5, row * course + 1.5, 2 * course - 3, course - 3, course / 10);
      g.fill();
    }
  }
}

/**
 * Here h is the y of the bottom edge, not the floor's own height.
 */
function floor(g: Pen, w: number, top: number, h: number): void {
  const roll = dice(`straw${w}`);
  g.fillStyle = fade(g, h - top, ['#1e1a18', '#4a3c2e'], 'y', top);
  g.fillRect(0, top, w, h - top);
  for (let blade = 0; blade < w / 2; blade++) {
    const [x, y] = [roll() * w, top + 4 + roll() * (h - top)];
    line(g, clear(STRAW[blade % 3], 0.5), 1.2, [x, y], [x + roll() * 36 - 18, y + roll() * 8 - 4]);
  }
}

function chain(g: Pen, x: number, top: number, links: number): void {
  g.strokeStyle = '#7c848e';
  g.lineWidth = 3;
  for (let link = 0; link < links; link++) {
    // Links alternate between face-on, 10 wide, and edge-on, 3 wide. They are 17 long but 13
    // apart, so they overlap by 4.
    const half = link % 2 ? 1.5 : 5;
    rounded(g, x - half, top + link * 13, 2 * half, 17, half);
    g.stroke();
  }
  // The shackle begins 2 above the end of the last link. With top 190 and 6 links, the link ends
  // at 272 and the ring starts at 270.
  disc(g, x, top + links * 13 + 15, 13);
  g.lineWidth = 5;
  g.stroke();
}

function beam(g: Pen, x: number, y: number, w: number, h: number): void {
  const woods = ['#6e4a2a', '#4a2e1a', '#24150c'];
  // The shading runs across the narrow side, so upright and level beams both look rounded.
  g.fillStyle = w < h ? fade(g, w, woods, 'x', x) : fade(g, h, woods, 'y', y);
  g.fillRect(x, y, w, h);
}

function shadows(g: Pen, w: number, h: number): void {
  g.fillStyle = glow(g, w / 2, h / 2, Math.max(w, h) * 0.75, ['#00000000', '#00000022', '#000000cc']);
  g.fillRect(0, 0, w, h);
}

/** `more` adds wall above and floor below, which only tall phones show. */
const chamber =
  (more = 0): Draw =>
  (g, w, height) => {
    // Height without the additions, which the fittings are placed by: 792 - 2 * 126 = 540 for the
    // tall background.
    const h = height - 2 * more;
    const ground = h * 0.72;
    wall(g, w, more + ground, 42);
    floor(g, w, more + ground, height);
    g.save();
    // Shifts the fittings down by the added wall, so the coordinates below hold with or without
    // it.
    g.translate(0, more);
    g.fillStyle = fade(g, 70, ['#27406e', '#9ab8e0'], 'y', 24);
    g.fillRect(w / 2 - 60, 24, 120, 66);
    for (let x = -40; x <= 40; x += 20) line(g, '#14161a', 6, [w / 2 + x, 24], [w / 2 + x, 90]);
    // The post ends 20 below the ground line, so it stands in the floor.
    beam(g, w / 2 - 10, 110, 20, ground - 90);
    beam(g, w / 2 - 140, 176, 280, 20);
    // Moonlight widens from the window's sill towards the floor and fades out on the way.
    g.fillStyle = fade(g, h, ['#cfe2ff44', '#cfe2ff00'], 'y', 90);
    polygon(g, [w / 2 - 60, 90], [w / 2 + 60, 90], [w / 2 + 190, h], [w / 2 - 190, h]);
    g.fill();
    mirrored(g, w, () => {
      // Starts at 190, inside the crossbeam that spans 176 to 196, so the chain seems to hang from
      // it.
      chain(g, w / 2 - 124, 190, 6);
      // Starts at minus more to reach the real top of the picture, above the shifted origin.
      beam(g, 0, -more, 24, more + ground + 24);
      shine(g, 84, 230, 170, '#ff9a3c', 0.55);
      inBox(g, hundred(torch), 29, 200, 110, 110);
    });
    // The shift must be undone first, as the shadows cover the picture from its true corner.
    g.restore();
    shadows(g, w, height);
  };

const masonry: Draw = (g, w, h) => {
  wall(g, w, h, 28);
  g.fillStyle = '#120d0ac8';
  g.fillRect(0, 0, w, h);
  fret(g, 4, 2, w - 8, 9, clear(GOLD, 0.35));
  line(g, GOLD_DARK, 3, [0, h - 1], [w, h - 1]);
};

const cell: Draw = (g, w, h) => {
  wall(g, w, h - 40, 20);
  floor(g, w, h - 40, h);
  shine(g, w / 2, 70, 120, '#ffc880', 0.35);
  shadows(g, w, h);
};

/** Prison bars with a gap in the middle, which leaves the face free. */
const bars =
  (thickness: number): Draw =>
  (g, w, h) => {
    mirrored(g, w, () => {
      // With the mirrored pair, bars stand at 0.16, 0.33, 0.67 and 0.84 of the width. In the cage
      // of 540 this leaves a gap of about 169.
      for (const share of [0.16, 0.33]) beam(g, w * share - thickness / 2, 0, thickness, h);
      beam(g, 0, 0, thickness * 1.4, h);
    });
    beam(g, 0, 0, w, thickness * 1.8);
    beam(g, 0, h * 0.62, w, thickness);
    beam(g, 0, h - 34, w, 34);
  };

const speech: Draw = (g, w, h) => {
  g.fillStyle = PAPER;
  g.strokeStyle = GOLD_DARK;
  g.lineWidth = 2;
  rounded(g, 14, 2, w - 16, h - 8, 14);
  g.fill();
  g.stroke();
  // The tail is filled after the outline is stroked, so it hides the line where it joins the
  // bubble.
  polygon(g, [17, h - 44], [0, h - 4], [30, h - 16]);
  g.fill();
};

const heading =
  (words: string, glint?: string): Draw =>
  (g, w, h) =>
    gilded(g, words, w / 2, h / 2, 80, glint);

const pictureFrame: Draw = (g, w, h) => {
  // One path is stroked twice, a wide red line and then a narrow gold one on top. The inset of 9
  // exceeds half the width of 16, so nothing is cut off, and the inside stays open.
  rounded(g, 9, 9, w - 18, h - 18, 10);
  g.strokeStyle = '#4f0d0c';
  g.lineWidth = 16;
  g.stroke();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 5;
  g.stroke();
};

const footBand: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#120d0aaa', '#120d0af0']);
  g.fillRect(0, 0, w, h);
};

export default {
  frames: {
    prison: {
      cell: [136, CELL_HEIGHT, cell],
      bars: [136, CELL_HEIGHT, bars(5)],
      cage: [540, 660, bars(15)],
      speech: [206, 86, speech],
      questioned: [110, 52, seal('受审中')],
      name_band: [200, 56, ribbon('#1a0806', 0.85)],
      foot_band: [626, 78, footBand],
      caught: [440, 110, heading('押入大牢')],
    },
  },
  addresses: [
    [/prison\/mainBg$/, () => [626, 540 + 2 * MORE, chamber(MORE)]],
    [/prison\/catchBg$/, () => [540, 660, chamber()]],
    [/prison\/topBg$/, () => [626, 82, masonry]],
    [/prison\/bottomBg$/, () => [626, 378, masonry]],
    [/prison\/lovePanel$/, () => [630, 593, pictureFrame]],
    [/prison\/loveTitle$/, () => [440, 110, heading('喜结良缘', '#ff7a9c')]],
  ],
} satisfies Pictures;

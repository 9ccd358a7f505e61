// The mini game: a yard full of crates before a city gate, painted in ink.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { CINNABAR, GOLD, GOLD_LIGHT } from '../brush/colours';
import { clear, cloud, disc, fade, glow, hills, mirrored, polygon, rounded, stroke, write } from '../brush/shapes';
import { camp } from './goods';
import { landscape } from './scenes';
import { type Action, trooper } from './soldiers';

/** The cells, as the view lays them out. */
const YARD = { x: 48, y: 272, w: 111, h: 119, size: 5 };
/**
 * Right edge 603, lower edge 867. The scenery below is placed by these, so it follows when the
 * yard is moved, except where a function uses plain numbers.
 */
const RIGHT = YARD.x + YARD.w * YARD.size;
const BOTTOM = YARD.y + YARD.h * YARD.size;
/**
 * Two and a half cells from the left is the middle of the third column: x = 325.5.
 */
const GATE = YARD.x + YARD.w * 2.5;

const LINE = '#2b2119';
const HERO = { tone: camp(1).tone, mounted: false, bow: false };
/** How much larger the hero is than the soldiers of the map. */
const HERO_SIZE = 1.28;

/**
 * Only the width handed to the trooper grows; the height stays. For a cell 104 wide the box is 133
 * wide and starts 14.6 to the left of it, so it overhangs equally on both sides.
 */
export const hero =
  (direction: number, action: Action, phase = 0): Draw =>
  (g, w, h) => {
    g.translate((w - w * HERO_SIZE) / 2, 0);
    trooper(HERO, direction, action, phase)(g, w * HERO_SIZE, h);
  };

/**
 * Fills and outlines the path that the caller has just laid. The line comes second, so its full
 * width shows. The pen keeps this stroke style and width afterwards: whoever strokes something
 * next must set its own.
 */
function inked(g: Pen, fill: string | CanvasGradient, width = 3) {
  g.lineJoin = 'round';
  g.strokeStyle = LINE;
  g.lineWidth = width;
  g.fillStyle = fill;
  g.fill();
  g.stroke();
}

/**
 * A round glow pressed flat to 0.16 of its height. Under a crate of 98 by 100 it is 98 wide and
 * about 16 high, with its middle at y = 91, the crate's lower edge. Without `restore` the crate
 * itself would be squashed as well.
 */
function shadow(g: Pen, w: number, h: number) {
  g.save();
  g.translate(w / 2, h - 9);
  g.scale(1, 0.16);
  disc(g, 0, 0, w / 2);
  g.fillStyle = glow(g, 0, 0, w / 2, ['#2b211999', '#2b211977', '#2b211900']);
  g.fill();
  g.restore();
}

/** Grain for the army: light wood, so that it looks as if it could be pushed. */
export const crate: Draw = (g, w, h) => {
  shadow(g, w, h);
  rounded(g, 5, 5, w - 10, h - 14, 6);
  inked(g, fade(g, h, ['#e3b472', '#c48d4b', '#99652f']));
  g.strokeStyle = '#7a4d2299';
  g.lineWidth = 2;
  // The gaps between the planks start at 17, just under the inner edge of the side beams, which
  // are drawn later and cover their ends.
  for (const y of [0.34, 0.5, 0.66]) {
    g.beginPath();
    g.moveTo(17, h * y);
    g.lineTo(w - 17, h * y);
    g.stroke();
  }
  // The frame lies 1.5 inside the body, half the width of the body's outline, so that the outline
  // remains visible around it.
  const [left, right, top, bottom] = [6.5, w - 6.5, 6.5, h - 10.5];
  const beam = 11;
  // Uprights first, then the cross beams, which lap over their ends and carry the nails at the
  // four corners.
  for (const side of [left, right - beam]) {
    g.beginPath();
    g.rect(side, top, beam, bottom - top);
    inked(g, fade(g, h, ['#f0c88a', '#b57c3e']), 1.6);
  }
  for (const y of [top, bottom - beam]) {
    g.beginPath();
    g.rect(left, y, right - left, beam);
    inked(g, fade(g, beam, ['#f6d49a', '#c08a4a'], 'y', y), 1.6);
    for (const x of [left + 5.5, right - 5.5]) {
      disc(g, x, y + beam / 2, 1.7);
      g.fillStyle = LINE;
      g.fill();
    }
  }
  const middle = (top + bottom) / 2;
  // The label has a fixed size of 54 by 54 and does not grow with the picture. It suits a crate of
  // about 98 by 100, as the rules draw it.
  polygon(g, [w / 2, middle - 27], [w / 2 + 27, middle], [w / 2, middle + 27], [w / 2 - 27, middle]);
  inked(g, '#f6ebcf', 1.8);
  write(g, '粮', w / 2, middle, 30, { fill: LINE });
};

/**
 * Lays the path of one tongue and leaves the painting to the caller. `wide` is half the breadth at
 * the foot, and `lean` moves the tip sideways while the foot stays.
 */
function flame(g: Pen, x: number, foot: number, wide: number, high: number, lean: number) {
  g.beginPath();
  g.moveTo(x - wide, foot);
  g.bezierCurveTo(x - wide * 1.3, foot - high * 0.45, x - wide * 0.2, foot - high * 0.5, x + lean, foot - high);
  g.bezierCurveTo(x + wide * 0.5, foot - high * 0.6, x + wide * 1.3, foot - high * 0.4, x + wide, foot);
  g.closePath();
}

/** A crate that can't be pushed: it burns, and is bound with iron. */
export const fireCrate: Draw = (g, w, h) => {
  shadow(g, w, h);
  g.fillStyle = glow(g, w / 2, h * 0.45, w * 0.5, ['#ffb04a99', '#ff8a2a33', '#ff8a2a00']);
  g.fillRect(0, 0, w, h);
  const tongues = [
    [0.26, 0.16, 46, -5],
    [0.74, 0.16, 42, 6],
    [0.5, 0.21, 60, 3],
  ] as const;
  for (const [x, wide, high, lean] of tongues) {
    flame(g, w * x, 62, w * wide, high, lean);
    inked(g, fade(g, 62, ['#f0641e', '#ff9a2c', '#ffcf5a']), 2.6);
  }
  // The bright cores wait until all the outer tongues are painted; otherwise the next tongue would
  // cover the core of the one before. They share the foot at 62, which the crate hides, since its
  // top is at 50.
  for (const [x, wide, high, lean] of tongues) {
    flame(g, w * x, 62, w * wide * 0.5, high * 0.55, lean / 2);
    g.fillStyle = '#fff0a8';
    g.fill();
  }
  // From 50 down to h - 9, the same lower edge as the wooden crate, so both kinds stand on one
  // line and fit the same shadow.
  rounded(g, 5, 50, w - 10, h - 59, 5);
  inked(g, fade(g, h - 59, ['#6a3a2a', '#3a211b', '#1f1412'], 'y', 50));
  g.strokeStyle = '#ff8a2a';
  g.lineWidth = 2.4;
  g.beginPath();
  // The glowing cracks are gathered into one path and stroked once. Their coordinates are fixed
  // and reach from 29 to 72 across, between the two iron bands.
  for (const [x, y, tx, ty, ux, uy] of [
    [30, 54, 35, 66, 29, 78],
    [52, 60, 47, 70, 54, 84],
    [70, 53, 66, 64, 72, 74],
  ] as const) {
    g.moveTo(x, y);
    g.lineTo(tx, ty);
    g.lineTo(ux, uy);
  }
  g.stroke();
  for (const x of [12, w - 21]) {
    g.beginPath();
    g.rect(x, 50, 9, h - 59);
    inked(g, fade(g, 40, ['#9a968e', '#55524d'], 'y', 50), 1.6);
  }
};

/** The dish of the direction pad, dark as an ink stone. */
export const pad: Draw = (g, w, h) => {
  // The radius comes from the width alone, so the picture should be at least as high as it is
  // wide.
  const r = w / 2 - 2;
  disc(g, w / 2, h / 2, r);
  g.fillStyle = glow(g, w / 2, h * 0.4, r * 1.2, ['#5a4a3c', '#33271e', '#1a130e']);
  g.fill();
  g.strokeStyle = fade(g, h, [GOLD_LIGHT, GOLD, '#7a5522', GOLD]);
  g.lineWidth = 3;
  g.stroke();
  disc(g, w / 2, h / 2, r - 8);
  g.strokeStyle = clear(GOLD, 0.35);
  g.lineWidth = 1;
  g.stroke();
  g.strokeStyle = clear(GOLD, 0.3);
  g.lineWidth = 1.5;
  for (let i = 0; i < 4; i++) {
    // The grooves run along the diagonals, at 45, 135, 225 and 315 degrees, and so part the dish
    // into four fields: up, down, left and right.
    const angle = Math.PI / 4 + (i * Math.PI) / 2;
    g.beginPath();
    g.moveTo(w / 2 + Math.cos(angle) * r * 0.36, h / 2 + Math.sin(angle) * r * 0.36);
    g.lineTo(w / 2 + Math.cos(angle) * (r - 8), h / 2 + Math.sin(angle) * (r - 8));
    g.stroke();
  }
  disc(g, w / 2, h / 2, r * 0.3);
  g.fillStyle = fade(g, r * 0.6, ['#c2412f', '#8f211a', '#4f0d0c'], 'y', h / 2 - r * 0.3);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
  cloud(g, w / 2 - r * 0.17, h / 2, r * 0.34, clear(GOLD_LIGHT, 0.8));
};

/**
 * Painted from back to front, and the order matters: the wall throws its shadow on the flagstones,
 * the gate is painted over the wall, and its light falls on the stones in turn.
 */
export const yard: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#e9d9b4', '#f3e8cd', '#e9d9b2', '#d8c394']);
  g.fillRect(0, 0, w, h);
  disc(g, w * 0.2, 96, 44);
  g.fillStyle = fade(g, 88, ['#c8402f', '#dd7a55'], 'y', 52);
  g.fill();
  hills(g, w, 190, 110, '#a9a48f', 'yard far', 7);
  hills(g, w, 200, 60, '#77766a', 'yard near', 6);
  flagstones(g);
  // The mirror's width is the sum of the yard's two edges, 48 + 603 = 651, not that of the
  // picture. So x = 48 falls on 603, and the fence keeps the same distance from the yard on both
  // sides.
  mirrored(g, YARD.x + RIGHT, () => fence(g));
  wall(g, w);
  gate(g);
  way(g, w, h);
};

function flagstones(g: Pen) {
  // One run of rolls serves the whole floor. A roll added or left out changes the tone and wear of
  // every stone after it.
  const roll = dice('flagstones');
  g.fillStyle = '#8d7c5a';
  g.fillRect(YARD.x - 4, YARD.y, RIGHT - YARD.x + 8, BOTTOM - YARD.y + 4);
  for (let row = 0; row < YARD.size; row++) {
    for (let column = 0; column < YARD.size; column++) {
      const x = YARD.x + column * YARD.w;
      const y = YARD.y + row * YARD.h;
      rounded(g, x + 2, y + 2, YARD.w - 4, YARD.h - 4, 7);
      g.fillStyle = ['#e9dab3', '#e3d2a8', '#eee0bd', '#dfcda1'][Math.floor(roll() * 4)] ?? '';
      g.fill();
      g.strokeStyle = '#5a4a3266';
      g.lineWidth = 1.5;
      g.stroke();
      // Worn places.
      g.strokeStyle = '#5a4a3233';
      for (let i = 0; i < 3; i++) {
        // The ranges keep a scratch on its own stone: it starts at most 90 from the cell's left
        // and ends at most 14 further, at 104, while the stone reaches 109.
        const [cx, cy] = [x + 16 + roll() * 74, y + 16 + roll() * 80];
        g.beginPath();
        g.moveTo(cx, cy);
        g.lineTo(cx + roll() * 18 - 4, cy + roll() * 8 - 4);
        g.stroke();
      }
    }
  }
}

/** The fence on the left of the yard. Its mirror image stands on the right. */
function fence(g: Pen) {
  for (let i = 0; i < 6; i++) {
    const y = YARD.y + 14 + i * 112;
    g.beginPath();
    g.rect(YARD.x - 20, y - 22, 10, 44);
    inked(g, fade(g, 44, ['#8a6a44', '#5a4028'], 'y', y - 22), 2);
    // A rail runs from the foot of one post to the head of the next: 112 apart and 44 high, they
    // leave 68 between them, from y + 22 to y + 90. The sixth post is the last and has none.
    if (i === 5) continue;
    for (const x of [-18, -13]) {
      g.beginPath();
      g.moveTo(YARD.x + x, y + 22);
      g.lineTo(YARD.x + x, y + 90);
      g.strokeStyle = '#5a4028';
      g.lineWidth = 2.5;
      g.stroke();
    }
  }
}

function wall(g: Pen, w: number) {
  const top = 158;
  // The battlements come before the wall, which hides their lowest 6 pixels, so that they seem to
  // grow out of it.
  for (let x = -14; x < w; x += 44) {
    g.beginPath();
    g.rect(x, top - 18, 26, 24);
    inked(g, '#a39c8c', 2);
  }
  g.beginPath();
  g.rect(-4, top, w + 8, YARD.y - top);
  inked(g, fade(g, YARD.y - top, ['#b3ac9a', '#989180', '#7b7465'], 'y', top));
  g.strokeStyle = '#4a443a55';
  g.lineWidth = 1.5;
  // Six courses of 19 make 114, just the height from 158 to the yard at 272. Odd courses start
  // half a brick later, at 21 of 42. Change the height and the number of courses has to follow.
  for (let row = 0; row < 6; row++) {
    const y = top + 19 * row;
    g.beginPath();
    g.moveTo(0, y);
    g.lineTo(w, y);
    for (let x = (row % 2) * 21; x < w; x += 42) {
      g.moveTo(x, y);
      g.lineTo(x, Math.min(y + 19, YARD.y));
    }
    g.stroke();
  }
  // The shadow at the foot of the wall lies on the yard, so the flagstones must be there already.
  g.fillStyle = fade(g, 26, ['#2b211966', '#2b211900'], 'y', YARD.y);
  g.fillRect(YARD.x, YARD.y, RIGHT - YARD.x, 26);
}

/** The open gate, which is the way out. Light falls through it. */
function gate(g: Pen) {
  const half = 49;
  const foot = YARD.y + 4;
  // The outline of the gateway, widened by `grow` on both sides and at the top. First drawn with
  // 13 in stone, then with 0 in light on top of it, it leaves a stone frame 13 wide.
  const arch = (grow: number) => {
    g.beginPath();
    g.moveTo(GATE - half - grow, foot);
    g.lineTo(GATE - half - grow, 206);
    g.arc(GATE, 206, half + grow, Math.PI, 0);
    g.lineTo(GATE + half + grow, foot);
    g.closePath();
  };
  arch(13);
  inked(g, fade(g, 130, ['#c7bfaa', '#8d8573'], 'y', 146));
  arch(0);
  inked(g, glow(g, GATE, foot, 130, ['#fffbe0', '#ffe39a', '#f2b04e']));
  for (const side of [-1, 1]) {
    // An open door leaf, seen almost from its edge: 15 pixels wide, and mirrored by `side`.
    polygon(
      g,
      [GATE + side * half, 186],
      [GATE + side * (half - 15), 180],
      [GATE + side * (half - 15), foot + 4],
      [GATE + side * half, foot],
    );
    inked(g, fade(g, 90, ['#a8342a', '#6a1812'], 'y', 180), 2);
    lantern(g, GATE + side * (half + 27), 190);
  }
  // The light falls into the yard.
  polygon(g, [GATE - half, foot], [GATE + half, foot], [GATE + half + 14, foot + 70], [GATE - half - 14, foot + 70]);
  g.fillStyle = fade(g, 70, ['#ffd978cc', '#ffd97800'], 'y', foot);
  g.fill();
  rounded(g, GATE - 45, 129, 90, 32, 4);
  inked(g, fade(g, 32, ['#8f211a', '#5a120e'], 'y', 129));
  write(g, '出口', GATE, 145, 25, { edge: '#3a0a08', edgeWidth: 3 });
  // On tall phones the gate has its tower.
  g.beginPath();
  g.moveTo(GATE - 92, 124);
  g.quadraticCurveTo(GATE - 62, 116, GATE - 44, 82);
  g.lineTo(GATE + 44, 82);
  g.quadraticCurveTo(GATE + 62, 116, GATE + 92, 124);
  g.quadraticCurveTo(GATE, 132, GATE - 92, 124);
  inked(g, fade(g, 46, ['#6f8a8a', '#3b5052'], 'y', 80));
}

function lantern(g: Pen, x: number, y: number) {
  g.beginPath();
  // One line from top to bottom; the body painted over its middle leaves 11 pixels of cord above
  // and 13 of tassel below.
  g.moveTo(x, y - 24);
  g.lineTo(x, y + 26);
  g.strokeStyle = LINE;
  g.lineWidth = 2;
  g.stroke();
  g.beginPath();
  g.ellipse(x, y, 10, 13, 0, 0, Math.PI * 2);
  inked(g, glow(g, x, y, 14, ['#ffd87a', '#e2502c', '#b3281c']), 2);
}

/** The path on which the figure arrives, and the dark ground below the direction pad. */
function way(g: Pen, w: number, h: number) {
  // The ground under the flagstones also ends 4 below the yard, so the two meet without a gap.
  const top = BOTTOM + 4;
  g.fillStyle = fade(g, h - top, ['#c3b684', '#a3976c', '#6d6549', '#3a3428', '#241e18'], 'y', top);
  g.fillRect(0, top, w, h - top);
  polygon(g, [GATE - 52, top - 4], [GATE + 52, top - 4], [GATE + 66, top + 150], [GATE - 66, top + 150]);
  g.fillStyle = fade(g, 154, ['#eee0bd', '#e3d2a8', '#e3d2a800'], 'y', top - 4);
  g.fill();
  const roll = dice('grass');
  for (let i = 0; i < 46; i++) {
    const x = roll() * w;
    const y = top + 26 + roll() * 90;
    // The path is at most 66 wide on either side of its middle and blades lean by 5, so 76 keeps
    // it free. Tufts that fall there are dropped, not moved: fewer than 46 may appear.
    if (Math.abs(x - GATE) < 76) continue;
    for (const lean of [-5, 0, 5]) {
      g.beginPath();
      g.moveTo(x, y);
      g.quadraticCurveTo(x, y - 8, x + lean, y - 13 - roll() * 5);
      g.strokeStyle = '#3d473acc';
      g.lineWidth = 2;
      g.stroke();
    }
  }
  // The low wall is left open for 112 pixels around the gate's axis, about one cell, where the
  // path meets the middle column.
  for (const [from, to] of [
    [YARD.x - 24, GATE - 56],
    [GATE + 56, RIGHT + 24],
  ] as const) {
    g.beginPath();
    g.rect(from, top - 4, to - from, 17);
    inked(g, fade(g, 17, ['#b3ac9a', '#7b7465'], 'y', top - 4), 2.5);
  }
}

/** An unrolled scroll, to be written on. */
function paper(g: Pen, w: number, h: number) {
  g.beginPath();
  g.rect(16, 14, w - 32, h - 28);
  inked(g, fade(g, h, ['#f7ecd0', '#efe0ba', '#e6d3a6']));
  g.strokeStyle = clear(CINNABAR, 0.7);
  g.lineWidth = 2;
  g.strokeRect(28, 34, w - 56, h - 68);
  // The rods come after the sheet and cover its cut ends: the sheet starts at 14, the upper rod
  // reaches from 2 to 24.
  for (const y of [2, h - 24]) {
    rounded(g, 2, y, w - 4, 22, 9);
    inked(g, fade(g, 22, ['#a8342a', '#7a1c16', '#4a0f0c'], 'y', y), 2.5);
    for (const x of [2, w - 20]) {
      rounded(g, x, y, 18, 22, 8);
      inked(g, fade(g, 22, [GOLD_LIGHT, GOLD, '#7a5522'], 'y', y), 2);
    }
  }
}

/**
 * (x, y) is the middle of the scaled picture. A crate of 98 by 100 at 0.78 is 76.4 by 78, so at x
 * = 108 it starts at 69.8. The picture still gets its full size and may move the pen as it likes:
 * `restore` undoes that.
 */
function drawn(g: Pen, what: Draw, x: number, y: number, w: number, h: number, scale: number) {
  g.save();
  g.translate(x - (w * scale) / 2, y - (h * scale) / 2);
  g.scale(scale, scale);
  what(g, w, h);
  g.restore();
}

export const rules: Draw = (g, w, h) => {
  paper(g, w, h);
  write(g, '推箱出城', w / 2, 82, 54, { fill: LINE });
  stroke(
    g,
    [
      [w / 2 - 120, 120],
      [w / 2 + 120, 118],
    ],
    6,
    CINNABAR,
  );
  const lines: readonly (readonly [string, (y: number) => void])[] = [
    ['木箱一次推一个', (y) => drawn(g, crate, 108, y, 98, 100, 0.78)],
    ['火箱推不动，要绕开', (y) => drawn(g, fireCrate, 108, y, 98, 100, 0.78)],
    ['按一下转身，再按迈步', (y) => drawn(g, hero(1, 'run', 0.2), 108, y - 4, 104, 112, 0.84)],
  ];
  lines.forEach(([text, draw], i) => {
    // The rows stand at 184, 280 and 376. Picture and text share this height, and the text may use
    // the width up to 40 pixels from the right edge.
    const y = 184 + i * 96;
    draw(y);
    write(g, text, 170, y, 32, { font: 'Song', fill: LINE, align: 'left', within: w - 210 });
  });
  write(g, '走进城门就过关，点击开始', w / 2, h - 66, 28, { font: 'Song', fill: CINNABAR });
};

/** The background when a level is passed. After the last level a scroll covers its "下一关". */
export const passed: Draw = (g, w, h) => {
  landscape('passed')(g, w, h);
  write(g, '过关', w / 2 - 20, 345, 190, { fill: LINE, edge: '#f3e8cdcc', edgeWidth: 14 });
  // A square of 58 whose middle is (w / 2 + 187, 413), where the character is written; move both
  // together.
  rounded(g, w / 2 + 158, 384, 58, 58, 6);
  g.fillStyle = CINNABAR;
  g.fill();
  write(g, '胜', w / 2 + 187, 413, 46, { fill: '#fbeedd' });
  write(g, '下一关', 230, 842, 60, { fill: '#fbf0d4', edge: LINE, edgeWidth: 9 });
};

export const allPassed: Draw = (g, w, h) => {
  paper(g, w, h);
  write(g, '五关全破', w / 2, h * 0.36, 84, { fill: LINE });
  write(g, '主公神机妙算，城门已开', w / 2, h * 0.6, 30, { font: 'Song', fill: LINE });
  write(g, '点击进入游戏', w / 2, h * 0.77, 30, { font: 'Song', fill: CINNABAR });
};

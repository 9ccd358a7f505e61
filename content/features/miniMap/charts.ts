// The painted maps: of an area, and of the world. Both follow the land's own rows.
import { type Draw, dice, type Pen } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK } from '../../brush/colours';
import { clear, cloud, fade, glow, goldRim, line, polygon, rounded, write } from '../../brush/shapes';
import { massif } from '../../city/ground/heights';
import { sized, type Thing } from '../../city/kit/iso';
import { TILES } from '../../city/kit/roof';
import { tree } from '../warmap/art/stage';
import { walledTown } from '../warmap/art/towns';
import { AREAS, CAPITAL_AREA, lotOf, MAP_SIDE, TOWNS } from '../warmap/land';

type Point = readonly [x: number, y: number];
type Standing = readonly [x: number, y: number, thing: Thing];

const TABLE = '#1f1814';
const WATER = ['#4d7f80', '#8ec0b2'];

/** Draws the things from back to front. */
function stand(g: Pen, things: readonly Standing[]): void {
  // Sorts a copy, since the list is readonly and sorting would change the caller's. A larger y is
  // nearer to the viewer. Each thing draws round its own origin, which the restore then puts back.
  for (const [x, y, thing] of [...things].sort((a, b) => a[1] - b[1])) {
    g.save();
    g.translate(x, y);
    thing(g);
    g.restore();
  }
}

function washes(g: Pen, w: number, h: number, colours: readonly string[], seed: string): void {
  const roll = dice(seed);
  for (let n = 0; n < 120; n++) {
    // The places and radii are shares of the size, from 4 to 13 percent of the longer side. So the
    // same seed gives the same pattern on a chart of the same proportions, only scaled.
    const [x, y, r] = [roll() * w, roll() * h, (0.04 + roll() * 0.09) * Math.max(w, h)];
    const colour = colours[n % colours.length];
    g.fillStyle = glow(g, x, y, r, [clear(colour, 0.4), clear(colour, 0)]);
    g.fillRect(x - r, y - r, 2 * r, 2 * r);
  }
}

function dashed(g: Pen, colour: string, width: number, ...points: readonly Point[]): void {
  // Dashes and gaps grow with the width: 4.8 and 3.6 for a line of 1.2. The pattern is cleared
  // afterwards, or later outlines would be dashed too.
  g.setLineDash([4 * width, 3 * width]);
  line(g, colour, width, ...points);
  g.setLineDash([]);
}

/** Land as a diamond on the table. `paint` gets a function for places, whose arguments are shares of the two sides. */
const diamondChart =
  (paint: (g: Pen, at: (u: number, v: number) => Point) => void, isFramed: boolean): Draw =>
  (g, w, h) => {
    // A function, because the path is needed twice, for the clip and for the rim, and painting in
    // between replaces it.
    const outline = () => polygon(g, [w / 2, 2], [w - 2, h / 2], [w / 2, h - 2], [2, h / 2]);
    g.lineJoin = 'round';
    g.fillStyle = TABLE;
    g.fillRect(0, 0, w, h);
    g.save();
    outline();
    g.clip();
    g.fillStyle = '#a9bd84';
    g.fillRect(0, 0, w, h);
    washes(g, w, h, ['#86a672', '#c9cb92', '#9ab88a', '#cdbf8c'], 'area');
    // The point 0, 0 is the top corner, 1, 0 the right one, 1, 1 the bottom and 0, 1 the left.
    // Equal shares therefore lie on the vertical through the middle.
    paint(g, (u, v) => [(w * (1 + u - v)) / 2, (h * (u + v)) / 2]);
    // Ends the clip, so that the rim is drawn at full width. It also undoes the transparency that
    // `areaChart` sets and doesn't reset itself.
    g.restore();
    outline();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = isFramed ? 2 : 4;
    g.stroke();
    if (isFramed) g.strokeRect(1, 1, w - 2, h - 2);
  };

/** All areas have their cities at the same places, so that one picture serves for each. */
export const areaChart = (scale: number): Draw =>
  diamondChart((g, at) => {
    // The first area stands for all, measured from the map's origin; its last column is inclusive,
    // hence the 1. The first matching town in the list becomes the hub of the roads, so the order
    // of TOWNS matters. The added 0.5 aims at the middle of a tile.
    const side = AREAS[0].x2 + 1;
    const [chief, ...passes] = TOWNS.filter((town) => town.mini_map_seq && town.x < side && town.y < side).map(
      ({ x, y }) => at((x + 0.5) / side, (y + 0.5) / side),
    );
    for (const pass of passes) {
      line(g, '#e6d8a8aa', 2 + 4 * scale, chief, pass);
      dashed(g, '#8a6a3c', 1.2, chief, pass);
    }
    const roll = dice('area scenery');
    const scenery: Standing[] = [];
    // 2400 tries on the large map and 1260 at scale 0.4. With the same seed the small map repeats
    // the first places of the large one.
    for (let n = 0; n < 500 + 1900 * scale; n++) {
      const [u, v] = [roll(), roll()];
      const [x, y] = at(u, v);
      // A smooth wavy field, so that scenery comes in groups. Values below -0.62 are woods, those
      // above 0.62 mountains, and what lies between stays open.
      const wild = Math.sin(u * 17 + 1) * Math.sin(v * 14) + Math.sin((u - v) * 23) / 2;
      // Distance from the nearer of the two diagonals. With u = 0.5 and v = 0.45 it is 0.05, so
      // the place is skipped and the strip stays clear.
      const offRoad = Math.min(Math.abs(u - v), Math.abs(u + v - 1));
      if (offRoad < 0.11 || Math.abs(wild) < 0.62) continue;
      // Most numbers give a pine, multiples of 3 an elm and multiples of 21 a peach.
      if (wild < 0) scenery.push([x, y, tree(n % 3 ? 'pine' : n % 7 ? 'elm' : 'peach', 0.2 * scale, n)]);
      else if (n % 7 === 0) scenery.push([x, y, sized(0.1 * scale, massif(n))]);
    }
    // On the small map the scenery is pale, or the points on it would be hard to see.
    g.globalAlpha = scale;
    stand(g, scenery);
  }, scale < 1);

export const wholeChart = diamondChart((g, at) => {
  for (const { x1, y1, x2, y2 } of AREAS) {
    // The far ends are inclusive, so 1 is added to make an area touch the next.
    const [left, top, right, bottom] = [x1, y1, x2 + 1, y2 + 1].map((n) => n / MAP_SIDE);
    // Draws two sides of each area. Drawing all four would lay the dashes of neighbours over each
    // other and fill their gaps.
    dashed(g, '#6a4a28aa', 1.2, at(left, bottom), at(right, bottom), at(right, top));
  }
}, true);

/** The hall of a council of war, around the table that the area's map lies on. */
export const backdrop: Draw = (g, w, h) => {
  // The repeated colour keeps the middle even, so the brown shows only near the top and bottom.
  g.fillStyle = fade(g, h, ['#3a2a20', ...Array(8).fill(TABLE), '#3a2a20']);
  g.fillRect(0, 0, w, h);
  for (let row = 0; row < 6; row++) {
    // Odd rows are shifted by half of the distance of 128. The opacity falls from 0.1 to 0.025 at
    // the sixth row; an eighth row would make it negative.
    for (let x = (row % 2) * 64 - 40; x < w; x += 128)
      cloud(g, x, h - 40 - row * 50, 56, clear(GOLD, 0.1 - row * 0.015));
  }
};

/**
 * Half the size of a region. Borders fit only where the centres are exactly 120 apart sideways or
 * 150 up and down.
 */
const [HALF_W, HALF_H] = [60, 75];
const REGION_COLOURS = ['#d9c88e', '#8fb4d4', '#dc9a80', '#9cc48a'];

/** Neighbours share their border, since its bends depend on the place alone. */
function regionOf(x: number, y: number): Point[] {
  const corners = [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ];
  // Walks round the rectangle with 15 points for a side. The corner at a side's end is left to the
  // next side, so no point comes twice. The bends are added to the straight place, whichever
  // region it is computed for.
  return corners.flatMap(([u, v], i) => {
    const [toU, toV] = corners[(i + 1) % 4];
    return Array.from({ length: 15 }, (_, step): Point => {
      const px = x + HALF_W * (u + ((toU - u) * step) / 15);
      const py = y + HALF_H * (v + ((toV - v) * step) / 15);
      return [
        px + 7 * Math.sin(py / 31 + px) + 3 * Math.sin(py / 11),
        py + 9 * Math.sin(px / 37 + py / 50) + 3 * Math.sin(px / 9),
      ];
    });
  });
}

function river(g: Pen, w: number, y: number, phase: number): void {
  const course = Array.from(
    { length: 81 },
    (_, n): Point => [(n * w) / 80, y + 14 * Math.sin(n / 7 + phase) + 5 * Math.sin(n / 2.6)],
  );
  // The lighter line on top leaves 1.5 of the dark one on either side as banks.
  line(g, WATER[0], 9, ...course);
  line(g, WATER[1], 6, ...course);
}

function sea(g: Pen, w: number, h: number, shore: number): void {
  // The 41 points include both edges of the picture. The coast then runs on through the two lower
  // corners to enclose the water.
  const coast = Array.from(
    { length: 41 },
    (_, n): Point => [(n * w) / 40, shore + 16 * Math.sin(n / 3) + 7 * Math.sin(n * 1.1)],
  );
  polygon(g, ...coast, [w, h], [0, h]);
  g.fillStyle = fade(g, h - shore, [WATER[1], WATER[0]], 'y', shore);
  g.fill();
  line(g, '#f4ecd0', 3, ...coast);
  for (let n = 0; n < 40; n++) cloud(g, lotOf(n, 0, 9) * w, shore + 44 + lotOf(n, 1, 9) * (h - shore), 30, '#f4f8e866');
}

function namePlate(g: Pen, name: string, x: number, y: number, isChief: boolean): void {
  rounded(g, x - 42, y - 14, 84, 28, 6);
  g.fillStyle = isChief ? '#7c1c16' : clear(INK, 0.78);
  g.fill();
  g.strokeStyle = isChief ? GOLD : GOLD_DARK;
  g.lineWidth = 1.5;
  g.stroke();
  write(g, name, x, y, 20, { font: 'Song', fill: GOLD_LIGHT });
}

export const worldChart: Draw = (g, w, h) => {
  // Relies on the order of AREAS: the first must lie in the top row and the last in the bottom
  // one.
  const [top, bottom] = [AREAS[0].show_y - HALF_H, AREAS[AREAS.length - 1].show_y + HALF_H];
  g.lineJoin = 'round';
  g.fillStyle = '#d8c99c';
  g.fillRect(0, 0, w, h);
  washes(g, w, h, ['#c4b080', '#e6dab4', '#b4b884'], 'world');
  sea(g, w, h, bottom + 44);
  for (const { id, show_x, show_y, parent_area, belong_country } of AREAS) {
    // An area without a country takes that of its parent. Parents count from 1, so a parent of 0
    // finds nothing and gives camp 0. The paler fill tells such areas from those with a country of
    // their own.
    const camp = belong_country || (AREAS[parent_area - 1]?.belong_country ?? 0);
    polygon(g, ...regionOf(show_x, show_y));
    g.fillStyle = id === CAPITAL_AREA ? '#f0c860cc' : clear(REGION_COLOURS[camp], belong_country ? 0.9 : 0.5);
    g.fill();
    g.strokeStyle = '#6a4a2899';
    g.lineWidth = 1.5;
    g.stroke();
  }
  // Two and four heights of a region below the top.
  river(g, w, top + 4 * HALF_H, 0);
  river(g, w, top + 8 * HALF_H, 2);
  // Mountains fill the space above the regions, from 70 down to a little above `top` - 20.
  stand(
    g,
    Array.from(
      { length: 26 },
      (_, n): Standing => [lotOf(n, 2, 9) * w, 70 + (n * (top - 90)) / 26, sized(0.2, massif(n))],
    ),
  );
  // A second loop, because towns and name plates reach beyond their region and would be covered by
  // one painted later.
  for (const { id, name, type, show_x: x, show_y: y } of AREAS) {
    const tiles = id === CAPITAL_AREA ? TILES.gold : type > 1 ? TILES.red : TILES.slate;
    const town = walledTown({ half: 70, wall: 24, tiles, floors: type, flag: ['#b8902e', ''] });
    // The hill or pine has the smaller y, so it stands behind the town. It changes sides with odd
    // and even ids. Towns grow with their type, from 0.27 for 1 to 0.37 for 3.
    stand(g, [
      [x + (id % 2 ? -38 : 38), y - 32, id % 3 ? sized(0.055, massif(id)) : tree('pine', 0.3, id)],
      [x, y, sized(0.22 + 0.05 * type, town)],
    ]);
    namePlate(g, name, x, y + 40, type > 1);
  }
};

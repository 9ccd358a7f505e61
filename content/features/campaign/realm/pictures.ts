// The map of all regions, painted on silk, and the preview's backdrop.
import { Path2D } from '@napi-rs/canvas';
import { type Draw, dice } from '../../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../../brush/colours';
import { clear, cloud, fade, glow, inkPaper, lacquer, write } from '../../../brush/shapes';
import { group, lines, onLeft, oval, patch, run, spaced, times } from '../../../city/kit/iso';
import { bastion, cottage, gateway, hall, watchtower } from '../../../city/kit/masonry';
import { crag } from '../../../city/kit/plants';
import { banner, haystack, junk, tent } from '../../../city/kit/props';
import { TILES } from '../../../city/kit/roof';
import type { Pictures } from '../../../features';
import { nameOf } from '../../../lookUp';
import { geese, light, peak, put } from '../../fightField/backgrounds/land';
import { rampart } from '../../fightField/backgrounds/wall';
import { type Placed, scatter } from '../landscapes/country';

const SILK = '#e6d5a6';
/** Pixels that short phones cut off at the top and at the bottom. */
const SPARE = 140;
/**
 * Heights count from below the upper spare strip, as in `ROAD`. The rivers run from -20 to 660 and
 * so pass both sides of the 624 wide map, which hides their ends.
 */
const RIVERS = [
  'M-20 420C80 330 150 440 260 385S380 250 470 290S580 260 660 190',
  'M-20 930C90 850 170 940 290 880S420 740 500 800S600 850 660 780',
];
const ROAD = 'M70 860C110 800 150 780 190 730S380 680 430 520S260 400 220 290S330 150 420 120';

const realm: Draw = (g, w, h) => {
  // One run of dice serves the whole map, so an added or dropped throw moves all that is strewn
  // after it.
  const roll = dice('realm');
  const stroke = (path: string, colour: string, width: number) => {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke(new Path2D(path));
  };
  // Each foot becomes three peaks: the tall one first, then two lower ones before it at the left
  // and right. At size 1 they are 112, about 74 and about 83 high.
  const hills = (...feet: (readonly [x: number, y: number, size: number])[]) => {
    for (const [x, y, size] of feet) {
      for (const [dx, dy, share] of [
        [0, -10, 1],
        [-44, 2, 0.66],
        [46, 6, 0.74],
      ]) {
        // The haze has the colour of the silk, so the feet of the hills melt into the sheet.
        peak(
          g,
          x + dx * size,
          y + dy,
          52 * size * share,
          112 * size * share,
          share === 1 ? '#2f7490' : '#3f8c74',
          SILK,
        );
      }
    }
  };

  // From here on y = 0 is the top of the part that every phone shows, and the sheet reaches from
  // -140 to 1136. What must be seen belongs between 0 and 996.
  g.translate(0, SPARE);
  patch(g, 0, -SPARE, w, h, SILK);
  for (let i = 0; i < 1100; i++)
    oval(g, roll() * w, roll() * h - SPARE, 14 + roll() * 50, 5 + roll() * 14, i % 3 ? '#9ab0700c' : '#b8904a10');
  // These hills come before the rivers, which may run across their feet; the second lot comes
  // after and covers the banks.
  hills([330, -60, 0.9], [130, -20, 0.7], [560, -40, 1]);
  hills([60, 130, 1], [200, 100, 0.7], [520, 110, 0.9], [30, 290, 0.8]);
  // Each river is stroked three times, ever narrower: the 40 wide bank shows 5 pixels on either
  // side of the 30 wide water, and a lighter middle goes on top.
  for (const river of RIVERS)
    for (const [colour, width] of [
      ['#b8b484', 40],
      ['#5c98a4', 30],
      ['#8cc0c0', 18],
    ] as const)
      stroke(river, colour, width);
  hills(
    [80, 560, 1.05],
    [580, 430, 0.75],
    [540, 700, 1],
    [230, 540, 0.6],
    [400, 960, 0.8],
    [560, 990, 1],
    [90, 1090, 1],
    [320, 1110, 0.8],
  );
  // Round caps add half the line's width to both ends of a dash, so dashes of 3 with gaps of 11
  // appear as 8 and 6. The pattern is cleared afterwards, or later strokes would be dashed too.
  g.setLineDash([3, 11]);
  g.lineCap = 'round';
  stroke(ROAD, '#9a3420', 5);
  g.setLineDash([]);
  // Six plants of one kind within 35 pixels to either side of `x` and up to 34 below `y`.
  const grove = (x: number, y: number, kind: Placed[0]) =>
    times(6, (): Placed => [kind, x + roll() * 70 - 35, y + roll() * 34, 0.3 + roll() * 0.12]);
  // biome-ignore format: a table
  scatter(g, [
    ...grove(50, 720, 'peach'), ...grove(360, 730, 'elm'), ...grove(570, 560, 'maple'), ...grove(400, 200, 'pine'), ...grove(120, 950, 'willow'), ...grove(480, 1070, 'maple'), ...grove(420, 10, 'pine'), ...grove(60, 610, 'pine'),
    [junk(true), 110, 388, 0.4], [junk(true), 540, 282, 0.36], [junk(true), 320, 868, 0.42], [cottage(30, 20), 60, 850, 0.45], [watchtower(60, TILES.ink), 424, 126, 0.5],
  ]);
  geese(g, 300, 60, '#4a4030aa');
  // The origin lies `SPARE` below the sheet's top, so the true middle is 1276 / 2 - 140 = 498.
  const middle = h / 2 - SPARE;
  // Darkens the rim of the sheet. The brown is the same throughout and only its alpha rises, so
  // the middle keeps its colours.
  patch(g, 0, -SPARE, w, h, glow(g, w / 2, middle, h * 0.6, ['#5a381400', '#5a381400', '#5a381418', '#5a381480']));
};

const keep = (tiles: string) =>
  group(bastion(44, 30, 40, hall({ a: 26, b: 16, h: 26, tiles })), onLeft(30, gateway(10, 26)));

// biome-ignore format: a line for each region
const SEATS: readonly (readonly Placed[])[] = [
  [['peach', 56, 128, 0.62], [keep(TILES.moss), 130, 132, 0.85], [cottage(24, 16, TILES.thatch), 206, 152, 0.7], [tent(30, '#e2b62c'), 56, 160, 0.65], [haystack, 176, 170, 0.6]],
  [[crag(40, 84, '#a8846a'), 48, 136, 0.85], [crag(40, 70, '#a8846a'), 216, 140, 0.8], [rampart(86, 26, '#c0a484'), 130, 141, 1], [keep(TILES.gold), 130, 142, 0.9], ['maple', 44, 168, 0.55], ['ginkgo', 218, 170, 0.5]],
  [[watchtower(64, TILES.ink), 56, 136, 0.7], [keep(TILES.blue), 130, 132, 0.9], [tent(32, '#2f66b8'), 206, 156, 0.7], [tent(28, '#2f66b8'), 52, 164, 0.62]],
];

/**
 * The id picks the scenery by remainder: 0 gives the first row, and 3 the first again.
 */
const seat =
  (id: number, name: string): Draw =>
  (g, w) => {
    oval(g, w / 2, 150, 116, 38, '#7a8a4a40');
    scatter(g, SEATS[id % SEATS.length]);
    // Moves the origin to the corner of the name plate, since `lacquer` draws from there; with a
    // width of 260 that is x = 54. It isn't undone, so the plate has to come last.
    g.translate(w / 2 - 76, 168);
    lacquer(g, 152, 38, TONES.red, 9);
    write(g, name, 76, 19, 25, { edge: INK, within: 132 });
  };

const clouds: Draw = (g, w, h) => {
  const roll = dice('clouds');
  // The difference of two throws is most often near 0, so the puffs crowd in the middle and thin
  // out towards the rim. The farthest reach 115 + 55 = 170 to the side, just the half width, so
  // the picture's edge cuts none off.
  for (let i = 0; i < 70; i++)
    light(g, w / 2 + (roll() - roll()) * 115, h / 2 + (roll() - roll()) * 55, 55, '#fffaf0', 0.75);
  for (const [x, y, size] of [
    [84, 96, 56],
    [190, 82, 48],
    [136, 152, 64],
  ])
    cloud(g, x, y, size, '#a8987890');
};

const here: Draw = (g, w, h) => {
  // Squashes round light into an oval that fills the frame: at 280 by 190 the centre y of 140
  // lands on 95.
  g.scale(1, h / w);
  light(g, w / 2, w / 2, w / 2, '#fff0a0', 1);
  light(g, w / 2, w / 2, w / 2, '#ffd040', 0.9);
};

const flag =
  (colour: string, sign: string): Draw =>
  (g, _, h) =>
    put(g, 10, h - 8, 1.05, banner(colour, sign));

/** A red evening over an army's spears, which sinks into the window's paper. */
const preview: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 0 });
  g.save();
  g.beginPath();
  // Keeps the evening inside the paper's border of 8 pixels and above 440. Hills and banners reach
  // past these bounds, so the clip has to stay until the restore.
  g.rect(8, 8, w - 16, 432);
  g.clip();
  patch(g, 0, 0, w, 440, fade(g, 440, ['#2a1220', '#7c2620', '#d8743a', '#f4c070']));
  light(g, 170, 200, 260, '#ffe0a0', 0.7);
  for (const [x, half, high] of [
    [60, 170, 170],
    [330, 160, 130],
    [540, 170, 200],
  ])
    peak(g, x, 430, half, high, '#5c2428', '#c8683c');
  for (const x of spaced(330, w, 64)) put(g, x, 430, 1.3, banner('#8f211a'));
  // Sines of x stand in for dice here: the tips vary between 370 and 398, and the spears lean up
  // to 6 pixels to either side.
  lines(
    g,
    spaced(0, w, 9).map((x) => run(x, 440, x + Math.sin(x) * 6, 384 + Math.sin(x * 7) * 14)),
    '#24100e',
    1.6,
  );
  // Fades to ink at 440, so the spears and poles sink into the dark before the gold line closes
  // the scene.
  patch(g, 0, 380, w, 60, fade(g, 60, [clear(INK, 0), INK], 'y', 380));
  g.restore();
  lines(g, [run(8, 440, w - 8, 440)], fade(g, w, [GOLD, GOLD_LIGHT, GOLD], 'x'), 2);
};

// biome-ignore format: by nation
const FLAGS = [['#b8342a', '汉'], ['#2f66b8', '魏'], ['#2f9a52', '蜀'], ['#b8342a', '吴'], ['#c8962c', '群']];

/**
 * A flag's place in `FLAGS` becomes the number in its frame's name, 0 to 4, so that list must keep
 * its order.
 */
export default {
  frames: {
    cityBattle: {
      cityBattle_clouds: [340, 230, clouds],
      cityBattle_here: [280, 190, here],
      cityBattle_flagDisAble: [64, 104, flag('#6a655e', '敌')],
      ...Object.fromEntries(
        FLAGS.map(([colour, sign], camp) => [`cityBattle_flag${camp}`, [64, 104, flag(colour, sign)] as const]),
      ),
    },
  },
  addresses: [
    [/map\/cityMap\/realm$/, () => [624, 996 + 2 * SPARE, realm]],
    [/image\/map\/title\/(\d+)$/, ([, id]) => [260, 210, seat(Number(id), nameOf('cityRegion', id) ?? '')]],
    [/image\/fight\/previewBg$/, () => [600, 799, preview]],
  ],
} satisfies Pictures;

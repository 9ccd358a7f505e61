/*
 * Paints the campaign's three landscapes and picks one by the number in a map address. Each
 * painter works from back to front: sky, light and ranges, then the ground with its road, the
 * settlements, the plants nearest the viewer, and last the shaded ends. That order must hold,
 * since `scatter` sorts only the things of a single call and whatever is drawn later covers what
 * is there. The painters share the parts from `country` and differ in colours, places and a few
 * additions of their own.
 */
import type { Draw } from '../../../brush/canvas';
import { group, oval, run, spaced, up } from '../../../city/kit/iso';
import { cottage, pagoda, palisade, pavilion, terrace, watchtower } from '../../../city/kit/masonry';
import { crag } from '../../../city/kit/plants';
import {
  banner,
  beast,
  brazier,
  cart,
  crates,
  drum,
  haystack,
  junk,
  sacks,
  stall,
  stoneLamp,
  tent,
  weaponRack,
  well,
} from '../../../city/kit/props';
import { TILES } from '../../../city/kit/roof';
import type { Pictures } from '../../../features';
import { geese, light, put } from '../../fightField/backgrounds/land';
import { gateTower, rampart } from '../../fightField/backgrounds/wall';
import { ground, H, HORIZON, type Placed, range, river, scatter, shadeEnds, sky, strewn, W } from './country';

const [YELLOW, RED, BLUE] = ['#e2b62c', '#b8342a', '#2f66b8'];
const fence = palisade(run(-34, 34, 34, -34));
/**
 * The pagoda is raised by the same 10 that the terrace is given, so it stands on top; a change to
 * one needs the other.
 */
const shrine = (tiles: string) => group(terrace(44, 44, 10), up(10, pagoda(30, 5, tiles)));

/** Villages in spring, with the rebels' yellow flags among them. */
const villages: Draw = (g) => {
  sky(g, ['#4f93c0', '#8cc3d8', '#d8ecdf', '#f8f0d0'], '#ffffff');
  light(g, 470, 400, 320, '#fff6d0', 0.75);
  // The paler and higher range comes first and stands 14 pixels further up, so the second one
  // covers its foot and looks nearer.
  range(g, HORIZON - 14, 290, 170, '#7ba7c0', '#dfeee0');
  range(g, HORIZON, 170, 125, '#3c8684', '#cfe4c6');
  geese(g, 250, 420, '#3a5560aa');
  geese(g, 1010, 380, '#3a5560aa');
  // This row of trees is drawn before the ground, whose edge then hides feet that reach below it.
  scatter(g, strewn(['camphor', 'elm', 'pine'], 46, HORIZON - 4, HORIZON + 4, 0.36));
  ground(g, HORIZON, {
    far: '#b6ca7e',
    near: '#74a052',
    road: '#d8c290',
    tuft: '#4f7a3c',
    specks: ['#fff6e0', '#f6c4d0', '#f6dc6a'],
  });
  // biome-ignore format: a line for each place
  scatter(g, [
    ['willow', 30, 632, 1.05], [cottage(30, 20, TILES.thatch), 128, 610, 0.85], ['peach', 190, 592, 0.75], [cottage(36, 22), 250, 618, 0.9],
    [haystack, 76, 636, 0.9], [well, 184, 640, 0.85], ['peach', 330, 636, 1], [stall(RED, '#f0a03c'), 386, 632, 0.85], [banner(YELLOW), 424, 640, 1],
    ['bamboo', 470, 600, 0.8], [shrine(TILES.slate), 540, 596, 0.62], ['plum', 596, 628, 0.9], [stoneLamp, 492, 642, 0.9], ['rocks', 640, 640, 0.9],
    [beast('#8a6446'), 700, 620, 0.9], [beast('#d8cbb0'), 742, 606, 0.75], ['elm', 790, 624, 1.1],
    [tent(36, YELLOW), 880, 610, 0.85], [tent(44, YELLOW), 980, 606, 0.95], [watchtower(70, TILES.thatch), 1070, 620, 0.85],
    [fence, 900, 642, 0.8], [fence, 1030, 642, 0.8], [banner(YELLOW), 836, 642, 1.1], [banner(YELLOW), 1100, 644, 1.1], [drum, 966, 642, 0.9],
    ['peach', 1170, 610, 0.9], [pavilion(22, TILES.jade), 1246, 622, 0.9], ['willow', 1330, 634, 1.1], ['azalea', 1200, 644, 0.7],
  ]);
  // Three bands, each lower and larger than the one before (1.4, 1.8, 2.3), give depth to the
  // foreground. Their top heights differ, so each band has dice of its own.
  scatter(g, [
    ...strewn(['azalea', 'rocks', 'bush', 'reeds'], 15, 1140, 1190, 1.4),
    ...strewn(['bush', 'azalea'], 12, 1230, 1300, 1.8),
    ...strewn(['peach', 'elm'], 5, 1390, 1420, 2.3),
  ]);
  // Last, so that the shade lies over the plants too.
  shadeEnds(g, '#12261c');
};

/** The wall before the capital, in an autumn evening. */
const passes: Draw = (g) => {
  sky(g, ['#4c4478', '#b86878', '#f2a066', '#ffe0a0'], '#ffd8b0');
  light(g, 270, 420, 330, '#fff0b8', 0.85);
  // The sun's disc has the same centre as the light before it; move both together.
  oval(g, 270, 420, 38, 38, '#fff4d0');
  range(g, HORIZON - 12, 210, 190, '#a8708a', '#f4bc90');
  range(g, HORIZON, 150, 150, '#8a4a3c', '#dca478');
  geese(g, 420, 410, '#5a3040aa');
  geese(g, 1150, 390, '#5a3040aa');
  // Here the ground comes before the trees, as they stand a little below the horizon and would
  // otherwise be painted over.
  ground(g, HORIZON, {
    far: '#d6ac6c',
    near: '#a07c40',
    road: '#dcbc8e',
    tuft: '#86642c',
    specks: ['#d8582c', '#f0a03c', '#a83424'],
  });
  // The flags at 564 are sorted before the trees, and all of them come before the wall, so they
  // seem to stand behind it.
  scatter(g, [
    ...strewn(['maple', 'ginkgo', 'pine'], 34, HORIZON + 2, HORIZON + 10, 0.5),
    ...spaced(190, 700, 100).map((x): Placed => [banner(RED), x, 564, 0.62]),
  ]);
  // Wall and gate share their x. The gate is put second and 6 pixels lower, so it covers the
  // middle of the wall.
  put(g, 430, 604, 1, rampart(300, 42, '#c0a484'));
  put(g, 430, 610, 0.95, gateTower('', '#c8ac88', TILES.ink, '#ffc868'));
  // biome-ignore format: a line for each place
  scatter(g, [
    [crag(56, 110, '#a8846a'), 112, 616, 1], ['pine', 60, 628, 1], ['maple', 170, 638, 0.95], [watchtower(78, TILES.ink), 256, 624, 0.8],
    [brazier, 380, 638, 1], [brazier, 480, 638, 1], [weaponRack, 550, 636, 0.9], ['ginkgo', 630, 638, 1.05], [crag(60, 124, '#a8846a'), 742, 618, 1],
    ['maple', 810, 636, 1.1], [tent(38, BLUE), 910, 612, 0.85], [tent(48, RED), 1020, 608, 1], [tent(38, BLUE), 1130, 614, 0.85],
    [fence, 920, 644, 0.8], [fence, 1120, 644, 0.8], [drum, 976, 642, 0.95], [brazier, 1060, 644, 0.95], [banner(BLUE), 860, 644, 1.1], [banner(BLUE), 1180, 644, 1.1],
    [shrine(TILES.red), 1270, 596, 0.55], ['ginkgo', 1336, 636, 1.1], ['rocks', 1240, 644, 0.9],
  ]);
  // These are the x of the three braziers placed above; a brazier that moves must take its light
  // along.
  for (const x of [380, 480, 1060]) light(g, x, 620, 64, '#ffb050', 0.5);
  scatter(g, [
    ...strewn(['reeds', 'rocks', 'reeds'], 17, 1140, 1190, 1.5),
    ...strewn(['rocks', 'reeds'], 10, 1230, 1300, 1.9),
    ...strewn(['maple', 'ginkgo'], 5, 1390, 1420, 2.3),
  ]);
  shadeEnds(g, '#2e1420');
};

/** Camps and granaries on the great river's bank, under the moon. */
const riverCamps: Draw = (g) => {
  // The far bank, at 514. The river runs from here down to 604.
  const shore = HORIZON - 56;
  sky(g, ['#141c3c', '#263a68', '#4f6f9c', '#9db8c8'], '#b9c8e4');
  // Stars: `strewn` serves only for its even spread. The kind is dropped, and the size, from 0.88
  // to 1.32, is used as the size of the dot.
  for (const [, x, y, size] of strewn(['rocks'], 150, 20, 470, 1.1)) oval(g, x, y, size, size, '#ffffffaa');
  light(g, 400, 440, 240, '#e4eeff', 0.6);
  oval(g, 400, 440, 30, 30, '#f8f6e4');
  range(g, shore + 2, 130, 200, '#34507c', '#7f9cb8');
  river(g, shore, 90, ['#a4bccc', '#587c9c', '#34587c']);
  // Remainders of three put the boats in three rows: at 22, 36 and 50 below the shore with sizes
  // 0.42, 0.56 and 0.7, so the lower ones look nearer.
  scatter(
    g,
    [150, 330, 520, 800, 1010, 1260].map(
      (x, i): Placed => [junk(true), x, shore + 22 + (i % 3) * 14, 0.42 + (i % 3) * 0.14],
    ),
  );
  // The ground starts at 590, above the river's end at 604, so its wavy edge leaves no gap between
  // them.
  ground(g, HORIZON + 20, {
    far: '#6c8c78',
    near: '#3e6252',
    road: '#9a988c',
    tuft: '#2c4c40',
    specks: ['#d8f0c0', '#a8c8e0'],
  });
  // One list for the braziers and for their light further down, which keeps the two together.
  const fires = [140, 350, 640, 930, 1200];
  // biome-ignore format: a line for each place
  scatter(g, [
    ...strewn(['reeds'], 30, 594, 600, 0.6), ...fires.map((x): Placed => [brazier, x, 646, 1]),
    ['willow', 20, 640, 1.05], [tent(36, BLUE), 96, 628, 0.8], [tent(46, BLUE), 220, 626, 0.95], [banner(BLUE), 290, 646, 1.1], [drum, 396, 642, 0.9],
    [fence, 470, 644, 0.8], [watchtower(78, TILES.ink), 560, 636, 0.85], ['pine', 700, 638, 1],
    [cottage(30, 22, TILES.thatch), 790, 624, 0.85], [haystack, 856, 636, 1.1], [cart(sacks), 884, 648, 0.85], [crates, 990, 640, 0.9], [sacks, 1034, 646, 0.9],
    [tent(44, YELLOW), 1110, 626, 0.9], [banner(YELLOW), 1166, 646, 1.1], [fence, 1270, 644, 0.8], ['willow', 1360, 640, 1.05],
  ]);
  scatter(g, [
    ...strewn(['reeds', 'rocks', 'bush'], 17, 1140, 1190, 1.5),
    ...strewn(['reeds', 'bush'], 11, 1230, 1300, 1.9),
    ...strewn(['camphor', 'pine'], 5, 1390, 1420, 2.3),
  ]);
  // A thin blue veil darkens all that is painted so far from just above the horizon down. The
  // fires and the small lights come after it and so keep their full glow.
  g.fillStyle = '#18285030';
  g.fillRect(0, HORIZON - 40, W, H);
  for (const x of fires) light(g, x, 632, 120, '#ffb050', 0.55);
  // Thirty specks of light over the foreground, with places borrowed from `strewn` as for the
  // stars.
  for (const [, x, y] of strewn(['bush'], 30, 1060, 1200, 1)) light(g, x, y, 8, '#e8ffa0', 0.9);
  shadeEnds(g, '#0e1430');
};

/**
 * The order counts: the address picks by remainder, and a fourth landscape would change which id
 * gets which.
 */
const LANDSCAPES = [villages, passes, riverCamps];

/**
 * `(id + 2) % 3` lets ids start at 1: 1 gives the villages, 2 the passes, 3 the river camps, and 4
 * the villages again.
 */
export default {
  addresses: [[/map\/cityMap\/(\d+)$/, ([, id]) => [W, H, LANDSCAPES[(Number(id) + 2) % LANDSCAPES.length]]]],
} satisfies Pictures;

/*
 * Paints three battlefields and picks one by the number at the end of the map's address. Each
 * painter works from back to front: sky and light, peaks, ground, the things along the far edge,
 * both sides' standards, then large things near the lower edge, with the vignette last. The order
 * of calls alone decides what covers what. Size and horizon come from the shared land helpers, and
 * the strings given to sky and ground seed their random details, so a field looks the same at each
 * drawing.
 */
import { type Draw, dice, type Pen } from '../../../brush/canvas';
import { fade } from '../../../brush/shapes';
import { lines, oval, patch, run, shape, spaced } from '../../../city/kit/iso';
import { palisade, watchtower } from '../../../city/kit/masonry';
import { crag, type Plant, plant } from '../../../city/kit/plants';
import { banner, brazier, drum, junk, tent, weaponRack } from '../../../city/kit/props';
import { TILES } from '../../../city/kit/roof';
import type { Pictures } from '../../../features';
import { EDGE, geese, ground, H, light, mist, peak, put, sky, vignette, W } from './land';
import { gateTower, rampart } from './wall';

const [BLUE, RED] = ['#2f66b8', '#b8342a'];

/**
 * Later plants cover earlier ones, so the nearer ones belong at the end.
 */
function grow(g: Pen, ...plants: (readonly [kind: Plant, x: number, y: number, size: number])[]) {
  for (const [kind, x, y, size] of plants) put(g, x, y, size, plant(kind, x));
}

/** Each side's colours and drum, at the far edge of the field. */
function standards(g: Pen) {
  for (const [x, colour, sign, flip] of [
    [34, BLUE, '攻', false],
    [W - 62, RED, '守', true],
  ] as const) {
    put(g, x, EDGE + 46, 1.25, banner(colour, sign));
    // Puts both drums on the inner side of their banners: at 82 on the left and, mirrored, at 544
    // on the right.
    put(g, x + (flip ? -34 : 48), EDGE + 42, 1.1, drum, flip);
  }
}

const townInSpring: Draw = (g) => {
  sky(g, ['#5f9fc4', '#9ccbd8', '#e4efdc', '#f6f0d2'], '#ffffff', 'spring');
  light(g, 120, 230, 230, '#fff6d0', 0.8);
  for (const [x, half, h] of [
    [70, 150, 220],
    [290, 170, 180],
    [540, 160, 250],
  ])
    peak(g, x, EDGE - 20, half, h, '#7fa9bd', '#e4efdc');
  // The nearer range stands 20 lower and is darker; painted second, it hides the feet of the pale
  // one.
  for (const [x, half, h] of [
    [-10, 130, 190],
    [160, 110, 135],
    [470, 100, 150],
    [640, 120, 200],
  ])
    peak(g, x, EDGE, half, h, '#3f8686', '#cfe2c4');
  geese(g, 150, 250, '#3a5560aa');
  mist(g, EDGE - 60, 40, '#ffffff', 0.45);
  // Paints over everything below the edge, so the peaks must be there before it and the wall after
  // it.
  ground(
    g,
    { far: '#b4c47c', near: '#7fa455', trodden: '#d3bd8a', tuft: '#4f7a3c', specks: ['#fff6e0', '#f6c4d0', '#f6dc6a'] },
    'spring',
  );
  // These stand behind the wall: their feet, at 444 to 448, fall within its height of 426 to 472
  // and vanish when it is painted.
  grow(
    g,
    ['willow', 130, EDGE - 22, 0.7],
    ['elm', 190, EDGE - 26, 0.6],
    ['peach', 460, EDGE - 26, 0.7],
    ['camphor', 530, EDGE - 22, 0.65],
  );
  // The poles end at 428, just below the wall's top at 426, so the banners seem to be planted
  // behind the battlements.
  for (const x of [80, 205, 425, 550]) put(g, x, EDGE - 42, 0.62, banner(RED));
  // Half the width plus 8 carries the wall past both sides of the picture, so neither end shows.
  put(g, W / 2, EDGE + 2, 1, rampart(W / 2 + 8, 46, '#b9b098'));
  // Comes after the wall and stands 6 lower, and so in front of it.
  put(g, W / 2, EDGE + 8, 1.05, gateTower('雄镇中原', '#c2b9a0', TILES.slate, '#e6cf9c'));
  grow(
    g,
    ['bush', 150, EDGE + 14, 0.6],
    ['azalea', 200, EDGE + 14, 0.55],
    ['bush', 450, EDGE + 14, 0.6],
    ['peach', 4, EDGE + 24, 1.15],
    ['willow', 640, EDGE + 26, 1.2],
  );
  standards(g);
  grow(
    g,
    ['rocks', 590, 1140, 1.5],
    ['azalea', 40, 1160, 1.4],
    ['bush', 200, 1275, 1.6],
    ['rocks', 300, 1300, 1.8],
    ['azalea', 440, 1290, 1.7],
  );
  // Rooted near or below the picture's end at 1386 and more than twice the usual size, these frame
  // the lower corners as the nearest things.
  grow(g, ['peach', 10, 1370, 2.4], ['elm', 650, 1400, 2.5]);
  vignette(g, '#12261c');
};

const redCliffs: Draw = (g) => {
  const roll = dice('river');
  // The water's far line, at 386; 84 pixels of river stay visible above the ground.
  const shore = EDGE - 84;
  sky(g, ['#5a4a7c', '#c4707a', '#f5a868', '#ffe0a0'], '#ffd8b0', 'dusk');
  light(g, 300, shore - 60, 260, '#fff0b8', 0.85);
  oval(g, 300, shore - 60, 34, 34, '#fff4d0');
  for (const [x, half, h] of [
    [120, 170, 120],
    [430, 150, 85],
  ])
    peak(g, x, shore + 2, half, h, '#a8708a', '#f0b48c');
  geese(g, 350, 262, '#5a3040aa');
  // Hides the feet of the far hills, which end 2 below the shore line, and runs on to 496, beneath
  // the later ground.
  patch(g, 0, shore, W, 110, fade(g, 100, ['#f8cf98', '#d8927c', '#6f7c96'], 'y', shore));
  for (let i = 0; i < 260; i++) {
    // Odd strokes are sunlight, even ones dark ripples over the whole width.
    const [y, glitter] = [shore + roll() * 90, i % 2];
    // The difference of two rolls gathers round zero, so the glitter is densest under the sun at
    // 300. Its reach grows from 40 to either side at the shore to 130 at 90 below it.
    const x = glitter ? 300 + (roll() - roll()) * (40 + y - shore) : roll() * W;
    lines(g, [run(x - 4 - roll() * 12, y, x + 6, y)], glitter ? '#fff4d0aa' : '#5a4a6c33', 1.2);
  }
  // These cliffs come after the water with their feet at 436, so they rise out of the river.
  for (const [x, half, h] of [
    [520, 70, 170],
    [620, 100, 270],
    [-10, 95, 220],
  ])
    peak(g, x, shore + 50, half, h, '#8c3a30', '#9c6a68');
  grow(g, ['pine', 520, shore - 94, 0.4], ['pine', 14, shore - 100, 0.5], ['pine', 584, shore - 84, 0.5]);
  // The lower a boat lies, the nearer and larger it is, hence the order from 16 to 58. The two
  // right of 300 are mirrored.
  for (const [x, y, size] of [
    [210, 16, 0.36],
    [385, 20, 0.4],
    [150, 48, 0.62],
    [440, 58, 0.78],
  ])
    put(g, x, shore + y, size, junk(true), x > 300);
  ground(
    g,
    { far: '#dcb47c', near: '#b08a4c', trodden: '#dcbc8c', tuft: '#86642c', specks: ['#d8582c', '#f0a03c', '#a83424'] },
    'autumn',
  );
  // Overlapping ovals in the soil's far colour turn the straight edge of the ground into a wavy
  // bank.
  for (const x of spaced(0, W, 14)) oval(g, x, EDGE + 2 + Math.sin(x / 47) * 3, 24, 7, '#dcb47c');
  grow(
    g,
    ['reeds', 150, EDGE + 10, 0.9],
    ['reeds', 178, EDGE + 12, 0.7],
    ['rocks', 250, EDGE + 10, 0.7],
    ['reeds', 490, EDGE + 12, 0.9],
  );
  grow(g, ['maple', 0, EDGE + 26, 1.25], ['ginkgo', 640, EDGE + 28, 1.2]);
  standards(g);
  grow(g, ['rocks', 40, 1150, 1.6], ['reeds', 610, 1170, 1.8], ['reeds', 220, 1290, 2], ['rocks', 400, 1290, 2]);
  grow(g, ['ginkgo', -10, 1400, 2.4], ['maple', 640, 1390, 2.5]);
  vignette(g, '#2e1420');
};

const passInSnow: Draw = (g) => {
  // Stars and snowflakes draw on the same rolls, stars first; another number of stars would move
  // all the flakes.
  const roll = dice('snow');
  sky(g, ['#141c3c', '#2c3f6c', '#5f7aa4', '#a9bcd4'], '#b9c8e4', 'night');
  for (let i = 0; i < 70; i++) oval(g, roll() * W, roll() * 300, 1, 1, '#ffffffaa');
  light(g, 440, 280, 170, '#e4eeff', 0.6);
  oval(g, 440, 280, 26, 26, '#f8f6e4');
  for (const [x, half, h] of [
    [210, 160, 200],
    [400, 150, 130],
  ])
    peak(g, x, EDGE - 10, half, h, '#c9d8ec', '#6f86ac');
  for (const [x, half, h] of [
    [30, 170, 270],
    [620, 170, 250],
  ])
    peak(g, x, EDGE + 4, half, h, '#eef4fc', '#4f648c');
  ground(
    g,
    { far: '#b4c4dc', near: '#c9d6e8', trodden: '#a8a6ac', tuft: '#6f7688', specks: ['#ffffff', '#eef4ff'] },
    'winter',
  );
  put(g, W / 2, EDGE + 2, 0.9, rampart(220, 50, '#7c8498', '#f4f8ff'));
  put(g, W / 2, EDGE + 6, 0.95, gateTower('天下雄关', '#868ca0', '#dbe6f4', '#ffc868', '#f4f8ff'));
  // The wall is 220 times 0.9 to either side, from 122 to 518. The crags at 112 and 528 come after
  // it and cover its two ends.
  for (const x of [112, 528]) put(g, x, EDGE + 8, 1, crag(46, 84, '#94a2bc'));
  put(g, 492, EDGE + 16, 0.8, watchtower(70, '#dbe6f4'));
  grow(
    g,
    ['pine', 150, EDGE + 16, 0.8],
    ['pine', 70, EDGE + 14, 1],
    ['pine', 600, EDGE + 16, 1.05],
    ['plum', 0, EDGE + 30, 1.1],
  );
  for (const x of [262, 378]) {
    // The glow goes before the brazier, so it lies behind the metal and not over it.
    light(g, x, EDGE, 70, '#ffb050', 0.55);
    put(g, x, EDGE + 20, 1.1, brazier);
  }
  standards(g);
  put(g, 30, 1150, 1.5, palisade(run(-40, 0, 50, 0)));
  put(g, 600, 1170, 1.6, weaponRack);
  put(g, 30, 1300, 1.9, tent(44, BLUE));
  light(g, 300, 1240, 150, '#ffb050', 0.5);
  put(g, 300, 1290, 2, brazier);
  grow(g, ['plum', 630, 1390, 2.4]);
  // Falls in front of the whole scene, so only the vignette may follow.
  for (let i = 0; i < 220; i++) {
    const [x, y, r] = [roll() * W, roll() * H, 0.8 + roll() * 1.6];
    shape(g, run(x - r, y, x, y - r, x + r, y, x, y + r), '#ffffffb0', null);
  }
  vignette(g, '#0e1430');
};

const FIELDS = [townInSpring, redCliffs, passInSnow];

/**
 * Adding 2 and wrapping at three maps id 1 to the first field, 2 to the second, 3 to the third and
 * 4 to the first again, and id 0 gives no negative index. The 2 is the length less one, so it has
 * to change if a field is added.
 */
export default {
  addresses: [[/fight\/fightMap\/(\d+)$/, ([, id]) => [W, H, FIELDS[(Number(id) + 2) % FIELDS.length]]]],
} satisfies Pictures;

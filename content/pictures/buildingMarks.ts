// What the city shows on and over its buildings: plates, bubbles, bars and the menu.
import { type Draw, dice, type Pen, place } from '../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, quality, TONES, type Tone } from '../brush/colours';
import { cloud, disc, fade, glow, goldRim, notched, polygon, rounded, write } from '../brush/shapes';
import type { Effect } from '../effects';
import buildings from '../tables/building';
import * as emblem from './buildingEmblems';
import { chest, flag, MONEY } from './goods';
import * as mark from './marks';
import type { Frames } from './shared';

type Frame = Frames[string];

const { red, jade, gold } = TONES;
const PAPER: Tone = { light: '#fffdf2', base: '#f8e9c0', dark: '#d9b877' };
const GREEN: Tone = { light: '#9be060', base: '#3f9a20', dark: '#17500c' };
const BLUE: Tone = { light: '#6fb4e0', base: '#2a6aa0', dark: '#10345a' };
const ALARM: Tone = { light: '#ff9070', base: '#d0341e', dark: '#6c0f08' };

/** Drawn at twice its size in the layout, since the player can zoom in. */
const fine = (w: number, h: number, draw: Draw): Frame => [
  w * 2,
  h * 2,
  (g) => {
    // The frame is declared at twice the size, but `draw` still gets the plain w and h, so callers
    // measure in layout pixels: a bubble of 65 by 76 makes a frame of 130 by 152.
    g.scale(2, 2);
    draw(g, w, h);
  },
];

/**
 * Here x and y are the middle of the picture, while `place` is given its upper left corner: 43
 * pixels around (32.5, 32) start at (11, 10.5).
 */
const inset = (g: Pen, draw: Draw, x: number, y: number, size: number) =>
  place(g, { w: size, h: size, draw }, x - size / 2, y - size / 2);

/** A lacquered disc in a gold rim. */
function medallion(g: Pen, x: number, y: number, r: number, tone: Tone): void {
  // Each disc covers the middle of the one before, so the order decides what stays visible. With r
  // 31.5 the ink ends at 31.5, the gold at 30.3 and the lacquer at about 27.1.
  disc(g, x, y, r);
  g.fillStyle = INK;
  g.fill();
  disc(g, x, y, r - 1.2);
  g.fillStyle = fade(g, r * 2, [GOLD_LIGHT, GOLD, '#9a6c2a', GOLD], 'y', y - r);
  g.fill();
  disc(g, x, y, r * 0.86);
  g.fillStyle = glow(g, x, y - r * 0.35, r * 1.35, [tone.light, tone.base, tone.dark]);
  g.fill();
  g.strokeStyle = '#3a220e';
  g.lineWidth = 1;
  g.stroke();
}

/**
 * A bubble over a building. It is pale when there is something to fetch or to look at, and coloured for a running job.
 */
const bubble = (thing: Draw, tone = PAPER, size = 43): Frame =>
  fine(65, 76, (g, w, h) => {
    // The tail comes first because the medallion has to cover its root: the disc reaches down to y
    // 63.5, while the tail runs from 57 to its tip at 74.
    polygon(g, [w / 2 - 11, h - 19], [w / 2 + 11, h - 19], [w / 2, h - 2]);
    g.fillStyle = GOLD;
    g.strokeStyle = INK;
    g.lineWidth = 2.4;
    g.lineJoin = 'round';
    g.stroke();
    g.fill();
    medallion(g, w / 2, 32, 31.5, tone);
    inset(g, thing, w / 2, 32, size);
  });

/** A bubble with a word, for what no picture shows as clearly. */
const word = (text: string, tone: Tone): Frame =>
  bubble((g, w, h) => write(g, text, w / 2, h / 2, 25, { font: 'Song', fill: '#ffffff', edge: tone.dark }), tone, 60);

const button = (thing: Draw, caption: string, tone = jade): Frame =>
  fine(80, 90, (g, w, h) => {
    medallion(g, w / 2, 40, 39, tone);
    // The picture sits 4 pixels above the middle of the disc to clear the caption: it fills y 12
    // to 60, and the plate starts at 63.
    inset(g, thing, w / 2, 36, 48);
    notched(g, 10, h - 27, w - 20, 26, 5);
    g.fillStyle = fade(g, 26, ['#3a2c22', INK], 'y', h - 27);
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 1.2;
    g.stroke();
    write(g, caption, w / 2, h - 14, 21, { font: 'Song', fill: '#fff6dc' });
  });

/** The round badge at the head of a bar. */
const badge = (thing: Draw, tone: Tone): Frame =>
  fine(52, 52, (g, w, h) => {
    medallion(g, w / 2, h / 2, w / 2 - 1, tone);
    inset(g, thing, w / 2, h / 2, 34);
  });

const groove: Draw = (g, w, h) => {
  rounded(g, 1, 1, w - 2, h - 2, 9);
  g.fillStyle = '#1c1510ee';
  g.fill();
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2;
  g.stroke();
};

/**
 * Six pixels smaller than the groove of 182 by 34 both ways, so a centred bar leaves a margin of 3
 * all round. The base colour stands twice in the fade to keep the middle even.
 */
const filling = (tone: Tone): Frame => [
  176,
  28,
  (g, w, h) => {
    rounded(g, 0, 0, w, h, 7);
    g.fillStyle = fade(g, h, [tone.light, tone.base, tone.base, tone.dark]);
    g.fill();
  },
];

/**
 * The points and the red diamonds lie within 16 pixels of either end (the diamonds span x 7 to
 * 13), so a stretch that keeps those margins leaves them in shape.
 */
const plate: Draw = (g, w, h) => {
  polygon(g, [1, h / 2], [10, 1], [w - 10, 1], [w - 1, h / 2], [w - 10, h - 1], [10, h - 1]);
  g.fillStyle = fade(g, h, ['#3d2a1eee', '#1c130eee']);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 1.5;
  g.stroke();
  for (const x of [10, w - 10]) {
    polygon(g, [x - 3, h / 2], [x, h / 2 - 4], [x + 3, h / 2], [x, h / 2 + 4]);
    g.fillStyle = '#d8452f';
    g.fill();
  }
};

const NAME_SIZE = 20;
/**
 * The width follows from the number of characters: three give 3 * 20 + 4 = 64 pixels, and a
 * building without a name gives an empty frame 4 wide. Buildings that share a `pic` share a key
 * too, and the last one wins in `PLATES`.
 */
const names = Object.values(buildings).map(({ pic, name = '' }): [string, Frame] => [
  `mainCityMap_name_${pic}`,
  fine(name.length * NAME_SIZE + 4, 23, (g, w, h) =>
    write(g, name, w / 2, h / 2 + 0.5, NAME_SIZE, { font: 'Song', fill: '#fff3d2' }),
  ),
]);

export const PLATES: Frames = {
  ...Object.fromEntries(names),
  mainCityMap_nameBg: [123, 27, plate], // margins 16, 3
  mapItem_levelUp: fine(19, 22, mark.arrow({ light: '#d4ff9a', base: '#5cd030', dark: '#2a7a14' }, 'up')),
};

export const BUILDING_MARKS: Frames = {
  mapItem_menuFree: word('免费', GREEN),
  mapItem_unionHelp: word('求助', BLUE),
  mapItem_build_speed_up: bubble(emblem.haste, GREEN),
  mapItem_recruit_speed_up: bubble(emblem.haste, BLUE),
  mapItem_repairIcon: bubble(emblem.hammer, ALARM),
  mapItem_foodstuff: bubble(MONEY[8]),
  mapItem_wood: bubble(MONEY[7]),
  mapItem_ore: bubble(MONEY[9]),
  mapItem_copper: bubble(MONEY[4]),
  mapItem_experience: bubble(emblem.book),
  mapItem_equipReceivable: bubble(chest(quality(4), true)),
  mapItem_hero_party: bubble(emblem.wine),
  mapItem_wharf_award: bubble(chest(red)),
  mapItem_affairTip: bubble(emblem.scroll),
  mapItem_arenaTip: bubble(emblem.swords),
  mapItem_upgrade_hero: bubble(emblem.helmet),
  mapItem_forgeTip: bubble(emblem.anvil),
  mapItem_altarTip: bubble(emblem.cauldron),
  mapItem_expeditionTip: bubble(flag('征', red)),
  mapItem_market: bubble(emblem.stall),
  mapItem_lotteryTip: bubble(emblem.wheel),
  mapItem_prison: bubble(emblem.cage),
  mapItem_beautyHome: bubble(emblem.blossom),
  mapItem_petBuilding: bubble(emblem.paw),

  mapItem_menuBtn_1: button(emblem.rise, '升级', red),
  mapItem_menuBtn_2: button(emblem.scroll, '详情', BLUE),
  mapItem_menuBtn_3: button(emblem.haste, '加速', GREEN),
  mapItem_enter: button(emblem.gate, '进入'),
  mapItem_defeng: button(emblem.shield, '驻防'),
  mapItem_science: button(emblem.book, '研究'),
  mapItem_soldiers: button(emblem.helmet, '募兵'),
  mapItem_sacrifice: button(emblem.cauldron, '祭祀'),
  mapItem_gain: button(flag('令', red), '增益'),
  mapItem_forge: button(emblem.anvil, '打造'),
  mapItem_Defense: button(emblem.wall, '城防', gold),
  mapItem_compose: button(emblem.joined, '合成', gold),
  mapItem_affair: button(emblem.book, '政务', gold),

  mapItem_barBg: [182, 34, groove],
  mapItem_bar_upgrade: filling(GREEN),
  mapItem_bar_work: filling({ light: '#f5b85a', base: '#c2701a', dark: '#6c3808' }),
  mapItem_bar_ship: filling(BLUE),
  mapItem_upgrading: badge(emblem.hammer, red),
  mapItem_ship: badge(emblem.junk, PAPER),
  mapItem_camp: badge(emblem.helmet, jade),
  mapItem_sciece: badge(emblem.book, PAPER),
  mapItem_equipMake: badge(emblem.anvil, jade),
};

/** The band that the menu's buttons sit on; the building shows through its middle. */
export const MENU_RING = fine(240, 240, (g, w, h) => {
  // With the origin in the middle, the band of width 26 at radius 92 covers 79 to 105, and the two
  // gold lines lie on those edges. A change to the band has to move both lines.
  g.translate(w / 2, h / 2);
  for (const [r, width, colour] of [
    [92, 26, '#14100db0'],
    [105, 2, GOLD],
    [79, 2, GOLD],
  ] as const) {
    disc(g, 0, 0, r);
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  }
  // The turns add up, so the cloud keeps its coordinates while the pen goes 30 degrees further
  // each time, a full circle in twelve steps.
  for (let i = 0; i < 12; i++) {
    g.rotate(Math.PI / 6);
    cloud(g, -12, -91, 24, GOLD);
  }
});

export const snore: Draw = (g, w, h) =>
  write(g, 'Z', w / 2, h / 2, h * 0.95, { font: 'Song', fill: '#ffffff', edge: '#1d3d66', edgeWidth: 6 });

/** A building has a new level: a ring runs out over the ground, and light and sparks rise from it. */
export const risen: Effect = {
  frames: 18,
  w: 320,
  h: 340,
  below: 130,
  draw: (p) => (g, w, h) => {
    const ground = h - 84;
    // Fast at first, then slower: halfway through the clip the ring has run 87.5 percent of its
    // way.
    const spread = 1 - (1 - p) ** 3;
    // The dice are made anew in every frame, so a beam or spark keeps its random numbers for the
    // whole clip. For this, the number and order of the rolls must not depend on p.
    const roll = dice('risen');
    // Starts at 0.2, is full at p 0.1, begins to fade at 0.6 and is gone at 1.
    g.globalAlpha = Math.min(1, p * 8 + 0.2, (1 - p) * 2.5);
    for (let i = 0; i < 15; i++) {
      const x = w / 2 + (i - 7) * 15;
      // The feet follow the front half of an ellipse: 50 pixels below `ground` in the middle and
      // about 18 at either end. Dividing by 7.5 and not 7 keeps the outermost beams off its tips.
      const foot = ground + Math.sqrt(1 - ((i - 7) / 7.5) ** 2) * 50;
      // The added pixel gives the gradient a length at p 0, where `spread` is 0.
      const length = (150 + roll() * 100) * spread + 1;
      g.fillStyle = fade(g, length, ['#ffd75a00', '#ffe08a70', '#fff6c8b0', '#fff6c800'], 'y', foot - length);
      g.fillRect(x - 6, foot - length, 8 + roll() * 8, length);
    }
    // One path is stroked twice, first as a wide glow and then as a narrow bright line, and both
    // thin to half their width by the end.
    g.beginPath();
    g.ellipse(w / 2, ground, 50 + 100 * spread, 25 + 50 * spread, 0, 0, Math.PI * 2);
    for (const [width, colour] of [
      [14, '#ffb83c70'],
      [5, '#fff6c8'],
    ] as const) {
      g.strokeStyle = colour;
      g.lineWidth = width * (1 - p / 2);
      g.stroke();
    }
    for (let i = 0; i < 16; i++) {
      const [x, y, size] = [
        30 + roll() * (w - 60),
        ground + 30 - roll() * 70 - p * (90 + roll() * 110),
        12 + roll() * 14,
      ];
      inset(g, mark.star(mark.GOLD_STAR), x, y, size);
    }
  },
};

/** Rings that close in on a round button, which the player is meant to tap. */
export const beckon: Effect = {
  frames: 14,
  w: 112,
  h: 112,
  // One ring stays at radius 37 while the other shrinks from 51 to 37 and fades in over the first
  // third. It ends on top of the still ring and starts again unseen, so the loop shows no jump.
  // The widest stroke reaches 51 + 4.5 = 55.5, just inside the half width of 56.
  draw: (p) => (g, w, h) => {
    for (const [r, alpha] of [
      [37, 1],
      [51 - 14 * p, Math.min(1, p * 3)],
    ]) {
      g.globalAlpha = alpha;
      disc(g, w / 2, h / 2, r);
      for (const [width, colour] of [
        // A light ring alone is lost on the city's pale paving.
        [9, '#d8380ce0'],
        [4, '#ffe45c'],
      ] as const) {
        g.strokeStyle = colour;
        g.lineWidth = width;
        g.stroke();
      }
    }
  },
};

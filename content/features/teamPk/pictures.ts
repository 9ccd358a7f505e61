/*
 * Draws the team contest's banners and small icons. Most banners come from a shared builder that
 * gets the size, a sky, two lines of words and a group of figures from trio or giver. Most of the
 * small icons are painted here, straight on the canvas.
 */
import type { Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK } from '../../brush/colours';
import { disc, glow, goldRim, inkPaper, polygon, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';
import { keeper, PINE, PLUM } from '../recharge/stall';
import { roundButton } from '../royal/windows/pictures';
import { headed } from '../stage/pictures';
import { DUSK, NIGHT, thing, vista } from '../sweep/vista';

const BANNER = [608, 170] as const;

/**
 * The middle hero is named last: trio(2002, 2003, 2001) sets 2001 at 474 between the others, and
 * larger, at 162 to their 138.
 */
const trio = (left: number, right: number, middle: number) =>
  [
    [keeper(left), 404, 168, 138],
    [keeper(right), 546, 168, 138],
    [keeper(middle), 474, 168, 162],
  ] as const;

const giver = (heroId: number, emblem: Parameters<typeof thing>[0]) =>
  [
    [keeper(heroId), 524, 168, 166],
    [thing(emblem), 424, 164, 84],
  ] as const;

/** An empty place in a team, with the outline of a player. */
const freePlace: Made = [
  100,
  100,
  (g, w, h) => {
    inkPaper(g, w, h, { corner: 10 });
    g.fillStyle = '#8a7a5c55';
    disc(g, w / 2, 38, 17);
    g.fill();
    // A new path keeps the head out of the second fill, which would deepen its translucent colour.
    // The half ellipse rises to 59 and the head ends at 55, so a gap stays between them.
    g.beginPath();
    g.ellipse(w / 2, 88, 32, 29, 0, Math.PI, 0);
    g.fill();
  },
];

const recruit: Made = [
  88,
  88,
  (g, w, h) => {
    inkPaper(g, w, h, { corner: 10, lit: true, rim: GOLD });
    g.fillStyle = goldRim(g, h);
    // Both bars are 10 thick and 44 long and cross at the centre of the 88 square.
    g.fillRect(w / 2 - 5, 22, 10, h - 44);
    g.fillRect(22, h / 2 - 5, w - 44, 10);
  },
];

const swap: Made = [
  72,
  72,
  (g, w, h) => {
    disc(g, w / 2, h / 2, 33);
    g.fillStyle = glow(g, w / 2, 26, 42, ['#3f9a7a', '#123a30']);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    g.fillStyle = GOLD_LIGHT;
    for (const way of [1, -1]) {
      // A way of -1 negates both x and y, a half turn about the centre: the first arrow's tip at
      // (47, 56) becomes (25, 16) for the second.
      const at = (x: number, y: number) => [w / 2 + way * x, h / 2 + way * y] as const;
      polygon(g, at(11, 20), at(0, 5), at(7, 5), at(7, -17), at(15, -17), at(15, 5), at(22, 5));
      g.fill();
    }
  },
];

const down: Made = [
  24,
  18,
  (g) => {
    polygon(g, [2, 2], [22, 2], [12, 16]);
    g.fillStyle = GOLD;
    g.fill();
  },
];

const stamp = (words: string): Made => [
  128,
  64,
  (g, w, h) => {
    // The origin moves to the centre first, so that the turn of about 8 degrees is made round it
    // and the box and words can be laid out from zero.
    g.translate(w / 2, h / 2);
    g.rotate(-0.14);
    g.strokeStyle = '#7fe07a';
    g.lineWidth = 3;
    g.strokeRect(-54, -21, 108, 42);
    write(g, words, 0, 0, 28, { fill: '#7fe07a', edge: INK });
  },
];

export default {
  frames: {
    teamPK: {
      teamPK_banner_ranks: headed(BANNER, PINE, ['群英榜', '三人同心，其利断金'], trio(2002, 2003, 2001)),
      teamPK_banner_challenge: headed(BANNER, NIGHT, ['并肩出战', '三场交锋，胜两场者赢'], trio(1002, 4001, 3001)),
      teamPK_banner_season: headed(BANNER, PLUM, ['论功行赏', '每期结束时按名次发放'], giver(1001, icon.cup)),
      teamPK_banner_stages: headed(BANNER, DUSK, ['同袍有赏', '不论胜负，全队同领'], giver(2001, coffer('red'))),
      teamPK_banner_team: vista(...BANNER, PINE, 'oath', trio(2002, 2003, 2001)),
      teamPK_btnOrder: roundButton(icon.swap(icon.helmet), '顺序'),
      teamPK_btnSwap: swap,
      teamPK_free: freePlace,
      teamPK_recruit: recruit,
      teamPK_down: down,
      teamPK_applied: stamp('已申请'),
      teamPK_invited: stamp('已邀请'),
    },
  },
} satisfies Pictures;

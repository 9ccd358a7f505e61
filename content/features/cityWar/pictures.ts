// The windows of a war for a player's city.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, TONES } from '../../brush/colours';
import { clear, disc, fade, glow, goldRim, hills, lacquer, notched, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { horse } from '../../pictures/items/things';
import { all, banner, drum, type Pictogram, put, swords } from '../../pictures/pictograms';
import { thing } from '../sweep/vista';
import map from '../warmap/pictures';

/**
 * From the top of the sky down to the ground at the viewer's feet.
 */
const DUSK = ['#231420', '#7a3426', '#d88c4c', '#6a5630', '#262012'];
const SHADE = '#140e0a';

/** A plain at dusk. Its ends are dyed, so that words can stand on them. */
const plain =
  (left: string, right: string, strength: number): Draw =>
  (g, w, h) => {
    // The notched outline serves as the clip here. It is built anew after the restore, both
    // because the hills draw paths of their own and because a stroke under the clip would lose its
    // outer half.
    notched(g, 1, 1, w - 2, h - 2, 10);
    g.save();
    g.clip();
    g.fillStyle = fade(g, h, DUSK);
    g.fillRect(0, 0, w, h);
    hills(g, w, h * 0.48, h * 0.34, '#6a3226', 'far ridge', 7);
    hills(g, w, h * 0.54, h * 0.16, '#43301e', 'near ridge', 5);
    // Each dye becomes three steps, from strong to clear. With a strength of 0.92 they are 0.92,
    // 0.782 and 0. Reversing the right side makes the whole run strong, clear, clear, strong, so
    // the plain shows in the middle. The reverse changes only the fresh array made here.
    const ends = [left, right].map((dye) => [strength, strength * 0.85, 0].map((alpha) => clear(dye, alpha)));
    g.fillStyle = fade(g, w, [...ends[0], ...ends[1].reverse()], 'x');
    g.fillRect(0, 0, w, h);
    // A shade along the bottom, drawn over the dyes, sets in 66 pixels above the lower edge.
    g.fillStyle = fade(g, 56, [clear(SHADE, 0), clear(SHADE, 0.75)], 'y', h - 66);
    g.fillRect(0, 0, w, h);
    g.restore();
    notched(g, 1, 1, w - 2, h - 2, 10);
    g.strokeStyle = '#8a6a3c';
    g.lineWidth = 2;
    g.stroke();
  };

/**
 * Makes a round button sign with a glowing ground and a golden rim. The pictogram shrinks to 0.7
 * so that it stays within the rim.
 */
const emblem = (what: Pictogram, light: string): Made => [
  130,
  130,
  (g, w, h) => {
    disc(g, w / 2, h / 2, w / 2 - 8);
    g.fillStyle = glow(g, w / 2, h / 2, w / 2, [light, '#2a1a12']);
    g.fill();
    g.strokeStyle = goldRim(g, h);
    g.lineWidth = 3;
    g.stroke();
    thing(put(what, 0, 0.7))(g, w, h);
  },
];

/** A mark with the number of the player's armies that take part. */
const joined = (armies: number): Made => [
  54,
  54,
  (g, w, h) => {
    thing(put(swords, 0, 0.9))(g, w, h);
    // The red disc lies over the crossed swords in the lower right corner. Its middle at 40 and
    // radius of 12 end it at 52, which leaves room for the rim within the 54 pixels.
    disc(g, w - 14, h - 14, 12);
    g.fillStyle = '#8c1c14';
    g.fill();
    g.strokeStyle = GOLD;
    g.stroke();
    write(g, String(armies), w - 14, h - 14, 18, { fill: GOLD_LIGHT });
  },
];

/**
 * The field has a red and a blue end, strongly dyed for the two sides, while the target has the
 * same faint shade at both. The city skins are not painted again but taken from the war map's
 * frames; the pattern lets through only stages 1 and 2, so whatever is not 1 must be 2.
 */
export default {
  frames: {
    cityWar: {
      cityWar_field: [546, 194, plain('#4a100c', '#0e2444', 0.92)],
      cityWar_target: [546, 228, plain(SHADE, SHADE, 0.5)],
      cityWar_plate: [60, 36, (g, w, h) => lacquer(g, w, h, TONES.ink)],
      cityWar_rally: emblem(all(put(banner('集'), 0, 0.85, 14, -16), put(drum, 0, 0.68, -8, 22)), '#b8602c'),
      cityWar_raid: emblem(horse('red'), '#4c7a8c'),
      cityWar_call: emblem(all(put(banner('援', 'blue'), 0, 0.85, 14, -16), put(drum, 0, 0.68, -8, 22)), '#b8602c'),
    },
    countryWar: Object.fromEntries([1, 2, 3, 4].map((armies) => [`countryWar_${armies}`, joined(armies)])),
  },
  addresses: [
    [/citySkin\/1_([12])$/, ([, stage]) => map.frames.playerCity[stage === '1' ? 'playerCity_1_1' : 'playerCity_1_2']],
  ],
} satisfies Pictures;

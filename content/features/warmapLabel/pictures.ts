// What stands over the tiles of the world map.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, quality, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, polygon, rounded } from '../../brush/shapes';
import { blades, type Effect, fire } from '../../effects';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { glaive } from '../../pictures/items/things';
import { lock } from '../../pictures/marks';
import * as p from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';

/** By camp; 4 is the emperor's. */
const FLAGS: readonly (readonly [word: string, paint: p.Paint])[] = [
  ['群', 'iron'],
  ['魏', 'blue'],
  ['吴', 'red'],
  ['蜀', 'jade'],
  ['汉', 'orange'],
];

/**
 * Keeps to the square of 30 at the top left whatever the size of the picture, so that namePlate
 * can reuse it as its left end.
 */
const levelDisc: Draw = (g) => {
  disc(g, 15, 15, 14);
  g.fillStyle = fade(g, 30, [TONES.ink.light, TONES.ink.dark]);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 1.5;
  g.stroke();
};

/**
 * The plate starts at 10 and the disc is drawn last, so the disc covers the plate's left end.
 */
const namePlate: Draw = (g, w, h) => {
  rounded(g, 10, 2.5, w - 11, h - 5, 7);
  g.fillStyle = clear(INK, 0.82);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.6);
  g.lineWidth = 1;
  g.stroke();
  levelDisc(g, w, h);
};

/** The nations of a merged server name themselves, so their flags have a star in place of a character. */
function flag(camp: number, isMerged: boolean): Made {
  // A camp without an entry gets the flag of camp 0.
  const [word, paint] = FLAGS[camp] ?? FLAGS[0];
  const cloth = isMerged ? p.all(p.banner('', paint), p.put(p.star, 0, 0.4, 4, -8)) : p.banner(word, paint);
  return [52, 80, (g) => thingAt(g, p.all(p.rod('gold', 'M16 90v66', 5), cloth), 26, 28, 48)];
}

/** A bubble that points down at its tile. */
const pin =
  (thing: p.Pictogram, tone: Tone): Draw =>
  (g, w, h) => {
    // The tail starts 10 above the lower edge of the knob, which is drawn afterwards and hides the
    // seam. In a picture of 65 by 76 it runs from y 55 down to 75.
    polygon(g, [w / 2 - 14, w - 10], [w / 2 + 14, w - 10], [w / 2, h - 1]);
    g.fillStyle = GOLD_LIGHT;
    g.fill();
    g.strokeStyle = INK;
    g.lineWidth = 1.5;
    g.stroke();
    // The width is passed for the height too, which keeps the knob round and leaves the rest of
    // the height to the tail.
    knob(tone, (pen, r) => thingAt(pen, thing, 0, 0, r * 1.4))(g, w, w);
  };

/**
 * The pin is 68 wide in a picture of 84, so a shift by 8 centres it. It uses the full height,
 * which makes its tail longer than those of the icons.
 */
const finished: Draw = (g, _w, h) => {
  g.translate(8, 0);
  pin(p.gift('red'), TONES.jade)(g, 68, h);
};

/**
 * The light swells and fades once per loop: breath follows a full sine between 0.5 and 1, so the
 * last frame leads smoothly back to the first.
 */
const dome: Effect = {
  frames: 10,
  w: 250,
  h: 180,
  below: 20,
  draw: (phase) => (g, w) => {
    const breath = 0.75 + 0.25 * Math.sin(phase * Math.PI * 2);
    g.translate(w / 2, 118);
    g.beginPath();
    // The upper half is a tall arc and the lower half a flatter one. The first ends at the right,
    // just where the second begins, so together they form one closed outline.
    g.ellipse(0, 0, 118, 112, 0, Math.PI, 0);
    g.ellipse(0, 0, 118, 56, 0, 0, Math.PI);
    g.fillStyle = glow(g, 0, 0, 118, ['#8fdcff10', '#8fdcff18', '#8fdcff30', clear('#c8f0ff', 0.6 * breath)]);
    g.fill();
    g.strokeStyle = clear('#e6f8ff', breath);
    g.lineWidth = 2;
    g.stroke();
    // A new path keeps the thick stroke off the outline. The short arc lies at the upper left as a
    // gleam, and it breathes as well because the stroke colour is still set.
    g.beginPath();
    g.ellipse(0, 0, 100, 96, 0, Math.PI * 1.18, Math.PI * 1.38);
    g.lineWidth = 5;
    g.lineCap = 'round';
    g.stroke();
  },
};

/**
 * The camp number ends the name, so the order of FLAGS decides which flag a camp gets.
 */
const flags = (name: string, isMerged: boolean) =>
  Object.fromEntries(FLAGS.map((_, camp) => [`${name}_${camp}`, flag(camp, isMerged)]));

export default {
  frames: {
    mapItem: { mapItem_gathering: [52, 52, knob(TONES.jade, (g) => thingAt(g, p.hourglass, 0, 0, 34))] },
    warMap: {
      ...flags('warMap_cityFlag', false),
      ...flags('warMap_merge_cityFlag', true),
      warMap_lvBg: [30, 30, levelDisc],
      warMap_nameBg: [48, 30, namePlate],
      warMap_cityLock: [48, 58, lock],
      warMap_finish: [84, 84, finished],
      warMap_icon_harvest: [65, 76, pin(p.ingots, TONES.jade)],
      warMap_icon_countryWar: [65, 76, pin(p.helmet, TONES.red)],
      warMap_icon_royalBattle: [65, 76, pin(p.crown, quality(4))],
      warMap_icon_cityWar: [65, 76, pin(p.swords, TONES.red)],
      warMap_icon_bossWar: [65, 76, pin(glaive, TONES.red)],
      warMap_icon_call: [65, 76, pin(p.drum, quality(3))],
    },
  },
  clips: [
    [/effect\/map\/truceDome$/, () => dome],
    [/effect\/map\/cityClash$/, () => blades],
    [/effect\/map\/cityFire$/, () => fire],
  ],
} satisfies Pictures;

// Wheels of fortune: a disc of eight fields that turns in a rim of lamps, under a pointer that grows out of its hub.
import { type Draw, type Pen, place } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK, TONES, type Tone } from '../../brush/colours';
import { clear, cloud, disc, fade, fret, glow, mirrored, polygon, write } from '../../brush/shapes';
import { hundred } from '../../pictures/goods';
import { lantern } from '../../pictures/pictograms';
import { cloudBank, dusk, heavens, motes, shine, spark, TURN, wheel } from '../heroParty/splendour';

/**
 * `field` and `other` alternate around the disc, and `field` also colours the hub's middle. `rim`
 * colours the rim, the pointer and the hub's petals.
 */
export interface WheelTones {
  readonly field: Tone;
  readonly other: Tone;
  readonly rim: Tone;
}

/**
 * Must stay even: the tones alternate, so with an odd number the last field would have the same
 * tone as the first beside it.
 */
const FIELDS = 8;
const LAMPS = 24;

/**
 * Draws about the current origin, so the caller must first move that to the wheel's middle.
 */
function ring(g: Pen, r: number, width: number, colours: readonly string[]): void {
  disc(g, 0, 0, r);
  g.strokeStyle = fade(g, r * 2, colours, 'y', -r);
  g.lineWidth = width;
  g.stroke();
}

/**
 * The ink goes first and is 2 wider, which leaves a dark edge of 1 pixel on both sides of the
 * gold.
 */
const gilt = (g: Pen, r: number, width: number) => {
  ring(g, r, width + 2, [INK, INK]);
  ring(g, r, width, ['#fffbe0', GOLD, GOLD_DARK, '#f3d48b', GOLD_DARK]);
};

/** The middle of the first field is at the top. */
export const wheelDisc =
  ({ field, other }: WheelTones): Draw =>
  (g, w) => {
    const r = w / 2 - 2;
    g.translate(w / 2, w / 2);
    for (let at = 0; at < FIELDS; at++) {
      const { light, base, dark } = at % 2 ? other : field;
      // Canvas angles start at the right, so a quarter turn is taken off to begin at the top, and
      // half a field to centre the first one there. Field 0 runs from -112.5 to -67.5 degrees.
      const from = ((at - 0.5) / FIELDS) * TURN - TURN / 4;
      g.beginPath();
      g.moveTo(0, 0);
      g.arc(0, 0, r, from, from + TURN / FIELDS);
      g.closePath();
      g.fillStyle = glow(g, 0, 0, r, [light, light, base, base, dark]);
      g.fill();
    }
    // A second pass, because the strips lie across the borders: in the first pass the next field's
    // fill would cover half of each.
    for (let at = 0; at < FIELDS; at++) {
      g.save();
      g.rotate((at / FIELDS) * TURN);
      // Where the prize lies.
      shine(g, 0, -r * 0.68, r * 0.32, GOLD_LIGHT, 0.35);
      cloud(g, -14, -r * 0.93, 28, clear(GOLD_LIGHT, 0.55));
      // Half a field further, 22.5 degrees, is the border with the next field. The strip narrows
      // from 7 at the rim to 3 at the middle.
      g.rotate(TURN / FIELDS / 2);
      polygon(g, [-3.5, -r], [-1.5, 0], [1.5, 0], [3.5, -r]);
      g.fillStyle = fade(g, r, [GOLD_LIGHT, GOLD, GOLD_DARK], 'y', -r);
      g.fill();
      polygon(g, [0, -r * 0.9], [6, -r * 0.84], [0, -r * 0.74], [-6, -r * 0.84]);
      g.fillStyle = GOLD_LIGHT;
      g.fill();
      g.restore();
    }
    gilt(g, r - 3, 5);
    disc(g, 0, 0, r * 0.38);
    g.fillStyle = clear(INK, 0.35);
    g.fill();
  };

/** The rim lies below the disc, and has dark sockets for the lamps. */
export const wheelRim =
  ({ rim }: WheelTones): Draw =>
  (g, w) => {
    // Leaves 8 pixels for the shadow, which is 5 larger and lies 3 lower, so that it just touches
    // the picture's lower edge.
    const r = w / 2 - 8;
    g.translate(w / 2, w / 2);
    disc(g, 0, 3, r + 5);
    g.fillStyle = glow(g, 0, 3, r + 5, ['#000000ff', '#000000ff', '#000000ff', '#000000ff', '#00000000']);
    g.fill();
    disc(g, 0, 0, r);
    g.fillStyle = fade(g, r * 2, [rim.light, rim.base, rim.dark], 'y', -r);
    g.fill();
    gilt(g, r - 2, 6);
    for (let at = 0; at < LAMPS; at++) {
      g.save();
      g.rotate((at / LAMPS) * TURN);
      // The sockets' middles lie w / 2 - 23 from the wheel's middle and 15 degrees apart, the
      // first at the top. Lights laid over them have to keep to the same circle.
      disc(g, 0, -r + 15, 6.5);
      // The bright spot is set off-centre in the turned frame, so it goes round with the lamps:
      // upper left on the top one, lower right on the bottom one.
      g.fillStyle = glow(g, -1.5, -r + 13, 7, ['#fff4c8', '#d8a040', GOLD_DARK]);
      g.fill();
      g.strokeStyle = INK;
      g.lineWidth = 1;
      g.stroke();
      g.restore();
    }
  };

/** The lower end of the pointer is the middle of the wheel. */
export const wheelPointer =
  ({ rim }: WheelTones): Draw =>
  (g, w, h) => {
    const x = w / 2;
    // The outline shrinks at the tip and the shoulders with `inset`, but its foot stays the same.
    // Filled three times, with 1, 3 and 10, it gives an ink edge, a gold border and the coloured
    // face, and the borders run out towards the foot.
    const blade = (inset: number) => {
      g.beginPath();
      g.moveTo(x, inset * 2.2);
      g.quadraticCurveTo(x + 6, h * 0.2, w - inset, h * 0.34);
      g.quadraticCurveTo(w * 0.74, h * 0.44, w * 0.76, h);
      g.lineTo(w * 0.24, h);
      g.quadraticCurveTo(w * 0.26, h * 0.44, inset, h * 0.34);
      g.quadraticCurveTo(x - 6, h * 0.2, x, inset * 2.2);
      g.closePath();
    };
    blade(1);
    g.fillStyle = INK;
    g.fill();
    blade(3);
    g.fillStyle = fade(g, w, ['#fffbe0', '#f5c954', '#b0700f'], 'x');
    g.fill();
    blade(10);
    g.fillStyle = fade(g, h, [rim.light, rim.base]);
    g.fill();
    spark(g, x, h * 0.36, 9);
  };

export const wheelHub =
  (text: string, { rim, field }: WheelTones): Draw =>
  (g, w) => {
    const r = w / 2 - 3;
    g.translate(w / 2, w / 2);
    disc(g, 0, 2, r + 1);
    g.fillStyle = '#00000090';
    g.fill();
    disc(g, 0, 0, r);
    g.fillStyle = fade(g, r * 2, ['#fff2b0', '#e0a83c', '#8a5a1c'], 'y', -r);
    g.fill();
    for (let petal = 0; petal < 16; petal++) {
      // The turns add up without a restore. Sixteen of them make a full circle, so the text below
      // stands upright; the divisor must match the loop's count.
      g.rotate(TURN / 16);
      polygon(g, [0, -r * 0.97], [r * 0.1, -r * 0.85], [0, -r * 0.74], [-r * 0.1, -r * 0.85]);
      g.fillStyle = rim.base;
      g.fill();
    }
    disc(g, 0, 0, r * 0.72);
    g.fillStyle = glow(g, 0, -r * 0.3, r, [field.light, field.base, field.dark]);
    g.fill();
    gilt(g, r * 0.72, 3);
    // Size and edge follow the radius, so the text keeps its proportions on a hub of another size.
    write(g, text, 0, 0, r * 0.92, {
      fill: fade(g, r, ['#ffffff', GOLD_LIGHT, '#f0b23c'], 'y', -r / 2),
      edge: '#2a0a04',
      edgeWidth: r / 9,
    });
  };

/** The light of a lamp. */
export const lampLight: Draw = (g, w) => shine(g, w / 2, w / 2, w / 2, '#fff0a8');

/** The light about the prize that the pointer has found. */
export const prizeLight: Draw = (g, w) => {
  g.translate(w / 2, w / 2);
  shine(g, 0, 0, w / 2, '#ffd870', 0.8);
  for (let ray = 0; ray < 16; ray++) {
    g.rotate(TURN / 16);
    // Long and short rays alternate. At a width of 230 they reach about 110 and 83, inside the
    // half width of 115.
    polygon(g, [-5, 0], [0, ray % 2 ? -w * 0.36 : -w * 0.48], [5, 0]);
    g.fillStyle = clear('#fff4c0', 0.5);
    g.fill();
  }
};

/**
 * A hall around a wheel whose middle is at `y`. The tops of its pillars, and its lanterns if it has any, lie below
 * `eaves`.
 */
export const wheelHall =
  (sky: Tone, y: number, eaves = 0, hasLanterns = false): Draw =>
  (g, w, h) => {
    heavens(g, w, h, y, sky);
    wheel(g, w / 2, y, w * 0.56, clear(GOLD_LIGHT, 0.14));
    cloudBank(g, w, y + w * 0.4, h, 46, sky);
    mirrored(g, w, () => {
      g.fillStyle = fade(g, 34, [TONES.red.dark, TONES.red.light, TONES.red.base, TONES.red.dark], 'x', 2);
      // The shaft runs the whole height; `eaves` moves only the upper two bands, the fret and the
      // lantern.
      g.fillRect(2, 0, 34, h);
      // The upper two bands enclose the fret: with `eaves` at 0 they cover 0 to 12 and 58 to 70,
      // and the fret 24 to 42. The third follows the wheel.
      for (const at of [eaves, eaves + 58, y + w * 0.5]) {
        g.fillStyle = fade(g, 12, [GOLD_LIGHT, GOLD, GOLD_DARK], 'y', at);
        g.fillRect(0, at, 38, 12);
      }
      fret(g, 4, eaves + 24, 30, 18, clear(GOLD_LIGHT, 0.7));
      // Leaves only the painting of the pillar; the motes and the dusk still follow.
      if (!hasLanterns) return;
      shine(g, 70, eaves + 62, 62, '#ffb050', 0.6);
      place(g, { w: 50, h: 50, draw: hundred(lantern('宝')) }, 45, eaves + 36);
    });
    motes(g, w, h, 60);
    // Comes last so that it also darkens the feet of the pillars.
    dusk(g, w, y + w * 0.4, y + w * 0.68, h, sky.dark);
  };

// The pack: four camps with thirteen heroes each.
import { Path2D } from '@napi-rs/canvas';
import type { Draw, Made, Pen } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES } from '../../brush/colours';
import { clear, disc, fade, fret, glow, goldRim, mirrored, rounded, write } from '../../brush/shapes';
import { nameOf } from '../../lookUp';
import { card, personOf } from '../hero/people/views';
import { inBox, wheel } from '../heroParty/splendour';

/**
 * The faces, the back and lay all share this size, so one change here resizes the pack.
 */
export const CARD = { w: 132, h: 184 } as const;
/**
 * Values from here up, the ace at 14 included, get the golden body and the bright frame.
 */
const COURT = 11;
/**
 * Values without an entry are written as plain digits.
 */
const RANKS: Readonly<Record<number, string>> = { 11: 'J', 12: 'Q', 13: 'K', 14: 'A' };

/** The suits: a sign in a square of 100, and the heroes from the two to the ace. */
const SUITS = [
  {
    pip: 'M50 4C58 24 92 42 92 64C92 84 66 88 56 72Q58 88 70 96H30Q42 88 44 72C34 88 8 84 8 64C8 42 42 24 50 4z',
    colour: '#1c3a70',
    heroes: [1013, 1012, 1011, 1009, 1010, 1007, 1006, 1004, 1005, 1002, 1008, 1003, 1001],
  },
  {
    pip: 'M50 94C40 74 6 56 6 32C6 6 40 2 50 26C60 2 94 6 94 32C94 56 60 74 50 94z',
    colour: '#c02a22',
    heroes: [3013, 3008, 3012, 3011, 3009, 3007, 3006, 3004, 3003, 3010, 3005, 3002, 3001],
  },
  {
    pip: 'M50 4A21 21 0 0 1 66 40A21 21 0 1 1 57 70Q59 88 70 96H30Q41 88 43 70A21 21 0 1 1 34 40A21 21 0 0 1 50 4z',
    colour: '#1e6a40',
    heroes: [2013, 2012, 2007, 2009, 2008, 2006, 2005, 2003, 2004, 2010, 2011, 2002, 2001],
  },
  {
    pip: 'M50 2Q66 32 90 50Q66 68 50 98Q34 68 10 50Q34 32 50 2z',
    colour: '#b8620e',
    heroes: [4013, 4009, 4012, 4011, 4010, 4008, 4007, 4003, 4002, 4005, 4006, 4004, 4001],
  },
] as const;

/**
 * Draws the suit's sign with its middle at (x, y). The outlines live in a square of 100, so a size
 * of 25 scales them by a quarter.
 */
function pip(g: Pen, suit: (typeof SUITS)[number], x: number, y: number, size: number): void {
  g.save();
  g.translate(x - size / 2, y - size / 2);
  g.scale(size / 100, size / 100);
  g.fillStyle = suit.colour;
  g.fill(new Path2D(suit.pip));
  g.restore();
}

const paper = (g: Pen, h: number) => fade(g, h, ['#fffdf4', '#f8ecd0', '#ead6ac'], 'y');

/**
 * Lays a slightly smaller shape over an ink one, which leaves an ink rim 1.5 pixels wide around
 * the card.
 */
function body(g: Pen, w: number, h: number, fill: typeof g.fillStyle): void {
  rounded(g, 1, 1, w - 2, h - 2, 12);
  g.fillStyle = INK;
  g.fill();
  rounded(g, 2.5, 2.5, w - 5, h - 5, 11);
  g.fillStyle = fill;
  g.fill();
}

/**
 * Makes the painter for one card. The value must lie between 2 and 14, because it is also the
 * index into the suit's heroes: 2 takes the first and 14 the thirteenth.
 */
const face =
  (suit: (typeof SUITS)[number], value: number): Draw =>
  (g, w, h) => {
    const id = suit.heroes[value - 2];
    const isCourt = value >= COURT;
    body(g, w, h, isCourt ? goldRim(g, h) : paper(g, h));
    // The portrait and the corner tab are clipped to the rounded window. The tab is drawn from (0,
    // 0), so the clip trims it to 36 by 66 pixels that fit the window's corner exactly.
    g.save();
    rounded(g, 8, 8, w - 16, h - 16, 8);
    g.clip();
    inBox(g, card(personOf(id)), 8, 8, w - 16, h - 16);
    rounded(g, 0, 0, 44, 74, 14);
    g.fillStyle = paper(g, h);
    g.fill();
    g.strokeStyle = clear(suit.colour, 0.7);
    g.lineWidth = 2;
    g.stroke();
    g.restore();
    const rank = RANKS[value] ?? `${value}`;
    write(g, rank, 25, 27, 35, { font: 'Song', fill: suit.colour, edge: suit.colour, edgeWidth: 1.2, within: 32 });
    pip(g, suit, 25, 57, 25);
    write(g, nameOf('hero', id) ?? '', w / 2 + 4, h - 24, 25, { edge: '#1a0c08', edgeWidth: 5, within: w - 30 });
    // The window is outlined again after the restore, because under the clip the outer half of
    // this stroke would be cut away. It also lies over the edge of the portrait.
    rounded(g, 8, 8, w - 16, h - 16, 8);
    g.strokeStyle = isCourt ? GOLD_LIGHT : clear(suit.colour, 0.8);
    g.lineWidth = 2;
    g.stroke();
  };

export const back: Draw = (g, w, h) => {
  body(g, w, h, goldRim(g, h));
  rounded(g, 7, 7, w - 14, h - 14, 8);
  g.fillStyle = glow(g, w / 2, h / 2, h * 0.6, [TONES.red.light, TONES.red.base, TONES.red.dark]);
  g.fill();
  g.strokeStyle = clear(GOLD_LIGHT, 0.8);
  g.lineWidth = 1.5;
  g.stroke();
  mirrored(g, w, () => {
    for (const y of [15, h - 25]) fret(g, 15, y, 50, 9, clear(GOLD, 0.7));
  });
  wheel(g, w / 2, h / 2, 49, clear(GOLD, 0.75));
  disc(g, w / 2, h / 2, 28);
  g.fillStyle = TONES.red.dark;
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
  write(g, '将', w / 2, h / 2, 40);
};

/**
 * The keys are suit and value, both as numbers: the first suit's index 11 becomes "1_13", its
 * king, with hero 1003. Other painters look cards up by these keys, so the order of SUITS matters.
 */
export const faces: Readonly<Record<string, Made>> = Object.fromEntries(
  SUITS.flatMap((suit, at) =>
    suit.heroes.map((_, index) => [`${at + 1}_${index + 2}`, [CARD.w, CARD.h, face(suit, index + 2)] as const]),
  ),
);

/** Lays a card into a painting, with its middle at (x, y). */
export function lay(g: Pen, draw: Draw, x: number, y: number, size: number, degrees: number): void {
  // Canvas transforms act on the drawing in reverse order. The card is first centred on the
  // origin, then scaled, turned and moved, so it turns about its own middle and not about its
  // corner.
  g.save();
  g.translate(x, y);
  g.rotate((degrees * Math.PI) / 180);
  g.scale(size, size);
  g.translate(-CARD.w / 2, -CARD.h / 2);
  draw(g, CARD.w, CARD.h);
  g.restore();
}

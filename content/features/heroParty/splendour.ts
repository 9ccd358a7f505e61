// Light, clouds and lettering, of which the tavern's pictures and those of the shows are made.
import { type Draw, dice, type Pen, place } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, type Tone } from '../../brush/colours';
import { clear, disc, fade, glow, polygon, write } from '../../brush/shapes';

export const TURN = Math.PI * 2;

export function inBox(g: Pen, draw: Draw, x: number, y: number, w: number, h: number): void {
  // Lets a painter made for a whole picture work inside another one: it is handed this box's width
  // and height as its own.
  place(g, { w, h, draw }, x, y);
}

/** A soft round light. */
export function shine(g: Pen, x: number, y: number, r: number, colour: string, strength = 1): void {
  disc(g, x, y, r);
  // The light falls off faster than evenly: a strength of 0.6 gives 0.6, 0.3, 0.108 and 0.
  // Strengths above 1 count as 1, since they serve as opacity.
  g.fillStyle = glow(
    g,
    x,
    y,
    r,
    [1, 0.5, 0.18, 0].map((share) => clear(colour, share * Math.min(1, strength))),
  );
  g.fill();
}

export function sunburst(g: Pen, x: number, y: number, r: number, colour: string, strength: number, turned = 0): void {
  // Clear at the full radius, so the rays fade out before their straight ends could be seen.
  g.fillStyle = glow(g, x, y, r, [clear(colour, strength), clear(colour, strength * 0.45), clear(colour, 0)]);
  const roll = dice('rays');
  g.save();
  for (let ray = 0; ray < 72; ray++) {
    // `turned` is added after the dice have had their say and changes no roll, so a caller can
    // rotate the burst by it.
    const at = turned + ((ray + roll() * 2) / 72) * TURN;
    // The cube makes most rays slim and a few broad: a roll of 0.5 adds less than 0.009 to the
    // half angle, a roll near 1 almost 0.07.
    const half = 0.004 + roll() ** 3 * 0.07;
    // Changes the opacity of the pen itself, hence the save and restore around the loop.
    g.globalAlpha = 0.2 + roll() * 0.55;
    const tip = (angle: number) => [x + Math.cos(angle) * r, y + Math.sin(angle) * r] as const;
    polygon(g, [x, y], tip(at - half), tip(at + half));
    g.fill();
  }
  g.restore();
}

export function spark(g: Pen, x: number, y: number, size: number, colour = '#fff6cf'): void {
  shine(g, x, y, size * 1.2, colour, 0.5);
  // Two crossed diamonds, each 0.16 of the size thick to either side, make the four-pointed star.
  const thin = size * 0.16;
  g.fillStyle = colour;
  polygon(g, [x, y - size], [x + thin, y], [x, y + size], [x - thin, y]);
  g.fill();
  polygon(g, [x - size, y], [x, y + thin], [x + size, y], [x, y - thin]);
  g.fill();
}

/** Gold dust in the air. */
export function motes(g: Pen, w: number, h: number, count: number, colour = GOLD_LIGHT): void {
  const roll = dice(`motes${count}`);
  for (let i = 0; i < count; i++) {
    // Every seventh mote, beginning with the first, is a star instead of a soft dot: 46 motes have
    // 7 stars.
    if (i % 7) shine(g, roll() * w, roll() * h, 2 + roll() * 5, colour, 0.3 + roll() * 0.6);
    else spark(g, roll() * w, roll() * h, 4 + roll() * 7, colour);
  }
}

/** Rings with the marks of a sky chart. */
export function wheel(g: Pen, x: number, y: number, r: number, colour: string, turned = 0): void {
  g.save();
  // Moves the origin to the centre, so that each turn in the loop below swings the bars round the
  // rings.
  g.translate(x, y);
  g.rotate(turned);
  g.strokeStyle = colour;
  for (const [share, width] of [
    [1, 3],
    [0.96, 1],
    [0.8, 1.5],
    [0.62, 1],
  ]) {
    disc(g, 0, 0, r * share);
    g.lineWidth = width;
    g.stroke();
  }
  g.fillStyle = colour;
  // Three bits tell eight signs apart, so the sixteen places show the eight twice.
  for (let trigram = 0; trigram < 16; trigram++) {
    g.rotate(TURN / 16);
    for (let bar = 0; bar < 3; bar++) {
      // A set bit breaks the bar in the middle. For 5, binary 101, the outer and inner bars are
      // broken and the middle one is whole.
      const gap = (trigram >> bar) & 1 ? r * 0.012 : 0;
      // For the left half the width is negative, which fillRect draws leftwards. Without a gap
      // both halves meet in the centre.
      for (const side of [-1, 1]) g.fillRect(side * gap, -r * (0.93 - bar * 0.04), side * (r * 0.07 - gap), r * 0.02);
    }
  }
  g.restore();
}

/** A bank of curled clouds along a line, filled down to `bottom`. */
export function cloudBank(g: Pen, w: number, y: number, bottom: number, size: number, tone: Tone): void {
  const roll = dice(`clouds${y}`);
  const puffs = [];
  for (let x = -size / 2; x < w + size; x += size * (0.9 + roll() * 0.4)) {
    // Nothing in the middle and 0.8 of `size` at either side, so the bank sags towards the centre:
    // with a size of 42 its ends stand about 34 higher.
    const rise = Math.abs(x / w - 0.5) * size * 1.6;
    puffs.push({ x, at: y - rise + roll() * size * 0.5, r: size * (0.7 + roll() * 0.35) });
  }
  // Highest first, so that lower puffs lie in front of those behind them.
  for (const { x, at, r } of puffs.sort((a, b) => a.at - b.at)) {
    g.fillStyle = fade(g, r * 2, [tone.light, tone.base, tone.dark], 'y', at - r);
    g.fillRect(x - r, at, r * 2, bottom - at);
    disc(g, x, at, r);
    g.fill();
    g.beginPath();
    // Over the top from left to right. The curl begins exactly where the arc ends, at `x + r`, and
    // winds inwards as `t` grows, so the line has no break.
    g.arc(x, at, r, Math.PI, 0);
    for (let t = 0; t < 1; t += 0.02) {
      g.lineTo(
        x + t * r * 0.15 + Math.cos(t * TURN * 1.6) * r * (1 - t) ** 1.5,
        at + Math.sin(t * TURN * 1.6) * r * (1 - t) ** 2.2,
      );
    }
    g.strokeStyle = clear(GOLD, 0.55);
    g.lineWidth = 1.5;
    g.stroke();
  }
}

/** Darkens towards the lower edge, where words and buttons lie. */
export function dusk(g: Pen, w: number, from: number, to: number, bottom: number, colour = '#170b09'): void {
  // The shade deepens between `from` and `to` and then stays at its darkest down to `bottom`.
  g.fillStyle = fade(g, to - from, [clear(colour, 0), clear(colour, 0.7), clear(colour, 0.92)], 'y', from);
  g.fillRect(0, from, w, bottom - from);
}

/** Darkens the upper edge of a page, where its countdown stands. */
export function eaves(g: Pen, w: number, colour = '#170b09'): void {
  g.fillStyle = fade(g, 72, [clear(colour, 0.9), clear(colour, 0.7), clear(colour, 0)]);
  g.fillRect(0, 0, w, 72);
}

export function gilded(g: Pen, text: string, x: number, y: number, size: number, glint = '#f0b23c'): void {
  g.save();
  g.shadowColor = '#000000';
  g.shadowBlur = size / 6;
  // The first writing lays down the dark edge and its shadow. The second, outside the save, puts
  // the gradient on top without a shadow that would dirty the letters.
  write(g, text, x, y, size, { edge: '#240a04', edgeWidth: size / 6 });
  g.restore();
  const fill = fade(g, size, ['#ffffff', GOLD_LIGHT, glint], 'y', y - size / 2);
  write(g, text, x, y, size, { fill, edge: glint, edgeWidth: size / 50 });
}

/** A ribbon of colour that runs out at both ends, between two threads of gold. */
export const ribbon =
  (colour: string, strength = 0.92): Draw =>
  (g, w, h) => {
    // The outermost stops are clear and the four between them equal, so the strip is even in the
    // middle and fades at its ends.
    const along = (its: string, alpha: number) =>
      fade(
        g,
        w,
        [0, alpha, alpha, alpha, alpha, 0].map((a) => clear(its, a)),
        'x',
      );
    g.fillStyle = along(colour, strength);
    g.fillRect(0, 2, w, h - 4);
    g.fillStyle = along(GOLD, 1);
    for (const y of [1, h - 3]) g.fillRect(0, y, w, 2);
  };

/** The air behind a hero: dark at the edges, ablaze about a point. */
export function heavens(g: Pen, w: number, h: number, y: number, tone: Tone, light = GOLD_LIGHT): void {
  // The larger of the two measures lets the light fill tall pages as well: 640 by 1386 gives a
  // radius of about 832.
  g.fillStyle = glow(g, w / 2, y, Math.max(w, h * 0.6), [tone.light, tone.base, tone.dark, '#140a0a', '#0b0606']);
  g.fillRect(0, 0, w, h);
  sunburst(g, w / 2, y, Math.max(w, h * 0.6), light, 0.3);
  shine(g, w / 2, y, w * 0.45, light, 0.6);
}

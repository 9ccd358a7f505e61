// Strokes and surfaces that the pictures share.
import { dice, type Pen } from './canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK, type Tone } from './colours';
import { outlineFour } from './four';

/** Corners cut out in a quarter circle, as on old lacquer boxes. */
export function notched(g: Pen, x: number, y: number, w: number, h: number, r: number): void {
  // No more than half of either side, or neighbouring notches would overlap, and not below 0,
  // which `arc` refuses. A radius of 8 in a box of 10 by 6 becomes 3.
  const c = Math.max(0, Math.min(r, w / 2, h / 2));
  g.beginPath();
  g.moveTo(x + c, y);
  g.lineTo(x + w - c, y);
  // Each arc has its centre on the corner itself and runs anticlockwise, so it bends into the box.
  // Clockwise it would go round the outside.
  g.arc(x + w, y, c, Math.PI, Math.PI / 2, true);
  g.lineTo(x + w, y + h - c);
  g.arc(x + w, y + h, c, -Math.PI / 2, Math.PI, true);
  g.lineTo(x + c, y + h);
  g.arc(x, y + h, c, 0, -Math.PI / 2, true);
  g.lineTo(x, y + c);
  g.arc(x, y, c, Math.PI / 2, 0, true);
  g.closePath();
}

export function rounded(g: Pen, x: number, y: number, w: number, h: number, r: number): void {
  g.beginPath();
  g.roundRect(x, y, w, h, Math.max(0, Math.min(r, w / 2, h / 2)));
}

export function disc(g: Pen, x: number, y: number, r: number): void {
  g.beginPath();
  g.arc(x, y, Math.max(0, r), 0, Math.PI * 2);
}

export function polygon(g: Pen, ...points: readonly (readonly [number, number])[]): void {
  g.beginPath();
  // `lineTo` on an empty path only sets the starting point, so the first point needs no `moveTo`.
  for (const [x, y] of points) g.lineTo(x, y);
  g.closePath();
}

export function line(g: Pen, colour: string, width: number, ...points: readonly (readonly [number, number])[]): void {
  g.beginPath();
  for (const [x, y] of points) g.lineTo(x, y);
  // Colour and width stay set on the pen afterwards, as nothing is saved here.
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.stroke();
}

/** Colours from top to bottom, or from left to right. */
export function fade(g: Pen, length: number, colours: readonly string[], along: 'x' | 'y' = 'y', from = 0) {
  // The gradient lies in the pen's current coordinates, not in those of the shape. A shape that
  // begins elsewhere than at 0 needs `from`.
  const to = from + length;
  const gradient = along === 'y' ? g.createLinearGradient(0, from, 0, to) : g.createLinearGradient(from, 0, to, 0);
  colours.forEach((colour, i) => {
    // Stops are evenly spaced: five colours fall on 0, 0.25, 0.5, 0.75 and 1. For a single colour
    // the divisor stays 1, since 0 / 0 would be no valid stop.
    gradient.addColorStop(i / Math.max(1, colours.length - 1), colour);
  });
  return gradient;
}

export function glow(g: Pen, x: number, y: number, r: number, colours: readonly string[]) {
  // With a radius of 0 both circles would be the same, and such a gradient paints nothing.
  const gradient = g.createRadialGradient(x, y, 0, x, y, Math.max(0.01, r));
  colours.forEach((colour, i) => {
    gradient.addColorStop(i / Math.max(1, colours.length - 1), colour);
  });
  return gradient;
}

export const goldRim = (g: Pen, h: number) => fade(g, h, [GOLD_LIGHT, GOLD, GOLD_DARK, GOLD, GOLD_LIGHT]);

/**
 * Takes `#rrggbb` and replaces any alpha after it; a short `#rgb` doesn't work. The alpha must lie
 * between 0 and 1: 0.45 gives 114.75, rounded to 115, so GOLD becomes `#d9b46c73`.
 */
export const clear = (colour: string, alpha: number): string =>
  `${colour.slice(0, 7)}${Math.round(alpha * 255)
    .toString(16)
    .padStart(2, '0')}`;

/** Draws the same on the left and, mirrored, on the right. */
export function mirrored(g: Pen, w: number, draw: () => void) {
  // `draw` runs twice in the same coordinates from 0 to w; the second time x lands on w - x.
  // Whatever the first run leaves set on the pen also holds for the second.
  draw();
  g.save();
  g.translate(w, 0);
  g.scale(-1, 1);
  draw();
  g.restore();
}

interface Writing {
  readonly font?: 'Song' | 'Brush';
  readonly fill?: string | CanvasGradient;
  readonly edge?: string;
  /**
   * Counted across the outline, whose inner half then disappears under the fill.
   */
  readonly edgeWidth?: number;
  readonly align?: 'left' | 'center' | 'right';
  /** The greatest width; a longer text is written smaller. */
  readonly within?: number;
}

/**
 * The part of the text's width that lies to the left of x.
 */
const SHARE_ON_LEFT = { left: 0, center: 0.5, right: 1 };

/** Writes a line with its middle at y. */
export function write(g: Pen, text: string, x: number, y: number, size: number, how: Writing = {}): void {
  const { font = 'Brush', fill = GOLD_LIGHT, edge, edgeWidth = Math.max(2, size / 9), align = 'center', within } = how;
  const other = font === 'Song' ? 'Brush' : 'Song';
  g.save();
  g.font = `${size}px ${font}, ${other}`;
  // Measured at full size, so the font must be set before. A `within` of 0 counts as no limit.
  const width = within ? g.measureText(text).width : 0;
  // Width grows in step with size: a text of size 40 that is 200 wide and has to fit in 150 gets
  // 40 * 150 / 200 = 30.
  const fitted = within && width > within ? (size * within) / width : size;
  g.font = `${fitted}px ${font}, ${other}`;
  g.textBaseline = 'alphabetic';
  // One fixed sign is measured rather than the text, so that lines of equal size share a baseline
  // whatever they say. With 30 above the baseline and 4 below it, the baseline goes to y + 13, and
  // the sign reaches from y - 17 to y + 17.
  const box = g.measureText('国');
  const base = y + (box.actualBoundingBoxAscent - box.actualBoundingBoxDescent) / 2;
  // The brackets in the pattern keep each 4 as a part of its own: `14级` becomes `1`, `4`, `级`.
  const parts = font === 'Brush' ? text.split(/(4)/) : [text];
  const start = x - SHARE_ON_LEFT[align] * g.measureText(text).width;
  const put = (isEdge: boolean) => {
    let at = start;
    for (const part of parts) {
      // The font is asked again because a Song text that is just `4` is also a single part equal
      // to `4`.
      const isFour = part === '4' && font === 'Brush';
      if (isFour) outlineFour(g, at, base, fitted);
      if (isEdge && isFour) g.stroke();
      else if (isEdge) g.strokeText(part, at, base);
      else if (isFour) g.fill();
      else g.fillText(part, at, base);
      // The drawn 4 takes up the width of the font's own, so the parts add up to the width from
      // which `start` was reckoned.
      at += g.measureText(part).width;
    }
  };
  if (edge) {
    g.lineJoin = 'round';
    g.strokeStyle = edge;
    g.lineWidth = edgeWidth;
    // The edge of the whole text comes before any fill. Otherwise the edge of one sign would run
    // over its neighbour.
    put(true);
  }
  g.fillStyle = fill;
  put(false);
  g.restore();
}

/** A lacquered surface with its gold rim: buttons, plates, badges. */
export function lacquer(g: Pen, w: number, h: number, tone: Tone, corner = 8): void {
  notched(g, 0.5, 0.5, w - 1, h - 1, corner);
  g.fillStyle = INK;
  g.fill();
  notched(g, 1.5, 1.5, w - 3, h - 3, corner);
  // The base colour stands twice, at 1/3 and 2/3, which keeps the middle third even.
  g.fillStyle = fade(g, h, [tone.light, tone.base, tone.base, tone.dark]);
  g.fill();
  g.save();
  // Clips to the path just filled, which is still the current one. Only `restore` lifts the clip
  // again.
  g.clip();
  g.fillStyle = fade(g, h * 0.5, ['#ffffff3c', '#ffffff08']);
  g.beginPath();
  // The centre lies on the upper edge, so only the lower half of the ellipse shows, as a gloss.
  g.ellipse(w / 2, 0, w * 0.62, h * 0.46, 0, 0, Math.PI * 2);
  g.fill();
  g.restore();
  notched(g, 2, 2, w - 4, h - 4, corner);
  g.strokeStyle = goldRim(g, h);
  g.lineWidth = 2;
  g.stroke();
  // Small pieces have no room for the second, inner line.
  if (h < 34 || w < 34) return;
  notched(g, 5.5, 5.5, w - 11, h - 11, corner - 1);
  g.strokeStyle = clear(GOLD, 0.45);
  g.lineWidth = 1;
  g.stroke();
}

/** Ink-dyed paper, dark enough for light writing, with a hair line of gold. */
export function inkPaper(g: Pen, w: number, h: number, options: { corner?: number; lit?: boolean; rim?: string } = {}) {
  const { corner = 6, lit = false, rim = '#8a6a3c' } = options;
  notched(g, 0.5, 0.5, w - 1, h - 1, corner);
  g.fillStyle = fade(g, h, lit ? ['#4c3b2d', '#3a2c22', '#33261d'] : ['#332820', '#29201a', '#241c17']);
  g.fill();
  notched(g, 1.5, 1.5, w - 3, h - 3, corner);
  g.strokeStyle = rim;
  g.lineWidth = 1.5;
  g.stroke();
}

/** Cloud scroll, the ornament of corners and ends; drawn to the right of x. */
export function cloud(g: Pen, x: number, y: number, size: number, colour: string): void {
  g.save();
  g.translate(x, y);
  // The curves below are drawn 24 units wide. The line scales with them: at size 12 it is 1 thick.
  g.scale(size / 24, size / 24);
  g.strokeStyle = colour;
  g.lineWidth = 2;
  g.lineCap = 'round';
  g.beginPath();
  g.moveTo(0, 0);
  g.bezierCurveTo(4, -8, 14, -8, 14, -1);
  g.bezierCurveTo(14, 4, 7, 4, 7, 0);
  g.bezierCurveTo(7, -2, 10, -2, 10, 0);
  g.moveTo(14, -1);
  g.bezierCurveTo(17, -5, 22, -4, 24, 0);
  g.moveTo(0, 0);
  g.bezierCurveTo(5, 8, 16, 8, 24, 0);
  g.stroke();
  g.restore();
}

/** A border of square spirals (回纹), `size` high. */
export function fret(g: Pen, x: number, y: number, length: number, size: number, colour: string): void {
  // As many spirals as fit at 1.25 sizes each, then stretched to fill the length: 104 at size 8
  // gives 10 with a step of 10.4. There is at least one.
  const count = Math.max(1, Math.floor(length / (size * 1.25)));
  const step = length / count;
  const s = size;
  g.save();
  g.strokeStyle = colour;
  g.lineWidth = Math.max(1, size / 8);
  g.beginPath();
  for (let i = 0; i < count; i++) {
    const at = x + i * step;
    g.moveTo(at, y + s);
    g.lineTo(at, y);
    g.lineTo(at + s, y);
    g.lineTo(at + s, y + s * 0.75);
    g.lineTo(at + s * 0.38, y + s * 0.75);
    g.lineTo(at + s * 0.38, y + s * 0.38);
    g.lineTo(at + s * 0.68, y + s * 0.38);
    g.moveTo(at, y + s);
    g.lineTo(at + step, y + s);
  }
  g.stroke();
  g.restore();
}

/** A brush stroke, thick at its beginning and dry at its end. */
export function stroke(
  g: Pen,
  points: readonly (readonly [number, number])[],
  width: number,
  colour: string,
  seed = 'ink',
) {
  const roll = dice(seed);
  g.save();
  g.strokeStyle = colour;
  g.lineCap = 'round';
  g.lineJoin = 'round';
  for (let hair = 0; hair < 5; hair++) {
    // Five hairs side by side: at width 10 they lie at -3.4, -1.7, 0, 1.7 and 3.4.
    const off = (hair - 2) * width * 0.17;
    g.lineWidth = width * (0.3 + roll() * 0.3);
    g.globalAlpha = 0.55 + roll() * 0.35;
    g.beginPath();
    points.forEach(([x, y], i) => {
      const wobble = (roll() - 0.5) * width * 0.14;
      // The hairs start fully spread and draw together to 0.6 from the second point on.
      if (i === 0) g.moveTo(x + off, y + wobble);
      else g.lineTo(x + off * 0.6, y + off * 0.6 + wobble);
    });
    g.stroke();
  }
  g.restore();
}

/** Hills in washes of ink, the far ones pale. */
export function hills(g: Pen, w: number, base: number, height: number, colour: string, seed: string, rough = 5): void {
  const roll = dice(seed);
  // Each further wave is quicker and lower. Five weights add up to about 2.28, so the division by
  // 2.3 below keeps the ridge just under `height`; more waves could rise above it.
  const waves = Array.from(
    { length: rough },
    (_, i) => [(i + 1) * (0.7 + roll() * 0.6), roll() * 6.3, 1 / (i + 1)] as const,
  );
  g.beginPath();
  g.moveTo(0, base);
  // Goes on past w, so that the last step of 4 covers the right edge.
  for (let x = 0; x <= w + 4; x += 4) {
    let rise = 0;
    for (const [pace, phase, weight] of waves) rise += Math.abs(Math.sin((x / w) * Math.PI * pace + phase)) * weight;
    g.lineTo(x, base - (rise / 2.3) * height);
  }
  g.lineTo(w + 4, base);
  g.closePath();
  g.fillStyle = fade(g, height * 1.05, [colour, clear(colour, 0.55), clear(colour, 0)], 'y', base - height);
  g.fill();
}

// Flat colours inside a dark outline: what keeps a figure of fifty pixels readable in a crowd.
import { Path2D } from '@napi-rs/canvas';
import type { Pen } from '../../brush/canvas';

export const EDGE = '#23150f';
const OUTLINE = 1.7;

/**
 * Blends red, green and blue separately. Both colours must be written as `#rrggbb`; an opacity at
 * the end would be dropped. White darkened by 0.3 becomes `#bbb7bd`.
 */
function mix(colour: string, other: string, share: number): string {
  const part = (hex: string, at: number) => Number.parseInt(hex.slice(at, at + 2), 16);
  const parts = [1, 3, 5].map((at) => Math.round(part(colour, at) * (1 - share) + part(other, at) * share));
  return `#${parts.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

export const darker = (colour: string, share = 0.3): string => mix(colour, '#1c1024', share);
export const lighter = (colour: string, share = 0.35): string => mix(colour, '#fffbee', share);

/**
 * Two half turns, because an arc that ends where it starts draws nothing.
 */
export const oval = (x: number, y: number, rx: number, ry = rx): string =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${rx * 2} 0a${rx} ${ry} 0 1 0 ${-rx * 2} 0Z`;

/** Outlined, and lit from above. */
export function solid(g: Pen, outline: string, colour: string): void {
  const path = new Path2D(outline);
  // The light runs over the shape's own height, so a small part is shaded as fully as a large one.
  const [, top, , bottom] = path.computeTightBounds();
  const light = g.createLinearGradient(0, top, 0, bottom);
  light.addColorStop(0, lighter(colour, 0.24));
  light.addColorStop(0.45, colour);
  light.addColorStop(1, darker(colour, 0.18));
  g.strokeStyle = EDGE;
  g.lineWidth = OUTLINE;
  // Stroked before the fill, which then covers the inner half of the line.
  g.stroke(path);
  g.fillStyle = light;
  g.fill(path);
}

export function patch(g: Pen, outline: string, colour: string): void {
  g.fillStyle = colour;
  g.fill(new Path2D(outline));
}

export function thread(g: Pen, way: string, colour: string, width: number): void {
  g.strokeStyle = colour;
  g.lineWidth = width;
  g.stroke(new Path2D(way));
}

/** An outlined line: a limb, a shaft, a ribbon. */
export function rod(g: Pen, way: string, colour: string, width: number): void {
  // The wider dark line stays visible by 0.85 on either side.
  thread(g, way, EDGE, width + OUTLINE);
  thread(g, way, colour, width);
}

/**
 * Calls can be nested; restoring also undoes pen settings changed by `draw`.
 */
export function at(g: Pen, x: number, y: number, degrees: number, draw: () => void): void {
  g.save();
  g.translate(x, y);
  g.rotate((degrees * Math.PI) / 180);
  draw();
  g.restore();
}

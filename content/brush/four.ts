// The 4 of the brush font is closed, and looks like its 9. So an open one is written instead.
import type { Pen } from './canvas';

/**
 * The outlines of its two strokes, from the left end of the baseline and in parts of the font's size. They are rounded at
 * these points. A corner is named twice.
 */
const FOUR: readonly (readonly (readonly [number, number])[])[] = [
  [
    [0.17, -0.76],
    [0.21, -0.81],
    [0.27, -0.77],
    [0.25, -0.68],
    [0.14, -0.4],
    [0.14, -0.4],
    [0.25, -0.405],
    [0.42, -0.45],
    [0.44, -0.38],
    [0.41, -0.335],
    [0.2, -0.3],
    [0.06, -0.265],
    [0.01, -0.29],
    [0.01, -0.35],
    [0.07, -0.48],
  ],
  [
    [0.255, -0.6],
    [0.33, -0.645],
    [0.375, -0.6],
    [0.35, -0.4],
    [0.325, -0.2],
    [0.305, -0.05],
    [0.262, -0.02],
    [0.225, -0.06],
    [0.24, -0.3],
  ],
];

/** Makes the 4 the path of the pen. */
export function outlineFour(g: Pen, x: number, base: number, size: number): void {
  g.beginPath();
  for (const points of FOUR) {
    const corners = points.map(([right, up]) => [x + right * size, base + up * size] as const);
    corners.forEach(([cornerX, cornerY], i) => {
      const [nextX, nextY] = corners[(i + 1) % corners.length];
      const end = [(cornerX + nextX) / 2, (cornerY + nextY) / 2] as const;
      if (i) g.quadraticCurveTo(cornerX, cornerY, ...end);
      else g.moveTo(...end);
    });
    const [[firstX, firstY], [secondX, secondY]] = corners;
    g.quadraticCurveTo(firstX, firstY, (firstX + secondX) / 2, (firstY + secondY) / 2);
  }
}

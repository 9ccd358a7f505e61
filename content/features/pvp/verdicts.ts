/*
 * Draws the two round seals for a win and a loss. Both come from verdict(), where each measure
 * follows from half the width, so a seal keeps its proportions at other sizes.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD_LIGHT, INK } from '../../brush/colours';
import { disc, glow, write } from '../../brush/shapes';

const verdict =
  (word: string, colours: readonly string[], fill: string): Draw =>
  (g, w, h) => {
    const r = w / 2;
    disc(g, r, h / 2, 0.9 * r);
    g.fillStyle = glow(g, r, 0.75 * r, 1.12 * r, colours);
    g.fill();
    g.strokeStyle = fill;
    g.lineWidth = 0.09 * r;
    g.stroke();
    write(g, word, r, h / 2, 1.19 * r, { fill, edge: INK });
  };

/** The seals by which every log and result tells who won. */
export const won = verdict('胜', ['#e0502c', '#701810'], GOLD_LIGHT);
export const lost = verdict('负', ['#5a6474', '#20242c'], '#c4ccd8');

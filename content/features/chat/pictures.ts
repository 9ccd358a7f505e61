/*
 * Paints the chat window: plates, fields, speech bubbles, two small signs and the expressions.
 * Plates and bubbles come from factories that take colours and a rim, so each pair of looks shares
 * one shape. A player's own bubble is the other one in green, turned round by flipped. Expressions
 * are made on demand from the number in their name.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, GOLD_DARK, TONES } from '../../brush/colours';
import { flipped } from '../../brush/flipped';
import { clear, fade, lacquer, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { card, strip } from '../../pictures/panels';
import { all, line, oval, rod, shape } from '../../pictures/pictograms';
import { EXPRESSIONS } from './faces';

/**
 * The outline is set in by one pixel, so that the rim of 1.5 is not cut off at the edge of the
 * canvas.
 */
const plate =
  (fill: string, rim: string, corner: number): Draw =>
  (g, w, h) => {
    rounded(g, 1, 1, w - 2, h - 2, corner);
    g.fillStyle = fill;
    g.fill();
    g.strokeStyle = rim;
    g.lineWidth = 1.5;
    g.stroke();
  };

/** A speech bubble whose tail points to the left. */
const bubble =
  (colours: string[], rim: string): Draw =>
  (g, w, h) => {
    // The body starts at x 10, which leaves 9 pixels for the tail with its tip at (1, 20).
    const [left, right, top, bottom] = [10, w - 1, 1, h - 1];
    g.beginPath();
    // The path starts at the tail's lower joint, and closePath draws the last piece of the left
    // side back to it. The tail takes y 16 to 30, clear of the upper corner, which ends at y 11. A
    // height under 41 would let the lower corner run into it; the frames here are 52 high.
    g.moveTo(left, 30);
    g.lineTo(1, 20);
    g.lineTo(left, 16);
    g.arcTo(left, top, right, top, 10);
    g.arcTo(right, top, right, bottom, 10);
    g.arcTo(right, bottom, left, bottom, 10);
    g.arcTo(left, bottom, left, top, 10);
    g.closePath();
    g.fillStyle = fade(g, h, colours);
    g.fill();
    g.strokeStyle = rim;
    g.lineWidth = 1.5;
    g.stroke();
  };

/**
 * The cords reach down to y 24 and the gong begins at y 21, so the disc, drawn later, hides their
 * ends.
 */
const gong = all(
  rod('red', 'M16 10h68M36 10v14M64 10v14', 6),
  shape('gold', oval(50, 56, 35)),
  line(oval(50, 56, 25), '#a0640f', 3),
  shape('orange', oval(50, 56, 10)),
);
const speech = all(
  shape('paper', 'M30 72C-10 56 4 10 50 10S108 74 50 76L24 92z'),
  line('M32 44h.1M51 44h.1M70 44h.1', '#b5241a', 12),
);

/**
 * In the family of expressions the captured digits are text and count from 1. Number 0 or one past
 * the end finds nothing in the list and falls back to the first face, so there is a picture for
 * any number.
 */
export default {
  frames: {
    chat: {
      chat_plate: [60, 56, plate('#140c08d0', clear(GOLD, 0.6), 10)],
      chat_field: [60, 60, plate('#120d0a', GOLD_DARK, 8)],
      chat_tray: [60, 60, plate('#1a130f', GOLD, 8)],
      chat_notice: [60, 52, card({ lit: true })],
      chat_chosen: [150, 46, (g, w, h) => lacquer(g, w, h, TONES.red)],
      chat_time: [240, 28, strip('#15100d')],
      chat_bubble_other: [80, 52, bubble(['#4c3b2d', '#3f3026', '#3f3026'], '#8a6a3c')],
      chat_bubble_own: [80, 52, flipped(bubble(['#335a54', '#274743', '#274743'], '#7fae9a'))],
      chat_gong: [42, 42, hundred(gong)],
      chat_speech: [32, 32, hundred(speech)],
    },
  },
  families: [[/^expression2\.f(\d+)$/, ([, n]) => [60, 60, hundred(EXPRESSIONS[Number(n) - 1] ?? EXPRESSIONS[0])]]],
} satisfies Pictures;

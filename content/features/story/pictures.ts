/*
 * Paints the story's chat paper, name plate and golden arrow for going on. Both papers start with
 * their ground and then get pale clouds through `mirrored`.
 */
import type { Draw } from '../../brush/canvas';
import { GOLD, TONES } from '../../brush/colours';
import { clear, cloud, fret, inkPaper, lacquer, mirrored } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { shape } from '../../pictures/pictograms';

const chatPaper: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 16, rim: GOLD });
  // The band keeps 24 free on both sides: in the chat picture, 628 wide, it is 580 long.
  fret(g, 24, h - 24, w - 48, 12, clear(GOLD, 0.3));
  mirrored(g, w, () => cloud(g, 22, h - 58, 60, clear(GOLD, 0.16)));
};

const namePlate: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.red, 12);
  mirrored(g, w, () => cloud(g, 10, h / 2, 22, clear(GOLD, 0.8)));
};

export default {
  frames: {
    story: { name_plate: [240, 56, namePlate], go_on: [30, 30, hundred(shape('gold', 'M8 14L50 30L92 14L50 88z'))] },
  },
  addresses: [[/\/chatBg$/, () => [628, 224, chatPaper]]],
} satisfies Pictures;

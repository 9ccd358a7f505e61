/*
 * Paints the on and off switch and the small icons of the settings. One function makes both
 * switches, so their track and knob keep the same size, and another gives every icon the same 48
 * by 48 frame.
 */
import type { Made } from '../../brush/canvas';
import { GOLD, GOLD_DARK, GOLD_LIGHT, INK } from '../../brush/colours';
import { disc, fade, rounded, write } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { hundred } from '../../pictures/goods';
import { all, crown, drum, oval, type Pictogram, ranks, rod, shape, swords } from '../../pictures/pictograms';

const toggle = (isOn: boolean): Made => [
  104,
  48,
  (g, w, h) => {
    // The track is 40 high and its corner radius is 20, so its ends are half circles.
    rounded(g, 2, 4, w - 4, h - 8, h / 2 - 4);
    g.fillStyle = isOn ? fade(g, h, ['#1c5a2c', '#4da858']) : INK;
    g.fill();
    g.strokeStyle = isOn ? GOLD : GOLD_DARK;
    g.lineWidth = 2;
    g.stroke();
    write(g, isOn ? '开' : '关', isOn ? 32 : w - 32, h / 2, 22, { fill: isOn ? '#ffffff' : '#9c8f78', edge: INK });
    // The knob takes the side that the word leaves free: when on, the word is at 32 and the knob
    // at 80; when off, they are at 72 and 24.
    disc(g, isOn ? w - h / 2 : h / 2, h / 2, h / 2 - 3);
    g.fillStyle = fade(g, h, isOn ? [GOLD_LIGHT, GOLD, GOLD_DARK] : ['#b0a898', '#5f5b55']);
    g.fill();
  },
];

const notes = all(
  rod('gold', 'M38 74V20L82 10V64', 6),
  shape('gold', oval(26, 76, 15, 12)),
  shape('gold', oval(70, 66, 15, 12)),
);
const about = (what: Pictogram): Made => [48, 48, hundred(what)];

export default {
  frames: {
    settings: {
      switch_on: toggle(true),
      switch_off: toggle(false),
      about_warning: about(swords),
      about_sound: about(drum),
      about_music: about(notes),
      about_figures: about(ranks),
      about_vip: about(crown),
    },
  },
} satisfies Pictures;

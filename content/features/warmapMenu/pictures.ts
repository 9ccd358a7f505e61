// The ring of buttons around a tile.
import type { Draw, Made } from '../../brush/canvas';
import { GOLD, GOLD_LIGHT, quality, TONES, type Tone } from '../../brush/colours';
import { clear, disc, fade, inkPaper, line, notched, polygon, rounded } from '../../brush/shapes';
import type { Pictures } from '../../features';
import { knob } from '../../pictures/buttons';
import { cart, glaive, horse, signet } from '../../pictures/items/things';
import { DARK_STAR, GOLD_STAR, star } from '../../pictures/marks';
import { groove } from '../../pictures/panels';
import * as p from '../../pictures/pictograms';
import { thingAt } from '../../pictures/thingAt';

const { red, jade, gold, ink } = TONES;
const blue = quality(3);

/**
 * Drawn in a square of 100, and shared by the scout button and the scout notice, so a change shows
 * in both.
 */
const eye = p.all(
  p.shape('paper', 'M2 50Q50 0 98 50Q50 100 2 50z'),
  p.shape('bronze', p.oval(50, 50, 20)),
  p.shape('ink', p.oval(50, 50, 7)),
  p.line('M39 42q3-5 8-6', '#ffffff', 4),
);
const lens = p.all(
  p.rod('wood', 'M64 64L90 90', 11),
  p.shape('gold', p.oval(42, 42, 34)),
  p.shape('blue', p.oval(42, 42, 24)),
  p.line('M27 40q2-12 14-14', '#ffffff', 5),
);

/** The caption is written on the band at its foot. */
const operation = (thing: p.Pictogram, tone: Tone): Made => [
  86,
  86,
  (g, w) => {
    // The knob is 80 wide in a picture of 86, so it moves 3 to the right. The pen is restored
    // afterwards because the band below is measured from the picture's own edge.
    g.save();
    g.translate(3, 0);
    // The thing sits 7 above the middle of the knob, to leave room for the band.
    knob(tone, (pen) => thingAt(pen, thing, 0, -7, 52))(g, 80, 80);
    g.restore();
    // Drawn after the knob, so it covers the knob's lower part. It runs from y 58 to 84 and is
    // nearly opaque, to keep the caption readable over any tone.
    rounded(g, 12, 58, w - 24, 26, 9);
    g.fillStyle = clear(ink.dark, 0.94);
    g.fill();
    g.strokeStyle = GOLD;
    g.lineWidth = 1.5;
    g.stroke();
  },
];

const ring: Draw = (g, w, h) => {
  g.translate(w / 2, h / 2);
  // The broad band is 22 wide around radius 134, so it reaches from 123 to 145, exactly where the
  // two thin lines run along its edges.
  for (const [radius, width, colour] of [
    [134, 22, clear(ink.dark, 0.45)],
    [145, 2.5, GOLD_LIGHT],
    [123, 1.5, GOLD],
  ] as const) {
    disc(g, 0, 0, radius);
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.stroke();
  }
  g.fillStyle = clear(GOLD_LIGHT, 0.85);
  // The turns add up: 24 steps of 15 degrees make a full circle, after which the pen points as it
  // did before.
  for (let i = 0; i < 24; i++) {
    g.rotate(Math.PI / 12);
    // Always the same diamond at the top, centred on radius 134, the middle of the band; the
    // turned pen carries it around the ring.
    polygon(g, [0, -139], [4, -134], [0, -129], [-4, -134]);
    g.fill();
  }
};

/**
 * The transparency is set and not put back, so what infoBox draws after calling this is slightly
 * see-through too.
 */
const paper: Draw = (g, w, h) => {
  g.globalAlpha = 0.94;
  inkPaper(g, w, h, { corner: 8, rim: GOLD });
};

const infoBox: Draw = (g, w, h) => {
  paper(g, w, h);
  // The strip for the heading ends at y 40, where the thin line is drawn beneath it. Its shade is
  // darkest in the middle and clear at both ends, so no side edges show.
  notched(g, 4, 4, w - 8, 36, 5);
  g.fillStyle = fade(g, w, ['#00000000', '#000000aa', '#00000000'], 'x');
  g.fill();
  line(g, clear(GOLD, 0.5), 1, [16, 40], [w - 16, 40]);
};

export default {
  frames: {
    warMap: {
      warMap_menu_move: operation(cart(p.gate), jade),
      warMap_menu_seize: operation(p.banner('占'), gold),
      warMap_menu_info: operation(lens, jade),
      warMap_menu_goto: operation(horse('paper'), gold),
      warMap_menu_buff: operation(p.rise, jade),
      warMap_menu_call: operation(p.drum, blue),
      warMap_menu_enter: operation(p.gate, blue),
      warMap_menu_defend: operation(p.shield('守'), blue),
      warMap_menu_scout: operation(eye, blue),
      warMap_menu_attack: operation(p.swords, red),
      warMap_menu_introduce: operation(p.list, jade),
      warMap_menu_join: operation(p.helmet, red),
      warMap_menu_declare: operation(p.scroll('檄'), red),
      warMap_menu_runFor: operation(signet('gold'), blue),
      warMap_menu_levy: operation(p.ingots, jade),
      warMap_menu_boss: operation(glaive, red),
      warMap_menuRing: [300, 300, ring],
      warMap_infoBg: [320, 90, infoBox],
      warMap_barBg: [200, 20, groove],
      warMap_collectIcon_0: [34, 34, star(DARK_STAR, GOLD)],
      warMap_collectIcon_1: [34, 34, star(GOLD_STAR)],
      warMap_scoutNotice: [58, 58, knob(blue, (g) => thingAt(g, eye, 0, 0, 42))],
      warMap_listBg: [60, 60, paper],
    },
  },
} satisfies Pictures;

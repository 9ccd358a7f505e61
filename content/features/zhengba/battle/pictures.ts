/*
 * Paints the frames of a battle screen and its paper backdrop. Three helpers for signs, round
 * bosses and dark plates work at a place the caller gives, and the larger pictures are put
 * together from them. Red marks the attackers and blue the defenders, both on the board and on the
 * side strips. Some helpers return only a painter, others a whole entry with its size.
 */
import type { Draw, Made, Pen } from '../../../brush/canvas';
import { GOLD, GOLD_LIGHT, INK, TONES, type Tone } from '../../../brush/colours';
import { clear, disc, fade, fret, inkPaper, lacquer, line, rounded } from '../../../brush/shapes';
import type { Pictures } from '../../../features';
import { seal } from '../../../pictures/marks';
import { drum, hourglass, type Pictogram, swords } from '../../../pictures/pictograms';
import { lost, won } from '../../pvp/verdicts';
import { thing } from '../../sweep/vista';

const BLUE: Tone = { light: '#4f86b8', base: '#2c5a88', dark: '#16304e' };

/**
 * The pictogram is painted from the origin, so that moves to the upper left of a square around x
 * and y. The restore gives the caller its own origin back.
 */
function sign(g: Pen, what: Pictogram, x: number, y: number, size: number): void {
  g.save();
  g.translate(x - size / 2, y - size / 2);
  thing(what)(g, size, size);
  g.restore();
}

/**
 * Without `what` the disc stays empty, as on the notice. A sign gets a square of 1.5 radii, whose
 * corners come about to the rim.
 */
function boss(g: Pen, tone: Tone, x: number, y: number, r: number, what?: Pictogram): void {
  disc(g, x, y, r);
  g.fillStyle = fade(g, 2 * r, [tone.light, tone.dark], 'y', y - r);
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
  if (what) sign(g, what, x, y, 1.5 * r);
}

function plate(g: Pen, x: number, y: number, w: number, h: number): void {
  rounded(g, x + 1, y + 1, w - 2, h - 2, 7);
  g.fillStyle = clear(INK, 0.86);
  g.fill();
  g.strokeStyle = clear(GOLD, 0.8);
  g.lineWidth = 1.5;
  g.stroke();
}

/** A band that fades out at both ends, red for the attackers and blue for the defenders. */
const board: Draw = (g, w, h) => {
  const [red, blue] = [TONES.red.dark, BLUE.dark];
  // Each end fades to the clear form of its own colour, so no other tint shows there. The boss,
  // painted last, sits over the middle, where red turns to blue.
  g.fillStyle = fade(g, w, [clear(red, 0), red, red, blue, blue, clear(blue, 0)], 'x');
  g.fillRect(0, 6, w, h - 12);
  g.fillStyle = fade(g, w, [clear(GOLD, 0), GOLD, clear(GOLD, 0)], 'x');
  // At a height of 48 these lines cover 5 to 7 and 41 to 43, and so hide the band's edges at 6 and
  // 42.
  for (const y of [5, h - 7]) g.fillRect(0, y, w, 2);
  boss(g, TONES.ink, w / 2, h / 2, 22, swords);
};

const notice: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, [TONES.red.dark, TONES.red.base, clear(TONES.red.dark, 0)], 'x');
  // Starts behind the middle of the disc, so no gap shows between them. The surplus on the right
  // falls outside the picture, and the colour is already clear there.
  g.fillRect(h / 2, 6, w, h - 12);
  boss(g, TONES.red, h / 2, h / 2, h / 2 - 2);
};

const sheet: Draw = (g, w, h) => {
  inkPaper(g, w, h, { corner: 0 });
  g.fillStyle = fade(g, 6, [GOLD_LIGHT, TONES.gold.dark]);
  g.fillRect(0, 0, w, 5);
};

const band: Draw = (g, w, h) => {
  lacquer(g, w, h, TONES.red, 0);
  // At 640 wide the frets cover 90 to 240 and 400 to 550, which leaves 160 free in the middle.
  for (const x of [90, w - 240]) fret(g, x, h / 2 - 7, 150, 14, clear(GOLD, 0.35));
};

/**
 * Radius 18 and half the stroke make 19, which fits the half width of 20.
 */
const status = (tone: Tone, what: Pictogram): Made => [40, 40, (g) => boss(g, tone, 20, 20, 18, what)];
const side = (tone: Tone): Made => [300, 34, (g, w, h) => lacquer(g, w, h, tone, 6)];
export default {
  frames: {
    zhengba: {
      'world-img-40': status(TONES.red, swords),
      'world-img-41': status(TONES.ink, hourglass),
      win_2: [42, 42, won],
      lose_2: [42, 42, lost],
      army_view_bg: [84, 72, (g, w, h) => plate(g, 0, 0, w, h)],
    },
    zhengbaBattle: {
      head_plate: [
        140,
        44,
        (g, w, h) => {
          plate(g, 0, 0, w, h);
          // A groove from 8 to 132 and from 29 to 38, which is 124 by 9, exactly the size of
          // `head_bar`. The half in 33.5 puts the edges of the odd width on whole pixels.
          line(g, '#4a3a30', 9, [8, 33.5], [w - 8, 33.5]);
        },
      ],
      head_bar: [
        124,
        9,
        (g, w, h) => {
          g.fillStyle = fade(g, h, ['#b6f07a', '#3f8a24']);
          g.fillRect(0, 0, w, h);
        },
      ],
      board: [320, 48, board],
      notice: [260, 72, notice],
      window_band: [640, 52, band],
      side_attack: side(TONES.red),
      side_defence: side(BLUE),
      row: [80, 80, (g, w, h) => inkPaper(g, w, h, { lit: true })],
      queue_row: [
        300,
        54,
        (g, w, h) => {
          inkPaper(g, w, h, { lit: true });
          disc(g, 24, h / 2, 15);
          g.fillStyle = '#efe3c8';
          g.fill();
        },
      ],
      versus: [72, 72, thing(swords)],
      duel_mark: [96, 56, seal('单挑', '#ff7a5a')],
      call: [
        164,
        66,
        (g, w, h) => {
          // Begins at 30, under the disc that covers 3 to 65, so its left end is hidden. The disc
          // must therefore be painted second.
          plate(g, 30, 4, w - 30, h - 8);
          boss(g, TONES.red, 34, h / 2, 31, drum);
        },
      ],
    },
  },
  addresses: [[/zhengba\/city_window$/, () => [640, 594, sheet]]],
} satisfies Pictures;

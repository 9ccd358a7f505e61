import type { Draw } from '../brush/canvas';
import { GOLD, GOLD_LIGHT, type Tone } from '../brush/colours';
import {
  clear,
  cloud,
  disc,
  fade,
  fret,
  goldRim,
  inkPaper,
  mirrored,
  notched,
  polygon,
  rounded,
} from '../brush/shapes';

export const solid =
  (colour: string): Draw =>
  (g, w, h) => {
    g.fillStyle = colour;
    g.fillRect(0, 0, w, h);
  };

export const card =
  (options: Parameters<typeof inkPaper>[3] = {}): Draw =>
  (g, w, h) =>
    inkPaper(g, w, h, options);

/** The lacquer band that carries a window's title, `band` high, above dyed paper. */
export const windowPaper =
  (band: number): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, h - band, ['#30261e', '#261d17'], 'y', band);
    g.fillRect(0, 0, w, h);
    if (!band) return;
    g.fillStyle = fade(g, band, ['#7e2018', '#5d1611', '#3b0e0b']);
    g.fillRect(0, 0, w, band);
    mirrored(g, w, () => {
      cloud(g, 28, band * 0.5, band * 0.62, clear(GOLD, 0.4));
      cloud(g, 28 + band * 0.62, band * 0.56, band * 0.42, clear(GOLD, 0.25));
    });
    g.fillStyle = goldRim(g, band);
    g.fillRect(0, band - 3, w, 2);
    g.fillStyle = '#00000066';
    g.fillRect(0, band - 1, w, 1);
  };

/** A hollow frame of dark wood with gold on its inner edge. */
export const frame =
  (thick: number): Draw =>
  (g, w, h) => {
    g.lineWidth = thick;
    g.strokeStyle = '#1a120d';
    g.strokeRect(thick / 2, thick / 2, w - thick, h - thick);
    g.lineWidth = 1;
    g.strokeStyle = '#5d4226';
    g.strokeRect(0.5, 0.5, w - 1, h - 1);
    g.lineWidth = 1.5;
    g.strokeStyle = GOLD;
    g.strokeRect(thick - 0.75, thick - 0.75, w - thick * 2 + 1.5, h - thick * 2 + 1.5);
    // Brass corners; they end within the part that a stretched frame leaves alone.
    const size = Math.min(Math.min(w, h) / 2 - 3, 20);
    for (const [x, y, sx, sy] of [
      [0, 0, 1, 1],
      [w, 0, -1, 1],
      [0, h, 1, -1],
      [w, h, -1, -1],
    ] as const) {
      g.save();
      g.translate(x, y);
      g.scale(sx, sy);
      polygon(g, [0, 0], [size, 0], [size - 4, thick], [thick, thick], [thick, size - 4], [0, size]);
      g.fillStyle = '#b98f4c';
      g.fill();
      g.strokeStyle = GOLD_LIGHT;
      g.lineWidth = 1;
      g.stroke();
      g.restore();
    }
  };

/** The background of dialogs. It frames the title itself, since the frame of a dialog begins below the title. */
export const dialogPaper: Draw = (g, w, h) => {
  const [beside, band] = [3, 52];
  g.translate(beside, 0);
  windowPaper(band)(g, w - 2 * beside, h);
  g.beginPath();
  g.rect(0, 0, w, band);
  g.clip();
  frame(6)(g, w - 2 * beside, h);
};

/** A strip that fades out at both ends, behind a heading or under a row. */
export const strip =
  (colour: string, edge = ''): Draw =>
  (g, w, h) => {
    g.fillStyle = fade(g, w, [clear(colour, 0), colour, colour, clear(colour, 0)], 'x');
    g.fillRect(0, 0, w, h);
    if (!edge) return;
    g.fillStyle = fade(g, w, [clear(edge, 0), edge, edge, clear(edge, 0)], 'x');
    g.fillRect(0, 0, w, 1.5);
    g.fillRect(0, h - 1.5, w, 1.5);
  };

/** The bar under a row of tabs. */
export const tabBand: Draw = (g, w, h) => {
  g.fillStyle = fade(g, h, ['#1d1611', '#2f251d', '#1d1611']);
  g.fillRect(0, 0, w, h);
  g.fillStyle = clear(GOLD, 0.7);
  g.fillRect(0, 0, w, 1);
  g.fillStyle = goldRim(g, h);
  g.fillRect(0, h - 2, w, 2);
};

/** The same bar in a picture that is empty for `above` pixels at the top, where the title's band shows. */
export const lowTabBand =
  (above: number): Draw =>
  (g, w, h) => {
    g.translate(0, above);
    tabBand(g, w, h - above);
  };

export const line =
  (colour = GOLD, knot = true): Draw =>
  (g, w, h) => {
    const thick = Math.min(2, h);
    if (h > w) {
      g.fillStyle = fade(g, h, [clear(colour, 0), colour, clear(colour, 0)]);
      g.fillRect((w - thick) / 2, 0, thick, h);
      return;
    }
    g.fillStyle = fade(g, w, [clear(colour, 0), colour, colour, clear(colour, 0)], 'x');
    g.fillRect(0, (h - thick) / 2, w, thick);
    if (!knot || h < 6) return;
    polygon(g, [w / 2 - h, h / 2], [w / 2, 0], [w / 2 + h, h / 2], [w / 2, h]);
    g.fillStyle = GOLD_LIGHT;
    g.fill();
  };

/** The ornament beside a title: a line that ends in a scroll. The title's other side has it mirrored. */
export const flourish: Draw = (g, w, h) => {
  g.fillStyle = fade(g, w, [clear(GOLD, 0), GOLD], 'x');
  g.fillRect(0, h / 2 - 1, w - h * 1.1, 2);
  cloud(g, w - h * 1.15, h / 2, h * 0.95, GOLD_LIGHT);
};

export const groove: Draw = (g, w, h) => {
  g.beginPath();
  g.roundRect(0.5, 0.5, w - 1, h - 1, h / 2);
  g.fillStyle = fade(g, h, ['#0d0a08', '#2b211a']);
  g.fill();
  g.strokeStyle = '#8a6a3c';
  g.lineWidth = 1;
  g.stroke();
};

export const filling =
  (tone: Tone): Draw =>
  (g, w, h) => {
    g.beginPath();
    g.roundRect(0, 0, w, h, Math.min(h / 2, 8));
    g.fillStyle = fade(g, h, [tone.light, tone.light, tone.base, tone.dark]);
    g.fill();
    g.fillStyle = '#ffffff55';
    g.fillRect(Math.min(4, w / 4), h * 0.18, w - Math.min(8, w / 2), Math.max(1, h * 0.14));
  };

/** The square that an item lies on, rimmed in its quality. */
export const cell =
  (tone: Tone, kind: 'item' | 'equip' | 'treasure', empty = false): Draw =>
  (g, w, h) => {
    const inset = w / 7;
    const size = w - inset * 2;
    const edge = (grow: number) => {
      const [at, wide, high] = [inset - grow, size + grow * 2, h - inset * 2 + grow * 2];
      if (kind === 'item') rounded(g, at, at, wide, high, 6);
      else notched(g, at, at, wide, high, kind === 'equip' ? 6 : 12);
    };
    edge(5);
    g.fillStyle = '#000000aa';
    g.fill();
    edge(4);
    g.fillStyle = fade(g, h, [tone.light, tone.base, tone.light]);
    g.fill();
    edge(0);
    g.fillStyle = empty ? '#1c1612' : fade(g, h, [tone.dark, tone.base]);
    g.fill();
    if (!empty) {
      g.save();
      g.clip();
      const shine = g.createRadialGradient(w / 2, h * 0.4, 0, w / 2, h * 0.4, w * 0.5);
      shine.addColorStop(0, clear(tone.light, 0.6));
      shine.addColorStop(1, clear(tone.light, 0));
      g.fillStyle = shine;
      g.fillRect(0, 0, w, h);
      g.restore();
    }
    edge(0.5);
    g.strokeStyle = empty ? '#57452f' : GOLD_LIGHT;
    g.lineWidth = 1;
    g.stroke();
    if (kind === 'item') return;
    for (const [x, y] of [
      [inset, inset],
      [w - inset, inset],
      [inset, h - inset],
      [w - inset, h - inset],
    ] as const) {
      disc(g, x, y, kind === 'treasure' ? 5 : 3);
      g.fillStyle = GOLD;
      g.fill();
    }
  };

/** A hollow rim in the colour of a quality. */
export const rim =
  (tone: Tone, round = false): Draw =>
  (g, w, h) => {
    const trace = (inset: number) =>
      round
        ? disc(g, w / 2, h / 2, Math.min(w, h) / 2 - inset)
        : notched(g, inset, inset, w - inset * 2, h - inset * 2, Math.min(9, w / 10));
    const thick = Math.max(3, Math.min(w, h) / 20);
    trace(thick / 2 + 1);
    g.strokeStyle = '#0c0907';
    g.lineWidth = thick + 2;
    g.stroke();
    g.strokeStyle = fade(g, h, [tone.light, tone.base, tone.light]);
    g.lineWidth = thick;
    g.stroke();
    trace(thick + 1.5);
    g.strokeStyle = GOLD_LIGHT;
    g.lineWidth = 1;
    g.stroke();
  };

/** A frame that hides the corners of the picture in it. */
export const pictureFrame =
  (tone: Tone): Draw =>
  (g, w, h) => {
    for (const [inset, thick, colour] of [
      [4, 8, '#0c0907'],
      [4, 6, fade(g, h, [tone.light, tone.base, tone.light])],
      [7.5, 1, GOLD_LIGHT],
    ] as const) {
      rounded(g, inset, inset, w - inset * 2, h - inset * 2, 6);
      g.strokeStyle = colour;
      g.lineWidth = thick;
      g.stroke();
    }
  };

export const fretBand: Draw = (g, w, h) => {
  g.fillStyle = '#2a201a';
  g.fillRect(0, 0, w, h);
  fret(g, 4, h * 0.2, w - 8, h * 0.6, clear(GOLD, 0.6));
};

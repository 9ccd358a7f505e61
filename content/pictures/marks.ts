/*
 * Draws small signs, buttons' symbols and lettering, sized from the width and height they are
 * given. What needs a colour, tone or text is a function that returns the Draw; the rest are Draws
 * already. The usual course is to lay a path with a shape helper, fill it, and stroke the same
 * path before the next one replaces it. Some of them move, turn or scale the pen and leave it so,
 * which means that a caller who goes on drawing has to save and restore around them.
 */
import type { Draw, Pen } from '../brush/canvas';
import { CINNABAR, GOLD, GOLD_DARK, GOLD_LIGHT, TONES, type Tone } from '../brush/colours';
import { clear, disc, fade, glow, lacquer, notched, polygon, rounded, write } from '../brush/shapes';

export const tick =
  (colour = '#7ee04a'): Draw =>
  (g, w, h) => {
    g.lineCap = 'round';
    g.lineJoin = 'round';
    // The same line twice: a wide dark one, then a narrower one on top, which leaves a rim of 0.05
    // of the shorter side. At 50 pixels the widths are 13 and 8, the rim 2.5.
    for (const [style, width] of [
      ['#0c1a06', 0.26],
      [colour, 0.16],
    ] as const) {
      g.strokeStyle = style;
      g.lineWidth = Math.min(w, h) * width;
      g.beginPath();
      g.moveTo(w * 0.17, h * 0.55);
      g.lineTo(w * 0.42, h * 0.8);
      g.lineTo(w * 0.85, h * 0.2);
      g.stroke();
    }
  };

export const wrong: Draw = (g, w, h) => {
  g.lineCap = 'round';
  for (const [style, width] of [
    ['#2a0503', 0.26],
    ['#e8402c', 0.16],
  ] as const) {
    g.strokeStyle = style;
    g.lineWidth = Math.min(w, h) * width;
    g.beginPath();
    g.moveTo(w * 0.2, h * 0.2);
    g.lineTo(w * 0.8, h * 0.8);
    // Both bars belong to one path, so the dark pass is finished before the bright one starts.
    // Stroked bar by bar, the dark edge of the second would cut through the first.
    g.moveTo(w * 0.8, h * 0.2);
    g.lineTo(w * 0.2, h * 0.8);
    g.stroke();
  }
};

export const box: Draw = (g, w, h) => {
  notched(g, 1.5, 1.5, w - 3, h - 3, 4);
  g.fillStyle = '#17110d';
  g.fill();
  g.strokeStyle = GOLD;
  g.lineWidth = 2;
  g.stroke();
};

export const redDot: Draw = (g, w, h) => {
  const r = Math.min(w, h) / 2;
  disc(g, w / 2, h / 2, r - 0.5);
  g.fillStyle = '#fff0d0';
  g.fill();
  disc(g, w / 2, h / 2, r - 2);
  g.fillStyle = fade(g, h, ['#ff6a4d', '#d41d12', '#a00d08']);
  g.fill();
  g.beginPath();
  g.ellipse(w / 2, h * 0.32, r * 0.45, r * 0.22, 0, 0, Math.PI * 2);
  g.fillStyle = '#ffffff88';
  g.fill();
};

export const lock: Draw = (g, w, h) => {
  // The lock is drawn on a grid of 26 by 33, fitted into the picture and centred. For 52 by 40,
  // `s` is the smaller of 2 and 1.21, the lock is 31.5 wide, and 10.2 pixels stay free on either
  // side.
  const s = Math.min(w / 26, h / 33);
  g.translate((w - 26 * s) / 2, (h - 33 * s) / 2);
  g.scale(s, s);
  for (const [colour, width] of [
    ['#0e0a07', 6.5],
    ['#c9b58d', 3.5],
  ] as const) {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.beginPath();
    g.moveTo(6.5, 17);
    g.lineTo(6.5, 10);
    g.arc(13, 10, 6.5, Math.PI, 0);
    g.lineTo(19.5, 17);
    g.stroke();
  }
  // The body comes after the shackle and hides its feet: the legs run down to 17, the body begins
  // at 14.
  notched(g, 1.5, 14, 23, 17.5, 3);
  g.fillStyle = fade(g, 18, [GOLD_LIGHT, GOLD, GOLD_DARK], 'y', 14);
  g.fill();
  g.strokeStyle = '#0e0a07';
  g.lineWidth = 1.5;
  g.stroke();
  disc(g, 13, 21, 2.8);
  g.fillStyle = '#1d130a';
  g.fill();
  g.fillRect(11.8, 21, 2.4, 6);
};

export const arrow =
  (tone: Tone, turn: 'up' | 'down' | 'left' | 'right'): Draw =>
  (g, w, h) => {
    // The arrow is drawn pointing right and then turned, so length and breadth swap for up and
    // down. A picture 20 wide and 40 high, turned up, gives a = 18.5 and c = 8.5. The shading
    // turns with it: its light side is on top for right, but on the left for up.
    const along = turn === 'up' || turn === 'down' ? h : w;
    const across = turn === 'up' || turn === 'down' ? w : h;
    g.translate(w / 2, h / 2);
    g.rotate({ up: -Math.PI / 2, down: Math.PI / 2, left: Math.PI, right: 0 }[turn]);
    const a = along / 2 - 1.5;
    const c = across / 2 - 1.5;
    polygon(g, [a, 0], [0, -c], [0, -c * 0.42], [-a, -c * 0.42], [-a * 0.6, 0], [-a, c * 0.42], [0, c * 0.42], [0, c]);
    g.fillStyle = fade(g, c * 2, [tone.light, tone.base], 'y', -c);
    g.fill();
    g.strokeStyle = tone.dark;
    g.lineWidth = 1.5;
    g.lineJoin = 'round';
    g.stroke();
  };

/** A bent brush tip that points to the right: pages are turned with it. */
export const chevron: Draw = (g, w, h) => {
  polygon(g, [w * 0.1, h * 0.04], [w * 0.95, h * 0.5], [w * 0.1, h * 0.96], [w * 0.42, h * 0.5]);
  g.fillStyle = fade(g, h, [GOLD_LIGHT, GOLD, GOLD_DARK]);
  g.fill();
  g.strokeStyle = '#1d130a';
  g.lineWidth = 1.5;
  g.lineJoin = 'round';
  g.stroke();
};

export const star =
  (fill: readonly string[], edge = '#3a1d06'): Draw =>
  (g, w, h) => {
    const r = Math.min(w, h) / 2 - 1;
    const points = Array.from({ length: 10 }, (_, i) => {
      // Even points are tips, odd ones the hollows between them, 36 degrees apart, starting
      // straight up. With r = 20 they lie 20 and 9.6 from the middle.
      const reach = i % 2 ? r * 0.48 : r;
      const angle = (i * Math.PI) / 5 - Math.PI / 2;
      // A five-pointed star reaches r upwards but only about 0.81 r downwards, hence the small
      // shift down.
      return [w / 2 + Math.cos(angle) * reach, h / 2 + r * 0.04 + Math.sin(angle) * reach] as const;
    });
    polygon(g, ...points);
    g.fillStyle = fade(g, h, fill);
    g.lineJoin = 'round';
    g.strokeStyle = edge;
    g.lineWidth = Math.max(1, r / 7);
    // Stroked before it is filled, so that the fill covers the inner half of the edge and the
    // points stay sharp.
    g.stroke();
    g.fill();
  };

export const GOLD_STAR = ['#fff4c0', '#ffc93c', '#e08a12'];
export const RED_STAR = ['#ffd0b8', '#ff5a3c', '#b81408'];
export const DARK_STAR = ['#6b6156', '#4a4239', '#2c261f'];

/** A red seal with writing cut out of it, slightly turned when it says that something is done. */
export const seal =
  (text: string, colour = CINNABAR, turn = -0.2): Draw =>
  (g, w, h) => {
    // Spreading counts whole characters, where `text.length` would count a rare one outside the
    // basic plane as two.
    const long = [...text].length;
    // Height or width sets the size, whichever is tighter. Two characters in 100 by 60 give
    // min(37.2, 40) = 37.2, and a frame of 93 by 50.2. An empty text divides by zero, and the
    // height decides.
    const size = Math.min(h * 0.62, (w * 0.8) / long);
    g.translate(w / 2, h / 2);
    g.rotate(turn);
    const bw = size * long + size * 0.5;
    const bh = size * 1.35;
    rounded(g, -bw / 2, -bh / 2, bw, bh, 5);
    g.fillStyle = clear('#1a0806', 0.35);
    g.fill();
    g.strokeStyle = colour;
    g.lineWidth = Math.max(2, size / 10);
    g.stroke();
    rounded(g, -bw / 2 + 5, -bh / 2 + 5, bw - 10, bh - 10, 3);
    g.lineWidth = 1;
    g.stroke();
    write(g, text, 0, 0, size, { fill: colour, edge: '#1a0806', edgeWidth: size / 8 });
  };

/** Written in gold with a brush, no ground: titles and captions. */
export const title =
  (text: string, colours: readonly string[] = [GOLD_LIGHT, '#f2c766', '#c98a2c']): Draw =>
  (g, w, h) => {
    const size = Math.min(h * 0.86, (w * 0.96) / Math.max(1, [...text].length));
    // The gradient spans just the height of the characters, not that of the picture: for h = 40
    // and size 34.4 it starts at 2.8.
    write(g, text, w / 2, h / 2, size, {
      fill: fade(g, size, colours, 'y', (h - size) / 2),
      edge: '#2a1008',
      edgeWidth: size / 6,
      within: w * 0.95,
    });
  };

export const badge =
  (text: string, tone: Tone): Draw =>
  (g, w, h) => {
    lacquer(g, w, h, tone, Math.min(w, h) / 6);
    write(g, text, w / 2, h / 2, Math.min(h * 0.72, (w * 0.86) / Math.max(1, [...text].length)), {
      edge: tone.dark,
      within: w * 0.86,
    });
  };

export const ring =
  (colour: string): Draw =>
  (g, w, h) => {
    const r = Math.min(w, h) / 2;
    disc(g, w / 2, h / 2, r);
    g.fillStyle = glow(g, w / 2, h / 2, r, [
      clear(colour, 0),
      clear(colour, 0.1),
      clear(colour, 0.7),
      clear(colour, 0),
    ]);
    g.fill();
  };

/** The sign for waiting: a turning ring of ink. */
export const spinner: Draw = (g, w, h) => {
  g.translate(w / 2, h / 2);
  // The line grows to nearly 11 pixels, half of which lies outside the radius; the 8 pixels keep
  // it within the picture.
  const r = Math.min(w, h) / 2 - 8;
  g.lineCap = 'round';
  for (let i = 0; i < 40; i++) {
    g.strokeStyle = clear(GOLD_LIGHT, i / 40);
    g.lineWidth = 2 + (i / 40) * 9;
    g.beginPath();
    // Pieces are 1.2 steps long, so that they overlap and show no gaps. Together they cover about
    // 5.4 of the 6.28 radians, which leaves an opening between the strong head and the faint tail.
    g.arc(0, 0, r, (i / 40) * 5.4, ((i + 1.2) / 40) * 5.4);
    g.stroke();
  }
};

export function dark(g: Pen, w: number, h: number, alpha: number): void {
  g.fillStyle = clear('#000000', alpha);
  g.fillRect(0, 0, w, h);
}

export const questionMark: Draw = (g, w, h) => {
  const r = Math.min(w, h) / 2;
  disc(g, w / 2, h / 2, r - 1);
  g.fillStyle = fade(g, h, [TONES.jade.light, TONES.jade.base, TONES.jade.dark]);
  g.fill();
  g.strokeStyle = fade(g, h, [GOLD_LIGHT, GOLD, GOLD_DARK]);
  g.lineWidth = 2;
  g.stroke();
  write(g, '?', w / 2, h / 2, r * 1.3, { font: 'Song', edge: '#00000088', edgeWidth: 3 });
};

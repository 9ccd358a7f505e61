// Paintings behind the first screens. Dark enough for gold titles and light texts, with the light in the middle.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { clear, disc, fade, glow, hills, polygon } from '../brush/shapes';

/**
 * One palette drives a whole picture: the scene passes the same object to its helpers. Order
 * matters in the lists, since `ranges` paints `hills` from first to last and `ground` takes the
 * last one as the colour of the near earth.
 */
interface Light {
  /** From the top to the horizon. */
  readonly sky: readonly string[];
  /** The disc that stands low in the sky, and the light around it. */
  readonly disc: readonly string[];
  readonly halo: string;
  /** Mist between the hills. */
  readonly mist: string;
  /** Hills from far to near. */
  readonly hills: readonly string[];
  /** The colour of what stands before the light. */
  readonly dark: string;
  /** Edges that the light catches, and lamps. */
  readonly rim: string;
}

const DAWN: Light = {
  sky: ['#131c2b', '#26303f', '#5a4148', '#b5613d', '#eda457', '#fbd994'],
  disc: ['#fffbe6', '#ffe9a8', '#ffc766'],
  halo: '#ffcf7a',
  mist: '#ffd9a0',
  hills: ['#c98356', '#8d5642', '#573a38'],
  dark: '#1a1315',
  rim: '#ffc46b',
};

const MOON: Light = {
  sky: ['#070d18', '#0e1b2c', '#1c3447', '#3c5a66', '#7f968f', '#b9c0a6'],
  disc: ['#fffdf0', '#f4f0d4', '#dcdcc0'],
  halo: '#dfe6cf',
  mist: '#c7d3c8',
  hills: ['#5d7a80', '#3a545e', '#20353f'],
  dark: '#0a1218',
  rim: '#ffb45a',
};

const DUSK: Light = {
  sky: ['#1a1420', '#3a1f2b', '#73302f', '#b9502f', '#e28a48', '#f4bd78'],
  disc: ['#fff0c8', '#ff9a5c', '#d8432c'],
  halo: '#ff9a58',
  mist: '#f3b07a',
  hills: ['#9c5542', '#663632', '#3a2224'],
  dark: '#160e10',
  rim: '#ffab5c',
};

/** The host stands before the city at dawn: the login. */
export const cityAtDawn: Draw = (g, w, h) => {
  // The horizon is the anchor for this scene: hills, gate, ground, road and host are all placed as
  // offsets from it. Layers go from back to front, and `sky` has to come first because it fills
  // the whole canvas.
  const horizon = h * 0.62;
  sky(g, w, h, horizon, DAWN, { x: 0.5, y: 0.455, r: 0.3 });
  ranges(g, w, horizon, h, DAWN, 'dawn');
  // The gate's foot lies a little below the line where the ground starts. The ground is painted
  // afterwards and begins transparent, so the wall sinks softly into it instead of ending in a
  // hard edge.
  gate(g, w / 2, horizon + h * 0.03, w * 0.4, DAWN);
  ground(g, w, h, horizon + h * 0.02, DAWN);
  road(g, w, h, horizon + h * 0.02, DAWN);
  host(g, w, h, horizon, DAWN, 'host');
  grain(g, w, h, 'dawn');
};

/** Ships on the river by night: the way into the game. */
export const riverByNight: Draw = (g, w, h) => {
  const horizon = h * 0.52;
  sky(g, w, h, horizon, MOON, { x: 0.66, y: 0.24, r: 0.1 });
  ranges(g, w, horizon, h, MOON, 'river');
  // The last argument repeats the x of the disc given to `sky`. Change both together, or the
  // glitter on the water no longer lies under the moon.
  water(g, w, h, horizon, MOON, 0.66);
  // Each entry holds x, waterline and size as fractions. They run from far to near, with y and
  // size growing together, so a nearer ship is painted over a farther one.
  for (const [x, y, size] of [
    [0.16, 0.545, 0.1],
    [0.84, 0.555, 0.12],
    [0.42, 0.575, 0.16],
    [0.74, 0.65, 0.3],
    [0.2, 0.7, 0.42],
  ] as const) {
    ship(g, w * x, h * y, w * size, MOON);
  }
  // The gradient starts where the rectangle does, at 66% of the height. The nearest ship floats at
  // 70%, so its hull already lies under this veil.
  g.fillStyle = fade(g, h * 0.34, [clear(MOON.dark, 0), clear(MOON.dark, 0.85), MOON.dark], 'y', h * 0.66);
  g.fillRect(0, h * 0.66, w, h * 0.34);
  grain(g, w, h, 'river');
};

/** A camp at dusk: the way to a map or a battle. */
export const campAtDusk: Draw = (g, w, h) => {
  const horizon = h * 0.55;
  sky(g, w, h, horizon, DUSK, { x: 0.34, y: 0.34, r: 0.13 });
  ranges(g, w, horizon, h, DUSK, 'camp');
  ground(g, w, h, horizon + h * 0.02, DUSK);
  const roll = dice('tents');
  // Rows go from far to near: tents grow from 5% to 15.5% of the width while their number per row
  // falls from seven to four, before the road takes its share.
  for (let row = 0; row < 4; row++) {
    const size = w * (0.05 + row * 0.035);
    const y = horizon + h * (0.045 + row * 0.036);
    for (let i = 0; i < 7 - row; i++) {
      // Odd rows are shifted by half a step so that tents don't line up behind each other. In row
      // 0 the slot i = 3 lands between 0.457 and 0.5 of the width for rolls from 0 to 1; that is
      // closer to the middle than the required 0.09, so it is skipped.
      const x = ((i + (row % 2) * 0.5 + 0.2 + roll() * 0.3) / (7 - row)) * w;
      // The road stays free.
      if (Math.abs(x - w / 2) < size + w * (0.04 + row * 0.03)) continue;
      // This roll happens only for a tent that is drawn, while the one for x happens for each
      // slot. Changing the width of the road therefore also changes which later tents are lit.
      tent(g, x, y, size, DUSK, roll() < 0.5);
    }
  }
  host(g, w, h, horizon, DUSK, 'camp');
  grain(g, w, h, 'camp');
};

function sky(g: Pen, w: number, h: number, horizon: number, light: Light, at: { x: number; y: number; r: number }) {
  // The colours are spread from the top to the horizon, but the rectangle covers the full height,
  // so nothing stays unpainted where mist and ground begin transparent.
  g.fillStyle = fade(g, horizon, light.sky);
  g.fillRect(0, 0, w, h);
  // The radius follows the width, not the height, and so the disc stays round in any format. At
  // 1600 by 900 the dawn disc has its centre at (800, 409.5) and a radius of 480.
  const [x, y, r] = [w * at.x, h * at.y, w * at.r];
  g.fillStyle = glow(g, x, y, w * 0.95, [
    clear(light.halo, 0.75),
    clear(light.halo, 0.28),
    clear(light.halo, 0.07),
    clear(light.halo, 0),
  ]);
  g.fillRect(0, 0, w, h);
  // The disc comes after the halo, which would otherwise tint it, and before the clouds, which
  // have to cross it.
  disc(g, x, y, r);
  g.fillStyle = glow(g, x, y, r, light.disc);
  g.fill();
  streaks(g, w, horizon, light);
}

/** Long thin clouds, lit from below. */
function streaks(g: Pen, w: number, horizon: number, light: Light) {
  // The seed contains the palette's dark colour, so changing `dark` also asks for a different set
  // of clouds.
  const roll = dice(`clouds ${light.dark}`);
  for (let i = 0; i < 26; i++) {
    const depth = roll();
    // Clouds keep between 22% and 88% of the way down to the horizon. Their x may lie up to 15% of
    // the width outside, so some are cut by the edges.
    const y = horizon * (0.22 + depth * 0.66);
    const x = w * (roll() * 1.3 - 0.15);
    const length = w * (0.12 + roll() * 0.34);
    const thick = 2 + roll() * 9 * (1.1 - depth * 0.5);
    g.save();
    g.translate(x, y);
    // A circle of radius `length` is squashed into a streak, and its round glow with it: a length
    // of 400 and a thickness of 8 give a factor of 0.02, hence a half height of 8. The translation
    // comes first so that the squashing happens around the cloud's own centre.
    g.scale(1, thick / length);
    g.fillStyle = glow(g, 0, 0, length, [
      clear(depth > 0.4 ? light.halo : (light.sky[2] ?? light.halo), 0.2 + depth * 0.26),
      clear(light.halo, 0.05),
      clear(light.halo, 0),
    ]);
    disc(g, 0, 0, length);
    g.fill();
    g.restore();
  }
  g.strokeStyle = clear(light.dark, 0.7);
  g.lineWidth = 2;
  // Set outside of save and restore, so the round cap stays on the pen after this function
  // returns.
  g.lineCap = 'round';
  // Seven birds in a loose line that climbs to the right, each made of two curved wings that meet
  // at (x, y).
  for (let i = 0; i < 7; i++) {
    const x = w * (0.17 + i * 0.035 + roll() * 0.03);
    const y = horizon * (0.62 - i * 0.012 + roll() * 0.03);
    const s = 5 + roll() * 5;
    g.beginPath();
    g.moveTo(x - s, y - s * 0.5);
    g.quadraticCurveTo(x - s * 0.3, y - s * 0.6, x, y);
    g.quadraticCurveTo(x + s * 0.3, y - s * 0.6, x + s, y - s * 0.5);
    g.stroke();
  }
}

function ranges(g: Pen, w: number, horizon: number, h: number, light: Light, seed: string) {
  light.hills.forEach((colour, i) => {
    // Each range gets its mist before the next one is painted, so a nearer range stands in front
    // of the haze of the farther one. Sizes and strength shrink with the index: the mist goes 0.5,
    // 0.4, 0.3 and would reach zero at a sixth colour.
    hills(g, w, horizon + h * (0.02 + i * 0.012), h * (0.16 - i * 0.03), colour, `${seed} ${i}`, 6 + i);
    band(g, w, horizon - h * (0.035 - i * 0.02), h * 0.07, light.mist, 0.5 - i * 0.1);
  });
}

function band(g: Pen, w: number, y: number, height: number, colour: string, strength: number) {
  // Gradient and rectangle share start and height, which makes both edges of the band fully
  // transparent.
  g.fillStyle = fade(g, height, [clear(colour, 0), clear(colour, strength), clear(colour, 0)], 'y', y);
  g.fillRect(0, y, w, height);
}

function ground(g: Pen, w: number, h: number, top: number, light: Light) {
  const near = light.hills.at(-1) ?? light.dark;
  // The first colour is transparent to hide the seam with the hills, and the dark one stands twice
  // to keep the lowest part evenly dark.
  g.fillStyle = fade(g, h - top, [clear(near, 0), near, light.dark, light.dark], 'y', top);
  g.fillRect(0, top, w, h - top);
}

/** The way to the gate catches the light. */
function road(g: Pen, w: number, h: number, top: number, light: Light) {
  const end = top + h * 0.2;
  // `polygon` only lays the path; the fill follows. The road widens from 9% of the width at the
  // gate to 48% at its end, where the gradient has faded out and hides the lower edge.
  polygon(g, [w * 0.455, top - h * 0.004], [w * 0.545, top - h * 0.004], [w * 0.74, end], [w * 0.26, end]);
  g.fillStyle = fade(g, h * 0.2, [clear(light.halo, 0.7), clear(light.halo, 0.2), clear(light.halo, 0)], 'y', top);
  g.fill();
}

/** A roof with raised corners; y is where the eaves hang. */
function roof(g: Pen, x: number, y: number, half: number, height: number, light: Light) {
  const trace = (drop: number) => {
    g.beginPath();
    // The corners reach 1.16 of the half width and lie 0.3 of the height above the eaves, which
    // sag slightly below y in the middle. The path runs left corner, ridge, right corner and back
    // along the eaves.
    g.moveTo(x - half * 1.16, y - height * 0.3 + drop);
    g.quadraticCurveTo(x - half * 0.86, y - height * 0.1 + drop, x - half * 0.56, y - height);
    g.lineTo(x + half * 0.56, y - height);
    g.quadraticCurveTo(x + half * 0.86, y - height * 0.1 + drop, x + half * 1.16, y - height * 0.3 + drop);
    g.quadraticCurveTo(x + half * 0.8, y + height * 0.1 + drop, x, y + height * 0.08 + drop);
    g.quadraticCurveTo(x - half * 0.8, y + height * 0.1 + drop, x - half * 1.16, y - height * 0.3 + drop);
    g.closePath();
  };
  trace(0);
  g.fillStyle = fade(g, height, ['#4a2c26', light.dark], 'y', y - height);
  g.fill();
  g.strokeStyle = clear(light.rim, 0.75);
  g.lineWidth = Math.max(1, half / 70);
  g.stroke();
  g.save();
  // The clip takes the outline that `trace` left as the current path, so it must come before the
  // loop begins new paths. The ribs fan out to 1.2 of the half width, beyond the corners, and are
  // trimmed here.
  g.clip();
  g.strokeStyle = clear(light.rim, 0.16);
  for (let i = -14; i <= 14; i++) {
    g.beginPath();
    g.moveTo(x + (i / 14) * half * 0.56, y - height);
    g.quadraticCurveTo(x + (i / 14) * half * 0.8, y - height * 0.2, x + (i / 14) * half * 1.2, y + height * 0.1);
    g.stroke();
  }
  g.restore();
  g.fillStyle = light.dark;
  // The ridge beam reaches a little below the top of the roof so that no gap shows, and its dark
  // fill also serves the two horns at its ends.
  g.fillRect(x - half * 0.62, y - height * 1.12, half * 1.24, height * 0.16);
  for (const side of [-1, 1]) {
    polygon(
      g,
      [x + side * half * 0.54, y - height],
      [x + side * half * 0.68, y - height * 1.42],
      [x + side * half * 0.66, y - height],
    );
    g.fill();
  }
}

/** One floor between two roofs: pillars with lit windows. */
function storey(g: Pen, x: number, y: number, half: number, height: number, light: Light) {
  g.fillStyle = light.dark;
  g.fillRect(x - half, y - height, half * 2, height);
  const bays = 9;
  // Pillars are simply the dark wall left between windows. With a half width of 90 a bay is 20
  // wide: the window starts 4 in and takes 12, which leaves 8 to the next one.
  const bay = (half * 2) / bays;
  for (let i = 0; i < bays; i++) {
    const left = x - half + i * bay + bay * 0.2;
    g.fillStyle = fade(g, height * 0.6, ['#ffe2a0', '#f09a3e'], 'y', y - height * 0.78);
    g.fillRect(left, y - height * 0.78, bay * 0.6, height * 0.56);
    g.fillStyle = light.dark;
    g.fillRect(left + bay * 0.27, y - height * 0.78, bay * 0.06, height * 0.56);
    g.fillRect(left, y - height * 0.52, bay * 0.6, height * 0.05);
  }
}

/** The city's gate: a wall with its arch, and a tower with three roofs on it. */
function gate(g: Pen, x: number, y: number, half: number, light: Light) {
  // All measures derive from `half`, and y is the foot of the wall. The outline goes on 0.4 of the
  // wall's height below y, and the low side walls run four half widths out, so that their ends
  // fall outside the picture when the gate stands in its middle.
  const wall = half * 0.52;
  const top = y - wall;
  g.fillStyle = fade(g, wall * 1.4, ['#4d332e', '#2a1c1c', light.dark], 'y', top);
  g.beginPath();
  g.moveTo(x - half * 4, y + wall * 0.4);
  g.lineTo(x - half * 4, top + wall * 0.36);
  g.lineTo(x - half * 1.06, top + wall * 0.36);
  g.lineTo(x - half * 0.96, top);
  g.lineTo(x + half * 0.96, top);
  g.lineTo(x + half * 1.06, top + wall * 0.36);
  g.lineTo(x + half * 4, top + wall * 0.36);
  g.lineTo(x + half * 4, y + wall * 0.4);
  g.closePath();
  g.fill();
  const teeth = half * 0.07;
  // Battlements stand 1.7 teeth apart, leaving gaps of 0.7. Those over the middle sit on the
  // raised wall, the others on the lower sides, and each overlaps the wall by a tenth of a tooth
  // to avoid a seam.
  for (let at = -half * 3; at < half * 3; at += teeth * 1.7) {
    const raised = Math.abs(at) < half * 0.94;
    const line = raised ? top : top + wall * 0.36;
    g.fillStyle = '#4d332e';
    g.fillRect(x + at, line - teeth * 0.8, teeth, teeth * 0.9);
    g.fillStyle = clear(light.rim, 0.8);
    g.fillRect(x + at, line - teeth * 0.8, teeth, 1.4);
  }
  // Courses of stone.
  g.strokeStyle = clear(light.rim, 0.09);
  g.lineWidth = 1.2;
  for (let i = 1; i < 9; i++) {
    g.beginPath();
    g.moveTo(x - half * 0.98, top + (i / 9) * wall * 1.3);
    g.lineTo(x + half * 0.98, top + (i / 9) * wall * 1.3);
    g.stroke();
  }
  const arch = half * 0.2;
  g.beginPath();
  // From π to 0 in the default direction the arc passes over the top. The lines then bring it down
  // past the foot of the wall, and the glowing fill covers the courses of stone behind it.
  g.arc(x, y - arch * 0.5, arch, Math.PI, 0);
  g.lineTo(x + arch, y + wall * 0.42);
  g.lineTo(x - arch, y + wall * 0.42);
  g.closePath();
  g.fillStyle = fade(g, arch * 2.4, ['#ffd98e', '#ffb75a', '#d97a34'], 'y', y - arch * 1.5);
  g.fill();
  g.strokeStyle = light.dark;
  g.lineWidth = half * 0.03;
  g.stroke();

  let floor = top;
  for (const [wide, high, eaves] of [
    [0.68, 0.17, 0.2],
    [0.54, 0.15, 0.18],
    [0.4, 0.13, 0.24],
  ] as const) {
    // The tower grows upwards from the wall. Each floor rises by the storey plus only 78% of its
    // roof, so the next storey, painted later, covers the ridge below: with a half width of 100
    // the first step is 17 + 15.6 = 32.6.
    storey(g, x, floor, half * wide, half * high, light);
    roof(g, x, floor - half * high, half * (wide + 0.1), half * eaves, light);
    floor -= half * (high + eaves * 0.78);
  }
  for (const side of [-1, 1]) {
    banner(g, x + side * half * 0.86, top, half * 0.62, side, light, 1);
    banner(g, x + side * half * 1.3, top + wall * 0.36, half * 0.5, side, light, 0.9);
    banner(g, x + side * half * 1.7, top + wall * 0.36, half * 0.46, side, light, 0.8);
  }
}

/** A long flag on its pole, in the wind. */
function banner(g: Pen, x: number, y: number, height: number, side: number, light: Light, strength: number) {
  // Saved because the alpha would otherwise fade everything painted after the flag.
  g.save();
  g.globalAlpha = strength;
  g.strokeStyle = light.dark;
  g.lineWidth = Math.max(1.5, height / 40);
  g.beginPath();
  g.moveTo(x, y);
  g.lineTo(x, y - height);
  g.stroke();
  const cloth = height * 0.5;
  // The sign of `side` turns the cloth to the left or right. The lower edge repeats the upper one,
  // shifted down by `cloth` with its control points in reverse order, so both edges wave together;
  // the point at 0.86 makes the notch between the two tips.
  const out = side * height * 0.3;
  g.beginPath();
  g.moveTo(x, y - height * 0.97);
  g.bezierCurveTo(x + out * 0.4, y - height * 1.03, x + out * 0.6, y - height * 0.88, x + out, y - height * 0.94);
  g.lineTo(x + out * 0.86, y - height * 0.94 + cloth * 0.52);
  g.lineTo(x + out * 1.04, y - height * 0.94 + cloth);
  g.bezierCurveTo(
    x + out * 0.6,
    y - height * 0.88 + cloth,
    x + out * 0.4,
    y - height * 1.03 + cloth,
    x,
    y - height * 0.97 + cloth,
  );
  g.closePath();
  g.fillStyle = fade(g, cloth, ['#c63a26', '#7c1c16'], 'y', y - height);
  g.fill();
  g.strokeStyle = clear(light.rim, 0.5);
  g.lineWidth = 1;
  g.stroke();
  g.restore();
}

/** From the far ranks to the near ones. */
const RANKS = ['#6a4640', '#583a37', '#46302e', '#352625', '#261c1c', '#191314'];

/** Rows of spears and helmets on both sides of the road, the nearest large and dark. */
function host(g: Pen, w: number, h: number, horizon: number, light: Light, seed: string) {
  // The same stream places the soldiers and is handed on to `soldier`, so an extra roll there also
  // moves those who follow.
  const roll = dice(seed);
  RANKS.forEach((colour, row) => {
    // Runs from 0 for the farthest rank to 1 for the nearest, which needs at least two entries in
    // `RANKS`. The square keeps distant ranks small: row 2 has 0.4, giving a size of about 0.0174
    // of the width, against 0.046 in front.
    const near = row / (RANKS.length - 1);
    const size = w * (0.012 + near * near * 0.034);
    const y = horizon + h * (0.05 + near ** 1.4 * 0.14);
    const road = w * (0.05 + near * 0.16);
    for (const side of [-1, 1]) {
      // The first soldier starts one size away from the road, and the jitter in x is added
      // outwards, which keeps the way open. The step of 2.15 just clears shoulders 2.1 wide, and
      // the row runs past the edge of the picture to leave no gap there.
      for (let x = road + size; x < w * 0.56; x += size * 2.15) {
        soldier(g, w / 2 + side * (x + roll() * size * 0.4), y + roll() * size * 0.3, size, colour, light, roll);
      }
    }
  });
  const edge = horizon + h * 0.18;
  // The bodies end in a flat cut, so this veil hides the feet of the front ranks. It turns fully
  // dark after 12% of the height, and the rectangle goes on to the bottom.
  g.fillStyle = fade(g, h * 0.12, [clear(light.dark, 0), clear(light.dark, 0.8), light.dark], 'y', edge);
  g.fillRect(0, edge, w, h - edge);
}

function soldier(g: Pen, x: number, y: number, size: number, colour: string, light: Light, roll: () => number) {
  g.strokeStyle = colour;
  g.lineWidth = Math.max(1, size * 0.12);
  const spear = x + size * 0.85;
  const top = y - size * (3.6 + roll() * 0.9);
  g.beginPath();
  g.moveTo(spear, y + size);
  g.lineTo(spear + size * 0.12, top);
  g.stroke();
  g.fillStyle = colour;
  polygon(g, [spear - size * 0.08, top], [spear + size * 0.14, top - size * 0.7], [spear + size * 0.34, top]);
  g.fill();
  // The pennant changes the fill, so the rank's colour has to be put back before the body is
  // painted.
  if (roll() < 0.09) {
    polygon(
      g,
      [spear + size * 0.1, top + size * 0.2],
      [spear + size * 1.9, top + size * 0.75],
      [spear + size * 0.1, top + size * 1.4],
    );
    g.fillStyle = '#8f2219';
    g.fill();
    g.fillStyle = colour;
  }
  // Shoulders, helmet and its point.
  g.beginPath();
  g.moveTo(x - size * 1.05, y + size * 3.4);
  g.lineTo(x - size * 1.05, y + size * 1.1);
  g.quadraticCurveTo(x - size * 0.95, y + size * 0.35, x - size * 0.3, y + size * 0.25);
  g.lineTo(x + size * 0.3, y + size * 0.25);
  g.quadraticCurveTo(x + size * 0.95, y + size * 0.35, x + size * 1.05, y + size * 1.1);
  g.lineTo(x + size * 1.05, y + size * 3.4);
  g.closePath();
  g.fill();
  // The light runs along the shoulders and the helmet, which flares over the neck.
  const edge = (line: number) => {
    // Strokes whatever path is current and leaves the fill alone. That is why the helmet can be
    // filled, edged and then followed by its point in the same colour.
    g.strokeStyle = clear(light.rim, line);
    g.lineWidth = Math.max(0.7, size * 0.05);
    g.stroke();
  };
  for (const side of [-1, 1]) {
    g.beginPath();
    g.moveTo(x + side * size * 0.46, y + size * 0.42);
    g.quadraticCurveTo(x + side * size * 0.95, y + size * 0.4, x + side * size * 1.02, y + size * 1.1);
    edge(0.3);
  }
  g.beginPath();
  g.moveTo(x - size * 0.56, y + size * 0.34);
  g.quadraticCurveTo(x - size * 0.4, y - size * 0.1, x - size * 0.38, y - size * 0.3);
  g.quadraticCurveTo(x - size * 0.3, y - size * 0.74, x, y - size * 0.8);
  g.quadraticCurveTo(x + size * 0.3, y - size * 0.74, x + size * 0.38, y - size * 0.3);
  g.quadraticCurveTo(x + size * 0.4, y - size * 0.1, x + size * 0.56, y + size * 0.34);
  g.closePath();
  g.fill();
  edge(0.3);
  polygon(g, [x - size * 0.1, y - size * 0.74], [x, y - size * 1.4], [x + size * 0.1, y - size * 0.74]);
  g.fill();
}

function tent(g: Pen, x: number, y: number, size: number, light: Light, lit: boolean) {
  polygon(g, [x - size, y], [x - size * 0.16, y - size * 0.95], [x + size * 0.16, y - size * 0.95], [x + size, y]);
  // `size` is half the tent's width, so the gradient spans the tent exactly, from its left foot to
  // its right one.
  g.fillStyle = fade(g, size * 2, ['#6b4038', '#3a2224', light.dark], 'x', x - size);
  g.fill();
  g.strokeStyle = clear(light.rim, 0.5);
  g.lineWidth = 1.2;
  g.stroke();
  polygon(g, [x - size * 0.2, y], [x, y - size * 0.62], [x + size * 0.2, y]);
  g.fillStyle = lit ? fade(g, size * 0.6, ['#ffe0a0', '#e8862e'], 'y', y - size * 0.6) : light.dark;
  g.fill();
}

function water(g: Pen, w: number, h: number, top: number, light: Light, moon: number) {
  g.fillStyle = fade(g, h - top, ['#7f968f', '#2a4652', '#0e1b26', light.dark], 'y', top);
  g.fillRect(0, top, w, h - top);
  const roll = dice('ripples');
  for (let i = 0; i < 420; i++) {
    // The power crowds the ripples towards the horizon, where they look denser: a roll of 0.5
    // becomes about 0.33. They stop after three quarters of the water.
    const depth = roll() ** 1.6;
    const y = top + depth * (h - top) * 0.75;
    // The moon's road widens towards the viewer.
    const onRoad = roll() < 0.55;
    // `moon` is a fraction of the width. The scatter around it grows from 12% of the width at the
    // horizon to 62% at full depth; the other ripples may lie anywhere.
    const x = onRoad ? w * moon + (roll() - 0.5) * w * (0.12 + depth * 0.5) : roll() * w;
    const length = (4 + roll() * 26) * (0.4 + depth * 1.6);
    g.fillStyle = clear(light.halo, (onRoad ? 0.5 : 0.12) * (1 - depth * 0.6));
    g.fillRect(x - length / 2, y, length, 1 + depth * 2);
  }
}

/** A junk with its sails of matting; y is the waterline. */
function ship(g: Pen, x: number, y: number, size: number, light: Light) {
  const s = size;
  // The shadow on the water goes first, then masts and sails, then the hull, which covers the feet
  // of the masts.
  g.fillStyle = fade(g, s * 0.5, [clear(light.dark, 0.7), clear(light.dark, 0)], 'y', y);
  g.fillRect(x - s * 0.48, y, s * 0.96, s * 0.4);
  for (const [at, foot, high, wide] of [
    [-0.2, 0.16, 0.62, 0.2],
    [0.1, 0.14, 0.86, 0.27],
    [0.36, 0.18, 0.5, 0.15],
  ] as const) {
    // `foot` is the gap between waterline and sail, and `high` the sail's own height. A ship of
    // size 100 at y = 500 has its middle sail between 486 and 400.
    const [mast, bottom, top] = [x + s * at, y - s * foot, y - s * (foot + high)];
    g.strokeStyle = light.dark;
    g.lineWidth = Math.max(1, s * 0.014);
    g.beginPath();
    g.moveTo(mast, y);
    g.lineTo(mast, top - s * 0.05);
    g.stroke();
    g.beginPath();
    g.moveTo(mast - s * wide * 0.35, bottom);
    g.quadraticCurveTo(mast - s * wide * 0.52, (top + bottom) / 2, mast - s * wide * 0.18, top);
    g.lineTo(mast + s * wide * 0.5, top + s * 0.1);
    g.quadraticCurveTo(mast + s * wide * 0.86, (top + bottom) / 2, mast + s * wide * 0.66, bottom);
    g.closePath();
    g.fillStyle = fade(g, s * wide * 1.3, ['#8c4a34', '#5a2c24', '#321a1a'], 'x', mast - s * wide * 0.5);
    g.fill();
    g.save();
    // Clipping to the sail lets the battens be drawn too wide and still end at its curved edges.
    // Clips only ever narrow, so without the restore the next sail would lose its battens.
    g.clip();
    g.strokeStyle = clear(light.dark, 0.7);
    for (let i = 1; i < 7; i++) {
      const line = bottom + ((top - bottom) * i) / 7;
      g.beginPath();
      g.moveTo(mast - s * wide, line);
      g.lineTo(mast + s * wide, line + s * 0.012);
      g.stroke();
    }
    g.restore();
  }
  g.beginPath();
  g.moveTo(x - s * 0.52, y - s * 0.2);
  g.quadraticCurveTo(x - s * 0.1, y - s * 0.06, x + s * 0.36, y - s * 0.13);
  g.lineTo(x + s * 0.54, y - s * 0.28);
  g.quadraticCurveTo(x + s * 0.5, y + s * 0.02, x + s * 0.34, y + s * 0.05);
  g.lineTo(x - s * 0.34, y + s * 0.05);
  g.quadraticCurveTo(x - s * 0.48, y, x - s * 0.52, y - s * 0.2);
  g.closePath();
  g.fillStyle = light.dark;
  g.fill();
  g.strokeStyle = clear(light.halo, 0.35);
  g.lineWidth = 1.2;
  g.stroke();
  for (const at of [-0.36, 0.42]) {
    // The glow has the same radius as the disc and ends transparent, so the lamp shows no rim.
    g.fillStyle = glow(g, x + s * at, y - s * 0.24, s * 0.12, [
      clear(light.rim, 0.9),
      clear(light.rim, 0.25),
      clear(light.rim, 0),
    ]);
    disc(g, x + s * at, y - s * 0.24, s * 0.12);
    g.fill();
  }
}

/** Paper grain. Without it the wide, even colours look like plastic. */
function grain(g: Pen, w: number, h: number, seed: string) {
  const roll = dice(`grain ${seed}`);
  // The number of specks is fixed, so a smaller canvas gets denser grain. Their opacity is only
  // about 4% for white and 7% for black, and the scenes call this last so that it lies over
  // everything.
  for (let i = 0; i < 5200; i++) {
    g.fillStyle = roll() < 0.5 ? '#ffffff0a' : '#00000012';
    g.fillRect(roll() * w, roll() * h, 1 + roll() * 2.4, 1 + roll() * 1.4);
  }
}

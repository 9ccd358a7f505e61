// What fills the screen for a moment: the clash, a rage skill's banner, a god weapon that wakes.
import { type Draw, dice, type Pen } from '../../../brush/canvas';
import { clear, disc, fade, glow, polygon, stroke, write } from '../../../brush/shapes';
import { coarser, type Effect, rays } from '../../../effects';
import type { Pictures } from '../../../features';
import { hundred } from '../../../pictures/goods';
import { all, line, oval, shape } from '../../../pictures/pictograms';
import { darker, lighter, moved } from '../../hero/people/ink';
import { ROSTER } from '../../hero/roster';

/** In the order of the elements. */
const COLOURS = ['#c8384c', '#d08a24', '#4a9c48', '#ee5a1c', '#8450e0', '#2488d8', '#28a898', '#e0b030'];
/**
 * From the top of the letters to the bottom.
 */
const GOLDEN = ['#fffdf0', '#ffe27a', '#f09a24'];
/**
 * The slope of the cut between the two halves of the call, 13 degrees or about 0.23 down for each
 * pixel to the right.
 */
const CUT = Math.tan((13 * Math.PI) / 180);

/**
 * Drawn in a box of 100 with the point at the top and the middle at 50, 50.
 */
const sword = all(
  shape('steel', 'M50 2l6 10v56H44V12z'),
  line('M50 12v54', '#7c8ca0', 1.2),
  shape('red', 'M47.5 74h5v16h-5z'),
  shape('gold', `M34 65q8 4 16 1q8 3 16-1q-4 10-16 10q-12 0-16-10z${oval(50, 93, 3.5)}`),
  line('M50 70.5h.1', '#38c8b0', 4),
);

/** A sword of that length about the origin, pointing up. */
function drawSword(g: Pen, length: number): void {
  // Shifting by half the length puts the middle of the box on the origin, so callers turn the
  // sword about its middle.
  moved(g, [-length / 2, -length / 2], () => hundred(sword)(g, length, length));
}

/**
 * A lozenge that is thickest in the middle; width counts to each side, so it is twice that tall.
 */
function streak(g: Pen, x: number, y: number, length: number, width: number, colour: string): void {
  polygon(g, [x - length / 2, y], [x, y - width], [x + length / 2, y], [x, y + width]);
  g.fillStyle = colour;
  g.fill();
}

function flare(g: Pen, r: number): void {
  disc(g, 0, 0, r);
  g.fillStyle = glow(g, 0, 0, r, ['#ffffff', '#ffe27acc', '#ff8a2a55', '#ff8a2a00']);
  g.fill();
}

/** A slanting band of the skill's colour between two brush strokes, with light rushing along it. */
const banner =
  (colour: string): Draw =>
  (g, w, h) => {
    // The colour is the seed, so each colour has its own pattern, the same at each drawing.
    const roll = dice(colour);
    g.translate(w / 2 + 20, h / 2);
    g.rotate(-0.24);
    const [deep, bright] = [darker(colour, 0.75), lighter(colour, 0.25)];
    g.fillStyle = fade(g, 420, [deep, darker(colour, 0.2), bright, darker(colour, 0.2), deep], 'y', -210);
    // Twice as wide as the picture, so that the tilted band still fills it from side to side.
    g.fillRect(-w, -210, w * 2, 420);
    // The box of 560 has its middle at 150, -20, so the rays burst from right of the centre.
    moved(g, [-130, -300], () => rays.draw(0, colour)(g, 560, 560));
    for (let i = 0; i < 46; i++) {
      const light = clear(lighter(colour, 0.8), 0.15 + roll() * 0.5);
      // Stays within 195 of the middle line, inside the band's 210.
      streak(g, (roll() - 0.5) * w, (roll() - 0.5) * 390, 140 + roll() * 340, 1 + roll() * 3, light);
    }
    for (const side of [-1, 1]) {
      // The factor side turns both coordinates round, so the lower stroke is the upper one rotated
      // by half a turn. At 214 and 56 wide, they hide the band's straight borders at 210.
      const along = (y: number) => [-1, -0.3, 0.3, 1].map((x) => [x * side * w * 0.62, side * y] as const);
      stroke(g, along(214), 56, '#140c0a', `edge${side}`);
      streak(g, 0, side * 186, w * 1.5, 4, '#ffe6a0');
    }
    // Sparks may lie up to 250 from the middle line; coming last, they also fly over the dark
    // strokes.
    for (let i = 0; i < 40; i++) {
      disc(g, (roll() - 0.5) * w, (roll() - 0.5) * 500, 1 + roll() * 3);
      g.fillStyle = clear(lighter(colour, 0.7), 0.4 + roll() * 0.6);
      g.fill();
    }
  };

/** A skill's name in two lines, the second a step to the right. */
const skillName =
  (name: string): Draw =>
  (g, w, h) => {
    // An odd name has its longer part above: five characters split into three and two. A single
    // one leaves the second line empty.
    const half = Math.ceil(name.length / 2);
    g.translate(w / 2, h / 2);
    g.rotate(-0.12);
    [name.slice(0, half), name.slice(half)].forEach((text, row) => {
      const [x, y] = row ? [22, 58] : [-22, -58];
      // A dark copy, a little right and down, goes first as the shadow of the golden letters.
      write(g, text, x + 4, y + 6, 116, { fill: '#140806', edge: '#140806', edgeWidth: 18, within: 240 });
      write(g, text, x, y, 116, {
        fill: fade(g, 110, GOLDEN, 'y', y - 55),
        edge: '#4a1206',
        edgeWidth: 11,
        within: 240,
      });
    });
  };

/** The call to battle above or below the cut. */
const call =
  (side: number): Draw =>
  (g, w, h) => {
    g.translate(w / 2, h / 2);
    // Keeps the part above the cut for -1 and below it for 1. Each half reaches one pixel over the
    // line, so no gap shows where they meet.
    polygon(g, [-w, -w * CUT - side], [w, w * CUT - side], [w, side * h], [-w, side * h]);
    g.clip();
    const across = [-1, -0.3, 0.3, 1].map((x) => [x * 185, -x * 14] as const);
    // Both halves paint the same stroke, with the same seed, and the same words; only the clip
    // differs. Anything that depended on side would break the join.
    stroke(g, across, 150, '#8f1610', 'call');
    write(g, '开战', 5, 7, 190, { fill: '#140806', edge: '#140806', edgeWidth: 24 });
    write(g, '开战', 0, 0, 190, { fill: fade(g, 180, GOLDEN, 'y', -90), edge: '#4a1206', edgeWidth: 14 });
  };

/**
 * The share of the clip at which the swords touch.
 */
const MEETING = 0.4;
const clash: Effect = {
  frames: 18,
  w: 520,
  h: 400,
  right: 280,
  draw: (phase) => (g, w, h) => {
    // Falls from 1 to exactly 0 at the meeting. The power below 1 makes the swords speed up: half
    // way there, at phase 0.2, 0.62 of the distance is still left.
    const apart = Math.max(0, 1 - phase / MEETING) ** 0.7;
    const since = Math.max(0, phase - MEETING) / (1 - MEETING);
    g.translate(w / 2, h / 2);
    // Starts at 0.2, is full from phase 0.16 and fades over the last fifth.
    g.globalAlpha = Math.min(1, 0.2 + phase * 5, (1 - phase) * 5);
    // Each sword closes in from 170 and swings from 12 degrees outwards to 44 inwards, so that the
    // two end up crossed.
    for (const side of [-1, 1]) moved(g, [side * apart * 170, 0], () => drawSword(g, 390), -side * (44 - apart * 56));
    // The flash and its sparks wait for the swords to touch.
    if (apart) return;
    // Replaces the swords' alpha, so the flash fades from the moment of impact.
    g.globalAlpha = 1 - since;
    flare(g, 110 + since * 85);
    // Fifteen sparks, with multiples of 48 degrees shorter than the others.
    for (let turn = 0; turn < 360; turn += 24) {
      moved(g, [0, 0], () => streak(g, 90 + since * 70, 0, turn % 48 ? 70 : 40, 3, '#fff0b0'), turn);
    }
  },
};

const ray = (w: number, h: number, frames: number): Effect => ({
  frames,
  w,
  h,
  draw: (phase) => (g) => {
    g.globalAlpha = Math.min(1, (1 - phase) * 1.6);
    for (const [share, colour] of [
      [0.5, '#ff9a2c55'],
      [0.24, '#ffe27aaa'],
      [0.08, '#ffffff'],
    ] as const) {
      // Three lozenges, the broadest and faintest first. They are at full length from a quarter of
      // the clip on, and thin out to 30% of their height.
      streak(g, w / 2, h / 2, w * Math.min(1, 0.5 + phase * 2), h * share * (1 - phase * 0.7), colour);
    }
  },
});

const awakening: Effect = {
  frames: 14,
  w: 480,
  h: 480,
  draw: (phase) => (g, w, h) => {
    // Opens fast and then slows down: half way through the clip it has reached 0.875.
    const open = 1 - (1 - phase) ** 3;
    g.globalAlpha = Math.min(1, 0.4 + phase * 5, (1 - phase) * 4);
    // A move by nothing, which keeps what the rays do to the pen from disturbing the drawing after
    // them.
    moved(g, [0, 0], () => rays.draw(phase, '')(g, w, h));
    g.translate(w / 2, h / 2);
    flare(g, 90 + open * 130);
    for (let turn = 0; turn < 360; turn += 36) {
      // The outer call turns and the inner one shifts outwards along the turned axis, so ten
      // swords form a ring with their points outwards. It grows from 70 to 175 while it turns by
      // 40 degrees.
      moved(g, [0, 0], () => moved(g, [0, -70 - open * 105], () => drawSword(g, 110)), turn + open * 40);
    }
    drawSword(g, 250 + open * 90);
  },
};

/**
 * The keys have to match the names in the clip pattern below.
 */
const CLIPS: Record<string, Effect> = {
  clash: coarser({ ...clash, sparse: true }, 1.4),
  awakening: coarser({ ...awakening, sparse: true }, 1.4),
  cut: ray(700, 60, 7),
  gleam: ray(260, 44, 8),
};

/**
 * Banner numbers count from 1, hence the minus one, and a number beyond the eight colours gets the
 * first. The number of a name is a hero's id; an id that is not in the roster gets a general
 * phrase in place of a skill.
 */
export default {
  addresses: [
    [/image\/fight\/banner\/(\d+)$/, ([, id]) => [759, 696, banner(COLOURS[Number(id) - 1] ?? COLOURS[0])]],
    [
      /image\/fight\/name\/(\d+)$/,
      ([, id]) => [330, 290, skillName(ROSTER.find((hero) => hero.id === Number(id))?.skill ?? '奋力一击')],
    ],
    [/image\/fight\/startPanel\/(left|right)Img$/, ([, half]) => [586, 424, call(half === 'left' ? -1 : 1)]],
  ],
  clips: [[/effect\/fightHud\/(clash|awakening|cut|gleam)$/, ([, name]) => CLIPS[name]]],
} satisfies Pictures;

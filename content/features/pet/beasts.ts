// The eight animals, in a square of 200 and facing left. The phase runs from 0 to 1 and ends where it begins.

import { Path2D } from '@napi-rs/canvas';
import type { Pen } from '../../brush/canvas';
import { fade } from '../../brush/shapes';
import { all, line, oval, type Pictogram } from '../../pictures/pictograms';

/**
 * Colours from top to bottom of a shape. Feet may have just two, but a walker's coat needs three,
 * because its legs take the second and the third.
 */
type Coat = readonly string[];
/**
 * One phase gives one still picture, so an animation asks for a new one at every step.
 */
type Beast = (phase: number) => Pictogram;

const EDGE = '#20120a';
const WHITE: Coat = ['#ffffff', '#eef0f2', '#b4bcc8'];
const CREAM: Coat = ['#fffaea', '#f6e6c0', '#dcbf8c'];
const GOLD: Coat = ['#fff2b0', '#f5c03a', '#b0700f'];
const FAWN: Coat = ['#eeb678', '#c9823e', '#8a5020'];
const RUST: Coat = ['#ffb070', '#f0702a', '#b03c10'];
const FLAME: Coat = ['#ffb060', '#e83c22', '#981010'];
const JADE: Coat = ['#a8f0d8', '#38b09c', '#146060'];
const MOSS: Coat = ['#c8e8a0', '#7cb868', '#3c7444'];
const NIGHT: Coat = ['#7c9cb8', '#38587c', '#1a2c48'];
const SLATE: Coat = ['#e4ecf4', '#94a8c0', '#4c607c'];

/**
 * One full sine wave per phase, from -1 to 1, which is why the movement closes at the end. A lag
 * makes a part follow later: with 0.2 the peak moves from phase 0.25 to 0.45.
 */
const sway = (phase: number, lag = 0) => Math.sin((phase - lag) * Math.PI * 2);

export const fur =
  (coat: Coat, outline: string): Pictogram =>
  (g) => {
    const path = new Path2D(outline);
    // The bounds are left, top, right and bottom. Using them fits the gradient to each outline, so
    // a small ear shows the whole range of the coat just as the body does.
    const [, top, , bottom] = path.getBounds();
    g.lineJoin = 'round';
    g.lineCap = 'round';
    // The stroke comes before the fill, which covers its inner half and leaves 2 of the 4 as an
    // outline.
    g.strokeStyle = EDGE;
    g.lineWidth = 4;
    g.stroke(path);
    g.fillStyle = fade(g, bottom - top, coat, 'y', top);
    g.fill(path);
  };

/**
 * A flat colour without an edge, for markings that lie on top of fur.
 */
const patch =
  (colour: string, outline: string): Pictogram =>
  (g) => {
    g.fillStyle = colour;
    g.fill(new Path2D(outline));
  };

/**
 * The same line twice: the dark one is 4 wider, so 2 of it shows on either side of the colour.
 */
const limb = (colour: string, outline: string, width: number) =>
  all(line(outline, EDGE, width + 4), line(outline, colour, width));

/** Turned about a joint, and lifted. */
const hinged =
  (x: number, y: number, degrees: number, what: Pictogram, lift = 0): Pictogram =>
  (g: Pen) => {
    g.save();
    // Brings the joint to the origin, turns, and moves back, so the joint itself stays in place
    // apart from the lift. The y axis points down: positive degrees turn clockwise and a positive
    // lift lowers. Saving and restoring keeps the turn from reaching the parts drawn next.
    g.translate(x, y + lift);
    g.rotate((degrees * Math.PI) / 180);
    g.translate(-x, -y);
    what(g);
    g.restore();
  };

/**
 * Above a phase of 0.85 the eye is a single closed lid, which makes one blink per round. Otherwise
 * the ovals lie on one another as rim, iris, pupil and glint, so their order matters.
 */
const eye = (x: number, y: number, phase: number, iris = '#d88a18', r = 5) =>
  phase > 0.85
    ? line(`M${x - r} ${y}q${r} ${r * 0.8} ${2 * r} 0`, EDGE, 2.5)
    : all(
        patch(EDGE, oval(x, y, r + 1, r + 1.6)),
        patch(iris, oval(x, y + 0.6, r - 0.6)),
        patch(EDGE, oval(x, y, r * 0.5, r * 0.7)),
        patch('#ffffff', oval(x - r * 0.35, y - r * 0.45, r * 0.32)),
      );

/**
 * What sets one four-legged animal apart from another. All parts are drawn in the coordinates of
 * the shared body, so they have to meet its fixed joints.
 */
interface Walker {
  readonly coat: Coat;
  /** How thick its legs are. */
  readonly leg: number;
  readonly feet: Coat;
  /**
   * Swings about 150, 118, so it should have its root near there.
   */
  readonly tail: Pictogram;
  /**
   * Drawn together with the trunk, and so rises and sinks with its breath.
   */
  readonly marks: Pictogram;
  /**
   * Depends on the phase because the eyes blink and, on some heads, the whiskers move. It nods
   * about 66, 92.
   */
  readonly head: (phase: number) => Pictogram;
}

const walker =
  ({ coat, leg, feet, tail, marks, head }: Walker): Beast =>
  (phase) => {
    // A leg from the hip at 135 over the knee to the foot, turned about the hip. The foot widens
    // with the leg: a leg of 17 gives a radius of 11.35.
    const stand = (x: number, knee: number, colour: string, turn = 0) =>
      hinged(
        x,
        135,
        turn,
        all(limb(colour, `M${x} 135L${x + knee} 160L${x} 178`, leg), fur(feet, oval(x - 2, 181, leg * 0.55 + 2, 5.5))),
      );
    // Moves trunk and head by up to 1.6 either way. The legs are left out, so the feet stay on the
    // ground.
    const breath = sway(phase) * 1.6;
    // Goes from back to front: tail, the two darker far legs, the near ones, then the trunk, which
    // hides the hips, and the head. The first leg turns by 9 plus up to 9 degrees, so it paws
    // forward between 0 and 18 and never swings back.
    return all(
      hinged(150, 118, sway(phase, 0.2) * 9, tail),
      stand(68, -3, coat[2], 9 + sway(phase) * 9),
      stand(130, 7, coat[2]),
      stand(88, 0, coat[1]),
      stand(148, 8, coat[1]),
      hinged(
        0,
        0,
        0,
        all(
          fur(coat, 'M52 84L84 78Q92 102 120 102Q160 98 162 128Q162 152 138 152Q110 146 88 154Q54 152 52 84z'),
          patch(CREAM[0], 'M56 104Q60 144 84 149Q84 122 72 104z'),
          marks,
        ),
        breath,
      ),
      hinged(66, 92, sway(phase, 0.1) * 4, head(phase), breath),
    );
  };

const roundFace = (coat: Coat) =>
  fur(coat, 'M62 36Q96 36 98 68L105 78L96 80L99 90Q82 104 62 104Q42 104 25 90L28 80L19 78L26 68Q28 36 62 36z');
const longFace = (coat: Coat) => fur(coat, 'M62 42Q88 42 88 68Q86 86 68 96Q54 106 44 100Q36 94 37 70Q38 42 62 42z');
/**
 * All branches are in one path, so the dark edge is finished before any colour goes on and no edge
 * cuts across a fork.
 */
const antlers = (colour: string) =>
  limb(colour, 'M52 46Q40 30 42 10M44 30L30 22M43 22L52 12M72 46Q84 30 82 10M80 30L94 22M81 22L72 12', 4);
/**
 * Belongs before the face, which covers the inner ends. The two ears mirror each other about x =
 * 62.
 */
const sideEars = (coat: Coat) => fur(coat, 'M42 58Q22 58 16 42Q36 38 46 50zM82 58Q102 58 108 42Q88 38 78 50z');

const tiger = walker({
  coat: WHITE,
  leg: 17,
  feet: WHITE,
  tail: all(
    limb(WHITE[1], 'M156 120Q188 116 182 88Q178 72 186 64', 9),
    line('M172 110l5 6M178 94l8-1M177 78l8 1', '#30343c', 4),
  ),
  marks: patch('#30343c', 'M100 99l9 3l-7 26zM118 103h9l-6 26zM136 103l9 3l-7 24zM152 110l6 7l-10 14z'),
  // The ears share one outline string, so a single gradient covers both, and the round face then
  // hides their lower parts.
  head: (phase) =>
    all(
      fur(WHITE, oval(36, 42, 12) + oval(88, 42, 12)),
      patch('#f0a8b0', oval(36, 42, 6) + oval(88, 42, 6)),
      roundFace(WHITE),
      line('M54 44h14M55 50h12M53 56h16M61 44v12M27 70l9 2M28 82l9-2M97 70l-10 2M95 82l-9-2', '#30343c', 2.6),
      patch('#ffffff', oval(59, 88, 17, 11)),
      eye(46, 69, phase, '#48b0f0'),
      eye(75, 69, phase, '#48b0f0'),
      patch('#e0788c', 'M53 79h12l-6 7z'),
      line('M48 89q6 6 11-3q5 9 11 3', EDGE, 2),
    ),
});

/**
 * The spots are joined into one path string, so one fill paints them all.
 */
const deer = walker({
  coat: FAWN,
  leg: 8,
  feet: ['#5a4a40', '#1c1410'],
  tail: fur(CREAM, 'M154 118Q160 98 176 98Q176 118 160 126z'),
  marks: patch(
    '#fff6e0',
    [
      [104, 112],
      [120, 114],
      [136, 112],
      [150, 120],
      [112, 126],
      [128, 127],
      [143, 133],
    ]
      .map(([x, y]) => oval(x, y, 3.4))
      .join(''),
  ),
  head: (phase) =>
    all(
      antlers(CREAM[2]),
      sideEars(FAWN),
      longFace(FAWN),
      patch(CREAM[0], oval(53, 91, 12, 9)),
      eye(48, 70, phase, '#6a3c18'),
      eye(73, 70, phase, '#6a3c18'),
      patch(EDGE, oval(51, 88, 5, 3.6)),
    ),
});

/**
 * A single tail standing upright with its root near 152, 122, the point about which the fox fans
 * its copies.
 */
const brush = all(
  fur(RUST, 'M150 122Q136 80 160 44Q190 84 158 124z'),
  patch('#fff6e8', 'M160 46Q170 60 171 72L162 66L156 74L149 68Q152 56 160 46z'),
);
/**
 * Three copies of the tail form a fan. The upright one is last in the list and so lies on top, and
 * the fan sways as a whole through the walker's own joint.
 */
const fox = walker({
  coat: RUST,
  leg: 9,
  feet: ['#5a4a40', '#1c1410'],
  tail: all(...[-24, 26, 0].map((turn) => hinged(152, 122, turn, brush))),
  marks: line('M132 122q12 4 10 22', RUST[2], 2.5),
  head: (phase) =>
    all(
      fur(RUST, 'M32 60L28 16L58 44zM92 60L96 16L66 44z'),
      patch('#4a2014', 'M36 48L33 27L48 42zM88 48L91 27L76 42z'),
      fur(RUST, 'M62 40Q90 40 94 68L106 80Q78 90 58 102Q42 90 19 80L30 68Q34 40 62 40z'),
      patch('#fff6e8', 'M23 79Q46 72 58 92Q72 72 102 79Q78 88 58 100Q42 88 23 79z'),
      patch('#fff2b0', 'M61 46q7 8 0 15q-7-7 0-15z'),
      eye(46, 69, phase, '#50c878', 4.4),
      eye(75, 69, phase, '#50c878', 4.4),
      patch(EDGE, oval(58, 96, 4.4, 3.4)),
    ),
});

/**
 * Three rows of arcs, each arc 12 wide. Every row starts 3 further right than the one above; the
 * first has four arcs, from 96 to 144, and the others five.
 */
const scales = [108, 120, 132].map((y, row) => `M${96 + row * 3} ${y}${'q6 9 12 0'.repeat(row ? 5 : 4)}`).join('');
/**
 * The head shared by qilin and dragon. The mane lies behind everything, then antlers and ears,
 * whose roots the face covers. Only the tips of the whiskers follow the phase, by 3 to either
 * side.
 */
const whiskered = (coat: Coat, mane: Coat, phase: number) =>
  all(
    fur(
      mane,
      'M62 30L80 36L100 32L96 48L112 56L100 66L112 82L94 84L96 104L76 98L60 116L48 98L26 100L30 82L14 72L28 60L20 42L42 40z',
    ),
    antlers(GOLD[1]),
    sideEars(coat),
    longFace(coat),
    fur(CREAM, oval(54, 90, 18, 11)),
    patch(EDGE, oval(47, 86, 2.2) + oval(59, 86, 2.2)),
    line('M42 94q12 7 24 0', EDGE, 2),
    limb(GOLD[0], `M37 88Q18 84 ${10 + sway(phase) * 3} 104M72 90Q92 90 ${94 + sway(phase) * 3} 112`, 1.6),
    eye(49, 68, phase, '#e83c22'),
    eye(73, 68, phase, '#e83c22'),
    line('M41 57l14 5M82 57l-15 5', mane[2], 3.4),
  );

const qilin = walker({
  coat: GOLD,
  leg: 12,
  feet: FLAME,
  tail: all(
    fur(FLAME, 'M154 122Q150 96 166 84Q162 70 174 56Q176 72 186 78Q190 72 190 66Q200 108 162 128z'),
    patch(GOLD[0], 'M162 116Q164 98 177 88Q184 106 162 116z'),
  ),
  marks: all(line(scales, GOLD[2], 2), fur(FLAME, 'M94 98l12-14l2 17l14-14l2 15l14-12l1 13z')),
  head: (phase) => whiskered(GOLD, FLAME, phase),
});

const dragon: Beast = (phase) => {
  // The front bend moves by up to 6 and the rear one by up to 7, a little later, so that a wave
  // seems to run along the body.
  const [a, b] = [sway(phase) * 6, sway(phase, 0.3) * 7];
  // The start at 66, 84 is fixed, because the head is hinged close to it. S mirrors the control
  // point before it, which keeps the curve smooth where the two bends meet.
  const spine = `M66 84C50 ${150 + a} 104 ${172 + a} 118 ${124 - a}S176 ${76 + b} 172 ${130 + b}Q170 156 150 ${166 + b}`;
  // Strokes the spine 35 wide in dashes of 5, which makes short bars across it. The body painted
  // later is 27 wide with its edge, so spikes of 4 stand out on both sides. Round caps would close
  // the gaps between the dashes, hence the butt ends.
  const ridge: Pictogram = (g) => {
    g.save();
    g.lineCap = 'butt';
    g.setLineDash([5, 8]);
    line(spine, GOLD[1], 35)(g);
    g.restore();
  };
  // The three toes start at x - 24, y + 12, exactly where the leg ends.
  const claw = (x: number, y: number) =>
    all(
      limb(JADE[1], `M${x} ${y}l-14 14l-10-2`, 7),
      limb(GOLD[0], `M${x - 24} ${y + 12}l-8-5M${x - 24} ${y + 12}l-9 3M${x - 24} ${y + 12}l-3 9`, 2),
    );
  // The ridge must come before the body and the head after it. The claws take half of each bend's
  // movement, so they keep roughly to the body as it waves.
  return all(
    hinged(0, 0, 0, fur(GOLD, 'M156 160Q136 150 116 172Q130 170 126 184Q140 178 142 188Q160 180 156 160z'), b),
    ridge,
    claw(66, 126 + a / 2),
    claw(158, 108 + b / 2),
    limb(JADE[2], spine, 23),
    line(spine, JADE[1], 17),
    line(spine, JADE[0], 5),
    hinged(66, 92, sway(phase, 0.1) * 5, whiskered(JADE, NIGHT, phase)),
  );
};

/**
 * The legs stand still while the head nods and the shell breathes by 1.4. The shell comes last and
 * so hides the root of the neck and the tops of the legs; the gem on it pulses between radius 4.5
 * and 7.5.
 */
const turtle: Beast = (phase) =>
  all(
    hinged(170, 156, sway(phase) * 12, fur(MOSS, 'M166 150l28-6l-22 20z')),
    limb(MOSS[2], 'M76 156l-12 22M140 156l-4 22', 17),
    limb(MOSS[1], 'M96 156l-4 23M158 154l8 24', 19),
    hinged(
      76,
      146,
      sway(phase) * 5,
      all(
        limb(MOSS[1], 'M78 146Q52 140 48 112', 22),
        fur(GOLD, 'M44 84l4-20l10 20z'),
        fur(MOSS, 'M48 80Q72 80 72 104Q70 124 44 124Q18 124 18 108Q22 80 48 80z'),
        eye(34, 101, phase),
        eye(56, 101, phase),
        line('M26 114q14 7 28 0', EDGE, 2),
      ),
    ),
    hinged(
      0,
      0,
      0,
      all(
        fur(NIGHT, 'M66 150Q70 84 124 84Q176 86 180 150z'),
        line(
          'M108 102h30l10 20l-10 20h-30l-10-20zM108 102l-8-11M138 102l9-11M148 122h26M98 122H73M108 142l-4 8M138 142l4 8',
          GOLD[1],
          2.6,
        ),
        patch(JADE[0], oval(123, 122, 6 + sway(phase) * 1.5)),
        fur(GOLD, 'M62 148Q122 142 184 148l-3 13Q122 168 65 161z'),
      ),
      sway(phase, 0.2) * 1.4,
    ),
  );

/**
 * Unlike the walkers a bird has no ground to stand on, so the whole of it floats up and down by 5.
 */
const bird =
  (coat: Coat, wings: Coat, tail: Pictogram, crest: Pictogram): Beast =>
  (phase) => {
    // One wing serves twice, once behind the body and once before it. The two turn in opposite
    // directions: their angles are -18 and -6 degrees at one extreme, -50 and 30 at the other.
    const wing = all(
      fur(
        wings,
        'M96 104Q96 48 166 22Q166 38 152 48Q168 46 176 40Q172 60 154 68Q166 68 174 64Q166 84 146 88L158 90Q140 112 96 104z',
      ),
      line('M108 94Q120 62 152 48M116 96Q132 76 154 68M124 99Q134 90 146 88', wings[2], 1.8),
    );
    return hinged(
      0,
      0,
      0,
      all(
        hinged(94, 104, -34 + sway(phase) * 16, wing),
        hinged(116, 134, sway(phase, 0.25) * 6, tail),
        limb(GOLD[1], 'M92 140l-4 20l-9 5m9-5l3 8M106 142l-2 20l-9 5m9-5l4 7', 3.4),
        fur(coat, 'M46 84Q64 62 84 84Q122 98 128 138Q100 154 74 138Q50 122 46 84z'),
        line('M64 108l4 5l4-5M76 118l4 5l4-5M68 124l3 4l3-4M88 130l4 5l4-5', coat[2], 2),
        hinged(94, 108, 12 - sway(phase) * 18, wing, 8),
        crest,
        fur(coat, oval(60, 72, 23, 22)),
        fur(GOLD, 'M42 66Q22 66 22 88Q30 80 43 82z'),
        eye(54, 69, phase),
        line('M45 60l19 2', EDGE, 2.6),
      ),
      sway(phase, 0.25) * 5,
    );
  };

/**
 * One tail feather, with its root near 116, 136, where the phoenix turns it.
 */
const plume = all(
  fur(FLAME, 'M116 134Q150 128 172 142Q196 146 194 162Q172 170 162 152Q144 138 116 140z'),
  patch(GOLD[1], oval(179, 155, 8, 6)),
  patch(JADE[1], oval(179, 155, 4, 3)),
);
/**
 * The tail has to begin near 116, 134, since the bird swings it about that point.
 */
const falcon = bird(
  WHITE,
  SLATE,
  fur(SLATE, 'M116 126L170 146L160 152L164 162L152 162L150 172L108 142z'),
  fur(SLATE, 'M66 52l26 2l-10 8l12 6l-14 8z'),
);
/**
 * Three plumes are spread about one root, the middle one painted last and so on top.
 */
const phoenix = bird(
  FLAME,
  ['#fff2b0', '#f58a20', '#c82c18'],
  all(...[-18, 24, 3].map((turn) => hinged(116, 136, turn, plume))),
  fur(GOLD, 'M52 54Q44 34 56 24Q56 38 64 42Q66 28 80 24Q74 38 76 46Q84 40 94 42Q82 50 78 62z'),
);

/** By the pet's id, each with the middle of its head. */
export const BEASTS: Readonly<Record<number, readonly [beast: Beast, headX: number, headY: number]>> = {
  1: [tiger, 62, 70],
  2: [turtle, 54, 106],
  3: [falcon, 60, 76],
  4: [deer, 62, 60],
  5: [fox, 62, 64],
  6: [phoenix, 60, 68],
  7: [dragon, 62, 62],
  8: [qilin, 62, 62],
};

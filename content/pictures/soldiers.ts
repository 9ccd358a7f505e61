// Small figures seen from above, in eight directions: armies on the march, troops in a fight.
import { type Draw, dice, type Pen } from '../brush/canvas';
import { CINNABAR, GOLD, GOLD_LIGHT, type Tone } from '../brush/colours';
import { disc, fade, glow, polygon } from '../brush/shapes';
import { CAMPS } from './goods';

export type Action = 'idle' | 'run' | 'attack' | 'skill' | 'hit' | 'die';

export interface Soldier {
  readonly tone: Tone;
  readonly mounted: boolean;
  readonly bow: boolean;
}

/**
 * Everything about a soldier hangs on the seed and on the order of the rolls: camp first, then
 * horse, then bow. A roll added in between would shift the later ones. A first roll of 0.6 gives 1
 * + floor(2.4) = 3, so index 0 serves only as the fallback for a missing camp.
 */
export function soldier(seed: string): Soldier {
  const roll = dice(`soldier ${seed}`);
  const camp = CAMPS[1 + Math.floor(roll() * 4)] ?? CAMPS[0]!;
  return { tone: camp.tone, mounted: roll() < 0.35, bow: roll() < 0.3 };
}

const EDGE = '#1a110b';

/**
 * Works on the path that the caller has just laid. The fill comes after the stroke and hides its
 * inner half, so 1.3 of the 2.6 stays visible as an outline.
 */
function shape(g: Pen, fill: string | CanvasGradient) {
  g.strokeStyle = EDGE;
  g.lineWidth = 2.6;
  g.lineJoin = 'round';
  g.stroke();
  g.fillStyle = fill;
  g.fill();
}

/**
 * Two strokes along the same line: the dark one is 2.4 wider, so an edge of 1.2 shows on either
 * side of the colour.
 */
function limb(g: Pen, x: number, y: number, tx: number, ty: number, width: number, colour: string) {
  g.lineCap = 'round';
  for (const [style, wide] of [
    [EDGE, width + 2.4],
    [colour, width],
  ] as const) {
    g.strokeStyle = style;
    g.lineWidth = wide;
    g.beginPath();
    g.moveTo(x, y);
    g.lineTo(tx, ty);
    g.stroke();
  }
}

/** Directions go clockwise from 1, the right. The figure's feet are 16 above the middle of the lower edge. */
export const trooper =
  (who: Soldier, direction: number, action: Action, phase: number): Draw =>
  (g, w, h) => {
    // Since y grows downwards, direction 3 gives 90° and (0, 1), towards the viewer, and direction
    // 7 gives (0, -1), away from him.
    const angle = ((direction - 1) * Math.PI) / 4;
    const [fx, fy] = [Math.cos(angle), Math.sin(angle)];
    // All measures below are for a picture 120 wide; at a width of 240 they are doubled. The
    // origin then moves to the feet, so heights are negative.
    const size = w / 120;
    g.translate(w / 2, h - 16 * size);
    g.scale(size, size);
    // The flattening is for the shadow alone and must be undone before the figure is drawn.
    g.save();
    g.scale(1, 0.35);
    disc(g, 0, 0, who.mounted ? 34 : 22);
    g.fillStyle = glow(g, 0, 0, who.mounted ? 34 : 22, ['#00000088', '#00000055', '#00000000']);
    g.fill();
    g.restore();
    const swing = Math.sin(phase * Math.PI * 2);
    // A runner bounces twice per cycle, because the absolute value turns both halves of the swing
    // upwards. Otherwise the body only sways by 0.8 up and down.
    let lift = action === 'run' ? Math.abs(swing) * 3 : Math.sin(phase * Math.PI * 2) * 0.8;
    if (action === 'die') {
      g.globalAlpha = 1 - phase * 0.6;
      // The turn is about the feet and tips the figure backwards, against the way it faces. It is
      // complete at a phase of 0.625, while the fading goes on to the end.
      g.rotate((fx < 0 ? 1 : -1) * Math.min(1, phase * 1.6) * 1.45);
      lift = 0;
    }
    if (action === 'hit') g.translate(-fx * 7 * Math.sin(phase * Math.PI), -fy * 4 * Math.sin(phase * Math.PI));
    // The blow is fully out at a phase of 1/3, back at 2/3, and rests from then on.
    const reach = action === 'attack' || action === 'skill' ? Math.sin(Math.min(1, phase * 1.5) * Math.PI) : 0;
    g.translate(fx * reach * 7, fy * reach * 4 - lift);
    // The horse has to come before the shift to the saddle, since its hooves stand on the ground
    // at 0.
    if (who.mounted) horse(g, fx, fy, action === 'run' ? swing : 0);
    const seat = who.mounted ? -24 : 0;
    g.translate(0, seat);
    if (!who.mounted) {
      const step = action === 'run' ? swing * 9 : 0;
      limb(g, -5, -16, -5 + step * fx, -2 + step * fy * 0.4, 7, '#5a3a24');
      limb(g, 5, -16, 5 - step * fx, -2 - step * fy * 0.4, 7, '#5a3a24');
    }
    // True for directions 6 to 8. The weapon is then drawn before the body, which hides part of
    // it; otherwise it is drawn last, in front.
    const back = fy < -0.3;
    if (back) weapon(g, who, fx, fy, reach, action);
    polygon(g, [-13, -12], [-9, -38], [9, -38], [13, -12]);
    shape(g, fade(g, 28, [who.tone.light, who.tone.base, who.tone.dark], 'y', -38));
    g.fillStyle = GOLD;
    g.fillRect(-11.4, -20, 22.8, 3.4);
    if (!back) {
      disc(g, fx * 4, -29, 4.4);
      shape(g, GOLD_LIGHT);
    }
    head(g, fx, fy);
    if (!back) weapon(g, who, fx, fy, reach, action);
    if (action === 'skill') {
      g.globalAlpha = Math.sin(phase * Math.PI) * 0.8;
      disc(g, 0, -30, 44);
      g.fillStyle = glow(g, 0, -30, 44, ['#fff6c800', '#ffe08a66', '#ffb02e99', '#ff7a1e00']);
      g.fill();
    }
  };

function head(g: Pen, fx: number, fy: number) {
  disc(g, 0, -50, 13.5);
  shape(g, '#f0cfa4');
  if (fy > -0.5) {
    for (const side of [-1, 1]) {
      // The eyes move towards the side he faces and draw closer together: at fx = 1 they lie at
      // about 4.4 and 8.6, at fx = 0 at -4.6 and 4.6.
      const x = fx * 6.5 + side * 4.6 * (1 - Math.abs(fx) * 0.55);
      if (Math.abs(x) > 12) continue;
      g.beginPath();
      g.ellipse(x, -47.5 + fy * 1.5, 1.5, 2.3, 0, 0, Math.PI * 2);
      g.fillStyle = EDGE;
      g.fill();
    }
  }
  g.beginPath();
  // Seen from behind, the helmet reaches below the middle of the head on both sides; from the
  // front it stops just above and leaves the face free.
  g.arc(0, -51, 14.5, Math.PI * (fy < -0.5 ? 0.9 : 1.02), Math.PI * (fy < -0.5 ? 2.1 : 1.98));
  g.closePath();
  shape(g, fade(g, 16, ['#f8e2a4', '#b98836'], 'y', -66));
  polygon(g, [-2, -64], [0, -74], [2, -64]);
  shape(g, GOLD_LIGHT);
  g.beginPath();
  g.ellipse(-fx * 5, -73, 5.5, 4, -fx * 0.5, 0, Math.PI * 2);
  shape(g, CINNABAR);
}

function weapon(g: Pen, who: Soldier, fx: number, fy: number, reach: number, action: Action) {
  const side = fx >= 0 ? 1 : -1;
  const hand = [side * 12 + fx * reach * 8, -26 + fy * reach * 3] as const;
  limb(g, side * 8, -34, hand[0], hand[1], 6, who.tone.base);
  g.save();
  g.translate(hand[0], hand[1]);
  if (who.bow) {
    g.rotate(Math.atan2(fy * 0.6, fx));
    g.beginPath();
    g.arc(-6, 0, 17, -1.1, 1.1);
    g.strokeStyle = EDGE;
    g.lineWidth = 5.5;
    g.stroke();
    g.strokeStyle = '#a86a2c';
    g.lineWidth = 3;
    g.stroke();
    g.strokeStyle = '#efe6d0';
    g.lineWidth = 1;
    g.beginPath();
    g.moveTo(2, -15);
    g.lineTo(-reach * 12, 0);
    g.lineTo(2, 15);
    g.stroke();
  } else {
    // A spear at rest leans by 0.18 outwards and swings to 1.43, nearly level, when the reach is
    // 1.
    const raised = side * (0.18 + (action === 'attack' || action === 'skill' ? reach * 1.25 : 0));
    g.rotate(raised);
    limb(g, 0, 16, 0, -38, 2.4, '#7a3a20');
    polygon(g, [0, -54], [4.5, -42], [0, -37], [-4.5, -42]);
    shape(g, '#e8edf2');
  }
  g.restore();
}

function horse(g: Pen, fx: number, fy: number, swing: number) {
  const coat = '#8a5a36';
  // The horse gets shorter as it turns towards or away from the viewer, but never below 0.35, or
  // its legs would fall into one line.
  const along = Math.max(0.35, Math.abs(fx));
  for (const [x, beat] of [
    [-13, 1],
    [-7, -1],
    [8, 1],
    [14, -1],
  ] as const) {
    limb(g, x * along, -16, x * along + swing * beat * 6 * along, -1, 5, coat);
  }
  g.beginPath();
  g.ellipse(0, -23, 24 * along + 2, 11.5, 0, 0, Math.PI * 2);
  shape(g, fade(g, 24, ['#b07a4a', coat, '#56341c'], 'y', -34));
  const [hx, hy] = [fx * 27, -38 + fy * 8];
  limb(g, fx * 15, -28, hx * 0.9, hy + 3, 9, coat);
  g.beginPath();
  g.ellipse(hx + fx * 4, hy, 8.5, 6, fx * 0.5, 0, Math.PI * 2);
  shape(g, '#9c693f');
  limb(g, -fx * 23, -26, -fx * 32, -12, 4, '#2a1a10');
}

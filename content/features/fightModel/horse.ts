/*
 * Draws a horse facing right, with its hooves near y 0, in the same pose as its rider. `horse`
 * turns beat, jump and fall into angles, and `leg` turns those into knee and hoof. Parts are
 * painted from the far side to the near one, so their order must stay.
 */
import type { Pen } from '../../brush/canvas';
import { at, darker, EDGE, lighter, oval, patch, rod, solid, thread } from './ink';
import type { Pose } from './poses';

export interface Horse {
  readonly coat: string;
  readonly mane: string;
}

/** How much higher a rider's hips are than a walker's. */
export const SADDLE = 13;

/**
 * Angles are radians from straight down. With both at 0 the knee is at -7 and the hoof at -1.4.
 */
function leg(g: Pen, x: number, swing: number, bend: number, coat: string) {
  const knee = [x + Math.sin(swing) * 6, -13 + Math.cos(swing) * 6];
  const hoof = [knee[0] + Math.sin(swing - bend) * 5.6, knee[1] + Math.cos(swing - bend) * 5.6];
  // An array in a template becomes "x,y", which a path accepts as a point.
  rod(g, `M${x} -14L${knee}L${hoof}`, coat, 3.4);
  patch(g, oval(hoof[0], hoof[1], 2.3, 1.7), EDGE);
}

/** A stout pony, facing right. */
export function horse(g: Pen, { coat, mane }: Horse, cloth: string, trim: string, pose: Pose): void {
  const { beat, running, jump, fall } = pose;
  const sway = Math.sin(beat) * (running ? 2.5 : 1.2);
  const legs = (lag: number, colour: string) => {
    // While running, the jump is a mere bounce, so just a standing horse rears.
    const rearing = running ? 0 : jump / 8;
    const stride = running ? 0.95 : 0;
    const fore = Math.sin(beat + lag) * stride + rearing * 1.2 + fall * 1.3;
    const hind = Math.sin(beat + lag + 2.6) * stride - fall * 1.3;
    leg(g, -10 + lag * 4, hind, running ? 0.4 : 0, colour);
    leg(g, 7 + lag * 4, fore, (running ? 0.6 + Math.cos(beat + lag) * 0.6 : 0) + rearing * 1.5, colour);
  };
  solid(g, `M-14 -21Q-22 -25 ${running ? -27 : -22} ${(running ? -18 : -7) + sway}Q-17 ${-10 + sway} -14 -17Z`, mane);
  // The far pair is darker, 3.2 further forward and 0.8 radians ahead.
  legs(0.8, darker(coat));
  legs(0, coat);
  solid(g, 'M-15 -18C-15 -26 -5 -23 3 -23L9 -24L15 -20C16 -12 10 -9.5 0 -10C-9 -9.5 -15 -11 -15 -18Z', coat);
  // Neck, head and bridle turn together about the shoulder, and sink by 38 degrees in a full fall.
  at(g, 10, -19, sway * 1.5 + fall * 38, () => {
    solid(g, 'M-5 -2Q-5 -14 4 -18L7 -14L0 -1Z', mane);
    solid(g, 'M4 -15L4 -20.500L7.5 -16Z', coat);
    solid(g, 'M-3 1Q-1 -11 4 -15.500Q9 -18 12 -13L16.5 -8Q17 -3.5 12.5 -4L7.5 -6.500L5 3Z', coat);
    patch(g, oval(14, -6.4, 2.3, 2.1), lighter(coat, 0.45));
    thread(g, 'M12.5 -10.500L10.5 -5.400M11 -7Q2 -3 -5 -7', cloth, 1);
    if (fall > 0.5) thread(g, 'M7 -12H10', EDGE, 1);
    else patch(g, oval(8.6, -11.8, 1.1, 1.4), EDGE);
    rod(g, 'M-2 -1L5.5 0', cloth, 1.4);
    solid(g, oval(6, 2, 1.6, 2.2), trim);
  });
  solid(g, 'M-9 -24H5L5.5 -13Q-2 -10.5 -9.5 -13Z', cloth);
  thread(g, 'M-9 -14Q-2 -11.8 5 -14', trim, 1.3);
}

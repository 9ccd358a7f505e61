// Weapons stand upright in a hand at the origin, their edge to the right.
import type { Pen } from '../../brush/canvas';
import type { Look, Weapon } from '../hero/looks';
import { lighter, oval, patch, rod, solid, thread } from './ink';
import type { Style } from './poses';

const STEEL = '#dfe7ee';
const WOOD = '#8a4e2a';

interface Arms {
  readonly style: Style;
  /** From the hand to the tip. */
  readonly reach: number;
  /**
   * `force` matters only to the bow and the crossbow, whose strings it pulls back; the other
   * weapons ignore it.
   */
  readonly draw: (g: Pen, look: Look, force: number) => void;
}

/**
 * Gives the polearms one shaft, tassel and reach, so that they differ in blade and style alone.
 * The blade goes over the shaft's top and the tassel over the blade's neck, which hides both
 * joints.
 */
const pole = (style: Style, blade: string): Arms => ({
  style,
  reach: 35,
  draw(g, { accent }) {
    rod(g, 'M0 13V-25', WOOD, 1.5);
    solid(g, blade, STEEL);
    solid(g, 'M0 -23.500Q4 -20 2.5 -16.500L0 -18.500L-2.5 -16.500Q-4 -20 0 -23.500Z', accent);
  },
});

/**
 * The guard is drawn last because it has to cover the place where blade and grip meet.
 */
const hilted = (blade: string): Arms => ({
  style: 'swing',
  reach: 25,
  draw(g, { metal }) {
    solid(g, blade, STEEL);
    rod(g, 'M0 4V-3', WOOD, 1.6);
    rod(g, 'M-3 -3.400H3', metal, 1.5);
  },
});

/**
 * Things that are held up to cast; a reach of 15 suits the small ones, while the tall staff passes
 * its own 28.
 */
const charm = (draw: Arms['draw'], reach = 15): Arms => ({ style: 'cast', reach, draw });

export const WEAPONS: Record<Weapon, Arms> = {
  spear: pole('thrust', 'M0 -36L2.6 -27.500L0 -23L-2.6 -27.500Z'),
  serpent: pole('thrust', 'M-1.5 -23Q-4 -26 -1 -28Q-3.5 -31 0.5 -37Q0.5 -32 2.5 -30Q0.5 -27 2.5 -25Z'),
  trident: pole('thrust', 'M-1 -23L-4.5 -26V-33L-1.8 -28.500L0 -36L1.8 -28.500L4.5 -33V-26L1 -23Z'),
  glaive: pole('swing', 'M-1.4 -22V-28L-3.5 -30L-1.4 -31L-3 -38Q8 -32 4.5 -22Z'),
  halberd: pole('swing', 'M0 -37L1.8 -29L1 -27H4Q4.5 -30 3.5 -33Q11 -26 3.5 -19Q4.5 -22 4 -25H-1L-1.8 -29Z'),
  axe: pole('swing', 'M-3.5 -29H2L6 -34Q12 -27 6 -19L2 -24.500H-3.500Z'),
  sword: hilted('M-1.6 -4V-22L0 -26L1.6 -22V-4Z'),
  sabre: hilted('M-1.4 -4Q-0.5 -15 -3 -25Q5.5 -20 2.2 -4Z'),
  hammer: {
    style: 'swing',
    reach: 25,
    draw(g, { metal }) {
      rod(g, 'M0 5V-26', WOOD, 1.8);
      solid(g, oval(0, -19, 6, 5.6), metal);
      thread(g, 'M-1.5 -24Q-4 -19 -1.5 -14M1.5 -24Q4 -19 1.5 -14', lighter(metal, 0.5), 0.8);
    },
  },
  bow: {
    style: 'shoot',
    reach: 14,
    draw(g, { accent }, force) {
      // The string's middle moves from x -5 at rest, level with its two ends and therefore
      // straight, to -13 at a force of 1.
      const nock = -5 - force * 8;
      thread(g, `M-5 -14L${nock} 0L-5 14`, '#fff6dd', 0.7);
      rod(g, 'M-4 -16Q-6 -13 -2 -10Q2.5 -5 0.5 0Q2.5 5 -2 10Q-6 13 -4 16', '#c48a3c', 1.7);
      // A bow at rest holds no arrow; the lines below run only once the string is pulled.
      if (!force) return;
      // The arrow is measured from the nock and so travels with the string: at a force of 1 its
      // shaft runs from -13 to 6 and its tip is at 10.
      rod(g, `M${nock} 0h19`, '#f0dfb4', 0.7);
      solid(g, `M${nock + 18} -1.700l5 1.700l-5 1.700Z`, STEEL);
      patch(g, `M${nock - 1} -2l5 2l-5 2Z`, accent);
    },
  },
  crossbow: {
    style: 'shoot',
    reach: 12,
    draw(g, { metal }, force) {
      // The ends stay at x 6 while the middle goes from 4 to -3. The string comes before the
      // stock, which therefore covers its middle.
      thread(g, `M6 -9L${4 - force * 7} -1L6 7`, '#fff6dd', 0.7);
      solid(g, 'M-7 -2.500H-2V-6H6V-2.500H13V0.500H-7Z', WOOD);
      rod(g, 'M6 -9Q14 -1 6 7', metal, 1.6);
    },
  },
  staff: charm((g, { accent, metal }) => {
    rod(g, 'M0 13V-22C-7 -25 -4 -34 2 -33C7 -31 6 -26 3 -25', WOOD, 1.8);
    solid(g, oval(0.5, -28, 2.2), lighter(accent));
    rod(g, 'M-1.5 -20H1.5', metal, 1.4);
  }, 28),
  fan: charm((g, { accent }) => {
    solid(g, 'M0 -3C-10 -9 -7 -18 0 -21C7 -18 10 -9 0 -3Z', '#fbf8ef');
    thread(g, 'M0 -4V-19M0 -4L-4.5 -15M0 -4L4.5 -15', '#b4b0ae', 0.6);
    rod(g, 'M0 3V-5', accent, 1.8);
  }),
  silkFan: charm((g, { accent }) => {
    rod(g, 'M0 3V-6', WOOD, 1);
    solid(g, oval(0, -11, 6), '#fff3ea');
    // Both spots form a single path, so one call paints them.
    patch(g, `${oval(-1, -12, 2.2)}${oval(2, -9, 1.3)}`, accent);
  }),
  scroll: charm((g, { accent }) => {
    solid(g, 'M-3 3V-14H5V3Z', '#dcc083');
    thread(g, 'M-1 -14V3M1 -14V3M3 -14V3', '#96742f', 0.5);
    thread(g, 'M-3 -7H5', accent, 1.4);
  }),
  flute: charm((g, { accent }) => {
    rod(g, 'M0 6V-18', '#7fcbb0', 1.7);
    thread(g, 'M0 -15Q4 -13 4 -7', accent, 1.3);
  }),
  gourd: charm((g, { accent }) => {
    solid(g, 'M0 -15C4 -15 4.5 -10 2 -8.500C8 -6 6 2 0 2C-6 2 -8 -6 -2 -8.500C-4.5 -10 -4 -15 0 -15Z', '#e09a3a');
    thread(g, 'M-2.4 -8.500H2.400L5 -5', accent, 1.3);
  }),
};

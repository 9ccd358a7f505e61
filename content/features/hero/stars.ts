// The star track: six steps to a star. Three breakthroughs, two stage steps, five awakenings and two fly-ups.
import { ColorType } from '#core/color/ColorType';

const { GREEN, BLUE, PURPLE, ORANGE, RED, GOLDEN } = ColorType;

export const TOP_STAR: Readonly<Record<number, number>> = {
  [GREEN]: 18,
  [BLUE]: 24,
  [PURPLE]: 30,
  [ORANGE]: 42,
  [RED]: 60,
  [GOLDEN]: 72,
};

export const STAR_ITEM = 110001;
/** Items that only stand for "any hero of this quality", where the player is told what he lacks. */
export const anyHeroItem = (quality: number): number => 110080 + quality;

import { GameManager } from '#core/state/GameManager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

/** What the gift was given for: a level, a hero, or a level of the main city. Gifts are sorted by this. */
export const LimitedTimeGiftType = { LEVELTYPE: 1, HEROTYPE: 2, MAINCITYTYPE: 3 } as const;
export type GiftType = (typeof LimitedTimeGiftType)[keyof typeof LimitedTimeGiftType];

type LimitTimeAwardVo = ComPropNumVo;

/** A pack that is sold for a limited time, after the player has reached a level or got a hero. */
export interface LimitedTimeGiftVo {
  readonly type: GiftType;
  /** The level or the hero's quality for which the gift is given. */
  readonly num: number;
  /** The `innerId` of the good that buys the gift. */
  readonly itemId: string;
  readonly name: string;
  /** 0 if the gift hasn't begun. */
  readonly startTime: number;
  readonly endTime: number;
  readonly maxCount: number;
  readonly count: number;
  readonly awards: readonly LimitTimeAwardVo[];
}

export const isRunning = ({ startTime, endTime }: LimitedTimeGiftVo): boolean =>
  startTime > 0 && endTime > GameManager.getInstance().serverSec;

export const leftOf = ({ maxCount, count }: LimitedTimeGiftVo): number => Math.max(0, maxCount - count);

export const isSameGift = (a: LimitedTimeGiftVo, b: LimitedTimeGiftVo): boolean => a.type === b.type && a.num === b.num;

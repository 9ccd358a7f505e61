import { GameManager } from '#core/state/GameManager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';

/** What brings a gift, in the order in which they are shown. */
export const LimitedTimeGiftType = { LEVELTYPE: 1, HEROTYPE: 2, MAINCITYTYPE: 3 } as const;
export type GiftType = (typeof LimitedTimeGiftType)[keyof typeof LimitedTimeGiftType];

type LimitTimeAwardVo = ComPropNumVo;

/** Items that are sold for a while, so many times, once the player has come far enough. */
export interface LimitedTimeGiftVo {
  readonly type: GiftType;
  /** The level, or the hero's quality, that brings it. */
  readonly num: number;
  /** The `innerId` of the good that buys it. */
  readonly itemId: string;
  readonly name: string;
  /** 0 before it has begun. */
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

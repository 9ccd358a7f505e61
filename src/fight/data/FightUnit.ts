import type { Container } from '#engine/display/Container';
import type { Point } from '#engine/display/DisplayObject';
import type { FightBuffConfigVo } from './configs';
import type { LivethingVo } from './LivethingVo';

/**
 * A squad on the field, as the actions use it. It updates itself when its record's troops change. Each callback is
 * called once, even if the figures' pictures are missing. It isn't called after a reset, nor for a walk that another
 * one has replaced.
 */
export interface FightUnit extends Container {
  /** Null while the unit waits in its pool. */
  readonly vo: LivethingVo | null;
  readonly posIndex: number;
  /** The soldiers who still stand, by their offsets. */
  readonly modelListByHP: readonly Point[];
  /** How many words wait to fly above it. */
  readonly flyTextActionCount: number;

  /** `speed` is in pixels per second of playback time. */
  moveTo(point: Point, speed: number, onArrival?: () => void): void;
  moveToByTime(point: Point, duration: number, onArrival?: () => void): void;
  playAttack(onEnd?: () => void, isSkill?: boolean): void;
  playStand(): void;
  /** Tints the figures for a moment, for example when they are hit. */
  flash(colour: number, duration: number): void;
  addFlyTextAction(actionId: number): void;
  removeFlyTextAction(actionId: number): void;
  /** Shows the buff's icon, and its effect if it has one. */
  addBuff(buffId: number, config: FightBuffConfigVo): void;
  updateBuff(buffId: number, config: FightBuffConfigVo): void;
  removeBuff(buffId: number, config: FightBuffConfigVo): void;
  /** Empties the unit and gives it back to its pool. The caller has to remove it from the display. */
  reset(): void;
}

// Makes squads walk to a target and back. Several actions run at the same time, and two of them may move the same
// squad. Only the last one that moved it brings it back.
import type { Point } from '#engine/display/DisplayObject';
import { FightConst } from '../data/FightConst';
import type { FightUnit } from '../data/FightUnit';
import type { BaseFightAction } from './BaseFightAction';

const leaders = new WeakMap<FightUnit, BaseFightAction>();

export const homeOf = ({ vo }: FightUnit): Point | undefined => (vo ? FightConst.placeOf(vo) : undefined);

export function marchOut(action: BaseFightAction, unit: FightUnit, to: Point | undefined, then?: () => void): void {
  leaders.set(unit, action);
  march(action, unit, to, FightConst.MOVE_SPEED, then);
}

export function marchHome(action: BaseFightAction, unit: FightUnit, then?: () => void): void {
  march(action, unit, leaders.get(unit) === action ? homeOf(unit) : undefined, FightConst.BACK_SPEED, then);
}

/**
 * Walks the squad to a point. `then` is called by a timer, since the squad doesn't report the end of a walk that
 * another one has replaced.
 */
function march(action: BaseFightAction, unit: FightUnit, to: Point | undefined, speed: number, then?: () => void) {
  if (!to) {
    then?.();
    return;
  }
  if (then) action.after((Math.hypot(to.x - unit.x, to.y - unit.y) / speed) * 1000, then);
  unit.moveTo(to, speed);
}

export function bringToFront(unit: FightUnit): void {
  unit.parent?.addChild(unit);
}

/**
 * Puts the unit back into the drawing order of its lane. An index from before could be wrong, since other units may
 * have come or moved.
 */
export function putBackInLine(unit: FightUnit): void {
  const { parent } = unit;
  const home = homeOf(unit);
  if (!parent || !home) return;
  const others = parent.children.filter((other) => other !== unit);
  const nearer = others.findIndex(({ y }) => y > home.y);
  parent.addChildAt(unit, nearer < 0 ? others.length : nearer);
}

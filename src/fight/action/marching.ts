// Actions overlap, so two of them may want the same squad: whoever has sent it out last brings it home.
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

/** The arrival is told by the clock, since a walk that another has replaced never reports one. */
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

/** By its lane: a remembered index is stale as soon as another action or a substitute has changed the layer. */
export function putBackInLine(unit: FightUnit): void {
  const { parent } = unit;
  const home = homeOf(unit);
  if (!parent || !home) return;
  const others = parent.children.filter((other) => other !== unit);
  const nearer = others.findIndex(({ y }) => y > home.y);
  parent.addChildAt(unit, nearer < 0 ? others.length : nearer);
}

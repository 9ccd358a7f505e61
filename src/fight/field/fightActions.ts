import type { ACTION_VOS, BaseFightActionVo } from '../data/actionVos';
import type { FightActionType } from '../data/enums';

/**
 * Plays a record, and calls `release` when the next one may start. It may do that during this call or later, and long
 * before its own animation is over. While a skill is being started, `nextProcessActionVo` is the action of its helper,
 * which starts right after this call.
 */
export type PlayAction<Vo = BaseFightActionVo> = (vo: Vo, release: () => void) => void;

type RecordOf<Type extends FightActionType> = InstanceType<(typeof ACTION_VOS)[Type]>;

const players = new Map<FightActionType, PlayAction>();
const aborts = new Set<() => void>();

/** Call this in a `register.ts`. Records of a type that isn't registered are skipped. */
export function registerFightAction<Type extends FightActionType>(type: Type, play: PlayAction<RecordOf<Type>>): void {
  players.set(type, play as PlayAction);
}

/** `abort` has to stop all running actions. It is called while the units are still on the field. */
export function registerFightAbort(abort: () => void): void {
  aborts.add(abort);
}

const passOver: PlayAction = (_, release) => release();

export const playActionOf = (type: FightActionType): PlayAction => players.get(type) ?? passOver;

export function abortActions(): void {
  for (const abort of aborts) abort();
}

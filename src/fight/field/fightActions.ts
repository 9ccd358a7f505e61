import type { ACTION_VOS, BaseFightActionVo } from '../data/actionVos';
import type { FightActionType } from '../data/enums';

/**
 * Plays a record, and calls `release` when the next one may start: from inside this call, or later, and maybe long
 * before it has finished. A skill's help is `nextProcessActionVo` only during this call; it starts right afterwards.
 */
export type PlayAction<Vo = BaseFightActionVo> = (vo: Vo, release: () => void) => void;

type RecordOf<Type extends FightActionType> = InstanceType<(typeof ACTION_VOS)[Type]>;

const players = new Map<FightActionType, PlayAction>();
const aborts = new Set<() => void>();

/** To be called from a `register.ts`. A type that nobody has registered is passed over. */
export function registerFightAction<Type extends FightActionType>(type: Type, play: PlayAction<RecordOf<Type>>): void {
  players.set(type, play as PlayAction);
}

/** The function ends all that its actions have under way. It is called while the units are still on the field. */
export function registerFightAbort(abort: () => void): void {
  aborts.add(abort);
}

const passOver: PlayAction = (_, release) => release();

export const playActionOf = (type: FightActionType): PlayAction => players.get(type) ?? passOver;

export function abortActions(): void {
  for (const abort of aborts) abort();
}

import { FightResult } from '#fight/data/enums';
import type { PropLike } from '#ui/item/PropRow';
import { type FightArenaPlayerInfoVo, isOwnId } from './Combatant';
import type { ArenaPlayerInfoMsgVo } from './messages';

type SideOf<Message, Side> = (message: Message) => Side;

interface DuelMsg<Message> {
  readonly time: number;
  readonly state: { readonly value: number };
  readonly attackPlayer: Message;
  readonly defencePlayer: Message;
  readonly canAttack: { readonly value: number };
  readonly logId: number;
}

/** Makes the records for a mode's log and results. `sideOf` makes the mode's own record of a player. */
export const duelsOf = <Message extends ArenaPlayerInfoMsgVo, Side extends FightArenaPlayerInfoVo>(
  sideOf: SideOf<Message, Side>,
) => ({
  logOf: ({ time, state, attackPlayer, defencePlayer, canAttack, logId }: DuelMsg<Message>) => ({
    time,
    isSuccess: state.value === FightResult.WON,
    attackPlayer: sideOf(attackPlayer),
    defencePlayer: sideOf(defencePlayer),
    canAttack: canAttack.value,
    logId,
  }),
  resultOf: (attacker: Message, defender: Message, itemList: readonly PropLike[] = []) => ({
    attacker: sideOf(attacker),
    defender: sideOf(defender),
    itemList,
  }),
});

/** Whether another player has attacked this one after the time `since`. */
export const hasNewAttack = (
  logs: readonly { readonly time: number; readonly attackPlayer: { readonly playerId: string } }[],
  since: number,
): boolean => logs.some(({ attackPlayer, time }) => !isOwnId(attackPlayer.playerId) && time > since);

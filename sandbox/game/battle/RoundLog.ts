import { FightActionType, type FightAttackTextType, type FightAttrReason, type FightAttrType } from '#fight/data/enums';
import { type FightActionMsgVo, type FightRoundMsgVo, PAYLOAD_LISTS, type PayloadOf } from '#fight/data/roundMessages';
import type { Values } from '../records';

/** The list for the references to new actions. It belongs to the round, or to the action that causes the new ones. */
export class RoundLog {
  readonly rounds: Values<FightRoundMsgVo>[] = [];
  private lists: Record<string, object[]> = {};
  /** The list to which a reference to the next action is added: the round's, or that of the action that causes it. */
  private references: Values<FightActionMsgVo>[] = [];
  private lastId = 0;

  get round(): number {
    return this.rounds.length;
  }

  beginRound(): void {
    this.lists = Object.fromEntries(Object.values(PAYLOAD_LISTS).map((name) => [name, []]));
    this.references = [];
    this.lastId = 0;
    this.rounds.push({ ...this.lists, gRound: this.round + 1, allActionVoArray: this.references });
  }

  /** Adds an action. What `consequences` adds is nested in it. */
  add<Type extends FightActionType>(type: Type, payload: Values<PayloadOf<Type>>, consequences?: () => void): void {
    const { references } = this;
    const gActionId = ++this.lastId;
    const actionVoArray: Values<FightActionMsgVo>[] = [];
    references.push({ gActionId, gActionType: type });
    this.lists[PAYLOAD_LISTS[type]].push({ ...payload, gActionId, actionVoArray });
    this.references = actionVoArray;
    consequences?.();
    this.references = references;
  }

  change(
    { actorId, heroId, reason }: { actorId: number; heroId: number; reason: FightAttrReason },
    ...changes: (readonly [key: FightAttrType, oldValue: number, curValue: number])[]
  ): void {
    const attrVoArray = changes.map(([key, oldValue, curValue]) => ({ key, oldValue, curValue }));
    this.add(FightActionType.ATTR, { actorId, heroId, reason, attrVoArray });
  }

  say({ id }: { readonly id: number }, attackType: FightAttackTextType, value = 0): void {
    this.add(FightActionType.ATTACK_TEXT, { heroId: id, attackType, value });
  }
}

/*
 * Flattens one nested action of a round into a list that is played from the front. Parsing goes
 * depth-first: each record is appended before its own consequences are followed. `FightVo` builds
 * one process per top-level action and shifts the records off while playing.
 */
import { ACTION_VOS, type BaseFightActionVo, type FightActionParams, FightSkillActionVo } from './actionVos';
import { FightActionType } from './enums';
import type { FightVo } from './FightVo';
import { type FightActionMsgVo, type FightPayloadMsgVo, type FightRoundMsgVo, PAYLOAD_LISTS } from './roundMessages';

/**
 * One action of a round, followed by its consequences. The server's message nests them, but they are played one after
 * the other.
 */
export class FightProcessVo {
  /** The actions that haven't been played yet. */
  readonly actions: BaseFightActionVo[] = [];

  constructor(
    readonly fightVo: FightVo,
    readonly round: number,
    readonly params: FightActionParams = {},
  ) {}

  parse(reference: FightActionMsgVo, round: FightRoundMsgVo): this {
    this.add(reference, round, { ...this.params, round: this.round }, []);
    return this;
  }

  clone(other: FightProcessVo): this {
    // The new records belong to this process's fight, so playing them changes its units, not those
    // of the source.
    for (const action of other.actions) this.actions.push(this.make(action.actionType, action.params).clone(action));
    return this;
  }

  /**
   * Moves a helper's action directly behind the skill's, before its other consequences. The skill looks for it there.
   */
  takeHelpOf({ actions }: FightProcessVo): void {
    const [first, second] = this.actions;
    const isHelp = (action?: BaseFightActionVo) => action?.actionType === FightActionType.HELP;
    if (first?.isSkillActionType && !isHelp(second) && isHelp(actions[0])) {
      // `splice(0)` empties the other process, so the help isn't played twice.
      this.actions.splice(1, 0, ...actions.splice(0));
    }
  }

  private add(
    { actionType, actionId }: FightActionMsgVo,
    round: FightRoundMsgVo,
    params: FightActionParams,
    causes: readonly FightPayloadMsgVo[],
  ): void {
    const payloads: readonly (FightPayloadMsgVo & { actionVoArray?: FightActionMsgVo[] })[] | undefined =
      round[PAYLOAD_LISTS[actionType]];
    const payload = payloads?.find((each) => each.actionId === actionId);
    // Without a payload, the whole branch is dropped. A payload among its own causes would recurse
    // forever.
    if (!payload || causes.includes(payload)) return;
    const action = this.make(actionType, params);
    action.parseVo(payload);
    this.actions.push(action);
    // A skill becomes the cause of what follows; other actions pass on the cause they were given.
    const { attackerId, skillId } = action instanceof FightSkillActionVo ? action : params;
    const rank = (reference: FightActionMsgVo) => (reference.actionType === FightActionType.HELP ? 0 : 1);
    // The sort is stable and works on a copy: ATTR, HELP, BUFF_ADD rank 1, 0, 1 and become HELP,
    // ATTR, BUFF_ADD.
    for (const consequence of [...(payload.actionVoArray ?? [])].sort((a, b) => rank(a) - rank(b))) {
      this.add(consequence, round, { round: this.round, attackerId, skillId }, [...causes, payload]);
    }
  }

  private make(type: FightActionType, params: FightActionParams): BaseFightActionVo {
    return new ACTION_VOS[type](this.fightVo, type, params);
  }
}

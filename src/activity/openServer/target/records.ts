/*
 * Gives the different target messages the common `id`, `need` and `awards` that the shared target
 * code works with. Awards are kept as received and converted when read.
 */
import { amountsOf } from '#items/prop/amounts';
import type { PropLike } from '#ui/item/PropRow';
import { AwardGettedVo, type Target } from '../../shared/targets/Target';
import type { AwardMsgVo, FightAwardMsgVo, LevelAwardMsgVo, OpActLevelMsgVo } from './messages';

/**
 * Renames the fields to those a prize row expects: `awardId` is the item here, not the target.
 */
export const propsOfAwards = (awards: readonly AwardMsgVo[]): PropLike[] =>
  awards.map(({ awardId, awardNum }) => ({ tid: awardId, count: awardNum }));

/** A target for the player's power, or for his number of heroes. `fight` holds the number for both. */
export class FightAwardVo implements Target {
  readonly awardId: number;
  readonly fight: number;
  readonly awardList: readonly AwardMsgVo[];

  constructor({ awardId, fight, awardList }: FightAwardMsgVo) {
    this.awardId = awardId.value;
    this.fight = fight;
    this.awardList = awardList;
  }

  get id(): number {
    return this.awardId;
  }

  get need(): number {
    return this.fight;
  }

  /**
   * Builds a new list at each read, so changing the result leaves `awardList` as it was.
   */
  get awards(): PropLike[] {
    return propsOfAwards(this.awardList);
  }
}

/**
 * The level serves as both id and requirement. A target for level 30 has id 30, and claiming it
 * sends 30.
 */
export class OpActLevelCfgVo implements Target {
  readonly lv: number;
  readonly opActLevelAward: readonly LevelAwardMsgVo[];

  constructor({ lv, opActLevelAward }: OpActLevelMsgVo) {
    this.lv = lv.value;
    this.opActLevelAward = opActLevelAward;
  }

  get id(): number {
    return this.lv;
  }

  get need(): number {
    return this.lv;
  }

  get awards(): PropLike[] {
    return amountsOf(this.opActLevelAward);
  }
}

export class HeroNumAwardInfoVo extends AwardGettedVo {}

/*
 * Keeps the targets for power, hero count and city level, and passes their claim states to the
 * shared `TargetManager`. The parse methods convert a message into target records or state
 * entries, and the base class does the rest through `setStates` and `setState`. The subclasses
 * differ in event names, activity type and the numbers that stand for a state.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { AwardGettedVo } from '../../shared/targets/Target';
import { TargetManager } from '../../shared/targets/TargetManager';
import {
  type AwardGettedMsgVo,
  FIGHT_TARGET_CODES,
  type M_ACTIVITY_HERONUM_TARGET_CFG,
  type M_ACTIVITY_HERONUM_TARGET_GET,
  type M_ACTIVITY_HERONUM_TARGET_INFO,
  type M_ACTIVITY_QM_FIGHT_CFG,
  type M_ACTIVITY_QM_FIGHT_INFO,
  type M_OP_ACT_LEVELING_INFO,
  type OpActLevelMsgVo,
} from './messages';
import { FightAwardVo, HeroNumAwardInfoVo, OpActLevelCfgVo } from './records';

/**
 * Unwraps the id and state but leaves the state number as the server sent it. Its meaning depends
 * on the manager's `codes`.
 */
const entriesOf = (records: readonly AwardGettedMsgVo[]) =>
  records.map(({ idGetted, state }) => new AwardGettedVo(idGetted.value, state.value));

export class CampaignHallSelfFightManager extends TargetManager {
  readonly claimedEvent = 'FIGHT_AWARD_GET_SUCCESS';
  readonly changedEvent = 'UPDATA_VIEW';
  protected readonly campaignType = CampaignType.TARGET;
  /**
   * Needed because the numbers differ: state 1 is a claimable power target, but a hero or level
   * target not yet reached. With the wrong codes, claimable power targets would count as locked.
   */
  protected override readonly codes = FIGHT_TARGET_CODES;

  parseSelfFightCFGMsgVo({ fightAward }: M_ACTIVITY_QM_FIGHT_CFG): void {
    this.targets = fightAward.map((record) => new FightAwardVo(record));
  }

  parseGettedMsgVo({ idGetted }: M_ACTIVITY_QM_FIGHT_INFO): void {
    this.setStates(entriesOf(idGetted));
  }
}

export class HeroNumManager extends TargetManager {
  readonly claimedEvent = 'NUM_AWARD_GET_SUCCESS';
  readonly changedEvent = 'UPDATA_VIEW';
  protected readonly campaignType = CampaignType.HERONUM;

  parseHeroNumCFGMsgVo({ numAward }: M_ACTIVITY_HERONUM_TARGET_CFG): void {
    // Hero targets reuse the power record, so `fight` holds a number of heroes here.
    this.targets = numAward.map((record) => new FightAwardVo(record));
  }

  parseGettedMsgVo({ idGetted }: M_ACTIVITY_HERONUM_TARGET_INFO): void {
    // These entries name their field `id` instead of `idGetted`, so `entriesOf` doesn't fit.
    this.setStates(idGetted.map(({ id, state }) => new HeroNumAwardInfoVo(id.value, state.value)));
  }

  parseGettedStateVo({ id, state }: M_ACTIVITY_HERONUM_TARGET_GET): void {
    // Changes one target after a claim, where `parseGettedMsgVo` passes on a whole list.
    this.setState(id.value, state.value);
  }
}

export class CampaignHallLevelManager extends TargetManager {
  readonly claimedEvent = EventName.ACT_LEVEL_AWARD_GET_SUCCESS;
  readonly changedEvent = 'UPDATE_VIEW';
  protected readonly campaignType = CampaignType.RECHARGE;

  parseLevelCfgMsgVoArr(rows: readonly OpActLevelMsgVo[]): void {
    this.targets = rows.map((row) => new OpActLevelCfgVo(row));
  }

  parseLevelInfoMsgVoArr({ idGetted }: M_OP_ACT_LEVELING_INFO): void {
    this.setStates(entriesOf(idGetted));
  }

  /**
   * Also announces the claim on the global dispatcher, for listeners that don't hold this manager.
   * The id sent is the target's level.
   */
  protected override tellClaimed(id: number): void {
    super.tellClaimed(id);
    GameDispatcher.send(EventName.ACT_LEVEL_AWARD_GET_SUCCESS, id);
  }
}

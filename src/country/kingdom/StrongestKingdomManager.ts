/*
 * Keeps the state of the contest: the cycle, the stages, the rankings and the config tables.
 * Messages enter through the `update...` methods, which turn them into records, store these and
 * then send an event, so a listener finds the new state in place. `updateInfo` sets the cycle and
 * the stages that the two score updates rely on, and these ignore a message for another cycle or
 * an unknown stage. Both let `advance` change the goals in place and announce each new claim.
 */
import { StagedContestManager, type StageWords } from '#activity/contest/StagedContestManager';
import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Int64 } from '#core/wire/Int64';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { RoleManager } from '#player/role/RoleManager';
import { rankingOf } from '#social/chart/ContestRankVo';
import { CountryAwardState } from '../nation/constants';
import type {
  KingdomRankingMsg,
  M_STRONGEST_KINGDOM_CAMP_RANK,
  M_STRONGEST_KINGDOM_CAMP_UPDATE,
  M_STRONGEST_KINGDOM_INFO,
  M_STRONGEST_KINGDOM_PRIVATE_UPDATE,
  StrongestKingdomPrivateGoalMsgVo,
} from './messages';
import {
  type KingdomTrack,
  StrongestKingdomCampRankVo,
  StrongestKingdomConfigVo,
  StrongestKingdomGoalCfgVo,
  StrongestKingdomRankAwardVo,
  StrongestKingdomRankVo,
  StrongestKingdomStageInfoVo,
} from './records';

/** A contest between the nations. It has several stages with scores, goals and rankings. */
export class StrongestKingdomManager extends StagedContestManager<StrongestKingdomStageInfoVo> {
  readonly stageRows = new ConfigTable(StrongestKingdomConfigVo);
  readonly goalRows = new ConfigTable(StrongestKingdomGoalCfgVo);
  readonly countryAwards = new ConfigTable(StrongestKingdomRankAwardVo);
  readonly privateAwards = new ConfigTable(StrongestKingdomRankAwardVo);

  campRankList: readonly StrongestKingdomCampRankVo[] = [];

  protected get selectEvent(): Signal {
    return EventName.STRONGEST_KINGDOM_SELECT_STAGE;
  }

  get myCampRankVo(): StrongestKingdomCampRankVo | null {
    return this.campRankList.find(({ camp }) => camp === RoleManager.selfPlayerVo.campid) ?? null;
  }

  /** Unlike in other contests, an award in the first stage doesn't make the window open on that stage. */
  override get stageToShow(): StrongestKingdomStageInfoVo | null {
    // Skips the first stage and takes the last flagged one of the rest. Flags on the stages at
    // positions 1, 2 and 4 lead to position 4, and a flag on the first alone leads to the current
    // stage.
    const flagged = this.stageList.slice(1).filter(({ flag }) => flag);
    // `pop` shortens only the new array from `filter`, and `stageList` stays whole.
    return flagged.pop() ?? this.stageOfNow;
  }

  getConfigVo(stageId: number): StrongestKingdomConfigVo | null {
    // A row belongs to one stage of one cycle, so both have to match. Without such a row the
    // result is null, which `wordsOf` passes on.
    return this.stageRows.all().find(({ cycle, stage }) => cycle === this.cycle && stage === stageId) ?? null;
  }

  wordsOf(stageId: number): StageWords | null {
    const row = this.getConfigVo(stageId);
    return row && { stageName: row.stage_name, name: row.name, stageIcon: row.stage_icon, how: row.client_str };
  }

  getCountryRankAwardConfigList(type: number): StrongestKingdomRankAwardVo[] {
    return this.countryAwards.all().filter((row) => row.cycle === this.cycle && row.type === type);
  }

  getPrivateRankAwardConfigList(): StrongestKingdomRankAwardVo[] {
    return this.privateAwards.all().filter(({ cycle }) => cycle === this.cycle);
  }

  isShowBubble(): boolean {
    // The bubble needs all three: the system is open to the player, the contest is running and a
    // stage has a flag. Here the first stage counts too, unlike in `stageToShow`.
    return (
      SystemOpenManager.getInstance().isSystempOpen(SystemIconID.STRONGEST_COUNTRY) &&
      this.isActvityOpen &&
      this.stageList.some(({ flag }) => flag)
    );
  }

  updateInfo({ cycle, stageId, startTime, endTime, stageList, campRankList }: M_STRONGEST_KINGDOM_INFO): void {
    // The cycle comes first, because lookups such as `getConfigVo` filter by it and the listeners
    // of the events below must get rows of the new cycle.
    Object.assign(this, { cycle: cycle.value, stage: stageId.value, startTime, endTime });
    this.setStages(stageList.map((stage) => new StrongestKingdomStageInfoVo(stage)));
    // This message brings the nations' places as well. They take the same path as a separate
    // ranking message, so their event goes out before the one for the whole info.
    this.updateCampRank({ campRankList });
    this.announce(() => {
      SystemOpenManager.getInstance().updateSystemIcon();
      GameDispatcher.send(EventName.STRONGEST_KINGDOM_INFO_UPDATE);
    });
  }

  updateCampRank({ campRankList }: Pick<M_STRONGEST_KINGDOM_CAMP_RANK, 'campRankList'>): void {
    // `map` returns a new array, so the sort leaves the message's own list as it was.
    this.campRankList = campRankList.map((row) => new StrongestKingdomCampRankVo(row)).sort((a, b) => a.rank - b.rank);
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_CAMP_RANK_UPDATE);
  }

  updatePrivate({ cycle, stageId, privateScore, privateGoalList }: M_STRONGEST_KINGDOM_PRIVATE_UPDATE): void {
    // Gives false for another cycle and an empty result for an unknown stage. Either one ends the
    // method before anything changes or is sent.
    const stage = cycle.value === this.cycle && this.getStageInfoVo(stageId.value);
    if (!stage) return;
    // `advance` finishes before the first event goes out, so a listener already sees the new score
    // and the new status of all goals.
    for (const id of advance(stage.own, privateScore, privateGoalList))
      GameDispatcher.send(EventName.STRONGEST_KINGDOM_PRIVATE_GET_SUCCESS, id);
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_PRIVATE_UPDATE, stage.stageId);
  }

  /**
   * Does the same as `updatePrivate`, but on the stage's `camp` track and with events of its own.
   */
  updateCamp({ cycle, stageId, campScore, campGoalList }: M_STRONGEST_KINGDOM_CAMP_UPDATE): void {
    const stage = cycle.value === this.cycle && this.getStageInfoVo(stageId.value);
    if (!stage) return;
    for (const id of advance(stage.camp, campScore, campGoalList))
      GameDispatcher.send(EventName.STRONGEST_KINGDOM_CAMP_GET_SUCCESS, id);
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_CAMP_UPDATE, stage.stageId);
  }

  /**
   * The controller calls this after it has checked that the answer is for the selected stage.
   */
  updateStageRank(ranking: KingdomRankingMsg): void {
    this.stageRanking = rankingOf(ranking, (row) => new StrongestKingdomRankVo(row));
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_STAGE_RANK_UPDATE);
  }

  updateRank(ranking: KingdomRankingMsg): void {
    this.ranking = rankingOf(ranking, (row) => new StrongestKingdomRankVo(row));
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_RANK_UPDATE);
  }
}

/** Updates the goals, and returns the ids of those that have just been claimed. */
function advance(track: KingdomTrack, score: Int64, news: readonly StrongestKingdomPrivateGoalMsgVo[]): number[] {
  const claimed: number[] = [];
  // The 64-bit score becomes a plain number by way of its text. It is exact up to 2^53 - 1.
  track.score = Number(score.toString());
  for (const goal of track.goals) {
    // The news may list just some of the goals. One that isn't in it keeps its status.
    const status = news.find(({ id }) => id === goal.id)?.status.value ?? goal.status;
    // Only the step from claimable to claimed counts. If goal 7 was claimable and the news says
    // claimed, 7 is returned, but a goal that was claimed before isn't reported again. The
    // comparison needs the old status, so it stands before the assignment.
    if (goal.status === CountryAwardState.CLAIMABLE && status === CountryAwardState.CLAIMED) claimed.push(goal.id);
    goal.status = status;
  }
  return claimed;
}

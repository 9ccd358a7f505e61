import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { Int64 } from '#core/wire/Int64';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { RoleManager } from '#player/role/RoleManager';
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
  type KingdomRanking,
  type KingdomTrack,
  rankingOf,
  StrongestKingdomCampRankVo,
  StrongestKingdomConfigVo,
  StrongestKingdomGoalCfgVo,
  StrongestKingdomRankAwardVo,
  StrongestKingdomStageInfoVo,
} from './records';

const now = () => GameManager.getInstance().clientTime;

/** The nations' contest in stages: scores, goals and rankings. */
export class StrongestKingdomManager extends Manager {
  readonly stageRows = new ConfigTable(StrongestKingdomConfigVo);
  readonly goalRows = new ConfigTable(StrongestKingdomGoalCfgVo);
  readonly countryAwards = new ConfigTable(StrongestKingdomRankAwardVo);
  readonly privateAwards = new ConfigTable(StrongestKingdomRankAwardVo);

  cycle = 0;
  /** The one that runs; 0 for none. */
  stage = 0;
  startTime = 0;
  endTime = 0;
  stageList: readonly StrongestKingdomStageInfoVo[] = [];
  campRankList: readonly StrongestKingdomCampRankVo[] = [];
  /** Of the stage that was last asked about. */
  stageRanking: KingdomRanking | null = null;
  ranking: KingdomRanking | null = null;
  private gSelectStage = 0;

  get selectStage(): number {
    return this.gSelectStage;
  }

  set selectStage(stageId: number) {
    this.gSelectStage = stageId;
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_SELECT_STAGE);
  }

  get isActvityOpen(): boolean {
    return this.startTime > 0 && this.startTime <= now() && now() < this.endTime;
  }

  get lastStageEndTime(): number {
    return this.stageList[this.stageList.length - 1]?.endTime ?? 0;
  }

  get myCampRankVo(): StrongestKingdomCampRankVo | null {
    return this.campRankList.find(({ camp }) => camp === RoleManager.selfPlayerVo.campid) ?? null;
  }

  /** The last with an award beyond the first; else the one that runs, or the last once all are over. */
  get stageToShow(): StrongestKingdomStageInfoVo | null {
    const { stageList } = this;
    const flagged = stageList
      .slice(1)
      .filter(({ flag }) => flag)
      .pop();
    const running = stageList.find(({ startTime, endTime }) => startTime > 0 && startTime <= now() && now() < endTime);
    return flagged ?? running ?? stageList[now() >= this.lastStageEndTime ? stageList.length - 1 : 0] ?? null;
  }

  getStageInfoVo(stageId: number): StrongestKingdomStageInfoVo | null {
    return this.stageList.find((stage) => stage.stageId === stageId) ?? null;
  }

  getConfigVo(stageId: number): StrongestKingdomConfigVo | null {
    return this.stageRows.all().find(({ cycle, stage }) => cycle === this.cycle && stage === stageId) ?? null;
  }

  getCountryRankAwardConfigList(type: number): StrongestKingdomRankAwardVo[] {
    return this.countryAwards.all().filter((row) => row.cycle === this.cycle && row.type === type);
  }

  getPrivateRankAwardConfigList(): StrongestKingdomRankAwardVo[] {
    return this.privateAwards.all().filter(({ cycle }) => cycle === this.cycle);
  }

  isShowBubble(): boolean {
    return (
      SystemOpenManager.getInstance().isSystempOpen(SystemIconID.STRONGEST_COUNTRY) &&
      this.isActvityOpen &&
      this.stageList.some(({ flag }) => flag)
    );
  }

  updateInfo({ cycle, stageId, startTime, endTime, stageList, campRankList }: M_STRONGEST_KINGDOM_INFO): void {
    Object.assign(this, { cycle: cycle.value, stage: stageId.value, startTime, endTime });
    this.stageList = stageList
      .map((stage) => new StrongestKingdomStageInfoVo(stage))
      .sort((a, b) => a.stageId - b.stageId);
    this.updateCampRank({ campRankList });
    SystemOpenManager.getInstance().updateSystemIcon();
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_INFO_UPDATE);
  }

  updateCampRank({ campRankList }: Pick<M_STRONGEST_KINGDOM_CAMP_RANK, 'campRankList'>): void {
    this.campRankList = campRankList.map((row) => new StrongestKingdomCampRankVo(row)).sort((a, b) => a.rank - b.rank);
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_CAMP_RANK_UPDATE);
  }

  updatePrivate({ cycle, stageId, privateScore, privateGoalList }: M_STRONGEST_KINGDOM_PRIVATE_UPDATE): void {
    const stage = cycle.value === this.cycle && this.getStageInfoVo(stageId.value);
    if (!stage) return;
    for (const id of advance(stage.own, privateScore, privateGoalList))
      GameDispatcher.send(EventName.STRONGEST_KINGDOM_PRIVATE_GET_SUCCESS, id);
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_PRIVATE_UPDATE, stage.stageId);
  }

  updateCamp({ cycle, stageId, campScore, campGoalList }: M_STRONGEST_KINGDOM_CAMP_UPDATE): void {
    const stage = cycle.value === this.cycle && this.getStageInfoVo(stageId.value);
    if (!stage) return;
    for (const id of advance(stage.camp, campScore, campGoalList))
      GameDispatcher.send(EventName.STRONGEST_KINGDOM_CAMP_GET_SUCCESS, id);
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_CAMP_UPDATE, stage.stageId);
  }

  updateStageRank(ranking: KingdomRankingMsg): void {
    this.stageRanking = rankingOf(ranking);
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_STAGE_RANK_UPDATE);
  }

  updateRank(ranking: KingdomRankingMsg): void {
    this.ranking = rankingOf(ranking);
    GameDispatcher.send(EventName.STRONGEST_KINGDOM_RANK_UPDATE);
  }
}

/** Returns the goals that have just been claimed. */
function advance(track: KingdomTrack, score: Int64, news: readonly StrongestKingdomPrivateGoalMsgVo[]): number[] {
  const claimed: number[] = [];
  track.score = Number(score.toString());
  for (const goal of track.goals) {
    const status = news.find(({ id }) => id === goal.id)?.status.value ?? goal.status;
    if (goal.status === CountryAwardState.CLAIMABLE && status === CountryAwardState.CLAIMED) claimed.push(goal.id);
    goal.status = status;
  }
  return claimed;
}

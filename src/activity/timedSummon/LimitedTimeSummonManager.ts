import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import type { HeroConfigVo } from '#hero/config/configs';
import { heroRows } from '#hero/config/heroRows';
import { BagManager } from '#items/bag/BagManager';
import type { PropVo } from '#items/prop/PropVo';
import { awardOf } from '#items/prop/propOf';
import { ClaimState } from '../shared/ClaimState';
import {
  type M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN,
  type M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN,
  type M_LIMITED_TIME_SUMMON_INFO,
  type M_LMITED_TIME_SUMMON_HERO_RETURN,
  TimedSummonParam,
} from './messages';
import {
  LimitedTimeSummonRateVo,
  LimitedTimeSummonStageRewardVo,
  LimitedTimeSummonWisdomHeroVo,
  LimitedTimeSummonWisdomItemVo,
  type SummonRateRow,
  stageStateOf,
} from './records';

/**
 * A lottery for heroes and items, which takes tickets. The player chooses a favourite hero, who has a better chance.
 */
export class LimitedTimeSummonManager extends Manager {
  static readonly LIMITED_SUMMON_UPDATE_VIEW = 'LIMITED_SUMMON_UPDATE_VIEW';
  static readonly LIMITED_SUMMON_UPDATE_REWARD_VIEW = 'LIMITED_SUMMON_UPDATE_REWARD_VIEW';
  /** Carries the hero whom the player has selected. */
  static readonly LIMITED_SUMMON_UPDATE_CHOOSE_VIEW = 'LIMITED_SUMMON_UPDATE_CHOOSE_VIEW';

  /** How many tickets can still be replaced by gold. */
  leftTimes = 0;
  favoriteHeroId = 0;
  /** Summons since the event began. */
  times = 0;
  /** After this many more summons, the player is sure to get the favourite hero. */
  remindTimes = 0;
  /** When the next free summon is available, in the server's seconds. */
  freeTime = 0;
  stageRewardInfoList: readonly LimitedTimeSummonStageRewardVo[] = [];
  private candidates: readonly number[] = [];
  private poolId = 1;
  private rates: LimitedTimeSummonRateVo[] = this.kept([]);

  get favoriteHeroVo(): HeroConfigVo | null {
    return heroRows.table.get(this.favoriteHeroId);
  }

  get tickets(): number {
    return BagManager.getInstance().getPropCountByTid(param(TimedSummonParam.TICKET));
  }

  parseRates(rows: Readonly<Record<string, SummonRateRow>>): void {
    this.rates.length = 0;
    for (const [id, row] of Object.entries(rows)) this.rates.push(new LimitedTimeSummonRateVo(Number(id), row));
    this.rates.sort((a, b) => a.rate - b.rate || a.id - b.id);
  }

  initLimitedTimeSummonInfo(info: M_LIMITED_TIME_SUMMON_INFO): void {
    this.candidates = info.heroList.map(({ value }) => value);
    this.favoriteHeroId = info.heroId.value;
    this.poolId = info.poolId.value;
    this.stageRewardInfoList = info.stageInfoList.map((stage) => new LimitedTimeSummonStageRewardVo().parseData(stage));
    this.takeCounters(info);
  }

  limitedTimeSummonHeroReturn(answer: M_LMITED_TIME_SUMMON_HERO_RETURN): void {
    for (const record of answer.stageInfoList) this.stageOf(record.id.value)?.parseData(record);
    const made = answer.times.value - this.times;
    this.takeCounters(answer);
    GameDispatcher.send(EventName.LIMITED_TIME_SHOW_HERO_AND_ITEM, {
      heroArr: answer.widsomHeroList.map((hero) => new LimitedTimeSummonWisdomHeroVo(hero).heroid),
      propVoArr: answer.rewardList.map(awardOf),
      soulVoArr: answer.widsomItemList.map((hero) => new LimitedTimeSummonWisdomItemVo(hero)),
      times: made,
    });
  }

  /** Returns the awards of the claimed stage. */
  limitedTimeSummonGetStageReturn({ id, status }: M_LIMITED_TIME_SUMMON_GET_STAGE_RETURN): PropVo[] {
    const stage = this.stageOf(id.value);
    if (stage) stage.status = stageStateOf(status.value);
    this.dispatchEventWith(LimitedTimeSummonManager.LIMITED_SUMMON_UPDATE_REWARD_VIEW);
    GameDispatcher.send(EventName.LIMITED_TIME_SUMMON_UPDATE_BUBBLE);
    return stage?.rewardList.map(awardOf) ?? [];
  }

  limitedTimeSummonChooseReturn({ heroId }: M_LIMITED_TIME_CHOOSE_SUMMON_HERO_RETURN): void {
    this.favoriteHeroId = heroId.value;
    this.dispatchEventWith(LimitedTimeSummonManager.LIMITED_SUMMON_UPDATE_VIEW);
  }

  /** The heroes and items of the current pool: the favourite hero comes first, then the rarest. */
  getRatePoolDicNow(): LimitedTimeSummonRateVo[] {
    const pool = this.rates.filter(({ poolId }) => poolId === this.poolId);
    const isFavourite = ({ heroId }: LimitedTimeSummonRateVo) => heroId > 0 && heroId === this.favoriteHeroId;
    return [...pool.filter(isFavourite), ...pool.filter((row) => !isFavourite(row))];
  }

  /** The heroes of a camp whom the player can choose as favourite; camp 0 stands for all camps. */
  getHeroIdListByCampId(camp: number): number[] {
    return this.candidates.filter((id) => !camp || heroRows.table.get(id)?.belongCamp === camp);
  }

  /** The next stage to reach, or the last one if all are reached. */
  get nextStage(): LimitedTimeSummonStageRewardVo | null {
    const stages = this.stageRewardInfoList;
    return stages.find(({ condition }) => condition > this.times) ?? stages[stages.length - 1] ?? null;
  }

  getStageRewardFinishCount(): number {
    return this.nextStage?.condition ?? 0;
  }

  isFreeSummon(): boolean {
    return this.freeTime <= GameManager.getInstance().clientTime;
  }

  isShowStageBubble(): boolean {
    return this.stageRewardInfoList.some(({ status }) => status === ClaimState.READY);
  }

  private takeCounters(news: M_LIMITED_TIME_SUMMON_INFO | M_LMITED_TIME_SUMMON_HERO_RETURN): void {
    this.times = news.times.value;
    this.remindTimes = news.remainTimes.value;
    this.freeTime = news.freeTime;
    this.leftTimes = news.leftTimes;
    this.dispatchEventWith(LimitedTimeSummonManager.LIMITED_SUMMON_UPDATE_VIEW);
    GameDispatcher.send(EventName.LIMITED_TIME_SUMMON_UPDATE_BUBBLE);
  }

  private stageOf(stageId: number): LimitedTimeSummonStageRewardVo | undefined {
    return this.stageRewardInfoList.find(({ id }) => id === stageId);
  }
}

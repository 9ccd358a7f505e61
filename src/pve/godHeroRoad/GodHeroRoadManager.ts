/*
 * Holds the player's progress on the road and answers the windows' questions about it. Fixed rows
 * come from the config tables, while stars, award states and enemies come from server messages and
 * are kept in maps by id. What is open, perfect or claimable is worked out from these on each
 * call, so nothing derived can go stale. Handlers store first and send their event afterwards,
 * because listeners read the state back from here. Before the first info message, the maps are
 * empty and every lookup gives its default.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { EmbattleId } from '#core/const/EmbattleId';
import { Manager } from '#core/state/Manager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_NO_FIGHTERS } from '#core/text/words';
import { ArrayUtls } from '#core/util/ArrayUtls';
import { hasSent } from '#core/wire/Attempt';
import type { Comkv32_8MsgVo } from '#core/wire/messages';
import { ComFightSuccessVo } from '#fight/result/ComFightSuccessVo';
import { HeroManager } from '#hero/own/HeroManager';
import { limitText } from '#hero/own/limitText';
import type { Limit } from '#hero/own/teamRules';
import { amountsOf } from '#items/prop/amounts';
import { awardOf } from '#items/prop/propOf';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { Message } from '#ui/message/Message';
import { StageAwardState } from '../stage/awardRows';
import type * as wire from './messages';
import {
  DayAwardConfigVo,
  GodHeroRoadChapterVo,
  GodHeroRoadInfoVo,
  type GodHeroRoadRankListVo,
  type HeroRoadHeroListVo,
  STAGE_STARS,
} from './records';

const TEXT_WIN = 994249;
const TEXT_PASSED = 994812;
const RANK_SIZE = 50;

/**
 * Keeps the numbers of the stars whose value is 1. The pairs 1:1, 2:0 and 3:1 give [1, 3], so the
 * length is the count of stars, but not the highest number.
 */
const earnedOf = ({ starList }: wire.GodHeroRoadPassMsgVo) =>
  starList.filter(({ value }) => value.value === 1).map(({ key }) => key);

export class RoadSuccessVo extends ComFightSuccessVo {
  vo: GodHeroRoadInfoVo | null = null;
  /** The numbers of the conditions that the player has met in this battle. */
  passInfo: readonly number[] = [];
}

export class GodHeroRoadManager extends Manager {
  readonly stages = new ConfigTable(GodHeroRoadInfoVo, 'id');
  readonly chapters = new ConfigTable(GodHeroRoadChapterVo, 'id');
  readonly starAwards = new ConfigTable(DayAwardConfigVo, 'id', { awardList: amountsOf });
  /** The stage whose daily award the player gets. `state` is 0 until he has claimed the award. */
  awardVo = { id: 0, state: 0 };
  /** How many stages may still be passed for the first time today. */
  leftCount = 0;
  star = 0;
  rank = 0;
  /** Null until the server has sent the ranking. */
  rankList: readonly GodHeroRoadRankListVo[] | null = null;
  /**
   * Changes only when attackFun has really sent a request; a refused attempt leaves the former id.
   */
  currentBattleId = 0;
  fightSuccessVo: RoadSuccessVo | null = null;
  /**
   * Star numbers by stage id, replaced as a whole by each info message. A stage that isn't in it
   * has no stars.
   */
  private earned = new Map<number, readonly number[]>();
  private awardStates = new Map<number, number>();
  /**
   * Kept for each stage viewed, so a second visit can show the enemies before the new answer
   * arrives.
   */
  private readonly enemies = new Map<number, readonly HeroRoadHeroListVo[]>();

  onGodHeroRoadInfoHandler(info: wire.M_GOD_HERO_ROAD_INFO): void {
    this.awardVo = { id: info.dayAwardId, state: info.dayAwardState.value };
    this.leftCount = info.leftCount;
    this.earned = new Map(info.passList.map((pass) => [pass.id, earnedOf(pass)]));
    this.takeAwardStates(info.starAwardList);
    this.tell(EventName.UPDATE_GOD_HERO_ROAD_PANEL);
  }

  /**
   * Prepares the result of a battle and takes over the new counts. No event is sent, so a window
   * that needs these values has to read them itself. If the stage isn't in the table, `vo` is null
   * and the tip is empty.
   */
  onReportHandler({ passInfo, awardList, leftCount, dayAwardId, starAwardUpdate }: wire.M_GOD_HERO_ROAD_REPORT): void {
    const vo = this.getInfoFromId(passInfo.id);
    this.fightSuccessVo = Object.assign(new RoadSuccessVo(), {
      vo,
      tips: vo ? LanguageUtil.getLanguage(TEXT_PASSED, vo.name) : '',
      passInfo: earnedOf(passInfo),
      awardList: awardList.map(awardOf),
    });
    // Only the id changes here. Whether today's award has been claimed stays as it was.
    this.awardVo.id = dayAwardId;
    this.leftCount = leftCount;
    this.takeAwardStates(starAwardUpdate);
  }

  onGodHeroRoadRankInfoHandler({ star, myRank, rankList }: wire.M_GOD_HERO_ROAD_RANK): void {
    this.star = star;
    this.rank = myRank.value;
    this.rankList = rankList.slice(0, RANK_SIZE).sort((a, b) => a.rank.value - b.rank.value);
    GameDispatcher.send(EventName.UPDATE_GOD_HERO_ROAD_RANK_INFO);
  }

  onDayAwardHandler({ status }: wire.M_GOD_HERO_ROAD_DAY_AWARD): void {
    this.awardVo.state = status.value;
    this.tell(EventName.UPDATE_GOD_HERO_ROAD_PANEL);
  }

  onStarAwardHandler({ awardId }: wire.M_GOD_HERO_ROAD_STAR_AWARD): void {
    // The award is marked here, so the boxes and lists can redraw without asking for the whole
    // info again.
    this.awardStates.set(awardId, StageAwardState.TAKEN);
    this.tell(EventName.UPDATE_CHAPTER_AWARD_GET_VIEW);
  }

  onGodHeroRoadViewHandler({ id, heroList }: wire.M_GOD_HERO_ROAD_VIEW): void {
    this.enemies.set(id, heroList);
    // The event carries the stage's row, or null for an unknown id, and the battle window compares
    // it with its own.
    GameDispatcher.send(EventName.UPDATE_GOD_HERO_ROAD_BATTLE_DATA, this.getInfoFromId(id));
  }

  /**
   * Returns true only if a battle request went out. Without heroes that can fight, the player gets
   * a message and the window for the line-up instead, and the answer is false.
   */
  attackFun(stage: GodHeroRoadInfoVo): boolean {
    if (!HeroManager.getInstance().checkCanFight(EmbattleId.GOD_HERO_ROAD)) {
      Message.say(TEXT_NO_FIGHTERS);
      this.embattleFun(stage);
      return false;
    }
    const isSent = hasSent(() => GameDispatcher.send(EventName.REQUEST_GOD_HERO_ROAD_BATTLE, stage.id));
    if (isSent) this.currentBattleId = stage.id;
    return isSent;
  }

  embattleFun(stage: GodHeroRoadInfoVo): void {
    GameDispatcher.send(EventName.OPEN_COM_EMBATTLE_PANEL, { EmbattleId: EmbattleId.GOD_HERO_ROAD, data: stage });
  }

  /** The texts of the three stars' conditions. If a row has no text, it is put together from the limits. */
  conditionsOf({ star2_limit, star2_limit_desc, star3_limit, star3_limit_desc }: GodHeroRoadInfoVo): string[] {
    const wordsOf = (limits: readonly Limit[]) => limits.map(limitText).join('，');
    return [
      LanguageUtil.getLanguage(TEXT_WIN),
      star2_limit_desc || wordsOf(star2_limit),
      star3_limit_desc || wordsOf(star3_limit),
    ];
  }

  getInfoFromId(id: number): GodHeroRoadInfoVo | null {
    return this.stages.get(id);
  }

  /** The stage's enemies. Empty until the server has sent them. */
  enemiesOf({ id }: GodHeroRoadInfoVo): readonly HeroRoadHeroListVo[] {
    return this.enemies.get(id) ?? [];
  }

  /** The numbers of the stars that the player has won in a stage. */
  starsOf(stageId: number): readonly number[] {
    return this.earned.get(stageId) ?? [];
  }

  /**
   * A single star in the previous stage is enough. A `prev_id` of 0 marks a stage that is open
   * from the start.
   */
  isStageOpen({ prev_id }: GodHeroRoadInfoVo): boolean {
    return !prev_id || this.starsOf(prev_id).length > 0;
  }

  getChapterVoFromIndex(chapter: number): GodHeroRoadChapterVo | null {
    return this.chapters.get(chapter);
  }

  getChapterVoList(): GodHeroRoadChapterVo[] {
    return this.chapters.all();
  }

  /**
   * `filter` makes a new array, so the sort leaves the table's own order alone. The main panel
   * matches the result with its places by index.
   */
  getAllInfoFromIndex(chapter: number): GodHeroRoadInfoVo[] {
    return this.stages
      .all()
      .filter((stage) => stage.chapter === chapter)
      .sort((a, b) => a.sort - b.sort);
  }

  getAllStarFromChapter(chapter: number): number {
    return ArrayUtls.sum(this.getAllInfoFromIndex(chapter), ({ id }) => this.starsOf(id).length);
  }

  isPerfect(chapter: number): boolean {
    // `every` is true for an empty list, so a chapter without stages counts as perfect.
    return this.getAllInfoFromIndex(chapter).every(({ id }) => this.starsOf(id).length === STAGE_STARS);
  }

  /**
   * Needs both a star on a boss of the chapter before and enough stars. With need_chapter 2 and
   * need_star [[2, 20]], a boss of chapter 2 must be beaten and 20 stars won in chapter 2. Either
   * condition may be absent.
   */
  isUnLockChapter(chapter: number): boolean {
    const row = this.chapters.get(chapter);
    if (!row) return false;
    // Only the first pair counts. An empty list becomes 0 stars in chapter 0, which is always met.
    const [[starChapter, stars] = [0, 0]] = row.need_star;
    const isBossBeaten = this.getAllInfoFromIndex(row.need_chapter).some(
      ({ id, isBoss }) => isBoss && this.starsOf(id).length > 0,
    );
    return (!row.need_chapter || isBossBeaten) && this.getAllStarFromChapter(starChapter) >= stars;
  }

  /**
   * The highest id that is unlocked, but at least 1, so that there is a chapter to show before any
   * data has come. With 1 and 2 unlocked and 3 locked, the maximum of 1, 1, 2 and 0 is 2.
   */
  getUnlockChapter(): number {
    return Math.max(1, ...this.chapters.all().map(({ id }) => (this.isUnLockChapter(id) ? id : 0)));
  }

  getAllAwardVoFromIndex(chapter: number): DayAwardConfigVo[] {
    // Sorted by stars needed, because the bar above the boxes measures each award from the one
    // before.
    return this.starAwards
      .all()
      .filter((award) => award.chapter === chapter)
      .sort((a, b) => a.needStar - b.needStar);
  }

  stateOf({ id }: DayAwardConfigVo): number {
    // An award that the server hasn't listed counts as locked, which also covers the time before
    // the first message.
    return this.awardStates.get(id) ?? StageAwardState.LOCKED;
  }

  isCanGetFromChapter(chapter: number): boolean {
    return this.getAllAwardVoFromIndex(chapter).some((award) => this.stateOf(award) === StageAwardState.READY);
  }

  /** The furthest stage with all its stars. */
  getCurrentPerfectPass(): GodHeroRoadInfoVo | null {
    const perfect = this.stages.all().filter(({ id }) => this.starsOf(id).length === STAGE_STARS);
    // Relies on the table listing its stages in order. `pop` takes from the filtered copy, so the
    // table stays whole.
    return perfect.pop() ?? null;
  }

  isHadDayAward(): boolean {
    // The state alone isn't enough, since it is 0 before the server has answered. There must also
    // be a stage with all its stars.
    return this.awardVo.state === 0 && this.getCurrentPerfectPass() !== null;
  }

  isHadStarAward(): boolean {
    return this.chapters.all().some(({ id }) => this.isCanGetFromChapter(id));
  }

  private takeAwardStates(pairs: readonly Comkv32_8MsgVo[]): void {
    // Builds a new map, so an id that is missing from the pairs reads as locked afterwards.
    this.awardStates = new Map(pairs.map(({ key, value }) => [key, value.value]));
  }

  /**
   * For changes that may affect a claimable award. The red bubble is brought up to date before the
   * windows hear of the change.
   */
  private tell(event: 'UPDATE_GOD_HERO_ROAD_PANEL' | 'UPDATE_CHAPTER_AWARD_GET_VIEW'): void {
    MainCityManager.getInstance().updatePlayHallRedBubble();
    GameDispatcher.send(event);
  }
}

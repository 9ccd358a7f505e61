/*
 * Holds the player's state in the invasion and derives from it what the windows and the controller
 * ask: the stage, whether a wave is coming, and the status of each score award. The controller
 * passes in the server's messages through the `update` methods, which store the data first and
 * then send an event, so that listeners read the new values. Statuses aren't stored but worked out
 * from the score and the list of claimed ids whenever they are needed.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { WarActivityId } from '#core/const/WarActivityId';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { fillFrom } from '#core/wire/values';
import { amountsOf } from '#items/prop/amounts';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { WarActivityManager } from '../activity/WarActivityManager';
import type { WarActivityVo } from '../activity/WarActivityVo';
import { InvasionStage, type M_NANBAN_INVASION, type M_NANBAN_RANK, type M_NANBAN_SCORE_AWARD } from './messages';
import { NanbanInvasionRankVo, RankAwardCfg, type ScoreAward, ScoreAwardRow, ScoreAwardStatus } from './records';

export class NanbanInvasionManager extends Manager {
  readonly scoreAwards = new ConfigTable(ScoreAwardRow, 'id', { award: amountsOf });
  readonly rankAwards = new ConfigTable(RankAwardCfg, undefined, { props: amountsOf });

  stageTwoStartTime = 0;
  nextAttackTime = 0;
  /** How much stronger or weaker the barbarians are in the next wave, in hundredths of a percent. */
  increaseAttackValue = 0;
  increaseDefenceValue = 0;
  decreaseHpValue = 0;
  waveIndex = 0;
  isAttack = false;
  score = 0;
  myRank = 0;
  myWave = 0;
  myFailWave = 0;
  getAwardIdList: readonly number[] = [];
  rankList: readonly NanbanInvasionRankVo[] = [];
  /** The player's rank; 0 if he isn't in the list. */
  rankInList = 0;
  isShowWarning = false;
  private stage = 0;

  get activityVo(): WarActivityVo | null {
    return WarActivityManager.getInstance().getActivityVoById(WarActivityId.NANBAN_INVASION);
  }

  /** Known only while the invasion is announced. */
  get startTime(): number {
    // While the activity is ready, the end of that phase is the start of the invasion. At other
    // times the result is 0.
    return this.activityVo?.isReady ? this.activityVo.endTime : 0;
  }

  /** Copies of the table's rows with the player's states. The rows themselves are shared by all players of a run. */
  get scoreAwardCfgList(): ScoreAward[] {
    return this.scoreAwards.all().map((row) => ({ ...row, status: this.statusOf(row) }));
  }

  get rankAwardList(): RankAwardCfg[] {
    return this.rankAwards.all();
  }

  /**
   * All three must hold: the second stage, the attack flag and a time still ahead. With
   * `nextAttackTime` at 1000 this is true at second 999 and false at 1000, without any new
   * message.
   */
  get isWaveComing(): boolean {
    return this.isInStageTwo() && this.isAttack && this.nextAttackTime > GameManager.getInstance().serverSec;
  }

  isInStageOne(): boolean {
    return this.stage === InvasionStage.CAMPS;
  }

  isInStageTwo(): boolean {
    return this.stage === InvasionStage.WAVES;
  }

  isOpenNanbanInvasion(): boolean {
    return this.activityVo?.isShowIcon ?? false;
  }

  checkHasScoreAward(): boolean {
    return this.scoreAwards.all().some((row) => this.statusOf(row) === ScoreAwardStatus.READY);
  }

  updateNanbanInvasionData(state: M_NANBAN_INVASION): void {
    // The server removes the camps when the first stage ends, so the tiles are asked for again.
    if (this.isInStageOne() && state.stage.value !== InvasionStage.CAMPS) {
      // Sent only on the step out of the first stage, not with each later message.
      GameDispatcher.send(EventName.REQUEST_MAP_DATA_AROUND_CUR_POSITION);
    }
    // Overwrites `stage`, so the comparison with the old stage has to come before it. The flag is
    // then set separately, as it arrives as a number, and the list is copied.
    fillFrom(this, state);
    this.isAttack = state.isAttack.value === 1;
    this.getAwardIdList = [...state.getAwardIdList];
    GameDispatcher.send(EventName.UPDATE_NANBAN_INVASION_DATA);
    MainCityManager.getInstance().updatePlayHallRedBubble();
  }

  updateScoreAward({ result, id }: M_NANBAN_SCORE_AWARD): void {
    // A failed claim changes nothing, and an id that is already in the list isn't added twice or
    // announced again.
    if (result || this.getAwardIdList.includes(id)) return;
    this.getAwardIdList = [...this.getAwardIdList, id];
    GameDispatcher.send(EventName.NANBAN_INVASION_SCORE_AWARD_UPDATE);
    MainCityManager.getInstance().updatePlayHallRedBubble();
  }

  updateRank({ rankList }: M_NANBAN_RANK): void {
    // Sorted here by rank, lowest number first, so the views needn't rely on the order in which
    // the server sends the rows.
    this.rankList = rankList.map((row) => new NanbanInvasionRankVo().setData(row)).sort((a, b) => a.rank - b.rank);
    this.rankInList = this.rankList.find(({ playerId }) => playerId === RoleManager.selfPlayerVo.userId)?.rank ?? 0;
    GameDispatcher.send(EventName.NANBAN_INVASION_RANK_UPDATE);
  }

  /**
   * The score is checked first, and reaching the count exactly is enough. For a count of 100, a
   * score of 99 is locked and 100 is ready until the row's id is in the claimed list.
   */
  private statusOf({ id, count }: ScoreAwardRow): number {
    if (this.score < count) return ScoreAwardStatus.LOCKED;
    return this.getAwardIdList.includes(id) ? ScoreAwardStatus.TAKEN : ScoreAwardStatus.READY;
  }
}

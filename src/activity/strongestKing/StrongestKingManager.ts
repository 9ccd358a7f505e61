/*
 * Holds the client's state of a staged contest: its config tables, the cycle and stages last
 * reported by the server, the player's goals and scores, and the rankings of the chosen stage and
 * of the whole contest. `updateInfo` replaces the cycle and stages, while `updatePrivate` patches
 * one stage in place; both lead to a fresh reckoning of the icon's red dot. The ranking updates
 * replace one ranking and send an event. Views don't get data with most events; they read it back
 * through the getters, which rely on the current cycle and the chosen stage.
 */
import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { SystemIconID } from '#core/const/SystemIconID';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { amountsOf } from '#items/prop/amounts';
import { rankingOf } from '#social/chart/ContestRankVo';
import { StagedContestManager, type StageWords } from '../contest/StagedContestManager';
import { ClaimState } from '../shared/ClaimState';
import { IconDots } from '../shared/IconDots';
import type { KingRankingMsg, M_STRONGEST_KING_INFO, M_STRONGEST_KING_PRIVATE_UPDATE } from './messages';
import {
  StrongestKingConfigVo,
  StrongestKingPrivateAwardConfigVo,
  type StrongestKingPrivateGoalVo,
  StrongestKingRankAwardVo,
  StrongestKingRankVo,
  StrongestKingStageInfoVo,
} from './records';

/** A contest between players. It has several stages, and each one counts something else. */
export class StrongestKingManager extends StagedContestManager<StrongestKingStageInfoVo> {
  readonly stageRows = new ConfigTable(StrongestKingConfigVo);
  readonly goalRows = new ConfigTable(StrongestKingPrivateAwardConfigVo, 'id', { award: amountsOf });
  readonly rankAwards = new ConfigTable(StrongestKingRankAwardVo, 'id', { props: amountsOf });
  readonly stageRankAwards = new ConfigTable(StrongestKingRankAwardVo, 'id', { props: amountsOf });
  private readonly dots = new IconDots();

  protected get selectEvent(): Signal {
    return EventName.STRONGEST_KING_SELECT_STAGE;
  }

  /**
   * Matches both cycle and stage, since the stage number alone doesn't tell one cycle's rows from
   * another's. Gives null if no row fits.
   */
  getConfigVo(cycle: number, stageId: number): StrongestKingConfigVo | null {
    return this.stageRows.all().find((row) => row.cycle === cycle && row.stage === stageId) ?? null;
  }

  wordsOf(stageId: number): StageWords | null {
    return this.getConfigVo(this.cycle, stageId);
  }

  getPrivateAwardConfig(goalId: number): StrongestKingPrivateAwardConfigVo | null {
    return this.goalRows.get(goalId);
  }

  /**
   * An unknown stage gives an empty list, so callers can go through the goals without a check.
   */
  getPrivateGoalList(stageId: number): readonly StrongestKingPrivateGoalVo[] {
    return this.getStageInfoVo(stageId)?.privateGoalList ?? [];
  }

  getPrivateScore(stageId: number): number {
    return this.getStageInfoVo(stageId)?.privateScore ?? 0;
  }

  /** The awards for places in the whole cycle. */
  getPrivateRankAwardConfigList(): StrongestKingRankAwardVo[] {
    return this.rankAwards.all().filter(({ cycle }) => cycle === this.cycle);
  }

  /** The awards for places in the chosen stage. */
  getPrivateStageRankAwardConfigList(): StrongestKingRankAwardVo[] {
    const { cycle, selectStage } = this;
    return this.stageRankAwards.all().filter((row) => row.cycle === cycle && row.stage === selectStage);
  }

  /**
   * The stages' flags are read without regard to which stage is running, so an unclaimed award of
   * an earlier stage keeps the dot on.
   */
  isShowBubble(): boolean {
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.STRONGEST_KING) && this.isActvityOpen;
    return isOpen && this.stageList.some(({ flag }) => flag);
  }

  checkFlag(): void {
    this.dots.set(SystemIconID.STRONGEST_KING, this.isShowBubble());
  }

  /** Call this when the icon has appeared, or a function has opened. The icon may appear after its red dot was set. */
  repeatFlag(): void {
    this.checkFlag();
    this.dots.repeat(SystemIconID.STRONGEST_KING);
  }

  updateInfo({ cycle, stageId, startTime, endTime, stageList }: M_STRONGEST_KING_INFO): void {
    Object.assign(this, { cycle: cycle.value, stage: stageId.value, startTime, endTime });
    // Each message builds new stage objects. A view that held on to an old one would miss what
    // `updatePrivate` writes later.
    this.setStages(stageList.map((stage) => new StrongestKingStageInfoVo(stage)));
    // These steps depend on whether the contest is open, which can change after the message has
    // come: the tests send a start that the client's clock has yet to reach, and expect the icon
    // to appear later.
    this.announce(() => {
      SystemOpenManager.getInstance().updateSystemIcon();
      GameDispatcher.send(EventName.STRONGEST_KING_INFO_UPDATE);
      this.checkFlag();
    });
  }

  updatePrivate({ cycle, stageId, privateScore, privateGoalList }: M_STRONGEST_KING_PRIVATE_UPDATE): void {
    // Stage numbers can be the same in another cycle, so without this check foreign scores could
    // land on a stage of this one.
    if (cycle.value !== this.cycle) return;
    const stage = this.getStageInfoVo(stageId.value);
    if (stage) {
      // The 64-bit value becomes a plain number by way of its text; it is exact up to 2^53 - 1.
      stage.privateScore = Number(privateScore.toString());
      for (const { id, status } of privateGoalList) {
        const goal = stage.privateGoalList.find((goal) => goal.id === id);
        // Has to be read before the new status is written, or the comparison below would see the
        // new one on both sides.
        const before = goal?.status;
        if (goal) goal.status = status.value;
        // Only the step from READY to TAKEN counts as a claim. If a locked goal gets TAKEN, READY,
        // TAKEN, TAKEN, just the third sends the event. A goal that the stage doesn't have leaves
        // `before` undefined and sends nothing.
        if (before === ClaimState.READY && status.value === ClaimState.TAKEN)
          GameDispatcher.send(EventName.STRONGEST_KING_PRIVATE_GET_SUCCESS, id);
      }
      // Sent once after the loop, so listeners find the score and all the reported goals written.
      GameDispatcher.send(EventName.STRONGEST_KING_PRIVATE_UPDATE, stage.stageId);
    }
    this.checkFlag();
  }

  /**
   * The message names neither cycle nor stage; only the request for it does.
   */
  updateStageRank(ranking: KingRankingMsg): void {
    this.stageRanking = rankingOf(ranking, (row) => new StrongestKingRankVo(row));
    GameDispatcher.send(EventName.STRONGEST_KING_STAGE_RANK_UPDATE);
  }

  updateRank(ranking: KingRankingMsg): void {
    this.ranking = rankingOf(ranking, (row) => new StrongestKingRankVo(row));
    GameDispatcher.send(EventName.STRONGEST_KING_RANK_UPDATE);
  }
}

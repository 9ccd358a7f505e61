/*
 * Keeps the stages of the tower fund, each of which pays out once a certain floor is passed. The
 * config message creates the stages as locked, and the info message then sets their status from
 * the claimed stages and the passed floor, so the config has to come first. From these states the
 * manager derives the order of the rows, the gold reached and the count on the hall icon. Views
 * redraw on UPDATE_TOWER_INVEST_VIEW.
 */
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { ClaimState, claimOrder } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { Manager } from '#core/state/Manager';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { ThousandFloorsTowerManager } from '#pve/tower/ThousandFloorsTowerManager';
import { isRefused } from '#ui/message/isRefused';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { rechargeType } from '../recharge/rechargeType';
import { goldIn } from './gold';
import type { M_TOWER_INVEST_CFG, M_TOWER_INVEST_INFO, M_TOWER_INVEST_STAGE_DRAW } from './messages';

export interface TowerInvestVo {
  readonly index: number;
  /** The floor of the tower that has to be passed. */
  readonly limit: number;
  readonly awardList: readonly ComPropNumVo[];
  /** `READY` once the floor is passed, even if the fund hasn't been bought. */
  status: ClaimState;
}

export const isTowerOpen = (): boolean =>
  SystemOpenManager.getInstance().isSystempOpen(SystemIconID.THOUSAND_FLOORS_TOWER);

export class TowerInvestManager extends Manager {
  isBuy = 0;
  private stages: TowerInvestVo[] = [];
  /**
   * True until the page is first opened. It adds 1 to the count on the icon, so that the fund is
   * noticed even with nothing to claim.
   */
  private isUnseen = true;

  get itemList(): readonly TowerInvestVo[] {
    // Sorts the stored array itself, by claim state and then by index. The rest of the class finds
    // stages by index or status, not by position, so the changed order does no harm.
    return this.stages.sort((a, b) => claimOrder(a.status) - claimOrder(b.status) || a.index - b.index);
  }

  get currentGoldNum(): number {
    // Counts the awards of claimed stages and of those whose floor is passed, whether or not the
    // fund has been bought.
    return goldIn(this.stages.flatMap(({ status, awardList }) => (status === ClaimState.LOCKED ? [] : awardList)));
  }

  private get claimable(): number {
    // A stage can be READY without a purchase, so isBuy has to be checked here before the stages
    // are counted.
    return this.isBuy ? this.stages.filter(({ status }) => status === ClaimState.READY).length : 0;
  }

  /**
   * Replaces all stages and sets them to LOCKED. Their real status comes with the next info
   * message.
   */
  onItemCfgHandler({ itemList }: M_TOWER_INVEST_CFG): void {
    this.stages = itemList.map(({ index, limit, awardList }) => ({
      index,
      limit,
      awardList,
      status: ClaimState.LOCKED,
    }));
  }

  onBaseInfoHandler({ isBuy, drawList }: M_TOWER_INVEST_INFO): void {
    this.isBuy = isBuy.value;
    this.makeStatus(drawList);
    this.isCanDraw();
    GameDispatcher.send(EventName.UPDATE_TOWER_INVEST_VIEW);
  }

  /**
   * Shows the reward of a successful claim. The status doesn't change here, as makeStatus sets
   * TAKEN from the drawList of an info message.
   */
  onStageDrawHandler(message: M_TOWER_INVEST_STAGE_DRAW): void {
    if (isRefused(message)) return;
    const stage = this.stages.find(({ index }) => index === message.index);
    if (stage) rewardQuestions.show(stage.awardList);
    GameDispatcher.send(EventName.UPDATE_TOWER_INVEST_VIEW);
  }

  isFinish(): boolean {
    // This is also true for an empty list, so isCanDraw sets a count of 0 before the config has
    // arrived.
    return this.stages.every(({ status }) => status === ClaimState.TAKEN);
  }

  isCanDraw(): void {
    if (!isTowerOpen()) return;
    // An unseen page of a bought fund with two stages to claim gives 1 + 2 = 3. Once all stages
    // are taken the count is 0, even if the page was never opened.
    const count = this.isFinish() ? 0 : Number(this.isUnseen) + this.claimable;
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.TOWER_INVEST, count);
  }

  /**
   * Acts only on the first opening. It drops the share of the unseen page from the count, and the
   * dot stays only if a stage can be claimed.
   */
  firstOpen(): void {
    if (!this.isUnseen) return;
    this.isUnseen = false;
    CampaignHallManager.getInstance().setHallIconRedVisible(
      CampaignType.TOWER_INVEST,
      Number(this.claimable > 0),
      false,
    );
  }

  getRechargeInfo(): RechargeInfoVo | null {
    return goodOf(rechargeType.TOWER_INVEST);
  }

  private makeStatus(drawList: readonly number[]): void {
    const { passFloor } = ThousandFloorsTowerManager.getInstance();
    for (const stage of this.stages) {
      // Claimed stages are checked first, since their floor is passed as well. With a passFloor of
      // 30, a stage with limit 30 is READY and one with limit 31 keeps its status.
      if (drawList.includes(stage.index)) stage.status = ClaimState.TAKEN;
      else if (stage.limit <= passFloor) stage.status = ClaimState.READY;
    }
  }
}

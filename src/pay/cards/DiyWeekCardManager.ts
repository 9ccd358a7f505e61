import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { GameManager } from '#core/state/GameManager';
import { Manager } from '#core/state/Manager';
import { isRefused } from '#ui/message/isRefused';
import { rewardQuestions } from '#ui/reward/rewardQuestions';
import { goodOf } from '../recharge/goods';
import type { RechargeInfoVo } from '../recharge/RechargeInfoVo';
import { rechargeType } from '../recharge/rechargeType';
import { type DiyGridVo, DiyWeekCardVo, gridsOf } from './DiyWeekCardVo';
import type {
  M_DIY_WEEK_CARD_CONFIG,
  M_DIY_WEEK_CARD_DRAW,
  M_DIY_WEEK_CARD_INFO,
  M_DIY_WEEK_CARD_SELECT,
} from './messages';

interface DiyWeekCardInfoVo {
  readonly endTime: number;
  readonly index: number;
  readonly isDraw: number;
}

/**
 * The awards that the player has chosen. If he takes back one of the first group, null keeps its place, so that the
 * others stay in their slots.
 */
export type Picks = readonly (DiyGridVo | null)[];

/** A week card for which the player chooses the daily rewards himself. */
export class DiyWeekCardManager extends Manager {
  infoVo: DiyWeekCardInfoVo | null = null;
  /** The choice that is saved on the server. */
  selectGrid: readonly DiyGridVo[] = [];
  private tiers: readonly DiyWeekCardVo[] = [];
  private readonly picks = new Map<number, (DiyGridVo | null)[]>();

  get secondsLeft(): number {
    return Math.max(0, (this.infoVo?.endTime ?? 0) - GameManager.getInstance().clientTime);
  }

  /** The tier of the player's current card; 0 if he has none. */
  get runningTier(): number {
    return this.secondsLeft > 0 ? (this.infoVo?.index ?? 0) : 0;
  }

  get isDrawn(): boolean {
    return this.infoVo?.isDraw === 1;
  }

  diyWeekCardCfgHandler({ cfgList }: M_DIY_WEEK_CARD_CONFIG): void {
    this.tiers = cfgList.map((record) => new DiyWeekCardVo(record));
    this.picks.clear();
  }

  diyWeekCardInfoHandler(info: M_DIY_WEEK_CARD_INFO): void {
    this.infoVo = { endTime: info.endTime, index: info.index.value, isDraw: info.isDraw.value };
    this.selectGrid = gridsOf(info.gridList1, info.gridList2, info.gridList3).flat();
    this.picks.clear();
    // A choice whose award wasn't claimed, since the connection was lost in between. The player can claim or change it.
    if (!this.isDrawn && this.selectGrid.length) this.picks.set(this.infoVo.index, [...this.selectGrid]);
    this.showState();
  }

  /** Also called on a new day: the server's message may come just before the client's midnight, at which a card ends. */
  showState(): void {
    this.makeBubble();
    GameDispatcher.send(EventName.UPDATE_DIY_WEEK_CARD_VIEW);
  }

  diyWeekCardSelectHandler(answer: M_DIY_WEEK_CARD_SELECT): void {
    if (!isRefused(answer)) GameDispatcher.send(EventName.REQUEST_DIY_WEEK_CARD_DRAW);
  }

  diyWeekCardDrawHandler(answer: M_DIY_WEEK_CARD_DRAW): void {
    if (!isRefused(answer)) rewardQuestions.show(this.selectGrid.map(({ award }) => award));
    GameDispatcher.send(EventName.UPDATE_DIY_WEEK_CARD_VIEW);
  }

  getItemListByIndex(tier: number): DiyWeekCardVo | null {
    return this.tiers.find(({ index }) => index === tier) ?? null;
  }

  getGridFromIndex(tier: number): Picks | null {
    return this.picks.get(tier) ?? null;
  }

  picksOf(tier: number, group: number): DiyGridVo[] {
    return (this.picks.get(tier) ?? []).filter((pick): pick is DiyGridVo => pick?.type === group);
  }

  /** Chooses an award, or takes it back if it was chosen before. Returns true if the award's group is already full. */
  setGridListFromIndex(tier: number, award: DiyGridVo | null): boolean {
    if (!award) return false;
    const picks = this.picks.get(tier) ?? [];
    const { type, id } = award;
    const at = picks.findIndex((pick) => pick?.type === type && pick.id === id);
    if (at >= 0) {
      if (type === 1) picks[at] = null;
      else picks.splice(at, 1);
    } else {
      if (this.picksOf(tier, type).length >= (this.getItemListByIndex(tier)?.choiceOf(type) ?? 0)) return true;
      const gap = type === 1 ? picks.indexOf(null) : -1;
      picks[gap < 0 ? picks.length : gap] = award;
    }
    this.picks.set(tier, picks);
    GameDispatcher.send(EventName.UPDATE_DIY_WEEK_CARD_VIEW);
    return false;
  }

  isSelectAward(tier: number, group: number, id: number): boolean {
    const picks = this.isDrawn ? this.selectGrid : this.picksOf(tier, group);
    return picks.some((pick) => pick.type === group && pick.id === id);
  }

  isFinishByIndexAndType(tier: number, group: number): boolean {
    return this.picks.has(tier) && this.picksOf(tier, group).length === this.getItemListByIndex(tier)?.choiceOf(group);
  }

  getRechargeInfo(innerId: string): RechargeInfoVo | null {
    return goodOf(rechargeType.DIY_WEEK_CARD, innerId);
  }

  isCanGet(): boolean {
    return this.secondsLeft > 0 && !this.isDrawn;
  }

  private makeBubble(): void {
    CampaignHallManager.getInstance().setHallIconRedVisible(CampaignType.DIY_WEEK_CARD, Number(this.isCanGet()), false);
  }
}

import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { BagManager } from '#items/bag/BagManager';
import type { GodWeaponTreasureAwardCfgMsgVo, M_GODWEAPON_TREASURE_CFG, M_GODWEAPON_TREASURE_INFO } from './messages';

export interface GodWeaponTreasureAwardCfgVo
  extends Pick<GodWeaponTreasureAwardCfgMsgVo, 'id' | 'tid' | 'num' | 'maxAppearNum'> {
  /** How often the award has been drawn. This is only counted for awards that the player can choose. */
  readonly lotteryNum: number;
}

export const isUsedUp = ({ maxAppearNum, lotteryNum }: GodWeaponTreasureAwardCfgVo): boolean =>
  maxAppearNum > 0 && lotteryNum >= maxAppearNum;

/** A lottery in which the player chooses one of the awards himself. */
export class GodWeaponTreasureManager extends Manager {
  costTid = 0;
  godWeaponChangeId = 0;
  maxLottery = 0;
  lotteryNum = 0;
  selectId = 0;
  resetNum = 0;
  solidAwardList: readonly GodWeaponTreasureAwardCfgVo[] = [];
  selectAwardList: readonly GodWeaponTreasureAwardCfgVo[] = [];
  /** The price in gold of each reset. */
  private resetCosts: readonly number[] = [];
  /** The award that is marked in the window, but not confirmed yet. */
  private pendingId = 0;
  /** How many items for a draw the player had when the last change was announced. */
  private announcedItems = 0;

  get remainResetNum(): number {
    return this.resetCosts.length - this.resetNum;
  }

  /** The price of the next reset. After the last one it stays the same. */
  get resetCost(): number {
    return this.resetCosts[this.resetNum] ?? this.resetCosts[this.resetCosts.length - 1] ?? 0;
  }

  /** How many items for a draw the player has. */
  get drawItems(): number {
    return BagManager.getInstance().getPropCountByTid(this.costTid);
  }

  get tempSelectId(): number {
    return this.pendingId;
  }

  set tempSelectId(id: number) {
    if (id === this.pendingId) return;
    this.pendingId = id;
    GameDispatcher.send(EventName.GOD_WEAPON_TREASURE_TEMP_SELECT_ID_CHANGE);
  }

  resetTempSelectId(): void {
    this.pendingId = this.selectId;
  }

  getSelectAwardVoById(id: number): GodWeaponTreasureAwardCfgVo | undefined {
    return this.selectAwardList.find((award) => award.id === id);
  }

  /** Whether the page needs a red dot: the player has an item for a draw, and draws are left. */
  isShowBubble(): boolean {
    return this.lotteryNum < this.maxLottery && this.drawItems > 0;
  }

  onGodWeaponTreasureCfgHandler(message: M_GODWEAPON_TREASURE_CFG): void {
    this.costTid = message.costTid;
    this.godWeaponChangeId = message.changeId.value;
    this.maxLottery = message.maxLottery;
    this.solidAwardList = awardsOf(message.solidList);
    this.selectAwardList = awardsOf(message.selectList);
    this.resetCosts = [...message.resetCostCfgList].sort((a, b) => a.type - b.type).map(({ value }) => value);
  }

  /** `lotteryList` names only awards that have changed; the others keep their count. */
  onGodWeaponTreasureInfoHandler({ selectId, lotteryNum, resetNum, lotteryList }: M_GODWEAPON_TREASURE_INFO): void {
    const drawn = new Map(lotteryList.map((entry) => [entry.id, entry.lotteryNum]));
    this.selectId = selectId;
    this.lotteryNum = lotteryNum;
    this.resetNum = resetNum;
    this.selectAwardList = this.selectAwardList.map((award) => {
      return { ...award, lotteryNum: drawn.get(award.id) ?? award.lotteryNum };
    });
    this.changed();
  }

  /** Call this when the bag has changed. Most changes are about other items, and don't matter here. */
  checkItems(): void {
    if (this.drawItems !== this.announcedItems) this.changed();
  }

  private changed(): void {
    this.announcedItems = this.drawItems;
    GameDispatcher.send(EventName.GOD_WEAPON_TREASURE_INFO_UPDATE);
    GameDispatcher.send(EventName.UPDATE_GOD_WEAPON_TREASURE_BUBBLE);
  }
}

const awardsOf = (list: readonly GodWeaponTreasureAwardCfgMsgVo[]): GodWeaponTreasureAwardCfgVo[] =>
  list
    .map(({ id, tid, num, maxAppearNum }) => ({ id, tid, num, maxAppearNum, lotteryNum: 0 }))
    .sort((a, b) => a.id - b.id);

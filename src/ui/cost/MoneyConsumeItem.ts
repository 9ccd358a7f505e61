import { EventName } from '#core/bus/EventName';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Pool } from '#core/pool/Pool';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import { ResourceGetConst } from '#items/resourceGet/ResourceGetConst';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { ReputationNotEnoughTipsView } from '../tips/ReputationNotEnoughTipsView';
import { RequireRow } from './RequireRow';

const IDLE_ROWS = 5;
const TEXT_GET = 2105;

/** Shows how much of a currency or an item an upgrade costs. */
export class MoneyConsumeItem extends RequireRow {
  private static readonly pool = new Pool(() => new MoneyConsumeItem(), IDLE_ROWS);

  private tid: number;
  /** The `MoneyType`, if the currency was set by its type. Otherwise 0. */
  private type: number;
  private count: number;

  constructor() {
    super(TEXT_GET);
    this.forget();
  }

  /** Takes a row from the pool, or creates one. */
  static getItem(): MoneyConsumeItem {
    return MoneyConsumeItem.pool.take();
  }

  setMoneyIdAndCount(tid: number, count: number): void {
    this.gBgIcon.loadByURL(iconUrlOf(tid));
    this.show(tid, 0, count);
  }

  /** Like `setMoneyIdAndCount`, for a currency that is given by its `MoneyType`. */
  setMoneyTypeAndCount(type: number, count: number, _reserved = false): void {
    this.gBgIcon.source = MoneyUtil.getMoneyIconUrlByType(type);
    this.show(MoneyUtil.changeTypeToId(type), type, count);
  }

  /** Whether the player has enough. If not, this also tells him so, so read it only when he wants to pay. */
  get meet(): boolean {
    return MoneyUtil.judgeMeetMoneyCountByTid(this.tid, this.count);
  }

  override update(): void {
    if (!this.tid) return;
    const { formatMoney, getItemCountbytid, getMoneyCountByType } = MoneyUtil;
    const owned = this.type ? getMoneyCountByType(this.type) : getItemCountbytid(this.tid);
    this.showState(`${formatMoney(owned)}/${formatMoney(this.count)}`, owned >= this.count);
  }

  /** Empties the row and returns it to the pool. The caller has to remove it from its parent. */
  reset(): void {
    this.forget();
    this.clear();
    MoneyConsumeItem.pool.giveBack(this);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.update);
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.update);
  }

  protected override onGetHandler(): void {
    const type = this.type || MoneyUtil.changeIdToType(this.tid);
    const resource = ResourceGetConst.getTypeByMoneyType(type);
    if (type === MoneyType.REPUTATION) ReputationNotEnoughTipsView.getInstance().show();
    else if (resource) this.appDispatcher(EventName.OPEN_RESOURCE_GET_PANEL, resource);
    else MoneyUtil.showShortage(this.tid, this.count);
  }

  private forget(): void {
    this.tid = 0;
    this.type = 0;
    this.count = 0;
  }

  private show(tid: number, type: number, count: number): void {
    this.tid = tid;
    this.type = type;
    this.count = count;
    this.gTxtName.text = MoneyUtil.getMoneyNameById(tid);
    this.update();
  }
}

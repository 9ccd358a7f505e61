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

/** What an upgrade costs of a currency or an item. */
export class MoneyConsumeItem extends RequireRow {
  private static readonly pool = new Pool(() => new MoneyConsumeItem(), IDLE_ROWS);

  private tid: number;
  /** Of a currency that was named by it; else 0. */
  private type: number;
  private count: number;

  constructor() {
    super(TEXT_GET);
    this.forget();
  }

  /** A row that waits for reuse, or a new one. */
  static getItem(): MoneyConsumeItem {
    return MoneyConsumeItem.pool.take();
  }

  setMoneyIdAndCount(tid: number, count: number): void {
    this.gBgIcon.loadByURL(iconUrlOf(tid));
    this.show(tid, 0, count);
  }

  /** The same for a currency by its type. */
  setMoneyTypeAndCount(type: number, count: number, _reserved = false): void {
    this.gBgIcon.source = MoneyUtil.getMoneyIconUrlByType(type);
    this.show(MoneyUtil.changeTypeToId(type), type, count);
  }

  /** Whether the player has enough. If not, he is told, so ask when he wants to pay. */
  get meet(): boolean {
    return MoneyUtil.judgeMeetMoneyCountByTid(this.tid, this.count);
  }

  override update(): void {
    if (!this.tid) return;
    const { formatMoney, getItemCountbytid, getMoneyCountByType } = MoneyUtil;
    const owned = this.type ? getMoneyCountByType(this.type) : getItemCountbytid(this.tid);
    this.showState(`${formatMoney(owned)}/${formatMoney(this.count)}`, owned >= this.count);
  }

  /** Empties the row and gives it back; whoever holds it takes it off. */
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

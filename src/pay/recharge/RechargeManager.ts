import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { DeviceManager } from '#core/app/DeviceManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ConfigTable } from '#core/config/ConfigTable';
import { Manager } from '#core/state/Manager';
import { Message } from '#ui/message/Message';
import type { RechargeInfoMsgVo } from './messages';
import { RechargeInfoVo } from './RechargeInfoVo';

const TEXT_NO_GOODS = 1000246;

/** The picture for goods of a certain price. */
class RechargeConfigVo {
  id = 0;
  price = 0;
  pic = 0;
}

/** The goods that are sold for money. */
export class RechargeManager extends Manager {
  readonly pictures = new ConfigTable(RechargeConfigVo, 'id');
  private readonly goods = new Map<number, RechargeInfoVo[]>();

  initRechargePanel(records: readonly RechargeInfoMsgVo[]): void {
    const { goods } = this;
    goods.clear();
    for (const record of records) {
      const good = new RechargeInfoVo();
      good.setData(record);
      const listed = goods.get(Number(good.itemType)) ?? [];
      goods.set(Number(good.itemType), listed);
      if (Number(good.isDisplay) === 1) listed.push(good);
    }
    for (const listed of goods.values()) listed.sort((a, b) => a.price - b.price);
    if (DeviceManager.isIos()) WebInterfaceUtil.initPayment(records.map(({ id }) => id));
    GameDispatcher.send(EventName.UPDATE_RECHARGE_VIEW);
  }

  /**
   * Whether the server has sent goods of this type. Red dots and waiting pages ask this first, since
   * `getRechargeVoByType` tells the player if there are none.
   */
  hasType(type: number): boolean {
    return this.goods.has(type);
  }

  /** Sorted by price. If the server hasn't sent this type, the player is told so. */
  getRechargeVoByType(type: number | string): readonly RechargeInfoVo[] | null {
    const listed = this.goods.get(Number(type));
    if (!listed) Message.say(TEXT_NO_GOODS);
    return listed ?? null;
  }

  /** −1 if there is no picture for this price. */
  getPicByPrice(price: number): number {
    const rows = this.pictures.all().filter((row) => row.price === price);
    return rows.pop()?.pic ?? -1;
  }
}

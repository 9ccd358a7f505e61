/*
 * Shows the city and the remaining time of a call, and asks for the call's panel when tapped.
 * Items are recycled: take one with pop, give it a call with setData and only then put it on the
 * stage, where active starts the countdown. push takes the item off its parent before the pool
 * gets it back.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { Pool } from '#core/pool/Pool';
import { BaseContainer } from '#ui/base/BaseContainer';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import type { ZhengbaBattleCityCallUpVo } from '../data/battleRecords';
import { ZhengbaManager } from '../data/ZhengbaManager';

/** The icon of a call for help on the HUD. */
export class ZhengbaCityBattleCallUpItem extends BaseContainer {
  private static readonly pool = new Pool(() => new ZhengbaCityBattleCallUpItem());

  gTxtName: Label;
  gTxtTime: Label;
  private call: ZhengbaBattleCityCallUpVo;

  constructor() {
    super('skins.zhengbaCityBattleCallUpItem');
    // The call is read at the moment of the tap, so this one handler also fits later calls of a
    // reused item.
    this.onTap(this, () =>
      this.appDispatcher(EventName.OPEN_ZHENGBA_CITY_BATTLE_CALL_UP_PANEL, {
        cityId: this.call.cityId,
        callId: this.call.id,
      }),
    );
  }

  static pop(): ZhengbaCityBattleCallUpItem {
    return ZhengbaCityBattleCallUpItem.pool.take();
  }

  static push(item: ZhengbaCityBattleCallUpItem): void {
    item.removeFromParent();
    ZhengbaCityBattleCallUpItem.pool.giveBack(item);
  }

  /** Sets the call. Use this before the item is put on the stage. */
  setData(call: ZhengbaBattleCityCallUpVo): this {
    this.call = call;
    this.gTxtName.text = ZhengbaManager.getInstance().getCityCfgNameById(call.cityId);
    return this;
  }

  /**
   * Reads overTime from the call, so it fails on a new item without data. When the time runs out,
   * the event asks for a refresh; the item doesn't remove itself.
   */
  override active(): void {
    super.active();
    countDown(this.gTxtTime, this.call.overTime, TimeUtil.getTimeStrBySeconds2, () =>
      this.appDispatcher(EventName.ZHENGBA_CALL_UP_ITEM_CON_REFRESH),
    );
  }

  override deActive(): void {
    super.deActive();
    stopCountDown(this.gTxtTime);
  }
}

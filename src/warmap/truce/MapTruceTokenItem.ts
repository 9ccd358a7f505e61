import { TRUCE_BUFF } from '#city/buff/buffIds';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { attempt } from '#core/wire/Attempt';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BagManager } from '#items/bag/BagManager';
import type { PropConfigVo } from '#items/prop/PropConfigVo';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { AlertType } from '#ui/alert/AlertType';
import { Message } from '#ui/message/Message';
import { MapTruceTipView } from '#ui/tips/MapTruceTipView';
import { ItemUseRow } from '../moveCity/ItemUseRow';

const TEXT_TRUCE_BEGUN = 59060;

/** The row of a truce token. It sends `CLOSE` after the token was used. */
export class MapTruceTokenItem extends ItemUseRow {
  constructor(private readonly token: PropConfigVo) {
    super(token.tid);
  }

  /** Asks first if a truce is running, since a new one replaces it and isn't added to it. */
  protected use(): void {
    const { token } = this;
    // The end is read from the city's buff, since the player's tile isn't known before he has entered the map.
    const truceEnd = MainCityManager.getInstance().getMainCityBuffVo(TRUCE_BUFF)?.endTime ?? 0;
    if (truceEnd > GameManager.getInstance().serverSec) {
      const answered = (answer: AlertType) => answer === AlertType.YES && this.spend();
      const question = new MapTruceTipView(token.effect, '', truceEnd, token.effectParam[0] ?? 0, answered);
      LayerManager.alertLayer.addChild(question);
    } else this.spend();
  }

  private spend(): void {
    const item = BagManager.getInstance().getPropByTid(this.tid);
    if (!item) return;
    const order = attempt(EventName.USE_PROP_BY_ID, { id: item.id, count: 1 })
      .until(MainCityManager.getInstance(), MainCityManager.BUFF_CHANGE)
      .done(() => Message.say(TEXT_TRUCE_BEGUN));
    if (order.isSent) this.dispatchEventWith(EngineEvent.CLOSE);
  }
}

import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { attempt } from '#core/wire/Attempt';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BagManager } from '#items/bag/BagManager';
import type { PropConfigVo } from '#items/prop/PropConfigVo';
import { AlertType } from '#ui/alert/AlertType';
import { Message } from '#ui/message/Message';
import { MapTruceTipView } from '#ui/tips/MapTruceTipView';
import { ItemUseRow } from '../moveCity/ItemUseRow';

const TEXT_TRUCE_BEGUN = 59060;

/** The row of a truce token. It sends `CLOSE` after the token was used. */
export class MapTruceTokenItem extends ItemUseRow {
  constructor(
    private readonly token: PropConfigVo,
    private readonly truceEnd: number,
  ) {
    super(token.tid);
  }

  /** Asks first if a truce is running, since a new one replaces it and isn't added to it. */
  protected use(): void {
    const { token, truceEnd } = this;
    if (truceEnd > GameManager.getInstance().serverSec) {
      const answered = (answer: AlertType) => answer === AlertType.YES && this.spend();
      const question = new MapTruceTipView(token.effect, '', truceEnd, token.effectParam[0] ?? 0, answered);
      LayerManager.alertLayer.addChild(question);
    } else this.spend();
  }

  private spend(): void {
    const bag = BagManager.getInstance();
    const item = bag.getPropByTid(this.tid);
    if (!item) return;
    const before = this.owned;
    attempt(EventName.USE_PROP_BY_ID, { id: item.id, count: 1 })
      .until(bag, BagManager.UPDATE, () => this.owned < before)
      .done(() => Message.say(TEXT_TRUCE_BEGUN));
    this.dispatchEventWith(EngineEvent.CLOSE);
  }
}

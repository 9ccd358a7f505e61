import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { PropVo } from '#items/prop/PropVo';
import { sampleOf } from '#items/prop/propOf';
import { GoodsGetWay } from '../getWay/GoodsGetWay';
import { RulesPanel } from '../intro/RulesPanel';
import { Message } from '../message/Message';
import { GoodsTips } from './GoodsTips';
import { type TipsOptions, tipsOf } from './tipsOf';

/** A text that is part of the client, not of the tables. */
const TEXT_GOT = 93;

/** Opens the tips of items and the rules of features. */
export class GlobalTips extends Controller {
  override listNotification(): void {
    // Some senders pass only the id of the item.
    this.addEventListener(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, ({ data }: LumEvent<{ tid: number } | number>) =>
      this.showGoodsTipsById(typeof data === 'object' ? data.tid : data),
    );
    this.addEventListener(EventName.TIPS_SHOW_GOODS_TIPS_BY_VO, ({ data }: LumEvent<PropVo>) =>
      this.showGoodsTipsByVo(data),
    );
    this.addEventListener(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, ({ data }: LumEvent<{ vo: PropVo } & TipsOptions>) =>
      this.showPropTipsByVo(data.vo, data),
    );
    this.addEventListener(EventName.TIPS_GOODS_GET_WAY, ({ data }: LumEvent<{ id: number }>) =>
      GoodsGetWay.showTips(allOf(data.id)),
    );
    this.addEventListener(EventName.TIPS_SHOW_RULES_PANEL, ({ data }: LumEvent<{ id: number; content?: string }>) =>
      this.showRulesPanel(data.id, data.content),
    );
    this.addEventListener(EventName.MESSAGE_SHOW_GET_PROP, ({ data }: LumEvent<{ tid: number; count: number }>) =>
      this.showGetProp(data.tid, data.count),
    );
  }

  showGoodsTipsByVo(item: PropVo): void {
    this.showPropTipsByVo(item);
  }

  /** Shows the tips of a template, with the number that the player has. `_count` isn't used. */
  showGoodsTipsById(tid: number, _count?: number): void {
    this.showPropTipsByVo(allOf(tid));
  }

  showPropTipsByVo(item: PropVo, options: TipsOptions = {}): void {
    const show = tipsOf(item.type) ?? GoodsTips.showTips;
    show(item, options);
  }

  /** Shows the rules with this text id. If it is 0, `content` is shown. */
  showRulesPanel(textId: number, content = ''): void {
    RulesPanel.getInstance().show(textId ? LanguageUtil.getLanguage(textId) : content);
  }

  /** Shows a message with the item that the player has received. */
  showGetProp(tid: number, count: number): void {
    this.showGetPropByPropVo(sampleOf(tid, { count }));
  }

  showGetPropByPropVo({ colorName, count }: PropVo): void {
    Message.show(LanguageUtil.getStaticLanguage(TEXT_GOT, colorName, count));
  }

  /** Opens the shop's offer for an item. */
  showBuyViewById(id: number, type: number): void {
    this.dispatcherEvent(EventName.OPEN_BUY_VIEW_BY_ID, { id, type });
  }
}

/** A record for all items of a template that the player has. */
const allOf = (tid: number): PropVo => sampleOf(tid, { count: MoneyUtil.getItemCountbytid(tid) });

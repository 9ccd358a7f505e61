/*
 * Shows an item with the number owned and offers to use or buy it. Using it passes through a chain
 * of questions: askAboutCaptives, then askAboutRunning, then use, each step going on only when its
 * question is unnecessary or has been accepted. The request is sent at the end of this chain. Bag
 * updates refresh the number and the buttons.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { EngineEvent } from '#engine/events/EngineEvent';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { AlertII } from '#ui/alert/AlertII';
import { AlertType } from '#ui/alert/AlertType';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import { obtainItem } from '#ui/speedUp/itemButton';
import type { Label } from '#ui/text/Label';
import { MapTruceTipView } from '#ui/tips/MapTruceTipView';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { TRUCE_BUFF } from './buffIds';

const TEXT_CAPTIVES_LEAVE = 30347;

/** An item that gives a buff. The player uses it, or buys it if he has none. */
export class MainCityBuffSubItem extends BaseContainer {
  gTextName: Label;
  gTextDes: Label;
  gPropGrid: PropGrid;
  gBtnUse: SimpleButton;
  gBtnBuy: SimpleButton;

  constructor(
    private readonly gBuffId: number,
    private readonly gTid: number,
  ) {
    super('skins.mainCityBuffSubItem');
    const config = PropManager.getInstance().getPropConfigData(gTid);
    // An item without configuration gets empty texts and colour 0 instead of an error.
    this.gTextName.text = config?.name ?? '';
    this.gTextDes.htmlText = config?.des ?? '';
    paintName(this.gTextName, config?.color ?? 0);
    this.onTap(this.gBtnUse, this.askAboutCaptives);
    this.onTap(this.gBtnBuy, () => obtainItem(gTid));
  }

  override active(): void {
    super.active();
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.showStock);
    this.showStock();
  }

  private showStock(): void {
    const count = BagManager.getInstance().getPropCountByTid(this.gTid);
    this.gPropGrid.setData(this.gTid, count);
    // Exactly one of the two buttons shows: use from a count of 1, buy at 0.
    this.gBtnUse.visible = count > 0;
    this.gBtnBuy.visible = count <= 0;
  }

  private askAboutCaptives(): void {
    // Only a truce costs the player his captives, so other buffs, and a truce without captives, go
    // straight on.
    if (this.gBuffId === TRUCE_BUFF && tipQuestions.hasCaptive()) {
      AlertII.ask(LanguageUtil.getLanguage(TEXT_CAPTIVES_LEAVE), this.askAboutRunning, this);
    } else this.askAboutRunning();
  }

  /** A new buff replaces the current one, and its remaining time is lost. So the player is asked first. */
  private askAboutRunning(): void {
    // A buff that isn't known counts as ended at 0, which leads to no question.
    const endTime = MainCityManager.getInstance().getMainCityBuffVo(this.gBuffId)?.endTime ?? 0;
    const config = PropManager.getInstance().getPropConfigData(this.gTid);
    // The question takes its effect and duration from the configuration, so without one the item
    // is used unasked. A buff that ends exactly now no longer counts as running.
    if (config && endTime > GameManager.getInstance().serverSec) {
      // Every answer but YES leaves the item unused.
      const answered = (answer: AlertType) => answer === AlertType.YES && this.use();
      const question = new MapTruceTipView(config.effect, '', endTime, config.effectParam[0] ?? 0, answered);
      LayerManager.alertLayer.addChild(question);
    } else this.use();
  }

  private use(): void {
    // Looked up only now, because the last item may have gone while a question was open. The
    // request needs the id of the item in the bag, not its `tid`.
    const item = BagManager.getInstance().getPropByTid(this.gTid);
    if (!item) return;
    // The attempt ignores a second tap until the answer comes. That tap would use another item without asking the
    // player.
    const order = attempt(EventName.USE_PROP_BY_ID, { id: item.id, count: 1 });
    // The change of the buffs is the answer that ends the attempt.
    order.until(MainCityManager.getInstance(), MainCityManager.BUFF_CHANGE);
    if (order.isSent) this.dispatchEventWith(EngineEvent.CLOSE);
  }
}

/*
 * Shows one offer of the pub and sends the player's purchase or recruitment. `HeroPubView` creates
 * the items and calls `setData` after a new answer and after changes in the bag, which is how the
 * buttons follow the amount of debris. Taps work on the offer that was set last, so `setData` has
 * to come before the first tap.
 */
import { EventName } from '#core/bus/EventName';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { campIconOf } from '../head/heroLooks';
import { HeroPubManager } from './HeroPubManager';
import { M_TAVERN_PANEL } from './messages';
import type { HeroPubHeroInfoVo } from './records';

const TEXT_DEBRIS = 7106205;

/** A hero in the pub. The player buys his debris until he has enough to recruit him. */
export class HeroPubOfferItem extends BaseContainer {
  gCard: Group;
  gImgHero: Image;
  gImgBorder: Image;
  gImgCamp: Image;
  gImgHad: Image;
  gTxtName: Label;
  gTxtDebris: Label;
  gPrice: Group;
  gImgMoney: Image;
  gTxtPrice: Label;
  gBtnBuy: SimpleButton;
  gBtnRecruit: SimpleButton;
  private gOffer: HeroPubHeroInfoVo;

  constructor() {
    super('skins.heroPubOfferItem');
  }

  protected override configUI(): void {
    this.gBtnRecruit.addBubble();
    this.onTap(this.gCard, this.showDetails);
    this.onTap(this.gBtnBuy, this.buy);
    this.onTap(this.gBtnRecruit, () => this.send(EventName.HEROPUB_RECRUIT_SEND));
  }

  /**
   * An offer whose hero has no config is hidden, and its other fields are left as they were.
   */
  setData(offer: HeroPubHeroInfoVo): void {
    this.gOffer = offer;
    const { heroInfoVo: hero, had, recruitNeed, heroStartTid, buyType, buyCostCount } = offer;
    this.visible = hero !== null;
    if (!hero) return;
    const debris = BagManager.getInstance().getPropCountByTid(heroStartTid);
    // Decides which button is shown. With a need of 10, a hero not yet owned has the buy button at
    // 5 debris and the recruit button at 10. A hero already owned keeps the buy button, whatever
    // the amount.
    const canRecruit = !had && debris >= recruitNeed;
    this.gImgHero.loadByURL(UrlManager.getHeroImageUrl(hero.headpic));
    this.gImgBorder.loadByURL(UrlManager.getHeroQualityBorderUrl(hero.quality));
    this.gImgCamp.source = campIconOf(hero.belongCamp);
    this.gImgHad.visible = had === 1;
    this.gTxtName.text = hero.name;
    paintName(this.gTxtName, hero.quality);
    this.gTxtDebris.text = LanguageUtil.getLanguage(TEXT_DEBRIS, debris, recruitNeed);
    this.gImgMoney.source = MoneyUtil.getMoneyIconUrlByType(buyType);
    this.gTxtPrice.text = MoneyUtil.formatMoney(buyCostCount);
    this.gBtnRecruit.visible = canRecruit;
    this.gBtnBuy.visible = !canRecruit;
    this.gPrice.visible = !canRecruit;
  }

  private showDetails(): void {
    const { heroInfoVo: currentHeroVo } = this.gOffer;
    const heroArr = HeroPubManager.getInstance().heroPubInfoVo.heroList.map(({ heroId }) => heroId);
    if (currentHeroVo) this.appDispatcher(EventName.SHOW_HERODETAILS_PANEL2, { currentHeroVo, heroArr });
  }

  private buy(): void {
    // These values are taken now, because the answer leads to `setData` with a new offer before or
    // around the time that `done` runs.
    const { buyType, buyCostCount, heroStartTid: tid } = this.gOffer;
    if (!canPay([{ tid: MoneyUtil.changeTypeToId(buyType), count: buyCostCount }])) return;
    const held = () => BagManager.getInstance().getPropCountByTid(tid);
    const before = held();
    this.send(EventName.SEND_BUY_HERO_STAR).done(() => {
      // The gain is measured in the bag, not taken from the settings: 5 before and 10 after give a
      // message for 5. Without a gain, no message is shown.
      const count = held() - before;
      if (count > 0) this.appDispatcher(EventName.MESSAGE_SHOW_GET_PROP, { tid, count });
    });
  }

  private send(request: 'HEROPUB_RECRUIT_SEND' | 'SEND_BUY_HERO_STAR') {
    // Both requests carry the hero's id and are answered by the same panel message.
    return attempt(request, this.gOffer.heroId).until(M_TAVERN_PANEL);
  }
}

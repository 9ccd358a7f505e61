/*
 * Shows the prestige, the offers and the time until the next heroes, and lets the player pay for
 * other heroes at once. Data arrives in a circle: `ask` sends a request, the answer is stored by
 * `HeroPubManager`, and its event calls `update`, which redraws the window and starts the
 * countdown again. The end of the countdown calls `ask` once more. The manager's `needPlayMovie`
 * carries the wish for an animation from the countdown to the answer that brings the new heroes.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroManager } from '../own/HeroManager';
import { HeroPubManager } from './HeroPubManager';
import { HeroPubOfferItem } from './HeroPubOfferItem';
import { M_TAVERN_PANEL } from './messages';

const TITLE = 7108;
const TEXT_PRESTIGE = 7106201;
const TEXT_NEXT_GUESTS = 7106203;
const TEXT_PURCHASE = 7106206;
const WITH_AMOUNTS = 2;
const PER_ROW = 3;
const PITCH = { x: 202, y: 344 };
const DEAL = { gap: 70, time: 260, rise: 30 };

/** The pub's window. It sells the debris of some heroes, who change after a while. */
export class HeroPubView extends PopPanel {
  gTxtPrestige: Label;
  gImgBar: Image;
  gImgBarBg: Image;
  gOffers: Group;
  gTxtEmpty: Label;
  gTxtHint: Label;
  gTxtTime: Label;
  gImgCost: Image;
  gTxtCost: Label;
  gBtnRefresh: SimpleButton;
  private gPrestige: UIProgressBar;
  private gItems: HeroPubOfferItem[];

  constructor() {
    super('skins.heroPubView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    const { refreshCostId, refreshNeedCoin, debrisPerPurchase } = HeroPubManager.getInstance();
    this.gItems = [];
    this.gPrestige = UIManager.createProgressBar(this.gImgBar, this.gImgBarBg, WITH_AMOUNTS);
    this.gImgCost.loadByURL(iconUrlOf(refreshCostId));
    this.gTxtCost.text = `${refreshNeedCoin}`;
    // If the amount isn't known, it is 0, and the hint keeps the text it has.
    if (debrisPerPurchase) this.gTxtHint.text = LanguageUtil.getLanguage(TEXT_PURCHASE, debrisPerPurchase);
    this.onTap(this.gBtnRefresh, this.refresh);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(HeroPubManager.getInstance(), EventName.HEROPUB_INFO_UPDATE, this.update);
    // Changes in the bag affect the debris counts and buttons, so the offers are redrawn without
    // touching the prestige or the countdown.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateOffers);
    // The player can also recruit a hero from the window of his details. Then the pub's offers have to be asked for
    // again.
    this.listen(HeroManager.getInstance(), EventName.ADD_HERO_LIST, this.ask);
  }

  override active(): void {
    super.active();
    // Draws what is already known, so the window needn't wait for the answer to `ask`.
    this.update();
    this.ask();
  }

  private ask(): void {
    this.appDispatcher(EventName.SEND_HEROPUB_INFO);
  }

  private update(): void {
    const pub = HeroPubManager.getInstance();
    const { prestigeLevel, currentPrestige, maxPrestige, heroPubRefreshTime } = pub.heroPubInfoVo;
    this.gTxtPrestige.text = LanguageUtil.getLanguage(TEXT_PRESTIGE, prestigeLevel);
    this.gPrestige.setValue(currentPrestige, maxPrestige);
    this.updateOffers();
    this.countDownTo(heroPubRefreshTime);
    // This has to follow `updateOffers`, which creates the items to animate. The flag is then
    // cleared, so the update after a purchase doesn't deal the cards again.
    if (pub.needPlayMovie) this.deal();
    pub.needPlayMovie = false;
  }

  private updateOffers(): void {
    const { heroList } = HeroPubManager.getInstance().heroPubInfoVo;
    // Takes surplus items off the end: with six items and four offers, `splice(4)` removes the
    // last two. The remaining items are reused and get new data below.
    for (const item of this.gItems.splice(heroList.length)) item.removeFromParent();
    heroList.forEach((offer, at) => {
      this.gItems[at] ??= this.gOffers.addChild(new HeroPubOfferItem());
      // With a spare height of 90, row 0 moves down by 30 and row 1 by 60, which leaves 30 below
      // them.
      const row = Math.floor(at / PER_ROW);
      // On a tall screen, the additional height is spread around the two rows.
      this.gItems[at].position.set(PITCH.x * (at % PER_ROW), PITCH.y * row + (this.spareHeight * (row + 1)) / 3);
      this.gItems[at].setData(offer);
    });
    this.gTxtEmpty.visible = heroList.length === 0;
  }

  private countDownTo(end: number): void {
    // An earlier countdown has to stop first, since this runs on every update and the label has
    // room for one.
    stopCountDown(this.gTxtTime);
    this.gTxtTime.text = '';
    // Without this, a time in the past would end at once, and the window would ask the server again and again.
    if (end <= GameManager.getInstance().clientTime) return;
    const write = (left: number) => LanguageUtil.getLanguage(TEXT_NEXT_GUESTS, TimeUtil.getTimeStrBySeconds(left));
    countDown(this.gTxtTime, end, write, () => {
      // Set before asking, because the answer's `update` reads it.
      HeroPubManager.getInstance().needPlayMovie = true;
      this.ask();
    });
  }

  /**
   * Fades the items in one after another while they move to their places. The item at 3 waits 3 *
   * 70 = 210 and is done at 470. The movement uses the pivot, so `updateOffers` can set positions
   * meanwhile without disturbing it.
   */
  private deal(): void {
    this.gItems.forEach((item, at) => {
      item.alpha = 0;
      item.pivot.y = -DEAL.rise;
      tween(item, { replace: true })
        .wait(DEAL.gap * at)
        .to({ alpha: 1 }, DEAL.time);
      tween(item.pivot, { replace: true })
        .wait(DEAL.gap * at)
        .to({ y: 0 }, DEAL.time, ease.quad.out);
    });
  }

  private refresh(): void {
    const pub = HeroPubManager.getInstance();
    // Without enough of the currency, no request is sent.
    if (!canPay([{ tid: pub.refreshCostId, count: pub.refreshNeedCoin }])) return;
    // The animation is started by this request's own answer, so `needPlayMovie` isn't used here.
    attempt(EventName.HEROPUB_REFRESH_SEND)
      .until(M_TAVERN_PANEL)
      .done(() => this.deal());
  }
}

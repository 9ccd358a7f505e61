/*
 * Shows the first-payment gift with its goal, its awards and the gold paid so far. Everything is
 * redrawn from the manager when the page opens and on each update it sends. One button does two
 * jobs, depending on the claim state: it claims a gift that is ready, and otherwise leads to the
 * season's shop.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { ClaimState } from '../../shared/ClaimState';
import { SeasonPage } from '../SeasonPage';
import { TEXT_GOAL } from '../texts';
import { SeasonFirstRechargeManager } from './SeasonFirstRechargeManager';

const TEXT_CLAIM = 1000022;
const TEXT_GO = 994078;
const TEXT_PAID = 1000354;
const EFFECT_GLEAM = 4103;

const gift = () => SeasonFirstRechargeManager.getInstance();

export class SeasonFirstRechargeView extends SeasonPage {
  gLabGoal: Label;
  gGroupAward: PropRow;
  gLabCurChargeNum: Label;
  gBtnGo: SimpleButton;
  gImgHadGot: Image;
  private gGleam: LoopingEffect;

  constructor() {
    super('skins.seasonFirstRechargeView');
  }

  protected override configUI(): void {
    this.gGleam = new LoopingEffect(EFFECT_GLEAM, (effect) => effect.showEffect(100, 34, this.gBtnGo));
    this.onTap(this.gBtnGo, this.onBtnGoTouchHandler);
  }

  protected get endTime(): number {
    return gift().getEndTime();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_SEASON_FIRST_PAY_VIEW, this.updateView);
    // Draws at once instead of waiting for the next update, since the manager may already hold all
    // the data.
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    // The gleam goes off with the page. `updateView` turns it on again if the gift is still ready.
    this.gGleam.shown = false;
  }

  private updateView(): void {
    const { state } = gift();
    this.gLabGoal.htmlText = LanguageUtil.getLanguage(TEXT_GOAL, gift().getNeedGold());
    this.gGroupAward.show(gift().getAwardList());
    this.gLabCurChargeNum.text = LanguageUtil.getLanguage(TEXT_PAID, gift().getMyInfo()?.accGold ?? 0);
    // A taken gift gets the go text too, but the next line hides its button.
    this.gBtnGo.textId = state === ClaimState.READY ? TEXT_CLAIM : TEXT_GO;
    this.gBtnGo.visible = state !== ClaimState.TAKEN;
    this.gImgHadGot.visible = state === ClaimState.TAKEN;
    this.gGleam.shown = state === ClaimState.READY;
  }

  private onBtnGoTouchHandler(): void {
    // Reads the state at the moment of the tap, not the one that was last drawn.
    if (gift().state === ClaimState.READY) this.appDispatcher(EventName.REQUEST_SEASON_FIRST_PAY_DRAW);
    else this.goToShop();
  }
}

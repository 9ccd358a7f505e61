/*
 * Draws one day of the month in the list and sends the signing when a claimable day is tapped. The
 * list hands a `SignInStep` to `drawRow`, while the configured award and the VIP level are looked
 * up in `SignInManager` by `actDays`. The ring effect depends on both the day's state and whether
 * the item is showing, so it is set again whenever one of them may have changed.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { SignInState } from './messages';
import { SignInManager, type SignInStep } from './SignInManager';

const TEXT_DAY = 7608032;
const EFFECT_RING = 5039;

export class SignInItem extends BaseItemRenderer<SignInStep> {
  gAward: PropRow;
  gTxtDay: Label;
  gImgVip: Image;
  /** Covers the item, as a tap on the day has to sign in and not show the item's tips. */
  gImgLight: Image;
  gImgSigned: Image;
  private gRing: LoopingEffect;

  constructor() {
    super('skin.SignInItem');
  }

  protected override configUI(): void {
    this.gRing = new LoopingEffect(EFFECT_RING, (effect) => effect.showEffect(59, 58, this));
    // `drawRow` shows this cover for a claimable day only, so other days send nothing. The day is
    // read at the tap, because the item can be given another one.
    this.onTap(this.gImgLight, () => this.appDispatcher(EventName.GET_SIGN_IN_AWARD, this.data.actDays));
  }

  protected override drawRow(day: SignInStep): void {
    const { dailyAwardCfg, vipSignInDays } = SignInManager.getInstance();
    const vip = vipSignInDays.get(day.actDays);
    // Days count from 1 and the list from 0: day 3 reads index 2. Just the first award is shown,
    // and a day without configuration leaves the row empty.
    this.gAward.swap(dailyAwardCfg[day.actDays - 1]?.awardItem.slice(0, 1) ?? []);
    this.gTxtDay.text = LanguageUtil.getLanguage(TEXT_DAY, day.actDays);
    this.gImgVip.visible = !!vip;
    if (vip) this.gImgVip.source = `signIn_json.signIn_${vip}_png`;
    this.gImgLight.visible = day.state === SignInState.ABLEGET;
    this.gImgSigned.visible = day.state === SignInState.HAVEGET;
    this.beckon();
  }

  override active(): void {
    super.active();
    this.beckon();
  }

  override deActive(): void {
    super.deActive();
    this.beckon();
  }

  private beckon(): void {
    // `gItemData` may still be unset when the item is activated, hence the `?.`.
    this.gRing.shown = !!this.gAlreadyShowed && this.gItemData?.state === SignInState.ABLEGET;
  }
}

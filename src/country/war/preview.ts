import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryAwardState } from '../nation/constants';
import { CountryWarManager } from './CountryWarManager';

const TEXT_NOT_YET = 1000823;
const TEXT_CLAIMED = 7609122;
const EFFECT = { ICON: 9413, BUTTON: 4103 };
const PREVIEW_ID = 1;

const preview = () => CountryWarManager.getInstance().getCountryWarPreVoList()[0];
const isClaimable = () => preview()?.state === CountryAwardState.CLAIMABLE;

/** The icon on the campaign's map that opens the preview of the nation's wars. */
export class CountryWarpreItemView extends BaseContainer {
  gBtnCountryIcon: SimpleButton;
  gLabCoolTimes: Label;
  private gLight: LoopingEffect;

  constructor() {
    super('skins.countWarpreViewSkin');
    // The icon is drawn to the left of this view's own area. That area lies over the icon of the online award, and must
    // not take its taps.
    this.touchArea = false;
    this.gLight = new LoopingEffect(EFFECT.ICON, (effect) => {
      effect.showEffect(36, 36, this.gBtnCountryIcon);
      effect.scale.set(0.65);
    });
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_COUNTRY_WARPRE_PANEL));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_COUNTRY_WARPRE_PANEL, this.refresh);
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    this.gLight.shown = false;
  }

  private refresh(): void {
    this.gLight.shown = this.gLabCoolTimes.visible = isClaimable();
  }
}

/** The window that explains the nation's wars. It has an award for the first war in which the player takes part. */
export class CountryWarTipsView extends PopPanel {
  gImgBg: Image;
  gAwards: PropRow;
  gBtnGet: SimpleButton;
  gBtnClose1: SimpleButton;
  private gGleam: LoopingEffect;

  constructor() {
    super('skins.countryWarPrePanelSkin', Frame.BARE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getCountryPreBg());
    this.gGleam = new LoopingEffect(EFFECT.BUTTON, (effect) =>
      effect.showEffect(this.gBtnGet.width / 2, this.gBtnGet.height / 2, this.gBtnGet),
    );
    this.onTap(this.gBtnClose1, () => this.appDispatcher(EventName.CLOSE_COUNTRY_WARPRE_PANEL));
    this.onTap(this.gBtnGet, () => {
      if (isClaimable()) this.appDispatcher(EventName.REQUEST_COUNTRY_WARPRE_AWARD_GET, { id: PREVIEW_ID });
      else Message.say(preview()?.state === CountryAwardState.CLAIMED ? TEXT_CLAIMED : TEXT_NOT_YET);
    });
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_COUNTRY_WARPRE_PANEL, this.refresh);
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    this.gGleam.shown = false;
  }

  private refresh(): void {
    this.gGleam.shown = this.gBtnGet.enabled = isClaimable();
    this.gAwards.swap(preview()?.awardList ?? []);
  }
}

/*
 * Draws one exchange as a hero's head, with its looks taken from the hero's config and a red mark
 * while the exchange can be made. drawRow fills in the data, and the selected setter changes the
 * look independently of it. A selected head has an extra image and full size, while the others
 * rest at 0.85.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { paintName } from '#ui/item/paintName';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import type { Label } from '#ui/text/Label';
import { armIconOf } from '../head/heroLooks';
import { HeroManager } from '../own/HeroManager';
import type { HeroExchangeVo } from './HeroExchangeVo';

const RESTING_SCALE = 0.85;

/** A head in the window's row of exchanges. */
export class HeroExchangeHeadView extends BaseItemRenderer<HeroExchangeVo> {
  gGroupHead: Group;
  gImgBg: Image;
  gImgHead: Image;
  gImgFrame: Image;
  gImgArm: Image;
  gImgSelected: Image;
  gTxtName: Label;
  private readonly gRedTips = new RedTipsHelp();

  constructor() {
    super('skins.heroExchangeHeadView');
    this.touchEnabled = true;
    // The children take no touches, so a tap hits the head as a whole.
    this.touchChildren = false;
    this.selected = false;
  }

  protected override drawRow(exchange: HeroExchangeVo): void {
    const hero = exchange && HeroManager.getInstance().getHeroConfigData(exchange.heroId);
    // Without an exchange or a config for its hero, the former drawing stays as it was.
    if (!hero) return;
    this.gImgBg.loadByURL(UrlManager.geHeroHeadQualityBgUrl(hero.quality));
    this.gImgHead.loadByURL(UrlManager.getHeroHeadIconUrl(hero.id));
    this.gImgFrame.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(hero.quality));
    this.gImgArm.source = armIconOf(hero.armType);
    this.gTxtName.text = hero.name;
    paintName(this.gTxtName, hero.quality);
    // The same head can be given another exchange later, so the mark has to be hidden as well as
    // shown.
    if (exchange.isExchangeable) this.gRedTips.showTipIcon(this.gGroupHead, 80, -4);
    else this.gRedTips.hideTipIcon(this.gGroupHead);
  }

  override get selected(): boolean {
    // The image's visibility is where the state is stored; changing it without the setter would
    // leave the size wrong.
    return this.gImgSelected.visible;
  }

  override set selected(value: boolean) {
    this.gImgSelected.visible = value;
    this.gGroupHead.scale.set(value ? 1 : RESTING_SCALE);
  }
}

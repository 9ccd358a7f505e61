/*
 * Draws one card from its data: the background by its state, and either the description or the
 * picture. It keeps the card it drew last, so that a picture pops up when its card has just been
 * opened and not on other redraws.
 */
import type { Image } from '#core/picture/Image';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import type { GuaGuaLeCardVo } from './GuaGuaLeManager';

const POP = { from: 0.3, time: 260 };

/** A scratch card. A tap scratches it and shows its picture. */
export class GuaGuaLeCardItemView extends BaseItemRenderer<GuaGuaLeCardVo> {
  gImgCardBg: Image;
  gImgIcon: Image;
  gImgDesc: Label;
  private gShown?: GuaGuaLeCardVo;

  constructor() {
    super('skins.guaGuaLeItemSkin');
  }

  get vo(): GuaGuaLeCardVo {
    return this.gItemData;
  }

  protected override drawRow(card: GuaGuaLeCardVo): void {
    // The cell may be given another card, so the position must match too. Closed 5 followed by
    // open 5 pops; closed 2 followed by open 5 doesn't.
    const isNew = this.gShown?.pos === card.pos && !this.gShown.isOpen && !!card.isOpen;
    this.gShown = card;
    this.gImgCardBg.source = `gua_gua_le_json.${card.isOpen}_png`;
    this.gImgDesc.visible = !card.image;
    this.gImgIcon.visible = card.image > 0;
    // An earlier pop may still be running, and would go on changing the size of the new picture.
    stopTweens(this.gImgIcon.scale);
    this.gImgIcon.scale.set(1);
    if (!card.image) return;
    this.gImgIcon.source = `gua_gua_le_json.img_${card.image}_png`;
    if (!isNew) return;
    this.gImgIcon.scale.set(POP.from);
    tween(this.gImgIcon.scale).to({ x: 1, y: 1 }, POP.time, ease.back.out);
  }
}

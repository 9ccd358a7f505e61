/*
 * Draws the picture and the name of a weapon in a list; `drawRow` leaves the work to `refresh`,
 * which a subclass can extend.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import type { GodWeaponVo } from './GodWeaponVo';

/** A god weapon in a list. */
export class GodWeaponCard extends BaseItemRenderer<GodWeaponVo> {
  gImgPic: Image;
  gImgName: Image;
  gImgMask: Image;
  gImgSelect: Image;
  gImgDot: Image;
  gTxtLevel: Label;
  gTxtState: Label;
  gBtnDetail: SimpleButton;

  constructor() {
    super('skins.godWeaponItemSkin');
  }

  protected override drawRow(): void {
    this.refresh();
  }

  protected refresh(): void {
    const { id, changeId } = this.data;
    // A form replaces only the picture. Weapon 3 with `changeId` 12 shows picture 12 but keeps
    // name 3; with `changeId` 0 both come from 3.
    this.gImgPic.source = UrlManager.getGodWeaponPic(changeId || id);
    this.gImgName.source = UrlManager.getGodWeaponName(id);
  }
}

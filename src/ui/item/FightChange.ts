import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '../base/BaseContainer';
import type { Label } from '../text/Label';

/** Shows how much power a hero would gain or lose with another piece of equipment. */
export class FightChange extends BaseContainer {
  gImgArrow: Image;
  gTxtChange: Label;

  constructor() {
    super('skins.fightChange');
    this.touchChildren = false;
  }

  set change(change: number) {
    this.visible = change !== 0;
    this.gImgArrow.source = change > 0 ? 'skin_icon_json.skin_icon_16_png' : 'skin_icon_json.skin_icon_15_png';
    this.gTxtChange.text = `${Math.abs(change)}`;
    this.gTxtChange.textColor = change > 0 ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
  }
}

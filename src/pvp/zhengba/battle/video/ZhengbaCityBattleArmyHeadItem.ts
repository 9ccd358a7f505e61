import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { ZhengbaUtil } from '../../data/ZhengbaUtil';

/** The name, flag and bar of troops over one side of a fight. */
export class ZhengbaCityBattleArmyHeadItem extends BaseContainer {
  gGroupView: Group;
  gImgPlate: Image;
  gImgBar: Image;
  gImgFlag: Image;
  gTxtName: Label;
  playerName = '';
  camp = 0;
  private percent = 0;
  private readonly filled = { x: 0, y: 0, width: 1, height: 1 };

  constructor() {
    super('skins.zhengbaCityBattleArmyHeadItem');
  }

  /** The remaining troops in percent. */
  get troops(): number {
    return this.percent;
  }

  set troops(value: number) {
    this.percent = value;
    this.filled.width = value / 100;
    this.gImgBar.crop = this.filled;
  }

  setInfo(name: string, camp: number, troops: number): void {
    this.playerName = name;
    this.camp = camp;
    this.troops = troops;
    this.gTxtName.text = name;
    this.gImgFlag.source = ZhengbaUtil.getFlagImg(camp);
  }

  /** Sets how far above its unit this is drawn. */
  resetAnchorY(value: number): void {
    this.gGroupView.pivot.y = value;
  }

  /**
   * Makes a copy that shows only the left or the right half. The pictures are cropped and the name is split, since a
   * mask would cost a drawing pass.
   */
  makeHalf(isLeft: boolean): ZhengbaCityBattleArmyHeadItem {
    const half = new ZhengbaCityBattleArmyHeadItem();
    const letters = [...this.playerName];
    const middle = Math.floor(letters.length / 2);
    half.setInfo((isLeft ? letters.slice(0, middle) : letters.slice(middle)).join(''), this.camp, 0);
    half.gTxtName.anchors = { horizontalCenter: ((isLeft ? -1 : 1) * half.gTxtName.textWidth) / 2 };
    half.gImgPlate.crop = { x: isLeft ? 0 : 0.5, y: 0, width: 0.5, height: 1 };
    half.gImgFlag.visible = isLeft;
    half.position.copyFrom(this.position);
    half.gGroupView.pivot.copyFrom(this.gGroupView.pivot);
    return half;
  }
}

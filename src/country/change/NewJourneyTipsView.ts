import { LayerManager } from '#core/app/LayerManager';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { CountryManager } from '../nation/CountryManager';

/** The place of the HUD's nation button, counted from the stage's lower right corner. */
const BUTTON = { right: 125, bottom: 55 };
const FLIGHT_TIME = 300;
/** The number of each camp's colour. Heroes' camps are numbered differently from nations. */
const COLOURS = [0, 1, 3, 2];

/** Welcomes the player to his new nation. After a tap, the nation's emblem flies to its button on the HUD. */
export class NewJourneyTipsView extends BaseContainer {
  gContent: Group;
  gImgIcon: Image;
  gTxtName: Label;

  constructor() {
    super('skins.newJourneyTipsView');
  }

  protected override configUI(): void {
    this.onTap(this, this.flyAway);
  }

  show(camp = 0): void {
    const { stageWidth: width, stageHeight: height } = GameUtil;
    Object.assign(this, { width, height });
    stopTweens(this.gContent);
    this.gContent.scale.set(1);
    this.gContent.position.set(width / 2, height / 2);
    this.gTxtName.text = CountryManager.getInstance().getCampName(camp);
    this.gTxtName.textColor = ColorUtil.getCampColor(COLOURS[camp] ?? 0) ?? ColorUtil.WHITE_NUM;
    this.gImgIcon.loadByURL(UrlManager.getCampIcon(camp));
    LayerManager.alertLayer.addChild(this);
  }

  private flyAway(): void {
    const there = { x: this.width - BUTTON.right, y: this.height - BUTTON.bottom, scaleX: 0.2, scaleY: 0.2 };
    tween(this.gContent, { replace: true })
      .to(there, FLIGHT_TIME)
      .call(() => this.removeFromParent());
  }
}

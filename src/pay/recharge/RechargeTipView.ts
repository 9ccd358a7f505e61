import { LayerManager } from '#core/app/LayerManager';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '#ui/button/SimpleButton';

/** Tells the player that he has too little gold, and leads to the recharge window. */
export class RechargeTipView extends StageView {
  gBeautyImg: Image;
  gBtnGo: SimpleButton;
  gBtnClose: SimpleButton;

  static getInstance(): RechargeTipView {
    return single(RechargeTipView);
  }

  constructor() {
    super('skins.rechargeTipView');
  }

  protected override configUI(): void {
    // Covers the screen, so that nothing else can be tapped until the player answers.
    this.touchArea = true;
    this.gBeautyImg.loadByURL(`${UrlManager.ROOT}image/recharge/recharge_tip_bg_1.png`);
    this.onTap(this.gBtnGo, this.go);
    this.onTap(this.gBtnClose, this.hide);
  }

  show(): void {
    LayerManager.alertLayer.addChild(this);
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EnterGameEventName.CLEAR_GAME, this.hide);
    this.listen(EventName.CLOSE_ALL_WINDOWS, this.hide);
  }

  private go(): void {
    this.appDispatcher(EventName.OPEN_RECHARGE_VIEW);
    this.hide();
  }

  private hide(): void {
    this.removeFromParent();
  }
}

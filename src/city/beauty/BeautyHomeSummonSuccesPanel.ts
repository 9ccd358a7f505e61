/*
 * Plays the meeting that follows a summon. `setData` holds back the window with the items, picks
 * what the beauty says and starts the movements; a tap anywhere then runs `leave`, which releases
 * the held window and removes the scene. The tweens work on shared display objects, so they are
 * stopped before a new run and when the scene goes inactive.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import type { Label } from '#ui/text/Label';
import { showPortrait } from '../prison/portrait';
import { BeautyHomeManager } from './BeautyHomeManager';
import { NAME_QUALITY } from './beautyLooks';

const TEXT_EXP = 30334;
const PAUSE = 200;
const APPROACH = 1300;

/** The scene in which the player meets the beauty whom he has summoned. */
export class BeautyHomeSummonSuccesPanel extends BaseContainer {
  gGarden: Group;
  gImgBg: Image;
  gFigure: Group;
  gImgHero: Image;
  gImgName: Image;
  gTalk: Group;
  gTxtTalk: Label;
  gTxtExp: Label;

  constructor() {
    super('skins.beautyHomeSummonSuccesPanel');
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getBeautyHomeBg());
    this.onTap(this, this.leave);
  }

  setData(heroId: number, beautyExp: number): void {
    // Read now and not in the callback, so the window gets the list that belongs to this summon
    // even if the manager has a new one by then.
    const { propList } = BeautyHomeManager.getInstance();
    this.holdNews(() => GetRewardTipsPanel.show(propList));
    const { gGarden, gFigure, gTalk, gTxtExp } = this;
    // The two ids are the ends of a range. [100, 103] gives 100 plus 0 to 3, [100] gives 100 each
    // time, and a missing or empty list gives 0, which means that she says nothing.
    const [first = 0, last = first] = BeautyHomeManager.getInstance().getBeautyConfigInfoVoByHeroId(heroId)?.talk ?? [];
    const line = first + Math.floor(Math.random() * (last - first + 1));
    showPortrait(this, HeroManager.getInstance().getHeroConfigData(heroId), NAME_QUALITY);
    this.gTxtTalk.text = line ? LanguageUtil.getLanguage(line) : '';
    gTxtExp.text = LanguageUtil.getLanguage(TEXT_EXP, beautyExp);

    // Has to come before the values are reset, or tweens of an earlier run would go on changing
    // them.
    this.stopMoving();
    gFigure.alpha = gTxtExp.alpha = gTxtExp.pivot.y = 0;
    for (const { scale } of [gGarden, gFigure]) {
      scale.set(1, 1);
      tween(scale).wait(PAUSE).to({ x: 1.02, y: 1.02 }, APPROACH);
    }
    tween(gFigure).wait(PAUSE).set({ alpha: 1 });
    // The text is visible from 200 to 1500, just as long as its pivot takes to move by 50.
    tween(gTxtExp).wait(PAUSE).set({ alpha: 1 }).wait(APPROACH).set({ alpha: 0 });
    tween(gTxtExp.pivot).wait(PAUSE).to({ y: 50 }, APPROACH);
    gTalk.scale.set(0, 0);
    if (line) tween(gTalk.scale).wait(100).to({ x: 1, y: 1 }, 200);
  }

  showPanel(): void {
    LayerManager.subPopLayer.addChild(this);
  }

  /**
   * A scene taller than the stage loses the same amount at both ends: a height of 1136 on a stage
   * of 960 gives -88.
   */
  override fitStage(): void {
    this.y = (GameUtil.stageHeight - this.height) / 2;
  }

  override deActive(): void {
    super.deActive();
    this.stopMoving();
  }

  /**
   * Tweens are stopped by their target, so each object that `setData` animates has to be listed,
   * `scale` and `pivot` apart from their owners.
   */
  private stopMoving(): void {
    const { gGarden, gFigure, gTalk, gTxtExp } = this;
    for (const moving of [gGarden.scale, gFigure, gFigure.scale, gTalk.scale, gTxtExp, gTxtExp.pivot])
      stopTweens(moving);
  }

  private leave(): void {
    this.tellNews();
    this.removeFromParent();
    this.dispatchEventWith(EngineEvent.CLOSE);
    // Open dialogs based on `BeautyPanel` listen for this and redraw or close.
    this.appDispatcher(EventName.UPDATE_BEAUTY_HOME_MADE_VIEW);
  }
}

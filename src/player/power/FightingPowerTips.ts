/*
 * Plays the animation for a rise in power, as a chain of steps. `showPanel` resets the parts and
 * lets the band drop in, `light` brings up the number and shrinks the band, and `star` ends with a
 * trail to the HUD. Each step starts the next from a callback. `gRun` tells callbacks which
 * showing they belong to, so a new rise can restart the chain at any time.
 */
import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import type { ImageFront } from '#ui/text/ImageFront';

const KIND_BUILDING = 1;
const EFFECT_LIGHT = 5022;
const EFFECT_STAR = 1513;
/** The place of the power on the HUD. */
const HUD_POWER = { x: 160, y: 113 };
const FLIGHT_TIME = 300;

/** Shows that the power of buildings or science has risen. Then it flies to the power on the HUD. */
export class FightingPowerTips extends BaseContainer {
  gBand: Group;
  gImgKind: Image;
  gIncrease: ImageFront;
  /** Counts how often this was shown, so that the end of an older animation doesn't remove a newer one. */
  private gRun: number;

  constructor() {
    super('skins.fightingPowerTips');
    this.gRun = 0;
    this.touchEnabled = this.touchChildren = false;
    for (const effect of [EFFECT_LIGHT, EFFECT_STAR]) Effect.preLoadEffect(effect);
  }

  showPanel(increase: number, kind: number): void {
    const { gBand, gIncrease } = this;
    const middle = this.height / 2;
    // Has to come before the values are reset, or tweens of the last showing would go on changing
    // them.
    this.halt();
    // Kind 1 is buildings, and any other value gets the picture for technology.
    this.gImgKind.source =
      kind === KIND_BUILDING
        ? 'fightPowerTips_json.mainUI_building_fighting_power_png'
        : 'fightPowerTips_json.mainUI_technology_fighting_power_png';
    gIncrease.setText(`+${increase}`, 'front_fightingPower', -9);
    gIncrease.alpha = 0;
    gIncrease.scale.set(0);
    // The last showing may have left the band shrunk to 0.
    gBand.scale.set(1);
    // Already on the screen: the band doesn't drop in again, and the new number starts at once.
    if (this.parent) {
      gBand.y = middle;
      this.light();
      return;
    }
    this.position.set((GameUtil.stageWidth - this.width) / 2, GameManager.getInstance().topOffsetY);
    LayerManager.topLayer.addChild(this);
    // Starts as far above the top edge as it ends below it: with a height of 100 it moves from -50
    // to 50.
    gBand.y = -middle;
    tween(gBand).to({ y: middle }, 200, ease.bounce.out).call(this.light, this);
  }

  /**
   * Also raises `gRun`, so a star effect that finishes after the removal has no more influence.
   */
  override deActive(): void {
    super.deActive();
    this.halt();
  }

  private halt(): void {
    const { gBand, gIncrease } = this;
    this.gRun++;
    // The scales are tweened as objects of their own, so stopping the band and the number alone
    // would leave them running.
    for (const target of [gBand, gBand.scale, gIncrease, gIncrease.scale]) stopTweens(target);
  }

  private light(): void {
    Effect.createEffect(EFFECT_LIGHT).showEffect(230, 35, this);
    tween(this.gIncrease).wait(300).to({ alpha: 1 }, 100);
    tween(this.gIncrease.scale).wait(300).to({ x: 0.9, y: 0.9 }, 100);
    // Times count from the start of this step: the number appears from 300 to 400, stays readable
    // until 1200, and at 1300 the band is gone and the star follows.
    tween(this.gBand.scale).wait(1200).to({ x: 0, y: 0 }, 100).call(this.star, this);
  }

  private star(): void {
    // Remembered now, because `gRun` may have moved on when the callbacks below run.
    const run = this.gRun;
    const end = () => {
      // A newer showing is running or the tip was removed, so this end must neither report
      // completion nor take the tip away.
      if (run !== this.gRun) return;
      GameDispatcher.send(EventName.FIGHTING_POWER_ANIMATION_COMPLETED);
      this.removeFromParent();
    };
    const fly = () => {
      // Outside the main city map there is no flight, but the end is still reported. For an
      // outdated showing `end` does nothing.
      if (run !== this.gRun || !SceneManager.getInstance().inMainCityMap()) end();
      else
        MoveMotionUtil.trailingMotion(
          { x: GameUtil.stageWidth / 2, y: this.height / 2 },
          HUD_POWER,
          LayerManager.mainUILayer,
          end,
          this,
          FLIGHT_TIME,
        );
    };
    Effect.createEffect(EFFECT_STAR).showEffect(216, 45, this, -1, fly);
  }
}

/*
 * Adds up rises of power into one tip on the top layer, which fades in, stays and fades out. The
 * static methods share a single Shown record that keeps the tip and the flag for holding it back.
 * delaySetData fills the tip and puts it on the layer, and play then runs the fades, the last step
 * of which takes the tip off again.
 */
import { LoadingView } from '#boot/loading/LoadingView';
import { LayerManager } from '#core/app/LayerManager';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { stopTweens, tween } from '#engine/time/tween';
import { drawWhenWhole } from '#engine/ui/pictures';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { ImageFront } from '#ui/text/ImageFront';

const KIND_GOD_WEAPON = 2;
const STAY_TIME = 1100;
const FADE_TIME = 200;

class Shown {
  tip?: PromotionTips;
  isHeldBack = false;
}

/** Shows that the power of heroes or god weapons has risen. Several rises shortly after one another are added up. */
export class PromotionTips extends BaseContainer {
  gImgKind: Image;
  gValue: ImageFront;
  gIncrease: ImageFront;
  private gSum: number;
  private gKind: number;

  constructor() {
    super('skins.promotionTips');
    this.touchEnabled = this.touchChildren = false;
  }

  /** `delay` is in milliseconds. */
  static delaySetData(value: number, increase: number, delay = 0, kind = 1): void {
    if (LoadingView.isShow) return;
    const shown = single(Shown);
    shown.tip ??= new PromotionTips();
    shown.tip.setData(value, increase, delay, kind);
  }

  /** Hides the tips while another animation has its title in the same place. */
  static holdBack(isHeldBack: boolean): void {
    const shown = single(Shown);
    shown.isHeldBack = isHeldBack;
    // On release the sequence runs from its start, without the delay that setData was given.
    if (shown.tip?.parent) shown.tip.play();
  }

  static hide(): void {
    single(Shown).tip?.removeFromParent();
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this);
  }

  private setData(value: number, increase: number, delay: number, kind: number): void {
    // The old sum counts only while the tip is displayed and the kind is the same: 30 on top of a
    // visible +20 gives +50, but +30 once that tip is gone or for the other kind.
    this.gSum = increase + (this.parent && kind === this.gKind ? this.gSum : 0);
    this.gKind = kind;
    this.gImgKind.source =
      kind === KIND_GOD_WEAPON ? 'fightPowerTips_json.rise_weapon_png' : 'fightPowerTips_json.rise_hero_png';
    this.gValue.setText(value, 'front_fightingPower', -9);
    this.gIncrease.setText(`+${this.gSum}`, 'front_fightTreat', -8);
    // A tip that is already displayed keeps its alpha, so a further rise does not make it blink.
    if (!this.parent) this.alpha = 0;
    this.position.set((GameUtil.stageWidth - this.width) / 2, GameManager.getInstance().topOffsetY + 60);
    LayerManager.topLayer.addChild(this);
    // The old sequence has to end here, or its last step could remove the tip before the callback
    // below starts the new one.
    stopTweens(this);
    drawWhenWhole(this, () => this.play(delay));
  }

  private play(delay = 0): void {
    stopTweens(this);
    if (single(Shown).isHeldBack) {
      this.alpha = 0;
      return;
    }
    tween<PromotionTips>(this)
      .wait(delay)
      .to({ alpha: 1 }, FADE_TIME)
      .wait(STAY_TIME)
      .to({ alpha: 0 }, FADE_TIME)
      .call(() => this.removeFromParent());
  }
}

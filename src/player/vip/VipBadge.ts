/*
 * Draws a level's icon and number over a looping light. `show` sets the level and switches the
 * light, while `active` and `deActive` start and stop the floating. Since `deActive` turns the
 * light off and `active` leaves it so, call `show` after each activation.
 */
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { ImageFront } from '#ui/text/ImageFront';

const EFFECT_LIGHT = 5024;
/** Levels above this one use its picture. */
const LAST_ICON = 15;
const BOB = 5;
const BOB_TIME = 650;

/** The emblem of a VIP level. It floats up and down in front of a light. */
export class VipBadge extends BaseContainer {
  gEmblem: Group;
  gIcon: Image;
  gNumber: ImageFront;
  private gLight: LoopingEffect;

  constructor() {
    super('skins.vipBadge');
  }

  protected override configUI(): void {
    this.gLight = new LoopingEffect(EFFECT_LIGHT, (effect) => effect.showEffect(60, 60, this, 0));
  }

  /** Null hides the emblem. */
  show(level: number | null): void {
    this.visible = level !== null;
    this.gLight.shown = this.visible;
    if (level === null) return;
    // Level 17 uses picture 15, but the number still reads 17.
    this.gIcon.source = `skin_vip_json.skin_vip_icon${Math.min(level, LAST_ICON)}_png`;
    this.gNumber.setText(level, 'vip_yellow', -6);
  }

  override active(): void {
    super.active();
    // A stopped tween can leave the emblem off centre, and the loop must start where it ends.
    this.gEmblem.y = 0;
    // The middle leg covers twice the distance, hence the doubled time.
    tween(this.gEmblem, { loop: true })
      .to({ y: BOB }, BOB_TIME)
      .to({ y: -BOB }, 2 * BOB_TIME)
      .to({ y: 0 }, BOB_TIME);
  }

  override deActive(): void {
    super.deActive();
    stopTweens(this.gEmblem);
    this.gLight.shown = false;
  }
}

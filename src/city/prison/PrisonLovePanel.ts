/*
 * Shows the hero who has been won by love, with an effect that plays while the window is open, and
 * closes on a tap. open takes the hero's id and fills the portrait before the window appears;
 * active creates the effect and deActive ends it.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import { Effect } from '#ui/effect/Effect';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { showPortrait } from './portrait';

const PETALS = 9416;

export class PrisonLovePanel extends PopPanel {
  gImgBg: Image;
  gImgScene: Image;
  gImgFrame: Image;
  gImgHeading: Image;
  gImgHero: Image;
  gImgName: Image;
  private petals: Effect | null = null;

  constructor() {
    super('prisonLoveView', Frame.BARE);
    this.setSize(640, 1136);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getCommonImageUrl('successbg1'));
    this.gImgScene.loadByURL(UrlManager.getPrisonLoveBg());
    this.gImgFrame.loadByURL(UrlManager.getPrisonLoveFrame());
    this.gImgHeading.loadByURL(UrlManager.getPrisonLoveTitle());
    this.onTap(this, this.close);
  }

  override open(heroId = 0): void {
    // If there is no config for the id, showPortrait hides both the picture and the name.
    showPortrait(this, HeroManager.getInstance().getHeroConfigData(heroId));
    super.open();
  }

  override active(): void {
    super.active();
    this.petals = Effect.createEffect(PETALS);
    this.petals.showEffect(100, 180, this);
  }

  override deActive(): void {
    super.deActive();
    this.petals?.reset();
    // Forgotten after the reset, so that the next opening starts with an effect of its own.
    this.petals = null;
  }
}

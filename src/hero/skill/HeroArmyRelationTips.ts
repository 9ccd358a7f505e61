import type { Image } from '#core/picture/Image';
import { tween } from '#engine/time/tween';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { StageTouchWatch } from './StageTouchWatch';

const FADE_TIME = 300;

/** Shows which arm type beats which. */
export class HeroArmyRelationTips extends PopPanel {
  gTipsBg: Image;
  private readonly gWatch = new StageTouchWatch(this, () => this.fadeOut());

  constructor() {
    super('skins.heroArmyRelationTips', Frame.BARE);
  }

  static getInstance(): HeroArmyRelationTips {
    return PopPanelManager.getInstance().creatPanel('hero.HeroArmyRelationTips') ?? new HeroArmyRelationTips();
  }

  set isClickStageClose(value: boolean) {
    this.gWatch.watching = value && this.stage !== null;
  }

  /** Always opens in the middle of the screen, so the arguments of other tips are ignored. */
  show(..._place: unknown[]): void {
    this.open();
  }

  /** Tips that are still fading out become visible again from their present transparency. */
  override open(): void {
    if (!this.isPop) this.alpha = 0;
    super.open();
    tween(this, { replace: true }).to({ alpha: 1 }, FADE_TIME);
    this.isClickStageClose = true;
  }

  override deActive(): void {
    super.deActive();
    this.isClickStageClose = false;
  }

  private fadeOut(): void {
    this.isClickStageClose = false;
    tween(this, { replace: true }).to({ alpha: 0 }, FADE_TIME).call(this.close, this);
  }
}

import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';

const READING_TIME = 2000;
const FADE_TIME = 1000;

/** The bubble in which a hero says one of his lines. */
export class HeroSayItemView extends BaseContainer {
  gTxtSay: Label;

  constructor() {
    super('skins.heroSayItemSkin');
    this.alpha = 0;
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /** Shows one of these texts. Without any, the bubble stays hidden. */
  showView(lines: readonly number[] | null): void {
    this.fallSilent();
    if (!lines?.length) return;
    HeroManager.getInstance().isShow = false;
    this.gTxtSay.textId = lines[Math.floor(Math.random() * lines.length)];
    this.alpha = 1;
    tween(this).wait(READING_TIME).to({ alpha: 0 }, FADE_TIME).call(this.fallSilent, this);
  }

  override deActive(): void {
    super.deActive();
    this.fallSilent();
  }

  private fallSilent(): void {
    stopTweens(this);
    this.alpha = 0;
    this.gTxtSay.text = '';
    HeroManager.getInstance().isShow = true;
  }
}

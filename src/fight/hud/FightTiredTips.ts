/*
 * Shows the text for one degree of tiredness in a panel that fades in, and closes it when the
 * watch on stage touches reports one. The watch runs only while the panel is meant to stay. Both
 * fades go through fadeTo, so at most one is running.
 */
import type { Image } from '#core/picture/Image';
import { single } from '#engine/base/single';
import { stopTweens, tween } from '#engine/time/tween';
import { StageTouchWatch } from '#hero/skill/StageTouchWatch';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { FightManager } from '../data/FightManager';

const FADE = 300;

/** Explains how tiredness weakens a side. */
export class FightTiredTips extends PopPanel {
  gTipsBg: Image;
  gTxtDes: Label;
  private readonly watch = new StageTouchWatch(this, () => this.fadeOut());

  constructor() {
    super('skins.fightTiredTips', { ...Frame.BARE, bgIsAtTheTop: true });
  }

  static getInstance(): FightTiredTips {
    return single(FightTiredTips);
  }

  set isClickStageClose(value: boolean) {
    this.watch.watching = value;
  }

  show(tiredId: number): void {
    const tiredness = FightManager.getInstance().getFightTiredConfig(tiredId);
    // An unknown id opens nothing.
    if (!tiredness) return;
    this.gTxtDes.htmlText = tiredness.desc;
    this.open();
    this.isClickStageClose = true;
    this.alpha = 0;
    this.fadeTo(1);
  }

  hide(): void {
    this.close();
  }

  override deActive(): void {
    super.deActive();
    // However the panel was closed, the watch must not outlive it.
    this.isClickStageClose = false;
  }

  private fadeOut(): void {
    // The watch ends first, so that another touch during the fade doesn't start it anew.
    this.isClickStageClose = false;
    this.fadeTo(0).call(this.close, this);
  }

  private fadeTo(alpha: number) {
    // This also drops the close that waits at the end of a fade-out, so a panel shown again in
    // that time stays open.
    stopTweens(this);
    return tween<PopPanel>(this).to({ alpha }, FADE);
  }
}

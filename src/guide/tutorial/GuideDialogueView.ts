/*
 * Hands the lines of a step to `DialogView` in one go, each with its speaker, and moves the
 * tutorial on after the last one. If the view is removed earlier, `finish` doesn't run and the
 * step remains.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Container } from '#engine/display/Container';
import { DialogView } from '#pve/story/DialogView';
import { heroSpeaker, playerSpeaker } from '#pve/story/speakers';
import { GuideManager } from './GuideManager';
import { Voice } from './GuideRow';
import { GuideView } from './GuideView';
import { partnerId } from './partner';

/**
 * A missing voice counts as `Voice.PARTNER`, and 0 stands for the hero of `partnerId()`.
 */
const speakerOf = (voice: number = Voice.PARTNER) =>
  voice === Voice.LORD ? playerSpeaker() : heroSpeaker(voice || partnerId());

/** Shows the lines of a step in the same box as the campaign's dialogues. */
export class GuideDialogueView extends GuideView {
  static readonly REMOVE_GUIDE_DIALOGUE = 'REMOVE_GUIDE_DIALOGUE';

  show(lines: readonly number[], voices: readonly number[], layer: Container, onEnd?: () => void): void {
    layer.addChild(this);
    lines.forEach((textId, at) => {
      // Of three lines, only the one at index 2 gets the callback.
      const afterLine = at === lines.length - 1 ? () => this.finish(onEnd) : undefined;
      DialogView.tell(this, speakerOf(voices[at]), LanguageUtil.getLanguage(textId), afterLine);
    });
  }

  override deActive(): void {
    super.deActive();
    if (this.numChildren) DialogView.dismiss();
  }

  /** The event comes first, because the next step may show another dialogue. */
  private finish(onEnd?: () => void): void {
    this.removeFromParent();
    this.dispatchEventWith(GuideDialogueView.REMOVE_GUIDE_DIALOGUE);
    GuideManager.getInstance().recordNextGuideStep();
    // Runs last, when the tutorial has already left this step.
    onEnd?.();
  }
}

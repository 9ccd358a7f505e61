/*
 * Shows two answers, stores the number of the tapped one in `GuideManager`, and moves the tutorial
 * on. `show` sets both texts before it adds the view to the layer it is given; a tap then leads to
 * `choose`, which removes the view, tells the listeners and records the step.
 */
import { ReportStatisticsUtil } from '#boot/report/ReportStatisticsUtil';
import { ReportStep } from '#boot/report/ReportStep';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Container } from '#engine/display/Container';
import type { Group } from '#engine/layout/Group';
import type { Label } from '#ui/text/Label';
import { GuideManager } from './GuideManager';
import { GuideView } from './GuideView';

/** A view with two answers. The next dialogue depends on the player's choice. */
export class GuideOptionView extends GuideView {
  static readonly REMOVE_GUIDE_OPTION_VIEW = 'REMOVE_GUIDE_OPTION_VIEW';

  gGroupOption1: Group;
  gGroupOption2: Group;
  gTxtOption1: Label;
  gTxtOption2: Label;

  constructor() {
    super('skins.guideOptionView');
    this.onTap(this.gGroupOption1, () => this.choose(1));
    this.onTap(this.gGroupOption2, () => this.choose(2));
  }

  show([first, second]: readonly number[], layer: Container): void {
    this.gTxtOption1.htmlText = LanguageUtil.getLanguage(first);
    this.gTxtOption2.htmlText = LanguageUtil.getLanguage(second);
    layer.addChild(this);
  }

  private choose(option: number): void {
    // After the first answer the view is off the stage, so a second tap can't overwrite the answer
    // or record another step.
    if (!this.stage) return;
    const guide = GuideManager.getInstance();
    // The answer is stored before the event and the record, so that whoever reacts to them already
    // finds it.
    guide.option = option;
    if (guide.checkIsInGuide('PRELUDE', 3)) ReportStatisticsUtil.reportStep(ReportStep.FIGHT_SELECT_ONE);
    if (guide.checkIsInGuide('PRELUDE', 9)) ReportStatisticsUtil.reportStep(ReportStep.FIGHT_SELECT_TWO);
    this.removeFromParent();
    this.dispatchEventWith(GuideOptionView.REMOVE_GUIDE_OPTION_VIEW);
    guide.recordNextGuideStep();
  }
}

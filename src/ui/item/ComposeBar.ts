/*
 * Builds a progress bar from a background and a bar picture, with a centred count over both. The
 * parts are created once in the constructor, and each call of `show` replaces everything that
 * depends on the counts, so one bar can serve many items.
 */
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { Label } from '../text/Label';
import { UIManager } from '../widget/UIManager';
import type { UIProgressBar } from '../widget/UIProgressBar';

const WIDTH = 81;
const HEIGHT = 22;

/** A progress bar that shows how many fragments the player has, and how many make one piece. */
export class ComposeBar extends Container {
  private readonly gProgressCountBg = new Image('skin_progressbar_json.bg_9_png');
  private readonly gProgressCountImg = new Image();
  private readonly bar: UIProgressBar;
  private readonly gTxtProgress: Label;

  constructor() {
    super();
    this.gProgressCountBg.width = WIDTH;
    this.gProgressCountBg.height = HEIGHT;
    this.bar = this.addChild(UIManager.createProgressBar(this.gProgressCountImg, this.gProgressCountBg));
    this.bar.touchEnabled = false;
    // Added after the bar, so that the text is drawn on top of it.
    this.gTxtProgress = this.addChild(new Label());
    this.gTxtProgress.size = 18;
    this.gTxtProgress.stroke = 1;
    this.gTxtProgress.width = WIDTH;
    this.gTxtProgress.height = HEIGHT;
    this.gTxtProgress.textAlign = 'center';
    this.gTxtProgress.verticalAlign = 'middle';
  }

  show(have: number, need: number): void {
    // The picture changes as soon as the fragments are enough: 29 of 30 uses bar_24, while 30 of
    // 30 uses bar_25.
    this.gProgressCountImg.source = `skin_progressbar_json.bar_${have >= need ? 25 : 24}_png`;
    this.bar.setValue(have, need);
    // The count isn't capped, so 45 fragments of 30 read "45/30".
    this.gTxtProgress.text = `${have}/${need}`;
  }
}

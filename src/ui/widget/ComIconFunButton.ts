import { Image } from '#core/picture/Image';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { SimpleButton } from '../button/SimpleButton';
import { Label } from '../text/Label';
import { UIManager } from './UIManager';
import type { UIProgressBar } from './UIProgressBar';

/** An icon on a map or at the edge of the screen that opens something. It can have a text and a progress bar below. */
export class ComIconFunButton extends SimpleButton {
  private tips: Label;
  private bar: UIProgressBar | null;
  private callback: (() => void) | null;

  protected override configUI(): void {
    super.configUI();
    this.bar = null;
    this.callback = null;
    this.tips = this.addChildInBtn(new Label());
    this.tips.size = 18;
    this.tips.stroke = 2;
    this.tips.anchors = { horizontalCenter: 0, bottom: 4 };
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.callback?.());
  }

  /** Sets the icon and the text below it. `_flag` isn't used. */
  setStyle(icon: string, _flag?: boolean, tips = ''): void {
    this.source = icon;
    this.tips.htmlText = tips;
  }

  /** Sets the callback for taps. */
  setBackFun(callback: ((...args: never[]) => void) | null, owner?: unknown, args: readonly unknown[] = []): void {
    this.callback = callback && (() => callback.apply(owner, args as never[]));
  }

  isShowBar(shown: boolean): void {
    if (shown) this.bar ??= this.makeBar();
    if (this.bar) this.bar.visible = shown;
  }

  /** Sets the value of the bar. */
  setBarValue(current: number, total: number): void {
    this.bar?.setValue(current, total);
  }

  private makeBar(): UIProgressBar {
    const background = new Image('skin_progressbar_json.bg_9_png');
    const bar = UIManager.createProgressBar(new Image('skin_progressbar_json.bar_25_png'), background, 2, 0, 2, 2, 18);
    bar.anchors = { horizontalCenter: 0, bottom: -24 };
    return this.addChildInBtn(bar);
  }
}

/*
 * Gives tips the tools to write lines, rules and buttons at given places. `begin` opens the tip
 * and wipes it, then the subclass writes its content, and `deActive` wipes it again. Labels are
 * tracked in `gLines` and rules in `gRules`, while buttons aren't tracked and outlast `clearView`.
 */
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Container } from '#engine/display/Container';
import type { SimpleButton } from '../button/SimpleButton';
import { Label } from '../text/Label';
import { UIManager } from '../widget/UIManager';
import { BaseTips } from '../window/BaseTips';

const INK = 0xede2d1;

/** The base of tips whose lines are written one below the other each time they are opened. */
export class LinedTips extends BaseTips {
  private gLines: Label[];
  private gRules: Container;

  protected override configUI(): void {
    this.gLines = [];
    // The rules have a container of their own, so `clearView` can destroy all its children without
    // touching labels or buttons.
    this.gRules = this.addChild(new Container());
  }

  override deActive(): void {
    super.deActive();
    this.clearView();
  }

  clearView(): void {
    for (const label of this.gLines.splice(0)) {
      label.removeFromParent();
      label.dispose();
    }
    // The loop runs over a copy, since destroying a rule may take it out of `children`.
    for (const rule of [...this.gRules.children]) rule.destroy();
  }

  /** Opens the tip without any content. */
  protected begin(): void {
    this.open();
    this.clearView();
    this.gBgImg.alpha = 1;
  }

  protected write(markup: string, x: number, y: number, size = 22, color = INK): Label {
    const label = this.addChild(Label.getLabel());
    label.size = size;
    label.textColor = color;
    label.position.set(x, y);
    label.htmlText = markup;
    this.gLines.push(label);
    return label;
  }

  protected writeCentred(markup: string, y: number, size: number, color = INK): void {
    const label = this.write(markup, 0, y, size, color);
    // The text must be written before its width can be measured. In a tip 465 wide, a text of 200
    // starts at 133.
    label.x = Math.round((this.gWidth - label.textWidth) / 2);
  }

  protected rule(y: number, source = 'skin_line_json.skin_line_9_png'): void {
    const line = this.gRules.addChild(new Image(source));
    line.width = this.gWidth - 40;
    line.position.set(20, y);
  }

  protected addButton(skin: number, textId: number, act: () => void): SimpleButton {
    const button = this.addChild(UIManager.createButton(skin));
    button.label = LanguageUtil.getLanguage(textId);
    this.onTap(button, act);
    return button;
  }
}

import { SimpleButton } from '#ui/button/SimpleButton';

/**
 * A button with a picture and a name on its lower part. The name has an outline, so that it can be read over any scene.
 */
export class HudButton extends SimpleButton {
  protected override configUI(): void {
    super.configUI();
    this.labelSize = 20;
    this.labelColor = 0xfbeab8;
    this.txtLabel.stroke = 2;
    this.txtLabel.strokeColor = 0x1a0d06;
    this.txtLabel.wordWrap = false;
    this.txtLabel.anchors = { horizontalCenter: 0, bottom: 2 };
  }
}

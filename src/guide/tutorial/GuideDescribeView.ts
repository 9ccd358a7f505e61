import type { Image } from '#core/picture/Image';
import { FrameTimer } from '#core/time/FrameTimer';
import { GameUtil } from '#core/util/GameUtil';
import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Graphics } from '#engine/display/Graphics';
import type { Label } from '#ui/text/Label';
import { GuideManager } from './GuideManager';
import type { DesGuideStepVo } from './GuideRow';
import { GuideView } from './GuideView';

const SHADE = { color: 0x000000, alpha: 0.6 };
/** By how much the frame covers the dark area around the highlighted part. */
const INSET = 5;
const ARROW = { width: 22, height: 19 };
const PADDING = { x: 30, y: 15 };

/** Darkens the screen, and highlights the parts of a window one after the other, each with a text. */
export class GuideDescribeView extends GuideView {
  static readonly REMOVE_GUIDE_DESCRIBE = 'REMOVE_GUIDE_DESCRIBE';

  gImgBorder: Image;
  gImgLabelBg: Image;
  gImgArrow: Image;
  gTxtDes: Label;
  private readonly shade = this.addChildAt(new Graphics(), 0);
  private steps: DesGuideStepVo[] = [];
  private step: DesGuideStepVo | null = null;

  constructor() {
    super('skins.guideDescribeView');
    this.onTap(this, this.showNext);
  }

  show(groupId: number, parent: Container, parts: readonly DisplayObject[]): void {
    this.steps = GuideManager.getInstance().getDesGuideStepVo(groupId, parts);
    parent.addChild(this);
    this.showNext();
  }

  override active(): void {
    super.active();
    // If a window has just opened, its parts only get their places in the next frame.
    FrameTimer.add(1, 0, this, this.follow);
  }

  override deActive(): void {
    super.deActive();
    FrameTimer.remove(this);
  }

  override fitStage(): void {
    super.fitStage();
    // If the stage has another size, the dark area has to be drawn again, even if the part hasn't moved.
    if (this.step) this.light(this.gImgBorder);
  }

  private showNext(): void {
    this.step = this.steps.shift() ?? null;
    if (this.step) {
      const { des } = this.step;
      this.gImgLabelBg.visible = this.gImgArrow.visible = des !== '';
      this.gTxtDes.width = Number.NaN;
      this.gTxtDes.htmlText = des;
      this.gTxtDes.width = Math.min(this.gTxtDes.width, GameUtil.stageWidth - 2 * PADDING.x);
      this.follow();
    } else {
      this.removeFromParent();
      this.dispatchEventWith(GuideDescribeView.REMOVE_GUIDE_DESCRIBE);
      GuideManager.getInstance().recordNextGuideStep();
    }
  }

  private follow(): void {
    const part = this.step?.part;
    if (!part) return;
    const { x, y } = part.toGlobal({ x: -INSET, y: -INSET });
    const [width, height] = [part.width + 2 * INSET, part.height + 2 * INSET];
    const { gImgBorder: lit } = this;
    const isLit = lit.x === x && lit.y === y && lit.width === width && lit.height === height;
    if (!isLit) this.light({ x, y, width, height });
  }

  private light({ x, y, width, height }: Pick<Image, 'x' | 'y' | 'width' | 'height'>): void {
    const { stageWidth, stageHeight } = GameUtil;
    const { gImgBorder, gImgLabelBg: plate, gImgArrow, gTxtDes } = this;
    const [left, top, right, bottom] = [x + INSET, y + INSET, x + width - INSET, y + height - INSET];
    // Four rectangles around the part are faster to draw than a mask.
    this.shade
      .clear()
      .rect(0, 0, stageWidth, top)
      .rect(0, bottom, stageWidth, stageHeight - bottom)
      .rect(0, top, left, bottom - top)
      .rect(right, top, stageWidth - right, bottom - top)
      .fill(SHADE);
    Object.assign(gImgBorder, { x, y, width, height });
    gImgArrow.position.set(x + (width - ARROW.width) / 2, y - ARROW.height);
    plate.width = gTxtDes.width + 2 * PADDING.x;
    plate.height = gTxtDes.height + 2 * PADDING.y + 1;
    plate.x = Math.max(0, Math.min(x + (width - plate.width) / 2, stageWidth - plate.width));
    plate.y = gImgArrow.y - 28 - gTxtDes.height;
    gTxtDes.position.set(plate.x + PADDING.x, plate.y + PADDING.y);
  }
}

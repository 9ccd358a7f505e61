import type { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import type { Container } from '#engine/display/Container';
import { Graphics } from '#engine/display/Graphics';
import type { Label } from '#ui/text/Label';
import { GuideManager } from './GuideManager';
import type { DesGuideStepVo } from './GuideRow';
import { GuideView } from './GuideView';

const SHADE = { color: 0x000000, alpha: 0.6 };
/** The frame lies on the edge of the shade. */
const INSET = 5;
const ARROW = { width: 22, height: 19 };
const PADDING = { x: 30, y: 15 };

/** Darkens the screen, and lights one part of a window after the other with a caption. Those hang from the top bar. */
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

  show(groupId: number, parent: Container): void {
    this.steps = GuideManager.getInstance().getDesGuideStepVo(groupId);
    parent.addChild(this);
    this.showNext();
  }

  override fitStage(): void {
    super.fitStage();
    if (this.step) this.light(this.step);
  }

  private showNext(): void {
    this.step = this.steps.shift() ?? null;
    if (this.step) this.light(this.step);
    else {
      this.removeFromParent();
      this.dispatchEventWith(GuideDescribeView.REMOVE_GUIDE_DESCRIBE);
      GuideManager.getInstance().recordNextGuideStep();
    }
  }

  private light({ cusX, cusY: y, cusWidth: width, cusHeight: height, des }: DesGuideStepVo): void {
    const { stageWidth, stageHeight } = GameUtil;
    const { gImgBorder, gImgLabelBg: plate, gImgArrow, gTxtDes } = this;
    const x = cusX + GameUtil.centreXOffset;
    const [left, top, right, bottom] = [x + INSET, y + INSET, x + width - INSET, y + height - INSET];
    // Four bars around the hole need neither a mask nor a pass of their own.
    this.shade
      .clear()
      .rect(0, 0, stageWidth, top)
      .rect(0, bottom, stageWidth, stageHeight - bottom)
      .rect(0, top, left, bottom - top)
      .rect(right, top, stageWidth - right, bottom - top)
      .fill(SHADE);
    Object.assign(gImgBorder, { x, y, width, height });

    plate.visible = gImgArrow.visible = des !== '';
    gTxtDes.htmlText = des;
    gImgArrow.position.set(x + (width - ARROW.width) / 2, y - ARROW.height);
    plate.width = gTxtDes.width + 2 * PADDING.x;
    plate.height = gTxtDes.height + 2 * PADDING.y + 1;
    plate.x = Math.max(0, Math.min(x + (width - plate.width) / 2, stageWidth - plate.width));
    plate.y = gImgArrow.y - 28 - gTxtDes.height;
    gTxtDes.position.set(plate.x + PADDING.x, plate.y + PADDING.y);
  }
}

/*
 * Draws one task of a form, with its progress, its reward and a control that fits its status. An
 * open task leads to the place where it can be done, and a finished one lets the player take the
 * reward. The take button sends a request through the controller and leaves the status to the
 * answer, after which the window redraws the list.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodWeaponChangeTaskStatus } from './constants';
import type { GodWeaponChangeActiveTaskVo } from './GodWeaponChangeVo';
import { GodWeaponController } from './GodWeaponController';

/** The type of tasks that are done or not, and have no count. */
const UNCOUNTED = 2;
const DIM = '#9d8b71';
const { INCOMPLETE, CANRECEIVE, HASGOT } = GodWeaponChangeTaskStatus;

export class GodWeaponChangeTaskItem extends BaseItemRenderer<GodWeaponChangeActiveTaskVo> {
  gTxtDesc: Label;
  gCell: PropGrid;
  gBtnGo: SimpleButton;
  gBtnTake: SimpleButton;
  gImgTaken: Image;

  constructor() {
    super('skins.godWeaponChangeTaskItem');
    this.gBtnTake.marked = true;
    this.onTap(this.gBtnTake, this.take);
    this.onTap(this.gBtnGo, this.go);
  }

  protected override drawRow(task: GodWeaponChangeActiveTaskVo): void {
    const { status } = task;
    // An uncounted task reads 0/1 while incomplete and 1/1 afterwards. The others show their own
    // numbers, such as 3/5.
    const [count, target] = task.type === UNCOUNTED ? [Number(status !== INCOMPLETE), 1] : [task.num, task.value];
    this.gTxtDesc.htmlText = [
      HtmlUtil.color(task.des, '#d6cead'),
      HtmlUtil.color(' (', DIM),
      HtmlUtil.color(count, count < target ? DIM : ColorUtil.GREEN_STR),
      HtmlUtil.color(`/${target})`, DIM),
    ].join('');
    // Each of the three statuses shows one of these parts and hides the other two.
    this.gBtnGo.visible = status === INCOMPLETE;
    this.gBtnTake.visible = status === CANRECEIVE;
    this.gImgTaken.visible = status === HASGOT;
    this.gCell.setData(task.awardId, task.awardNum);
  }

  /**
   * The task is kept in a constant because the row may show another one when the answer arrives.
   * The reward flies to the bag only if the row is still on the stage with the same task;
   * otherwise the motion would start from the wrong cell.
   */
  private take(): void {
    const task = this.data;
    GodWeaponController.getInstance()
      .onSendWeaponChangeTaskGetCMDHandler(task.changeId, task.type)
      .done(() => this.stage && this.data === task && MoveMotionUtil.moveToBag(this.gCell));
  }

  private go(): void {
    // Both values are read before the windows close, this row's own among them. The text '12'
    // becomes the parameter list [12], and an empty one gives no parameters.
    const { funId, clientStr } = this.data;
    PopPanelManager.closeAll();
    HandlerUtil.doHandler(Number(funId), clientStr ? [Number(clientStr)] : []);
  }
}

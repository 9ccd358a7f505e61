/*
 * Hall page that shows the official group's number and copies a number to the clipboard. The label
 * is filled from OffcialGroupManager when the page becomes active and again at each of its
 * updates, so a number that arrives while the page is open appears at once.
 */
import { BaseHallTabView } from '#activity/hall/BaseHallTabView';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { SysParamManager } from '#core/config/SysParamManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { OffcialGroupManager } from './OffcialGroupManager';

const TEXT_COPIED = 61009;
const TEXT_NUMBER = 66072;
const PARAM_GROUP = 547;

const group = () => OffcialGroupManager.getInstance();

export class OfficalGroupPanel extends BaseHallTabView {
  gTxtNumber: Label;
  gBtnCopy: SimpleButton;

  constructor() {
    super('officalGroupView', true);
  }

  protected override get rules(): string {
    return '';
  }

  protected override configUI(): void {
    this.onTap(this.gBtnCopy, this.copy);
  }

  /**
   * The direct call to showNumber is needed because the number has usually come before the page
   * opens, and its event is not repeated.
   */
  override active(): void {
    super.active();
    this.listen(group(), OffcialGroupManager.UPDATA_QQ_NUM, this.showNumber);
    this.showNumber();
  }

  private showNumber(): void {
    this.gTxtNumber.text = LanguageUtil.getLanguage(TEXT_NUMBER, group().qqNum);
  }

  private copy(): void {
    // A number set in the system parameters comes first; if that is missing, 0 or empty, the one
    // from the server is used.
    const number = SysParamManager.getInstance().getSysParameter<number>(PARAM_GROUP) || group().qqNum;
    Message.say(TEXT_COPIED);
    WebInterfaceUtil.copyToClipboard(`${number}`);
  }
}

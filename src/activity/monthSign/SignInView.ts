/*
 * Shows the signed days as a list and a bar, with boxes placed along the bar by the days they
 * need. `active` subscribes to `SignInManager.UPDATE` and draws at once from the state already
 * held; later messages go through the same `updateView`. Tapping a box sends its place, and the
 * controller opens the window for it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { LumScroller } from '#ui/list/LumScroller';
import { ProgressBox } from '#ui/reward/ProgressBox';
import { BaseHallTabView } from '../hall/BaseHallTabView';
import { SignInState } from './messages';
import { SignInItem } from './SignInItem';
import { SignInManager } from './SignInManager';

const TEXT_SIGNED = 7608030;
/**
 * Also used as the scroll offset in `active`, so that the list starts one line early.
 */
const PER_LINE = 5;
const BAR = { x: 36, width: 530, boxY: 282 };

const month = () => SignInManager.getInstance();

/** The page with the days of the month, and above them the boxes for a number of signed days. */
export class SignInView extends BaseHallTabView {
  gImgBar: Image;
  private gList: LumScroller;
  private gBoxes: ProgressBox[];

  constructor() {
    super('skins.SignInView', true);
  }

  protected override configUI(): void {
    this.gBoxes = [];
    this.gList = this.addChild(new LumScroller(SignInItem, 608, 478, 4, 4));
    this.gList.setOrientation('rows', PER_LINE);
    this.gList.x = 17;
    this.gList.anchors = { top: 420, bottom: 4 };
  }

  override active(): void {
    super.active();
    this.listen(month(), SignInManager.UPDATE, this.updateView);
    this.updateView();
    // With 12 signed days the list scrolls to index 7, one line before index 12. Up to 5 signed
    // days it stays at the top.
    this.gList.scrollToIndex(Math.max(0, month().signedDays - PER_LINE));
  }

  private updateView(): void {
    const { dailyAwardState, addAwardState, signedDays } = month();
    // The highest goal is the full length of the bar. The 1 avoids a division by zero while there
    // are no boxes.
    const most = Math.max(1, ...addAwardState.map(({ actDays }) => actDays));
    this.setTipContent(LanguageUtil.getLanguage(TEXT_SIGNED, signedDays));
    this.gList.updateData(dailyAwardState);
    this.gImgBar.visible = signedDays > 0;
    // With a highest goal of 20, 10 signed days give 530 * 0.5 = 265. More days than the goal
    // don't lengthen the bar beyond 530.
    this.gImgBar.width = BAR.width * Math.min(1, signedDays / most);
    // `splice` cuts the surplus boxes off the array and returns them, so they leave the display
    // and the array together.
    for (const spare of this.gBoxes.splice(addAwardState.length)) spare.removeFromParent();
    addAwardState.forEach(({ actDays, state }, i) => {
      // Boxes are reused by place. The place bound to the tap in `addBox` therefore stays right
      // when the goals change.
      this.gBoxes[i] ??= this.addBox(i + 1);
      const box = this.gBoxes[i];
      // Centres the box on its goal: for 10 of 20 days the middle is at 36 + 265 = 301.
      box.position.set(BAR.x + (BAR.width * actDays) / most - box.width / 2, BAR.boxY);
      box.show(actDays, signedDays, state === SignInState.HAVEGET);
    });
  }

  private addBox(number: number): ProgressBox {
    const box = this.addChild(new ProgressBox());
    this.onTap(box, () => this.appDispatcher(EventName.OPEN_SIGN_IN_GET_REWARD_VIEW, number));
    return box;
  }
}

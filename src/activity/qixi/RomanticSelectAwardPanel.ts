/*
 * Lets the player fill two pools of awards and sends both choices together. Each opening offers
 * the pools anew by the rule of the current cycle, so an unconfirmed choice is lost. `confirm`
 * sends nothing until both pools are full, and the window closes after a successful answer.
 */
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { AwardPool } from './AwardPool';
import { M_AA_DOUBLE_7_SELECT } from './messages';
import { RomanticQiXiManager } from './RomanticQiXiManager';

const TITLE = 7731401;
const TEXT_GRAND = 7731402;
const TEXT_FINE = 7731403;
const TEXT_NOT_ALL = 7731404;
const WIDTH = 588;
const TOP = 104;
const GAP = 6;
/** If the pools are higher, the player scrolls to the rest. */
const MOST_HEIGHT = 800;
const FOOT = 96;

const qixi = () => RomanticQiXiManager.getInstance();

/** Where the player chooses awards for the board. */
export class RomanticSelectAwardPanel extends PopPanel {
  gTxtHint: Label;
  gScroller: Scroller;
  gPools: Group;
  gBtnOk: SimpleButton;
  readonly gDan: AwardPool;
  readonly gDuo: AwardPool;

  constructor() {
    super('skins.romanticSelectAwardPanel', Frame.DIALOG);
    this.gDan = this.gPools.addChild(new AwardPool(TEXT_GRAND));
    this.gDuo = this.gPools.addChild(new AwardPool(TEXT_FINE));
    for (const pool of [this.gDan, this.gDuo]) pool.x = (WIDTH - pool.width) / 2;
    // Only a first size without the pools; their height is known after `offer`, so `active` sets
    // the final one.
    this.setSize(WIDTH, TOP + FOOT);
    this.setSubImgTitle(TITLE);
    this.onTap(this.gBtnOk, this.confirm);
  }

  override active(): void {
    super.active();
    const { danNum = 0, duoNum = 0 } = qixi().selectRule ?? {};
    this.gDan.offer(qixi().getDanSelectList(), danNum);
    this.gDuo.offer(qixi().getDuoSelectList(), duoNum);
    // `offer` sets a pool's height, so the second pool can be placed only after the first is
    // filled.
    this.gDuo.y = this.gDan.height + GAP;
    // Pools of 650 in all give a window of 104 + 650 + 96 = 850. Pools of 950 are cut to 800 and
    // scroll, so the window stays at 1000.
    this.gScroller.height = Math.min(MOST_HEIGHT, this.gDuo.y + this.gDuo.height);
    this.gScroller.scrollV = 0;
    this.setSize(WIDTH, TOP + this.gScroller.height + FOOT);
  }

  private confirm(): void {
    const { gDan, gDuo } = this;
    if (!gDan.isFull || !gDuo.isFull) {
      Message.say(TEXT_NOT_ALL);
      return;
    }
    // A `succ` of 0 means success and completes the attempt; a positive value counts as a refusal.
    this.closeAfter(
      attempt(EventName.ROMANTIC_SELF_SELECT_AWARD, { danList: gDan.chosen, duoList: gDuo.chosen })
        .until(M_AA_DOUBLE_7_SELECT, ({ succ }) => !succ)
        .unless(M_AA_DOUBLE_7_SELECT, ({ succ }) => succ > 0),
    );
  }
}

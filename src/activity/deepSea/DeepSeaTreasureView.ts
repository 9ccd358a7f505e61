/*
 * Shows the draw page and carries a draw from the tap to its request. The manager holds the state,
 * and UPDATE_DEEP_SEA_VIEW makes the page copy it into the widgets again. A tap on a draw button
 * must pass the checks, then sets the manager's `isRunning`, and either spins the pool first or
 * sends the request at once. The answer goes to the manager, which clears `isRunning` and sends
 * the event that slows the pool again.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_STILL_DRAWING } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import { currentDecision, runAs } from '#core/wire/decisions';
import type { Group } from '#engine/layout/Group';
import { stopTweens, tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import type { SummonButton } from '#hero/party/SummonButton';
import { BagManager } from '#items/bag/BagManager';
import { iconUrlOf } from '#items/prop/propOf';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import type { CheckBox } from '#ui/widget/CheckBox';
import { TapGuard } from '#ui/widget/TapGuard';
import { goToTimedStore } from '../drawShared/goToTimedStore';
import { DrawKind } from '../drawShared/messages';
import { RollingList } from '../drawShared/RollingList';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { ItemRendererGrid, ReGridItem } from './cells';
import { DeepSeaTreasureManager } from './DeepSeaTreasureManager';
import { DrawPool, M_AA_DEEP_SEA_LOTTERY } from './messages';
import { TEXT_TOO_FEW_LEFT } from './texts';

const TEXT_DRAWN = 996456;
const TEXT_ADVANCED_LEFT = 996457;
const TEXT_NEXT = 996458;
const TEXT_SKIP = 994233;
const TEXT_ODDS = 7730402;
const TEXT_ADVANCED_ODDS = 7730403;

const TEN = 10;
const TAP_PAUSE = 500;
const SPIN_TIME = 1000;
const SPEED = { drifting: 1, spinning: 20 };

/**
 * Detached from its class, so this works only as long as `getLanguage` doesn't rely on `this`.
 */
const text = LanguageUtil.getLanguage;
const sea = () => DeepSeaTreasureManager.getInstance();

/** The deep sea's page: treasures pass by in a shell until one is drawn. */
export class DeepSeaTreasureView extends OperateActivityBaseView {
  /**
   * The constructor uses these parts right after `super` gets the skin's name, so they must be
   * filled by then. An initializer here would run after `super` and replace the part.
   */
  gGroupAward: Group;
  gPoolHolder: Group;
  gImgShell: Image;
  gImgAdvanceShell: Image;
  gImgAdvanceTitle: Image;
  /** Shows the awards of the advanced pool before that pool opens. */
  gGroup: Group;
  gLabTitle: Label;
  gProgress: ProgressBar;
  gTxtProgress: Label;
  gTxtAllNum: Label;
  gTxtCurrentLeft: Label;
  gImgCostItem: Image;
  gTxtHeld: Label;
  gCheckBox: CheckBox;
  gBtnShop: SimpleButton;
  gBtnLimitShop: SimpleButton;
  gBtnOneKey: SummonButton;
  gBtnTenKey: SummonButton;
  private readonly gStrip: RollingList;
  private readonly gPool: RollingList;
  private readonly gTaps: TapGuard;
  /** True while the pool spins before the draw is requested. */
  private gIsSpinning: boolean;

  constructor() {
    super('skins.deepSeaTreasureView');
    this.gTaps = new TapGuard(TAP_PAUSE);
    this.gIsSpinning = false;
    // The pitch of 76 equals the width of a small cell, so the cells touch and about seven and a
    // half fit into 576.
    this.gStrip = this.gGroupAward.addChild(
      new RollingList(ItemRendererGrid, { width: 576, height: 98, pitch: 76, sideways: true }),
    );
    this.gPool = this.gPoolHolder.addChild(new RollingList(ReGridItem, { width: 117, height: 152, pitch: 104 }));
    this.gCheckBox.label = text(TEXT_SKIP);
    this.onTap(this.gImgShell, this.showNormalOdds);
    // `updateView` shows the group while the normal pool is on and the shell while the advanced
    // one is, so both lead to the same odds.
    for (const part of [this.gGroup, this.gImgAdvanceShell]) this.onTap(part, this.showAdvancedOdds);
    this.onTap(this.gImgCostItem, () =>
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: sea().costTid, count: 1 }),
    );
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_DEEP_SEA_SHOP_PANEL, this.gPageVo));
    this.onTap(this.gBtnLimitShop, goToTimedStore);
    this.onTap(this.gBtnOneKey, () => this.draw(DrawKind.ONE));
    this.onTap(this.gBtnTenKey, () => this.draw(DrawKind.TEN));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_DEEP_SEA_VIEW, this.updateView);
    // A change in the bag affects only the held count, so the rest of the page isn't redrawn for
    // it.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.showHeld);
  }

  /**
   * Leaving the page during the spin cancels the draw. Nothing has been paid, as the request is sent only afterwards.
   */
  override deActive(): void {
    super.deActive();
    // Once the request is out, the draw can't be called off: `isRunning` then stays set until the
    // answer or a failure.
    if (!this.gIsSpinning) return;
    stopTweens(this.gPool);
    this.gIsSpinning = false;
    sea().isRunning = false;
  }

  protected override updateView(): void {
    const { infoVo, costTid, costNum, currentCycleVo, isRunning } = sea();
    // Updates can also come in the middle of a draw, and they must not slow the spinning pool.
    if (!isRunning) this.gPool.speed = SPEED.drifting;
    this.gImgCostItem.loadByURL(iconUrlOf(costTid));
    this.gBtnOneKey.showCost({ tid: costTid, count: costNum });
    this.gBtnTenKey.showCost({ tid: costTid, count: TEN * costNum });
    this.showHeld();
    // The costs come with the configuration and can be shown before the player's progress is
    // known.
    if (!infoVo) return;
    const { lotteryType, freeLotteryNum, cycleLotteryNum, cycleMaxNum, allLottery } = infoVo;
    const { superNum = 0 } = currentCycleVo ?? {};
    const isNormal = lotteryType === DrawPool.NORMAL;
    for (const part of [this.gImgShell, this.gGroup]) part.visible = isNormal;
    for (const part of [this.gImgAdvanceShell, this.gImgAdvanceTitle, this.gTxtCurrentLeft]) part.visible = !isNormal;
    this.gTxtAllNum.text = text(TEXT_DRAWN, allLottery);
    this.gTxtCurrentLeft.text = text(TEXT_ADVANCED_LEFT, `${cycleLotteryNum}/${superNum}`);
    this.gLabTitle.text = text(TEXT_NEXT, superNum);
    // A maximum of at least 1 keeps the bar's range from being empty when `cycleMaxNum` is 0.
    this.gProgress.maximum = Math.max(1, cycleMaxNum);
    this.gProgress.value = cycleLotteryNum;
    this.gTxtProgress.text = `${cycleLotteryNum}/${cycleMaxNum}`;
    this.gBtnOneKey.isFree = freeLotteryNum > 0;
    this.gStrip.roll(sea().awardList);
    this.gPool.roll(isNormal ? sea().getNormalAwardList() : sea().getSuperAwardList());
  }

  private showHeld(): void {
    this.gTxtHeld.text = `${BagManager.getInstance().getPropCountByTid(sea().costTid)}`;
  }

  private showNormalOdds(): void {
    this.appDispatcher(EventName.OPEN_PROPGRID_PRE_PANEL, { title: text(TEXT_ODDS), list: sea().getNormalAwardList() });
  }

  private showAdvancedOdds(): void {
    const list = sea().getSuperAwardList();
    this.appDispatcher(EventName.OPEN_PROPGRID_PRE_PANEL, { title: text(TEXT_ADVANCED_ODDS), list });
  }

  /**
   * Checks come in a fixed order: a draw under way, the price, then the draws left. Only a single
   * draw can be free. With a `costNum` of 2, ten draws need 20 items; at 21 of 30 draws, 9 are
   * left and a ten is turned down.
   */
  private draw(type: number): void {
    const { infoVo, isRunning, costTid, costNum } = sea();
    if (!infoVo) return;
    const isTen = type === DrawKind.TEN;
    const isFree = !isTen && infoVo.freeLotteryNum > 0;
    if (isRunning || !this.gTaps.isOpen) Message.say(TEXT_STILL_DRAWING);
    else if (!isFree && !canPay([{ tid: costTid, count: isTen ? TEN * costNum : costNum }])) return;
    else if (isTen && infoVo.cycleMaxNum - infoVo.cycleLotteryNum < TEN) Message.say(TEXT_TOO_FEW_LEFT);
    else {
      // `isRunning` may end quickly when the spin is skipped, so the tap guard is a second
      // condition for the next draw.
      this.gTaps.pass();
      sea().isRunning = true;
      if (this.gCheckBox.selected) this.request(type);
      else this.spin(type);
    }
  }

  private spin(type: number): void {
    // Taken while the tap is being handled, because the callback runs only after the spin; `runAs`
    // then sends the request under the same decision.
    const decision = currentDecision();
    this.gIsSpinning = true;
    this.gPool.speed = SPEED.spinning;
    tween(this.gPool)
      .wait(SPIN_TIME)
      .call(() => {
        // Cleared before the request goes out, so that leaving the page from here on no longer
        // cancels the draw.
        this.gIsSpinning = false;
        runAs(decision, () => this.request(type));
      });
  }

  /** `isRunning` prevents a second draw. Both the answer and a failure end it. */
  private request(type: number): void {
    attempt(EventName.REQUEST_DEEP_SEA_LOTTERY, { type })
      .until(M_AA_DEEP_SEA_LOTTERY)
      .failed(() => {
        sea().isRunning = false;
        // No message from the server updates the view in this case, so the speed is set back here.
        this.gPool.speed = SPEED.drifting;
      });
  }
}

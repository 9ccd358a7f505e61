/*
 * Shows a barracks queue and takes the player's orders for it. The view assigns campQueueVo on
 * every change, and the setter picks which of the groups shows: order, form, lock or the spare
 * text. In the form, choose is the one place that sets the size and derives bar, duration and
 * costs from it. Taps send requests, and the row changes only when the server's answer brings the
 * queue back through the setter.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_TIME_LEFT } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { cityLevel } from '#maincity/level/cityLevel';
import { AlertII } from '#ui/alert/AlertII';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { CampController } from './CampController';
import { CampManager } from './CampManager';
import { CampQueueStatus } from './CampQueueStatus';
import type { CampQueueVo } from './CampQueueVo';
import { orderSeconds } from './prices';
import { RecruitConsumeItem } from './RecruitConsumeItem';
import { TEXT_NO_ROOM } from './texts';

const { LOCK, UNLOCK, RECRUITING } = CampQueueStatus;
const { getLanguage: text } = LanguageUtil;
const TEXT_RUNNING = 1000015;
const TEXT_WAITING = 32078;
const TEXT_CANCELLED = 32080;
const TEXT_LIMIT = 57009;
const TEXT_NEEDS_LEVEL = 57019;
const TEXT_SIZE = 57020;
const TEXT_DURATION = 57021;
const TEXT_LEVEL_TOO_LOW = 57023;
const TEXT_NONE_CHOSEN = 57024;
const TEXT_ASK_GOLD = 57027;
const TEXT_ASK_PRICE = 7300002;
/** The buttons change an order's size by a tenth of its maximum. */
const STEPS = 10;

/** The actions of the buttons, by their names in the skin. */
const TAPS: Readonly<Record<string, (row: CampHeroItem) => void>> = {
  gBtnMinus: (row) => row.step(-1),
  gBtnPlus: (row) => row.step(1),
  gBtnRecruit: (row) => row.onGuideRecuit(),
  gBtnUnlock: (row) => row.onGuideUnLock(),
  gBtnCancel: (row) => row.cancel(),
  gBtnSpeed: (row) => row.speedUp(),
};

/** A queue of a barracks. Depending on its state, the row shows the current order, a form for a new one, or a lock. */
export class CampHeroItem extends BaseContainer {
  gImgState: Image;
  gGroupOrder: Group;
  gTxtOrder: Label;
  gBarOrder: ProgressBar;
  gTxtDone: Label;
  gTxtLeft: Label;
  gBtnSpeed: SimpleButton;
  gBtnCancel: SimpleButton;
  gGroupForm: Group;
  gTxtSize: Label;
  gBarSize: ProgressBar;
  gBtnMinus: SimpleButton;
  gBtnPlus: SimpleButton;
  gGroupCosts: Group;
  gTxtDuration: Label;
  gBtnRecruit: SimpleButton;
  gTxtSpare: Label;
  gGroupLock: Group;
  gTxtLimit: Label;
  gTxtLevel: Label;
  gBtnUnlock: SimpleButton;
  private queue: CampQueueVo;
  /** The queue for which the player has chosen `size`. Updates of other queues must not reset his choice. */
  private formOf: CampQueueVo | null = null;
  /**
   * Kept between 0 and the queue's maximum by choose.
   */
  private size = 0;
  /**
   * The rows of the form's price, in the order in which CampManager lists the costs. They are
   * created once and then refilled.
   */
  private readonly costs: RecruitConsumeItem[] = [];

  constructor(private readonly buildId: number) {
    super('skins.CampHeroItem');
  }

  /** A row only creates the buttons of its current state. When the state changes, other buttons are added. */
  protected override partAdded(name: string, part: DisplayObject): void {
    // Parts without an entry in TAPS, such as labels, get no tap action.
    const tap = TAPS[name];
    if (tap) this.onTap(part, () => tap(this));
  }

  get campQueueVo(): CampQueueVo {
    return this.queue;
  }

  /** Also called when another queue of the barracks has changed. */
  set campQueueVo(queue: CampQueueVo) {
    const { status, hasOrder, isFreeTime } = queue;
    const offersOrder = status === UNLOCK && !isFreeTime;
    // Any state without an order counts as locked unless it is UNLOCK. This includes a queue that
    // could be unlocked but hasn't been yet.
    const isLocked = !hasOrder && status !== UNLOCK;
    this.queue = queue;
    // The old visibility tells whether a countdown may be running, so it must be read before the
    // groups are switched below.
    if (this.gGroupOrder.visible) stopCountDown(this.gTxtLeft);
    this.gImgState.source = `camp_json.camp_state_${isLocked ? LOCK : status}_png`;
    this.gGroupOrder.visible = hasOrder;
    this.gGroupForm.visible = offersOrder;
    this.gTxtSpare.visible = isFreeTime;
    this.gGroupLock.visible = isLocked;
    // The form keeps the player's size if it already belonged to this queue, and otherwise starts
    // with the size that fits.
    if (hasOrder) this.showOrder();
    else if (isLocked) this.showLock();
    else if (offersOrder) this.choose(this.formOf === queue ? this.size : this.sizeThatFits);
    // Set after the comparison above. It becomes null when the form disappears, so that the next
    // form starts with a fresh size.
    this.formOf = offersOrder ? queue : null;
  }

  override active(): void {
    super.active();
    this.listen(EventName.CAMP_QUEUE_LIMIT_CHANGE, () => {
      // Choosing the same size again cuts it down to the new limit and refreshes the form. Without
      // a form there is nothing to do.
      if (this.formOf) this.choose(this.size);
    });
  }

  override deActive(): void {
    super.deActive();
    // Nothing in active starts the countdown again. That happens when a queue is assigned.
    if (this.gGroupOrder.visible) stopCountDown(this.gTxtLeft);
  }

  /**
   * True as well while no costs have been shown yet, since the list is then empty.
   */
  checkConsumeEnough(): boolean {
    return this.costs.every((cost) => cost.isOwned);
  }

  /**
   * The first check that fails ends the attempt: no soldiers chosen, then no room for them, then a
   * cost that isn't met. The room is worked out at the tap, as it may have shrunk since the size
   * was chosen.
   */
  onGuideRecuit(): void {
    const { buildId, queue, size: count } = this;
    if (count <= 0) Message.say(TEXT_NONE_CHOSEN);
    else if (count > this.room) Message.say(TEXT_NO_ROOM);
    else if (this.costs.every((cost) => cost.meet)) {
      this.request(() => this.appDispatcher(EventName.SEND_CAMPQUEUE_ACTION, { buildId, queueId: queue.id, count }));
    }
  }

  onGuideUnLock(): void {
    const { buildId } = this;
    const { id: queueId, needMainCityLv, expandConsume, isExpandCostGold } = this.queue;
    // A city exactly at the needed level may unlock.
    if (cityLevel() < needMainCityLv) {
      Message.say(TEXT_LEVEL_TOO_LOW, needMainCityLv);
      return;
    }
    const price = expandConsume.map(({ type, value }) => ({ tid: MoneyUtil.changeTypeToId(type), count: value }));
    const inWords = price.map(({ tid, count }) => count + MoneyUtil.getMoneyNameById(tid)).join('、');
    // Payment is checked after the question, because the player's stock may change while it is
    // open.
    const unlock = () => {
      if (canPay(price)) this.request(() => this.appDispatcher(EventName.SEND_CAMPQUEUE_UNLOCK, { queueId, buildId }));
    };
    // A free queue is unlocked without a question. This also guarantees that `price[0]` exists for
    // the gold question, which names only that first amount.
    if (!price.length) unlock();
    else AlertII.ask(isExpandCostGold ? text(TEXT_ASK_GOLD, price[0].count) : text(TEXT_ASK_PRICE, inWords), unlock);
  }

  private get room(): number {
    const camps = CampManager.getInstance();
    return camps.getRecruitSoilder(camps.getCampInfoVoByBuildId(this.buildId));
  }

  /**
   * The largest number of whole tenths of the maximum that the room allows. With a maximum of 250
   * and room for 130, 1300 / 250 gives 5 tenths, so 125. Room for 20 gives 0. Room beyond the
   * maximum gives too much, which choose cuts down. A maximum of 0 returns 0 at once and avoids
   * the division.
   */
  private get sizeThatFits(): number {
    const limit = this.queue.max_soilder;
    return limit && Math.floor((limit * Math.floor((this.room * STEPS) / limit)) / STEPS);
  }

  private request(send: () => void): void {
    // Updates of other barracks don't end the attempt.
    attempt(send).until(EventName.CAMP_DATA_UPDATE, ({ data }) => data === this.buildId);
  }

  speedUp(): void {
    this.appDispatcher(EventName.OPEN_CAMPADDSPEED_VIEW_NEW, { queueVo: this.queue, buildId: this.buildId });
  }

  /**
   * An update of this barracks counts as success only if the queue has lost its order. The queue
   * object is updated in place, so the reference taken here sees that. If the order has begun
   * instead, the player isn't told that it was cancelled.
   */
  cancel(): void {
    const { buildId, queue } = this;
    // The order may begin before the server hears of the cancellation, which it then refuses.
    attempt(() => CampController.getInstance().sendRecruitCanel(buildId, queue.id))
      .until(EventName.CAMP_DATA_UPDATE, ({ data }) => data === buildId && !queue.hasOrder)
      .done(() => Message.say(TEXT_CANCELLED));
  }

  step(direction: number): void {
    // Rounded up, so that small maximums still move: a maximum of 25 gives steps of 3, and one of
    // 5 gives steps of 1. Going past either end is left to choose.
    this.choose(this.size + direction * Math.ceil(this.queue.max_soilder / STEPS));
  }

  private choose(wanted: number): void {
    const camps = CampManager.getInstance();
    // For an unknown barracks, price and time count as 0.
    const { recruitCost = 0, recruitTime = 0 } = camps.getCampInfoVoByBuildId(this.buildId) ?? {};
    const limit = this.queue.max_soilder;
    // With a maximum of 25, a step from 24 to 27 ends at 25, and one from 2 to -1 ends at 0.
    const size = Math.max(0, Math.min(wanted, limit));
    this.size = size;
    this.gTxtSize.text = text(TEXT_SIZE) + size;
    this.gBarSize.maximum = limit;
    this.gBarSize.value = size;
    this.gTxtDuration.text = text(TEXT_DURATION) + TimeUtil.getTimeStrBySeconds(orderSeconds(recruitTime, size));
    camps.getRecrtuitConsumeArr(size, recruitCost).forEach(({ type, count }, at) => {
      this.costs[at] ??= this.gGroupCosts.addChild(new RecruitConsumeItem());
      this.costs[at].setMoneyTypeAndCount(type, count);
    });
  }

  private showOrder(): void {
    const { status, startTime, endTime, recruitCount } = this.queue;
    const isRunning = status === RECRUITING;
    this.gTxtOrder.text = text(isRunning ? TEXT_RUNNING : TEXT_WAITING);
    this.gBtnSpeed.visible = this.gTxtLeft.visible = isRunning;
    this.gBtnCancel.visible = !isRunning;
    // A waiting order shows 0 done and starts no countdown.
    if (!isRunning) {
      this.showDone(0);
      return;
    }
    const total = endTime - startTime;
    // The number done follows from the time passed. With 600 seconds in total, 150 left and 200
    // soldiers, it is 450 / 600 of 200, so 150. More time left than the total counts as 0 done. At
    // 0 left the full number shows, whatever the rounding, and `total || 1` prevents a division by
    // zero.
    countDown(this.gTxtLeft, endTime, (left) => {
      this.showDone(left ? Math.floor((Math.max(0, total - left) / (total || 1)) * recruitCount) : recruitCount);
      return text(TEXT_TIME_LEFT, TimeUtil.getTimeStrBySeconds(left));
    });
  }

  private showDone(done: number): void {
    const { recruitCount } = this.queue;
    this.gBarOrder.maximum = recruitCount;
    this.gBarOrder.value = done;
    this.gTxtDone.text = `${done}/${recruitCount}`;
  }

  private showLock(): void {
    const { status, max_soilder, needMainCityLv } = this.queue;
    // The needed level is red in state LOCK and green in the other states that show the lock.
    const color = status === LOCK ? ColorUtil.RED_STR : ColorUtil.GREEN_STR;
    this.gTxtLimit.text = text(TEXT_LIMIT, max_soilder);
    this.gTxtLevel.htmlText = HtmlUtil.color(text(TEXT_NEEDS_LEVEL, needMainCityLv), color);
  }
}

/*
 * Draws one expedition as a row and handles the actions on it: sending out, speeding up, receiving
 * and locking. The status of the record decides which group of controls is visible, and
 * `showState` can be repeated at any time to bring the row in line with it. Rows can be given
 * other data while a question is open, so the questions hold on to the expedition they were asked
 * about. A speed-up is shown before the server confirms it and taken back if it fails.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { NoAlertType } from '#core/const/NoAlertType';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_CANCEL, TEXT_OK } from '#core/text/words';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { tween } from '#engine/time/tween';
import type { ProgressBar } from '#engine/ui/ProgressBar';
import { AlertII } from '#ui/alert/AlertII';
import { AlertType } from '#ui/alert/AlertType';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { ExpeditionStatus } from './ExpeditionConst';
import { ExpeditionManager } from './ExpeditionManager';
import type { ExpeditionVo } from './ExpeditionVo';
import { canAffordDispatch, dispatchCostText, showDispatchItem } from './errands';
import { M_EXPEDITION_UPDATE } from './messages';

const TEXT_SPED_UP = 59098;
const TEXT_LOCK = 994094;
const TEXT_UNLOCK = 994095;
const TEXT_SPEED_UP = 7618002;
const TEXT_TAKES = 7618003;
const RECEIVE_EFFECT = 4115;
export const REFRESH_EFFECT_TIME = 600;

const { getLanguage } = LanguageUtil;
const canPayGold = (count: number) => canPay([{ tid: MoneyId.GOLD_COIN, count }]);

export class ExpeditionItem extends BaseItemRenderer<ExpeditionVo> {
  gImgTitleBg: Image;
  gTxtName: Label;
  gGroupStar: Group;
  gTxtDuration: Label;
  gBtnLock: SimpleButton;
  gAwards: PropRow;
  gGroupDispatch: Group;
  gImgCost: Image;
  gTxtCost: Label;
  gBtnDispatch: SimpleButton;
  gGroupSpeedUp: Group;
  gBar: ProgressBar;
  gTxtTime: Label;
  gBtnSpeedUp: SimpleButton;
  gBtnReceive: SimpleButton;
  gImgReceived: Image;
  gImgFlash: Image;
  /** The expedition that the player was asked to speed up. The row may show another one when he answers. */
  private gAsked: ExpeditionVo | null = null;
  private readonly gGleam = new LoopingEffect(RECEIVE_EFFECT, (effect) => {
    effect.showEffect(64, 27, this.gBtnReceive);
    effect.scale.set(0.7);
  });

  constructor() {
    super('skins.expeditionItem');
  }

  /**
   * Each handler reads `this.data` when it is tapped, so the handlers needn't be set again when
   * the row gets another expedition.
   */
  protected override configUI(): void {
    this.onTap(this.gBtnDispatch, this.dispatch);
    this.onTap(this.gBtnSpeedUp, this.askSpeedUp);
    this.onTap(
      this.gBtnReceive,
      () => this.data.isTouchedSpeed || ExpeditionManager.getInstance().receive([this.data]),
    );
    this.onTap(this.gBtnLock, this.askLock);
    this.onTap(this.gImgCost, () => showDispatchItem(this.data));
  }

  protected override drawRow(vo: ExpeditionVo): void {
    const { config, color } = vo;
    this.gBtnLock.source = vo.isLock ? 'expedition_json.expedition_lock_png' : 'expedition_json.expedition_unlock_png';
    this.gTxtName.text = config?.name ?? '';
    this.gImgTitleBg.source = `expedition_json.expedition_title_bg_${color}_png`;
    this.gGroupStar.children.forEach((star, at) => {
      // Places count from 0, so a color of 2 shows three stars.
      star.visible = at <= color;
    });
    this.gTxtDuration.text = getLanguage(TEXT_TAKES, TimeUtil.getTimeStrBySeconds4(vo.expeditionTime));
    this.gAwards.swap(config?.propNumVoArray ?? []);
    this.showState();
  }

  /**
   * Repeats the state on entering the stage, since a row drawn before that has left its gleam off.
   */
  override active(): void {
    super.active();
    if (this.data) this.showState();
  }

  override deActive(): void {
    super.deActive();
    this.gGleam.shown = false;
  }

  showRefreshEffect(): void {
    // Set to full first, so that a flash started during an earlier fade is again seen from the
    // beginning.
    this.gImgFlash.alpha = 1;
    tween(this.gImgFlash, { replace: true }).to({ alpha: 0 }, REFRESH_EFFECT_TIME);
  }

  /**
   * Checks status and cost before opening the window, which checks the cost once more when the
   * party is sent.
   */
  dispatch(): void {
    const { data } = this;
    if (data.isNotDispatch && canAffordDispatch(data))
      this.appDispatcher(EventName.OPEN_EXPEDITION_DISPATCH_PANEL, data);
  }

  private showState(): void {
    const vo = this.data;
    this.gGroupDispatch.visible = vo.isNotDispatch;
    this.gGroupSpeedUp.visible = vo.isDispatching;
    this.gBtnReceive.visible = vo.isCanReceive;
    this.gImgReceived.visible = vo.isReceived;
    // The effect runs only on the stage. `deActive` switches it off again when the row leaves.
    this.gGleam.shown = vo.isCanReceive && !!this.stage;
    this.gTxtCost.htmlText = dispatchCostText(vo);
    // The expedition in question may end by itself while the alert is open, and then there is
    // nothing left to speed up. The field is reset because the alert is shared: if it stayed set,
    // later redraws would close alerts that belong to other questions.
    if (this.gAsked && !this.gAsked.isDispatching) {
      this.gAsked = null;
      AlertII.getInstance().close();
    }
    // The label may still be counting for an earlier expedition or status, so the old countdown is
    // stopped before the early return.
    stopCountDown(this.gTxtTime);
    if (!vo.isDispatching) return;
    this.gBar.maximum = vo.expeditionTotalTime;
    countDown(this.gTxtTime, vo.endTime, (left) => {
      // The bar shows elapsed time: with a total of 3600 and 900 left it stands at 2700.
      this.gBar.value = vo.expeditionTotalTime - left;
      return TimeUtil.getTimeStrBySeconds(left);
    });
  }

  /**
   * Locking costs gold and unlocking doesn't, so only the first question shows a price and checks
   * the gold, and does so when the player agrees. The id and the wanted state are fixed when the
   * question is asked, so the answer concerns that expedition even if the row has changed.
   */
  private askLock(): void {
    const { id, isLock, lockCost } = this.data;
    const toggle = () => attempt(EventName.REQUEST_EXPEDITION_LOCK, { id, isLock: !isLock }).until(M_EXPEDITION_UPDATE);
    if (isLock) AlertII.ask(getLanguage(TEXT_UNLOCK), toggle, null, NoAlertType.EXPEDITION_UNLOCK);
    else
      AlertII.ask(
        getLanguage(TEXT_LOCK, lockCost),
        () => canPayGold(lockCost) && toggle(),
        null,
        NoAlertType.EXPEDITION_LOCK,
        lockCost,
      );
  }

  private askSpeedUp(): void {
    const vo = this.data;
    const question = getLanguage(TEXT_SPEED_UP, vo.speedUpCost);
    const labels = [getLanguage(TEXT_CANCEL), getLanguage(TEXT_OK)];
    this.gAsked = vo;
    const choose = (answer: AlertType) => {
      this.gAsked = null;
      // Status and gold are checked again at the answer, because both may have changed while the
      // question was open.
      if (answer === AlertType.YES && vo.isDispatching && canPayGold(vo.speedUpCost)) speedUp(vo);
    };
    const { EXPEDITION_SPEED_UP } = NoAlertType;
    AlertII.show(question, EXPEDITION_SPEED_UP, labels, [AlertType.NO, AlertType.YES], choose, null, vo.speedUpCost);
  }
}

/**
 * Shows the expedition as finished at once and then asks the server. `isTouchedSpeed` marks this
 * assumed state: it blocks the receive button, and it tells the manager to claim the rewards when
 * the confirmation arrives.
 */
function speedUp(vo: ExpeditionVo): void {
  const showAs = (status: number) => {
    vo.status = status;
    // Follows from the status just set, so going back to `DISPATCH` also removes the mark.
    vo.isTouchedSpeed = vo.isCanReceive;
    GameDispatcher.send(EventName.UPDATE_EXPEDITION_DATA);
  };
  showAs(ExpeditionStatus.CAN_RECEIVE);
  // An update may concern another expedition, so the attempt waits for one after which the mark is
  // gone. On failure the row returns to its running state.
  attempt(EventName.REQUEST_EXPEDITION_SPEED_UP, vo.id)
    .until(M_EXPEDITION_UPDATE, () => !vo.isTouchedSpeed)
    .done(() => Message.say(TEXT_SPED_UP))
    .failed(() => showAs(ExpeditionStatus.DISPATCH));
}

import { LayerManager } from '#core/app/LayerManager';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { single } from '#engine/base/single';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '../button/SimpleButton';
import type { Label } from '../text/Label';

const TEXT_DESCRIPTION = 46008;
const TEXT_FIRST = 46009;
const TEXT_SECOND = 46010;
/** The system parameters with the targets of the two buttons. */
const FIRST_JUMP = 382;
const SECOND_JUMP = 383;

type Action = (() => void) | null;

/**
 * Tells the player that something is missing, and has two buttons that lead to ways to get it. By default this is about
 * reputation, but callers can set other texts.
 */
export class ReputationNotEnoughTipsView extends StageView {
  gBeautyImg: Image;
  gGroup: Group;
  gDesText: Label;
  gBtnGo: SimpleButton;
  gBtnGo2: SimpleButton;
  gBtnClose: SimpleButton;
  private callback1: Action;
  private callback2: Action;

  constructor() {
    super('skins.reputationNotEnoughTipsView');
  }

  static getInstance(): ReputationNotEnoughTipsView {
    return single(ReputationNotEnoughTipsView);
  }

  protected override configUI(): void {
    // The view takes all touches, so the player has to answer first.
    this.touchArea = true;
    this.gBeautyImg.loadByURL(`${UrlManager.ROOT}image/recharge/recharge_tip_bg_1.png`);
    this.gBtnGo.addEventListener(EngineTouchEvent.TOUCH_TAP, this.goFirst, this);
    this.gBtnGo2.addEventListener(EngineTouchEvent.TOUCH_TAP, this.goSecond, this);
    this.gBtnClose.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTouchCloseHandler, this);
    for (const type of [EnterGameEventName.CLEAR_GAME, EventName.CLOSE_ALL_WINDOWS])
      GameDispatcher.getInstance().addEventListener(type, this.onTouchCloseHandler, this);
    this.reset();
  }

  show(): void {
    LayerManager.alertLayer.addChild(this);
  }

  setBtnLabel(label1: string, label2: string, description: string): void {
    this.gBtnGo.label = label1;
    this.gBtnGo2.label = label2;
    for (const button of [this.gBtnGo, this.gBtnGo2]) button.labelSize = 20;
    this.gDesText.htmlText = description;
  }

  setCallback1(callback: Action): void {
    this.callback1 = callback;
  }

  setCallback2(callback: Action): void {
    this.callback2 = callback;
  }

  onTouchCloseHandler(): void {
    this.removeFromParent();
    // The texts of this caller are removed. Otherwise they would be shown the next time that reputation is missing.
    this.reset();
  }

  reset(): void {
    const { getLanguage } = LanguageUtil;
    this.callback1 = null;
    this.callback2 = null;
    this.setBtnLabel(getLanguage(TEXT_FIRST), getLanguage(TEXT_SECOND), getLanguage(TEXT_DESCRIPTION));
  }

  private goFirst(): void {
    this.lead(this.callback1, FIRST_JUMP);
  }

  private goSecond(): void {
    this.lead(this.callback2, SECOND_JUMP);
  }

  private lead(callback: Action, jump: number): void {
    this.onTouchCloseHandler();
    if (callback) {
      callback();
      return;
    }
    // The panel of the levy would cover the place to which the jump leads.
    this.appDispatcher(EventName.CLOSE_MAP_LEVY_PANEL);
    HandlerUtil.doHandler(param(jump));
  }
}

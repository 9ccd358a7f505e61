/*
 * Shows one of two groups: gGroup1 with the sign-up, or gGroup2 with the player's results and the
 * box once he takes part. updateUI derives what is visible from the manager's stage and isSignUp,
 * then leaves the countdown and the player's figures to two helpers. Taps change nothing here;
 * they send events that ZhengbaSeasonController handles. The changed state returns through the
 * SEASON_CHANGES events, which run updateUI again.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { PropManager } from '#items/prop/PropManager';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ZhengbaUtil } from '../data/ZhengbaUtil';
import { SignUpType } from './messages';
import { SEASON_CHANGES, SEASON_HELP, seasonPicture } from './seasonViews';
import { ZhengbaSeasonStage } from './stages';
import { ZhengbaSeasonManager } from './ZhengbaSeasonManager';

const TEXT_TAKEN = 9009;
const TEXT_SIGN_UP = 1020105;
const TEXT_PERIOD = 1020106;
const TEXT_MY_CAMP = 1020107;
const TEXT_JOIN_LATE = 1020108;
const TEXT_WINNER = 1020109;
const TEXT_MULTIPLE = 1020110;
const TEXT_ASK_LATE = 1020111;
const TEXT_NOT_OVER = 1020112;
const TEXT_NOTHING_STORED = 1020113;
const TEXT_NO_MULTIPLE = 1020257;
const TEXT_SIGN_UP_ENDS = 7617404;
const PARAM_LATE_PRICE = 1124;
/** Darkens the empty box, so that the seal on it can be read. */
const EMPTY_BOX_TINT = 0x505050;

const { SIGN_UP, COMPETITION, SHOW } = ZhengbaSeasonStage;
const { getLanguage } = LanguageUtil;
const season = () => ZhengbaSeasonManager.getInstance();
const green = (text: string) => HtmlUtil.color(text, ColorUtil.GREEN_STR);

/** The season's main window, in which the player signs up and sees his results and the season's box. */
export class ZhengbaSeasonPanel extends PopPanel {
  gImgBg: Image;
  gImgMiddleBg: Image;
  gTxtTime: Label;
  gTxtCamp: Label;
  gGroup1: Group;
  gTxt1: Label;
  gImgSeal1: Image;
  gTxtSignUpCountdown: Label;
  gBtnSignUp: SimpleButton;
  gGroup2: Group;
  gImgSeal2: Image;
  gImgBox: Image;
  gImgBoxDot: Image;
  gImgHasGot: Image;
  gTxtMultiple: Label;
  gTxtKillNum: Label;
  gTxtLostNum: Label;
  gGroupIncomes: Group;
  gBtnRank: SimpleButton;
  gBtnAward: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnMembers: SimpleButton;
  gBtnLog: SimpleButton;
  gBtnDesc: SimpleButton;

  constructor() {
    super('skins.zhengbaSeasonPanel', Frame.MAIN);
    this.setImgTitle(448);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(seasonPicture('season_bg.png'));
    this.gImgMiddleBg.loadByURL(seasonPicture('season_middle_bg.png'));
    this.onTap(this.gBtnRank, () => this.appDispatcher(EventName.OPEN_ZHENGBA_SEASON_RANK_PANEL));
    this.onTap(this.gBtnAward, () => this.appDispatcher(EventName.OPEN_ZHENGBA_SEASON_AWARD_PANEL));
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_ZHENGBA_SEASON_SHOP_PANEL));
    this.onTap(this.gBtnMembers, () => this.appDispatcher(EventName.OPEN_ZHENGBA_SEASON_MEMBERS_PANEL));
    this.onTap(this.gBtnLog, () => this.appDispatcher(EventName.OPEN_ZHENGBA_SEASON_FIGHT_LOG_PANEL));
    this.onTap(this.gBtnDesc, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, SEASON_HELP));
    this.onTap(this.gBtnSignUp, this.signUp);
    this.onTap(this.gImgBox, this.onBoxTouchHandler);
  }

  override active(): void {
    super.active();
    for (const event of SEASON_CHANGES) this.listen(event, this.updateUI);
    this.updateUI();
  }

  private updateUI(): void {
    const { stage, isSignUp, stage2BeginTime, stage3BeginTime, camp, winCamp } = season();
    // Signing up isn't enough while the sign-up stage lasts: until it ends, the player still sees
    // gGroup1, now with the seal for having signed up.
    const takesPart = isSignUp && stage !== SIGN_UP;
    // stage3BeginTime already belongs to the next stage, so the period ends one second earlier. If
    // that stage begins at 5000, the end shown is 4999.
    const period = [stage2BeginTime, stage3BeginTime - 1].map((time) => green(TimeUtil.getTimeStrBySeconds9(time)));
    // Only players who took part see the winner. The others keep seeing the period, even during
    // SHOW.
    this.gTxtTime.htmlText =
      takesPart && stage === SHOW
        ? getLanguage(TEXT_WINNER, ZhengbaUtil.getCampColorName(winCamp))
        : getLanguage(TEXT_PERIOD, ...period);
    this.gTxtCamp.htmlText = takesPart ? getLanguage(TEXT_MY_CAMP, ZhengbaUtil.getCampColorName(camp)) : '';
    this.gGroup1.visible = !takesPart;
    this.gTxt1.visible = stage !== SIGN_UP;
    this.gGroup2.visible = takesPart;
    // Signing up is possible in two stages, and the button's text tells whether it is still in
    // time or a late entry.
    this.gBtnSignUp.visible = !isSignUp && (stage === SIGN_UP || stage === COMPETITION);
    this.gBtnSignUp.textId = stage === SIGN_UP ? TEXT_SIGN_UP : TEXT_JOIN_LATE;
    // During SHOW the seal says that the season has ended, also for a player who had signed up.
    this.gImgSeal1.visible = stage === SHOW || isSignUp;
    this.gImgSeal1.source = stage === SHOW ? 'zhengba_json.ended_png' : 'zhengba_json.signed_up_png';
    this.gImgSeal2.visible = stage === SHOW;
    this.gBtnAward.marked = season().checkHasStageAward();
    this.updateCountdown();
    this.updateMyInfo();
  }

  private updateCountdown(): void {
    const { stage, isSignUp, stage2BeginTime } = season();
    const label = this.gTxtSignUpCountdown;
    // Comes before the early return, so that a countdown from an earlier redraw doesn't go on in a
    // label that is now hidden.
    stopCountDown(label);
    label.visible = stage === SIGN_UP && !isSignUp;
    if (!label.visible) return;
    countDown(label, stage2BeginTime, (left) =>
      getLanguage(TEXT_SIGN_UP_ENDS, green(TimeUtil.getTimeStrBySecond(left, 7))),
    );
  }

  private updateMyInfo(): void {
    const { awardMultiple, killNum, lostNum, storageList, stage, hasGotSeasonAwards } = season();
    this.gTxtMultiple.text = getLanguage(TEXT_MULTIPLE, awardMultiple);
    this.gTxtKillNum.text = `${killNum}`;
    this.gTxtLostNum.text = `${lostNum}`;
    // The flag alone isn't enough: outside SHOW the box is drawn as not yet taken.
    this.gImgHasGot.visible = stage === SHOW && hasGotSeasonAwards;
    // White as a tint leaves the picture's colours as they are, which also undoes the darkening
    // when the box is shown for another season.
    this.gImgBox.tint = this.gImgHasGot.visible ? EMPTY_BOX_TINT : 0xffffff;
    this.gImgBoxDot.visible = season().checkSeasonAward();
    // The skin fixes the number of slots. With five slots and three items the last two are hidden,
    // and items beyond the last slot aren't shown.
    this.gGroupIncomes.children.forEach((slot, at) => {
      const income = storageList[at];
      // Relies on each slot holding icon, name and amount in this order. The cast hides a
      // different order from the compiler, so the skin and this line have to change together.
      const [icon, name, amount] = (slot as Group).children as readonly unknown[] as [Image, Label, Label];
      slot.visible = !!income;
      if (!income) return;
      icon.source = `zhengba_json.income_icon_${income.tid}_png`;
      // An item without a configuration gets an empty name, while its icon and amount are still
      // set.
      name.text = PropManager.getInstance().getPropConfigData(income.tid)?.name ?? '';
      amount.text = `${income.count}`;
    });
  }

  /**
   * During SIGN_UP the request goes out at once and the second check ends the method. During
   * COMPETITION the player first has to agree to the price. In the other stages nothing happens.
   */
  private signUp(): void {
    const send = (type: number) => this.appDispatcher(EventName.SEND_ZHENGBA_SEASON_SIGN_UP, type);
    if (season().stage === SIGN_UP) send(SignUpType.IN_TIME);
    if (season().stage !== COMPETITION) return;
    // The same number appears in the question and in the check of the player's money, so what he
    // agrees to is what is tested.
    const count = param(PARAM_LATE_PRICE);
    const price = green(count + MoneyUtil.getMoneyNameByType(MoneyType.GOLD_COIN_CONFIG));
    // The money is checked only when the player agrees. If canPay returns false, no request is
    // sent.
    AlertII.ask(
      getLanguage(TEXT_ASK_LATE, price),
      () => canPay([{ tid: MoneyId.GOLD_COIN, count }]) && send(SignUpType.LATE),
    );
  }

  /**
   * Takes the conditions of checkSeasonAward in turn, so that each refusal has its own text. The
   * order decides which one appears: with a multiple of 0 and an empty box, the player reads about
   * the multiple.
   */
  private onBoxTouchHandler(): void {
    const { stage, awardMultiple, hasGotSeasonAwards, hasStorage } = season();
    if (stage !== SHOW) Message.say(TEXT_NOT_OVER);
    else if (!awardMultiple) Message.say(TEXT_NO_MULTIPLE);
    else if (hasGotSeasonAwards) Message.say(TEXT_TAKEN);
    else if (!hasStorage) Message.say(TEXT_NOTHING_STORED);
    else this.appDispatcher(EventName.SEND_ZHENGBA_SEASON_GET_SEASON_AWARD);
  }
}

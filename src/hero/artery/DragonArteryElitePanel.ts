/*
 * Shows how the refinery stands and lets the player feed it, stop it or claim what is finished.
 * updateView fills the changing parts: it reads the artery's increase row for speed and cost, and
 * the elite record for stock and time. Taps change no data here: they send events, and the view
 * follows when UPDATE_ELITE_PANEL reports a new record. Between such reports a countdown on
 * gTxtTime redraws the bar and the remaining times.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_TIME_LEFT } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { iconUrlOf } from '#items/prop/propOf';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DragonArteryManager, heldOf } from './DragonArteryManager';
import { ELITE } from './records';

const TEXT_LEVEL = 30125;
const TEXT_NONE_DONE = 30557;
const TEXT_ASK_STOP = 30558;
const TEXT_SECONDS = 30559;
const TEXT_IDLE = 30560;
const TEXT_REFINING = 30561;
const TEXT_STORED = 30562;
const TEXT_RULES = 30573;
const TITLE = 394;
const STYLE_NEXT = 3;
const STYLE_TOTAL = 5;

const { getLanguage } = LanguageUtil;
const artery = () => DragonArteryManager.getInstance();

/** The refinery, which makes elites from hero experience, one after the other. */
export class DragonArteryElitePanel extends PopPanel {
  gImgBg: Image;
  gImgElite1: Image;
  gImgElite2: Image;
  gImgExp1: Image;
  gImgExp2: Image;
  gTxtOwned: Label;
  gTxtLevel: Label;
  gTxtSpeed: Label;
  gTxtCost: Label;
  gTxtHint: Label;
  gTxtStored: Label;
  gTxtTime: Label;
  gTxtTotal: Label;
  gImgBar: Image;
  gImgBarBg: Image;
  gExp: PropGrid;
  gElites: PropGrid;
  gGroupStop: Group;
  gBtnBuy: SimpleButton;
  gBtnClaim: SimpleButton;
  gBtnRule: SimpleButton;
  private gBar: UIProgressBar;

  constructor() {
    super('skins.dragonArteryEssencePanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getEliteBg());
    for (const icon of [this.gImgElite1, this.gImgElite2]) icon.loadByURL(iconUrlOf(ELITE));
    for (const icon of [this.gImgExp1, this.gImgExp2]) icon.loadByURL(iconUrlOf(MoneyId.GENERALS_EXP));
    this.gBar = UIManager.createProgressBar(this.gImgBar, this.gImgBarBg);
    this.gExp.showEffect = false;
    this.onTap(this.gBtnRule, () => RulesPanel.getInstance().show(getLanguage(TEXT_RULES)));
    this.onTap(this.gBtnBuy, () => this.appDispatcher(EventName.OPEN_ELITE_ADD_HERO_EXP_PANEL));
    this.onTap(this.gBtnClaim, this.claim);
    this.onTap(this.gGroupStop, this.askToStop);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_ELITE_PANEL, this.updateView);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_HERO_EXP, this.updateView);
    // The listeners report only later changes, so the present state has to be drawn once on
    // opening.
    this.updateView();
  }

  private updateView(): void {
    const { lvl = 0, convertSpeed = 0, convertCost = 0 } = artery().stepup ?? {};
    const { eliteNum, heroExp, nextTime } = artery().getEliteInfo();
    // A nextTime of zero means that nothing is being made; this one flag then chooses between the
    // buy button and the stop group.
    const isRefining = nextTime > 0;
    this.gTxtLevel.text = getLanguage(TEXT_LEVEL, lvl);
    this.gTxtSpeed.text = `1=${getLanguage(TEXT_SECONDS, convertSpeed)}`;
    this.gTxtCost.text = `${convertCost}=`;
    this.gTxtOwned.text = MoneyUtil.formatMoney(heldOf(MoneyId.GENERALS_EXP));
    this.gTxtHint.textId = isRefining ? TEXT_REFINING : TEXT_IDLE;
    this.gTxtStored.text = getLanguage(TEXT_STORED, heroExp);
    this.gBtnBuy.visible = !isRefining;
    this.gGroupStop.visible = isRefining;
    this.gExp.visible = isRefining;
    this.gExp.setData(MoneyId.GENERALS_EXP);
    this.gElites.setData(ELITE, eliteNum);
    this.gElites.updateTxtCount(eliteNum);

    // updateView can run while an earlier countdown is still going on the same label, so that one
    // ends before another starts with the new values.
    stopCountDown(this.gTxtTime);
    // The total counts the elite in progress by its time left and those after it in full. With 250
    // experience, a cost of 100 and a speed of 60, ceil(2.5) - 1 leaves 2 to follow; with 20
    // seconds left the total is 2 * 60 + 20 = 140.
    countDown(this.gTxtTime, nextTime, (left) => {
      const total =
        isRefining &&
        TimeUtil.getTimeStrBySecond((Math.ceil(heroExp / convertCost) - 1) * convertSpeed + left, STYLE_TOTAL);
      this.gTxtTotal.text = getLanguage(TEXT_TIME_LEFT, total || 0);
      this.gBar.visible = left > 0;
      // The bar fills as the time runs down: at a speed of 60 with 20 left it stands at 40 of 60.
      this.gBar.setValue(convertSpeed - left, convertSpeed);
      return left > 0 ? TimeUtil.getTimeStrBySecond(left, STYLE_NEXT) : '';
    });
  }

  private claim(): void {
    // With a count of zero no request goes out, and the player gets a message instead.
    if (artery().getEliteInfo().eliteNum) this.appDispatcher(EventName.REQUEST_DRAGON_ARTERY_ELITE_DRWA);
    else Message.say(TEXT_NONE_DONE);
  }

  private askToStop(): void {
    // The question names the stored experience, which the manager lists, along with any finished
    // elites, as what a successful break gives.
    AlertII.ask(getLanguage(TEXT_ASK_STOP, artery().getEliteInfo().heroExp), () =>
      this.appDispatcher(EventName.REQUEST_DRAGON_ARTERY_ELITE_BREAK),
    );
  }
}

/*
 * Draws the row for one kind of work and handles its three buttons. `setData` keeps the work
 * object and derives the texts, colours and pictures from it; the handlers read the same object
 * when a button is tapped, so `setData` has to run before the first tap. The switch only sends a
 * command and leaves the row as it is, so a new state appears with the next `setData`. The other
 * two buttons open windows through the controller or through `CHORES`.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { mayUse } from '#guide/functionOpen/mayUse';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { CHORES } from './chores';
import { HousekeeperController } from './HousekeeperController';
import { HousekeeperManager } from './HousekeeperManager';
import { HousekeeperStates, HousekeeperType } from './HousekeeperType';
import type { HousekeeperTypeVo } from './HousekeeperTypeVo';
import { C_AUTO_CHAMBERLAIN_STATES_CHANG, M_AUTO_CHAMBERLAIN_STATES_CHANG } from './messages';

const STATE_TEXTS = { closed: 7302110, paused: 7302111, running: 7302112 };
const TEXT_START = 7302113;
const TEXT_PAUSE = 7302114;
const TEXT_CHOSEN = 7302115;
const TEXT_NO_PURCHASES = 7302116;
const COLORS = { running: ColorUtil.GREEN_NUM, idle: 0xb9a88a, some: 0xffe08a, none: ColorUtil.RED_NUM };

const manager = () => HousekeeperManager.getInstance();

/** The row for one kind of work: its projects, the actions that are left, and the switch. */
export class HousekeeperTypeItem extends BaseContainer {
  gImgIcon: Image;
  gTxtName: Label;
  gTxtState: Label;
  gTxtChosen: Label;
  gTxtTimes: Label;
  gBtnBuy: SimpleButton;
  gBtnSetting: SimpleButton;
  gBtnSwitch: SimpleButton;
  private work: HousekeeperTypeVo;

  constructor() {
    super('skins.housekeeperTypeItemSkin');
  }

  protected override configUI(): void {
    this.onTap(this.gBtnBuy, this.buy);
    this.onTap(this.gBtnSetting, this.onSettingClickHandler);
    this.onTap(this.gBtnSwitch, this.onStatesClickHandler);
  }

  setData(work: HousekeeperTypeVo): void {
    this.work = work;
    const { typeId, isOpen, isRunning, remianTimes, idDic } = work;
    // `isRunning` already includes `isOpen`, so it is tested first. Work that isn't open counts as
    // closed even if `isPause` is false.
    const state = isRunning ? 'running' : isOpen ? 'paused' : 'closed';
    this.gImgIcon.source = CHORES[typeId].picture;
    this.gTxtName.text = LanguageUtil.getLanguage(CHORES[typeId].textName);
    // Only running building work can show what it lacks. An empty result falls through to the
    // ordinary text for the state.
    const missing = isRunning && typeId === HousekeeperType.BUILD ? manager().missingForBuilding : '';
    this.gTxtState.text = missing || LanguageUtil.getLanguage(STATE_TEXTS[state]);
    this.gTxtState.textColor = missing ? COLORS.none : isRunning ? COLORS.running : COLORS.idle;
    // The map is keyed by project id, so a project that is listed twice counts once.
    this.gTxtChosen.htmlText = LanguageUtil.getLanguage(TEXT_CHOSEN, idDic.size);
    this.gTxtTimes.text = `${remianTimes}`;
    this.gTxtTimes.textColor = remianTimes ? COLORS.some : COLORS.none;
    this.gBtnSwitch.source = isRunning ? 'skin_button_json.skin_button_14_png' : 'skin_button_json.skin_button_15_png';
    this.gBtnSwitch.textId = isRunning ? TEXT_PAUSE : TEXT_START;
  }

  onSettingClickHandler(): void {
    if (this.isUsable()) CHORES[this.work.typeId].showSettings();
  }

  /**
   * Asks for the opposite of the current state: with `isPause` true it sends `RUNNING`, which is
   * 1. `isPause` itself isn't changed here.
   */
  onStatesClickHandler(): void {
    if (!this.isUsable()) return;
    const { typeId, isPause } = this.work;
    const states = isPause ? HousekeeperStates.RUNNING : HousekeeperStates.PAUSED;
    attempt(C_AUTO_CHAMBERLAIN_STATES_CHANG, { type: typeId, states }).until(M_AUTO_CHAMBERLAIN_STATES_CHANG);
  }

  /**
   * With no purchases left, a message appears instead of the window, whose stepper starts at 1.
   */
  private buy(): void {
    if (!this.isUsable()) return;
    if (this.work.remianBuyTimes > 0) HousekeeperController.getInstance().showHousekeeperBuyTimesView(this.work.typeId);
    else Message.say(TEXT_NO_PURCHASES);
  }

  /**
   * Guards all three buttons. `mayUse` comes first, so it is called even when `isOpen` is false.
   */
  private isUsable(): boolean {
    return mayUse(this.work.systemId) && this.work.isOpen;
  }
}

/*
 * Shows the player's own profile and keeps it up to date while the window is active. configUI
 * builds the fixed parts once and binds the taps, which mostly send an event or create another
 * panel. active subscribes to the changes and then draws the present state, with setRoleInfo for
 * the facts about the player and showLevel for the level and experience of the main city.
 * checkTipsIcon handles the bubbles on two buttons, and setSize fits the scene to the height of
 * the window.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { mayUse } from '#guide/functionOpen/mayUse';
import { isOpen } from '#maincity/hud/hudRules';
import { MainCityInfoVo } from '#maincity/level/MainCityInfoVo';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import { RoleMsgManager } from '../looks/RoleMsgManager';
import { TitleView } from '../looks/TitleView';
import { RoleManager } from '../role/RoleManager';
import { SelfPlayerVo } from '../role/SelfPlayerVo';
import { TalentManager } from '../talent/TalentManager';
import { Sex } from './messages';
import { TreasureSuits } from './TreasureSuits';

const TEXT_PER_HOUR = 5002;
const TEXT_AREA = 31103;
const TEXT_ID = 31104;
const TEXT_RULES = 7606000;
const TEXT_EXP_HINT = 7606001;
const VALUE_COLOUR = '#bead7d';
const SCENE = { width: 628, height: 570 };
const FIGURE_HEIGHT = 684;
/** The tap area of a round button, which includes the name below it. */
const WITH_NAME = { width: 120, height: 152 };
const BACKGROUND = 'resource/assets/image/mainRole/mainRole_bg1.png';

/**
 * The result contains markup for the colour, so it has to go into htmlText and not into text.
 */
const captioned = (textId: number, value: string) =>
  LanguageUtil.getLanguage(textId) + HtmlUtil.color(value, VALUE_COLOUR);

/**
 * Handles both states, so that a bubble disappears again once nothing is waiting.
 */
function mark(button: SimpleButton, waits: boolean): void {
  if (waits) button.addBubble('', -8, 8);
  else button.removeBubble();
}

/** The window with the player's own profile. */
export class MainRolePanel extends PopPanel {
  gScene: Group;
  gImgScene: Image;
  gImgFigure: Image;
  gImgFlag: Image;
  gImgRank: Image;
  gImgExp: Image;
  gTitlePlace: Group;
  gTreasurePlace: Group;
  gExpBar: Group;
  gTxtName: Label;
  gTxtId: Label;
  gTxtArea: Label;
  gTxtFight: Label;
  gTxtLevel: Label;
  gTxtExp: Label;
  gTxtYield: Label;
  gBtnRule: SimpleButton;
  gBtnRename: SimpleButton;
  gBtnReSex: SimpleButton;
  gBtnChangHead: SimpleButton;
  gBtn_tf: SimpleButton;
  gBtn_all: SimpleButton;
  gBtn_setting: SimpleButton;
  private gTitle: TitleView;

  constructor() {
    super('skins.mainRolePanel', Frame.MAIN_RISING);
    this.setImgTitle(7606001);
  }

  protected override configUI(): void {
    this.gImgScene.loadByURL(BACKGROUND);
    this.gTreasurePlace.addChild(new TreasureSuits());
    this.gTitle = this.gTitlePlace.addChild(new TitleView());
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_RULES }));
    this.onTap(this.gBtnRename, () => this.appDispatcher(EventName.OPEN_RENAME_PANEL));
    this.onTap(this.gBtnReSex, () => this.appDispatcher(EventName.OPEN_RESEX_PANEL));
    this.onTap(this.gBtnChangHead, () => {
      // The view opens only if mayUse lets the feature through. The bubble on this button asks
      // isOpen about the same id.
      if (mayUse(SystemIconID.CHANG_AVATAR)) this.appDispatcher(EventName.OPEN_ROLE_CHANGE_HEAD_VIEW);
    });
    this.onTap(this.gBtn_tf, () => this.appDispatcher(EventName.OPEN_TALENT_PANEL));
    this.onTap(this.gBtn_all, () => PopPanelManager.creatPanel('roleMessage.MainRoleResInfoView', true));
    this.onTap(this.gBtn_setting, () => PopPanelManager.creatPanel('roleMessage.MainRoleSettingView', true));
    for (const button of [this.gBtnChangHead, this.gBtn_tf, this.gBtn_all, this.gBtn_setting]) {
      button.setTouchAreaSize(WITH_NAME.width, WITH_NAME.height);
    }
    this.onTap(this.gExpBar, () => Message.say(TEXT_EXP_HINT));
  }

  /** On tall screens the player's figure is larger. */
  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    const { spareHeight: room } = this;
    // The mask grows by the spare height and the figure in proportion to it. With 171 to spare the
    // mask is 570 + 171 = 741 high and the scale is 1 + 171 / 684 = 1.25; with nothing to spare
    // they are 570 and 1.
    this.gScene.mask = { x: 0, y: 0, width: SCENE.width, height: SCENE.height + room };
    this.gImgFigure.scale.set(1 + room / FIGURE_HEIGHT);
  }

  override active(): void {
    super.active();
    // One handler serves all these changes, because setRoleInfo reads everything afresh from the
    // player and does not need to know what has changed.
    for (const change of [
      SelfPlayerVo.FIGHT_CHANGE,
      SelfPlayerVo.MILITARY_UPDATE,
      SelfPlayerVo.NAME_CHANGE,
      SelfPlayerVo.UPDATE_AVATAR,
      SelfPlayerVo.UPDATE_SEX,
    ]) {
      this.listen(RoleManager.selfPlayerVo, change, this.setRoleInfo);
    }
    this.listen(EventName.CHANGE_TITLE_SUCCESS, this.setRoleInfo);
    this.listen(MainCityPanelManager.getInstance().mainCityInfoVo, MainCityInfoVo.MAINCITY_EXP_CHANGE, this.showLevel);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.showLevel);
    // A new city level is listened for twice: above for the displayed level, here for the bubbles.
    for (const change of [
      EventName.UPDATE_CHANG_HEAD_RED_TIPS,
      EventName.UPDATE_TALENT_TIPS,
      EventName.MAIN_CITY_UPGRADE_LEVEL,
    ]) {
      this.listenPerFrame(change, this.checkTipsIcon);
    }
    // The listeners report only later changes, so what is already known must be drawn here once.
    this.setRoleInfo();
    this.showLevel();
  }

  override checkTipsIcon(): void {
    // New looks alone are not enough. While the feature is closed the button gets no bubble, even
    // if hasNewLooks is true.
    mark(this.gBtnChangHead, isOpen(SystemIconID.CHANG_AVATAR) && RoleMsgManager.getInstance().hasNewLooks);
    mark(this.gBtn_tf, TalentManager.getInstance().isShowTips());
  }

  private setRoleInfo(): void {
    const player = RoleManager.selfPlayerVo;
    const merge = GameManager.getInstance().isMergeServer ? 'merge_' : '';
    const area = WarfareMapManager.getInstance().getMapAreaNameById(player.cityAreaId);
    this.gImgFigure.source = UrlManager.getHeroTransParentImageUrl(player.sexResId);
    // Camp 0 has no flag: the image is hidden and the load below is skipped. For camp 2 the
    // picture is flag_camp2_png, or flag_merge_camp2_png on a merged server.
    this.gImgFlag.visible = player.campid !== 0;
    if (player.campid) this.gImgFlag.load('campIcon3_json', `flag_${merge}camp${player.campid}_png`);
    this.gTitle.titleId = RoleMsgManager.getInstance().dressTitleId;
    this.gTxtName.text = player.name;
    // The button shows the present sex and also leads to the panel for changing it. Any value
    // other than MALE gets the female picture.
    this.gBtnReSex.source = player.sex === Sex.MALE ? 'mainRole_json.male_png' : 'mainRole_json.female_png';
    this.gTxtFight.text = `${player.fight}`;
    this.gImgRank.source = UrlManager.getMilitaryByLv(player.militaryLvl);
    // If no name is found for the area, the line stays empty instead of showing a caption with
    // nothing after it.
    this.gTxtArea.htmlText = area ? captioned(TEXT_AREA, area) : '';
    this.gTxtId.htmlText = captioned(TEXT_ID, player.userId);
    this.gTxtYield.text = MoneyUtil.formatMoney(player.mainCityExpYield) + LanguageUtil.getLanguage(TEXT_PER_HOUR);
  }

  private showLevel(): void {
    const { mainCityLevel, currentExp, totalExp } = MainCityPanelManager.getInstance().mainCityInfoVo;
    this.gTxtLevel.text = `${mainCityLevel}`;
    this.gTxtExp.text = `${MoneyUtil.formatMoney(currentExp)}/${MoneyUtil.formatMoney(totalExp)}`;
    // The crop's width is the filled share of the bar: 300 of 1200 gives 0.25. Experience above
    // the total is capped at 1, and a total of 0 shows a full bar, which also avoids dividing by
    // zero.
    this.gImgExp.crop = { x: 0, y: 0, width: totalExp ? Math.min(1, currentExp / totalExp) : 1, height: 1 };
  }
}

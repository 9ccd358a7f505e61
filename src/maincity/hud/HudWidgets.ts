/*
 * Decides which buttons at the HUD's edges are seen and where they stand. The constructor connects
 * taps and events; from then on `update` works the widgets out again from the present state of the
 * managers, not from what an event says, so the order of events doesn't matter. Only the minimap's
 * state comes with an event and has to be kept. Bursts of events are merged into one update per
 * frame, which is skipped while the HUD is off the stage; `active` makes up for that.
 */
import { OnlineTimeManager } from '#activity/onlineTime/OnlineTimeManager';
import { ConfigManager } from '#boot/login/ConfigManager';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { listParam, param } from '#core/config/param';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { oncePerFrame } from '#core/time/oncePerFrame';
import { CountryController } from '#country/nation/CountryController';
import { CountryManager } from '#country/nation/CountryManager';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { FriendController } from '#social/friend/FriendController';
import { FriendManager, FriendTabType } from '#social/friend/FriendManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { countDown, stopCountDown } from '#ui/text/countDown';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { cityLevel } from '../level/cityLevel';
import { HudPart } from './HudPart';
import { anyOf, hudQuestions } from './hudQuestions';
import { isOpen } from './hudRules';
import type { MainUI } from './MainUI';

/**
 * The ad is shown from the level under the first key up to, but not including, the level under the
 * second: with 5 and 10 there, levels 5 to 9 see it.
 */
const PARAM_AD_FROM_LEVEL = 1267;
const PARAM_AD_BELOW_LEVEL = 1268;
/**
 * Rows of numbers: the first is compared with the platform's id, the second goes into the ad's
 * text.
 */
const PARAM_AD_VALUES = 1270;
const TEXT_AD = 1020263;
/** The state in which no awards are left. */
const OVER = 3;
const PULSE_TIME = 200;

/** Buttons at the edges of the screen that are shown only in some situations. */
export class HudWidgets extends HudPart {
  private readonly cards: readonly (readonly [SimpleButton, number])[];
  /** While the large minimap is open, some buttons are hidden, since they would cover it. */
  private isMiniMapOpen = false;

  /**
   * Runs while MainUI is still setting up its fields, so it may use only what exists by then: the
   * skin's parts and the HUD parts made earlier, such as `buttons`. `bars`, for one, is made
   * later.
   */
  constructor(hud: MainUI) {
    super(hud);
    const { buttons } = hud;
    this.cards = [
      [hud.gBtnPersonalCard, CampaignType.PERSONAL_CARD],
      [hud.gBtnWeekCard, CampaignType.LUXURIOUS_WEEK_CARD],
      [hud.gBtnMonthCard, CampaignType.MONTH_CARD],
    ];
    for (const [button, type] of this.cards) buttons.lead(button, EventName.OPEN_WELFARE_HALL, type);
    buttons.lead(hud.gBtnVip, EventName.OPEN_SUPER_VIP_PANEL);
    buttons.lead(hud.gGroupBuff, EventName.OPEN_NEWCOMER_BUFF_PANEL);
    buttons.add(hud.gGroupAd, () => hud.appDispatcher(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.ACTIVITY));
    buttons.add(hud.gBtnHelpAll, () => CountryController.getInstance().sendCountryHelpCMD('0', 0, 0));
    // The host is looked up at the tap, and without it or its `contact` the tap does nothing.
    buttons.add(hud.gBtnContact, () => globalThis.miniGameHost?.contact?.());
    buttons.lead(hud.gImgUnionPrivateIcon, EventName.OPEN_FRIEND_VIEW, FriendTabType.FriendChat);
    buttons.add(hud.gBtnMapWarning, () => PopPanelManager.creatPanel('warMap.MapWarningPanel')?.open());
    this.listen(
      [
        EventName.REFRESH_MAIN_UI,
        EventName.MAIN_CITY_UPGRADE_LEVEL,
        EventName.UPDATE_SUPER_VIP_ICON,
        EventName.MAINUI_COUNTRY_RED_ICON,
        EventName.MAP_WARNING_UPDATE,
        EventName.UPDATE_FRIEND_BUBBLE,
        EventName.UPDATE_CAMPAIGNHALL_INFO,
        EventName.UPDATE_PERSONAL_CARD_VIEW,
        EventName.UPDATE_WEEKLY_CARD_VIEW,
        EventName.UPDATE_ONLINE_AWARD_INFO,
        EventName.UPDATE_COUNTRY_WARPRE_PANEL,
      ],
      // These events are handled once per frame, since a login brings dozens of them.
      () => oncePerFrame(this.updateShown, this),
    );
    // The flag is set at once, even if the HUD is off the stage, so that the next update already
    // sees it, whatever caused it.
    this.listen(EventName.SHOW_World_MAP_STATES, ({ data }: LumEvent<boolean>) => {
      this.isMiniMapOpen = data;
      oncePerFrame(this.updateShown, this);
    });
    this.listen(hud.selfPlayerVo, SelfPlayerVo.CAMP_VALUE_UPDATE, this.showHelpAllIcon);
  }

  override active(): void {
    this.update();
  }

  /**
   * Ends what would otherwise run on without a screen. The next `active` starts both again through
   * `update`.
   */
  override deActive(): void {
    stopCountDown(this.hud.gTxtBuffTime);
    stopTweens(this.hud.gImgUnionPrivateIcon);
  }

  /**
   * Also called by MainUI when the stage is resized. It can be repeated freely, since it sets the
   * values afresh.
   */
  update(): void {
    const { hud } = this;
    const { inMainCity, scene } = hud.scenes;
    const inCampaign = scene === Scene_Type.COPYCITY_MAP;
    hud.gBtnVip.visible = inMainCity && hud.isShowSuperVip;
    // On the maps, the minimap is in this corner, so the button is hidden.
    hud.gBtnSolorTerm.visible = inMainCity;
    hud.gBtnMapWarning.visible = !inCampaign && !this.isMiniMapOpen && anyOf(hudQuestions.warnings);
    // Counted from the bottom edge: at a height of 1136 the button is at 738 in the city and at
    // 608 elsewhere.
    hud.gBtnMapWarning.y = hud.height - (inMainCity ? 398 : 528);
    this.showView('housekeeper', hud.gBtnAutoHousekeeper, inMainCity);
    hud.gBtnContact.visible = inMainCity && !!globalThis.miniGameHost?.contact;
    this.showChatLine(inCampaign);
    this.showCards(inMainCity);
    this.onShowAdView(inMainCity);
    this.isShowNewcomerBuffIcon(inMainCity);
    this.showHelpAllIcon();
    this.showUnionPrivateChatTips();
    this.isCountryWarPreShow(inCampaign);
    this.showOnLineBtn(inCampaign);
  }

  /**
   * The HUD may have left the stage between the event and this call.
   */
  private updateShown(): void {
    if (this.hud.stage) this.update();
  }

  /**
   * Shows the line of the chat. It is in the same group as the buttons to other scenes, and so is hidden with them when
   * the "more" bar opens. In the campaign, these buttons need more room.
   */
  private showChatLine(inCampaign: boolean): void {
    const line = this.showView('chatLine', this.hud.gGroupWays);
    if (line) line.anchors = { left: 160, right: inCampaign ? 276 : 240, bottom: 0 };
  }

  private showCards(shown: boolean): void {
    this.hud.gCardGroup.visible = shown && isOpen(SystemIconID.WELFARE_ICON);
    for (const [button, type] of this.cards) {
      // Null hides the button, false shows it disabled, and true shows it enabled.
      const held = hudQuestions.holdsCard(type);
      button.visible = held !== null;
      button.enabled = held === true;
    }
  }

  private onShowAdView(shown: boolean): void {
    const values = listParam<number[]>(PARAM_AD_VALUES);
    // If several rows fit, the last one counts: for platform 1, [[1, 5], [2, 8], [1, 9]] gives [1,
    // 9].
    const entry = values.filter(([platform]) => platform === ConfigManager.pf_id).pop();
    const inRange = cityLevel() >= param(PARAM_AD_FROM_LEVEL) && cityLevel() < param(PARAM_AD_BELOW_LEVEL);
    this.hud.gGroupAd.visible = shown && inRange && entry !== undefined;
    if (entry) this.hud.gTxtAd.htmlText = LanguageUtil.getLanguage(TEXT_AD, entry[1]);
  }

  private isShowNewcomerBuffIcon(shown: boolean): void {
    const { gGroupBuff, gTxtBuffTime, stage } = this.hud;
    const left = SceneManager.getInstance().leftBuffTime;
    gGroupBuff.visible = shown && left > 0;
    // Updates come often, so the old countdown is ended before a new one starts from the time left
    // now. While the group is hidden or off the stage, none is started.
    stopCountDown(gTxtBuffTime);
    if (!gGroupBuff.visible || !stage) return;
    // The end is given as a moment, not as a duration: 90 left at a client time of 1000 ends at
    // 1090.
    countDown(gTxtBuffTime, GameManager.getInstance().clientTime + left, TimeUtil.getTimeStrBySeconds11, () => {
      gGroupBuff.visible = false;
    });
  }

  /**
   * A player whose `campid` is 0 doesn't get this button, whatever red tips there are.
   */
  private showHelpAllIcon(): void {
    const { gBtnHelpAll, selfPlayerVo, scenes, height } = this.hud;
    const isDue = selfPlayerVo.campid !== 0 && CountryManager.getInstance().getHasRedTips();
    gBtnHelpAll.visible = isDue && !this.isMiniMapOpen;
    gBtnHelpAll.y = height - (scenes.inMainCity ? 310 : 430);
    if (gBtnHelpAll.visible) gBtnHelpAll.addBubble(CountryManager.getInstance().getHelpNum(), 0, 0, 0.8);
    else gBtnHelpAll.removeBubble();
  }

  private showUnionPrivateChatTips(): void {
    const { gImgUnionPrivateIcon: tip, height, stage } = this.hud;
    const { gUnreadMsgNum, isPrivateChatOpen } = FriendManager.getInstance();
    tip.visible = gUnreadMsgNum > 0 && isPrivateChatOpen && !FriendController.getInstance().isOpenFriendPanel();
    tip.position.set(135, height - 96);
    // A pulse may be cut off halfway, say at 1.1, so the size is put back before a new one starts.
    tip.scale.set(1, 1);
    stopTweens(tip);
    if (!tip.visible || !stage) return;
    tween(tip, { loop: true })
      .wait(PULSE_TIME)
      .to({ scaleX: 1.2, scaleY: 1.2 }, PULSE_TIME, ease.quad.in)
      .to({ scaleX: 1, scaleY: 1 }, PULSE_TIME, ease.quad.in);
  }

  private isCountryWarPreShow(shown: boolean): void {
    // No state at all (null) counts as over, so the preview stays hidden.
    const due = isOpen(SystemIconID.COUNTRYWARPRE) && (hudQuestions.warPreviewState() ?? OVER) !== OVER;
    this.showView('warPreview', this.hud.gGroupTop, shown && due)?.position.set(this.hud.width - 78, 335);
  }

  /**
   * Its place below the war preview is fixed, at 425 against 335, and it doesn't move up when
   * there is no preview.
   */
  private showOnLineBtn(shown: boolean): void {
    const due = OnlineTimeManager.getInstance().onlineAwardStates !== OVER;
    this.showView('onlineAward', this.hud.gGroupTop, shown && due)?.position.set(this.hud.width - 45, 425);
  }
}

import { OnlineTimeManager } from '#activity/onlineTime/OnlineTimeManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { SystemIconID } from '#core/const/SystemIconID';
import { lastInFrame } from '#core/time/oncePerFrame';
import { CountryManager } from '#country/nation/CountryManager';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { MapManager } from '#pve/campaign/data/MapManager';
import { MailManager } from '#social/mail/MailManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { MainCityManager } from '../city/MainCityManager';
import { barWaits } from '../iconBar/BottomIconBarView';
import { HudPart } from './HudPart';
import { anyOf, hudQuestions } from './hudQuestions';
import { contestDayAhead, isOpen } from './hudRules';
import type { MainUI } from './MainUI';

const AWARD_WAITS = 2;
const { dots } = hudQuestions;

/** Tells whether a button has a red dot. With null, the dot doesn't change. */
type Rule = () => boolean | null;

function bagWaits(): boolean {
  const { composeFlag, heroDebrisComposeFlag, soulActivityFlag } = BagManager.getInstance();
  return composeFlag || heroDebrisComposeFlag || soulActivityFlag;
}

function nationWaits(): boolean | null {
  if (!RoleManager.selfPlayerVo.campid) return false;
  const country = CountryManager.getInstance();
  if (country.getHasRedTips() || country.getHasInVote()) return true;
  if (!country.hasNews) return false;
  return isOpen(SystemIconID.MAIN_COUNTRY) ? true : null;
}

function regionWaits(): boolean {
  return (
    hudQuestions.warPreviewState() === AWARD_WAITS ||
    OnlineTimeManager.getInstance().onlineAwardStates === AWARD_WAITS ||
    MapManager.getInstance().isLoopAwardReady
  );
}

function contestWaits(): boolean {
  const contest = hudQuestions.contest();
  if (!contest || !isOpen(SystemIconID.ZHENGBA) || contestDayAhead()) return false;
  return contest.stage === 'SIGN_UP' ? !contest.isSignUp && !contest.zhengbaSignUpTip : contest.hasAward;
}

/** The red dots on the HUD's own buttons. */
export class HudBubbles extends HudPart {
  private readonly rules: readonly (readonly [button: SimpleButton, waits: Rule, dx?: number])[];
  /** The number of red dots in the bar that the "more" button opens. */
  private gCount = 0;

  constructor(hud: MainUI) {
    super(hud);
    this.rules = [
      [hud.gBtnHero, () => anyOf(dots.hero)],
      [hud.gBtnBag, bagWaits],
      [hud.gBtnCampSystem, nationWaits],
      [hud.gBtnMoreControl, () => this.gCount > 0 || barWaits()],
      [hud.gBtnRegion, regionWaits],
      [hud.gBtnZhengba, contestWaits, 7],
    ];
    this.listen(
      [
        EventName.REFRESH_MAIN_UI,
        EventName.REFRESH_MAIN_UI_HEAD_BUBBLE,
        EventName.UPDATE_TALENT_TIPS,
        EventName.MAINUI_COUNTRY_RED_ICON,
        EventName.MAIN_CITY_UPGRADE_LEVEL,
        EventName.SOUL_ACTIVITY_UPDATE,
        EventName.UPDATE_MILITARYRANK_RED,
        EventName.UPDATE_FORMATION_RED,
        EventName.UPDATE_DRAGON_ARTERY_BUBBLE,
        EventName.DAILY_TASK_BUBBLE_UPDATE,
        EventName.ACHIEVEMENT_BUBBLE_UPDATE,
        EventName.UPDATE_LOOP_AWARD_INFO,
        EventName.UPDATE_ONLINE_AWARD_INFO,
        EventName.UPDATE_COUNTRY_WARPRE_PANEL,
        EventName.ZHENGBA_SEASON_INFO_UPDATE,
        EventName.ZHENGBA_SEASON_STAGE_AWARD_UPDATE,
      ],
      this.update,
    );
    // The heroes' red dots depend on what the player can pay.
    this.listen(hud.selfPlayerVo, SelfPlayerVo.MONEY_UPDATE, this.update);
    this.listen(hud.selfPlayerVo, SelfPlayerVo.CAMP_VALUE_UPDATE, this.update);
    this.listen(hud.selfPlayerVo, SelfPlayerVo.CAMP_VOTE_COIN_CHANGE, this.update);
    this.listen(EventName.BOTTOM_ICON_BUBBLE_CHANGE, ({ data }: LumEvent<number>) => {
      if (data === this.gCount) return;
      this.gCount = data;
      this.update();
    });
    this.listen(EventName.GAMEPANEL_RED_TIP, ({ data }: LumEvent<{ state: number }>) =>
      mark(hud.gBtnGameHall, data.state > 0),
    );
    this.listen(EventName.ADD_RIGHT_BOTTOM_ICON_BUBBLE, ({ data }: LumEvent<{ id: number; count?: number }>) => {
      if (data.id === SystemIconID.MAIL_ICON) hud.gBtnMail.addBubble(data.count);
    });
    this.listen(EventName.REMOVE_RIGHT_BOTTOM_ICON_BUBBLE, ({ data }: LumEvent<number>) => {
      if (data === SystemIconID.MAIL_ICON) hud.gBtnMail.removeBubble();
    });
  }

  override active(): void {
    this.markAll();
    MainCityManager.getInstance().updatePlayHallRedBubble();
    // A new player gets his first letter before the HUD exists, so its dot is asked for here.
    MailManager.getInstance().updateMailTipsIcon();
  }

  /**
   * Updates all dots at the end of the frame. This is called after every change of the bag or of money, and one answer
   * may bring several.
   */
  update(): void {
    lastInFrame(this.markAll, this);
  }

  private markAll(): void {
    // The dots are updated when the HUD is shown again.
    if (!this.hud.stage) return;
    this.hud.gImgHeadRed.visible = anyOf(dots.head) || (isOpen(SystemIconID.CHANG_AVATAR) && anyOf(dots.avatar));
    for (const [button, waits, dx] of this.rules) mark(button, waits(), dx);
  }
}

function mark(button: SimpleButton, waits: boolean | null, dx = 0): void {
  if (waits === button.marked) return;
  if (waits) button.addBubble('', dx);
  else if (waits === false) button.removeBubble();
}

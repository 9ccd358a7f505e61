/*
 * Four pages that each present one kind of event. A page hands its skin and its type to the base
 * class, then supplies two hooks: onGo sends the event that leads into the game, and onHelp sends
 * the one that opens an explanation. The pages with a single countdown only add their text ids,
 * while the page with two stages works out its texts and remaining seconds from the notice itself.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { PropShopType } from '#core/const/PropShopType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { FunIntroductionType } from '#ui/intro/FunIntroductionType';
import { GamePlayNoticeState as State, GamePlayNoticeType as Type } from './GamePlayNoticeConfigVo';
import { NoticePage, SingleTimePage, type TimeTexts } from './NoticePage';
import type { NoticeTime } from './NoticeTime';

const BossText = { IDLE: 994489, STARTS_IN: 994490, ENDS_IN: 994491, OVER: 994492, REFUSED: 994493 };
const NanbanText = {
  REFUSED: 994503,
  CAMPS_IN: 994504,
  WAVES_LATER: 994505,
  CAMPS_STAND: 994506,
  CAMPS_GONE: 994507,
  WAVES_LAST: 994508,
  OVER: 994509,
};
const RoyalText = { IDLE: 994510, STARTS_IN: 994511, ENDS_IN: 994512, REFUSED: 994513 };
const HELP = { BOSS: 1020, NANBAN: 1007, ROYAL: 1002 };
const PARAM_CAMP_MINUTES = 167;

export class FamousBossNoticeTabView extends SingleTimePage {
  /**
   * A getter works even while the base constructor runs, when a field of this class would still be
   * unset.
   */
  protected get texts(): TimeTexts {
    return { idle: BossText.IDLE, startsIn: BossText.STARTS_IN, endsIn: BossText.ENDS_IN, over: BossText.OVER };
  }

  constructor() {
    super('skins.famousBossNoticeTabView', Type.FAMOUS_BOSS);
  }

  protected onGo(): void {
    // The argument is the text for a refusal. Nothing is sent unless isRunning returns true.
    if (this.isRunning(BossText.REFUSED)) this.appDispatcher(EventName.OPEN_FAMOUS_BOSS_PANEL);
  }

  protected onHelp(): void {
    this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP.BOSS);
  }
}

export class RoyalBattleNoticeTabView extends SingleTimePage {
  /**
   * Has to be set by the time super() returns, since the constructor uses it right after. An
   * initialiser here would overwrite it.
   */
  gBtnStore: SimpleButton;

  protected get texts(): TimeTexts {
    // There is no text of its own for the time after the battle, so the idle text returns.
    return { idle: RoyalText.IDLE, startsIn: RoyalText.STARTS_IN, endsIn: RoyalText.ENDS_IN, over: RoyalText.IDLE };
  }

  constructor() {
    super('skins.royalBattleNoticeTabView', Type.ROYAL_BATTLE);
    this.onTap(this.gBtnStore, () => this.appDispatcher(EventName.OPEN_ROYAL_STORE_PANEL));
  }

  protected onGo(): void {
    if (this.isRunning(RoyalText.REFUSED)) this.appDispatcher(EventName.OPEN_ROYAL_BATTLE_PANEL);
  }

  protected onHelp(): void {
    this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP.ROYAL);
  }
}

/** The event has two parts: the barbarians first build camps on the map, then attack cities. */
export class NanbanNoticeTabView extends NoticePage {
  gTime1: NoticeTime;
  gTime2: NoticeTime;
  gImgStage1: Image;
  gImgStage2: Image;
  gBtnShop: SimpleButton;

  constructor() {
    super('skins.nanbanNoticeTabView', Type.NANBAN);
    this.gImgStage1.loadByURL(`${UrlManager.ROOT}image/gamePlayNotice/nanban/stage1.png`);
    this.gImgStage2.loadByURL(`${UrlManager.ROOT}image/gamePlayNotice/nanban/stage2.png`);
    this.onTap(this.gBtnShop, () => this.appDispatcher(EventName.OPEN_NANBAN_SHOP_PANEL, PropShopType.NANBAN_SCORE));
  }

  protected onGo(): void {
    if (this.isRunning(NanbanText.REFUSED)) this.appDispatcher(EventName.ENTER_WARFARE_MAP);
  }

  protected onHelp(): void {
    this.appDispatcher(EventName.OPEN_HELP_CENTER, HELP.NANBAN);
  }

  /**
   * Picks one text for each stage, and at most one of the two counts down. A state without a
   * branch here leaves both as they were.
   */
  protected override updateTime(): void {
    const { notice, gTime1, gTime2 } = this;
    if (!notice) return;
    const { state, nowTime, startTime, endTime } = notice;
    // Times are in seconds and the parameter is in minutes. With a start at 72000 and a parameter
    // of 30, the camps go at 73800: at 73000 the first stage shows 800 seconds left, and at
    // exactly 73800 the second stage takes over.
    const campsGoAt = startTime + 60 * param(PARAM_CAMP_MINUTES);
    if (state === State.NOT_START) {
      gTime1.show(BossText.IDLE);
      gTime2.show(BossText.IDLE);
    } else if (state === State.READY) {
      gTime1.show(NanbanText.CAMPS_IN, startTime - nowTime);
      gTime2.show(NanbanText.WAVES_LATER);
    } else if (state === State.IN_PROGRESS && nowTime < campsGoAt) {
      gTime1.show(NanbanText.CAMPS_STAND, campsGoAt - nowTime);
      gTime2.show(NanbanText.WAVES_LATER);
    } else if (state === State.IN_PROGRESS) {
      gTime1.show(NanbanText.CAMPS_GONE);
      gTime2.show(NanbanText.WAVES_LAST, endTime - nowTime);
    } else if (state === State.FINISH) {
      gTime1.show(NanbanText.CAMPS_GONE);
      gTime2.show(NanbanText.OVER);
    }
  }
}

/** Villages can be captured at any time, so this page has no countdown. */
export class VillageNoticeTabView extends NoticePage {
  constructor() {
    super('skins.villageNoticeTabView', Type.VILLAGE);
  }

  /**
   * Needs no isRunning check, unlike the other pages, since there are no hours to wait for.
   */
  protected onGo(): void {
    this.appDispatcher(EventName.ENTER_WARFARE_MAP);
  }

  protected onHelp(): void {
    this.appDispatcher(EventName.OPEN_COM_FUNINTRODUCT_PANEL, FunIntroductionType.VILLAGE);
  }
}

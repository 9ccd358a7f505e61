/*
 * Joins the road's events and server messages to its manager and windows. Windows send events, and
 * the listeners here open or close panels or send requests. The answers go to the manager, which
 * stores them; all but the battle report then lead to an update event, on which open windows
 * redraw from the manager's state.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { attempt } from '#core/wire/Attempt';
import { FightController } from '#fight/control/FightController';
import { M_CITY_ATTACK } from '#fight/data/messages';
import { mayUse } from '#guide/functionOpen/mayUse';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GodHeroRoadManager } from './GodHeroRoadManager';
import * as wire from './messages';
import type { DayAwardConfigVo } from './records';

export class GodHeroRoadController extends Controller {
  private readonly manager = GodHeroRoadManager.getInstance();

  override listNotification(): void {
    const windows = PopPanelManager.getInstance();
    this.addEventListener(EventName.OPEN_GOD_HERO_ROAD_MAIN_PANEL, ({ data }) => {
      if (!mayUse(SystemIconID.GOD_HERO_ROAD)) return;
      // A missing or zero chapter falls back to the furthest one unlocked, which is at least 1.
      windows.creatPanel('GodHeroRoadMainPanel')?.open(data || this.manager.getUnlockChapter());
    });
    this.addEventListener(EventName.OPEN_GOD_HERO_ROAD_BATTLE_VIEW, ({ data: id }) => {
      const stage = this.manager.getInfoFromId(id);
      if (!stage) return;
      // The window is filled from what the manager already holds. The answer to the request
      // reaches it later, through onGodHeroRoadViewHandler and the event sent there.
      windows.creatPanel('GodHeroRoadBattlePanel')?.showStage(stage);
      this.socket.request(wire.C_GOD_HERO_ROAD_VIEW, { id });
    });
    this.addEventListener(EventName.OPEN_STAR_AWARD_PANEL, ({ data }) =>
      windows.creatPanel('GodHeroRoadChapterAwardPanel', true)?.setData(data),
    );
    this.addEventListener(EventName.CLOSE_STAR_AWARD_PANEL, () => windows.closePanel('GodHeroRoadChapterAwardPanel'));
    this.addEventListener(EventName.CLOSE_GOD_HERO_ROAD_CONDITION_PANEL, () =>
      windows.closePanel('GodHeroRoadConditionPanel'),
    );
    this.addEventListener(EventName.REQUEST_GOD_HERO_ROAD_BATTLE, ({ data: id }) => {
      // The manager's attackFun sends this event inside hasSent and returns the outcome at once,
      // so the attempt has to be made while the event is handled.
      const request = attempt(wire.C_GOD_HERO_ROAD_BATTLE, { id }).until(M_CITY_ATTACK);
      const stage = this.manager.getInfoFromId(id);
      FightController.getInstance().awaitFight(request, () => stage && this.manager.embattleFun(stage));
    });
    this.addEventListener(EventName.REQUEST_GOD_HERO_ROAD_DAY_AWARD, () =>
      attempt(wire.C_GOD_HERO_ROAD_DAY_AWARD).until(wire.M_GOD_HERO_ROAD_DAY_AWARD),
    );
    this.addEventListener(EventName.REQUEST_GOD_HERO_ROAD_CHAPTER_AWARD, ({ data: awardId }) =>
      attempt(wire.C_GOD_HERO_ROAD_STAR_AWARD, { awardId }).until(wire.M_GOD_HERO_ROAD_STAR_AWARD),
    );
  }

  override registerMsgHandler(): void {
    const { socket, manager } = this;
    // The handlers are passed unbound and use `this`, so the manager goes along as the last
    // argument.
    socket.addMsgListener(wire.M_GOD_HERO_ROAD_INFO, manager.onGodHeroRoadInfoHandler, manager);
    socket.addMsgListener(wire.M_GOD_HERO_ROAD_REPORT, manager.onReportHandler, manager);
    socket.addMsgListener(wire.M_GOD_HERO_ROAD_RANK, manager.onGodHeroRoadRankInfoHandler, manager);
    socket.addMsgListener(wire.M_GOD_HERO_ROAD_VIEW, manager.onGodHeroRoadViewHandler, manager);
    // The manager only records an award's new state, so the rewards are shown here, from the
    // answer itself.
    socket.addMsgListener(wire.M_GOD_HERO_ROAD_DAY_AWARD, (answer) => {
      GetRewardTipsPanel.show(answer.awardList);
      manager.onDayAwardHandler(answer);
    });
    socket.addMsgListener(wire.M_GOD_HERO_ROAD_STAR_AWARD, (answer) => {
      GetRewardTipsPanel.show(answer.awardList);
      manager.onStarAwardHandler(answer);
    });
  }

  /**
   * Until the answer arrives, the manager holds no stars, and only stages without a predecessor
   * count as open.
   */
  override gameStartCallBack(): void {
    this.socket.request(wire.C_GOD_HERO_ROAD_INFO);
  }

  openCityStarAwardView(award: DayAwardConfigVo): void {
    PopPanelManager.creatPanel('GodHeroRoadStarAwardPanel')?.showAward(award);
  }

  /**
   * The old ranking is dropped before the panel is created, so that it can't pass for the current
   * one while the request is under way.
   */
  openRank(): void {
    this.manager.rankList = null;
    PopPanelManager.creatPanel('GodHeroRoadRankPanel', true);
    this.socket.request(wire.C_GOD_HERO_ROAD_RANK);
  }
}

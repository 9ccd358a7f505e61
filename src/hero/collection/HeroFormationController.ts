/*
 * Connects the collection with the server, its windows and the news about heroes. Messages are
 * stored in the manager before an event announces them, so listeners that read the manager find
 * the new values. News about heroes or points changes no stored progress; it just has the manager
 * work out the dots again.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroManager } from '../own/HeroManager';
import { HeroFormationManager } from './HeroFormationManager';
import { C_HERO_FORMATION_INFO, M_HERO_ACHIEVEMENT, M_HERO_FORMATION_INFO } from './messages';

const HERO_NEWS = [EventName.HERO_LIST_UPDATE, EventName.ADD_HERO_LIST, EventName.HERO_HISTORY_UPDATE];

export class HeroFormationController extends Controller {
  private readonly collection = HeroFormationManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.BOTTOM_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.HERO_FORMATION) PopPanelManager.creatPanel('hero.HeroFormationGroupView', true);
    });
    // The event's data wraps the group in `vo`, and the panel is told the group's id alone. If
    // `creatPanel` returns no panel, nothing is shown.
    this.addEventListener(EventName.SHOW_FORMATION_PANEL, ({ data }) =>
      PopPanelManager.creatPanel('hero.HeroFormationPanel')?.show(data.vo.groupId.value),
    );
    this.addEventListener(EventName.SHOW_FORMATION_ACHIEVE_PANEL, () =>
      PopPanelManager.creatPanel('hero.HeroFormationAchievePanel', true),
    );
    for (const news of HERO_NEWS) HeroManager.getInstance().addEventListener(news, this.updateDots, this);
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_HERO_FORMATION_INFO, (message) => {
      // `setInfo` works out the dots itself, so `updateDots` isn't called here as it is for
      // achievements.
      this.collection.setInfo(message);
      this.dispatcherEvent(EventName.UPDATE_FORMATION_TYPE_LIST);
    });
    this.socket.addMsgListener(M_HERO_ACHIEVEMENT, (message) => {
      // The states are all stored before the first event goes out. A message that repeats known
      // states sends no such event, but the dots are still worked out, after the loop.
      for (const changed of this.collection.setAchievements(message)) {
        this.dispatcherEvent(EventName.UPDATE_FORMATION_ACHIEVE_LIST, changed);
      }
      this.updateDots();
    });
  }

  /** Asked for at each start, not when the window opens: the collection adds to every hero's power. */
  override gameStartCallBack(): void {
    this.sendGetFormationGroupInfoCMD();
    // Each login makes a new `selfPlayerVo`, so the listener is added here.
    RoleManager.selfPlayerVo.addEventListener(SelfPlayerVo.FORMATION_VALUE_UPDATE, this.updateDots, this);
  }

  /**
   * Puts levels, counts and states back to their start, and leaves the records themselves for the
   * next login.
   */
  override clear(): void {
    this.collection.forgetProgress();
  }

  sendGetFormationGroupInfoCMD(): void {
    this.socket.request(C_HERO_FORMATION_INFO);
  }

  /**
   * The manager sends `UPDATE_FORMATION_RED` when it is done, and open windows redraw their dots
   * on that event.
   */
  private updateDots(): void {
    this.collection.updateFormationVoActiveStates();
  }
}

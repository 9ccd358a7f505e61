/*
 * Handles what passes have in common around their windows: the HUD icon, opening and closing, and
 * the claiming of rewards. Window names and the icon's id come from `manager.pass`, so the same
 * rules serve any pass. State stays in the manager; a subclass adds its messages and the three
 * claim commands.
 */
import { ClaimState } from '#activity/shared/ClaimState';
import { showTopIcon } from '#activity/shared/IconDots';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { TEXT_EVENT_OVER } from '#core/text/words';
import type { Attempt } from '#core/wire/Attempt';
import type { BaseMsg, MessageClass } from '#core/wire/BaseMsg';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { WindowName } from '#ui/window/windows';
import type { PassManager } from './PassManager';
import type { PassTrack } from './PassTrack';

export abstract class PassController extends Controller {
  constructor(readonly manager: PassManager) {
    super();
  }

  abstract getTaskRewardCMD(taskId: number): void;

  abstract getPayRewardCMD(id: number): void;

  abstract getLevelRewardCMD(id: number): void;

  override listNotification(): void {
    const { manager } = this;
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      // The event carries the id of the clicked icon, so clicks on other icons end here.
      if (data === manager.pass.icon) this.openPanel();
    });
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data }) => {
      if (data === manager.pass.icon) manager.repeatDot();
    });
    this.addEventListener(EventName.OPERATE_ACTIVITY_VISIBLE, () => this.showIcon());
    this.addEventListener(EventName.OPERATE_ACTIVITY_RED_BUBBLE, () => manager.checkRedbubbleRedBubble());
    // The manager picks today's tasks afresh at each read, so an event is enough to change both
    // the list and the dot.
    this.addEventListener(EventName.NEW_DAY, () => manager.tellTasks());
  }

  openPanel(): void {
    if (this.manager.checkCanShow()) this.open(this.manager.pass.windows.main);
    else Message.say(TEXT_EVENT_OVER);
  }

  openLevelPanel(): void {
    this.open(this.manager.pass.windows.levels);
  }

  openPayPanel(): void {
    this.open(this.manager.pass.windows.pay);
  }

  closeLevelPanel(): void {
    PopPanelManager.closePanel(this.manager.pass.windows.levels);
  }

  closePayPanel(): void {
    PopPanelManager.closePanel(this.manager.pass.windows.pay);
  }

  closeAllPanel(): void {
    const { main, levels, pay } = this.manager.pass.windows;
    for (const name of [main, levels, pay]) PopPanelManager.closePanel(name);
  }

  /** Claims a reward if it is ready, and shows it once the server has confirmed the claim. */
  protected claim(track: PassTrack, id: number, send: () => Attempt, Update: MessageClass<BaseMsg>): void {
    const goal = track.goals.find((each) => each.id === id);
    // Unknown goals and rewards that aren't ready, including those already taken, end here without
    // a command.
    if (!goal || !track.is(id, ClaimState.READY)) return;
    // The condition asks the track, not the message: an update that concerns only another goal
    // leaves this one READY and so doesn't count as success.
    send()
      .until(Update, () => track.is(id, ClaimState.TAKEN))
      .done(() => GetRewardTipsPanel.show(goal.awardList));
  }

  private open(name: WindowName): void {
    PopPanelManager.creatPanel(name, true);
  }

  private showIcon(): void {
    const isShown = this.manager.checkCanShow();
    // A pass that can't be shown any more takes its open windows along with its icon.
    if (!isShown) this.closeAllPanel();
    showTopIcon(this.manager.pass.icon, isShown);
    this.manager.checkRedbubbleRedBubble();
  }
}

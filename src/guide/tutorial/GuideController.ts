/*
 * Puts the finger, dialogues and texts of the current step on the screen, and passes the player's
 * progress on to the server. `GuideManager` holds the place in the tutorial and sends an event
 * when it moves; `onMoved` then clears the old views and leaves it to `GuideDirector` to wait for
 * a calm screen. The director calls `present`, or sends the same event again so that screens can
 * call `doGuide`. `arrow` and `view` hold what is shown, and `shownIndex` tells whether it belongs
 * to the current place.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Subscriptions } from '#engine/events/Subscriptions';
import { Clock } from '#engine/time/Clock';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { MapManager } from '#pve/campaign/data/MapManager';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { type Aim, GuideArrow } from './GuideArrow';
import { GuideConst } from './GuideConst';
import { GuideDescribeView } from './GuideDescribeView';
import { GuideDialogueView } from './GuideDialogueView';
import { GuideDirector, type Presenter } from './GuideDirector';
import { GuideManager } from './GuideManager';
import { GuideOptionView } from './GuideOptionView';
import type { GuideRow } from './GuideRow';
import { GuideTalkView } from './GuideTalkView';
import type { GuideView } from './GuideView';
import { C_GUIDE_RECORD } from './messages';
import { Prelude } from './Prelude';
import { isCalm, isFighting } from './screen';

/**
 * The step of the prelude at which leaving the fight moves the tutorial on.
 */
const PRELUDE_ENDS = 11;
const HINT_TIME = 3000;

/** Shows the tutorial's finger and its views, and saves the player's progress on the server. */
export class GuideController extends Controller implements Presenter {
  private readonly guide = GuideManager.getInstance();
  private readonly director = new GuideDirector(this);
  /**
   * Kept apart from the other listeners, as these belong to one `selfPlayerVo` and end with it.
   */
  private readonly ofPlayer = new Subscriptions(this);
  private prelude: Prelude | null = null;
  private arrow: GuideArrow | null = null;
  private view: GuideView | null = null;
  /** The place in the tutorial for which the finger or the view is shown. */
  private shownIndex = 0;

  override listNotification(): void {
    // This has to run before any `gameStartCallBack`, as the HUD and the city ask there whether the prelude is shown
    // first.
    this.addEventListener(EventName.GAME_START, this.onGameStart, this, false, 1);
    // This has to run before the screens' own listeners, which show the finger for the new step.
    this.addEventListener(EventName.DO_NEXT_GUIDE, this.onMoved, this, false, 1);
    this.addEventListener(EventName.GUIDE_STAGE_END, this.onStageEnd, this, false, 1);
    this.addEventListener(EventName.EXIT_FIGHT, this.onExitFightHandler, this);
    this.addEventListener(EventName.ATTACK_CITY, ({ data }) => {
      this.guide.foughtCityId = data?.cityId || MapManager.getInstance().attackId;
    });
    this.addEventListener(EventName.UPLOAD_GUIDE_DATA, ({ data: { stage, step } }) => {
      // The place becomes a single number: `BATTLE_4` has position 2 in the list, so its step 1 is
      // sent as 20001. The empty stage at the tutorial's end gives 99999999.
      this.socket.request(C_GUIDE_RECORD, { guideIndex: this.guide.getGuideIndex(stage, step) });
    });
  }

  override clear(): void {
    this.ofPlayer.end();
    this.clearAllGuide();
  }

  /**
   * The place in `GuideManager` stays as it is, so `resume` can clear everything and then
   * continue.
   */
  clearAllGuide(): void {
    this.removeViews();
    this.director.stop();
    this.prelude?.end();
    this.prelude = null;
  }

  /** A tap on the control first moves the tutorial to its next step, and then calls `action`. */
  doGuide(aim: Aim, action: () => void): void {
    const row = this.guide.getCurrentGuideConfig();
    const shown = this.arrow?.aim;
    // Screens are asked for the same step repeatedly, so a finger that already points at this spot
    // stays. Another position replaces it.
    if (!row || (shown?.view === aim.view && shown.x === aim.x && shown.y === aim.y)) return;
    this.showArrow(aim, row, () => {
      // The director notes the front window when the step changes. A window that `action` opens
      // afterwards therefore counts as opened during the new step.
      this.guide.recordNextGuideStep();
      action();
    });
  }

  doMainTaskGuide(aim: Aim): void {
    if (this.guide.isStageRunning || !isCalm()) return;
    const arrow = this.showArrow(aim, { isForce: false });
    // Replaces the index that `showArrow` has just stored. The next stage's first step then
    // differs from it, and `onMoved` removes the hint.
    this.shownIndex = GuideConst.MAIN_TASK_GUIDE_INDEX;
    // Hides this very arrow and not the current one, which may be a newer finger by then.
    Clock.getInstance().setTimeout(arrow.hide, arrow, HINT_TIME);
  }

  removeGuideArrow(): void {
    this.arrow?.hide();
  }

  /**
   * If the step has no dialogue or a view is already shown, nothing happens and `onEnd` isn't
   * called.
   */
  showGuideDialogue(onEnd?: () => void): void {
    const { guide } = this;
    const row = guide.getCurrentGuideConfig();
    if (!row?.isDialog || this.view) return;
    const lines = (guide.option === 2 && row.langIdArray2) || row.langIdArray || [];
    // The answer is reset only after it has chosen the lines above.
    if (row.endOption) guide.option = 0;
    const view = this.keep(new GuideDialogueView(), GuideDialogueView.REMOVE_GUIDE_DIALOGUE);
    view.show(lines, row.heroIdArray ?? [], LayerManager.guideLayer, onEnd);
  }

  showGuideOption(): void {
    const row = this.guide.getCurrentGuideConfig();
    if (!row?.isOption || this.view) return;
    const view = this.keep(new GuideOptionView(), GuideOptionView.REMOVE_GUIDE_OPTION_VIEW);
    view.show(row.langIdArray ?? [], LayerManager.guideLayer);
  }

  /**
   * `present` doesn't show this kind of step, since the parts have to come from the caller.
   */
  showGuideDescribe(groupId: number, parts: readonly DisplayObject[]): void {
    if (!this.guide.getCurrentGuideConfig()?.isDescribe || this.view) return;
    const view = this.keep(new GuideDescribeView(), GuideDescribeView.REMOVE_GUIDE_DESCRIBE);
    view.show(groupId, LayerManager.subPopGuideLayer, parts);
  }

  showGuideTalk(): void {
    const row = this.guide.getCurrentGuideConfig();
    if (!row?.isTalk || this.view) return;
    this.keep(new GuideTalkView(), GuideTalkView.REMOVE_GUIDE_TALK).show(row.talkDescLangId ?? 0);
  }

  isLeading(): boolean {
    // A finger that exists but is invisible doesn't count, so the director goes on measuring its
    // waiting time.
    return this.view !== null || (this.arrow?.visible ?? false);
  }

  present(row: GuideRow): boolean {
    // With false, the director asks the screens by `DO_NEXT_GUIDE` instead of taking the step as
    // shown.
    if (row.isStaged) return false;
    this.showGuideDialogue();
    this.showGuideOption();
    this.showGuideTalk();
    return this.view !== null;
  }

  private onGameStart(): void {
    // Each login creates a new `selfPlayerVo`, so the listener has to be added again.
    this.ofPlayer.end();
    this.ofPlayer.add(RoleManager.selfPlayerVo, SelfPlayerVo.GUIDE_INDEX_UPDATE, this.resume);
    this.resume();
  }

  /**
   * Continues at the place that the server has saved. This also runs after a reconnection, as the player's last steps
   * may not have reached the server.
   */
  private resume(): void {
    const { guide } = this;
    // This still asks about the state before `updateGuideState`, so windows are closed only if a
    // running stage is interrupted.
    if (guide.isStageRunning && !isFighting()) PopPanelManager.closeAll();
    this.clearAllGuide();
    guide.updateGuideState();
    GameManager.getInstance().isStageGuideEnd = !guide.isStageRunning;
    // Only a start from step 1 creates the prelude. From a later step the director takes over.
    if (guide.checkIsInGuide('PRELUDE', 1)) this.prelude = new Prelude();
    else this.director.watch();
  }

  private onMoved(): void {
    const { guide } = this;
    const row = guide.getCurrentGuideConfig();
    if (!row || !guide.isStageRunning) return;
    GameManager.getInstance().isStageGuideEnd = false;
    // The director also sends this event for a step that hasn't changed. The views and its timers
    // must then stay, or the time after which it gives up would start again and again.
    if (this.shownIndex !== guide.getGuideIndex()) {
      this.removeViews();
      this.director.newStep();
      this.shownIndex = guide.getGuideIndex();
    }
    // The prelude covers the whole screen, so its steps can be shown at once.
    if (guide.getGuideStage() === GuideConst.PRELUDE) this.present(row);
    else this.director.watch();
  }

  private onStageEnd(): void {
    GameManager.getInstance().isStageGuideEnd = true;
    this.removeViews();
    // As no stage is running now, this stops leading and looks for the next stage, unless the
    // whole tutorial is over.
    this.director.watch();
  }

  private onExitFightHandler(): void {
    if (!this.guide.checkIsInGuide('PRELUDE', PRELUDE_ENDS)) return;
    this.prelude = null;
    // The tutorial moves on first, so that listeners of `START_GAME_VIEW` find it past this step.
    this.guide.recordNextGuideStep();
    this.dispatcherEvent(EventName.START_GAME_VIEW);
  }

  private showArrow(aim: Aim, row: GuideRow, onTap?: () => void): GuideArrow {
    // The old finger has to go first, because its listener sets `arrow` to null whichever finger
    // is stored there.
    this.removeGuideArrow();
    const arrow = new GuideArrow(aim, row, onTap);
    arrow.addEventListener(GuideArrow.REMOVE_GUIDE_ARROW, () => (this.arrow = null), this);
    this.arrow = arrow;
    this.shownIndex = this.guide.getGuideIndex();
    arrow.show();
    return arrow;
  }

  private keep<View extends GuideView>(view: View, removal: string): View {
    // `removal` must be the event that this view sends when it is done. Otherwise `view` stays set
    // and the checks in the `show` methods refuse the next one.
    view.addEventListener(removal, () => (this.view = null), this);
    this.view = view;
    this.shownIndex = this.guide.getGuideIndex();
    return view;
  }

  private removeViews(): void {
    this.removeGuideArrow();
    this.view?.removeFromParent();
    this.view = null;
    // With 0, `onMoved` treats the step as new, even if the place is the same as before.
    this.shownIndex = 0;
  }
}

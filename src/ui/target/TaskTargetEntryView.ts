/*
 * Draws the next task award on the main screen, with its icon, count and progress bar, and asks
 * for the target window on a tap. `onUpdateHandler` receives the current target, while the
 * progress and the flag come from `targetProgress`. That flag controls both the red dot and the
 * glow. The red dot is also updated by an event, and the glow ends when the view is deactivated.
 */
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { PropVo } from '#items/prop/PropVo';
import { iconUrlOf } from '#items/prop/propOf';
import { BaseContainer } from '../base/BaseContainer';
import { Effect } from '../effect/Effect';
import { Label } from '../text/Label';
import { UIManager } from '../widget/UIManager';
import type { UIProgressBar } from '../widget/UIProgressBar';
import { targetProgress } from './targetProgress';

const ABOVE_BOTTOM = 380;
const GLOW = 5048;
const GLOW_SCALE = 0.75;

/** A task target, with the count that the player has to reach and the awards for it. */
interface Target {
  readonly taskCount: number;
  readonly awards: readonly Pick<PropVo, 'tid' | 'count'>[];
}

/** Shows the next award of the task targets on the main screen. A tap opens the window of the task targets. */
export class TaskTargetEntryView extends BaseContainer {
  gIcon: Image;
  private gBar: UIProgressBar;
  private gTxtCount: Label;
  private gRedTip: Image;
  /**
   * Set exactly while the glow is shown, so it also tells `glow` whether there is one.
   */
  private gEffect: Effect | null;

  protected override configUI(): void {
    this.width = 80;
    this.height = 81;
    // The distance is measured from the lower edge. A stage height of 1136 gives a y of 756.
    this.position.set(10, GameUtil.stageHeight - ABOVE_BOTTOM);
    this.touchArea = true;
    this.gEffect = null;
    this.addPicture('taskTarget_json.entryBg_png', 0, 0);
    // Later children cover earlier ones, so the icon has to be added between the background and
    // the plate for the name.
    this.gIcon = this.addChild(new Image());
    this.addPicture('taskTarget_json.nameBg_png', 0, 0);
    this.addPicture('taskTarget_json.numBg_png', 25, 55);
    const groove = this.addPicture('taskTarget_json.bar_bg_png', 5, 75);
    groove.width = 77;
    groove.height = 12;
    this.gBar = UIManager.createProgressBar(new Image('taskTarget_json.bar_png'), groove, 2, 1, 2, 1, 18);
    this.gTxtCount = this.addChild(new Label());
    this.gTxtCount.position.set(25, 50);
    this.gTxtCount.width = 38;
    this.gTxtCount.size = 18;
    this.gTxtCount.stroke = 2;
    this.gTxtCount.textAlign = 'center';
    this.gRedTip = this.addChild(new Image('mainUI_json.mainUI_redTips_png'));
    this.gRedTip.x = 50;
    this.gRedTip.visible = false;
  }

  /**
   * Only the first award is shown. With an empty list, the icon and the count are cleared, but the
   * bar still shows the progress.
   */
  onUpdateHandler({ awards: [award], taskCount }: Target): void {
    if (award) this.gIcon.loadByURL(iconUrlOf(award.tid));
    else this.gIcon.reset();
    this.gTxtCount.text = award ? `x${award.count}` : '';
    this.gBar.setValue(targetProgress.num(), taskCount);
    this.glow(targetProgress.flag());
    this.updateRedTip();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.UPDATE_CHAPTERAWARD_TIPS, this.updateRedTip);
  }

  protected override registerWidgetEventsHandler(): void {
    this.listen(this, EngineTouchEvent.TOUCH_TAP, this.openTargets);
  }

  override deActive(): void {
    super.deActive();
    // Ends the effect with the view. It comes back with the next `onUpdateHandler` if the flag is
    // set.
    this.glow(false);
  }

  private addPicture(source: string, x: number, y: number): Image {
    const picture = this.addChild(new Image(source));
    picture.position.set(x, y);
    return picture;
  }

  private updateRedTip(): void {
    this.gRedTip.visible = targetProgress.flag();
  }

  private glow(on: boolean): void {
    // Each update calls this, so a glow that already runs is kept. Otherwise effects would pile
    // up, and only the last could be reset.
    if (on && !this.gEffect) {
      this.gEffect = Effect.createEffect(GLOW);
      this.gEffect.customScaleX = GLOW_SCALE;
      this.gEffect.customScaleY = GLOW_SCALE;
      this.gEffect.showEffect(40, 40, this, 1);
    } else if (!on) {
      this.gEffect?.reset();
      this.gEffect = null;
    }
  }

  private openTargets(): void {
    this.appDispatcher(EventName.OPEN_TASK_TARGET_PANEL);
  }
}

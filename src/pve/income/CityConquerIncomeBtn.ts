/*
 * Shows the gathering income as a button with a progress bar, a time and a chest whose look
 * depends on the time gathered. `updateView` takes the state from `MapManager` and starts the
 * count, which `tick` then carries on by itself. The same counter can also run down to 0 or give
 * way to a fixed text. The `show...` methods replace one another, and `gMaximum` holds the current
 * direction. Deactivation stops the timer and drops the effect; the next activation sets them up
 * again.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { MapManager } from '../campaign/data/MapManager';
import { ExperienceRows } from './ExperienceRows';
import { EXPERIENCE, experienceIn, fullTime, gatheredTime, tierOf } from './incomeRules';

/**
 * The timer's interval. `tick` changes the count by one second, so the two must agree.
 */
const SECOND_IN_TICKS = 2;
const PRESSED = 1.1;
const { TOUCH_BEGIN, TOUCH_END, TOUCH_CANCEL, TOUCH_RELEASE_OUTSIDE } = EngineTouchEvent;

/** The chest on the campaign's map, which fills while the income gathers. */
export class CityConquerIncomeBtn extends BaseContainer {
  static readonly EVENT_COUNT_DOWN_COMPLETE = 'ComIconFunButton_countDownComplete';

  gFace: Group;
  gImgIcon: Image;
  gImgRed: Image;
  gImgBar: Image;
  gImgBarBg: Image;
  gTxtTips: Label;
  gExperience: Group;
  private gRows: ExperienceRows;
  private gBar: UIProgressBar;
  /**
   * The seconds shown, kept between 0 and `gMaximum` by `showCount`.
   */
  private gCount: number;
  /** The number up to which the button counts; null if it counts down. */
  private gMaximum: number | null;
  private gIsRunning: boolean;
  /**
   * The effect that belongs to the current tier; `gEffect` is the one on display, which may still
   * be another.
   */
  private gEffectId: number;
  private gEffect: { readonly id: number; readonly clip: Effect } | null;
  private gOnTap?: () => void;

  constructor() {
    super('skins.cityConquerIncomeBtnSkin');
  }

  protected override configUI(): void {
    this.gRows = new ExperienceRows(this.gExperience, { width: 124, iconSize: 32, valueX: 38, named: false });
    this.gBar = UIManager.createProgressBar(this.gImgBar, this.gImgBarBg, 0, 0, 3, 3);
    this.touchArea = true;
    // With this and `touchArea`, touches go to the button as a whole and not to its parts.
    this.touchChildren = false;
    this.changIconSource(0);
    // The callback is looked up at the tap, so `setBackFun` may be called later or repeatedly; the
    // last one counts.
    this.onTap(this, () => this.gOnTap?.());
    this.addEventListener(TOUCH_BEGIN, () => this.gFace.scale.set(PRESSED));
    // All ways in which a touch can end are covered, or the face could stay enlarged.
    for (const type of [TOUCH_END, TOUCH_CANCEL, TOUCH_RELEASE_OUTSIDE])
      this.addEventListener(type, () => this.gFace.scale.set(1));
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_LOOP_AWARD_INFO, this.updateView);
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    this.removeTips();
    this.stop();
    this.dropEffect();
  }

  setBackFun<Args extends unknown[]>(callback: (...args: Args) => void, owner?: unknown, ...args: Args): void {
    this.gOnTap = () => callback.apply(owner, args);
  }

  setStyle(iconSource: string, _flag?: boolean, tip = ''): void {
    this.showStrTips(tip);
    this.gImgIcon.source = iconSource;
  }

  showStrTips(text: string): void {
    // A running count would overwrite the text at its next tick.
    this.stop();
    this.gTxtTips.text = text;
    this.gTxtTips.visible = text !== '';
  }

  showTimeTips(seconds: number, countsDown: boolean): void {
    this.gMaximum = null;
    this.showCount(seconds);
    if (countsDown) this.start();
    else this.stop();
  }

  /**
   * Counts up from `seconds`. If that is already the maximum, the first tick stays there, stops
   * the timer and reports the completion.
   */
  showAddTimeTips(seconds: number, maximum: number): void {
    this.gMaximum = maximum;
    this.showCount(seconds);
    this.start();
  }

  removeTips(): void {
    this.gTxtTips.visible = false;
  }

  updateView(): void {
    const map = MapManager.getInstance();
    const awards = map.getLoopAwardInfo()?.awardlist;
    this.gImgRed.visible = map.isLoopAwardReady;
    if (!awards) {
      this.gRows.show([]);
      return;
    }
    // An empty list still shows a row for each kind of experience, while missing information above
    // shows none.
    this.gRows.show(awards.length ? experienceIn(awards) : EXPERIENCE.map((tid) => new ComPropNumVo(tid)));
    this.showAddTimeTips(gatheredTime(), fullTime());
  }

  changIconSource(seconds: number): void {
    const { icon, effect } = tierOf(seconds);
    if (this.gImgIcon.source !== icon) this.gImgIcon.source = icon;
    this.gEffectId = effect;
  }

  showEffect(): void {
    // Called at each tick while counting up, so an unchanged effect must go on playing and not
    // start anew.
    if (this.gEffect?.id === this.gEffectId) return;
    this.dropEffect();
    const { x, y, width, height } = this.gImgIcon;
    this.gEffect = { id: this.gEffectId, clip: Effect.createEffect(this.gEffectId) };
    this.gEffect.clip.showEffect(x + width / 2, y + height / 2, this.gFace);
  }

  private showCount(seconds: number): void {
    const { gMaximum } = this;
    // With a maximum of 100, 130 becomes 100. When counting down there is no upper limit, and -1
    // becomes 0.
    this.gCount = Math.max(0, Math.min(seconds, gMaximum ?? seconds));
    this.gTxtTips.visible = true;
    this.gTxtTips.text = TimeUtil.getTimeStrBySeconds5(this.gCount);
    this.gBar.setValue(gMaximum ? this.gCount : 0, gMaximum ?? 0);
    // The chest's tier and effect follow gathered time only, so a countdown leaves them as they
    // are.
    if (gMaximum === null) return;
    this.changIconSource(this.gCount);
    this.showEffect();
  }

  private tick(): void {
    this.showCount(this.gCount + (this.gMaximum === null ? -1 : 1));
    // The end is `gMaximum` when counting up and 0 when counting down. The timer is stopped before
    // the event, so a listener may start a new count.
    if (this.gCount !== (this.gMaximum ?? 0)) return;
    this.stop();
    this.dispatchEventWith(CityConquerIncomeBtn.EVENT_COUNT_DOWN_COMPLETE);
  }

  private start(): void {
    // Updates call this repeatedly; without the check the timer would be added again each time. A
    // running timer simply goes on from the new number.
    if (!this.gIsRunning) Timer.add(SECOND_IN_TICKS, 0, this, this.tick);
    this.gIsRunning = true;
  }

  private stop(): void {
    this.gIsRunning = false;
    Timer.remove(this, this.tick);
  }

  private dropEffect(): void {
    this.gEffect?.clip.reset();
    this.gEffect = null;
  }
}

import { ColorUtil } from '#core/color/ColorUtil';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { StringUtil } from '#core/text/StringUtil';
import { Timer } from '#core/time/Timer';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Effect } from '#ui/effect/Effect';
import { CountDownView } from '#ui/text/CountDownView';
import { Label } from '#ui/text/Label';
import { BaseIcon, ICON_WIDTH } from './BaseIcon';

const TEXT_Y = 65;
const TEXT_WIDTH = 100;
const EFFECT_SCALE = 0.6;
const COUNTDOWN_SIZE = 18;
const COUNTDOWN_STROKE = 0x2e4601;
const WAR_ICONS: readonly number[] = [
  SystemIconID.ROYAL_BATTLE,
  SystemIconID.NANBAN_INVASION,
  SystemIconID.FAMOUS_BOSS,
  SystemIconID.FAMOUS_BOSS2,
];

/** The time left, as the main screen writes it. Beside a hundred days or more, there is no room for the hours. */
export function timeText(seconds: number): string {
  if (seconds <= TimeUtil.DAY_SECOND) return TimeUtil.getTimeStrBySeconds7(seconds);
  const isLong = seconds >= 100 * TimeUtil.DAY_SECOND;
  return TimeUtil.getTimeStrBySeconds4(isLong ? seconds - (seconds % TimeUtil.DAY_SECOND) : seconds);
}

/** The icon that all bars use. It can have a text or a countdown below its picture, and a light around it. */
export class ActivityBaseIcon extends BaseIcon {
  gStateTxt: Label;
  gEffect: Effect | null = null;
  gTimeView: CountDownView | null = null;
  /** Called when the text below the icon has appeared or disappeared, so that the bar can make room. */
  onCaption?: () => void;
  private gleftTime = 0;

  constructor(systemId = 0) {
    super(systemId);
    if (systemId === SystemIconID.FIRST_PAY_ICON) {
      this.setBtnAssetByUrl(`resource/assets/image/mainUI/icon/mainUI_${systemId}.png`);
    } else this.showPicture(systemId);
  }

  protected override initView(): void {
    super.initView();
    const text = this.addChild(new Label());
    text.position.set((ICON_WIDTH - TEXT_WIDTH) / 2, TEXT_Y);
    text.width = TEXT_WIDTH;
    text.size = 18;
    text.textAlign = 'center';
    text.textColor = ColorUtil.GREEN_NUM;
    // The text has an outline, since the scene behind it may have any colour.
    text.stroke = 2;
    this.gStateTxt = text;
  }

  get showCountdown(): boolean {
    return this.gTimeView !== null;
  }

  /** Whether there is a text or a countdown below the icon's name. */
  get hasCaption(): boolean {
    return this.showCountdown || this.gStateTxt.text !== '';
  }

  set stateTxt(text: string) {
    const had = this.hasCaption;
    this.gStateTxt.text = text;
    if (this.hasCaption !== had) this.onCaption?.();
  }

  set txtY(y: number) {
    this.gStateTxt.y = y;
  }

  set strokeColor(color: number) {
    this.gStateTxt.strokeColor = color;
  }

  /** Shows an effect on the icon. While there is one, others are ignored. */
  addEffect(effectId: number): void {
    if (this.gEffect) return;
    this.gEffect = Effect.createEffect(effectId);
    this.gEffect.scale.set(EFFECT_SCALE);
    this.gEffect.showEffect(33, 33, this);
  }

  removeEffect(): void {
    this.gEffect?.reset();
    this.gEffect = null;
  }

  /** Makes the text count down to `endTime`, in the server's seconds. After that it is empty. */
  update(endTime = 0, _text = ''): void {
    this.gleftTime = endTime;
    Timer.add(1, 0, this, this.onTick);
  }

  /** Adds a countdown. "{0}" in the pattern is replaced by the time. A running countdown keeps its old pattern. */
  addCountDown(endTime: number, pattern = ''): void {
    if (!this.gTimeView) {
      const view = this.addChild(new CountDownView());
      view.size = COUNTDOWN_SIZE;
      view.setStyle(StringUtil.substitute(pattern, '{2}:{1}:{0}'));
      view.setTxtStrokeColor(COUNTDOWN_STROKE);
      if (WAR_ICONS.includes(this.systemId)) view.position.set(-2, 68);
      else view.position.set(8, 88);
      view.addEventListener(EngineEvent.COMPLETE, this.removeCountDown, this);
      this.gTimeView = view;
      this.onCaption?.();
    }
    this.gTimeView.endTime = endTime;
  }

  removeCountDown(): void {
    if (!this.gTimeView) return;
    this.gTimeView.removeFromParent();
    this.gTimeView.dispose();
    this.gTimeView = null;
    this.onCaption?.();
  }

  override dispose(): void {
    super.dispose();
    // The callback is removed first. `removeCountDown` would call it, and the bar would then show the icon again.
    this.onCaption = undefined;
    this.removeEffect();
    this.removeCountDown();
    Timer.remove(this, this.onTick);
  }

  private onTick(): void {
    const left = this.gleftTime - GameManager.getInstance().serverSec;
    this.stateTxt = left > 0 ? timeText(left) : '';
    if (left <= 0) Timer.remove(this, this.onTick);
  }
}

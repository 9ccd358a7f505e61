/*
 * Provides the common part of the event pages. Activation fills in the awards once, then updates
 * the times at once and by a timer until the page is deactivated. Subclasses say what the buttons
 * do and may override `updateTime`. `SingleTimePage` does so by choosing a text, and where needed
 * a countdown, from the notice's state.
 */
import type { Image } from '#core/picture/Image';
import { Timer } from '#core/time/Timer';
import { UrlManager } from '#core/url/UrlManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { type GamePlayNoticeConfigVo, GamePlayNoticeState as State } from './GamePlayNoticeConfigVo';
import { GamePlayNoticeManager } from './GamePlayNoticeManager';
import type { NoticeTime } from './NoticeTime';

interface IGamePlayNoticeTabView {
  readonly type: number;
}

/** The page of an event on the world map: its awards, its times, and a button that leads there. */
export abstract class NoticePage extends BaseContainer implements IGamePlayNoticeTabView {
  gImgBg: Image;
  gAwards: PropRow;
  gBtnGo: SimpleButton;
  gBtnHelp: SimpleButton;
  protected readonly notice: GamePlayNoticeConfigVo | null;

  constructor(
    skinName: string,
    readonly type: number,
  ) {
    super(skinName);
    this.anchors = { top: 0, bottom: 0 };
    // Looked up once and kept for the life of the page. It is null if the table has no event of
    // this type, so its users have to allow for that.
    this.notice = GamePlayNoticeManager.getInstance().getConfigVoByType(type);
    this.gImgBg.loadByURL(UrlManager.getGamePlayNoticeBg(type));
    this.onTap(this.gBtnGo, this.onGo);
    this.onTap(this.gBtnHelp, this.onHelp);
  }

  override active(): void {
    super.active();
    this.updateAward();
    // Fills in the times right away instead of waiting for the timer's first call.
    this.updateTime();
    Timer.add(2, 0, this, this.updateTime);
  }

  override deActive(): void {
    super.deActive();
    // Must name the same owner and method as `Timer.add`, or the closed page would go on updating.
    Timer.remove(this, this.updateTime);
  }

  protected abstract onGo(): void;
  protected abstract onHelp(): void;

  /** Runs every second. */
  protected updateTime(): void {}

  /** Returns false if the event isn't running, and tells the player so by the text `refusal`. */
  protected isRunning(refusal: number): boolean {
    // A missing notice counts as not running, so the refusal appears then as well.
    const runs = this.notice?.state === State.IN_PROGRESS;
    if (!runs) Message.say(refusal);
    return runs;
  }

  private updateAward(): void {
    // Shows only the first list in `awardList`, as items with count 0. Without a notice or a list
    // the row is empty.
    this.gAwards.show((this.notice?.awardList[0] ?? []).map((tid) => ({ tid, count: 0 })));
  }
}

export interface TimeTexts {
  readonly idle: number;
  readonly startsIn: number;
  readonly endsIn: number;
  readonly over: number;
}

/** The page of an event with a single period. */
export abstract class SingleTimePage extends NoticePage {
  gTime: NoticeTime;
  /**
   * A field of a subclass gets its value only after this class's constructor has run, so `texts`
   * must not be read there. `updateTime` first needs it in `active`.
   */
  protected abstract readonly texts: TimeTexts;

  protected override updateTime(): void {
    const { notice, gTime, texts } = this;
    if (!notice) return;
    // These times are seconds since midnight, so a difference is the time left: at 19:59 (71940),
    // a start at 20:00 (72000) gives 60. In state `NOT_OPEN` no branch applies and the last text
    // stays.
    const { state, nowTime, startTime, endTime } = notice;
    if (state === State.NOT_START) gTime.show(texts.idle);
    if (state === State.READY) gTime.show(texts.startsIn, startTime - nowTime);
    if (state === State.IN_PROGRESS) gTime.show(texts.endsIn, endTime - nowTime);
    if (state === State.FINISH) gTime.show(texts.over);
  }
}

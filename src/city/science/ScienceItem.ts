/*
 * Draws a science as a list row whose button opens the details, asks for help or speeds up the
 * research, depending on the state. The row follows its record only while it is displayed:
 * `follow` ends the subscriptions to the former record and makes new ones when the data or the
 * display changes. A data change redraws the whole row. Changes of the queue or of the help list
 * redraw only the part in `showWork`, which also runs the countdown.
 */
import { EventName } from '#core/bus/EventName';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { CountryManager } from '#country/nation/CountryManager';
import { HelpType } from '#country/nation/constants';
import { Subscriptions } from '#engine/events/Subscriptions';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { UIProgressBar } from '#ui/widget/UIProgressBar';
import { ScienceInfoVo } from './ScienceInfoVo';
import { bonusMarkup, progressText } from './scienceTexts';

const TEXT_LOCKED = 1000345;
const TEXT_RESEARCH = 2106;
const TEXT_SPEED_UP = 2104;
const TEXT_ASK_HELP = 1000252;
export const EFFECT_RESEARCH = 5013;
const EFFECT_GUIDE = 9005;
const LOCKED_TINT = 0x777777;

/** The row of a science in the academy's list. */
export class ScienceItem extends BaseItemRenderer<ScienceInfoVo> {
  gImgIcon: Image;
  gImgLock: Image;
  gImgFull: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtDesc: Label;
  gTxtLock: Label;
  gGroupTime: Group;
  gImgGroove: Image;
  gImgBar: Image;
  gTxtTime: Label;
  gBtnStudy: SimpleButton;
  private gProgress: UIProgressBar;
  private ring: LoopingEffect;
  private gleam: Effect | null;
  /**
   * Kept apart from the subscriptions made with `listen`, because they must end when the row gets
   * another science, even while it stays on display.
   */
  private ofRecord: Subscriptions;

  constructor() {
    super('skins.scienceItem');
  }

  protected override configUI(): void {
    this.gProgress = new UIProgressBar(this.gImgBar, this.gImgGroove);
    this.ring = new LoopingEffect(EFFECT_RESEARCH, (effect) => {
      effect.scale.set(0.88, 0.88);
      effect.showEffect(75, 71, this);
    });
    this.ofRecord = new Subscriptions(this);
    this.onTap(this.gBtnStudy, this.onSelectHandler);
  }

  protected override drawRow(): void {
    // The gleam was meant for the former science and mustn't pass to the next one that uses this
    // row.
    this.removeGuideEffect();
    this.follow();
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_COUNTRY_HELP_LIST, this.showWork);
    this.listen(EventName.UPDATE_COUNTRY_HELP_ITEM, this.showWork);
    this.follow();
  }

  override deActive(): void {
    super.deActive();
    this.ofRecord.end();
    this.ring.shown = false;
    this.removeGuideEffect();
  }

  onSelectHandler(): void {
    // These cases must match the button's text in `showWork`, which tests the same conditions: no
    // running research, then help that can be asked for, then speeding up.
    const { id, queueID, isStudying } = this.data;
    this.removeGuideEffect();
    if (!isStudying) this.appDispatcher(EventName.OPEN_SCIENCE_DETAILS_VIEW, id);
    else if (this.wantsHelp)
      this.appDispatcher(EventName.SEND_COUNTRY_HELP, { helpType: HelpType.RESEARCH, helpId: id });
    else this.appDispatcher(EventName.OPEN_SPEED_UP_PANEL_NEW, queueID);
  }

  showGuideEffect(): void {
    // A second effect would replace the reference to the first, which `removeGuideEffect` could
    // then no longer remove.
    if (!this.gBtnStudy.visible || this.gleam) return;
    this.gleam = Effect.createEffect(EFFECT_GUIDE);
    this.gleam.isFrameAnimation = true;
    this.gleam.touchEnabled = false;
    this.gleam.scale.set(0.82, 0.82);
    this.gleam.showEffect(60, 25, this.gBtnStudy);
  }

  private get wantsHelp(): boolean {
    return CountryManager.getInstance().help.canAskHelp(this.data.id, HelpType.RESEARCH);
  }

  private removeGuideEffect(): void {
    this.gleam?.reset();
    // Without this, `showGuideEffect` would take the gleam for present and never show it again.
    this.gleam = null;
  }

  private follow(): void {
    this.ofRecord.end();
    // Called both when data arrives and when the row is displayed. Whichever comes first stops
    // here, and the other one subscribes and draws.
    if (!this.data || !this.gAlreadyShowed) return;
    this.ofRecord.add(this.data, ScienceInfoVo.SCIENCE_DATA_CHANGE, this.show);
    this.ofRecord.add(this.data, ScienceInfoVo.QUEUE_DATA_CHANGE, this.showWork);
    this.show();
  }

  private show(): void {
    const { iconUrl, name, isUnlocked, isAtTop, buildLv } = this.data;
    this.gImgIcon.source = iconUrl;
    // White leaves the picture's colours as they are, which also undoes the grey of a locked
    // science drawn in this row before.
    this.gImgIcon.tint = isUnlocked ? 0xffffff : LOCKED_TINT;
    this.gTxtName.text = name;
    this.gTxtLevel.text = progressText(this.data);
    this.gTxtDesc.htmlText = bonusMarkup(this.data);
    this.gImgFull.visible = isAtTop;
    this.gImgLock.visible = !isUnlocked;
    this.gTxtLock.visible = !isUnlocked;
    this.gTxtLock.text = LanguageUtil.getLanguage(TEXT_LOCKED, buildLv);
    this.gBtnStudy.visible = isUnlocked && !isAtTop;
    this.showWork();
  }

  private showWork(): void {
    // The help events come from the bus and not from the record, so they can arrive while the row
    // has no data.
    if (!this.data) return;
    const queue = this.data.isStudying ? this.data.queueVo : null;
    // Stopped before anything else, as the label may still be counting down for an earlier queue
    // or an earlier end time.
    stopCountDown(this.gTxtTime);
    this.ring.shown = !!queue;
    this.gGroupTime.visible = !!queue;
    this.gBtnStudy.source = `skin_button_json.skin_button_${queue ? 5 : 4}_png`;
    if (!queue) {
      this.gBtnStudy.textId = TEXT_RESEARCH;
      return;
    }
    this.gBtnStudy.textId = this.wantsHelp ? TEXT_ASK_HELP : TEXT_SPEED_UP;
    // The bar's full length runs to `constEndTime`, but the countdown runs to `endTime`. With a
    // start of 1000 and a `constEndTime` of 1600, the total is 600; when 150 are left, the bar
    // stands at 450 of 600, whatever `endTime` is.
    const total = queue.constEndTime - queue.startTime;
    const write = (left: number) => {
      this.gProgress.setValue(total - left, total);
      return TimeUtil.getTimeStrBySeconds7(left);
    };
    // At the end the part is drawn again. With no time left `isStudying` is false, so the ring and
    // the bar vanish and the button offers research.
    countDown(this.gTxtTime, queue.endTime, write, () => this.showWork());
  }
}

/*
 * Lets the player set a count with a slider and spends that many items on a job. A subclass opens
 * it through `showFor`, which stores the job and the item, refuses if no item is owned or needed,
 * and suggests a count. Slider changes and the timer both go through `choose`, which holds the
 * count within its limits and redraws the slider and the texts, so `count` is up to date when the
 * use button reads it.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { LumHSlider } from '#ui/widget/LumHSlider';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { colouredTime } from './colouredTime';
import type { SpeedUpJob } from './SpeedUpJob';
import { spendItems } from './speedUps';

const TEXT_NONE_OWNED = 1000012;
const TEXT_NONE_NEEDED = 1000013;
const TEXT_TO_COVER = 1000459;
const TITLE = 59;
const BARS = 'skin_progressbar_json';

/** The dialog in which the player chooses how many items of one kind he uses on a job. */
export abstract class SpeedUpBatchView extends PopPanel {
  gProp: PropGrid;
  gPropName: Label;
  gDesTxt: Label;
  gTxtLeft: Label;
  gTxtCount: Label;
  gTxtTotal: Label;
  gSliderPlace: Group;
  gBtnCancel: SimpleButton;
  gBtnUse: SimpleButton;
  gSlider: LumHSlider;
  private job: SpeedUpJob;
  private tid = 0;
  private count = 1;

  constructor() {
    // A tap outside doesn't close this window, as a finger may slip off the slider.
    super('skins.QueueSpeedItemBatchUseView', { ...Frame.DIALOG_NO_STRIP, closeType: -1 });
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    const { gSliderPlace } = this;
    const slider = gSliderPlace.addChild(new LumHSlider(gSliderPlace.width, gSliderPlace.height));
    slider.setTrackStyle(`${BARS}.bar_10_png`, 24, { x: 33, y: 8, width: 2, height: 8 });
    slider.setTracklightStyle(`${BARS}.bar_11_png`, 16, { x: 33, y: 7, width: 2, height: 2 });
    slider.setThumbStyle(`${BARS}.block_1_png`, 47);
    slider.addEventListener(EngineEvent.CHANGE, () => this.choose(slider.pendingValue));
    this.gSlider = slider;
    this.onTap(this.gBtnCancel, this.close);
    // Job, item and count are read at the tap, as they change after this handler is set.
    this.onTap(this.gBtnUse, () => spendItems(this.job, this.tid, this.count, () => this.close()));
  }

  protected showFor(job: SpeedUpJob, tid: number): void {
    this.job = job;
    // `owned` and `effect` read this field, so it has to be set before either is used.
    this.tid = tid;
    const { owned } = this;
    if (!owned || !job.toCover) {
      // Owning none is reported first, even if the job needs no more items either.
      Message.say(owned ? TEXT_NONE_NEEDED : TEXT_NONE_OWNED);
      return;
    }
    const item = PropManager.getInstance().getPropConfigData(tid);
    this.gProp.setData(tid, owned);
    this.gPropName.htmlText = item?.colorName ?? '';
    this.gDesTxt.htmlText = item?.des ?? '';
    // For a job without free seconds the time to cover equals the time left, so this line is
    // hidden.
    this.gTxtLeft.visible = job.free > 0;
    // Suggests the largest count that wastes no time.
    this.choose(Math.floor(job.toCover / this.effect));
    this.open();
  }

  override active(): void {
    super.active();
    Timer.add(1, 0, this, this.tick);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.tick);
  }

  private get owned(): number {
    return BagManager.getInstance().getPropCountByTid(this.tid);
  }

  private get effect(): number {
    return this.job.effectOf(this.tid);
  }

  /**
   * The time to cover shrinks while the dialog is open. Passing the same count again lowers it as
   * soon as the new limit is smaller.
   */
  private tick(): void {
    if (this.job.toCover && this.owned) this.choose(this.count);
    else this.close();
  }

  private choose(wanted: number): void {
    const { gSlider, effect } = this;
    const { toCover } = this.job;
    // With 430 seconds to cover and items of 300 seconds the limit is 2, as the last item may
    // overshoot, while `showFor` suggests 1. Owning a single item lowers the limit to 1.
    const most = Math.max(1, Math.min(Math.ceil(toCover / effect), this.owned));
    this.count = Math.max(1, Math.min(wanted, most));
    // The slider's range starts at 0. Otherwise the bar would be empty if 1 is the only possible count.
    gSlider.setCusRange(0, most);
    gSlider.value = this.count;
    this.gTxtCount.text = `${this.count}/${most}`;
    this.gTxtLeft.htmlText = LanguageUtil.getLanguage(TEXT_TO_COVER, colouredTime(toCover));
    this.gTxtTotal.htmlText = LanguageUtil.getLanguage(this.job.terms.textTotal, colouredTime(this.count * effect));
  }
}

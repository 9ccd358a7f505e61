/*
 * Shows one place's awards, texts and time line in a dialog. `showPanel` stores the record in
 * `detail` before anything else, because the `time` getter reads it there, at once and again on
 * each timer call. It then sets the layout by the place's type, fills the texts and awards, and
 * decides whether a timer is needed. The timer calls `onTick` until the time is over or the panel
 * is deactivated.
 */
import { MapType } from '#core/const/MapType';
import { TimeUtil } from '#core/date/TimeUtil';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { MapAwardStrip } from '../point/MapAwardStrip';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';

const VILLAGE_TEXTS = { title: 5103, tip: 1000304 };
const CITY_TEXTS = { title: 32578, tip: 1000305 };
const BOX_TEXTS = { title: 7503022, tip: 7503023 };
/**
 * A type without an entry, such as `MapType.CITY_RES`, gets `CITY_TEXTS` in `showPanel`.
 */
const TEXTS: Readonly<Record<number, typeof CITY_TEXTS | undefined>> = {
  [MapType.VILLAGE]: VILLAGE_TEXTS,
  [MapType.TREASURE_BOX]: BOX_TEXTS,
};
const TEXT_TIME_LEFT = 1000513;
const TEXT_TIME_PATTERN = 1000563;
const TEXT_NOBODY = 994225;
const WIDTH = 588;
const GAP = 10;
const BELOW_OUTPUT = 25;

/**
 * What a village or a nation's city gives to the first player who takes it, and to each later owner. Also used for a
 * treasure box.
 */
export class MapPointDetailsPanel extends PopPanel {
  gGroupFirst: Group;
  gTxtFirstName: Label;
  gFirstAwards: MapAwardStrip;
  gGroupOutput: Group;
  gTxtCaptureTitle: Label;
  gTxtTime: Label;
  gTxtCaptureTip: Label;
  gTxtNoAward: Label;
  gOutputAwards: MapAwardStrip;
  private detail: MapCheckVo;

  constructor() {
    super('skins.mapPointDetailsPanel', Frame.DIALOG);
    this.setSubImgTitle(51);
  }

  override deActive(): void {
    super.deActive();
    // Without this the timer would go on calling `onTick` after the panel has been deactivated.
    Timer.remove(this, this.onTick);
  }

  showPanel(detail: MapCheckVo): void {
    const { type, outputAwards } = detail;
    const texts = TEXTS[type] ?? CITY_TEXTS;
    this.detail = detail;
    this.showFirst(type !== MapType.TREASURE_BOX);
    this.open();
    this.gTxtFirstName.text = detail.firstName || LanguageUtil.getLanguage(TEXT_NOBODY);
    this.gTxtCaptureTitle.text = LanguageUtil.getLanguage(texts.title);
    this.gTxtCaptureTip.text = LanguageUtil.getLanguage(texts.tip);
    this.gTxtCaptureTip.visible = outputAwards.length > 0;
    this.gTxtNoAward.visible = !outputAwards.length;
    this.gFirstAwards.show(detail.firstAwards);
    this.gOutputAwards.show(outputAwards);

    // The holder is looked up in the map store by position, not taken from `detail`. A place that
    // the store does not have, or one with an empty name, counts as not held and shows no time.
    const isHeld = !!WarfareMapManager.getInstance().getMapVo(detail.posX, detail.posY)?.userName;
    const isTimed = isHeld && (type === MapType.VILLAGE || type === MapType.CITY_RES);
    const { line, isOver } = this.time;
    this.gTxtTime.text = isTimed ? line : '';
    // The other branch matters when the panel is shown again for another place while the timer of
    // the earlier one still runs.
    if (isTimed && !isOver) Timer.add(1, 0, this, this.onTick);
    else Timer.remove(this, this.onTick);
  }

  /** Shows or hides the awards for the first owner. A treasure box has none, since it can be opened only once. */
  private showFirst(isShown: boolean): void {
    const { gGroupFirst, gGroupOutput } = this;
    gGroupFirst.visible = isShown;
    // Without the first group the output group takes its place. With a first group at 60 that is
    // 100 high, the output starts at 170, otherwise at 60, and the window's height follows.
    gGroupOutput.y = isShown ? gGroupFirst.y + gGroupFirst.height + GAP : gGroupFirst.y;
    this.setSize(WIDTH, gGroupOutput.y + gGroupOutput.height + BELOW_OUTPUT);
  }

  /**
   * The line about the time. `captureLimitTime` is a number of seconds for a village, but a point in time for a city.
   */
  private get time(): { line: string; isOver: boolean } {
    const { type, captureTime, captureLimitTime } = this.detail;
    const now = Math.round(GameManager.getInstance().clientTime);
    if (type === MapType.VILLAGE) {
      // Counts up from the capture. With a limit of 63, a village held for 60 seconds shows that
      // minute, and the line is emptied three seconds later.
      const isOver = now - captureTime >= captureLimitTime;
      return { line: isOver ? '' : `(${TimeUtil.getTimeStrBySeconds(now - captureTime)})`, isOver };
    }
    // Counts down to the limit. The floor of 0 keeps a past limit from giving a negative span, and
    // makes `isOver` true.
    const left = Math.max(0, captureLimitTime - now);
    const span = TimeUtil.getTimeStrBySeconds(left, LanguageUtil.getLanguage(TEXT_TIME_PATTERN), true);
    return { line: LanguageUtil.getLanguage(TEXT_TIME_LEFT, span), isOver: !left };
  }

  private onTick(): void {
    const { line, isOver } = this.time;
    this.gTxtTime.text = isOver ? '' : line;
    if (isOver) Timer.remove(this, this.onTick);
  }
}

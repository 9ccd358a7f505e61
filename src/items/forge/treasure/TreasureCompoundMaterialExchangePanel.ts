/*
 * Lets the player trade neighbouring materials of one ladder, upwards by merging or downwards by
 * breaking. `show` sets the wanted material and picks a tab. From there control runs one way:
 * `selectTab` calls `updateView`, which calls `selectPlace`, which calls `choose`. The slider
 * enters at `choose`, a tap on the ladder at `selectPlace`, and a change of the bag at
 * `updateView`. The two materials, their rate and the possible count are worked out anew from the
 * tab, the place and the bag whenever they are read.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropGrid } from '#ui/item/PropGrid';
import type { PropRow } from '#ui/item/PropRow';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { LumHSlider } from '#ui/widget/LumHSlider';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { BagManager } from '../../bag/BagManager';
import { CompoundManager } from '../CompoundManager';
import { CompoundTabItem } from '../compound/CompoundTabItem';
import { ExchangeType } from '../recipes';
import { held } from '../TreasureForge';
import { TEXT_SHORT } from '../texts';

const { MERGE, BREAK } = ExchangeType;
const TAB_TEXTS = [33128, 33129];
const TEXT_MERGE = 33130;
const TEXT_BREAK = 33131;
const BARS = 'skin_progressbar_json';
const WIDTH = 488;
/** The answer has the count as a 16-bit number. */
const MOST_AT_ONCE = 9999;

const forge = () => CompoundManager.getInstance();
/**
 * Gains get a plus sign and green. Losses bring their own minus sign and are red.
 */
const change = (by: number) =>
  HtmlUtil.color(by > 0 ? `+${by}` : `${by}`, by > 0 ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);

/** Merges a lower material into the wanted one, or breaks a higher one. */
export class TreasureCompoundMaterialExchangePanel extends PopPanel {
  gProp: PropGrid;
  gTxtName: Label;
  gTxtDes: Label;
  gTxtNeed: Label;
  gGrpTabs: Group;
  gLadder: PropRow;
  gGrpPair: Group;
  gImgArrow: Image;
  gTxtLower: Label;
  gTxtHigher: Label;
  gSliderPlace: Group;
  gTxtCount: Label;
  gBtnExchange: SimpleButton;
  private readonly gSlider: LumHSlider;
  private readonly tabs: readonly CompoundTabItem[];
  /**
   * The material that the window was opened for. It stays the same while `wanted` follows the
   * player's taps on the ladder.
   */
  private gTid = 0;
  private gNeedNum = 0;
  /** All materials that can be exchanged for one another, the lowest first. */
  private gDataList: readonly number[] = [];
  /** One of `ExchangeType`. */
  private gTabIndex: number = MERGE;
  /** The index in `gDataList` of the material that the player wants. */
  private wanted = 0;
  /**
   * Counted in higher materials in both directions, not in lower ones.
   */
  private gCount = 1;

  constructor() {
    super('skins.treasureCompoundMaterialExchangePanel', { ...Frame.BARE, showCloseArea: true });
    this.onTap(this.gBtnExchange, this.exchange);
    this.tabs = [MERGE, BREAK].map((type, i) => {
      const tab = this.gGrpTabs.addChild(new CompoundTabItem());
      tab.setData(LanguageUtil.getLanguage(TAB_TEXTS[i]));
      this.onTap(tab, () => this.selectTab(type));
      return tab;
    });
    const { gSliderPlace } = this;
    const slider = gSliderPlace.addChild(new LumHSlider(gSliderPlace.width, gSliderPlace.height));
    slider.setTrackStyle(`${BARS}.bar_10_png`, 24, { x: 33, y: 8, width: 2, height: 8 });
    slider.setTracklightStyle(`${BARS}.bar_11_png`, 16, { x: 33, y: 7, width: 2, height: 2 });
    slider.setThumbStyle(`${BARS}.block_1_png`, 47);
    slider.addEventListener(EngineEvent.CHANGE, () => this.choose(slider.pendingValue));
    this.gSlider = slider;
  }

  show(tid: number, need: number): void {
    this.gDataList = forge()
      .getTreasureCompoundMaterialExchangeList(tid)
      .map((material) => material.tid);
    // One material alone has no partner, so its tip is shown instead. This also guarantees the two
    // entries that `pair` relies on.
    if (this.gDataList.length < 2) {
      this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid });
      return;
    }
    // Both fields and the list have to be set before `selectTab`, which looks the material up in
    // the list and redraws everything.
    this.gTid = tid;
    this.gNeedNum = need;
    const lower = forge().recipes.getMergeSource(tid);
    const higher = forge().recipes.getTreasureCompoundMaterialBreakFrom(tid);
    const mustBreak = held(tid) < need && !(lower && held(lower.tid) > lower.num) && higher && held(higher.tid) > 0;
    this.selectTab(mustBreak ? BREAK : MERGE);
    this.open();
  }

  protected override registerGlobalEventHandler(): void {
    // A change in the bag redraws the stock and puts the count back to 1, as `updateView` ends in
    // `choose(1)`. The chosen place is kept.
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.updateView);
  }

  private get isMerging(): boolean {
    return this.gTabIndex === MERGE;
  }

  /** The two materials of the exchange. `place` is the index of the lower one; `rate` of them are worth one higher. */
  private get pair(): { place: number; lower: number; higher: number; rate: number } {
    const { gDataList, wanted, isMerging } = this;
    // Merging makes the wanted material from the one below, breaking gets it from the one above.
    // In a list of three with place 1 wanted, merging pairs 0 and 1, breaking pairs 1 and 2. The
    // bounds keep the pair inside the list: the lowest cannot be merged into, so it is paired with
    // the next, and breaking for the highest uses the last two.
    const place = isMerging ? Math.max(0, wanted - 1) : Math.min(wanted, gDataList.length - 2);
    const [lower, higher] = gDataList.slice(place);
    // Each table is asked from the side of the result: merging by the higher material, breaking by
    // the lower one.
    const terms = isMerging
      ? forge().recipes.getMergeSource(higher)
      : forge().recipes.getTreasureCompoundMaterialBreakFrom(lower);
    return { place, lower, higher, rate: terms?.num ?? 1 };
  }

  /** How often the player can exchange with what is in the bag. */
  private get possible(): number {
    const { lower, higher, rate } = this.pair;
    // With 37 lower ones at a rate of 3, 12 merges are possible. Breaking uses up one higher
    // material each time, so its stock is the count.
    return Math.min(MOST_AT_ONCE, this.isMerging ? Math.floor(held(lower) / rate) : held(higher));
  }

  private selectTab(type: number): void {
    this.gTabIndex = type;
    this.tabs.forEach((tab, i) => {
      // The exchange types begin at 1 and the tabs at 0, hence the shift by MERGE.
      const isChosen = i + MERGE === type;
      tab.selected = isChosen;
      tab.gTxtName.textColor = isChosen ? 0xf0f0f1 : 0x878e9c;
    });
    this.gBtnExchange.label = LanguageUtil.getLanguage(this.isMerging ? TEXT_MERGE : TEXT_BREAK);
    this.gImgArrow.source = this.isMerging
      ? 'treasureCompound_json.arrow_right_png'
      : 'treasureCompound_json.arrow_left_png';
    // A change of tab returns to the material that the window was opened for. A material missing
    // from the list would give -1, which is raised to the first place.
    this.wanted = Math.max(0, this.gDataList.indexOf(this.gTid));
    this.updateView();
  }

  private updateView(): void {
    const { gProp, gLadder, gDataList, gNeedNum } = this;
    const count = held(this.gTid);
    gProp.setData(this.gTid, count);
    this.gTxtName.htmlText = gProp.propVo?.colorName ?? '';
    this.gTxtDes.htmlText = gProp.propVo?.des ?? '';
    this.gTxtNeed.htmlText = `${HtmlUtil.color(`${count}`, count >= gNeedNum ? ColorUtil.GREEN_STR : ColorUtil.RED_STR)}/${gNeedNum}`;
    // Built in the order of `gDataList`, so that the place of a cell can serve as an index into
    // that list.
    const stock = gDataList.map((tid) => ({ tid, count: held(tid) }));
    // Half of the width that the cells leave free goes to the left, which centres the ladder but
    // for 3 pixels.
    gLadder.x = (WIDTH - gLadder.pitchX * gDataList.length) / 2 - 3;
    gLadder.show(stock, (cell, place) => {
      cell.updateTxtCount(stock[place].count);
      cell.setCallBack(() => this.selectPlace(place));
    });
    this.selectPlace(this.wanted);
  }

  private selectPlace(place: number): void {
    // Has to come first, because `pair` derives its place from `wanted`. The frame around the pair
    // then moves to its lower cell.
    this.wanted = place;
    this.gGrpPair.x = this.gLadder.x + this.gLadder.pitchX * this.pair.place;
    this.choose(1);
  }

  private choose(wanted: number): void {
    // At least 1 even if nothing can be exchanged, so the window still shows the terms of one
    // exchange; `exchange` then refuses it.
    const most = Math.max(1, this.possible);
    this.gCount = Math.max(1, Math.min(wanted, most));
    // The sign is that of the higher material. At a rate of 3, merging 2 shows -6 and +2, and
    // breaking 2 shows +6 and -2.
    const gain = this.isMerging ? this.gCount : -this.gCount;
    this.gTxtLower.htmlText = change(-gain * this.pair.rate);
    this.gTxtHigher.htmlText = change(gain);
    // The slider's range begins at 0. Otherwise the bar would be empty if 1 is the only possible count.
    this.gSlider.setCusRange(0, most);
    this.gSlider.value = this.gCount;
    this.gTxtCount.text = `${this.gCount}/${most}`;
  }

  private exchange(): void {
    // The command names the higher material for both types; the server tells the direction from
    // `type`.
    const request = { tid: this.pair.higher, type: this.gTabIndex, num: this.gCount };
    // The count can be 1 while `possible` is 0, so it is compared once more before anything is
    // sent.
    if (this.gCount > this.possible) Message.say(TEXT_SHORT);
    else this.appDispatcher(EventName.REQUSET_TREASURE_COMPOUND_MATERIAL_EXCHANGE, request);
  }
}

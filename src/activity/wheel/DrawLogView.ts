/*
 * Fills a popup window with lottery wins, split over two tabs. Activating the window or changing
 * the tab leads to `onChangeTab`, which by default goes straight to `updateView`. That method
 * reads `entries` from the subclass, hands them to the scroller and passes their number to the
 * hint for an empty log. A subclass that has to fetch its log overrides `onChangeTab` and calls
 * `updateView` once its entries are there.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { escapeMarkup } from '#engine/text/markup';
import type { EngineImage } from '#engine/ui/EngineImage';
import { PropManager } from '#items/prop/PropManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { TabBar } from '#ui/window/TabBar';
import { TabData } from '#ui/window/TabData';

const TITLE = 244;
const TEXT_WON = 994238;
const TEXT_NOTHING = 994262;
const TAB_TEXTS = [994240, 994239];
const TABS = { width: 192, gap: 3 };
const SIZE = { width: 588, height: 626 };
const LIST = { x: 14, y: 138, width: 560, height: 462 };

/** A win that the log lists. */
export interface DrawLogEntry {
  readonly name: string;
  readonly tid: number;
  readonly num: number;
  /** In the server's seconds. */
  readonly time?: number;
}

export class DrawLogRow extends BaseItemRenderer<DrawLogEntry> {
  gImgBg: EngineImage;
  gTxtLine: Label;
  gTxtTime: Label;

  constructor() {
    super('skins.DrawLogRow');
  }

  /**
   * The line is set as markup, so the player's name is escaped; otherwise a name with markup
   * characters would change how the line is drawn. An unknown `tid` leaves the item's name empty,
   * but the count still appears. The time is set in both cases, so a row that gets a new entry
   * without a time doesn't keep the old one.
   */
  protected override drawRow(entry: DrawLogEntry): void {
    const { name, tid, num, time } = entry;
    const item = PropManager.getInstance().getPropConfigData(tid)?.colorName ?? '';
    // Rows 0, 2, 4 and so on have the background, which gives the list its stripes.
    this.gImgBg.visible = this.itemIndex % 2 === 0;
    this.gTxtLine.htmlText = `${escapeMarkup(name)} ${LanguageUtil.getLanguage(TEXT_WON)}${item}×${num}`;
    this.gTxtTime.text = time ? TimeUtil.getTimeStr4(time) : '';
  }
}

/** The log of a lottery. The first tab lists the player's own wins, the second those of the whole server. */
export abstract class DrawLogView extends PopPanel {
  readonly gTabs: TabBar;
  readonly gList: LumScroller;

  constructor(Row: new () => DrawLogRow) {
    super('skins.DrawLogView', Frame.DIALOG);
    this.gTabs = this.addChild(new TabBar(TABS.gap, 'page'));
    this.gTabs.setTabs(TAB_TEXTS.map((id) => new TabData(TABS.width, LanguageUtil.getLanguage(id))));
    // Centres the strip: (588 - 2 * 192 - 3) / 2 = 100.5. The factor 2 and the single gap hold for
    // two tabs, so they must change along with `TAB_TEXTS`.
    this.gTabs.position.set((SIZE.width - 2 * TABS.width - TABS.gap) / 2, 68);
    this.gTabs.addEventListener(TabBar.TAB_CHANGE, this.onChangeTab, this);
    this.gList = this.addChild(new LumScroller(Row, LIST.width, LIST.height));
    this.gList.position.set(LIST.x, LIST.y);
    this.setSubImgTitle(TITLE);
  }

  override active(): void {
    super.active();
    this.gTabs.changeIndexOnly(0);
    // Called directly, so that the list is filled on opening even if the first tab was already the
    // chosen one.
    this.onChangeTab();
  }

  /**
   * Read anew at each `updateView`, so it has to return the wins of the tab that is chosen at that
   * moment.
   */
  protected abstract get entries(): readonly DrawLogEntry[];

  /** Override this to ask the server for the log of the chosen tab. */
  protected onChangeTab(): void {
    this.updateView();
  }

  protected updateView(): void {
    const { entries, gList } = this;
    gList.updateData(entries, true);
    BeautyTipsManager.showIfNone(this, entries.length, TEXT_NOTHING, 124, 250);
  }
}

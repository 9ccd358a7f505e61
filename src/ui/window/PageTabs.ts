/*
 * Builds a tab bar from a list of pages and shows the chosen page's content below it. A tap on a
 * tab and a direct call both go through `setIndex`, which makes a page on its first visit and
 * reuses it later. `setPages` has to run first, once the group has its size, since tab widths and
 * anchors derive from it.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Group } from '#engine/layout/Group';
import { TabBar, WIDE_TABS } from './TabBar';
import { TabData } from './TabData';

export interface Page {
  readonly textId: number;
  readonly make: () => DisplayObject;
}

/** A row of tabs within a page, with the chosen tab's content below it. Hidden contents aren't on the stage. */
export class PageTabs extends Group {
  private readonly bar = this.addChild(new TabBar(WIDE_TABS.gap, 'page'));
  private readonly made: DisplayObject[] = [];
  private pages: readonly Page[] = [];
  /** The height for which the page is designed. If the page is higher, its contents grow. */
  private designed = 0;

  setPages(pages: readonly Page[]): void {
    // Rounded down so that the tabs fit: 7 pages in a width of 640 get at most 91 each, 637
    // together, and the bar starts at 1.5.
    const tabWidth = Math.min(WIDE_TABS.width, Math.floor(this.width / pages.length));
    const room = pages.length * tabWidth;
    this.pages = pages;
    this.designed = this.height;
    this.bar.setScrollerSize(room, WIDE_TABS.height);
    this.bar.setTabs(pages.map(({ textId }) => new TabData(tabWidth, LanguageUtil.getLanguage(textId))));
    this.bar.x = (this.width - room) / 2;
    this.bar.addEventListener(TabBar.TAB_CHANGE, () => this.setIndex(this.bar.index));
  }

  setIndex(index: number): void {
    this.bar.changeIndexOnly(index);
    this.made[index] ??= this.makePage(index);
    const page = this.made[index];
    // `made` has holes for tabs not visited yet, and the loop yields them as undefined, hence the
    // `?.`.
    for (const other of this.made) if (other !== page) other?.removeFromParent();
    if (!page.parent) this.addChild(page);
  }

  private makePage(index: number): DisplayObject {
    const page = this.pages[index].make();
    const top = WIDE_TABS.height + 6;
    // The bottom anchor is the space left under the page at the designed height, so the page keeps
    // its own height there and grows only with the group.
    if (this.designed > top) page.anchors = { top, bottom: this.designed - top - page.height };
    else page.y = top;
    return page;
  }

  mark(index: number, isMarked: boolean): void {
    if (isMarked) this.bar.showTipIcon(index, '0', 0, 0);
    else this.bar.hidTipIcon(index);
  }
}

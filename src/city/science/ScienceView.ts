/*
 * Lists the sciences of the chosen tab in a single scroller, which is refilled whenever the tab or
 * the toggle changes. Both ways lead to `showList`, which reads the current tab and `showAll` and
 * asks `ScienceManager` for the sorted sciences. A jump can pass a science id along, and its row
 * is then scrolled to and lit after a delay. While the window is open it also takes part in the
 * tutorial, pointing at the button of the first row.
 */
import { EventName } from '#core/bus/EventName';
import { HandlerType } from '#core/const/HandlerType';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Point } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { tutorial } from '#guide/tutorial/tutorial';
import { MainCityManager } from '#maincity/city/MainCityManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopTabPanel } from '#ui/window/PopTabPanel';
import { ScienceItem } from './ScienceItem';
import { ScienceManager } from './ScienceManager';

/** By `ScienceType`. */
const TAB_TEXTS = [51016, 44039, 51017];
/**
 * The tutorial stage whose steps 3 to 5 concern this window.
 */
const STAGE = 'SCIENCE_UPGRADE';
/** Milliseconds until the row lights up. By then the list has stopped scrolling. */
const GLEAM_DELAY = 200;

/** The academy's window, with a tab for each category of sciences. */
export class ScienceView extends PopTabPanel {
  gImgBg: Image;
  gBtnToggle: SimpleButton;
  gTxtEmpty: Label;
  private gList: LumScroller;
  private showAll: boolean;
  private gleamTimer: number;

  constructor() {
    super('skins.scienceView', Frame.MAIN);
    this.setImgTitle(24);
  }

  protected override configUI(): void {
    this.showAll = false;
    this.gImgBg.loadByURL(UrlManager.getScienceHeroBg());
    this.gList = this.addChild(new LumScroller(ScienceItem, 628, 738, 0, 15));
    this.gList.x = 6;
    this.gList.anchors = { top: 334, bottom: 13 };
    this.onTap(this.gBtnToggle, this.toggle);
  }

  /**
   * No classes for the tabs: they share the one list, and `showList` changes its content.
   */
  protected override initClasss(): void {
    this.gClass = [];
  }

  protected override initTabDatas(): void {
    this.makeTabs(TAB_TEXTS);
  }

  /** `params` may start with the id of a science, which is then highlighted. */
  override setIndex(tab: number, params: unknown = null, force = false): void {
    if (tab === this.gCurIndex && !force) return;
    // Has to come before `showList`, which reads `gCurIndex` to choose the category.
    super.setIndex(tab, params, force);
    this.showList(Array.isArray(params) ? params[0] : undefined);
  }

  override active(): void {
    super.active();
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    this.guide();
  }

  /**
   * The timer has to go as well, or it would light a row in a closed window.
   */
  override deActive(): void {
    super.deActive();
    Clock.getInstance().clearTimeout(this.gleamTimer);
    this.gList.dataProvider = null;
    if (tutorial.checkIsInGuide(STAGE, 5)) tutorial.removeGuideArrow();
  }

  override getCloseTargetPos(): Point | null {
    return MainCityManager.getInstance().getClosePointByopenId(HandlerType.OPEN_SCIENCE);
  }

  /**
   * The choice holds across tabs, since `setIndex` leaves `showAll` alone. No id is passed, so
   * toggling neither scrolls nor lights a row.
   */
  private toggle(): void {
    this.showAll = !this.showAll;
    this.gBtnToggle.source = this.showAll
      ? 'skin_science_json.skin_science_2_png'
      : 'skin_science_json.skin_science_1_png';
    this.showList();
  }

  private showList(focusId?: number): void {
    const clock = Clock.getInstance();
    const sciences = ScienceManager.getInstance().getScieceInfoArrByPar(this.gCurIndex, this.showAll);
    // A light still pending from the previous list would hit whichever row has that index in the
    // new one.
    clock.clearTimeout(this.gleamTimer);
    this.gList.dataProvider = sciences;
    this.gTxtEmpty.visible = !sciences.length;
    const index = sciences.findIndex(({ id }) => id === focusId);
    if (index <= 0) return;
    this.gList.scrollToIndex(index);
    // The row is looked up when the timer fires, not now, because the scroller may not have a row
    // for that index until it has scrolled there.
    this.gleamTimer = clock.setTimeout(() => this.rowAt(index)?.showGuideEffect(), this, GLEAM_DELAY);
  }

  private rowAt(index: number): ScienceItem | null {
    return this.gList.getItemByIndex(index) as ScienceItem | null;
  }

  /**
   * Runs on opening and again at each `DO_NEXT_GUIDE`. In step 4 it needs a first row, and with an
   * empty list it shows no arrow. A tap on the arrow's target calls the row's handler directly.
   */
  private guide(): void {
    if (tutorial.checkIsInGuide(STAGE, 3)) tutorial.removeGuideArrow();
    const row = tutorial.checkIsInGuide(STAGE, 4) && this.rowAt(0);
    if (!row) return;
    const view = row.gBtnStudy;
    tutorial.pointAt({ view, stage: STAGE, step: 4, tap: () => row.onSelectHandler() });
  }
}

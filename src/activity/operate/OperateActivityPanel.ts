/*
 * Lets the player switch between the activities of a group and keeps the pages he has visited for
 * reuse. `show` stores the wanted type and formwork, `changeSelectIcon` looks the type up in the
 * manager's current list, and `select` swaps the page and redraws the strip. Pages are cached by
 * activity type and get an expiry only when the window becomes inactive. When the activities
 * change, the window refreshes its strip, moves to the first remaining activity or closes.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { Clock } from '#engine/time/Clock';
import { HeroPartyManager } from '#hero/party/HeroPartyManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { EntryIcon } from '../shared/EntryIcon';
import { EntryStrip } from '../shared/EntryStrip';
import { GENERAL_FORMWORK, titleOfFormwork } from './formworks';
import { OperateActivityManager } from './OperateActivityManager';
import type { OperateActivityVo } from './OperateActivityVo';
import { dotEvents, type OperatePage, operatePageOf } from './operatePages';

const KEEP_PAGES = 90_000;
const THEME_OF_TYPE = '1';

/** A page that has been created. */
interface ActivityClassVo {
  readonly page: OperatePage;
  /** When the page may be thrown away; null while it is visible. */
  time: number | null;
}

class OperateActivityIconView extends EntryIcon<OperateActivityVo> {
  protected pictureOf({ viewParames, activityType }: OperateActivityVo): string {
    // The theme may be a number or a string, so both 1 and "1" lead to the icon of the type, as
    // does a missing or empty theme.
    const theme = String(viewParames?.theme || THEME_OF_TYPE);
    return theme === THEME_OF_TYPE
      ? UrlManager.getOperateActivityIcon(activityType)
      : UrlManager.getOperateActivityIconByString(theme);
  }
}

/** The window for the activities of one formwork, with a strip of entries and the page of the chosen one. */
export class OperateActivityPanel extends PopPanel {
  gPageHolder: Group;
  gStripHolder: Group;
  gImgDecoration: Image;
  private readonly gStrip: EntryStrip<OperateActivityVo>;
  private readonly gPageList: Map<number, ActivityClassVo>;
  private gType: number;
  private gOpenId: number;
  /** The type of the visible page. */
  private gSelectType?: number;

  constructor() {
    super('skins.ActivityWindow', Frame.MAIN);
    this.gPageList = new Map();
    this.gType = GENERAL_FORMWORK;
    this.gOpenId = 0;
    this.gStrip = this.gStripHolder.addChild(
      new EntryStrip(OperateActivityIconView, (activity: OperateActivityVo) => this.select(activity)),
    );
    this.gPageHolder.anchors = { ...this.gPageHolder.anchors, top: 208 };
    this.delayGCTime = KEEP_PAGES;
  }

  get formwork(): number {
    return this.gType;
  }

  /** Chooses the page; 0 means the first one. An open window changes its page at once. */
  show(type = 0, formwork: number = GENERAL_FORMWORK): void {
    this.gOpenId = type;
    this.gType = formwork;
    if (this.isPop) this.changeSelectIcon();
  }

  override active(): void {
    super.active();
    // Dots can change through many events, so the strip is redrawn per frame, while a change of
    // the activities themselves is handled directly.
    for (const event of dotEvents()) this.listenPerFrame(event, this.updateIconView);
    this.listen(EventName.OPERATE_ACTIVITY_STATE_CHANGE, this.onActivityStateChangeHandler);
    this.changeSelectIcon();
    HeroPartyManager.getInstance().showGetHero = true;
  }

  override deActive(): void {
    super.deActive();
    HeroPartyManager.getInstance().showGetHero = false;
    this.dropPage();
    // Only pages without an expiry get one. A page closed at 10,000 expires at 100,000; if the
    // window is reopened on another page and closed at 60,000, that page gets 150,000 and the
    // first keeps 100,000.
    for (const kept of this.gPageList.values()) kept.time ??= Clock.getInstance().now + KEEP_PAGES;
  }

  override GC(): void {
    const { now } = Clock.getInstance();
    // Pages used since the window opened have null here and are kept. Deleting from a `Map` during
    // its iteration is allowed.
    for (const [type, { time }] of this.gPageList) if (time !== null && time < now) this.gPageList.delete(type);
  }

  private get activities(): OperateActivityVo[] {
    return OperateActivityManager.getInstance().getAllOpenData(this.gType);
  }

  private changeSelectIcon(): void {
    const { activities } = this;
    this.setImgTitle(titleOfFormwork(this.gType));
    this.gImgDecoration.loadByURL(UrlManager.getLeftTopUIById(this.gType));
    // A type that isn't listed, such as one that has ended, also falls back to the first activity.
    // An empty group passes undefined, which `select` accepts.
    this.select(activities.find(({ activityType }) => activityType === this.gOpenId) ?? activities[0]);
  }

  private updateIconView(): void {
    this.gStrip.show(
      this.activities.map((entry) => ({
        entry,
        isSelected: entry.activityType === this.gSelectType,
        hasDot: operatePageOf(entry.activityType)?.dot?.hasDot() ?? false,
      })),
    );
  }

  private select(activity?: OperateActivityVo): void {
    this.dropPage();
    // Must be set before the strip is updated, since `updateIconView` compares each entry with it.
    this.gSelectType = activity?.activityType;
    this.updateIconView();
    this.gStrip.reveal();
    const kind = activity && operatePageOf(activity.activityType);
    if (!activity || !kind) return;
    const page = this.gPageList.get(activity.activityType)?.page ?? new kind.Page();
    // Storing the page again with null cancels an expiry left from an earlier closing.
    this.gPageList.set(activity.activityType, { page, time: null });
    page.anchors = { top: 0, bottom: 0 };
    // The page is added first and filled second. A cached page gets `setData` again too, so it
    // shows the current record.
    this.gPageHolder.addChild(page).setData(activity);
  }

  private dropPage(): void {
    // Only takes the page off the display; `gPageList` still holds it.
    this.gPageHolder.removeChildren();
  }

  private onActivityStateChangeHandler(): void {
    const { activities } = this;
    // The type that the event carries is ignored, as the current list decides. If the selected
    // type is still there, its page stays as it is and isn't filled again.
    if (activities.some(({ activityType }) => activityType === this.gSelectType)) {
      this.updateIconView();
      return;
    }
    PopPanelManager.closeDialogsOn(this);
    if (activities.length) this.select(activities[0]);
    else this.close();
  }
}

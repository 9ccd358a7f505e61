/*
 * Shows a column of headings and the rows of the heading that is selected, and moves the map when
 * a row's place or the player's city is chosen. Opening first asks for the lands, and the column
 * appears only with the update that follows. Bookmarks work likewise: their heading is selected at
 * once, and the rows come later. Two flags record which answer is awaited, and hideAll clears them
 * together with the selection. At most one heading is selected, and selectedTitle has to agree
 * with that heading's own highlight.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { WarfareManager } from '../army/WarfareManager';
import { MapMarchMenuView } from '../march/MapMarchMenuView';
import { askToRemoveBookmark } from '../menu/bookmarks';
import { MapGridMenuView } from '../menu/MapGridMenuView';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapPoint } from '../tile/MapConst';
import { type LandRow, MapLandItemView, type Place } from './MapLandItemView';
import { MapLandTitleItemView } from './MapLandTitleItemView';

const TEXT_WAIT = 13008;
const TEXT_CITY = 59038;
const TEXT_BOOKMARKS = 59039;
const TEXT_NO_BOOKMARKS = 7405011;
const MARGIN = 6;
const ROWS_IN_SIGHT = 5;
const LEVELS_IN_SIGHT = 7;

const landRowsOf = ({ selfLands }: MapLandTitleItemView): LandRow[] =>
  selfLands.map((place) => ({ place, isBookmark: false }));

/** The quick way to the player's city, his bookmarks and his lands. */
export class MapLandView extends BaseContainer {
  gBtnLand: SimpleButton;
  gLblCount: Label;
  gGroupTitles: Group;
  gImgTitleBg: Image;
  gScrollerLevels: Scroller;
  gGroupLevels: Group;
  gGroupList: Group;
  gImgListBg: Image;

  private readonly list = new LumScroller(MapLandItemView, 304, ROWS_IN_SIGHT * MapLandItemView.HEIGHT);
  private readonly bookmarksTitle: MapLandTitleItemView;
  /**
   * Null while no list is open. The city's heading is never stored here, since a tap on it moves
   * the map at once.
   */
  private selectedTitle: MapLandTitleItemView | null = null;
  /**
   * True from the tap that opens the view until the lands arrive. It lets showTitles open the
   * headings, and holds off further taps on the button.
   */
  private awaitsLands = false;
  private awaitsBookmarks = false;

  constructor() {
    super('skins.mapLandView');
    this.touchEnabled = this.touchArea = false;
    this.gGroupList.addChild(this.list).position.set(MARGIN, MARGIN);
    this.onTap(this.gBtnLand, this.toggle);
    this.onTap(this.addFixedTitle(TEXT_CITY, 0), this.goHome);
    this.bookmarksTitle = this.addFixedTitle(TEXT_BOOKMARKS, 1);
    this.onTap(this.bookmarksTitle, this.toggleBookmarks);
    this.addEventListener(MapLandItemView.MOVE_TO_POINT, ({ data }: EngineEvent) => {
      const { posX: x, posY: y } = data as Place;
      this.goTo({ x, y });
    });
    this.addEventListener(MapLandItemView.DELETE_POINT, ({ data }: EngineEvent) => askToRemoveBookmark(data as Place));
  }

  get isShow(): boolean {
    return this.gGroupTitles.visible;
  }

  override active(): void {
    super.active();
    this.listen(WarfareManager.getInstance(), EventName.MAP_SELF_LAND_UPDATE, this.showTitles);
    this.listen(WarfareMapManager.getInstance(), EventName.MAP_COLLECTS_UPDATE, this.onBookmarks);
    this.listenPerFrame(WarfareManager.getInstance(), EventName.MAP_EMBATTLE_UPDATE, this.askAgain);
    // Requests from before a reconnection are never answered, so the lists close.
    this.listen(EventName.GAME_START, this.hideAll);
    // This comes last, so that the listener for the lands is in place before they are asked for.
    this.toggle();
  }

  override deActive(): void {
    super.deActive();
    this.hideAll();
  }

  /**
   * Clearing the flags matters as much as hiding: an update that arrives afterwards finds nothing
   * awaited and can't open the view again.
   */
  hideAll(): void {
    this.select(null);
    this.gGroupTitles.visible = false;
    this.gGroupLevels.removeChildren();
    this.awaitsLands = this.awaitsBookmarks = false;
  }

  private addFixedTitle(text: number, row: number): MapLandTitleItemView {
    const title = this.gGroupTitles.addChild(new MapLandTitleItemView());
    title.setTitle(LanguageUtil.getLanguage(text));
    title.position.set(2, 3 + row * MapLandTitleItemView.HEIGHT);
    return title;
  }

  private toggle(): void {
    if (this.awaitsLands) {
      Message.say(TEXT_WAIT);
      return;
    }
    MapGridMenuView.getInstance().hide();
    MapMarchMenuView.getInstance().hide();
    if (this.isShow) this.hideAll();
    else {
      // The flag is set before the event goes out, so an update that came during the dispatch
      // would still open the headings.
      this.awaitsLands = true;
      this.appDispatcher(EventName.MAP_MY_LANDS_SEND);
    }
  }

  /** Asks for the lands again. An army may have taken or left one, which the server doesn't tell by itself. */
  private askAgain(): void {
    this.appDispatcher(EventName.MAP_MY_LANDS_SEND);
  }

  private showTitles(): void {
    // The spread makes a new array, so sorting doesn't reorder the manager's own data.
    const levels = [...WarfareManager.getInstance().getSortLevelLands()].sort(([a], [b]) => a - b);
    this.gLblCount.text = String(levels.length);
    // Lands are also asked for while the view is closed, after army changes. Such an update must
    // not open the headings.
    if (!this.isShow && !this.awaitsLands) return;
    // The headings of the levels are made anew below, so the old one serves only to find its
    // successor by level. The bookmarks' heading stays, and so does its list.
    const open = this.selectedTitle !== this.bookmarksTitle ? this.selectedTitle : null;
    this.gGroupLevels.removeChildren();
    const titles = levels.map(([level, lands]) => {
      const title = this.gGroupLevels.addChild(new MapLandTitleItemView());
      title.updateView(lands, level);
      this.onTap(title, () => this.toggleLevel(title));
      return title;
    });
    // If the last land of the open level is gone, find gives undefined and goOn closes the list.
    if (open) this.goOn(titles.find(({ level }) => level === open.level));
    // Three levels take 3 * 41 = 123. From seven on the height stays at 287, and the rest is
    // reached by scrolling.
    const height = Math.min(levels.length, LEVELS_IN_SIGHT) * MapLandTitleItemView.HEIGHT;
    this.gScrollerLevels.height = height;
    this.gImgTitleBg.height = this.gScrollerLevels.y + height + 3;
    this.gGroupTitles.visible = true;
    this.awaitsLands = false;
  }

  private toggleLevel(title: MapLandTitleItemView): void {
    // select empties the list and sets the highlight, so the next line sees the new state: rows
    // are shown only if this tap opened the heading.
    this.select(title.selected ? null : title);
    if (title.selected) this.showRows(landRowsOf(title));
  }

  /** Keeps the open list and its scroll position, as long as there is any land of its level. */
  private goOn(title: MapLandTitleItemView | undefined): void {
    if (!title) {
      this.select(null);
      return;
    }
    // select isn't used here, since it would empty the list and lose the scroll position. The old
    // heading has already been taken off the display, so its highlight needn't be cleared.
    title.selected = true;
    this.selectedTitle = title;
    this.showRows(landRowsOf(title), false);
  }

  private goHome(): void {
    if (this.awaitsBookmarks) Message.say(TEXT_WAIT);
    else this.goTo(RoleManager.getInstance().selfPlayerVo.mapCenterPt);
  }

  private goTo({ x, y }: MapPoint): void {
    this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos: { x, y } });
    this.hideAll();
  }

  private toggleBookmarks(): void {
    if (this.awaitsBookmarks) Message.say(TEXT_WAIT);
    else if (this.bookmarksTitle.selected) this.select(null);
    else {
      // The heading is selected before the request, because showBookmarks ignores an answer while
      // it isn't. Its list stays empty and hidden until then.
      this.select(this.bookmarksTitle);
      this.awaitsBookmarks = true;
      this.appDispatcher(EventName.MAP_COLLECTS_SEND);
    }
  }

  private onBookmarks(): void {
    const isNone = !WarfareMapManager.getInstance().getCollectKeys().length;
    // Only a player who has just tapped the heading is told that there are no bookmarks. Other
    // updates, as after a deletion, renew the rows silently.
    if (this.awaitsBookmarks && isNone) Message.say(TEXT_NO_BOOKMARKS);
    this.awaitsBookmarks = false;
    this.showBookmarks();
  }

  private showBookmarks(): void {
    // The player may have opened a level while the bookmarks were awaited, and its rows must not
    // be replaced.
    if (!this.bookmarksTitle.selected) return;
    const places = WarfareMapManager.getInstance().getSortCollects();
    this.showRows(places.map((place) => ({ place, isBookmark: true })));
  }

  /** Selects this title, or none. The list of the title before closes. */
  private select(title: MapLandTitleItemView | null): void {
    // The old heading is cleared first, so selecting the same one again would leave it
    // highlighted.
    if (this.selectedTitle) this.selectedTitle.selected = false;
    if (title) title.selected = true;
    this.selectedTitle = title;
    this.showRows([]);
  }

  /**
   * Two rows give a list of 152 and a background of 164. Eight give 380 and 392, since five are in
   * sight at most. Without rows the whole group is hidden, which is how select closes a list.
   */
  private showRows(rows: readonly LandRow[], fromStart = true): void {
    this.gGroupList.visible = rows.length > 0;
    this.list.height = Math.min(rows.length, ROWS_IN_SIGHT) * MapLandItemView.HEIGHT;
    this.gImgListBg.height = this.list.height + 2 * MARGIN;
    this.list.updateData(rows, fromStart);
  }
}

/*
 * Shows today's events as a strip of icons, with the page of the chosen one in a holder.
 * Activation builds the icons from the manager's list and selects one; later a tap or another
 * `showPanel` changes the choice. Pages are created on first use and kept by type, while the icons
 * come from a pool and return to it when the window closes. A timer refreshes the badges in
 * between.
 */
import { Timer } from '#core/time/Timer';
import type { Group } from '#engine/layout/Group';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { GamePlayNoticeType as Type } from './GamePlayNoticeConfigVo';
import { GamePlayNoticeManager } from './GamePlayNoticeManager';
import { GamePlayNoticeTabIcon } from './GamePlayNoticeTabIcon';
import type { NoticePage } from './NoticePage';
import { FamousBossNoticeTabView, NanbanNoticeTabView, RoyalBattleNoticeTabView, VillageNoticeTabView } from './pages';

const TITLE = 7728800;
const TEXT_NOTHING = 7728800;
const HINT = { x: 150, y: 480 };
const TAB_PITCH = 150;
/**
 * An event whose type is missing here gets no icon, so `select` can rely on finding a class for
 * the type.
 */
const PAGES: Readonly<Record<number, new () => NoticePage>> = {
  [Type.FAMOUS_BOSS]: FamousBossNoticeTabView,
  [Type.NANBAN]: NanbanNoticeTabView,
  [Type.ROYAL_BATTLE]: RoyalBattleNoticeTabView,
  [Type.VILLAGE]: VillageNoticeTabView,
};

/**
 * The window with today's events on the world map. While it is open, the events keep their order, and only their badges
 * change.
 */
export class GamePlayNoticePanel extends PopPanel {
  gTabs: Group;
  gPageHolder: Group;
  private gIcons: GamePlayNoticeTabIcon[];
  private readonly gPages: Map<number, NoticePage>;
  private gWanted: number;

  constructor() {
    super('skins.gamePlayNoticePanel', Frame.MAIN_RISING);
    this.gIcons = [];
    this.gPages = new Map();
    this.gWanted = 0;
    this.setImgTitle(TITLE);
    this.onTap(this.gTabs, ({ target }: EngineTouchEvent) => {
      // A tap between the icons has another target and does nothing.
      if (target instanceof GamePlayNoticeTabIcon) this.select(target);
    });
  }

  /** Opens the window on the notice with this index, or on the first one if there is none. */
  showPanel(index: number): void {
    // Stored before opening, because `active` reads it when it builds the icons. The `select`
    // below serves a window that is already open, whose icons exist.
    this.gWanted = index;
    this.open();
    if (this.gIcons.length) this.select(this.gIcons[index] ?? this.gIcons[0]);
  }

  override active(): void {
    super.active();
    // Places are counted after the filter, so the index given to `showPanel` refers to the visible
    // icons. The third one has place 2 and lies at x = 300. With three icons, index 5 finds
    // nothing and the first is chosen.
    this.gIcons = GamePlayNoticeManager.getInstance()
      .getCurrentGamePlayTypeList()
      .filter(({ type }) => type in PAGES)
      .map(({ type }, place) => {
        const icon = this.gTabs.addChild(GamePlayNoticeTabIcon.getTabIcon());
        icon.type = type;
        icon.x = place * TAB_PITCH;
        return icon;
      });
    const first = this.gIcons[this.gWanted] ?? this.gIcons[0];
    if (first) this.select(first);
    BeautyTipsManager.showIfNone(this, this.gIcons.length, TEXT_NOTHING, HINT.x, HINT.y);
    Timer.add(2, 0, this, this.updateStates);
  }

  override deActive(): void {
    super.deActive();
    Timer.remove(this, this.updateStates);
    this.gPageHolder.removeChildren();
    // `splice(0)` empties the list while handing over its icons, so this window no longer holds
    // icons that the pool may give to someone else.
    for (const icon of this.gIcons.splice(0)) icon.reset();
  }

  private updateStates(): void {
    for (const icon of this.gIcons) icon.updateState();
  }

  /**
   * The highlight is set on all icons, since a pooled one may still be marked from its last use. A
   * page that is already in the holder stays there, for example if `active` and then `showPanel`
   * choose the same icon.
   */
  private select(chosen: GamePlayNoticeTabIcon): void {
    for (const icon of this.gIcons) icon.setSelect(icon === chosen);
    const page = this.gPages.get(chosen.type) ?? new PAGES[chosen.type]();
    this.gPages.set(chosen.type, page);
    if (page.parent) return;
    this.gPageHolder.removeChildren();
    this.gPageHolder.addChild(page);
  }
}

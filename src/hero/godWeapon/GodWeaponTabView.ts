/*
 * Lists the god weapons as cards in a scroller and opens a window for the one that is tapped. The
 * order is fixed when the page becomes active; later events only redraw the cards where they are.
 * Each card takes its state from the weapon it was given and asks the manager whether to show a
 * red dot.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { PopTabView } from '#ui/base/PopTabView';
import { LumScroller } from '#ui/list/LumScroller';
import { dotChanges } from './dotChanges';
import { GodWeaponCard } from './GodWeaponCard';
import { GodWeaponController } from './GodWeaponController';
import { GodWeaponManager } from './GodWeaponManager';
import { strongestFirst } from './GodWeaponVo';

const TEXT_LEVEL = 994181;
const TEXT_NOT_ACTIVE = 14032;

export class GodWeaponListItem extends GodWeaponCard {
  constructor() {
    super();
    this.onTap(this.gImgPic, this.openWeapon);
  }

  /**
   * The base card draws first; the level text, the mask and the dot are then set on top of it.
   */
  protected override refresh(): void {
    super.refresh();
    const { isAction, level } = this.data;
    this.gTxtLevel.text = LanguageUtil.getLanguage(isAction ? TEXT_LEVEL : TEXT_NOT_ACTIVE, level);
    this.gImgMask.visible = !isAction;
    this.gImgDot.visible = GodWeaponManager.getInstance().checkWeaponBubble(this.data);
  }

  /**
   * Only an activated weapon has the main window; the others get the preview.
   */
  private openWeapon(): void {
    const { id, isAction } = this.data;
    if (isAction) this.appDispatcher(EventName.OPEN_GOD_WEAPON_MAINVIEW, { weaponId: id, index: 0 });
    else GodWeaponController.getInstance().showGodWeaponPreviewView(id, false, true);
  }
}

/** The page of all god weapons in the heroes' window. */
export class GodWeaponTabView extends PopTabView {
  gListPlace: Group;
  private readonly gList: LumScroller;

  constructor() {
    super('skins.godWeaponTabViewSkin');
    const { gListPlace } = this;
    this.gList = gListPlace.addChild(new LumScroller(GodWeaponListItem, gListPlace.width, 0, 0, 10));
    this.gList.anchors = { top: 0, bottom: 0 };
  }

  override active(): void {
    super.active();
    for (const [source, type] of dotChanges()) this.listenPerFrame(source, type, this.refresh);
    // A change of form is not among the dot events, so it needs a listener of its own.
    this.listen(EventName.GODWEAPON_CHANGE_ID_CHANGE, this.refresh);
    // Sorts a copy, since sort works in place and would reorder the manager's own list. Higher
    // levels come first, then activated weapons, then lower ids.
    this.gList.updateData([...GodWeaponManager.getInstance().getGodWeaponList()].sort(strongestFirst), true);
  }

  /** Redraws the cards without sorting them, so that no card moves while the page is open. */
  private refresh(): void {
    this.gList.updateData();
  }
}

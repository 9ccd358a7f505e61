/*
 * Shows a team's god weapon as an icon and opens the weapon choice on a tap. The shown weapon is
 * set through godWeaponId, either by the owner or by the UPDATE_GODWEAPON_SELECT event that
 * GodWeaponSelectView sends as it closes. The owner sets the embattle fields, from which choose()
 * works out whether a change is allowed and which weapons are taken.
 */
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { mayUse } from '#guide/functionOpen/mayUse';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropGrid } from '#ui/item/PropGrid';
import { EmbattleType } from '../team/questions';
import { carriersOf } from './carriers';
import { GodWeaponController } from './GodWeaponController';
import { GodWeaponManager } from './GodWeaponManager';
import type { GodWeaponVo } from './GodWeaponVo';

/** The icon beside a team's places with its god weapon. A tap opens the choice of weapons. */
export class GodWeaponSelectIcon extends BaseContainer {
  gImgFrame: Image;
  gImgShadow: Image;
  gImgLock: Image;
  gCellPlace: Group;
  embattleType: number = EmbattleType.HERO;
  /** Teams that can't share a weapon with this one. */
  embattleIdList: readonly number[] = [];
  embattleId = 1;
  private readonly gCell: PropGrid;
  private weapon: GodWeaponVo | null = null;
  private beforeTap: (() => void) | null = null;

  constructor() {
    super('skins.godWeaponSelectIconSkin');
    this.gCell = this.gCellPlace.addChild(new PropGrid(null, false));
    this.onTap(this, this.choose);
  }

  get godWeaponId(): number {
    return this.weapon?.id ?? 0;
  }

  /**
   * An id of 0 or one without a weapon empties the icon, and the getter then returns 0.
   */
  set godWeaponId(id: number) {
    this.weapon = GodWeaponManager.getInstance().getGodWeaponVoById(id);
    this.updateView();
  }

  /** Sets a function that runs at each tap before anything else, until the icon leaves the stage. */
  setBackFun(act: (...args: never[]) => void, owner?: unknown, args: never[] = []): void {
    this.beforeTap = () => act.apply(owner, args);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_GODWEAPON_SELECT, ({ data }) => {
      // The event carries null when the player took the weapon off, which becomes id 0.
      this.godWeaponId = data?.id ?? 0;
    });
    // deActive() resets the cell, so it has to be drawn again at each return to the stage. This
    // also picks up a form or an opened system that changed meanwhile.
    this.updateView();
  }

  override deActive(): void {
    super.deActive();
    this.beforeTap = null;
    this.gCell.reset();
  }

  private updateView(): void {
    const { weapon, gCell } = this;
    const isOpen = SystemOpenManager.getInstance().isSystempOpen(SystemIconID.GOD_WEAPON);
    this.gImgLock.visible = !isOpen;
    this.gImgShadow.visible = isOpen;
    this.gImgFrame.source = isOpen ? 'skin_icon_json.skin_icon_108_png' : 'skin_icon_json.skin_icon_999_png';
    gCell.visible = !!weapon;
    if (!weapon) {
      gCell.reset();
      return;
    }
    // Shows the picture of the worn form, or the weapon's own if the form isn't in the tables.
    gCell.setData((GodWeaponManager.getInstance().lookOf(weapon.id, weapon.changeId) ?? weapon).headpic);
    gCell.hideRBTxt();
  }

  private choose(): void {
    // Runs even if the system is still closed, and before the embattle fields are read, so the
    // function can still set them.
    this.beforeTap?.();
    if (!mayUse(SystemIconID.GOD_WEAPON)) return;
    // With no rival teams listed, no carriers are looked up: the check for a change is skipped and
    // no weapon counts as taken.
    const carriers = this.embattleIdList.length ? carriersOf(this.embattleType) : null;
    if (carriers && !carriers.getEmbattleCanChang(this.embattleId)) return;
    const used = carriers?.getUseGodWeaponDic(this.embattleIdList) ?? null;
    GodWeaponController.getInstance().showGodWeaponSelectView(this.weapon, used);
  }
}

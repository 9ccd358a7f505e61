/*
 * Lists the active weapons so that the player can pick one for a team. open() stores the current
 * choice and the taken weapons, and active() writes both as flags onto the shared weapon records,
 * which the list items read. A tapped item sends SELECT_BATTLE_GOD_WEAPON, the view moves the
 * flag, and deActive() passes the final choice on as UPDATE_GODWEAPON_SELECT.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroEnterTab } from '../list/enterPages';
import { HeroUtil } from '../own/HeroUtil';
import type { UsedWeapons } from './carriers';
import { GodWeaponCard } from './GodWeaponCard';
import { GodWeaponController } from './GodWeaponController';
import { GodWeaponManager } from './GodWeaponManager';
import { type GodWeaponVo, strongestFirst } from './GodWeaponVo';
import { TEXT_WEAPON_TAKEN } from './texts';

const TEXT_LEVEL = 30125;
const TEXT_NONE = 1000142;

/**
 * One weapon in the list. It changes no flags itself but reports the tap, and the view then
 * updates all items.
 */
export class GodWeaponSelectListItem extends GodWeaponCard {
  constructor() {
    super();
    this.gBtnDetail.visible = true;
    this.onTap(this.gImgPic, this.choose);
    this.onTap(this.gBtnDetail, () =>
      GodWeaponController.getInstance().showGodWeaponPreviewView(this.data.id, true, false),
    );
  }

  protected override refresh(): void {
    super.refresh();
    const { level, emBattleId, isBattleSel } = this.data;
    this.gTxtLevel.text = LanguageUtil.getLanguage(TEXT_LEVEL, level);
    this.gTxtState.text = HeroUtil.getStatesTipsByEmbattleId(emBattleId);
    this.gImgSelect.visible = isBattleSel;
  }

  private choose(): void {
    const weapon = this.data;
    // A weapon with another team can't be taken from here. Tapping the weapon that is already
    // selected sends null, which leaves the team without one.
    if (weapon.emBattleId) Message.say(TEXT_WEAPON_TAKEN);
    else this.appDispatcher(EventName.SELECT_BATTLE_GOD_WEAPON, weapon.isBattleSel ? null : weapon);
  }
}

/** Lets the player choose a team's weapon. The choice is sent when the window closes. */
export class GodWeaponSelectView extends PopPanel {
  gListPlace: Group;
  gBtnGo: SimpleButton;
  private readonly gList: LumScroller;
  private weapons: GodWeaponVo[];
  private chosen: GodWeaponVo | null;
  private used: UsedWeapons | null;

  constructor() {
    super('skins.godWeaponSelectViewSkin', Frame.MAIN);
    this.setImgTitle(289);
    this.gList = this.gListPlace.addChild(new LumScroller(GodWeaponSelectListItem, this.gListPlace.width, 0, 0, 10));
    this.gList.anchors = { top: 0, bottom: 0 };
    this.onTap(this.gBtnGo, this.goToWeapons);
  }

  override open(chosen: GodWeaponVo | null = null, used: UsedWeapons | null = null): void {
    // Stored before super.open(), since active() reads both fields to flag the weapons.
    this.chosen = chosen;
    this.used = used;
    super.open();
  }

  override active(): void {
    super.active();
    this.listen(EventName.SELECT_BATTLE_GOD_WEAPON, ({ data }) => this.choose(data));
    this.weapons = GodWeaponManager.getInstance().getGodWeaponAitiveList();
    for (const weapon of this.weapons) {
      // These flags sit on the manager's own records and outlast the window, so both are written
      // afresh for each listed weapon at every opening.
      weapon.isBattleSel = weapon === this.chosen;
      // The current choice gets 0 even if the map lists it, as otherwise the player couldn't tap
      // it to take it off.
      weapon.emBattleId = weapon.isBattleSel ? 0 : (this.used?.get(weapon.id) ?? 0);
    }
    // Free weapons come first. For a taken a and a free b the difference is 1 - 0 = 1, which puts
    // a behind b; if both are alike it is 0 and strongestFirst() decides.
    this.weapons.sort((a, b) => Number(a.emBattleId > 0) - Number(b.emBattleId > 0) || strongestFirst(a, b));
    this.gList.updateData(this.weapons, true);
    // The way to the weapons page is offered only when there is nothing to choose.
    this.gBtnGo.visible = !this.weapons.length;
    BeautyTipsManager.showIfNone(this, this.weapons.length, TEXT_NONE);
  }

  override deActive(): void {
    super.deActive();
    // Sent at every closing, even if the choice is unchanged; null empties the icon.
    this.appDispatcher(EventName.UPDATE_GODWEAPON_SELECT, this.chosen);
  }

  private choose(chosen: GodWeaponVo | null): void {
    this.chosen = chosen;
    // Compared by identity, so null clears the flag on every weapon.
    for (const weapon of this.weapons) weapon.isBattleSel = weapon === chosen;
    this.gList.updateData();
  }

  private goToWeapons(): void {
    PopPanelManager.closeAll();
    this.appDispatcher(EventName.SHOW_HERO_ENTER_PANEL, HeroEnterTab.GOD_WEAPON);
  }
}

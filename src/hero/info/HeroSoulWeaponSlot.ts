/*
 * Shows a hero's soul weapon and decides where a tap on it leads. Two star limits govern it: one
 * for the slot to appear at all, another for the weapon to open. Both show and the tap handler use
 * the same helpers, so the lock and the tap agree.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { SoulWeaponGrid } from '#ui/item/SoulWeaponGrid';
import { Message } from '#ui/message/Message';
import { COMING_SOUL_WEAPON } from '../config/configs';
import { HeroParam } from '../own/HeroParam';
import type { HeroVo } from '../own/HeroVo';
import { SoulWeaponsManager } from '../soulWeapon/SoulWeaponsManager';

const TEXT_NOT_YET = 14630;
const READY = 1;
const ANNOUNCED = 2;

/**
 * Zero stands for no weapon, also for a hero without configuration.
 */
const weaponOf = ({ heroConfigVo }: HeroVo) => heroConfigVo?.soulWeaponId ?? 0;
const isOpen = ({ star }: HeroVo) => star >= param(HeroParam.SOUL_WEAPON_OPEN);

/** The slot for the soul weapon of one of the player's heroes. */
export class HeroSoulWeaponSlot extends SoulWeaponGrid {
  /** The slot is hidden if the hero has no soul weapon. */
  show(hero: HeroVo): void {
    const id = weaponOf(hero);
    const isShown = id > 0 && hero.star >= param(HeroParam.SOUL_WEAPON_SHOWN);
    this.visible = isShown;
    if (!isShown) return;
    const icon = SoulWeaponsManager.getInstance().getBaseConfigVoById(id)?.icon ?? 0;
    // The level counts only with a known icon and enough stars; otherwise the slot shows no level,
    // whatever the hero's record holds.
    const level = icon && isOpen(hero) ? hero.soulWeaponLvl : 0;
    this.setData(icon);
    this.soulWeaponType = id === COMING_SOUL_WEAPON ? ANNOUNCED : READY;
    this.setShowLvl(level, level > 0);
    if (icon && !isOpen(hero)) this.addLock();
    else this.removeLock(icon > 0 && !level);
    this.setCallBack(() => this.onSoulWeaponClickHandler(hero));
  }

  private onSoulWeaponClickHandler(vo: HeroVo): void {
    // The announced weapon is tested first, so it opens no panel even for a hero with enough
    // stars. The last case takes both weapons still closed and those already awakened.
    if (weaponOf(vo) === COMING_SOUL_WEAPON) Message.say(TEXT_NOT_YET);
    else if (isOpen(vo) && !vo.soulWeaponLvl) this.appDispatcher(EventName.OPEN_SOUL_WEAPONS_AWAKEN_PANEL, { vo });
    else this.appDispatcher(EventName.OPEN_SOUL_WEAPONS_TIP_VIEW, { vo, boolean: true });
  }
}

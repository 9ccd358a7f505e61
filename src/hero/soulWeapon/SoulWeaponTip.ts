/*
 * Shows a hero's soul weapon with its description, and either a button that leads to strengthening
 * or a note. setData fills the whole window from the hero's record and keeps only the hero's id,
 * which the button passes on when it is tapped.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { STEPS_A_STAR } from '../config/growth';
import { HeroParam } from '../own/HeroParam';
import type { HeroVo } from '../own/HeroVo';
import type { SoulWeaponSheet } from './SoulWeaponSheet';
import { SoulWeaponsManager } from './SoulWeaponsManager';

const TEXT_OPENS_AT = 7613032;
const TEXT_OWNER = 7613033;
const TITLE = 397;

const { getLanguage } = LanguageUtil;

export class SoulWeaponTip extends PopPanel {
  gSheet: SoulWeaponSheet;
  gTxtDesc: Label;
  gTxtNote: Label;
  gBtnStrengthen: SimpleButton;
  private gHeroId: number;

  constructor() {
    super('skins.soulWeaponTip', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.onTap(this.gBtnStrengthen, () => {
      this.close();
      this.appDispatcher(EventName.OPEN_SOUL_WEAPONS_STRENGH_PANEL, { id: this.gHeroId });
    });
  }

  setData({ heroId, heroConfigVo, soulWeaponLvl, colorName }: HeroVo, isOwn: boolean): void {
    // A hero without a configuration gets weapon id 0, and an id that the manager doesn't know
    // leaves the description empty.
    const weaponId = heroConfigVo?.soulWeaponId ?? 0;
    this.gHeroId = heroId;
    this.gSheet.show(weaponId, soulWeaponLvl);
    this.gTxtDesc.text = SoulWeaponsManager.getInstance().getBaseConfigVoById(weaponId)?.desc ?? '';
    // The button and the note exclude each other. An own hero at level 0 sees the note about the
    // opening, another player's hero the note with the owner's coloured name.
    this.gBtnStrengthen.visible = isOwn && soulWeaponLvl > 0;
    this.gTxtNote.visible = !this.gBtnStrengthen.visible;
    this.gTxtNote.htmlText = isOwn
      ? getLanguage(TEXT_OPENS_AT, Math.ceil(param(HeroParam.SOUL_WEAPON_OPEN) / STEPS_A_STAR))
      : getLanguage(TEXT_OWNER, colorName);
  }
}

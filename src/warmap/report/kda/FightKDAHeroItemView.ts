/*
 * Shows one unit of a player with its pictures and scores. `looksOf` turns the unit's type and
 * `tid` into up to three picture sources, and `showScores` writes the numbers.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { GodWeaponManager } from '#hero/godWeapon/GodWeaponManager';
import { PetManager } from '#hero/pet/PetManager';
import { PropManager } from '#items/prop/PropManager';
import { iconUrlOf } from '#items/prop/propOf';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { heroHead } from '../heads';
import type { MapKDAVo } from '../MapFightReportVo';
import { showScores } from './scores';

const UnitType = { HERO: 1, GOD_WEAPON: 2, PET: 3 } as const;

/**
 * A missing quality falls back to frame 0, for instance when the item isn't in the tables.
 */
const frameOf = (quality = 0) => `skin_item_frame_json.skin_item_frame_${quality}_png`;

/** The pictures for a unit. A god weapon or a pet lies on a framed ground, while a hero's head has a rim on top. */
function looksOf({ type, tid }: MapKDAVo): { icon?: string; ground?: string; rim?: string } {
  if (type === UnitType.HERO) return { icon: heroHead(tid), rim: UrlManager.getRoleHeadIconFrame() };
  // False for other types and undefined for an unknown god weapon. Either way the code goes on to
  // the pet check, which fails for a god weapon and ends in no pictures. `headpic` serves here as
  // the id of an item, whose colour picks the frame.
  const item = type === UnitType.GOD_WEAPON && GodWeaponManager.getInstance().getGodWeaponVoById(tid)?.headpic;
  if (item) {
    const ground = frameOf(PropManager.getInstance().getPropConfigData(item)?.color);
    return { icon: iconUrlOf(item), ground };
  }
  const pet = type === UnitType.PET && PetManager.getInstance().getPetBaseConfig(tid);
  return pet ? { icon: UrlManager.getPetSmallPic(`${pet.headpic}`), ground: frameOf(pet.quality) } : {};
}

/** What one hero, god weapon or pet has done. */
export class FightKDAHeroItemView extends BaseContainer {
  gGround: Image;
  gIcon: Image;
  gRim: Image;
  gTxtKills: Label;
  gTxtDeaths: Label;
  gTxtPrestige: Label;

  constructor() {
    super('skins.fightKDAHeroItemView');
  }

  updateView(unit: MapKDAVo): void {
    // All three sources are set on each call, so a reused view keeps no rim or ground of the unit
    // before: a hero clears the ground, a pet clears the rim.
    const { icon = '', ground = '', rim = '' } = looksOf(unit);
    this.gGround.source = ground;
    this.gIcon.source = icon;
    this.gRim.source = rim;
    showScores(this, unit);
  }
}

/*
 * Gives each suit at each star two bonuses: an attribute for two pieces and a passive skill for
 * four, linked by its id.
 */
import { AttType } from '#core/const/AttType';
import { suitKey } from '#items/godEquip/configs';
import { BonusType } from '#items/godEquip/GodEquipConst';
import { SUIT_SKILLS } from '../suits';

export default Object.fromEntries(
  SUIT_SKILLS.map(({ id, suit, star }) => {
    // Troops count threefold: four stars give 1200, against 400 for attack.
    const value = star * (suit.attr === AttType.DAI_BING_SHU ? 300 : 100);
    const attList = [
      { count: 2, mainType: BonusType.ATTRIBUTE, type: suit.attr, value, skillList: [] },
      { count: 4, mainType: BonusType.SKILL, type: 0, value: 0, skillList: [id] },
    ];
    return [suitKey(suit.id, star), { suitId: suit.id, star, attList }];
  }),
);

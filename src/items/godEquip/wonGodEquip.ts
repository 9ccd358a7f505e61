import { AttVo } from '#hero/att/AttVo';
import { PropVo } from '../prop/PropVo';
import { GodEquipAttrVo } from './GodEquipAttrVo';
import type { GodEquipAwardMsgVo } from './messages';

/** A record of a piece that the player has won, for a list of rewards. */
export function wonGodEquip(award: GodEquipAwardMsgVo, index: number): PropVo {
  const prop = new PropVo();
  prop.parseRewardData(award);
  // The list of rewards needs a different id for each piece.
  prop.id = index + 1;
  prop.fight = award.fight;
  prop.godEquipQuality = award.quality.value;
  prop.godEquipRandAttrList = award.arrtList.map(({ type, value }, at) => {
    return Object.assign(new GodEquipAttrVo(), { index: at, attrData: new AttVo(type.value, value) });
  });
  return prop;
}

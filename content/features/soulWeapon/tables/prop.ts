import { ColorType } from '#core/color/ColorType';
import { iconOf, WEAPON_IDS, WEAPON_NAMES } from '../weapons';

/** The type of currencies, which lie in no bag. */
const BODILESS = 10;

export default Object.fromEntries(
  WEAPON_IDS.map((id) => [
    iconOf(id),
    { name: WEAPON_NAMES[id], type: BODILESS, tabType: 1, color: ColorType.RED, des: '武将的专属魂器' },
  ]),
);

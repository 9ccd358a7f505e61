/*
 * Describes the city pictures for each pairing of type and camp, with positions counted from the
 * city's spot in the picture. The picture's top is thus at -y and its bottom at h - y: for a
 * capital the name is at 106, the buttons at 130 and the top mark at -180.
 */
import { ZhengbaBuildingBtnType, ZhengbaCampType, ZhengbaCityType } from '#pvp/zhengba/data/constants';
import { LOOKS, resId } from '../layout';

const { WORLD_LOOK, CITY_BATTLE_ARMY_INFO, CITY_BATTLE_CALL, CITY_BATTLE_SINGLE_PICK, CITY_BATTLE_INSPIRE } =
  ZhengbaBuildingBtnType;
const OF_BATTLES = [CITY_BATTLE_ARMY_INFO, CITY_BATTLE_CALL, CITY_BATTLE_SINGLE_PICK, CITY_BATTLE_INSPIRE];

const FIRES = [
  { effectId: 7405002, posX: -44, posY: 0 },
  { effectId: 7405002, posX: 48, posY: -14 },
];

export default Object.fromEntries(
  Object.entries(LOOKS).flatMap(([type, { name, h, x, y }]) =>
    Object.values(ZhengbaCampType).map((camp) => [
      resId(+type, camp),
      {
        res_name: `${name}_${camp}`,
        type: +type,
        pos_x: x,
        pos_y: y,
        name_posy: h - y - 24,
        button_posy: h - y,
        top_posy: 30 - y,
        building_battle_effect: FIRES,
        button: +type === ZhengbaCityType.Capital ? [WORLD_LOOK] : OF_BATTLES,
      },
    ]),
  ),
);

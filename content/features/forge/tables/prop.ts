/*
 * Describes the forge's goods by item id: treasures and materials from the catalogue, then the
 * speed-up orders.
 */
import { PropType } from '#core/const/PropType';
import { FORGE_SPEED_UP_ITEMS } from '#items/forge/recipes';
import { MATERIALS, materialId, TREASURES } from '../catalogue';

/**
 * Matched by position with `FORGE_SPEED_UP_ITEMS`, so both need the same order; the text and the
 * seconds state the same time.
 */
const SPEED_UPS = [
  ['一分', '1分钟', 60],
  ['五分', '5分钟', 300],
  ['一时', '1小时', 3600],
  ['六时', '6小时', 21600],
] as const;

/**
 * Colours start at 2, so a treasure of rank 4 has colour 6 and a minimum level of 45. Only the
 * lowest material grade links to 1.
 */
export default Object.fromEntries([
  ...TREASURES.map(({ tid, name, subtype, rank }) => [
    tid,
    {
      name,
      type: PropType.TREASURE,
      subtype,
      tabType: 4,
      color: rank + 2,
      isShowEffect: 1,
      sort: 35,
      minLv: 5 + 10 * rank,
      linkIdArr: [6],
      des: '珍藏于宝阁，可使全军受益',
    },
  ]),
  ...MATERIALS.flatMap((ladder, kind) =>
    ladder.map((name, grade) => [
      materialId(kind, grade),
      {
        name,
        type: PropType.TREASURE_MATERIAL,
        tabType: 4,
        color: grade + 2,
        sort: 36,
        linkIdArr: [grade ? 6 : 1],
        des: '打造宝物的材料，可在铁匠铺合成或分解',
      },
    ]),
  ),
  ...SPEED_UPS.map(([name, time, seconds], i) => [
    FORGE_SPEED_UP_ITEMS[i],
    {
      name: `锻造令·${name}`,
      type: PropType.GOODS,
      tabType: 1,
      color: i + 2,
      sort: 6,
      effect: 3,
      effectParam: [seconds],
      linkIdArr: [19],
      des: `使宝物打造的时间减少${time}`,
    },
  ]),
]);

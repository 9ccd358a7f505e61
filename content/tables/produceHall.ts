/*
 * Gives each resource kind and its single buildings the same row, limited to `PER_KIND`; the
 * training ground is limited to one.
 */
import { MainCityMapId, ResBuildTypeIdList } from '#core/const/MainCityMapId';
import { PRODUCE_TYPE } from '#core/const/ProduceType';
import { idsOfKind, PER_KIND } from '../city/economy';

export default Object.fromEntries([
  ...ResBuildTypeIdList.flatMap((kind) =>
    [kind, ...idsOfKind(kind)].map((id) => [id, { type: kind / 1000, max_num: PER_KIND }]),
  ),
  [MainCityMapId.PRODUCE_TRAINING, { type: PRODUCE_TYPE.TRAIN, max_num: 1 }],
]);

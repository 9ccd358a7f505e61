/*
 * Turns one amount into three attributes in the ratio 2 : 1 : 6.
 */
import { AttType } from '#core/const/AttType';

export const gains = (amount: number) => [
  { type: AttType.GONG_JI, val: 2 * amount },
  { type: AttType.FANG_YU, val: amount },
  { type: AttType.DAI_BING_SHU, val: 6 * amount },
];

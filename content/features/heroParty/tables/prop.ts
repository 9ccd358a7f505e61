/*
 * Describes the summoning tokens as items, keyed by token id; the four camp tokens take their
 * names from CAMP_NAMES.
 */
import { ColorType } from '#core/color/ColorType';
import { PropType } from '#core/const/PropType';
import { CAMP_NAMES, COPPER_TOKEN, campToken, GOLD_TOKEN } from '../tokens';

const token = (name: string, color: number, des: string) => {
  // The effect flag is a number, not a boolean: 0 for BLUE and below, 1 above it.
  return { name, color, des, type: PropType.GOODS, tabType: 2, sort: 40, isShowEffect: Number(color > ColorType.BLUE) };
};

export default {
  [COPPER_TOKEN]: token('良将帖', ColorType.BLUE, '在酒馆进行一次良将招募'),
  [GOLD_TOKEN]: token('名将令', ColorType.ORANGE, '在酒馆进行一次名将招募'),
  ...Object.fromEntries(
    [1, 2, 3, 4].map((camp) => {
      const name = CAMP_NAMES[camp];
      return [campToken(camp), token(`${name}字令`, ColorType.RED, `在酒馆进行一次${name}阵营招募`)];
    }),
  ),
};

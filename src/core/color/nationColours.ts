import { ColorUtil } from './ColorUtil';
import { HeroColorType } from './HeroColorType';

/** The colours of the nations' names, also on maps. Nations have the same numbers as the heroes' camps. */
export const NATION_COLOURS: Readonly<Record<number, number>> = {
  [HeroColorType.WEI]: 0x7ce2ff,
  [HeroColorType.SHU]: ColorUtil.GREEN_NUM,
  [HeroColorType.WU]: ColorUtil.RED_NUM,
};

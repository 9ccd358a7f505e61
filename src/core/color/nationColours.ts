import { ColorUtil } from './ColorUtil';
import { HeroColorType } from './HeroColorType';

/** In which the names of nations are written, on maps too. They are numbered as the heroes' camps. */
export const NATION_COLOURS: Readonly<Record<number, number>> = {
  [HeroColorType.WEI]: 0x7ce2ff,
  [HeroColorType.SHU]: ColorUtil.GREEN_NUM,
  [HeroColorType.WU]: ColorUtil.RED_NUM,
};

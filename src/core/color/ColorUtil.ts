import type { ColorMatrix, Glow } from '#engine/display/Filter';
import { fromColor } from '#engine/text/TextRun';
import { ColorType } from './ColorType';
import { HeroColorType } from './HeroColorType';
import { JewelType } from './JewelType';

const WHITE = 0xf0f0f1;
const GREEN = 0x5fe32c;
/** A darker red couldn't be read on the dark background of windows. */
const RED = 0xff3636;

const QUALITIES: Readonly<Record<number, number>> = {
  [ColorType.GREEN]: GREEN,
  [ColorType.BLUE]: 0x2aacff,
  [ColorType.BLUE_PLUS]: 0x2aacff,
  [ColorType.PURPLE]: 0xe658f7,
  [ColorType.PURPLE_PLUS]: 0xe658f7,
  [ColorType.ORANGE]: 0xff7f00,
  [ColorType.ORANGE_PLUS]: 0xff7f00,
  [ColorType.RED]: RED,
  [ColorType.GOLDEN]: 0xf8bb03,
  [ColorType.EIGHT]: 0xf8bb03,
};

const CAMPS: Readonly<Record<number, number>> = {
  [HeroColorType.WEI]: 0x2aacff,
  [HeroColorType.SHU]: GREEN,
  [HeroColorType.WU]: RED,
  [HeroColorType.QUN]: 0xffc002,
};

const JEWELS: Readonly<Record<number, string>> = {
  [JewelType.JEWEL_RED]: fromColor(RED),
  [JewelType.JEWEL_YELLOW]: '#FF9523',
  [JewelType.JEWEL_BLUE]: '#27A9CB',
};

const brightness = (factor: number): ColorMatrix => ({
  matrix: [factor, 0, 0, 0, 0, 0, factor, 0, 0, 0, 0, 0, factor, 0, 0, 0, 0, 0, 1, 0],
});

/** The colours and filters that all features share: `_STR` for markup, `_NUM` for labels. */
export class ColorUtil {
  static readonly WHITE_STR = '#f0f0f1';
  static readonly WHITE_NUM = WHITE;
  /** For sufficient amounts, good values and remaining times. It is brighter than the green of qualities. */
  static readonly GREEN_STR = '#22e122';
  static readonly GREEN_NUM = 0x22e122;
  static readonly BLUE_STR = '#2aacff';
  static readonly BLUE_NUM = 0x2aacff;
  static readonly PURPLE_STR = '#e658f7';
  static readonly PURPLE_NUM = 0xe658f7;
  static readonly ORANGE_STR = '#ff7f00';
  static readonly ORANGE_NUM = 0xff7f00;
  /** For insufficient amounts and warnings. */
  static readonly RED_STR = fromColor(RED);
  static readonly RED_NUM = RED;
  static readonly YELLOW_STR = '#ffc90d';
  static readonly REDYELLOW_NUM = 0xffc90d;
  static readonly BUTTON_WHITE = WHITE;
  /** For levels of the dragon artery, and of heroes who have reached the highest level. */
  static readonly DRAGON_ATERTY_LV_STR = '#86A8D2';
  static readonly DRAGON_ATERTY_LV = 0x86a8d2;

  /** For things that are locked or used up. */
  static readonly GRAY_FILTER: ColorMatrix = {
    matrix: [0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0.3086, 0.6094, 0.082, 0, 0, 0, 0, 0, 1, 0],
  };
  /** For things that aren't open yet or aren't selected. */
  static readonly NO_OPEN_FILTER = brightness(0.4);
  static readonly WHITE_FILTER = brightness(2);
  /** A text's outline. Labels have a stroke of their own, which costs less. */
  static readonly DEFAULT_TEXTFIELD_FILTER: Glow = { color: 0, alpha: 1, blur: 1, strength: 4 };
  static readonly BLACK_FILTER: readonly Glow[] = [{ color: 0, alpha: 1, blur: 2, strength: 4 }];
  static readonly FILTER1: readonly Glow[] = [{ color: 0x31170a, alpha: 1, blur: 5, strength: 100 }];
  /** The glow that shows the player a building in the main city. */
  static readonly BUILDIING_GLOW_FILTER: Glow = { color: 0x33ccff, alpha: 0.8, blur: 35, strength: 2 };

  /** The colour of a quality. White for an unknown one. */
  static getPropColor(quality: number): number {
    return QUALITIES[quality] ?? WHITE;
  }

  /** The colour of a quality, as markup needs it. */
  static getPropColorStr(quality: number): string {
    return fromColor(ColorUtil.getPropColor(quality));
  }

  /** The colour of a hero's camp. Null if the text keeps its own colour. */
  static getCampColor(camp: number): number | null {
    return CAMPS[camp] ?? null;
  }

  static getJewelColorStr(jewel: number): string | null {
    return JEWELS[jewel] ?? null;
  }
}

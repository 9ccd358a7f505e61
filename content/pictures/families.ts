// Frames whose names differ in a number: a rule for each family. The first rule that fits counts.
import type { Made } from '../brush/canvas';
import { QUALITIES, quality, TONES } from '../brush/colours';
import { digits } from '../digits';
import { snore } from './buildingMarks';
import { button } from './buttons';
import { vip } from './features';
import { emblem, flag, nation, seal } from './goods';
import { nationButton } from './hud';
import { moneyIcon } from './items/itemPicture';
import * as mark from './marks';
import * as panel from './panels';

type Family = readonly [pattern: RegExp, make: (found: RegExpExecArray) => Made];

/**
 * Reads the first group of the pattern, and gives 0 where there is none or it took no part in the
 * match.
 */
const last = (found: RegExpExecArray) => Number(found[1] ?? 0);

/** What suits of god equipment are named after. */
const SUITS = [...'神星天龙凤麟虎玄朱'];

/**
 * The rule for zhengba 2 and 3 must stand before the general one, which fits those names too. It
 * swaps the two by 5 - 2 = 3 and 5 - 3 = 2, while 1 falls through. In the cells, number 0 turns on
 * the last argument of `panel.cell`. None of the patterns has the g flag, which would make `exec`
 * remember a position between calls.
 */
export const FAMILIES: readonly Family[] = [
  [/\.skin_item_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'item', !last(m))]],
  [/\.skin_equip_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'equip', !last(m))]],
  [/\.skin_treasure_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'treasure', !last(m))]],
  [/\.moneyIcon_(\d+)$/, (m) => [44, 44, moneyIcon(last(m))]],
  [
    /^(fight50|fr?ont_fight\w+)\.(.)$/,
    ([, font = '', sign]) => {
      // The first group names the font, and the second is the single character to find among its
      // digits.
      const found = digits(font).find(([character]) => character === sign)?.[1];
      // A character that the font lacks becomes a blank of 20 by 40 instead of an error.
      return found ? [found.w, found.h, found.draw] : [20, 40, () => {}];
    },
  ],
  // The season contest numbers 蜀 before 吴, unlike the nations.
  [/\.roleMessage_zhengba_([23])$/, (m) => [34, 34, emblem(5 - last(m))]],
  [/\.roleMessage_(?:merge_|zhengba_)?(\d+)$/, (m) => [34, 34, emblem(last(m))]],
  [/(?:[Ff]lag_?)(\d+)$/, (m) => [56, 64, flag(nation(last(m)).name, nation(last(m)).tone)]],
  [/\.(?:mainUI_vip_|skin_vip_icon)(\d+)$/, (m) => [52, 24, vip(last(m))]],
  [/\.mainUI_btn_8_(?:merge_)?(\d+)$/, (m) => [80, 86, nationButton(last(m))]],
  [/^arrow\.arrow_\d$/, () => [20, 26, mark.chevron]],
  [/\.skin_icon_55$/, () => [44, 44, seal('建', TONES.jade)]],
  [/\.skin_icon_56$/, () => [32, 36, snore]],
  [/\.skin_icon_limited$/, () => [38, 24, mark.badge('限时', TONES.jade)]],
  [/\.skin_icon_can_get$/, () => [88, 33, mark.badge('可领取', TONES.red)]],
  [/\.skin_icon_award_light$/, () => [130, 130, mark.ring('#ffe08a')]],
  [/\.skin_icon_unknown$/, () => [80, 80, mark.questionMark]],
  [/\.skin_icon_god_equip_suit_(\d+)$/, (m) => [28, 28, mark.badge(SUITS[last(m) % SUITS.length]!, TONES.ink)]],
  [/\.skin_icon_god_equip_star_(\d+)$/, (m) => [26, 26, mark.badge(`${last(m)}`, QUALITIES[last(m) % 8]!)]],
  [/\.skin_button_\d+$/, () => [120, 50, button(TONES.ink)]],
];

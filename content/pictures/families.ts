// Frames that come in numbers: a rule for each family, first match wins.
import type { Made } from '../brush/canvas';
import { QUALITIES, quality, TONES } from '../brush/colours';
import { digits } from '../digits';
import { nameOf } from '../lookUp';
import { snore } from './buildingMarks';
import { button } from './buttons';
import { vip } from './features';
import { emblem, flag, money, nation, seal } from './goods';
import { nationButton } from './hud';
import * as mark from './marks';
import { textOf } from './naming';
import * as panel from './panels';

export type Family = readonly [pattern: RegExp, make: (found: RegExpExecArray) => Made];

const last = (found: RegExpExecArray) => Number(found[1] ?? 0);

/** What players say with one sign. */

/** What suits of god equipment are named after. */
const SUITS = [...'神星天龙凤麟虎玄朱'];

export const FAMILIES: readonly Family[] = [
  [/\.skin_item_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'item', !last(m))]],
  [/\.skin_equip_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'equip', !last(m))]],
  [/\.skin_treasure_frame_(\d+)$/, (m) => [112, 112, panel.cell(quality(last(m)), 'treasure', !last(m))]],
  [/\.moneyIcon_(\d+)$/, (m) => [44, 44, money(last(m))]],
  [
    /^(fight50|fr?ont_fight\w+)\.(.)$/,
    ([, font = '', sign]) => {
      const found = digits(font).find(([character]) => character === sign)?.[1];
      return found ? [found.w, found.h, found.draw] : [20, 40, () => {}];
    },
  ],
  [/\.(?:mainUI_(?:merge_)?camp|campSolid_|camp_)(\d+)$/, (m) => [48, 48, emblem(last(m))]],
  // The contest's camps have 蜀 before 吴.
  [/\.roleMessage_zhengba_([23])$/, (m) => [34, 34, emblem(5 - last(m))]],
  [/\.roleMessage_(?:merge_|zhengba_)?(\d+)$/, (m) => [34, 34, emblem(last(m))]],
  [/(?:[Ff]lag_?)(\d+)$/, (m) => [56, 64, flag(nation(last(m)).name, nation(last(m)).tone)]],
  [/\.(?:mainUI_vip_|skin_vip_icon)(\d+)$/, (m) => [52, 24, vip(last(m))]],
  [/\.mainUI_btn_8_(?:merge_)?(\d+)$/, (m) => [80, 86, nationButton(last(m))]],
  // The icon of a function is its name, as the table of functions has it.
  [
    /\.mainUI_icon(\d+)$/,
    (m) => {
      const name = nameOf('functionOpen', last(m), 'fun_id') ?? '';
      return [
        80,
        88,
        seal(name.slice(0, 1) || '事', [TONES.red, TONES.jade, TONES.gold][last(m) % 3]!, name.slice(0, 4)),
      ];
    },
  ],
  [/\.mainUI_btn_(\w+)$/, ([, name = '']) => [96, 104, seal(textOf(name).slice(0, 1), TONES.red, textOf(name))]],
  [
    /\.mainCityMap_name_(\w+)$/,
    (m) => [92, 22, mark.title(nameOf('building', m[1] ?? '', 'pic') ?? textOf(m[0] ?? ''))],
  ],
  [/^arrow\.arrow_\d$/, () => [20, 26, mark.chevron]],
  [/\.skin_bg_\w+$/, () => [300, 100, panel.card({ corner: 8 })]],
  [/\.skin_icon_55$/, () => [44, 44, seal('建', TONES.jade)]],
  [/\.skin_icon_56$/, () => [32, 36, snore]],
  [/\.skin_icon_limited$/, () => [38, 24, mark.badge('限时', TONES.jade)]],
  [/\.skin_icon_can_get$/, () => [66, 26, mark.badge('可领取', TONES.red)]],
  [/\.skin_icon_award_light$/, () => [130, 130, mark.ring('#ffe08a')]],
  [/\.skin_icon_unknown$/, () => [80, 80, mark.questionMark]],
  [/\.skin_icon_god_equip_suit_(\d+)$/, (m) => [22, 22, mark.badge(SUITS[last(m) % SUITS.length]!, TONES.ink)]],
  [/\.skin_icon_god_equip_star_(\d+)$/, (m) => [20, 20, mark.badge(`${last(m)}`, QUALITIES[last(m) % 8]!)]],
  [/\.skin_line_\w+$/, () => [430, 8, panel.line()]],
  [/\.skin_button_\d+$/, () => [120, 50, button(TONES.ink)]],
];

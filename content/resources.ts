// The resource configuration: every name that the client can ask for, and where it lies.
import type { Names } from './names';

interface Resource {
  readonly name: string;
  readonly type: 'image' | 'sheet' | 'json' | 'text' | 'bin' | 'sound' | 'font';
  readonly url: string;
}

/** What the first screens need, before the player has an account. */
const PRELOAD = [
  'skin_button_json',
  'skin_bg_json',
  'skin_line_json',
  'skin_icon_json',
  'alert_json',
  'loading_json',
  'login_json',
];

/** Pictures that are loaded by name and lie on no sheet. */
const PICTURES = ['createRole_bg_jpg', 'role_1_png', 'role_2_png'];

/** Clips that the client loads as a resource group of the same name. */
const CLIP_GROUPS = ['login_loadingPoint', 'miniGame_role_back', 'miniGame_role_front', 'miniGame_role_side'];

/**
 * Fonts whose characters are pictures. Those of the fight are listed as sheets too, since the fight places each
 * character itself.
 */
const FONTS = [
  'font_fightAttackAttr',
  'front_fightAttack',
  'front_fightHurt',
  'front_fightTreat',
  'calendar_num',
  'dailyWelfare',
  'dragonSoulUnlock',
  'fight50',
  'font_fightHero',
  'font_fund',
  'font_vip_discount',
  'fontStyle_1',
  'front_fightRound',
  'front_fightingPower',
  'front_signIn',
  'green_style1',
  'heroStage',
  'limitedTimeFont',
  'mainCityItemLv',
  'overlordLevel',
  'vip_yellow',
];

export function resourceConfiguration({ sheets, pictures }: Names) {
  const resources: Resource[] = [
    { name: 'res_mpt', type: 'bin', url: 'assets/config/res_mpt.bin' },
    { name: 'simple_data_filter_xmlbak', type: 'bin', url: 'assets/config/words.bin' },
    { name: 'map_xx', type: 'bin', url: 'assets/config/map_xx.bin' },
    { name: 'mainCityMiniMap_jpg', type: 'image', url: 'assets/map/mainCity/mini_map.jpg' },
    { name: 'popPanelBg_jpg', type: 'image', url: 'assets/image/mainUI/popPanelBg.jpg' },
    { name: 'pwtnFont_ttf', type: 'bin', url: 'assets/font/pwtnFont.ttf' },
    ...CLIP_GROUPS.flatMap((name) => [
      { name: `${name}_json`, type: 'json', url: `assets/effect/${name}.json` } as const,
      { name: `${name}_png`, type: 'image', url: `assets/effect/${name}.png` } as const,
    ]),
    ...[...sheets.keys()].map(
      (name) => ({ name: `${name}_json`, type: 'sheet', url: `assets/sheet/${name}.json` }) as const,
    ),
    ...[...new Set([...PICTURES, ...pictures])].map(
      (name) => ({ name, type: 'image', url: `assets/picture/${name.replace(/_(png|jpg)$/, '.$1')}` }) as const,
    ),
    ...FONTS.map((name) => ({ name, type: 'font', url: `assets/digits/${name}.json` }) as const),
  ];
  for (let row = 0; row < 9; row++) {
    for (let column = 0; column < 11; column++) {
      const tile = `${row}_${column}`;
      resources.push({ name: `${tile}_jpg`, type: 'image', url: `assets/map/mainCity/${tile}.jpg` });
    }
  }
  const groups = [
    { name: 'preload', keys: PRELOAD },
    { name: 'createRole', keys: ['createRole_json', 'role_1_png', 'role_2_png', 'createRole_bg_jpg'] },
    ...CLIP_GROUPS.map((name) => ({ name, keys: [`${name}_json`, `${name}_png`] })),
  ];
  // A source file may name something that is also listed above. The first entry wins, so it must be set last.
  const byName = new Map(resources.reverse().map((resource) => [resource.name, resource]));
  return { groups, resources: [...byName.values()] };
}

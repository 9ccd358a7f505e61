// Pictures that are asked for by address: the folders and the file's name say what they are.
// Add no rules here: a new one goes into its feature's folder. Those are tried first.
import { type Draw, type Made, type Picture, plain } from '../brush/canvas';
import { QUALITIES, quality, TONES } from '../brush/colours';
import { buildingIcon, buildingPicture } from '../city/pictures';
import { card, head, personOf } from '../features/hero/people/views';
import { nameOf, titleOf } from '../lookUp';
import { backdrop, closeHint } from './backdrop';
import { MENU_RING } from './buildingMarks';
import { cityCloud, talkBubble } from './cityLife';
import { frameOf } from './find';
import { chest, emblem, flag, seal, tile } from './goods';
import { hall } from './hall';
import { firstPay } from './iconBars';
import { telling } from './items/byName';
import { itemPicture } from './items/itemPicture';
import { landscapeAt, WORLD_LAND } from './land';
import * as mark from './marks';
import * as puzzle from './miniGame';
import { numberOf, textOf } from './naming';
import { clouds, logo, logoLight, MISTY_CLOUDS, NIGHT_CLOUDS } from './openingFrames';
import { campAtDusk, cityAtDawn, riverByNight } from './openings';
import * as panel from './panels';
import { banner, battlefield, HOUSES, house, landscape, mural } from './scenes';

interface Asked {
  /** The file's name without its ending. */
  readonly file: string;
  readonly number: number;
  /** The words for the picture: what a table calls the thing with that number, else the words of the file's name. */
  readonly text: string;
}

/** The table that the number in an address belongs to, by a word of the address. The first that fits counts. */
const TABLES: readonly (readonly [word: RegExp, table: string])[] = [
  [/skill/, 'skill'],
  [/prop/, 'prop'],
  [/hero/, 'hero'],
  [/build|maincity/, 'building'],
];

const titlePicture = (words: string): Made => [Math.min(260, 40 * [...words].length + 16), 46, mark.title(words)];

/** First match wins. The patterns are tried on the path in small letters, without its ending. */
const RULES: readonly (readonly [pattern: RegExp, make: (asked: Asked, path: string) => Made])[] = [
  [/maincity\/movie\/cloud_/, ({ file }) => [340, 180, cityCloud(file)]],
  [/maincity\/talkbg$/, () => [128, 102, talkBubble]],
  [/\/mapbuild\/\d+$/, ({ number }) => buildingPicture(number)],
  [/maincity\/(building|buildicon)\/\d+$/, ({ number }) => buildingIcon(number)],
  [/mainui\/icon\/mainui_725$/, () => [80, 80, firstPay]],
  [/mini_?(world)?_?map/, () => [WORLD_LAND.width / 10, WORLD_LAND.height / 10, landscapeAt(WORLD_LAND, 0, 0, 0.1)]],
  [/createrole_bg/, () => [864, 1383, hall]],
  [/loadgamebg/, () => [640, 1386, riverByNight]],
  [/pregamebg/, () => [640, 1386, cityAtDawn]],
  [/gamebg/, () => [640, 1386, titled]],
  [/loadingbg/, () => [640, 1386, campAtDusk]],
  [/curtain_near/, () => [460, 1386, clouds(NIGHT_CLOUDS, 80, 'near')]],
  [/curtain_far/, () => [460, 1386, clouds(MISTY_CLOUDS, 66, 'far')]],
  [/minigame.*\/bg$/, () => [640, 1385, puzzle.yard]],
  [/minigame.*\/skip_bg$/, () => [640, 1385, puzzle.passed]],
  [/minigame.*\/desc$/, () => [520, 560, puzzle.rules]],
  [/minigame.*\/clearance$/, () => [560, 420, puzzle.allPassed]],
  [/loadingtip/, () => [560, 70, mark.title('天下大势，分久必合')]],
  [/repair/, () => [84, 84, seal('修', TONES.jade, '修复')]],
  [/poppanelbg/, () => [640, 1386, backdrop]],
  [/logomask/, () => [435, 269, logoLight]],
  [/logo/, () => [435, 269, logo]],
  [/introductionbg/, ({ file }) => [540, 200, landscape(file)]],
  [/closearea/, () => [640, 30, closeHint]],
  [/redborder/, () => [160, 160, alarm]],
  [/menubg/, () => MENU_RING],
  [/prop\/source/, ({ text }) => [80, 80, seal(telling(text), TONES.jade)]],
  [/prop(item)?(icon)?(config)?\/|\/prop/, ({ number, text }) => itemPicture(number, text)],
  [/light(ing)?(_\d+)?$/, () => [180, 180, shine]],
  [/pole/, () => [520, 16, panel.line()]],
  [/plate|\/band|namebg/, () => [300, 60, panel.tabBand]],
  [/(talk|chat)bg$/, () => [300, 140, panel.card({ corner: 14 })]],
  [/\/mainbg|godwearbg/, ({ text }, path) => [640, 1085, mural(path, text)]],
  [/hero\/page|starspage/, ({ text }, path) => [640, 640, mural(path, text)]],
  [/(head|talk)frame/, ({ number }) => [112, 112, panel.rim(quality((number % 7) + 1))]],
  [/border|boder/, ({ number }) => [112, 112, panel.rim(quality(number))]],
  [/head.*bg|qualitybg|starbg/, ({ number }) => [112, 112, panel.cell(quality(number), 'item')]],
  [/head/, ({ number }) => [90, 90, head(personOf(number))]],
  // Titles of windows. They are as wide as their words, since a name may stand beside them.
  [/\/title\/\d+$/, ({ number, text }) => titlePicture(titleOf(number) ?? text)],
  [/title.*\/\d+$/, ({ number, text }) => [260, 46, mark.title(titleOf(number) ?? text)]],
  [/(name|title)(img|pic|bg)?\d*\/|heroname/, ({ text }) => [220, 48, mark.title(text)]],
  [/heroimage|heropic|portrait|petmodel/, ({ number }) => [200, 300, card(personOf(number))]],
  [/skill/, ({ text, number }) => [80, 80, seal(telling(text), quality((number % 6) + 1))]],
  [/mapbuild|buildicon|\/build(ing)?s?\//, ({ file, number }) => [256, 256, house(houseOf(file, number))]],
  [/cityskin|\/city\//, ({ number }) => [256, 256, house((number % 2 ? HOUSES.palace : HOUSES.gate)!)]],
  [/camp.*icon/, ({ number }) => [48, 48, emblem(number)]],
  [
    /military/,
    ({ number, text }) => [90, 90, seal(telling(text), QUALITIES[(Math.ceil(number / 4) % 7) + 1] ?? TONES.gold)],
  ],
  [/flag/, ({ number }) => [56, 64, flag('旗', quality(number))]],
  [/gift.*icon|box/, ({ number }) => [96, 96, chest(quality((number % 7) + 1))]],
  [/banner/, ({ file, text }) => [620, 180, banner(file, text)]],
  [/title|txt|text/, ({ text }) => [300, 56, mark.title(text)]],
  [/(fight|battle)\w*map/, ({ file }) => [640, 1386, battlefield(file)]],
  [
    /(fight|city|war\w*|world).*map/,
    ({ file }) => [640, 1386, landscape(file, { sky: ['#d8c89c', '#e8d9b0', '#c8b07a'] })],
  ],
  [/icon/, ({ text, number }) => [80, 80, plain(tile(telling(text), quality((number % 7) + 1)))]],
  [/bg|back|main|panel|\.jpg/, ({ text }, path) => [640, 420, mural(path, text)]],
];

/**
 * The login's painting with the game's title at the same place, so that the title doesn't jump when the login opens.
 */
const titled: Draw = (g, w, h) => {
  cityAtDawn(g, w, h);
  g.translate((w - 435) / 2, h / 2 - 468);
  logo(g, 435, 269);
};

const alarm: Draw = (g, w, h) => {
  for (let i = 0; i < 30; i++) {
    g.strokeStyle = `rgba(210, 30, 16, ${0.6 * (1 - i / 30) ** 2})`;
    g.lineWidth = 2;
    g.strokeRect(i * 2 + 1, i * 2 + 1, w - i * 4 - 2, h - i * 4 - 2);
  }
};

const shine: Draw = (g, w, h) => {
  const soft = g.createRadialGradient(w / 2, h / 2, 0, w / 2, h / 2, w / 2);
  soft.addColorStop(0, '#fff0b8dd');
  soft.addColorStop(0.5, '#f3c76a66');
  soft.addColorStop(1, '#f3c76a00');
  g.fillStyle = soft;
  g.fillRect(0, 0, w, h);
};

const houseOf = (name: string, number: number) => {
  const all = Object.values(HOUSES);
  const known = Object.keys(HOUSES).find((kind) => name.toLowerCase().includes(kind));
  return (known ? HOUSES[known] : all[number % all.length]) ?? all[0]!;
};

export function addressOf(path: string): Picture {
  const file = (path.split('/').at(-1) ?? path).replace(/\.\w+$/, '');
  const bare = path.replace(/\.\w+$/, '');
  const low = bare.toLowerCase();
  const rule = RULES.find(([pattern]) => pattern.test(low));
  // A file name without words says nothing, so the folder's name is added.
  if (!rule) return frameOf(/[a-z]{3}/i.test(file) ? file : bare.split('/').slice(-2).join('_'));
  const number = numberOf(file) ?? 0;
  const table = TABLES.find(([word]) => word.test(low))?.[1];
  const asked: Asked = {
    file,
    number,
    text:
      (table && nameOf(table, number)) ||
      textOf(/[a-z]{3}/i.test(file) ? file : bare.replace(/^(assets|image|\/)*/, '')),
  };
  const [w, h, draw] = rule[1](asked, low);
  return { w, h, draw };
}

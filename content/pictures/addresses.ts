// Pictures that are asked for by address: the folders and the file's name say what they are.
import type { Draw, Picture } from '../brush/canvas';
import { quality, TONES } from '../brush/colours';
import { frameOf } from './find';
import { chest, emblem, item, MONEY_ITEMS, money, seal, tile } from './goods';
import * as mark from './marks';
import { numberOf, textOf } from './naming';
import * as panel from './panels';
import { figure, person, portrait, scroll } from './people';
import { banner, ground, HOUSES, house, landscape, mural } from './scenes';

type Made = readonly [w: number, h: number, draw: Draw];

interface Asked {
  /** The file's name without its ending. */
  readonly file: string;
  readonly number: number;
  /** What a text on the picture would say. */
  readonly text: string;
}

/** First match wins; small letters, since a folder may be written either way. */
const RULES: readonly (readonly [pattern: RegExp, make: (asked: Asked) => Made])[] = [
  [/pregamebg|login.*bg|gamebg|loadinggamebg|loadgamebg/, ({ file }) => [640, 1386, landscape(file)]],
  [/poppanelbg/, () => [640, 1136, mural('window')]],
  [/logomask/, () => [420, 200, (g, w, h) => mark.title('天下')(g, w, h)]],
  [/logo/, () => [420, 200, mark.title('天下')]],
  [/closearea/, () => [640, 60, panel.tabBand]],
  [/redborder/, () => [160, 160, panel.rim(TONES.red)]],
  [
    /prop.*icon|item.*icon|icon\/(prop|item)|\/prop\//,
    ({ number, text }) => [80, 80, number in MONEY_ITEMS ? money(MONEY_ITEMS[number]!) : item(text)],
  ],
  [/headframe|talkframe/, ({ number }) => [112, 112, panel.rim(quality((number % 7) + 1))]],
  [/roundhead/, ({ file }) => [90, 90, portrait(person(file), true)]],
  [/head.*(border|bg|bode?r)|qualityborder|qualitybg/, ({ number }) => [112, 112, panel.rim(quality(number))]],
  [/head/, ({ file }) => [90, 90, portrait(person(file))]],
  [/(transparent|body|figure|model|role_\d)/, ({ file }) => [420, 760, figure(person(file), true)]],
  [/heroimage|heropic|portrait/, ({ file }) => [200, 300, scroll(person(file))]],
  [/heroname|nameimg|namepic/, ({ text }) => [160, 44, mark.title(text)]],
  [/skill/, ({ text, number }) => [80, 80, seal(text, quality((number % 6) + 1))]],
  [
    /mapbuild|build(ing)?(icon|pic)?\//,
    ({ number }) => [256, 256, house(Object.values(HOUSES)[number % Object.keys(HOUSES).length]!)],
  ],
  [/camp.*icon/, ({ number }) => [48, 48, emblem(number)]],
  [/gift.*icon|box/, ({ number }) => [96, 96, chest(quality((number % 7) + 1))]],
  [/title/, ({ text }) => [300, 56, mark.title(text)]],
  [/banner/, ({ file, text }) => [620, 180, banner(file, text)]],
  [
    /(fight|city|war|world).*map/,
    ({ file }) => [640, 1386, landscape(file, { sky: ['#d8c89c', '#e8d9b0', '#c8b07a'] })],
  ],
  [/minimap|mini_map/, () => [256, 204, ground(0, 0)]],
  [/icon/, ({ text, number }) => [80, 80, tile(text, quality((number % 7) + 1))]],
  [/bg|back|main/, ({ file, text }) => [640, 400, mural(file, text)]],
];

export function addressOf(path: string): Picture {
  const file = (path.split('/').at(-1) ?? path).replace(/\.\w+$/, '');
  const low = path.toLowerCase();
  const rule = RULES.find(([pattern]) => pattern.test(low));
  if (!rule) return frameOf(file);
  const [w, h, draw] = rule[1]({
    file,
    number: numberOf(file) ?? 0,
    text: textOf(/[a-z]{2}/i.test(file) ? file : path.replace(/\.\w+$/, '')),
  });
  return { w, h, draw };
}

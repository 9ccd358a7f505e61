// Fonts whose characters are pictures: scores, damage, ranks.
import { canvas, type Picture } from './brush/canvas';
import { fade, write } from './brush/shapes';

const CHARACTERS = '0123456789+-%/.,:xX万亿级星天第关折期层年';

interface Face {
  readonly size: number;
  readonly colours: readonly string[];
  readonly edge: string;
  readonly font: 'Song' | 'Brush';
  /** How much wider a picture is than its character. Characters stand closer together where this is less than usual. */
  readonly room: number;
  /** Characters that show another text than themselves, or that the font has beside the usual ones. */
  readonly aliases: Readonly<Record<string, string>>;
}

/** For fonts that also have words: each of these characters shows itself. */
const asTheyAre = (characters: string) =>
  Object.fromEntries([...characters].map((character) => [character, character]));

const GOLDEN = ['#fffbe0', '#ffd766', '#d98a1c'];
const FACES: Record<string, Partial<Face>> = {
  front_fightingPower: { size: 44 },
  limitedTimeFont: { size: 84 },
  dailyWelfare: { size: 30, aliases: asTheyAre('军需练兵求贤至尊礼包') },
  fight50: { size: 40 },
  calendar_num: { size: 52 },
  dragonSoulUnlock: { size: 20 },
  font_vip_discount: { size: 24 },
  fontStyle_1: { size: 34 },
  front_fightHurt: { size: 40, colours: ['#ffe0d0', '#ff5a3a', '#b01408'], edge: '#3a0503' },
  front_fightTreat: { size: 40, colours: ['#f0ffd8', '#7ee04a', '#2c8a14'], edge: '#0c2a05' },
  front_fightAttack: { size: 44, colours: ['#ffffff', '#ffe08a', '#ff9a2c'], edge: '#4a1506' },
  green_style1: {
    size: 48,
    font: 'Song',
    room: 6,
    colours: ['#f0ffd8', '#9be07a', '#4f9a2c'],
    edge: '#0c2a05',
    aliases: { _: ':' },
  },
  overlordLevel: { size: 46, font: 'Song' },
  mainCityItemLv: { size: 21, font: 'Song', room: 7, colours: ['#fff3b0', '#ffd23c'] },
};

/** The frames of a font, named by their characters. */
export function digits(name: string): (readonly [character: string, picture: Picture])[] {
  const { size = 30, colours = GOLDEN, edge = '#3a1206', font = 'Brush', room = size / 5 } = FACES[name] ?? {};
  const pen = canvas(1, 1).getContext('2d');
  pen.font = `${size}px ${font}, Song`;
  const aliases = FACES[name]?.aliases ?? {};
  return [...CHARACTERS, ...Object.keys(aliases)].map((character) => {
    const shown = aliases[character] ?? character;
    const w = Math.ceil(pen.measureText(shown).width + room);
    const h = Math.ceil(size * 1.2);
    const draw: Picture['draw'] = (g) =>
      write(g, shown, w / 2, h / 2, size, {
        fill: fade(g, size, colours, 'y', (h - size) / 2),
        font,
        edge,
        edgeWidth: size / 6,
      });
    return [character, { w, h, draw }] as const;
  });
}

// An item's name ends with what it is, so a new item has a picture before anybody has thought of one.

import type { Paint, Pictogram } from '../pictograms';
import * as icon from '../pictograms';
import * as thing from './things';

/** Draws a kind of item. The character tells the item from others of its kind; the paint follows from its name. */
type Kind = (text: string, paint: Paint) => Pictogram;

/** By the words that a name may end with. */
const NOUNS: Readonly<Record<string, Kind>> = {
  令: thing.order,
  '符 咒': thing.charm,
  '券 票 帖 卡': thing.ticket,
  '币 积分 点 值': (text) => thing.coin(text),
  '功 荣誉 贡献 声望 威名 勋章': icon.medal,
  '状 榜 卷 图 诏': icon.scroll,
  '书 法 术 要 经 谱 经验 阅历': icon.book,
  '简 册': () => thing.slips,
  '箱 匣': (_, paint) => thing.coffer(paint),
  '包 盒 礼': (_, paint) => icon.gift(paint),
  '袋 囊': icon.purse,
  牌: thing.placard,
  旗: icon.banner,
  '丹 丸 药': (_, paint) => thing.pill(paint),
  '石 晶': (_, paint) => thing.crystal(paint),
  '铁 钢 锭': (_, paint) => thing.bars(paint),
  '玉 璧': (_, paint) => thing.jadeDisc(paint),
  '印 玺': (_, paint) => thing.signet(paint),
  酒: (_, paint) => thing.wine(paint),
  贝: (_, paint) => thing.shell(paint),
  螺: (_, paint) => thing.conch(paint),
  龙之魂: (_, paint) => thing.spirit(icon.dragon, paint),
  '魂 魄': (_, paint) => thing.spirit(icon.helmet, paint),
  灵: (_, paint) => thing.spirit(icon.sword, paint),
  '马 驹': (_, paint) => thing.horse(paint),
  剑: () => icon.sword,
  刀: () => thing.sabre,
  '戟 枪': () => thing.halberd,
  盾: icon.shield,
  盔: () => icon.helmet,
  冠: () => icon.crown,
  巾: () => thing.kerchief,
  锤: () => icon.hammer,
  锥: () => thing.awl,
  '索 绳': () => thing.rope,
  鼓: () => icon.drum,
  灯: () => thing.lamp,
  签: () => thing.lots,
  墨: () => thing.inkStick,
  梳: () => thing.comb,
  '簪 钗 步摇': () => thing.hairpin,
  结: () => thing.knot,
  草: () => thing.herb,
  花: () => icon.flower,
  星: () => icon.star,
  '心 亲密度': () => icon.heart,
};

const PAINTS: Readonly<Record<string, Paint>> = {
  木: 'wood',
  铜: 'bronze',
  '银 白': 'steel',
  金: 'gold',
  '铁 玄': 'iron',
  '赤 红': 'red',
  炎: 'orange',
  青: 'blue',
  紫: 'purple',
  '玉 翠': 'jade',
};
const FRAGMENT = '碎片';
const ANY_PAINT: readonly Paint[] = ['red', 'blue', 'jade', 'purple'];

const byWord = <Value>(table: Readonly<Record<string, Value>>) =>
  Object.entries(table).flatMap(([words, value]) => words.split(' ').map((word) => [word, value] as const));

/** The first character that isn't a size, a number or a grade. */
export const telling = (text: string): string =>
  /[^大中小初高低级一二三四五六七八九十百千万上下品的\d]/.exec(text)?.[0] ?? text.slice(0, 1);

/** Null when the name ends with nothing known. */
export function thingNamed(name: string): Pictogram | null {
  const [noun = ''] = name.split('·');
  if (noun.endsWith(FRAGMENT)) {
    const whole = thingNamed(noun.slice(0, -FRAGMENT.length));
    return whole && thing.fragment(whole);
  }
  const [, kind] =
    byWord(NOUNS)
      .filter(([word]) => noun.endsWith(word))
      .sort(([a], [b]) => b.length - a.length)[0] ?? [];
  const paint = byWord(PAINTS).find(([word]) => name.includes(word))?.[1];
  return kind?.(telling(noun), paint ?? ANY_PAINT[name.charCodeAt(0) % ANY_PAINT.length]) ?? null;
}

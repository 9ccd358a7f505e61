// The other players, who are the same on the map, in chat, in rankings and in arenas.
import { Int64 } from '#core/wire/Int64';
import { Chance } from './Chance';
import type { Game } from './Game';

export interface Rival {
  /** A player's id, as `Int64` writes it. */
  readonly id: string;
  /** Read it when you send it: tests give rivals other names. */
  name: string;
  readonly sex: number;
  readonly headPic: number;
  readonly camp: number;
  readonly level: number;
  readonly vipLevel: number;
  readonly fight: number;
}

const NAMES = `卧龙岗主 江东小霸王 一骑当千 铜雀春深 常山赵四 煮酒论英雄 西凉铁骑 洛水惊鸿 虎牢关守将 青梅如豆
  赤壁东风 白衣渡江 锦帆游侠 长坂桥头 单刀赴会 北地枪王 月下貂裘 草船借箭人 水镜门生 南阳布衣
  官渡老卒 凤仪亭外 汉水孤舟 燕山夜雪 幽州突骑 荆襄名士 蜀道难 小乔初嫁 五丈原秋风 许都少年
  渔阳鼓 桃园三弟 望梅 柴桑渔火 陇西牧马 新野县令 采桑子 卖草鞋的 阿斗快跑 初出茅庐`.split(/\s+/);
/** Names of players who have only just begun. They fill the rankings. */
const BEGINNERS =
  '隆中耕夫 涿郡屠户 河东盐商 江夏书生 琅琊少年 武陵渔人 颍川过客 辽东猎户 交州行商 巴郡船家 汝南月旦 会稽樵子'.split(
    ' ',
  );
const FIRST_ID = 90001;
const CAMPS = 3;
/** The heroes whose portraits the rivals have: men first, then women. */
const FACES = [
  [2010, 4001, 3002, 2004, 1001, 3010, 2002, 2005],
  [4006, 3005, 2011, 1008, 3009, 3011],
];

/** One in four has kept the plain portrait. */
export function portraitOf(rank: number, sex: number): number {
  const faces = FACES[sex - 1];
  return rank % 4 === 3 ? sex : faces[rank % faces.length];
}

/**
 * Makes the rivals. The strongest is stronger than the `late` player, and the weakest as weak as the `new` one, so that
 * every start has rivals of its own strength.
 */
export function makeRivals(serverId: number): Rival[] {
  const chance = new Chance(serverId);
  return [...NAMES, ...BEGINNERS].map((name, rank) => {
    const ahead = 1 - rank / (NAMES.length - 1);
    const standing = Math.max(0, ahead);
    const sex = chance.between(1, 2);
    const level = 1 + Math.round(57 * standing ** 2);
    return {
      id: new Int64(FIRST_ID + rank, serverId).toString(),
      name,
      sex,
      headPic: portraitOf(rank, sex),
      camp: 1 + (rank % CAMPS),
      level,
      vipLevel: Math.round(chance.between(0, 10) * standing),
      // All his heroes together are never worth less than the army that a scout finds on his wall.
      fight: Math.max(Math.round(800 * 1000 ** ahead * (1 + chance.next() / 10)), 900 + 1750 * level - 2 * rank),
    };
  });
}

export class RivalActs {
  /**
   * Whether rivals also act without a call of `letRivalAct`. They do so only while somebody plays, since tests have to
   * know what happens.
   */
  byThemselves = false;
  readonly byName = new Map<string, (rival: Rival) => void>();
}

class LastActs {
  readonly times = new Map<string, number>();
}

/** Registers something that one of the rivals does every `seconds` while the player is there. */
export function onRivalAct(game: Game, name: string, seconds: number, act: (rival: Rival) => void): void {
  const acts = game.rules(RivalActs);
  if (acts.byName.has(name)) throw new Error(`rivals have an act "${name}" already`);
  acts.byName.set(name, act);
  game.onTick(() => {
    if (!acts.byThemselves) return;
    const { times } = game.state(LastActs);
    const last = times.get(name);
    if (last !== undefined && game.now() < last + seconds) return;
    times.set(name, game.now());
    if (last !== undefined) letRivalAct(game, name);
  });
}

/** The rival with this id; undefined for the player's own id. */
export const rivalOf = (game: Game, playerId?: string): Rival | undefined =>
  game.world.rivals.find(({ id }) => id === playerId);

/** Makes a rival do this now. */
export function letRivalAct(game: Game, name: string, rival = game.chance.draw(game.world.rivals)): void {
  const act = game.rules(RivalActs).byName.get(name);
  if (!act) throw new Error(`rivals have no act "${name}"`);
  act(rival);
}

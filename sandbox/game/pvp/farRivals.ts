// The players of other servers, whom only the tournaments meet.
import { Int64 } from '#core/wire/Int64';
import { Chance } from '../Chance';
import type { Game } from '../Game';
import { portraitOf, type Rival } from '../rivals';

const PLACES =
  '幽州 并州 冀州 青州 徐州 兖州 豫州 扬州 荆州 益州 凉州 交州 长安 洛阳 许昌 建业 襄阳 汉中 江陵 寿春 北海 天水 云中 会稽 河内'.split(
    ' ',
  );
const CALLINGS =
  '虎将 游侠 谋主 飞将 铁骑 神射 醉客 狂生 都督 先锋 隐士 刀客 老卒 少主 剑影 红袖 校尉 司马 枪神 琴师 豪杰 义从 孤狼 卧虎'.split(
    ' ',
  );
const FIRST_ID = 91001;
const SERVERS = 9;

/** Together with the rivals of the own server they fill ten zones of 64. */
class FarRivals {
  private readonly chance = new Chance(2);
  readonly list: readonly Rival[] = Array.from({ length: PLACES.length * CALLINGS.length }, (_, rank) =>
    this.make(rank, 1 - rank / (PLACES.length * CALLINGS.length)),
  );

  private make(rank: number, standing: number): Rival {
    const sex = this.chance.between(1, 2);
    return {
      id: new Int64(FIRST_ID + rank, 2 + ((rank * 4) % SERVERS)).toString(),
      name: PLACES[(rank * 7) % PLACES.length] + CALLINGS[rank % CALLINGS.length],
      sex,
      headPic: portraitOf(rank, sex),
      camp: this.chance.between(1, 3),
      level: 20 + Math.round(39 * standing ** 2),
      vipLevel: Math.round(this.chance.between(0, 10) * standing),
      fight: Math.round(30000 * 30 ** standing),
    };
  }
}

/** The rivals of all servers, also of the player's own, the strongest first. */
export function rivalsOfAllServers(game: Game): Rival[] {
  return [...game.world.rivals, ...game.rules(FarRivals).list].sort((a, b) => b.fight - a.fight);
}

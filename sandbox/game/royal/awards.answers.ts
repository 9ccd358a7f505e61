// What the royal battle pays: awards, ranks and the store.
import { rowsOf } from '#content/tables';
import { amountsOf } from '#items/prop/amounts';
import * as wire from '#warmap/royal/messages';
import { TREASURE_CHIP } from '#warmap/royal/treasureChip';
import { addItems, onGive } from '../bag/items';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { need, Refused } from '../refusal';
import { playerAsOwner } from '../warmap/tiles';
import {
  type AwardKind,
  DAY_AWARDS,
  DUE,
  ROYAL_AWARDS,
  royalAwardState,
  TAKEN,
  tellKing,
  tellReachAwards,
} from './awards';
import { chipsFor, Royal, rankingOf } from './Royal';

const GOODS = rowsOf<{ tid: number; price: number; limit: number }>('royalStore');
const TEXT_SOLD_OUT = 1000317;
const TEXT_NO_CHIPS = 1000318;

export default function royalAwards(game: Game): void {
  const royal = () => game.state(Royal);
  const addChips = (count: number) => changePlayer(game, { treasureChip: game.player.treasureChip + count });

  function claim(kind: AwardKind, id: number) {
    const state = royalAwardState(game, kind, id);
    need(state === DUE, state === TAKEN ? Refused.CLAIMED : Refused.NOT_MET);
    const awardList = amountsOf(ROYAL_AWARDS[kind][id]!.award);
    royal().battle.claimed.add(kind + id);
    addItems(game, awardList);
    return { id, state: TAKEN, awardList };
  }

  function goodsAt(index: number) {
    const { tid, price, limit } = need(GOODS[index], Refused.GONE);
    return { index, tid, price, leftCount: limit - (royal().bought.get(index) ?? 0) };
  }

  onGive(game, { tid: TREASURE_CHIP }, ({ count }) => addChips(count));
  game.onSeed((start) => start === 'late' && Object.assign(game.player, { treasureChip: 500 }));
  game.onEnter(() => {
    tellKing(game);
    tellReachAwards(game);
  });
  game.onNewDay(() => {
    royal().dayAwards.clear();
    royal().bought.clear();
    tellKing(game);
  });

  game.on(wire.C_ROYAL_KING, () => tellKing(game));
  game.on(wire.C_ROYAL_PERSON_AWARD_TAKE, ({ id }) =>
    game.send(wire.M_ROYAL_PERSON_AWARD_TAKE, claim('person', id.value)),
  );
  game.on(wire.C_ROYAL_COUNTRY_AWARD_TAKE, ({ id }) =>
    game.send(wire.M_ROYAL_COUNTRY_AWARD_TAKE, claim('country', id.value)),
  );

  game.on(wire.C_ROYAL_DAY_AWARD, ({ id }) => {
    const [king, player] = [need(royal().king, Refused.NOT_MET), playerAsOwner(game)];
    const award = king.id === player.id ? DAY_AWARDS.king : DAY_AWARDS.normal;
    need(king.camp === player.camp && id === award.id, Refused.NOT_MET);
    need(!royal().dayAwards.has(id), Refused.CLAIMED);
    royal().dayAwards.add(id);
    addItems(game, award.awards);
    tellKing(game);
  });

  game.on(wire.C_ROYAL_RANK, () => {
    const { rows, ownPlace } = rankingOf(game);
    const list = rows.map(({ place, id, name, camp, value, headPic, level }) => ({
      rank: place,
      userId: id,
      name,
      campId: camp,
      headId: headPic,
      level,
      score: value,
      awardNum: chipsFor(place),
    }));
    game.send(wire.M_ROYAL_RANK, {
      list,
      myRank: ownPlace,
      myKills: royal().battle.kills,
      myAwardNum: chipsFor(ownPlace),
    });
  });

  game.on(wire.C_CAPITAL_TREASURY_INFO, () =>
    game.send(wire.M_CAPITAL_TREASURY_INFO, { list: Object.keys(GOODS).map(Number).map(goodsAt) }),
  );
  game.on(wire.C_CAPITAL_TREASURY_BUY, ({ index, num }) => {
    const { tid, price, leftCount } = goodsAt(index);
    need(num > 0 && num <= leftCount, TEXT_SOLD_OUT);
    need(game.player.treasureChip >= price * num, TEXT_NO_CHIPS);
    addChips(-price * num);
    royal().bought.set(index, (royal().bought.get(index) ?? 0) + num);
    addItems(game, [{ tid, count: num }]);
    game.send(wire.M_CAPITAL_TREASURY_UPDATE, { list: [goodsAt(index)] });
  });
}

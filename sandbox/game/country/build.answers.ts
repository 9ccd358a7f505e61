/*
 * Lets the player build and donate for his nation and rise in nobility. Both kinds of gift look up
 * the row for the day's next one, charge for it, count it and end in `contribute`, which raises
 * the nation's and the player's experience and tells the client. An upgrade in nobility spends the
 * experience gathered that way.
 */
import { rowsOf } from '#content/tables';
import { MoneyId } from '#core/money/MoneyId';
import type { DonateCfgVo, NobilityRow } from '#country/nation/configs';
import { DonatePrice, HonourType } from '#country/nation/constants';
import * as wire from '#country/nation/messages';
import { charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { need, Refused } from '../refusal';
import { GiftItem, giveNationGift } from './gifts';
import { ownHonourEntry } from './honour';
import { LEVELS, nationOf, onNationInfo, writeLog } from './Nation';

const PRICES = Object.values(rowsOf('countryDonate')) as DonateCfgVo[];
const NOBILITY = rowsOf<NobilityRow>('nobility');

/**
 * `num` says which build or donation of the day it is. The table thereby sets the daily limit:
 * where no row follows, the player has had his share.
 */
const priceOf = (type: number, num: number) =>
  need(
    PRICES.find((row) => row.type === type && row.num === num),
    Refused.NO_MORE_TODAY,
  );

class TodaysDonations {
  builds = 0;
  /**
   * The keys also decide what can be donated, since a resource without an entry is refused.
   */
  readonly byResource = new Map<number, number>([MoneyId.FOOD, MoneyId.WOOD, MoneyId.STONES].map((tid) => [tid, 0]));
}

export default function build(game: Game): void {
  const today = () => game.state(TodaysDonations);
  // Stops at 0 when there are more builds than free ones. The level is read at each call, so a
  // rise of the nation can change the number during the day.
  const freeBuilds = () => Math.max(0, (LEVELS[nationOf(game).level]?.build_free_times ?? 0) - today().builds);

  function tell(): void {
    const { level, exp } = nationOf(game);
    const { builds, byResource } = today();
    const myRank = ownHonourEntry(game, HonourType.BUILD)?.rank ?? 0;
    game.send(wire.M_COUNTRY_DONATE_INFO, {
      donate_Info: [...byResource].map(([resType, count]) => ({ resType, count })),
    });
    game.send(wire.M_COUNTRY_BUILD_INFO, {
      level,
      exp,
      buildLeftFreeCount: freeBuilds(),
      buildTodayCount: builds,
      myRank,
    });
  }

  function contribute({ country_exp, nobility_exp }: DonateCfgVo): void {
    const nation = nationOf(game);
    const next = LEVELS[nation.level + 1];
    // At the highest level there is no next row, and the nation gains nothing more; the player
    // still gets his nobility experience.
    if (next) nation.exp += country_exp;
    if (next && nation.exp >= next.country_exp) {
      // The surplus is kept. If 1000 are needed, 950 are there and 80 come in, the next level
      // begins with 30. The level goes up before the log entry, which names the new one.
      nation.exp -= next.country_exp;
      nation.level++;
      giveNationGift(game, GiftItem.FROM_TREASURY);
      writeLog(game, '国家升至{0}级，国民各得{1}', String(nation.level), { tid: GiftItem.FROM_TREASURY, count: 1 });
    }
    changePlayer(game, { jueweiExp: game.player.jueweiExp + nobility_exp });
    reportDeed(game, 'buildNation');
    tell();
  }

  onNationInfo(game, tell);
  // Overwrites the fields of the existing state with fresh ones, so the counts of builds and
  // resources both start again.
  game.onNewDay(() => Object.assign(today(), new TodaysDonations()));

  game.on(wire.C_COUNTRY_BUILD, () => {
    const price = priceOf(DonatePrice.BUILD, today().builds + 1);
    // Has to come before the count goes up, or the last free build would be charged.
    if (!freeBuilds()) charge(game, [{ tid: MoneyId.GOLD_COIN, count: price.cost }]);
    today().builds++;
    contribute(price);
  });

  game.on(wire.C_COUNTRY_DONATE, ({ resType }) => {
    const { byResource } = today();
    need(byResource.has(resType), Refused.UNUSABLE);
    const price = priceOf(DonatePrice.RESOURCE, (byResource.get(resType) ?? 0) + 1);
    charge(game, [{ tid: resType, count: price.cost }]);
    // The row found has the number of this donation, so it serves as the new count.
    byResource.set(resType, price.num);
    contribute(price);
  });

  game.on(wire.C_NOBILITY_UPGRADE, () => {
    // The row of the next rank holds its price. With 250 experience and a price of 200, 50 remain.
    const jueweiLv = game.player.jueweiLv.value + 1;
    const { exp, name } = need(NOBILITY[jueweiLv], Refused.AT_TOP);
    need(game.player.jueweiExp >= exp, Refused.NOT_MET);
    changePlayer(game, { jueweiLv, jueweiExp: game.player.jueweiExp - exp });
    reportDeed(game, 'riseInNobility');
    writeLog(game, '{0}晋封为{1}', game.player.name, name);
  });
}

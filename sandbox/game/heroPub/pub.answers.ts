/*
 * Keeps a pub whose six random guests can be bought from or recruited. Guests are replaced when
 * the panel is opened after their stay has ended, or at once for a fee. A purchase gives items of
 * that hero, which recruiting him later uses up, and it earns prestige. Prestige raises the pub's
 * level, which evens out the odds when guests are next seated.
 */
import { rowsOf } from '#content/tables';
import { ColorType } from '#core/color/ColorType';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyType } from '#core/money/MoneyType';
import { HeroSource } from '#hero/own/HeroSource';
import {
  C_BUY_HERO_STAR,
  C_TAVERN_PANEL,
  C_TAVERN_RECRUIT,
  C_TAVERN_REFRESH,
  M_TAVERN_PANEL,
} from '#hero/pub/messages';
import type { PubRow } from '#hero/pub/records';
import { addItems, charge } from '../bag/items';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { giveHero } from '../hero/owning';
import { HEROES, isHero, qualityOf } from '../hero/tables';
import { need } from '../refusal';
import { HOUR, SLACK } from '../time';

declare module '../deeds' {
  interface DeedKinds {
    pubPurchase: 'purchases from the guests of the pub, of the hero';
  }
}

/**
 * Checked while the module loads, so a table without row 1 stops the start and not a player's
 * request.
 */
const PUB = need(rowsOf<Required<PubRow>>('heroPub')[1]);
const TEXT_OWNED = 7101002;
const TEXT_LEFT = 7106207;
const SEATS = 6;
const STAY = 4 * HOUR;
const PRESTIGE_A_PURCHASE = 10;
const PRESTIGE_A_LEVEL = 100;

export class Pub {
  guests: number[] = [];
  leaveAt = 0;
  prestige = 0;

  get level(): number {
    // Derived from the prestige and not stored: 250 prestige make level 3.
    return 1 + Math.floor(this.prestige / PRESTIGE_A_LEVEL);
  }
}

function priceOf(heroId: number) {
  const quality = qualityOf(heroId);
  // Below purple the price is copper, 1000 for quality 2 and 2000 for quality 3. From purple on it
  // is gold and doubles with each quality: 30, 60, 120.
  return quality < ColorType.PURPLE
    ? { type: MoneyType.COPPER_COIN_CONFIG, tid: MoneyId.COPPER_COIN, count: 1000 * (quality - 1) }
    : { type: MoneyType.GOLD_COIN_CONFIG, tid: MoneyId.GOLD_COIN, count: 30 * 2 ** (quality - ColorType.PURPLE) };
}

export default function pub(game: Game): void {
  const state = () => game.state(Pub);
  const owns = (heroId: number) => game.state(Heroes).owned.has(heroId);

  /** The better a hero's quality is, the rarer he is. A higher level of the pub makes this difference smaller. */
  const seatGuests = () => {
    // At level 1 this is 0.64, so a hero two qualities better is about 0.41 times as likely. From
    // level 10 on it is 1, and all heroes are equally likely.
    const rarity = Math.min(1, 0.6 + 0.04 * state().level);
    const guests: number[] = [];
    while (guests.length < SEATS) {
      // Those already seated are left out, so no hero sits twice. The loop needs at least SEATS
      // heroes to choose from.
      const others = Object.keys(HEROES)
        .map(Number)
        .filter((id) => isHero(id) && !guests.includes(id));
      guests.push(game.chance.draw(others, (id) => rarity ** qualityOf(id)));
    }
    state().guests = guests.sort((a, b) => qualityOf(b) - qualityOf(a));
    state().leaveAt = game.now() + STAY;
  };
  const tell = () => {
    const { guests, level, prestige, leaveAt } = state();
    const heroList = guests.map((heroId) => ({
      heroId,
      had: Number(owns(heroId)),
      recruitNeed: HEROES[heroId]?.recruitNeedItemCount,
      heroStartTid: HEROES[heroId]?.itemId,
      buyType: priceOf(heroId).type,
      buyCostCount: priceOf(heroId).count,
    }));
    // Shows the progress within the level: 250 prestige appear as 50 of 100.
    const fame = { prestigeLevel: level, currentPrestige: prestige % PRESTIGE_A_LEVEL, maxPrestige: PRESTIGE_A_LEVEL };
    game.send(M_TAVERN_PANEL, { heroPubListInfo: { ...fame, heroList, heroPubRefreshTime: leaveAt } });
  };
  // The client may still show guests who have been replaced, so purchases and recruiting both go
  // through this check before they charge.
  const guest = (heroId: number) => need(state().guests.includes(heroId) && HEROES[heroId], TEXT_LEFT);

  game.on(C_TAVERN_PANEL, () => {
    // A new pub has a leaveAt of 0, so its first opening seats guests. SLACK lets the stay count
    // as over a little early.
    if (game.now() + SLACK >= state().leaveAt) seatGuests();
    tell();
  });
  game.on(C_TAVERN_REFRESH, () => {
    charge(game, [{ tid: PUB.item_id, count: PUB.refresh }]);
    seatGuests();
    tell();
  });
  game.on(C_BUY_HERO_STAR, ({ heroId }) => {
    const { itemId = 0 } = guest(heroId);
    charge(game, [priceOf(heroId)]);
    state().prestige += PRESTIGE_A_PURCHASE;
    addItems(game, [{ tid: itemId, count: PUB.buy_count }]);
    reportDeed(game, 'pubPurchase', { of: heroId });
    tell();
  });
  game.on(C_TAVERN_RECRUIT, ({ heroId }) => {
    const { itemId = 0, recruitNeedItemCount = 0 } = guest(heroId);
    // Asked before the charge, so that the items aren't spent on a hero the player already has.
    need(!owns(heroId), TEXT_OWNED);
    charge(game, [{ tid: itemId, count: recruitNeedItemCount }]);
    giveHero(game, heroId, HeroSource.RECRUIT);
    tell();
  });
}

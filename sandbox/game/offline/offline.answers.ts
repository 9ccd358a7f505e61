import { M_PRODUCE_RES_OFFLINE } from '#city/offline/messages';
import { MoneyId } from '#core/money/MoneyId';
import { addItems, sumUp } from '../bag/items';
import { City } from '../city/City';
import { yieldOf } from '../city/produce.answers';
import type { Game } from '../Game';
import { improvedYield } from '../science/Academy';
import { HOUR } from '../time';

/** A shorter absence is a reload or a lost connection. */
const LEAST_AWAY = 90;
const MOST_PAID = 8 * HOUR;
/**
 * For each level of the main city. This is a tenth of the usual rate, or one night would skip many of the sample's
 * levels.
 */
const HOURLY_EXP = 60;

class Presence {
  /** When the player was last online; 0 if he never was. */
  lastSeen = 0;
}

export default function offline(game: Game): void {
  const pay = (away: number) => {
    const paid = Math.min(away, MOST_PAID);
    const earned = (hourly: number) => Math.floor((hourly * paid) / HOUR);
    const { all } = game.state(City);
    const made = sumUp(
      all.flatMap(yieldOf).map(({ tid, count }) => ({ tid, count: earned(improvedYield(game, tid, count)) })),
    );
    const exp = earned(HOURLY_EXP * game.player.mainCityLv.value);
    // What is paid here can't be harvested as well.
    for (const building of all) building.harvested = Math.min(game.now(), building.harvested + paid);
    // Sent before the experience, so that a new level is announced only after this window.
    game.send(M_PRODUCE_RES_OFFLINE, {
      rewardList: made.map(({ tid, count }) => ({ type: tid, count })),
      outLineTime: away,
      outLineHeroExp: made.find(({ tid }) => tid === MoneyId.GENERALS_EXP)?.count ?? 0,
      outLineMainCityExp: exp,
    });
    addItems(game, [...made, { tid: MoneyId.MAINCITY_EXP, count: exp }]);
  };
  const see = () => {
    game.state(Presence).lastSeen = game.now();
  };

  game.onTick(see);
  game.onEnter(() => {
    const { lastSeen } = game.state(Presence);
    if (lastSeen && game.now() - lastSeen >= LEAST_AWAY) pay(game.now() - lastSeen);
    see();
  });
  game.onGm(
    { module: '主城', desc: '发放离线收益', cmd: 'away minutes 分钟', example: 'away minutes 120' },
    (minutes) => pay(minutes * 60),
  );
}

// Who stands in the armies, and with how many soldiers.

import { MapType } from '#core/const/MapType';
import { PetQueuePosCmdVo } from '#hero/pet/messages';
import { FIELD_ARMIES, WALL_ARMY } from '#warmap/army/armyRules';
import {
  C_MAP_DEPLOY,
  C_MAP_DEPLOY_LIST,
  C_MAP_DEPLOY_SWITCH,
  C_SOLDIER_DISTRIBUTE,
  HeroSoldierCmdVo,
  M_MAP_DEPLOY_LIST,
  M_SOLDIER_DISTRIBUTE,
  M_UNLOCK_DEPLOY_IDS,
  MapEmbattleCmdVo,
} from '#warmap/army/messages';
import { barracksOf, mostTroopsOf, returnSoldiers, setTroops, stockOf, takeSoldiers, troopsOf } from '../camp/soldiers';
import type { Game } from '../Game';
import { Heroes, type Team } from '../hero/Heroes';
import { need, Refused } from '../refusal';
import { addToDetails, isMine } from '../warmap/tiles';
import {
  armiesOf,
  armyOf,
  defendersOfArmy,
  isAway,
  isHome,
  isOpen,
  type MapArmy,
  recordOfArmy,
  tellArmy,
} from './Armies';
import { ArmyRefused } from './ArmyRefused';
import { musterOf } from './muster';

class Told {
  /** How many field armies the client knows to be open; 0 before it has entered. */
  open = 0;
}

/**
 * Picks just the fields that change hands in a switch, as a new object. The id, the state and the
 * march stay with the army.
 */
const teamOf = ({ heroIds, godWeaponId, pets }: MapArmy): Team => ({ heroIds, godWeaponId, pets });

export default function armies(game: Game): void {
  const heroes = () => game.state(Heroes).owned;
  const openIds = () => FIELD_ARMIES.filter((id) => isOpen(game, id));
  const tellOpen = () => {
    game.state(Told).open = openIds().length;
    game.send(M_UNLOCK_DEPLOY_IDS, { ids: openIds() });
  };
  const muster = musterOf(game, {
    all: () => armiesOf(game),
    isHome,
    tell: (army) => tellArmy(game, army),
  });

  addToDetails(game, (tile) =>
    tile.type === MapType.PLAYER && isMine(game, tile)
      ? { defendingTeam: [defendersOfArmy(game, armyOf(game, WALL_ARMY))] }
      : undefined,
  );

  game.onEnter(tellOpen);
  game.onChange(() => {
    muster.strikeOff();
    // `open` is read before `tellOpen` overwrites it, because the slice below needs the old count.
    // If it rises from 1 to 3, the ids at positions 1 and 2 are sent as newly opened. This relies
    // on the armies opening in the order of `FIELD_ARMIES`.
    const { open } = game.state(Told);
    if (!open || open === openIds().length) return;
    tellOpen();
    for (const id of openIds().slice(open)) tellArmy(game, armyOf(game, id));
  });
  game.on(C_MAP_DEPLOY_LIST, () =>
    game.send(M_MAP_DEPLOY_LIST, { embattleList: armiesOf(game).map((army) => recordOfArmy(game, army)) }),
  );

  game.on(C_MAP_DEPLOY, (order) => muster.deploy(armyOf(game, order.embattleId.value), order), {
    heroList: [new MapEmbattleCmdVo()],
    petPosList: [new PetQueuePosCmdVo()],
  });

  game.on(C_MAP_DEPLOY_SWITCH, ({ embattleId1, embattleId2 }) => {
    const [shown, other] = [embattleId1, embattleId2].map(({ value }) => armyOf(game, value));
    need(isHome(shown) && isHome(other), ArmyRefused.AWAY);
    // Taken before `shown` is overwritten; otherwise both armies would end up with the team of
    // `other`.
    const before = teamOf(shown);
    Object.assign(shown, teamOf(other));
    Object.assign(other, before);
    // The other army is sent first. The window is redrawn when the army that it shows arrives, and it needs both by
    // then.
    tellArmy(game, other);
    tellArmy(game, shown);
  });

  game.on(
    C_SOLDIER_DISTRIBUTE,
    ({ type: { value: type }, list }) => {
      // What each barracks would have left, reckoned along the list, since several heroes may draw
      // on the same one. With 100 in stock and two heroes who each want 60 more, it goes to 40 and
      // then to -20, and the order is refused. Nothing is changed until the whole list has passed.
      const stocks = new Map<number, number>();
      // A hero may appear only once, because each gain is measured against the troops he has now,
      // and a second entry would be measured against the same number.
      need(new Set(list.map(({ heroId }) => heroId)).size === list.length);
      const changes = list.map(({ heroId, soldierCount }) => {
        const hero = need(heroes().get(heroId), Refused.GONE);
        const barracks = need(barracksOf(hero));
        // Positive if the hero gets soldiers, negative if he gives some back: from 300 to 500 it
        // is 200.
        const gain = soldierCount - troopsOf(game, hero, type);
        // A hero who is away may still be in the list, as long as his number stays the same.
        need(!gain || !isAway(game, heroId, type), ArmyRefused.HERO_AWAY);
        // The upper limit holds only for heroes who gain. One who has 600 where 500 are allowed
        // may keep them or go down to 550, but not up.
        need(soldierCount >= 0 && (gain <= 0 || soldierCount <= mostTroopsOf(game, hero)));
        stocks.set(barracks, (stocks.get(barracks) ?? stockOf(game, barracks)) - gain);
        need(stocks.get(barracks)! >= 0, ArmyRefused.NO_SOLDIERS);
        return { hero, barracks, gain, soldierCount };
      });
      // Runs in the order in which the stocks were reckoned, so no step takes more than a barracks
      // has at that point. Heroes without a change are skipped.
      for (const { hero, barracks, gain, soldierCount } of changes.filter(({ gain }) => gain)) {
        if (gain > 0) takeSoldiers(game, barracks, gain);
        else returnSoldiers(game, barracks, -gain);
        setTroops(game, hero, type, soldierCount);
      }
      game.send(M_SOLDIER_DISTRIBUTE, { type });
    },
    { list: [new HeroSoldierCmdVo()] },
  );
}

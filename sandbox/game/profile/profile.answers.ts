/*
 * Answers three requests of the client: a player's card, a new name and a change of sex. A card
 * comes from the player's own state if the id is his, and otherwise from the rivals of all
 * servers; both kinds share `cardsOf` for their heroes. The two changes make their checks first,
 * then go through `changePlayer`, and end with an empty message as the answer.
 */
import {
  C_CHANGE_SEX,
  C_OTHER_PLAYER_INFO,
  C_RENAME,
  M_CHANGE_SEX,
  M_OTHER_PLAYER_INFO,
  M_RENAME,
  RenameConst,
  Sex,
} from '#player/profile/messages';
import { charge } from '../bag/items';
import type { Game } from '../Game';
import { worthOf } from '../hero/attributes';
import { Heroes } from '../hero/Heroes';
import { type LineUp, rivalLineUp } from '../hero/teams';
import { rivalLook, wornLook } from '../looks/Looks';
import { changePlayer, isPlayer } from '../player';
import { rivalsOfAllServers } from '../pvp/farRivals';
import { need, Refused } from '../refusal';

const TEXT_NAME_TAKEN = 7606008;
const TEXT_SAME_SEX = 7606009;
const SHOWN_HEROES = 6;

export default function profile(game: Game): void {
  // Empty places of a line-up drop out in the `flatMap`. The power is worked out anew for each
  // hero, and since `map` has made a new array, the sort leaves the caller's line-up in its order.
  const cardsOf = (heroes: LineUp) =>
    heroes
      .flatMap((hero) => hero ?? [])
      .map((hero) => ({
        tid: hero.id,
        level: hero.level,
        starLevel: hero.star,
        quality: hero.quality,
        fight: worthOf(game, hero).fight,
      }))
      .sort((a, b) => b.fight - a.fight)
      .slice(0, SHOWN_HEROES);

  const ownCard = () => {
    const { id, name, vipLevel, headPic, mainCityLv, militaryLvl, camp, fight } = game.player;
    return {
      id,
      name,
      fight,
      vip: vipLevel,
      headId: headPic,
      level: mainCityLv,
      militaryLv: militaryLvl,
      campId: camp,
      headFrameId: wornLook(game, 'headFrame'),
      titleId: wornLook(game, 'title'),
      heroList: cardsOf([...game.state(Heroes).owned.values()]),
    };
  };

  // A rival has no military level of his own, so it follows from his level: 20 gives 4, and 59
  // gives 10. An id that no rival bears is refused as gone.
  const rivalCard = (playerId: string) => {
    const rival = need(
      rivalsOfAllServers(game).find(({ id }) => id === playerId),
      Refused.GONE,
    );
    const { id, name, vipLevel, headPic, level, camp, fight } = rival;
    return {
      id,
      name,
      level,
      fight,
      vip: vipLevel,
      headId: headPic,
      campId: camp,
      militaryLv: Math.ceil(level / 6),
      headFrameId: rivalLook(rival, 'headFrame'),
      titleId: rivalLook(rival, 'title'),
      heroList: cardsOf(rivalLineUp(rival)),
    };
  };

  game.on(C_OTHER_PLAYER_INFO, ({ id }) =>
    game.send(M_OTHER_PLAYER_INFO, isPlayer(game, id.toString()) ? ownCard() : rivalCard(id.toString())),
  );
  game.on(C_RENAME, ({ newName }) => {
    need(newName);
    // This stands before the charge, so a name that is taken costs no item.
    need(!game.world.rivals.some(({ name }) => name === newName), TEXT_NAME_TAKEN);
    charge(game, [{ tid: RenameConst.RENAME_ITEM_ID, count: 1 }]);
    changePlayer(game, { name: newName });
    game.send(M_RENAME);
  });
  game.on(C_CHANGE_SEX, ({ sex: { value: sex } }) => {
    need(sex === Sex.MALE || sex === Sex.FEMALE);
    // The plain portrait has the number of the sex as its id, so comparing `headPic` with the old
    // sex tells whether the player still wears it.
    const before = game.player.sex.value;
    need(sex !== before, TEXT_SAME_SEX);
    // A player with a hero's portrait keeps it. The plain portrait changes with the sex.
    changePlayer(game, game.player.headPic === before ? { sex, headPic: sex } : { sex });
    game.send(M_CHANGE_SEX);
  });
}

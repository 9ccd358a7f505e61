/*
 * Answers the player's choice of portrait and of looks, and gives looks on a GM command. Each kind
 * of look gets its own enter and switch handlers, which share the state in Looks.
 */
import { C_UPDATE_AVATAR, LOOK_KINDS, LOOK_WIRE, M_UPDATE_AVATAR } from '#player/looks/messages';
import type { Game } from '../Game';
import { ownHero } from '../hero/owning';
import { need, Refused } from '../refusal';
import { homeOf, tellTiles } from '../warmap/tiles';
import { giveLook, Looks, tellLooks } from './Looks';

const PLAIN_PORTRAITS = [1, 2];

export default function looks(game: Game): void {
  game.on(C_UPDATE_AVATAR, ({ headId }) => {
    // Portraits 1 and 2 are open to anyone; other ids are looked up as a hero of the player.
    if (!PLAIN_PORTRAITS.includes(headId)) ownHero(game, headId);
    game.player.headPic = headId;
    game.send(M_UPDATE_AVATAR, { headId });
  });
  for (const kind of LOOK_KINDS) {
    game.onEnter(() => tellLooks(game, kind));
    game.on(LOOK_WIRE[kind].Switch, ({ id: { value: id } }) => {
      const owned = game.state(Looks).of[kind];
      // Expired looks are deleted from until, so being in the map is enough to be worn.
      need(owned.until.has(id), Refused.NOT_MET);
      owned.worn = id;
      game.send(LOOK_WIRE[kind].Switched, { id });
      // The profile also opens over the world map, which shows these two looks.
      if (kind === 'mainCitySkin' || kind === 'mainCityPlate') tellTiles(game, homeOf(game));
    });
  }
  game.onGm(
    {
      module: '主公',
      desc: '获得形象（种类同页签，头像框为1）',
      cmd: 'add look 种类 编号',
      example: 'add look 4 3',
    },
    (kind, id) => giveLook(game, need(LOOK_KINDS[kind - 1]), id),
  );
}

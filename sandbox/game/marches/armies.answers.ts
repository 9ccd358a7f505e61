import { C_MAP_DEPLOY_LIST, M_MAP_DEPLOY_LIST } from '#warmap/army/messages';
import type { Game } from '../Game';

export default function armies(game: Game): void {
  game.on(C_MAP_DEPLOY_LIST, () => game.send(M_MAP_DEPLOY_LIST, { embattleList: [] }));
}

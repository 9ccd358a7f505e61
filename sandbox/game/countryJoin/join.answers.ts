/*
 * Lets a player choose one of the camps 1 to 3 and reports the choice as a deed, while a GM
 * command sets the camp back to 0.
 */
import { C_JOIN_CAMP, M_JOIN_CAMP } from '#country/join/messages';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { changePlayer } from '../player';
import { need } from '../refusal';

declare module '../deeds' {
  interface DeedKinds {
    joinCamp: 'first choices of a nation, of the nation';
  }
}

const TEXT_HAS_ONE = 7601505;

export default function joinCountry(game: Game): void {
  game.on(C_JOIN_CAMP, ({ camp: { value: camp } }) => {
    need(camp >= 1 && camp <= 3);
    // Camp 0 means no choice yet; with any other the command changes nothing.
    need(!game.player.camp.value, TEXT_HAS_ONE);
    changePlayer(game, { camp });
    game.send(M_JOIN_CAMP, { camp });
    reportDeed(game, 'joinCamp', { of: camp });
  });

  game.onGm({ module: '国家', desc: '回到尚未择国之时', cmd: 'leave nation', example: 'leave nation' }, () =>
    changePlayer(game, { camp: 0 }),
  );
}

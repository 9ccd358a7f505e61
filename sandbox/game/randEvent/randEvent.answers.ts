/*
 * Lets the player meet a wandering hero by using a rope or a map, and then try to catch or win
 * him. `begin` stores the encounter and shows it; the answer takes hero and type from there and
 * not from the client. Luck then decides between the hero and a consolation, and the encounter is
 * closed, which makes room for the next.
 */
import { ColorType } from '#core/color/ColorType';
import { MoneyId } from '#core/money/MoneyId';
import {
  C_RAND_EVENT_OPERATE,
  M_RAND_EVENT_INFO,
  M_RAND_EVENT_OPERATE,
  RAND_EVENT_TYPE,
  RandEventResult,
} from '#pve/randEvent/messages';
import { addItems, onUse } from '../bag/items';
import { imprison } from '../captives/Captives';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { Heroes } from '../hero/Heroes';
import { giveHero } from '../hero/owning';
import { HEROES, isHero } from '../hero/tables';
import { need, Refused, refuse } from '../refusal';

declare module '../deeds' {
  interface DeedKinds {
    encounter: 'encounters of the campaign that were taken up, of their type';
  }
}

const [ROPE, MAP] = [110301, 110302];
const TYPES = [
  [ROPE, RAND_EVENT_TYPE.CATCH],
  [MAP, RAND_EVENT_TYPE.VISIT],
];
const TEXT_ONE_AT_A_TIME = 7211120;
const ODDS = 0.6;
const CONSOLATION = [
  { tid: MoneyId.COPPER_COIN, count: 3000 },
  { tid: MoneyId.GENERALS_EXP, count: 1500 },
];
const WANDERERS = Object.keys(HEROES)
  .map(Number)
  .filter((id) => isHero(id) && HEROES[id]!.quality === ColorType.PURPLE);

/**
 * At most one encounter is open; `null` means none.
 */
class Encounter {
  open: { heroId: number; type: number } | null = null;
}

export default function randEvent(game: Game): void {
  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: MAP, count: 3 }]));

  /** An encounter that hasn't been answered comes up again, and no item is spent on it. */
  const begin = (type: number) => {
    const encounter = game.state(Encounter);
    // Has to be read before the `??=` below, after which an encounter is always open.
    const isUnanswered = !!encounter.open;
    const strangers = WANDERERS.filter((id) => !game.state(Heroes).owned.has(id));
    // Heroes the player lacks come first; once he owns them all, any wanderer may appear. With an
    // encounter open, nothing is drawn and the new type is ignored.
    encounter.open ??= { heroId: game.chance.draw(strangers.length ? strangers : WANDERERS), type };
    game.send(M_RAND_EVENT_INFO, encounter.open);
    if (isUnanswered) refuse(TEXT_ONE_AT_A_TIME);
  };
  for (const [tid, type] of TYPES) {
    onUse(game, { tid }, ({ count }) => {
      // One item starts one encounter, so using several at once is refused.
      need(count === 1);
      begin(type);
    });
  }
  game.onGm(
    { module: '征战', desc: '触发奇遇：1 寻访，2 擒拿', cmd: 'begin event 类型', example: 'begin event 1' },
    begin,
  );

  game.on(C_RAND_EVENT_OPERATE, () => {
    const encounter = game.state(Encounter);
    const { heroId, type } = need(encounter.open, Refused.GONE);
    const isSuccess = game.chance.roll(ODDS);
    if (!isSuccess) addItems(game, CONSOLATION);
    else if (type === RAND_EVENT_TYPE.CATCH) imprison(game, heroId);
    // Only a successful visit yields cards. After a successful catch the list of awards is empty,
    // as the hero goes to the captives.
    const cards = isSuccess && type === RAND_EVENT_TYPE.VISIT ? giveHero(game, heroId) : [];
    const ret = isSuccess ? RandEventResult.SUCCESS : RandEventResult.FAILURE;
    encounter.open = null;
    game.send(M_RAND_EVENT_OPERATE, { heroId, type, ret, awardList: isSuccess ? cards : CONSOLATION });
    reportDeed(game, 'encounter', { of: type });
  });
}

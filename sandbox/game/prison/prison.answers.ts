/*
 * Runs the prison: heroes are locked up, bring renown each day, and can be questioned until they
 * are broken and then won over. A prisoner is chosen, loses resistance with each paid blow, and at
 * 0 allows one attempt to recruit the hero or to gain a beauty, after which the prisoner is gone.
 * Changes to who is held or questioned end in `tell`, which sends the whole prison, while a blow
 * sends just the questioned prisoner.
 */
import {
  C_INTERROGATE_ABANDON,
  C_INTERROGATE_BLOW,
  C_INTERROGATE_CAPTURE,
  C_INTERROGATE_HERO,
  C_INTERROGATE_LOVE,
  C_PRISON_EXILE,
  InterrogateResult,
  M_INTERROGATE_BLOW,
  M_INTERROGATE_CAPTURE,
  M_INTERROGATE_LOVE,
  M_PRISON_EXILE,
  M_PRISON_INFO,
} from '#city/prison/messages';
import { PrisonParam } from '#city/prison/params';
import { MoneyId } from '#core/money/MoneyId';
import { HeroSource } from '#hero/own/HeroSource';
import { addItems, charge, owned } from '../bag/items';
import { BEAUTIES, Beauties, giveBeauty } from '../beauty/Beauties';
import { onImprison } from '../captives/Captives';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { giveHero } from '../hero/owning';
import { isHero, qualityOf } from '../hero/tables';
import { parameter } from '../parameter';
import { need, Refused } from '../refusal';
import { sum } from '../sum';
import { Prison } from './Prison';

declare module '../deeds' {
  interface DeedKinds {
    interrogate: 'blows dealt to prisoners';
  }
}

const BLOW_COST = parameter(PrisonParam.BLOW_COST);
const TEXT_FULL = 7304012;
const TEXT_ONE_AT_A_TIME = 7304013;
const TEXT_LOVED_ALREADY = 7304014;
const { SUCCESS, FAILURE } = InterrogateResult;
const BLOW = 30;
const ODDS = 0.7;
const FIRST_RENOWN = 1200;

const state = (game: Game) => game.state(Prison);
/**
 * Prisoners with qualities 3 and 4 bring 60 + 80 = 140 renown a day.
 */
const dailyRenown = (game: Game) => sum(state(game).prisoners.values(), (heroId) => 20 * qualityOf(heroId));

function tell(game: Game): void {
  const { prisoners, questioned, capacity, maxRenown } = state(game);
  const prisonHeroList = [...prisoners].map(([id, heroId]) => ({ id, heroId }));
  const interrogateHero = questioned ?? {};
  game.send(M_PRISON_INFO, {
    prisonHeroList,
    interrogateHero,
    maxNum: capacity,
    maxRenown,
    addRenown: dailyRenown(game),
  });
}

function lockUp(game: Game, heroId: number): void {
  // The id may have been typed in a GM command, so it is checked before it gets into the prison.
  need(isHero(heroId));
  need(state(game).prisoners.size < state(game).capacity, TEXT_FULL);
  state(game).lockUp(heroId);
  tell(game);
}

function question(game: Game, id: number, percent: number): void {
  const heroId = need(state(game).prisoners.get(id), Refused.GONE);
  // Resistance is twice the quality in full blows: quality 3 gives 180, which takes 6 blows of 30.
  const maxHp = 2 * BLOW * qualityOf(heroId);
  // Replaces a questioning already under way without asking; the player's request checks for that
  // itself, and the GM command does not. At 50 percent, 180 becomes 90, and at 0 the prisoner is
  // broken from the start.
  state(game).questioned = { id, heroId, maxHp, hp: Math.round((maxHp * percent) / 100) };
  tell(game);
}

/**
 * The common condition for both ways of winning a prisoner over: someone is being questioned and
 * has no resistance left.
 */
function broken(game: Game) {
  const hero = need(state(game).questioned, Refused.GONE);
  need(hero.hp <= 0, Refused.NOT_MET);
  return hero;
}

function letGo(game: Game, id: number): void {
  state(game).prisoners.delete(id);
  // Exiling another prisoner leaves the questioning as it is. Without this line, a released
  // prisoner could still be struck or recruited.
  if (state(game).questioned?.id === id) state(game).questioned = null;
  tell(game);
}

function answerInterrogateBlow(game: Game): void {
  const hero = need(state(game).questioned, Refused.GONE);
  need(hero.hp > 0);
  charge(game, [{ tid: MoneyId.RENOWN, count: BLOW_COST }]);
  // Stops at 0 when less than a full blow is left, as can happen after a start at a set
  // percentage: 45 goes to 15 and then to 0.
  hero.hp = Math.max(0, hero.hp - BLOW);
  game.send(M_INTERROGATE_BLOW, { interrogateHero: hero });
  reportDeed(game, 'interrogate');
}

function answerInterrogateCapture(game: Game): void {
  const { id, heroId } = broken(game);
  if (game.chance.roll(ODDS)) {
    const awardList = giveHero(game, heroId, HeroSource.CAPTIVE);
    // The id is 0 when `giveHero` returned awards and the hero's id when it returned none.
    game.send(M_INTERROGATE_CAPTURE, { ret: SUCCESS, id: awardList.length ? 0 : heroId, awardList });
  } else game.send(M_INTERROGATE_CAPTURE, { ret: FAILURE });
  // Runs after a failure too, so a broken prisoner offers a single attempt.
  letGo(game, id);
}

function answerInterrogateLove(game: Game): void {
  const { id, heroId } = broken(game);
  need(BEAUTIES[heroId]);
  // Checked before the roll, so that a refusal here does not cost the player the prisoner.
  need(!game.state(Beauties).own.has(heroId), TEXT_LOVED_ALREADY);
  const agrees = game.chance.roll(ODDS);
  if (agrees) giveBeauty(game, heroId);
  game.send(M_INTERROGATE_LOVE, { ret: agrees ? SUCCESS : FAILURE, id: heroId });
  letGo(game, id);
}

const module = '牢房';

export default function prison(game: Game): void {
  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: MoneyId.RENOWN, count: FIRST_RENOWN }]));
  game.onEnter(() => tell(game));
  game.onNewDay(() => {
    // Fills up to the limit and no further: with 140 due, a limit of 5,000 and 4,900 owned, 100
    // are added. A player already above the limit gets a negative count, which the next line
    // skips, so nothing is taken away.
    const count = Math.min(dailyRenown(game), state(game).maxRenown - owned(game, MoneyId.RENOWN));
    if (count > 0) addItems(game, [{ tid: MoneyId.RENOWN, count }]);
  });
  // Captives sent here by another feature go through the same checks for a valid hero and a free
  // place as those from the GM command.
  onImprison(game, (heroId) => lockUp(game, heroId));

  game.on(C_INTERROGATE_HERO, ({ id }) => {
    need(!state(game).questioned, TEXT_ONE_AT_A_TIME);
    question(game, id, 100);
  });
  game.on(C_INTERROGATE_BLOW, () => answerInterrogateBlow(game));
  game.on(C_INTERROGATE_ABANDON, () => {
    // The prisoner stays, but the resistance already broken is lost, because the next questioning
    // starts at 100 percent.
    state(game).questioned = null;
    tell(game);
  });
  game.on(C_PRISON_EXILE, ({ id }) => {
    // Checked here because deleting an unknown id in `letGo` would pass silently and the client
    // would be told of an exile that never happened.
    need(state(game).prisoners.has(id), Refused.GONE);
    game.send(M_PRISON_EXILE, { id });
    letGo(game, id);
  });
  game.on(C_INTERROGATE_CAPTURE, () => answerInterrogateCapture(game));
  game.on(C_INTERROGATE_LOVE, () => answerInterrogateLove(game));
  game.onGm({ module, desc: '关押一名武将', cmd: 'add prisoner 编号', example: 'add prisoner 4011' }, (heroId) =>
    lockUp(game, heroId),
  );
  // Without a percentage the resistance is full. The example `question prisoner 1 0` leaves none,
  // so that recruiting can be tried at once without paying for blows.
  game.onGm(
    { module, desc: '提审俘虏，并设定抵抗', cmd: 'question prisoner 序号 百分比', example: 'question prisoner 1 0' },
    (id, percent = 100) => question(game, id, percent),
  );
}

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

export default function prison(game: Game): void {
  const state = () => game.state(Prison);
  const dailyRenown = () => sum(state().prisoners.values(), (heroId) => 20 * qualityOf(heroId));
  const tell = () => {
    const { prisoners, questioned, capacity, maxRenown } = state();
    const prisonHeroList = [...prisoners].map(([id, heroId]) => ({ id, heroId }));
    const interrogateHero = questioned ?? {};
    game.send(M_PRISON_INFO, {
      prisonHeroList,
      interrogateHero,
      maxNum: capacity,
      maxRenown,
      addRenown: dailyRenown(),
    });
  };
  const lockUp = (heroId: number) => {
    need(isHero(heroId));
    need(state().prisoners.size < state().capacity, TEXT_FULL);
    state().lockUp(heroId);
    tell();
  };
  const question = (id: number, percent = 100) => {
    const heroId = need(state().prisoners.get(id), Refused.GONE);
    const maxHp = 2 * BLOW * qualityOf(heroId);
    state().questioned = { id, heroId, maxHp, hp: Math.round((maxHp * percent) / 100) };
    tell();
  };
  const broken = () => {
    const hero = need(state().questioned, Refused.GONE);
    need(hero.hp <= 0, Refused.NOT_MET);
    return hero;
  };
  const letGo = (id: number) => {
    state().prisoners.delete(id);
    if (state().questioned?.id === id) state().questioned = null;
    tell();
  };

  game.onSeed((start) => start === 'middle' && addItems(game, [{ tid: MoneyId.RENOWN, count: FIRST_RENOWN }]));
  game.onEnter(tell);
  game.onNewDay(() => {
    const count = Math.min(dailyRenown(), state().maxRenown - owned(game, MoneyId.RENOWN));
    if (count > 0) addItems(game, [{ tid: MoneyId.RENOWN, count }]);
  });
  onImprison(game, lockUp);

  game.on(C_INTERROGATE_HERO, ({ id }) => {
    need(!state().questioned, TEXT_ONE_AT_A_TIME);
    question(id);
  });
  game.on(C_INTERROGATE_BLOW, () => {
    const hero = need(state().questioned, Refused.GONE);
    need(hero.hp > 0);
    charge(game, [{ tid: MoneyId.RENOWN, count: BLOW_COST }]);
    hero.hp = Math.max(0, hero.hp - BLOW);
    game.send(M_INTERROGATE_BLOW, { interrogateHero: hero });
    reportDeed(game, 'interrogate');
  });
  game.on(C_INTERROGATE_ABANDON, () => {
    state().questioned = null;
    tell();
  });
  game.on(C_PRISON_EXILE, ({ id }) => {
    need(state().prisoners.has(id), Refused.GONE);
    game.send(M_PRISON_EXILE, { id });
    letGo(id);
  });
  game.on(C_INTERROGATE_CAPTURE, () => {
    const { id, heroId } = broken();
    if (game.chance.roll(ODDS)) {
      const awardList = giveHero(game, heroId, HeroSource.CAPTIVE);
      game.send(M_INTERROGATE_CAPTURE, { ret: SUCCESS, id: awardList.length ? 0 : heroId, awardList });
    } else game.send(M_INTERROGATE_CAPTURE, { ret: FAILURE });
    letGo(id);
  });
  game.on(C_INTERROGATE_LOVE, () => {
    const { id, heroId } = broken();
    need(BEAUTIES[heroId]);
    need(!game.state(Beauties).own.has(heroId), TEXT_LOVED_ALREADY);
    const agrees = game.chance.roll(ODDS);
    if (agrees) giveBeauty(game, heroId);
    game.send(M_INTERROGATE_LOVE, { ret: agrees ? SUCCESS : FAILURE, id: heroId });
    letGo(id);
  });

  const module = '牢房';
  game.onGm({ module, desc: '关押一名武将', cmd: 'add prisoner 编号', example: 'add prisoner 4011' }, lockUp);
  game.onGm(
    { module, desc: '提审俘虏，并设定抵抗', cmd: 'question prisoner 序号 百分比', example: 'question prisoner 1 0' },
    question,
  );
}

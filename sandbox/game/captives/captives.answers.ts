/*
 * Lets the player persuade, imprison or release captured heroes. The first win of certain cities
 * puts heroes into `held`, and each order then gives one of them a new status. A failed attempt to
 * persuade leaves room for one more, which costs an extra item. Settled heroes stay in `held`
 * until the next full list has been sent, so the client still learns how they ended.
 */
import { rowsOf } from '#content/tables';
import { HeroSource } from '#hero/own/HeroSource';
import { CityHeroStatus, isSettled } from '#pve/captives/CityHeroStatus';
import { C_CAPTURES_SUBMIT, C_DUP_CAPTURES_LIST, M_CAPTURES_UPDATE, M_DUP_CAPTURES_LIST } from '#pve/captives/messages';
import { SECOND_ATTEMPT_PARAM, type WineRow } from '#pve/captives/rows';
import { TEXT_NO_RELEASE } from '#pve/captives/texts';
import { addItems, charge } from '../bag/items';
import { onCityWin } from '../campaign/Campaign';
import { reportDeed } from '../deeds';
import type { Game } from '../Game';
import { giveHero } from '../hero/owning';
import { isHero, qualityOf } from '../hero/tables';
import { parameter } from '../parameter';
import { need, Refused, refuse } from '../refusal';
import { Captives, imprison } from './Captives';

declare module '../deeds' {
  interface DeedKinds {
    winOverCaptive: 'captives who have surrendered, of the hero';
  }
}

const { HERO_CAPTURE, HERO_CAPITALATE, HERO_RELEASE, HERO_KILL, HERO_CAPITALATE_FAIL, SECOND_FAIL } = CityHeroStatus;
const WINES = Object.values(rowsOf<WineRow>('capitalateItem')) as WineRow[];
const SECOND_ATTEMPT = parameter(SECOND_ATTEMPT_PARAM);
const RELEASES_A_DAY = 3;
const CERTAIN = 10000;
/**
 * The heroes who are captured when the player first takes a city. The first region has none, since the tutorial leads
 * through it.
 */
const TAKEN_WITH: Readonly<Record<number, readonly number[]>> = {
  202: [1014],
  204: [4009],
  207: [1011],
  301: [4008, 1015],
  302: [1009, 1013],
  304: [4005, 4014, 4012],
};

/** The better a hero is, the harder he is to persuade. */
const usualOdds = (heroId: number) => Math.max(1000, CERTAIN - 1500 * qualityOf(heroId));

export default function captives(game: Game): void {
  const state = () => game.state(Captives);
  // Odds are counted in ten-thousandths. Quality 3 gives 10000 - 4500 = 5500, and from quality 6
  // on the floor of 1000 holds.
  const oddsOf = (heroId: number) => (state().willing.has(heroId) ? CERTAIN : usualOdds(heroId));
  const recordOf = (heroId: number) => ({
    heroId,
    heroStatus: state().held.get(heroId),
    success: oddsOf(heroId),
    releaseCount: state().releasedToday,
    maxReleaseCount: RELEASES_A_DAY,
  });
  // The list is built before the settled heroes are dropped, so each of them appears in it one
  // last time.
  const tellAll = () => {
    const { held } = state();
    game.send(M_DUP_CAPTURES_LIST, { list: [...held.keys()].map(recordOf) });
    for (const [heroId, status] of held) if (isSettled(status)) held.delete(heroId);
  };
  // A hero who is captured again starts over as a fresh captive, whatever his status was.
  const capture = (heroIds: readonly number[]) => {
    for (const heroId of heroIds) state().held.set(heroId, HERO_CAPTURE);
    if (heroIds.length) tellAll();
  };

  const persuade = ({ heroId, secondId, chanceId, chanceCount: { value: cups } }: C_CAPTURES_SUBMIT) => {
    const status = state().held.get(heroId);
    const isSecond = status === HERO_CAPITALATE_FAIL;
    // The first wine in the table's order that reaches the hero's quality is the one that counts,
    // so that order matters.
    const wine = need(WINES.find(({ quality }) => quality >= qualityOf(heroId)));
    // The first attempt has to name 0 as its second item, the next one `SECOND_ATTEMPT`. After two
    // failures there is no third.
    need(status !== SECOND_FAIL && secondId === (isSecond ? SECOND_ATTEMPT : 0));
    need(!cups || (chanceId === wine.tID && cups > 0 && cups <= wine.useMaxCount));
    // Paid before the roll, so a failed attempt costs as much as a successful one. Either count
    // may be 0.
    charge(game, [
      { tid: wine.tID, count: cups },
      { tid: SECOND_ATTEMPT, count: Number(isSecond) },
    ]);
    // With odds of 4000 and two cups that add 500 each, the chance is 5000 / 10000, or one half.
    if (!game.chance.roll((oddsOf(heroId) + cups * wine.addValue) / CERTAIN)) {
      return isSecond ? SECOND_FAIL : HERO_CAPITALATE_FAIL;
    }
    giveHero(game, heroId, HeroSource.CAPTIVE);
    return HERO_CAPITALATE;
  };

  game.onSeed((start) => {
    const gifts = [...WINES.map(({ tID }) => ({ tid: tID, count: 12 })), { tid: SECOND_ATTEMPT, count: 3 }];
    if (start === 'middle') addItems(game, gifts);
  });
  game.onNewDay(() => (state().releasedToday = 0));
  // A city without an entry captures nobody, and `capture` sends nothing for an empty list.
  onCityWin(game, ({ cityId, isFirst }) => isFirst && capture(TAKEN_WITH[cityId] ?? []));

  game.on(C_DUP_CAPTURES_LIST, tellAll);
  game.on(C_CAPTURES_SUBMIT, (order) => {
    const { heroId } = order;
    const { held } = state();
    // A hero who isn't held counts as released, so he is refused in the same way as one who is
    // already settled.
    need(!isSettled(held.get(heroId) ?? HERO_RELEASE), Refused.GONE);
    let status: CityHeroStatus = order.heroStatus.value;
    // The order only states a wish. `persuade` returns what really happened, which may be a
    // failure.
    if (status === HERO_CAPITALATE) status = persuade(order);
    else if (status === HERO_KILL) imprison(game, heroId);
    else if (status === HERO_RELEASE) {
      need(state().releasedToday < RELEASES_A_DAY, TEXT_NO_RELEASE);
      state().releasedToday++;
    } else refuse();
    // Written only now because `persuade` needs the old status to tell a first attempt from a
    // second, and a refusal above must leave it as it was.
    held.set(heroId, status);
    if (status === HERO_CAPITALATE) reportDeed(game, 'winOverCaptive', { of: heroId });
    // A release changes a count in the records of all captives, so all of them are sent.
    const others = status === HERO_RELEASE ? [...held.keys()].filter((id) => !isSettled(held.get(id)!)) : [];
    for (const id of [heroId, ...others]) game.send(M_CAPTURES_UPDATE, { cityHeroStatusVo: recordOf(id) });
  });

  game.onGm({ module: '征战', desc: '俘获一名武将', cmd: 'add captive 编号', example: 'add captive 4009' }, (id) => {
    need(isHero(id));
    capture([id]);
  });
}

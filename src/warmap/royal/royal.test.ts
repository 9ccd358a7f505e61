/*
 * Checks what the royal battle's manager makes of messages from the server. They are sent
 * directly, without playing a battle, and the tests then read the manager's lists, its red dots
 * and the records of its cities. The last test also puts a city's entry on the stage and taps it.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { cityQuestions } from '#maincity/city/cityQuestions';
import { RoleManager } from '#player/role/RoleManager';
import { answer, intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { JoinBattleItemView } from './JoinBattleItemView';
import {
  C_ROYAL_COUNTRY_AWARD_TAKE,
  M_ROYAL_AWARD_LIST,
  M_ROYAL_COUNTRY_AWARD,
  M_ROYAL_COUNTRY_AWARD_TAKE,
  M_ROYAL_DATA,
  M_ROYAL_KING,
  M_ROYAL_LIST,
  M_ROYAL_PERSON_AWARD,
  M_ROYAL_UP_CITY_INFO,
} from './messages';
import { RoyalBattleCityVo } from './RoyalBattleCityVo';
import { RoyalBattleManager } from './RoyalBattleManager';

const royal = () => RoyalBattleManager.getInstance();

test("awards that are due stand first and light the hall's dot, until they are taken or the player leaves", async () => {
  const game = await enterWorld({ start: 'late' });
  // Other game modes show the same red dot, so only this one is counted.
  answer(cityQuestions, { playHallDots: [() => royal().getPersonOrCountryAwardBubbleState()] });
  // Collects each sending as a pair of the event's name and its data, hence the index 1 below.
  const dots = intercept(EventName.GAMEPANEL_RED_TIP);
  const seen = async () => {
    await game.run();
    const rows = royal()
      .getCountryAwardList()
      .map(({ id, state }) => `${id}:${state}`);
    // The award rows as `id:state`, the data of the latest dot, and whether the reward panel is
    // open.
    return [rows.join(' '), dots[dots.length - 1][1], game.find(GetRewardTipsPanel) !== null];
  };
  game.server.send(M_ROYAL_COUNTRY_AWARD, {
    score: 700,
    awardMsgList: [
      { id: 1, state: 2 },
      { id: 3, state: 1 },
    ],
  });
  // No row has the id 99, so this answer must neither change a state nor open the reward panel.
  game.server.send(M_ROYAL_COUNTRY_AWARD_TAKE, { id: 99, state: 2, awardList: [{ tid: 100002, count: 1 }] });
  // Due awards (1) come first, then unearned ones (0), then taken ones (2), and equal states are
  // sorted by id. So 3 leads, 2, 4 and 5 follow, and 1 is last.
  expect(await seen()).toEqual(['3:1 2:0 4:0 5:0 1:2', { state: 1 }, false]);

  game.server.instead(C_ROYAL_COUNTRY_AWARD_TAKE, ({ id }) =>
    game.server.send(M_ROYAL_COUNTRY_AWARD_TAKE, { id: id.value, state: 2, awardList: [{ tid: 100002, count: 60 }] }),
  );
  GameDispatcher.send(EventName.REQUEST_ROYAL_COUNTY_AWARD, { id: 3 });
  await game.run(300);
  // Award 3 is now taken and joins 1 at the end. Nothing is due any more, so the dot goes out.
  expect(await seen()).toEqual(['2:0 4:0 5:0 1:2 3:2', { state: 0 }, true]);

  // An empty list sets all the nation's awards back to unearned, even the two that were taken.
  game.server.send(M_ROYAL_COUNTRY_AWARD, { score: 0, awardMsgList: [] });
  game.server.send(M_ROYAL_PERSON_AWARD, { joinTime: 3, awardMsgList: [{ id: 2, state: 1 }] });
  // The panel is left out of the comparison, since it was opened by the claim above. The dot now
  // comes from the personal award.
  expect((await seen()).slice(0, 2)).toEqual(['1:0 2:0 3:0 4:0 5:0', { state: 1 }]);
  expect(royal().getPersonAwardList()[0]).toMatchObject({ id: 2, joinTimes: 3, needTimes: 3 });

  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run();
  // After the logout the list is built anew from the table, so award 1 leads again with no
  // progress.
  expect(royal().getPersonAwardList()[0]).toMatchObject({ id: 1, joinTimes: 0, state: 0 });
});

test("the day's dot is the king's for his award, and his countrymen's for theirs", async () => {
  const game = await enterWorld({ start: 'late' });
  const { userId, campid } = RoleManager.selfPlayerVo;
  // The king's dot depends only on the king's award and his countrymen's only on the normal one.
  // Taking the other award changes nothing.
  const cases = [
    { king: userId, campId: campid, taken: 'normal', dot: true },
    { king: userId, campId: campid, taken: 'king', dot: false },
    { king: '77', campId: campid, taken: 'king', dot: true },
    { king: '77', campId: campid, taken: 'normal', dot: false },
    { king: '77', campId: (campid % 3) + 1, taken: '', dot: false },
    { king: '0', campId: campid, taken: '', dot: false },
  ];
  for (const { king, campId, taken, dot } of cases) {
    game.server.send(M_ROYAL_KING, { userId: king, campId });
    game.server.send(M_ROYAL_AWARD_LIST, {
      normal: { state: Number(taken === 'normal') },
      king: { state: Number(taken === 'king') },
    });
    await game.run();
    expect(royal().getDayAwardsBubbleState(), `${king} ${campId} ${taken}`).toBe(dot);
  }
});

test('a city keeps its record and its tile, and lists only the camps that have troops', async () => {
  const game = await enterWorld();
  const own = RoleManager.selfPlayerVo.campid;
  game.server.send(M_ROYAL_DATA, { id: own, posX: 7, attackList: [{ campId: own, totalHp: 500 }] });
  await game.run();
  const city = royal().cityOf(own);
  const heard = vi.fn();
  city.addEventListener(RoyalBattleCityVo.ROYAL_BATTLE_UPDATE, heard);
  // The 500 come from the own nation's entry among the attackers. Attacking alone doesn't make the
  // city occupied.
  expect([city.selfCountryHp, royal().myCampCityIsOccupied]).toEqual([500, false]);

  game.server.send(M_ROYAL_LIST, { list: [{ id: own, cityName: '虎牢', myCountryHp: 400 }] });
  game.server.send(M_ROYAL_UP_CITY_INFO, { id: own, defendCamp: own, attackList: [{ campId: own, totalHp: 0 }] });
  await game.run();
  // The list brought the name without touching `posX`. The later message overrides the 400 troops
  // with 0, and a camp with 0 is no longer listed.
  expect(city).toMatchObject({ cityName: '虎牢', posX: 7, selfCountryHp: 0, attackList: [] });
  // The listener was added after the first message, so it hears only the two later ones. This
  // works only if the record is updated in place, not replaced.
  expect([heard.mock.calls.length, royal().myCampCityIsOccupied]).toEqual([2, true]);
});

test("a city's entry follows its record, and its name leads to the map", async () => {
  const game = await enterWorld();
  const led = intercept(EventName.ENTER_WARFARE_MAP);
  const view = game.engine.stage.addChild(new JoinBattleItemView());
  view.position.set(100, 300);
  view.campId = 4;
  // The view gets the record before any data has come, so the texts below must come from the
  // record's update.
  view.updateView(royal().cityOf(4));
  game.server.send(M_ROYAL_DATA, {
    id: 4,
    cityName: '洛阳',
    posX: 7,
    posY: 9,
    attackList: [
      { campId: 2, totalHp: 0 },
      { campId: 3, totalHp: 512 },
    ],
  });
  await game.run(300);
  // Camp 2 has no troops and gets no line, which leaves only camp 3 with its 512.
  expect(game.texts().filter((text) => /^[魏蜀吴]：/.test(text))).toEqual(['蜀：512']);
  await game.tap('洛阳(7,9)');
  expect(led).toMatchObject([[EventName.ENTER_WARFARE_MAP, { pos: { x: 7, y: 9 } }]]);
});

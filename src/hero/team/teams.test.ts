/*
 * Plays visits to the team windows against a sandbox server. The helpers open a window, find the
 * places on the screen and let the game run on until messages have been handled. The tests then
 * compare up to three things: the team that the client holds, the team that the server has stored,
 * and what the screen shows as arrows and texts. The expected arrows follow from the arm types
 * noted beside `FIRST_TEAM`.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId, WORLDGOAL_BOSS_EMBATTLE_ID } from '#core/const/EmbattleId';
import { C_CITY_ATTACK } from '#fight/modes/city/messages';
import { type GuidePoint, tutorial } from '#guide/tutorial/tutorial';
import { MapManager } from '#pve/campaign/data/MapManager';
import { M_CITY_DATA } from '#pve/campaign/data/messages';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { Refused, refuse } from '#sandbox/game/refusal';
import { answer, intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { GodWeaponSelectIcon } from '../godWeapon/GodWeaponSelectIcon';
import type { HeroSkillHead } from '../head/HeroSkillHead';
import { HeroManager } from '../own/HeroManager';
import { C_BATTLE_DEPLOY } from '../own/messages';
import { HeroBattleCmdVo } from '../own/records';
import { HeroGroupSkillTips } from '../skill/HeroGroupSkillTips';
import { BattleBossDetailsHeroVo, BattleBossDetailsVo } from './challenge/BattleBossDetailsVo';
import { EmbattleBasePanelNew } from './EmbattleBasePanelNew';
import type { EmbattleItemBaseViewNew } from './place/EmbattleItemBaseViewNew';
import { OWN_HOMES } from './place/field';
import { TeamSkillBar } from './TeamSkillBar';
import { registerTeamMode, type TeamMode, teamModeOf } from './teamModes';

// The team of the start `middle`: foot, horse, horse, bow, bow. Its sixth place is locked.
const [DIAN, ZHAO, LIAO, ZHOU, HUANG] = [1002, 2010, 1005, 3010, 2006];
const FIRST_TEAM = [DIAN, ZHAO, LIAO, ZHOU, HUANG, 0];

/**
 * The `!` only satisfies the compiler. The result is null once the window has closed, and the test
 * of the city attack relies on that.
 */
const panel = (game: TestGame) => game.find(EmbattleBasePanelNew)!;
/**
 * The middle of a place, counted from 1: half of its width of 230 and half of its height of 196
 * are added to its corner. Place 1 gives 386 + 115 = 501 and 226 + 98 = 324 inside the panel.
 */
const spot = (game: TestGame, place: number) => {
  const { x, y } = OWN_HOMES[place - 1];
  return panel(game).toGlobal({ x: x + 115, y: y + 98 });
};
/**
 * The client's team, which changes with each tap. `saved` reads the server's copy instead, so the
 * tests look at that one after `leave`.
 */
const team = (id: number = EmbattleId.NORMAL_ONE) => HeroManager.getInstance().getBattleHeroIds(id);
const saved = (game: TestGame, id: number = EmbattleId.NORMAL_ONE) => game.server.state(Heroes).teams.get(id);

/** The arrows by place: + for green, - for red. */
function arrows(game: TestGame): string {
  // Sorting a copy leaves the display list alone. The sort is needed because a drag moves its view
  // to the end of the children, so their order no longer matches the places.
  const views = [...panel(game).gItemGroup.children] as EmbattleItemBaseViewNew[];
  const signOf = ({ gImgArrow }: EmbattleItemBaseViewNew) => (`${gImgArrow?.source}`.includes('green') ? '+' : '-');
  views.sort((a, b) => a.place - b.place);
  return views.map((view) => (view.gImgArrow?.visible ? signOf(view) : '.')).join('');
}

async function openCampaign(game: TestGame, embattleId: number = EmbattleId.NORMAL_ONE): Promise<void> {
  GameDispatcher.send(EventName.OPEN_HERO_BATTLE_PANEL, { embattleId, cityId: 7 });
  await game.run(400);
}

async function openChallenge(game: TestGame, id: number, data: object = {}): Promise<void> {
  GameDispatcher.send(EventName.OPEN_COM_EMBATTLE_PANEL, { EmbattleId: id, data });
  await game.run(400);
}

async function leave(game: TestGame): Promise<void> {
  panel(game).close();
  await game.run(600);
}

/**
 * The modes are kept in one map for the whole module and can't be removed from it. So the former
 * mode is put back after the test, or, if there was none, one that never starts a fight.
 */
function bringMode(id: number, mode: TeamMode): void {
  const before = teamModeOf(id);
  registerTeamMode(id, mode);
  onTestFinished(() => registerTeamMode(id, before ?? { attackFun: () => false }));
}

test('heroes are taken off, picked and put up with one key, and the server keeps the team', async () => {
  const game = await enterWorld();
  await openCampaign(game);
  await game.tap(spot(game, 6));
  expect(game.texts()).toContain('该阵位尚未解锁');

  await game.tap('一键下阵');
  expect(team()).toEqual([0, 0, 0, 0, 0, 0]);
  await game.tap('开战');
  expect(game.texts()).toContain('请先安排武将上阵');
  await game.tap('一键上阵');
  // The strongest heroes fill the five open places in order; the locked sixth one stays 0.
  expect(team()).toEqual([ZHAO, LIAO, ZHOU, HUANG, DIAN, 0]);

  // The first tap takes Liao off place 2, and the second one, on the empty place, opens the
  // choice.
  await game.tap(spot(game, 2));
  await game.tap(spot(game, 2));
  await game.tap('大乔');
  await leave(game);
  expect(saved(game)?.heroIds).toEqual([ZHAO, 3009, ZHOU, HUANG, DIAN, 0]);
});

test('a dragged hero goes to the nearest open place, and no drag ends in a tap', async () => {
  const game = await enterWorld();
  await openCampaign(game);
  const drag = async (from: number, to: { x: number; y: number }) => {
    await game.drag(spot(game, from), to);
    await game.run(300);
    return team();
  };
  const { x, y } = spot(game, 1);
  // The finger ends above place 1, which is still the nearest one, so nothing changes.
  expect(await drag(1, { x: x + 40, y: y - 200 })).toEqual(FIRST_TEAM);
  expect(await drag(1, spot(game, 4))).toEqual([ZHOU, ZHAO, LIAO, DIAN, HUANG, 0]);
  // Place 6 is locked. Of the open places, 5 is nearest to it, 196 higher up, while 3 is 254 to
  // the side. So the heroes of 1 and 5 change places.
  expect(await drag(1, spot(game, 6))).toEqual([HUANG, ZHAO, LIAO, DIAN, ZHOU, 0]);

  const { touch } = game.engine;
  // The touch is played by hand here because it must be cancelled, not lifted. It has moved 200
  // down, almost onto place 2, so a real drop would have exchanged two heroes.
  touch.touchBegin(x, y, 1);
  touch.touchMove(x, y + 200, 1);
  touch.touchCancel(1);
  await game.run(300);
  expect(team()).toEqual([HUANG, ZHAO, LIAO, DIAN, ZHOU, 0]);

  // The hero has returned to his place. A small move of the finger still counts as a tap.
  await game.drag({ x, y }, { x: x + 4, y });
  // A move of 4 is within the 10 that `PlaceDrag` allows, so the tap takes Huang off place 1.
  expect(team()).toEqual([0, ZHAO, LIAO, DIAN, ZHOU, 0]);
});

test("what was arranged outlasts the server's list, and the god weapon is saved with it", async () => {
  const game = await enterWorld();
  await openCampaign(game);
  await game.tap(spot(game, 1));
  GameDispatcher.send(EventName.UPDATE_GODWEAPON_SELECT, { id: 3 });
  // A list from the server arrives while the window is open and the change is not yet saved. It
  // must not bring Dian back.
  HeroManager.getInstance().updateBattleList([]);
  expect(team()).toEqual([0, ...FIRST_TEAM.slice(1)]);
  expect(game.find(GodWeaponSelectIcon)).toMatchObject({ embattleId: 1, embattleType: 1, godWeaponId: 3 });
  await leave(game);
  expect(saved(game)).toMatchObject({ heroIds: [0, ...FIRST_TEAM.slice(1)], godWeaponId: 3 });
});

test("arrows compare each lane with the city's enemy; the world's boss has none, and costs no power", async () => {
  const game = await enterWorld();
  const heroList = [ZHAO, ZHOU].map((tid, at) => ({ pos: at + 1, tid, lv: 1, hp: 1, maxHp: 1, fight: 1 }));
  game.server.gm('set sweepPower 0');
  const heard = intercept(EventName.SEND_WORLDGOAL_BOSS_BATTLE);
  await openCampaign(game);
  game.server.send(M_CITY_DATA, { id: 7, heroList });
  await game.run(100);
  // Zhao (horse) faces lane 1 and Zhou (bow) lane 2. Foot loses to horse on place 1, horse loses
  // to bow on 2, bow beats horse on 4, and bow against bow on 5 is even. Lane 3 has no enemy.
  expect(arrows(game)).toBe('--.+..');
  await game.drag(spot(game, 1), spot(game, 5));
  await game.run(300);
  // Huang and Dian have changed places: bow now beats horse on place 1, and foot beats bow on 5.
  expect(arrows(game)).toBe('+-.++.');
  await leave(game);

  await openCampaign(game, WORLDGOAL_BOSS_EMBATTLE_ID);
  await game.tap('一键上阵');
  // Heroes stand on the places by now, so the arrows are missing for want of an enemy, not of
  // heroes.
  expect(arrows(game)).toBe('......');
  await game.tap('开战');
  expect(heard).toEqual([[EventName.SEND_WORLDGOAL_BOSS_BATTLE, WORLDGOAL_BOSS_EMBATTLE_ID]]);
});

test("a group skill of another player's team calls none of its heroes missing", async () => {
  const game = await enterWorld();
  const bar = game.engine.stage.addChild(new TeamSkillBar());
  bar.y = 500;
  bar.showEarned(HeroManager.getInstance().getHeroGroupSkillVoList(ZHOU)[0].heroIds);
  await game.run(300);
  await game.tap(bar.gSkillGroup.children[0]);
  const heads = HeroGroupSkillTips.getInstance().gHeroGroup.children as HeroSkillHead[];
  // Zhou is in the player's own first team, yet his head isn't marked as the player's either,
  // since the bar shows somebody else's team.
  expect(heads.map(({ isMine }) => isMine)).toEqual([false, false]);
});

test('a city is attacked only with sweep power and the level that it asks for', async () => {
  const game = await enterWorld();
  const offers = intercept(EventName.OPEN_CITY_SWEEP_POWER_BUY_PANEL);
  // Waiting after the command lets the server's news reach the client before the next tap.
  const gm = (command: string) => {
    game.server.gm(command);
    return game.run(100);
  };
  await gm('pass cities 13');
  await gm('set sweepPower 0');
  // Without purchases left, the player is offered other ways than the items in the bag.
  MapManager.getInstance().sweepPowerBuyCount = 99;
  await openCampaign(game);
  await game.tap('开战');
  await gm('set sweepPower 1');
  await game.tap('开战');
  expect(game.texts()).toContain('主城达到11级后才能攻打');
  await gm('pass cities 16');
  await game.tap('开战');
  const attacked = game.server.sentOf(C_CITY_ATTACK).map(({ id }) => id.value);
  // The three taps end differently: the first one brings the only offer to buy power, the second
  // one is stopped by the level, and the third one attacks city 7 and closes the window.
  expect([offers.length, attacked, panel(game)]).toEqual([1, [7], null]);
});

test('a mode judges its conditions, starts its fight, and shows arrows against its own enemy only', async () => {
  const game = await enterWorld();
  const stage = { id: 5 };
  const attackFun = vi.fn().mockReturnValueOnce(false).mockReturnValue(true);
  bringMode(EmbattleId.SELF_BOSS, {
    attackFun,
    // The fourth entry is place 4, which stands opposite lane 1. So only places 1 and 4 get
    // arrows: horse beats Dian's foot soldiers, and bow loses to them.
    enemies: () => [null, null, null, { heroId: DIAN }],
    conditions: (_, heroes) => ({ text: '至多四人', met: heroes.length < 5, required: true }),
  });
  await openChallenge(game, EmbattleId.SELF_BOSS, stage);
  await game.tap('一键上阵');
  expect(arrows(game)).toBe('+..-..');
  await game.tap('开战');
  expect(game.texts()).toEqual(expect.arrayContaining(['至多四人', '上阵武将不满足条件']));
  // Taking Dian off leaves four heroes, which meets the condition. The mode then refuses once, and
  // the window has to stay open for another try.
  await game.tap(spot(game, 5));
  await game.tap('开战');
  expect(panel(game)).not.toBeNull();
  await game.tap('开战');
  // Three taps on the fight button, but two calls: the unmet condition stopped the first tap
  // before it reached the mode.
  expect(attackFun.mock.calls).toEqual([[stage], [stage]]);
  await game.run(600);

  await openChallenge(game, EmbattleId.CAMP_WU_BATTLE, new BattleBossDetailsVo());
  await game.tap('一键上阵');
  // Only heroes of the camp are put up. The player has three, so the other places stay empty.
  expect(team(EmbattleId.CAMP_WU_BATTLE)).toEqual([ZHOU, 3009, 3011, 0, 0, 0]);
  expect(arrows(game)).toBe('......');
  expect(game.texts()).not.toContain('至多四人');
});

test("a boss's details lead to the team and back, and close when the attack has gone out", async () => {
  const game = await enterWorld();
  const details = new BattleBossDetailsVo();
  details.heroList = [null, Object.assign(new BattleBossDetailsHeroVo(), { heroId: 4001, level: 30 })];
  details.embattleBtnFun = (data) =>
    GameDispatcher.send(EventName.OPEN_COM_EMBATTLE_PANEL, { EmbattleId: EmbattleId.DAILY_DUP, data });
  details.attBtnFun = vi.fn().mockReturnValueOnce(false).mockReturnValue(true);
  GameDispatcher.send(EventName.OPEN_COM_BATTLE_BOSS_DETAIL, details);
  await game.run(300);
  await game.tap('布阵');
  await game.tap(panel(game).gBtnEnemyEmbattle);
  await game.run(600);
  // The first attack returns false, so the details must still show the boss; the second one
  // returns true and closes them.
  await game.tap('挑战');
  expect(game.texts()).toEqual(expect.arrayContaining(['吕布', '30级']));
  await game.tap('挑战');
  expect(game.texts()).not.toContain('吕布');
});

test('the tutorial points at the controls, and its taps do what they do', async () => {
  const game = await enterWorld();
  const points = new Map<string, GuidePoint>();
  answer(tutorial, { pointAt: (point) => void points.set(`${point.stage} ${point.step}`, point) });
  const heard = intercept(EventName.ATTACK_CITY);
  await openCampaign(game, EmbattleId.NORMAL_TWO);
  const steps = ['BATTLE_1 3', 'BATTLE_4 5', 'BATTLE_7 6'].map((step) => points.get(step)!);
  expect(steps.slice(1).map(({ view }) => view)).toEqual([panel(game).gBtnOneKey, panel(game).gBtnBattle]);
  // This step points at place 2. The second team is still empty, so a single tap opens the choice.
  steps[0].tap();
  await game.run();
  await game.tap('大乔');
  expect(team(EmbattleId.NORMAL_TWO)).toEqual([0, 3009, 0, 0, 0, 0]);
  steps[1].tap();
  steps[2].tap();
  expect([team(EmbattleId.NORMAL_TWO)[0], heard.length]).toEqual([ZHAO, 1]);
});

test('on a slow line, the answer to one change does not undo the next', async () => {
  const game = await enterWorld();
  // A visit below takes about 400 + 600, less than this delay. So the answer to the first change
  // arrives when the second one has already been made.
  game.delay = 1500;
  for (const place of [2, 3]) {
    await openCampaign(game);
    await game.tap(spot(game, place));
    await leave(game);
  }
  // This visit changes nothing. If an old answer had overwritten the client's team, leaving now
  // would save the outdated heroes.
  await openCampaign(game);
  await leave(game);
  await game.run(3000);
  expect(saved(game)?.heroIds.slice(1, 3)).toEqual([0, 0]);
});

test('a team that the server refuses is again what the server has', async () => {
  const game = await enterWorld();
  await openCampaign(game);
  const before = team();
  await game.tap('一键下阵');
  // The refusal is set up after the places have been emptied, so it meets the team that is sent on
  // leaving.
  game.server.instead(C_BATTLE_DEPLOY, () => refuse(Refused.BUSY), { heroList: [new HeroBattleCmdVo()] });
  await leave(game);
  expect(team()).toEqual(before);
});

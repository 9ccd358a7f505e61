/*
 * Plays the hegemony feature from the outside: a client joined to a sandbox server is driven by
 * taps, and the tests then look at windows, visible texts, sent commands and server state. Each
 * test begins with `enter`, which prepares the world by commands, opens the main window and
 * returns helpers bound to that game. Game time moves only when a test runs it, so a check that
 * follows a tap or an answer needs enough time before it.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightResult } from '#fight/data/enums';
import { GodWeaponSelectListItem } from '#hero/godWeapon/GodWeaponSelectView';
import { HeroManager } from '#hero/own/HeroManager';
import { C_BATTLE_DEPLOY_MULTI } from '#hero/own/messages';
import { PetEmbattleHeadItem } from '#hero/pet/queue/PetEmbattleHeadItem';
import { RoleManager } from '#player/role/RoleManager';
import { replayFight } from '#sandbox/game/battle/makeBattle';
import { Hegemony } from '#sandbox/game/hegemony/Hegemony';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { ReadTeam } from '#sandbox/game/hero/teams.answers';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { changePlayer } from '#sandbox/game/player';
import { Refused, refuse } from '#sandbox/game/refusal';
import { tapAll } from '#test/game/challenges';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { playStep } from '#test/tour/playStep';
import type { LumScroller } from '#ui/list/LumScroller';
import { ThingTipIcon } from '#ui/redTip/ThingTipIcon';
import { ArenaCoinBuyView } from '../shared/ArenaCoinBuyView';
import { FightDrawLotteryPanel } from '../shared/FightDrawLotteryPanel';
import { FightHegemonyResultView } from './FightHegemonyResultView';
import { HegemonyChallengeItem, HegemonyChallengePanel } from './HegemonyChallengePanel';
import { HegemonyLogPanel } from './HegemonyLogPanel';
import { hegemony } from './HegemonyManager';
import { HegemonyPanel } from './HegemonyPanel';
import { C_HEGEMONY_BATTLE, M_HEGEMONY_REPLAY, M_HEGEMONY_REPORT } from './messages';
import { HegemonyBattleListPanel } from './teamPanels';
import { DEFENCE_TEAMS } from './teams';

/**
 * Buttons are found by the label that the player sees, so a changed wording breaks the taps here.
 */
const FILL = '一键上阵';
const NEXT = '下一队';

/**
 * The hero ids of each defence team as the client holds them. Falsy ids, such as the 0 of an empty
 * place, are dropped, so three empty teams flatten to `[]`.
 */
const defence = () => DEFENCE_TEAMS.map((id) => HeroManager.getInstance().getBattleHeroIds(id).filter(Boolean));

/**
 * The commands run before the main window is opened, so that it opens on a world that they have
 * already changed.
 */
async function enter(...commands: string[]) {
  const game = await enterWorld({ start: 'late', gm: true });
  for (const command of commands) game.server.gm(command);
  GameDispatcher.send(EventName.OPEN_HEGEMONY_PANEL);
  await game.run(800);
  const tap = (...places: Parameters<typeof game.tap>[0][]) => tapAll(game, ...places);
  // Looked up again at each call, since the window doesn't exist until a test has opened it.
  const teams = () => game.find(HegemonyBattleListPanel)!;
  // Runs a fight to its result view. The limit of 40 rounds ends the loop even if no result ever
  // appears, so the test then fails at its next use of the view instead of hanging.
  const watch = async () => {
    for (let i = 0; i < 40 && !game.find(FightHegemonyResultView); i++) {
      await game.run(3000);
      // The view is looked for again because it may have opened during the step just run, and the
      // skip button is tapped only while its label is visible.
      if (!game.find(FightHegemonyResultView) && game.texts().includes('跳过')) await game.tap('跳过');
    }
    await game.run(3000);
    return game.find(FightHegemonyResultView)!;
  };
  const pickOpponent = async () => {
    await tap(game.find(HegemonyPanel)!.gBtnBattle);
    await tap(game.find(HegemonyChallengeItem)!.gBtnFight);
  };
  return { game, tap, teams, watch, pickOpponent, main: game.find(HegemonyPanel)! };
}

// Covers three cases in turn: teams filled but not saved, teams saved and reordered, and a reorder
// that the server refuses.
test('the defence changes only by a save that the server accepts, and can be reordered', async () => {
  const { game, tap, teams, main } = await enter();
  const fill = () => tap('布阵', '第1队', FILL, NEXT, FILL, NEXT, FILL);
  await tap(main.gBtnEmbattle);
  await fill();
  teams().close();
  await game.run(600);
  // Closing the defence window without the save button must leave the client's teams empty and
  // send no command.
  expect([defence().flat(), game.server.sentOf(C_BATTLE_DEPLOY_MULTI)]).toEqual([[], []]);

  await fill();
  await tap('保存');
  const saved = defence();
  // Three teams of six places give 18 heroes. Counting them in a set also proves that no hero
  // stands in two teams.
  expect([new Set(saved.flat()).size, game.texts().includes('阵容已保存')]).toEqual([18, true]);
  await tap('调整顺序', '移动', '移到此处');
  const reordered = defence();
  expect(reordered).toEqual([saved[0], saved[2], saved[1]]);

  // The notice of the earlier save has to leave the screen first. Otherwise the last check
  // couldn't tell it from a notice for the refused one.
  await game.run(5000);
  game.server.instead(C_BATTLE_DEPLOY_MULTI, () => refuse(Refused.BUSY), { list: [new ReadTeam()] });
  await tap('调整顺序', '移动', '移到此处');
  // After the refusal the client must still hold the order that the server accepted last.
  expect([defence(), game.texts().includes('阵容已保存')]).toEqual([reordered, false]);
});

// Gives the second and the third team a god weapon and a pet each, then swaps these teams and
// checks that both extras follow.
test('a god weapon and a pet serve one team, and move with it', async () => {
  const { game, tap, main } = await enter('hegemony teams', 'add weapon 1 10', 'add pet 8');
  const reach = (part: string) => playStep(part, (time) => game.run(time));
  await tap(main.gBtnEmbattle, '布阵');
  // Both rounds tap whichever weapon and pet the search finds, so the difference expected below
  // has to come from what the windows offer to the third team.
  for (const team of ['第2队', '第3队']) {
    await tap(team);
    await reach('gGodWeaponIcon');
    await tap(game.find(GodWeaponSelectListItem)!.gImgPic);
    await reach('gBtnClose');
    await reach('gPetFightQueueBtn');
    await tap(game.find(PetEmbattleHeadItem)!);
    await reach('gBtnSave');
  }
  await tap('保存');
  // Reads the teams from the server, so the checks cover what was really saved and not just what
  // the client shows.
  const extras = () =>
    DEFENCE_TEAMS.map((id) => game.server.state(Heroes).teams.get(id)!).map(({ godWeaponId, pets }) => ({
      godWeaponId,
      pets: pets.map(({ sId }) => sId),
    }));
  // Taken before the reorder. `extras` builds new objects, so these values don't change when the
  // teams are moved.
  const [first, second, third] = extras();
  expect([second.godWeaponId > 0, second.pets.length]).toEqual([true, 1]);
  expect(third.godWeaponId).not.toBe(second.godWeaponId);
  expect(third.pets).not.toContain(second.pets[0]);
  await tap('调整顺序', '移动', '移到此处');
  expect(extras()).toEqual([first, third, second]);
});

// Follows one challenge from a lack of coins to the fight, its rewards and the letter with the
// rank award.
test('three filled teams fight for coins, win a rank and a draw', async () => {
  const { game, tap, teams, watch, pickOpponent } = await enter('hegemony score 1100', 'set hegemony 0');
  // With 1 coin the challenge leads to the window that sells coins. With the 2 coins given later
  // it goes through and leaves 0.
  changePlayer(game.server, { arenaCoin: 1 });
  await game.run(300);
  const state = hegemony().hegemonyVo!;
  // Doubles the opponents in the state that the manager holds, so that the list is long enough to
  // scroll.
  Object.assign(state, { playerList: [...state.playerList, ...state.playerList] });
  await pickOpponent();
  game.find(ArenaCoinBuyView)!.close();
  const list = game.find(HegemonyChallengePanel)!.gGroup.children[0] as LumScroller;
  list.scrollToIndex(3);
  await game.run(100);
  // A change of the player's teams must not throw the list back to its start, so its scroll
  // position is checked after this event.
  HeroManager.getInstance().dispatchEventWith(EventName.HERO_BATTLE_FIGHT_UPDATE);
  await game.run(100);
  expect(list.scrollV).toBeGreaterThan(0);
  changePlayer(game.server, { arenaCoin: 2 });
  await game.run(600);
  // Fills the first and the third team but passes over the second, which the refusal must then
  // name.
  await tap(game.find(HegemonyChallengeItem)!.gBtnFight, FILL, '第3队', FILL);
  await tap(teams().gBtnBattle);
  expect(game.texts()).toContain('第2队没有上阵武将，无法挑战');

  // Rank and coins are noted before the fight, since the checks after it compare with them.
  const { myRank } = hegemony().hegemonyVo!;
  const coins = RoleManager.selfPlayerVo.hegemonyCoin;
  await tap('第2队', FILL, NEXT, teams().gBtnBattle);
  const result = await watch();
  expect(game.texts()).toEqual(expect.arrayContaining(['3 : 0', `当前排名：${hegemony().hegemonyVo!.myRank}`]));
  // A smaller number is a better rank.
  expect(hegemony().hegemonyVo!.myRank).toBeLessThan(myRank);
  expect(RoleManager.selfPlayerVo).toMatchObject({ arenaCoin: 0, hegemonyCoin: coins + 60 });
  await tap(result.gBtnSure);
  expect([!!game.find(HegemonyPanel), !!game.find(FightDrawLotteryPanel)]).toEqual([true, true]);

  game.server.gm('skip days 4');
  const letters = [...game.server.state(Mailbox).letters.values()];
  // Several days are skipped, but the rank award must arrive only once.
  expect(letters.filter(({ mailTitle }) => mailTitle === '群雄争霸排名奖励')).toHaveLength(1);
});

// Starts with an attack on the player, whose defence is empty, and goes through its red dot, its
// replay and the revenge for it.
test('an attack on an empty defence is news, its replay shows the attacker, and it is avenged', async () => {
  const { game, tap, teams, watch, main } = await enter('hegemony attack');
  const hasDot = () => main.gBtnRecord.children.some((child) => child instanceof ThingTipIcon);
  expect(hasDot()).toBe(true);
  await tap(main.gBtnRecord);
  expect(hasDot()).toBe(false);
  await tap('回放');
  const replay = await watch();
  const heard = intercept(EventName.OPEN_FIGHT_STATISTICS_PANEL);
  // `Reflect.get` reads the button by name, because the type of a child doesn't declare it.
  await tap(Reflect.get(replay.gGroupResult.children[0], 'gBtnStatistics'));
  const { lv: level } = hegemony().battleLogs[0].attackPlayer;
  expect(heard).toMatchObject([[expect.anything(), { attHeadVo: { level } }]]);
  await tap(replay.gBtnSure);
  // A replay earns nothing, so no draw may follow its result.
  expect(game.find(FightDrawLotteryPanel)).toBeFalsy();

  game.server.gm('hegemony teams');
  await tap('免费挑战', '第3队');
  await tap(teams().gBtnBattle);
  // The challenge must carry the id of the log entry that it avenges.
  expect(game.server.sentOf(C_HEGEMONY_BATTLE).map(({ logId }) => logId)).toEqual([1]);
  // Both entries, the attack and the revenge for it, must be closed to a further revenge.
  expect(hegemony().battleLogs.map(({ canAttack }) => canAttack)).toEqual([0, 0]);
});

test('a replay that answers a challenge is live and keeps its awards', async () => {
  const { game, tap, teams, watch, pickOpponent } = await enter('hegemony teams', 'hegemony attack');
  const { fight, attackPlayer, defencePlayer } = game.server.state(Hegemony).logs[0];
  // The server answers the challenge with a report and then a replay. The sides of the logged
  // attack are swapped, because the player defended there and attacks here. The count of 7 makes
  // the awards recognisable in the check below.
  game.server.instead(C_HEGEMONY_BATTLE, () => {
    const sides = { attackPlayer: defencePlayer, defencePlayer: attackPlayer };
    game.server.send(M_HEGEMONY_REPORT, { itemList: [{ tid: 110001, count: 7 }] });
    game.server.send(M_HEGEMONY_REPLAY, {
      status: 1,
      result: FightResult.WON,
      fightList: fight.rounds.map(replayFight),
      ...sides,
    });
  });
  await pickOpponent();
  await tap('第3队', teams().gBtnBattle);
  const result = await watch();
  expect(hegemony().fightHegemonyResultVo?.itemList).toMatchObject([{ count: 7 }]);
  await tap(result.gBtnSure);
  // The draw shows that the fight counted as live, since a replay from the log ends without one.
  expect(game.find(FightDrawLotteryPanel)).toBeTruthy();
});

// Skips to a time outside the period, then opens the card of a listed player.
test('a card hides the third team, and outside the period nobody is challenged', async () => {
  const { game, tap, main } = await enter('skip days 4');
  await tap(main.gBtnBattle);
  expect([game.texts().includes('活动尚未开启'), !!game.find(HegemonyChallengeItem)]).toEqual([true, false]);
  expect(main.gTxtCountdown.text).toContain('距开启');

  GameDispatcher.send(EventName.OPEN_HEGEMONY_PLAYER_INFO_PANEL, hegemony().hegemonyVo!.playerList[0].playerId);
  await game.run(600);
  const heroes = hegemony().hegemonyVo!.playerList[0].embattleList.map(({ heroList }) => heroList[0].id);
  const isNamed = (id: number) => game.texts().includes(HeroManager.getInstance().getHeroConfigData(id)!.name);
  // The first hero of each team stands for the whole team: the first two are named on the card,
  // the third is not.
  expect(heroes.map(isNamed)).toEqual([true, true, false]);
});

test('a revenge that the player has left before the answer opens no window, and a challenge saves the teams once', async () => {
  const { game, tap, teams, pickOpponent, main } = await enter('hegemony teams', 'hegemony attack');
  await tap(main.gBtnRecord);
  // The answer takes 750, but the log is closed after 300. The longer run that follows lets the
  // answer arrive with the log gone.
  game.delay = 750;
  await game.tap('免费挑战');
  await game.run(300);
  game.find(HegemonyLogPanel)!.close();
  await game.run(2000);
  expect(teams()).toBeNull();

  game.delay = 0;
  await pickOpponent();
  await tap('第3队', teams().gBtnBattle);
  // The main button saves the teams before the challenge, and the attack window also saves when it
  // closes. Only one of the two may send them.
  expect(game.server.sentOf(C_BATTLE_DEPLOY_MULTI, { list: [new ReadTeam()] })).toHaveLength(1);
});

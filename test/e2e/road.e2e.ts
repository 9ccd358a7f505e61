/*
 * Plays the ways into the game and the first steps in the city, from new and returning players to
 * changed accounts and failing files. The tests steer the sandbox's world before or during play,
 * act through the player on the screen, and then compare what the game server received or stored.
 * Sandbox, player, page and complaints are fresh for each test.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { ReportStep } from '#boot/report/ReportStep';
import { C_ENTER_WORLD } from '#boot/start/messages';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { C_COUNTRY_HELP_ASK } from '#country/nation/messages';
import { City } from '#sandbox/game/city/City';
import type { Sandbox } from '#sandbox/openSandbox';
import type { Player } from './Player';
import { playBuilt } from './playBuilt';

const PATIENCE = { timeout: 120_000 };

const built = playBuilt();
let sandbox: Sandbox;
let player: Player;
let page: Page;
let found: string[];

// `playBuilt` registered its own hook above, and such hooks run in the order of registration, so
// the table is already laid here.
beforeEach(() => {
  ({ sandbox, player, page, found } = built());
});

/**
 * Returns as soon as the page's answer arrives, before the client has loaded. The steps that
 * follow have to wait for what they need.
 */
const open = (query = '') => page.goto(`${sandbox.address}/${query}`, { waitUntil: 'commit' });
/** How often the player has entered the world, as the game server knows it. */
const entries = () => sandbox.game.sentOf(C_ENTER_WORLD).length;
/**
 * Returns a function, since `expect.poll` has to look at the growing list of reports again and
 * again.
 */
const reported = (step: number) => () => sandbox.world.reports.some(({ data }) => data.includes(`&step=${step}&`));

test('a new player in the app agrees, needs another name than the first, and enters the world', async () => {
  const { world } = sandbox;
  // The world refuses names until this is set back to 0 below, so the first attempt ends with the
  // message that the name is taken.
  world.roleRefusal = 3;
  await open('?shell=app&account=caocao');
  await player.tap('同意');
  await player.tap('gBtnCreate');
  await player.read('已被使用');
  // Waits for the tables. A player who names himself before they are loaded gets the mini game first.
  await expect.poll(reported(ReportStep.LOAD_MUST_COMPLETE), PATIENCE).toBe(true);
  world.roleRefusal = 0;
  await player.tap('gBtnRoll');
  await player.tapUntil('gBtnCreate', entries);
  // The account has to be the one from the address, and the rolled name needs at least one
  // character.
  expect([world.account, world.player?.name]).toEqual(['caocao', expect.stringMatching(/./)]);
  expect(found).toEqual([]);
});

test('a returning player of a mini game finds his server closed, later enters with one tap, and stays', async () => {
  const { world, game } = sandbox;
  world.account = 'liubei';
  world.createRole('刘备', 1);
  // The server is closed before the page opens and opened again while the message is still on the
  // screen, so the reload finds it open.
  world.serverOpen = false;
  await open('?shell=wechat&account=liubei');
  await player.tap('同意');
  await player.tap('gBtnClose');
  await player.tap('gBtnStart');
  await player.read('维护');
  world.serverOpen = true;
  await player.tap('确定');
  // After the reload neither consent nor bulletin is tapped away: one tap on the start button has
  // to be enough.
  await page.reload({ waitUntil: 'commit' });
  await player.tap('gBtnStart');
  await expect.poll(entries, PATIENCE).toBe(1);
  // Nothing is tapped after the connection drops, so the second entry has to come from the client
  // itself.
  game.drop();
  await expect.poll(entries, PATIENCE).toBe(2);
  expect(world.account).toBe('liubei');
  expect(found).toEqual([]);
});

test('a player is told what keeps him out, and gets in as soon as that is over', async () => {
  const { world } = sandbox;
  world.createRole('刘备', 1);
  // Each pattern aborts one request, so every obstacle is gone at the next attempt.
  for (const file of ['**/*.sg*', '**/assets/main-*', '**/service/servers*', '**/assets/features-*']) {
    await page.route(file, (route) => route.abort(), { times: 1 });
  }
  await open();
  await page.click('text=网络开小差了，请检查网络');
  await page.click('text=errorId:4');
  await player.tap('同意');
  await player.tap('gBtnClose');
  // Set just before the tap, so that the login got this far without trouble, and taken back before
  // the player confirms and tries again.
  world.gone = true;
  await player.tap('gBtnStart');
  await player.read('加载失败');
  world.gone = false;
  await player.tap('确定');
  await player.tap('gBtnStart');
  await expect.poll(entries, PATIENCE).toBe(1);
});

test("another account has nothing of the first one's windows, console and consent", async () => {
  const { world } = sandbox;
  world.account = 'caocao';
  world.createRole('曹操', 1);
  // Run once for each account. Its last tap needs the offer to stop asking for today, which the
  // second account sees only if the first one's choice doesn't count for it.
  const finishForGold = async () => {
    for (const place of ['gBtnStart', '5', 'gBtnLevelUp', 'gBtnComplete', '今日不再提示']) await player.tap(place);
  };
  await open('?shell=app&account=liubei&start=middle&gm');
  await player.tap('同意');
  await player.tap('gBtnClose');
  await finishForGold();
  await player.tap('确定');
  await player.read('7级官府');
  await player.tap('GM');
  await player.read('Fps');

  // Calls the page's login function as the app would, without a reload, so whatever the first
  // account left in memory is still there. The consent has to be given again after it.
  await page.evaluate(`nativeSdkLoginSuccess('{"uid":"caocao","key":"key of caocao"}')`);
  await player.tap('同意');
  // An open window would cover what is tapped next.
  await finishForGold();
  await player.read('曹操');
  expect(found).toEqual([]);
});

test('a player looks around his city, upgrades the main building, hurries it, and rises a level', async () => {
  const { world } = sandbox;
  // The experience is set before the page opens, so that the upgrade and its reward lift the
  // player to level 11 below.
  world.createRole('刘备', 1).mainCityExp.value = 900;
  await open();
  await player.tap('同意');
  await player.tap('gBtnClose');
  await player.tap('gBtnStart');
  // This is the plate of the main building, which is the only building with level 5.
  const first = await player.placeOf('5');
  // Two fingers start 20 pixels apart and end 100 apart, around x = 160, the middle of the page.
  // This zooms in, which moves the plate up.
  await player.screen.stroke([150, 300, 110, 300], [170, 300, 210, 300]);
  const closer = await player.placeOf('5');
  expect(closer.y).toBeLessThan(first.y - 5);
  // One finger drags 80 pixels down. The plate has to follow by more than 50, which leaves room
  // for a drag that isn't followed exactly.
  await player.screen.stroke([160, 250, 160, 330]);
  const plate = await player.placeOf('5');
  expect(plate.y).toBeGreaterThan(closer.y + 50);

  await player.tap('5');
  await player.tap('gBtnLevelUp');
  await player.read('6级官府');
  await player.tap('gBtnStudy');
  await player.read('19万');
  // The builder's button asks the nation for help first, and leads to the building after that.
  await player.tap('求助');
  await expect.poll(() => sandbox.game.sentOf(C_COUNTRY_HELP_ASK), PATIENCE).toHaveLength(1);
  await player.miss('求助');
  await player.tap('官府');
  await player.tap('完成');
  await player.tap('确定');
  await player.tap('领取奖励');
  // Waits for the server's state, since the gold read in the next line is taken from the world at
  // once and has to include the reward.
  await expect.poll(() => sandbox.game.state(City).awardedLevel, PATIENCE).toBe(11);
  await player.read(`${world.player?.goldCoin.value}`);
  expect(sandbox.game.state(City).buildings.get(MainCityMapId.MAINCITY)?.level).toBe(6);
  expect(found).toEqual([]);
});

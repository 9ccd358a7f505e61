/*
 * Plays the country features in a started client with its sandbox server in the same process, and
 * compares what the windows show with what the client's managers and the server's state hold. A
 * test sets the scene with server commands, taps texts or display objects, lets the game run and
 * then reads the result. Client and server meet through messages, so time has to pass between an
 * action and its check. Where a refusal matters, `server.instead` replaces the server's handler of
 * one message, and the test checks that the client does not report a success.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MoneyId } from '#core/money/MoneyId';
import { Int64 } from '#core/wire/Int64';
import { RoleManager } from '#player/role/RoleManager';
import { addItems, charge, owned } from '#sandbox/game/bag/items';
import { City } from '#sandbox/game/city/City';
import { nationOf, writeLog } from '#sandbox/game/country/Nation';
import { Jobs } from '#sandbox/game/queue/jobs';
import { Refused, refuse } from '#sandbox/game/refusal';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import type { LumScroller } from '#ui/list/LumScroller';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { OfficalCallBackView } from '../call/OfficalCallBackView';
import { ChangeCountryPanel } from '../change/ChangeCountryPanel';
import { fillOf, HonourPanel } from '../honour/HonourPanel';
import { CountryLogItem } from '../log/CountryLogItem';
import { CountryManager } from '../nation/CountryManager';
import * as wire from '../nation/messages';
import { OfficalOrderPanel } from '../office/OfficalOrderPanel';
import type { VoteItem } from '../office/VoteItem';
import { VotePanel } from '../office/VotePanel';
import { CountryPanel } from './CountryPanel';

const { send } = GameDispatcher;
/**
 * The item id of what a change of nation uses up. The last test takes all of them from the player
 * and later gives one back.
 */
const TICKET = 7604001;
const country = () => CountryManager.getInstance();

/**
 * Enters an advanced game and applies the commands once the world has run for a while. The second
 * run lets their effects reach the client before a test opens a window.
 */
async function enter(...commands: string[]) {
  const game = await enterWorld({ start: 'late', gm: true });
  await game.run(300);
  for (const command of commands) game.server.gm(command);
  await game.run(300);
  const tap = (...places: Touchable[]) => game.tapAll(places, 400);
  // Closes all windows before it opens the country window, so that a text or button found
  // afterwards cannot belong to a window left over from an earlier step. Called again within a
  // test, it also leads back to the main country window.
  const open = async () => {
    PopPanelManager.closeAll();
    send(EventName.OPEN_COUNTRY_VIEW);
    await game.run(400);
    return game.find(CountryPanel)!;
  };
  return { game, server: game.server, tap, open, screen: () => game.texts().join('|') };
}

test('building is free twice and then costs gold; it raises nation, nobility and honour', async () => {
  const { game, server, tap, open, screen } = await enter();
  const gold = server.player.goldCoin.value;
  await tap((await open()).gBtnUpLevel, '建设', '建设');
  // The two builds above were free, so the gold is untouched.
  expect(server.player.goldCoin.value).toBe(gold);
  // The third build has a price and first asks for agreement. The gold may only change with the
  // tap on '确定' below, which takes 15.
  await tap('建设');
  expect(server.player.goldCoin.value).toBe(gold);
  await tap('确定');
  expect([server.player.goldCoin.value, screen()]).toEqual([gold - 15, expect.stringContaining('24050/')]);
  await tap((await open()).gBtnUpNobility, '晋爵');
  expect(game.texts()).toEqual(expect.arrayContaining(['乡绅', '50/400', '→ +4%']));

  await tap((await open()).gBtn_Honour);
  await tap(game.find(HonourPanel)!.gBoxPlace.children[0], '领取');
  // Since the paid build the gold has risen by 20: gold - 15 + 20 = gold + 5.
  expect(server.player.goldCoin.value).toBe(gold + 5);
  expect(country().honour.gHonourReachGloryStates.hasRedTips).toBe(false);
  // The bar starts at the first step and gives each gap between steps an equal quarter. A count of
  // 6 is halfway from 2 to 10, so it fills 0.5 × 0.25 = 0.125. Counts below the first step give 0,
  // and those beyond the last are capped at 1.
  expect([1, 2, 6, 100, 999].map((count) => fillOf(count, [2, 10, 30, 60, 100]))).toEqual([0, 0, 0.125, 1, 1]);
});

test('help shortens an upgrade, is asked for once, and ends with it', async () => {
  const game = await enterWorld();
  const { server } = game;
  send(EventName.SEND_MAINCITY_BUILD_UPLV, { id: MainCityMapId.MAINCITY, type: 0 });
  await game.run(300);
  const job = server.state(Jobs).byId.get(server.state(City).buildings.get(MainCityMapId.MAINCITY)!.queueId)!;
  // The number is copied before anyone helps, because `job` is the server's live object and its
  // own `endTime` moves forward with each help. The difference is what the client must show as
  // `reduceTime`.
  const { endTime } = job;
  send(EventName.SEND_COUNTRY_HELP, { helpType: 1, helpId: MainCityMapId.MAINCITY });
  await game.run(300);
  // Gives the other members time to answer the request.
  server.skip(40);
  await game.run(300);
  const request = country().getCountryHelpByIdAndType(MainCityMapId.MAINCITY)!;
  expect([request.helpTimes, request.reduceTime]).toEqual([6, endTime - job.endTime]);
  expect(request.reduceTime).toBeGreaterThan(0);
  // The same request again, while the first is still open, must only bring up the message.
  send(EventName.SEND_COUNTRY_HELP, { helpType: 1, helpId: MainCityMapId.MAINCITY });
  await game.until(() => game.texts().includes('你已经为此求助过了'));
  // Goes past the end of the upgrade, with which the request has to leave the list.
  server.skip(3600);
  await game.run(300);
  expect(country().getCountryHelpList()).toEqual([]);
});

test('helping all completes a task, which pays by the level at which it was given', async () => {
  const { server, tap, open, screen } = await enter();
  await tap((await open()).gBtn_Help, '全部帮助');
  expect([country().getHelpNum(), screen()]).toEqual([0, expect.stringContaining('暂时没有人需要帮助')]);
  // Changes the level after the tasks were handed out, so that the award shows which of the two
  // levels counts.
  server.gm('set level 5');
  const honour = owned(server, MoneyId.COUNTRY_HONOR);
  await tap((await open()).gBtn_Task, '领取');
  expect(owned(server, MoneyId.COUNTRY_HONOR)).toBe(honour + 120);
  await tap('前往');
  // The claimed task is in state 3, and the four others are still in state 1.
  expect(country().taskList.map(({ state }) => state)).toEqual([1, 3, 1, 1, 1]);
});

test('a claim announces the awards of the level in the task', async () => {
  const { game, server } = await enter();
  // Sends a made-up list straight to the client. The task carries level 3, whatever level the
  // player has, and the announced 40 must come from that level.
  server.send(wire.M_COUNTRY_TASK_LIST, { list: [{ taskId: 2, state: 2, mainCityLv: 3 }] });
  server.send(wire.M_COUNTRY_TASK_AWARD, { taskId: 2 });
  await game.until(() => game.texts().includes('获得国家荣誉×40'));
});

test('a gift is opened and deleted, and only an agreed deletion is reported', async () => {
  const { game, server, tap, open, screen } = await enter();
  await tap((await open()).gBtn_Gift, '打开');
  await tap((await open()).gBtn_Gift);
  expect(screen()).toContain('今日已打开：1/9');
  await tap('删除');
  expect([country().giftVo.giftAllList.length, screen()]).toEqual([2, expect.stringContaining('礼物已删除')]);
  await tap('打开');
  // Waits until the message about the first deletion has left the screen. Otherwise the last check
  // would find the old text and could not tell whether the refused deletion was reported.
  await game.run(4000);
  server.instead(wire.C_COUNTRY_GIFT_DELETE, () => refuse(Refused.BUSY), { idList: [new Int64()] });
  await tap((await open()).gBtn_Gift, '删除');
  expect([country().giftVo.giftAllList.length, screen().includes('礼物已删除')]).toEqual([2, false]);
});

test('a vote counts once, and decides the election', async () => {
  const { game, server, tap, open, screen } = await enter();
  const { userId } = RoleManager.selfPlayerVo;
  await tap((await open()).gBtn_Official, '推举');
  const list = game.find(VotePanel)!.gListPlace.children[0] as LumScroller;
  // Looks the row up by player id at each use, so the checks do not depend on which cell shows the
  // player after the vote has changed the ranks.
  const own = () => (list.shownCells as VoteItem[]).find(({ data }) => data.playerId === userId)!;
  await tap(own().gBtnVote);
  expect([own().data.rankId, own().gBtnVote.enabled, server.player.campVoteCoin]).toEqual([1, false, 2]);
  // The button is disabled by now, so the second vote is sent as an event to reach the refusal
  // behind it.
  send(EventName.SEND_VOTE_REQ, userId);
  await game.until(() => screen().includes('你已经投过这位候选人了'));
  // The election is decided at the change of day. The player leads with his single vote and
  // becomes king, and the voting closes.
  server.gm('skip days 1');
  await game.run(1000);
  expect([country().getIsKing(), country().getHasInVote()]).toEqual([true, false]);
  expect(screen()).toContain('1天后开始下一轮推举');
});

test('the king writes the notice, appoints, dismisses and abdicates; the log tells it', async () => {
  const { game, server, tap, open, screen } = await enter('set office 1');
  await open();
  await tap('修改');
  await game.type('有 空格');
  await tap('确定');
  // A notice with a space in it is stopped in the client, so no message may have gone out.
  expect(server.sentOf(wire.C_COUNTRY_NOTICE)).toEqual([]);
  // The escaped sign must appear exactly as typed, and not be turned into '<' by the label that
  // shows the notice.
  await game.type('&lt;出征');
  await tap('确定');
  expect(game.texts()).toEqual(expect.arrayContaining(['&lt;出征', '公告已更新', '修改']));

  await tap((await open()).gBtn_Official, '点击任命');
  // The order matters: the two refused names leave the window open for the next attempt, and only
  // the successful appointment closes it.
  for (const [name, word] of [
    ['无此人', '没有找到这位玩家'],
    ['江东小霸王', '对方不是本国国民'],
    ['锦帆游侠', '任命成功'],
  ]) {
    await game.type(name);
    await tap(game.find(OfficalOrderPanel)!.gBtnOk);
    expect(screen()).toContain(word);
  }
  expect(game.find(OfficalOrderPanel)).toBeNull();
  await tap('青梅如豆', '确定', '禅让');
  await game.type('铜雀春深');
  await tap('禅让', '确定');
  const holders = country()
    .getOffInfoList()
    .map(({ playerName }) => playerName);
  // The new king stands first and the appointed player last. The dismissed player's name is gone,
  // and a vacant office gives an empty name.
  expect(holders).toEqual(['铜雀春深', '', '西凉铁骑', '', '', '', '锦帆游侠']);
  await tap((await open()).gBtn_Log);
  expect(game.texts()).toContain(`${server.player.name}将王位禅让给了铜雀春深`);
});

test('a notice that is refused is not reported as saved', async () => {
  const { game, server, tap, open, screen } = await enter('set office 2');
  server.instead(wire.C_COUNTRY_NOTICE, () => refuse(Refused.NO_RIGHT));
  await open();
  await tap('修改');
  await game.type('出征');
  await tap('确定');
  // The client must still hold the notice that the server has, not the text that was typed.
  expect([screen().includes('公告已更新'), country().getContent()]).toEqual([false, nationOf(server).notice]);
});

test('names in the log are inert, and its places lead to the map', async () => {
  const { game, server, tap, open } = await enter();
  // A name made of markup, of a pattern with `$` signs and of a placeholder. Each of them would
  // change the line if the name were interpreted rather than shown as it is.
  const name = '<u>{12$x$1$1}{1}';
  writeLog(server, '{0}到了{1}', name, { x: 7, y: 9 });
  await tap((await open()).gBtn_Log);
  expect(game.texts()).toContain(`${name}到了(7,9)`);
  // Collects the events in place of the map features, so the test sees where a tap would lead
  // without going there.
  const jumps = intercept(EventName.ENTER_WARFARE_MAP, EventName.MAP_MOVE_TO_POINT);
  await tap(game.find(CountryLogItem)!.gContentPlace.children[0].children.at(-1)!);
  expect(jumps.map(([, jump]) => jump)).toMatchObject([{ pos: { x: 7, y: 9 } }]);
});

test('calls are free at first, and reported once they are counted', async () => {
  const { game, server, tap, screen } = await enter('set office 2');
  const gold = server.player.goldCoin.value;
  // Waits first, so that the message of the previous call is gone. It returns whether this call
  // was reported and how much gold all calls so far have cost.
  const call = async () => {
    await game.run(4000);
    send(EventName.OPEN_COUNTRY_CALL_PANEL);
    await game.run(400);
    await tap('发起召唤');
    return [screen().includes('召唤已发出'), gold - server.player.goldCoin.value];
  };
  // The first call costs nothing, and after the second one the total is 200. The refused call
  // below must leave it at 200.
  expect([await call(), (await call())[1]]).toEqual([[true, 0], 200]);
  server.instead(wire.C_COUNTRY_OFFICE_CALL, () => refuse(Refused.BUSY));
  expect(await call()).toEqual([false, 200]);
});

test("an answered call moves the city to the caller, and never by another call's record", async () => {
  const { game, server, tap, screen } = await enter('ally call', 'ally call');
  const look = async (campCallId: string) => {
    PopPanelManager.creatPanel('country.OfficalCallBackView')?.open({ campCallId });
    await game.run(400);
  };
  await look('1');
  await tap('确定');
  const { posX, posY } = country().getOfficeCallBackInfo()!;
  const { x, y } = RoleManager.selfPlayerVo.mapCenterPt;
  // The city settles near the caller, as his own tile is taken, so the check allows a distance of
  // less than 3 tiles.
  expect(Math.hypot(x - posX.value, y - posY.value)).toBeLessThan(3);
  await look('1');
  await tap('确定');
  expect(screen()).toContain('你已响应过这次召唤');

  // The server now stays silent, so the client has no record for call 2, only the one of call 1.
  // Confirming must neither move the city with that older record nor show its remaining places.
  server.instead(wire.C_COUNTRY_OFFICE_CALL_BACK, () => {});
  const moves = intercept(EventName.MAP_MOVE_CITY);
  await look('2');
  await tap(game.find(OfficalCallBackView)!.gBtnOk);
  expect([moves, screen().includes('剩余名额')]).toEqual([[], false]);
});

test('a change of nation waits for its days and for the king to step down; then all is the new one', async () => {
  const { game, server, tap, open, screen } = await enter();
  await tap((await open()).gBtnChangeCountry);
  expect(screen()).toContain('现在不是转国的开放时间');
  server.gm('skip days 2');
  server.gm('set office 1');
  await tap((await open()).gBtnChangeCountry);
  const panel = game.find(ChangeCountryPanel)!;
  await tap(panel.gBtnOk);
  expect(screen()).toContain('你已经是该国的国民了');
  // With no ticket left, the message is still the one about the king, so the office is checked
  // before the ticket.
  charge(server, [{ tid: TICKET, count: owned(server, TICKET) }]);
  await tap(panel.gImgIcon2, panel.gBtnOk);
  expect(screen()).toContain('国王不能转国');
  server.gm('set office 3');
  addItems(server, [{ tid: TICKET, count: 1 }]);
  // Lets the client learn of the new office and the ticket. The panel is the one opened before,
  // and it has to work with the changed state.
  await game.run(300);
  await tap(panel.gBtnOk, '确定');
  expect(game.texts()).toEqual(expect.arrayContaining(['你已加入', '吴国']));
  // Office 1 now shows the king of the new nation, the player's own office is gone, and no
  // requests for help are carried over.
  expect([country().getCurOfficeConfigVo(1)?.playerName, country().getMyOffId(), country().getHelpNum()]).toEqual([
    '江东小霸王',
    0,
    0,
  ]);
  const log = country().getCountryLogDataArray();
  // No line about a member of the former nation may remain in the log.
  expect(log.some((line) => line.getContent().includes('卧龙岗主'))).toBe(false);
  await tap('你已加入');
  expect(game.texts()).not.toContain('你已加入');
});

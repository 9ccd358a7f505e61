/*
 * Plays the window for empty plots against the sandbox server: a successful building, a second one
 * during a delayed first, and the refusals. The helpers open the window and read which building
 * requests reached the server.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { City } from '#sandbox/game/city/City';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MainCityManager } from '../city/MainCityManager';
import { C_BUILDING_ADD } from '../city/messages';
import type { ResBuildSelectViewItem } from './ResBuildSelectViewItem';

const PLOT = 104;
const NEXT_PLOT = 105;

const sent = (game: TestGame) => game.server.sentOf(C_BUILDING_ADD).map((c) => [c.kind.value, c.posId.value]);

/**
 * Closes what is open first, so that each call starts from a new opening, and lets some game time
 * pass before the entries are used.
 */
async function open(game: TestGame, kind?: number, plot = PLOT) {
  PopPanelManager.closeAll();
  const view = PopPanelManager.creatPanel('mainCity.ResBuildSelectView')!;
  view.open(plot, kind);
  await game.run(300);
  return { view, entries: view.gGroupKinds.children as ResBuildSelectViewItem[] };
}

test('the player chooses a quarry, sees its price, and has it on the plot', async () => {
  const game = await enterWorld();
  const { view, entries } = await open(game);
  await game.tap(entries[2]);
  expect(game.texts()).toEqual(expect.arrayContaining(['20万/150', '20万/120']));
  await game.tap(view.gBtnBuild);
  await game.until(() => MainCityManager.getInstance().getResBuildLvVoDic()[PLOT], 'the quarry');
  expect([sent(game), view.isPop]).toEqual([[[Id.PRODUCE_STONE, PLOT]], false]);
  await open(game);
  // These are the entries from the first opening. They show the new counts because the window and
  // its entries are used again.
  expect(entries.map((entry) => entry.gTxtCount.text)).toEqual(['2/6', '1/6', '2/6', '1/6']);
});

test('while the first building is on its way, the window of the next plot stays open, and then builds there', async () => {
  const game = await enterWorld();
  game.delay = 1500;
  await game.tap((await open(game)).view.gBtnBuild);
  const { view } = await open(game, undefined, NEXT_PLOT);
  // The first request is still under way, so this tap sends nothing and the window stays open.
  await game.tap(view.gBtnBuild);
  expect(view.isPop).toBe(true);
  // Waits longer than the delay of 1500, after which the same button works.
  await game.run(1800);
  await game.tap(view.gBtnBuild);
  await game.until(() => MainCityManager.getInstance().getResBuildLvVoDic()[NEXT_PLOT], 'the second building');
  expect(view.isPop).toBe(false);
});

test('a kind that is used up, closed or too dear says why and is not built', async () => {
  const game = await enterWorld();
  // Four more buildings bring the first kind from 2 to its maximum of 6. They are placed on the
  // server directly, so the client has to ask for the levels again.
  for (const id of [1003, 1004, 1005, 1006]) game.server.state(City).build(id, 1);
  GameDispatcher.send(EventName.SEND_ALL_BUILD_LV_REQ);
  SystemOpenManager.getInstance().getSystempOpenConfigVo(Id.PRODUCE_COPPER)!.level = 99;
  // One wood short of 150, which is too little for the kind that is tried last.
  changePlayer(game.server, { wood: 149 });
  await game.run(100);

  const { view, entries } = await open(game, Id.PRODUCE_FOOD);
  expect(entries.map(({ gGroupTips, gTxtTips }) => gGroupTips.visible && gTxtTips.text)).toEqual([
    '数量已达上限',
    false,
    false,
    '主城达到3级后开启',
  ]);
  await game.tap(view.gBtnBuild);
  // The text is expected twice: once as the entry's own tip and once as the message after the tap.
  await game.until(() => game.texts().filter((text) => text === '数量已达上限').length === 2, 'the refusal');

  await open(game);
  // This kind is closed, so the tap doesn't select it. The description still belongs to the second
  // entry, which was selected on opening as the first without an obstacle.
  await game.tap(entries[3]);
  expect(view.gTxtDesc.text).toContain('林场');
  await game.tap(view.gBtnBuild);
  await game.until(() => game.texts().includes('木材不足'), 'the shortage');
  // None of the refused attempts may have reached the server.
  expect(sent(game)).toEqual([]);
});

/*
 * Checks that a player who acts faster than the server answers neither loses an order nor sends
 * one twice. The quick pairs of taps are described as data in HASTE and run by a shared helper,
 * while the departure of three armies is played out step by step. Both tests also require that the
 * server refuses nothing.
 */
import { expect, test } from 'vitest';
import { TroopsType } from '#city/camp/messages';
import { HOME } from '#content/features/warmap/land';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { C_BAG_USE } from '#items/bag/messages';
import { addItems } from '#sandbox/game/bag/items';
import { expectOneOrder, noteRefusals, type Overtaking } from '#test/game/expectOneOrder';
import { playLate } from '#test/game/playLate';
import { MapBattleTeamItemType } from './army/armyRules';
import { C_MAP_BATTLE } from './army/messages';
import { WarfareManager } from './army/WarfareManager';
import { MapBattleTeamItemView } from './defence/choice/MapBattleTeamItemView';
import { BattleLogShareView } from './report/BattleLogShareView';
import { C_BATTLE_LOG_SHARE } from './report/messages';
import type { MapTruceTokenItem } from './truce/MapTruceTokenItem';
import { MapTruceTokenPanel } from './truce/MapTruceTokenPanel';

const { send } = GameDispatcher;
/** A farm beside the player's city. */
const FARM = { posX: HOME.x - 1, posY: HOME.y - 2 };
const TRUCES = [110204, 110205];

const HASTE: readonly Overtaking[] = [
  {
    what: 'a truce, then a longer one',
    orders: [C_BAG_USE],
    open: () => send(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL),
    tap: async (game) => {
      for (const at of [0, 1]) {
        // The rows are looked up anew in each pass, because the panel is opened again after each
        // tap. The second pass taps the second row.
        const rows = game.find(MapTruceTokenPanel)!.gRows.children as MapTruceTokenItem[];
        await game.tap(rows[at].gBtnAction);
        send(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL);
        await game.run(200);
      }
    },
  },
  {
    what: 'a report for the world, then for the area',
    orders: [C_BATTLE_LOG_SHARE],
    open: () => BattleLogShareView.getInstance().show('1'),
    tap: async (game) => {
      const view = BattleLogShareView.getInstance();
      for (const channel of ['gGroupWorld', 'gGroupArea'] as const) {
        // Showing the view before each tap makes the second channel reachable even if the first
        // tap has closed it.
        view.show('1');
        await game.run(100);
        await game.tap(view[channel]);
      }
    },
  },
];

test('an order that follows before the answer costs nothing, and the server has nothing to refuse', async () => {
  const { game } = await playLate('add reports');
  addItems(
    game.server,
    TRUCES.map((tid) => ({ tid, count: 1 })),
  );
  await expectOneOrder(game, HASTE);
});

test('three armies leave one after another, and none of them twice', async () => {
  const { game } = await playLate();
  const refused = noteRefusals();
  const idle = [...WarfareManager.getInstance().getSelectableHeroList(2).values()].flat();
  const heroList = idle.slice(0, 2).map(({ heroId }) => heroId);
  for (const [at, heroId] of heroList.entries()) {
    // The first hero goes to army 2 and the second to army 3, each alone in the first of six
    // places. Army 1 is used as it is.
    send(EventName.SEND_MAP_EMBATTLE, { embattleId: at + 2, heroIds: [heroId, 0, 0, 0, 0, 0] });
  }
  send(EventName.SEND_CAMP_ADDSOLDIERTOHERO, { heroList, type: TroopsType.WORLD });
  send(EventName.ENTER_WARFARE_MAP);
  await game.run(3000);
  // The delay is set only after the preparations. The taps below follow each other about 100
  // apart, so the next ones come before the first answer.
  game.delay = 800;
  // Card 1 is tapped twice in a row. Four taps must therefore give just three orders, for armies
  // 1, 2 and 3.
  for (const at of [0, 1, 1, 2]) {
    send(EventName.OPEN_SELECT_BATTLE_TEAM_PANEL, { type: MapBattleTeamItemType.FIGHT, ...FARM });
    await game.run(100);
    const cards = game.find(MapBattleTeamItemView)!.parent!.children as MapBattleTeamItemView[];
    await game.tap(cards[at].gBtnFight);
  }
  // The wait is longer than the delay, so that a refusal of the last order would be noted before
  // the comparison.
  await game.run(2500);
  expect([refused, game.server.sentOf(C_MAP_BATTLE).map(({ embattleId }) => embattleId.value)]).toEqual([
    [],
    [1, 2, 3],
  ]);
});

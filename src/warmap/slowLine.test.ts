import { expect, test } from 'vitest';
import { TroopsType } from '#city/camp/messages';
import { HOME } from '#content/features/warmap/land';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { CommandClass } from '#core/wire/BaseCmd';
import { GameSocket } from '#core/wire/GameSocket';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { C_BAG_USE } from '#items/bag/messages';
import { addItems } from '#sandbox/game/bag/items';
import { playLate } from '#test/game/playLate';
import type { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapBattleTeamItemType } from './army/armyRules';
import { C_MAP_BATTLE } from './army/messages';
import { WarfareManager } from './army/WarfareManager';
import { MapBattleTeamItemView } from './defence/choice/MapBattleTeamItemView';
import { BattleLogShareView } from './report/BattleLogShareView';
import { C_BATTLE_LOG_SHARE } from './report/messages';
import type { MapTruceTokenItem } from './truce/MapTruceTokenItem';
import { MapTruceTokenPanel } from './truce/MapTruceTokenPanel';

interface Haste {
  readonly what: string;
  readonly order: CommandClass;
  readonly open: () => unknown;
  /** Two orders, of which the second comes before the answer to the first. */
  readonly tap: (game: TestGame) => Promise<void>;
}

const { send } = GameDispatcher;
/** A farm beside the player's city. */
const FARM = { posX: HOME.x - 1, posY: HOME.y - 2 };
const TRUCES = [110204, 110205];

function noteRefusals(): number[] {
  const refused: number[] = [];
  GameSocket.getInstance().addMsgListener(M_SYSTEM_ERROR, ({ cmdId }) => refused.push(cmdId));
  return refused;
}

const HASTE: readonly Haste[] = [
  {
    what: 'a truce, then a longer one',
    order: C_BAG_USE,
    open: () => send(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL),
    tap: async (game) => {
      for (const at of [0, 1]) {
        const rows = game.find(MapTruceTokenPanel)!.gRows.children as MapTruceTokenItem[];
        await game.tap(rows[at].gBtnAction);
        send(EventName.OPEN_MAP_TRUCE_TOKEN_PANEL);
        await game.run(200);
      }
    },
  },
  {
    what: 'a report for the world, then for the area',
    order: C_BATTLE_LOG_SHARE,
    open: () => BattleLogShareView.getInstance().show('1'),
    tap: async (game) => {
      const view = BattleLogShareView.getInstance();
      for (const channel of ['gGroupWorld', 'gGroupArea'] as const) {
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
  const refused = noteRefusals();
  for (const { what, order, open, tap } of HASTE) {
    PopPanelManager.closeAll();
    game.delay = 0;
    open();
    await game.run(600);
    game.delay = 800;
    await tap(game);
    await game.run(2500);
    expect.soft([what, game.server.sent.filter(({ id }) => id === order.CMD).length]).toEqual([what, 1]);
  }
  expect(refused).toEqual([]);
});

test('three armies leave one after another, and none of them twice', async () => {
  const { game } = await playLate();
  const refused = noteRefusals();
  const idle = [...WarfareManager.getInstance().getSelectableHeroList(2).values()].flat();
  const heroList = idle.slice(0, 2).map(({ heroId }) => heroId);
  for (const [at, heroId] of heroList.entries()) {
    send(EventName.SEND_MAP_EMBATTLE, { embattleId: at + 2, heroIds: [heroId, 0, 0, 0, 0, 0] });
  }
  send(EventName.SEND_CAMP_ADDSOLDIERTOHERO, { heroList, type: TroopsType.WORLD });
  send(EventName.ENTER_WARFARE_MAP);
  await game.run(3000);
  game.delay = 800;
  for (const at of [0, 1, 1, 2]) {
    send(EventName.OPEN_SELECT_BATTLE_TEAM_PANEL, { type: MapBattleTeamItemType.FIGHT, ...FARM });
    await game.run(100);
    const cards = game.find(MapBattleTeamItemView)!.parent!.children as MapBattleTeamItemView[];
    await game.tap(cards[at].gBtnFight);
  }
  await game.run(2500);
  expect([refused, game.server.sentOf(C_MAP_BATTLE).map(({ embattleId }) => embattleId.value)]).toEqual([
    [],
    [1, 2, 3],
  ]);
});

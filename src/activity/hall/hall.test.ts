/*
 * Plays the halls in a running client against the sandbox server and checks what appears on the
 * stage. Most tests go through `enterWith`, which fills the manager's table, makes the server
 * answer list requests with the test's own entries and waits for the first list. From then on a
 * test acts through bus events, taps, red dot counts or the server's clock, runs the game so that
 * the window can follow, and reads the page, strip and icons. The remaining tests use the entries
 * that the sandbox lists by itself.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { HallType } from '#core/const/HallType';
import { SystemIconID } from '#core/const/SystemIconID';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import type { Values } from '#sandbox/game/records';
import { DAY, HOUR, midnightOf } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { EntryStrip } from '../shared/EntryStrip';
import { BaseHallTabView } from './BaseHallTabView';
import { CampaignHallManager, WINDOW_ICONS } from './CampaignHallManager';
import { HallWindow } from './HallWindow';
import { hallPageOf, registerHallPage } from './hallPages';
import { C_CAMPAIGN_HALL_INFO, type CampaignHallMsgVo, M_CAMPAIGN_HALL_DATA } from './messages';

/**
 * These are more entries than the strip shows at once, so the tests can tell from its right arrow
 * how far it is scrolled.
 */
const IDS = [9001, 9002, 9003, 9004, 9005, 9006, 9007];
const [FIRST, SECOND, THIRD] = IDS;
const LAST = 9007;
/**
 * The manager still finds this entry by its id, but leaves it out of the hall's list and red dots.
 */
const UNLISTED = 9008;

class Page extends BaseHallTabView {
  constructor() {
    super(undefined, true);
  }
}

// The ids share a class, but the window keeps one instance per `skinType`, and only the visible
// one is on the stage for `find(Page)`.
for (const id of IDS) registerHallPage(id, Page);
registerHallPage(UNLISTED, Page, () => false);

/**
 * Starts the game on the server's third day, with only these entries in the halls. By default an entry is in the
 * welfare hall and ends on day 7.
 */
async function enterWith(entries: Values<CampaignHallMsgVo>[]) {
  const game = await enterWorld({ gm: true });
  const manager = CampaignHallManager.getInstance();
  // The rows must exist before the list arrives, because the manager drops a record without a row.
  // They name no `skinType`, so each entry's id serves as its page type.
  manager.table.parse(Object.fromEntries(entries.map(({ id }) => [id, { name: `活动${id}`, desc: `规则${id}` }])));
  // Opening late in the evening shows that days count from midnight: opened on Monday at 23:00,
  // the server is on its third day on Wednesday at 10:00, after only 35 hours.
  const openServerTime = midnightOf(game.server.now()) - 2 * DAY + 23 * HOUR;
  const campaignArr = entries.map((entry) => ({
    hallType: HallType.WELFARE,
    isInHall: 1,
    endOPenSeverDay: 7,
    ...entry,
  }));
  const sendList = () => game.server.send(M_CAMPAIGN_HALL_DATA, { openServerTime, campaignArr });
  // The window requests the list whenever it opens, so the answer has to be these entries again.
  game.server.instead(C_CAMPAIGN_HALL_INFO, sendList);
  sendList();
  await game.run(100);
  return {
    game,
    manager,
    shown: () => game.find(Page)?.HallVo.id,
    icon: (id: number) => game.find(SceneTopIconBarView)?.getSceneIcon(id),
    open: async (wanted?: number) => {
      // An open window would keep its visible page. Only a closed one chooses again by wish, red
      // dot and last page.
      PopPanelManager.getInstance().closeAll();
      GameDispatcher.send(EventName.OPEN_WELFARE_HALL, wanted);
      await game.run(300);
    },
  };
}

test('a hall opens on what was asked for, else on a red dot, else where it was left', async () => {
  const { game, manager, shown, open } = await enterWith([...IDS, UNLISTED].map((id) => ({ id })));
  await open();
  expect(shown()).toBe(FIRST);
  expect(game.find(EntryStrip)?.tabs).toHaveLength(IDS.length);
  expect(game.find(EntryStrip)?.gRightArrow.visible).toBe(true);
  await game.tap(`活动${SECOND}`);
  await game.tap((game.find(Page) as Page).gDesBtn);
  await game.run(300);
  expect(game.texts()).toContain(`规则${SECOND}`);
  await open();
  expect(shown()).toBe(SECOND);

  // Both dots lie behind the first entry, so the next two openings show that a wish beats a dot,
  // and that the earlier of two dots wins.
  manager.setHallIconRedVisible(THIRD, 2);
  manager.setHallIconRedVisible(LAST, 1);
  await open(FIRST);
  expect(shown()).toBe(FIRST);
  await open();
  expect(shown()).toBe(THIRD);
  // The visible page's count falls from 2 to 0, which sends the window on to the only dot left.
  manager.setHallIconRedVisible(THIRD, 0);
  await game.run(100);
  expect(shown()).toBe(LAST);
  expect(game.texts()).toContain(`活动${LAST}`);
  // Changes on other pages must not replace the page that the player looks at.
  for (const count of [1, 0, 1]) manager.setHallIconRedVisible(FIRST, count);
  // The first entry now has a dot and comes earlier in the strip, yet a refill has to hold the
  // visible page.
  manager.listChanged();
  await game.run(100);
  expect(shown()).toBe(LAST);
  expect(game.find(EntryStrip)?.gRightArrow.visible).toBe(false);
  expect(game.find(HallWindow)?.gPageHolder.children).toHaveLength(1);
});

test('a late list leaves the strip where the player has scrolled it', async () => {
  const { game, open } = await enterWith(IDS.map((id) => ({ id })));
  // The answer to the window's request now arrives after the drag. The chosen entry keeps its
  // place in that list, so the strip must not scroll back to it.
  game.delay = 1000;
  await open();
  const strip = game.find(EntryStrip) as EntryStrip<unknown>;
  const { x, y } = strip.toGlobal({ x: 500, y: 60 });
  await game.drag({ x, y }, { x: x - 450, y });
  await game.run(1500);
  expect(strip.gRightArrow.visible).toBe(false);
});

test.each([
  { page: CampaignType.ONLINETIMEREWARD, hours: 1, later: 5 },
  { page: CampaignType.FOOD_ACT, hours: 0, later: 3 },
])('page $page stays when its red dot goes out with the hour', async ({ page, hours, later }) => {
  const game = await enterWorld({ gm: true });
  const { server } = game;
  const dot = () => CampaignHallManager.getInstance().getHadllIconRedVo(page);
  // The clock starts at 18:00 on the next day. The first case opens its page at 19:00 and ends at
  // midnight, the second opens at 18:00 and ends at 21:00.
  server.skip(midnightOf(server.now()) + DAY + 18 * HOUR - server.now());
  if (hours) server.gm(`skip hours ${hours}`);
  await game.run(1500);
  GameDispatcher.send(EventName.OPEN_WELFARE_HALL, page);
  await game.run(500);
  expect(dot()).toBeGreaterThan(0);
  server.gm(`skip hours ${later}`);
  await game.run(2000);
  expect([dot(), game.find(HallWindow)?.gPageHolder.children[0]]).toEqual([
    0,
    expect.any(hallPageOf(page)!.contentClass),
  ]);
});

test('the icon has a dot while a listed entry has one, also when the icon comes later, and not after a logout', async () => {
  const { game, manager, icon } = await enterWith([{ id: FIRST }, { id: UNLISTED }, { id: CampaignType.MONTH_CARD }]);
  const hasDot = () => !!icon(SystemIconID.WELFARE_ICON)?.gBubble;
  const shield = vi.spyOn(WebInterfaceUtil, 'isShieldRecharge').mockReturnValue(true);
  // Restores the spy even if an expectation fails, so that later tests see the real platform
  // check.
  onTestFinished(() => shield.mockRestore());
  manager.setHallIconRedVisible(UNLISTED, 1);
  manager.setHallIconRedVisible(CampaignType.MONTH_CARD, 1);
  expect(hasDot()).toBe(false);
  manager.setHallIconRedVisible(FIRST, 1);
  expect(hasDot()).toBe(true);
  GameDispatcher.send(EventName.REMOVE_RIGHT_TOP_ICON, SystemIconID.WELFARE_ICON);
  manager.setCampHallIconState();
  expect(hasDot()).toBe(true);

  GameDispatcher.send(EventName.CLEAR_GAME);
  await game.run();
  // The same manager object is asked as before the logout, so its own list and counts must be
  // empty.
  expect([manager.getCampaignHallVo(FIRST), manager.getHadllIconRedVo(FIRST)]).toEqual([null, undefined]);
});

test("the opening's days end at the server's midnight, and countdown and icon with them", async () => {
  const { game, manager, icon } = await enterWith([
    { id: FIRST, hallType: HallType.OPEN_SERVER_ACTIVITY, endOPenSeverDay: 3 },
  ]);
  // The server opened two days before today's midnight, by date, and the entry lasts three days,
  // so it ends one day after that midnight.
  const left = midnightOf(game.server.now()) + DAY - game.server.now();
  expect(Math.abs((manager.getCampaignHallVo(FIRST)?.getSurplusTime() ?? 0) - left)).toBeLessThanOrEqual(1);
  GameDispatcher.send(EventName.OPEN_SERVER_ACTVITY, 1);
  // Five seconds remain. The next run uses two of them, and the run after it passes midnight by
  // about two seconds.
  game.server.skip(left - 5);
  await game.run(2000);
  expect(game.texts().join()).toContain('剩余时间');
  expect(icon(SystemIconID.OPEN_SERVER_ACTIVITY_ICON)).toBeTruthy();
  // At midnight the stand-in would send a new list. The client has to notice the end by its own clock, so the messages
  // are held back.
  const silence = vi.spyOn(game.server, 'sendBytes').mockImplementation(() => {});
  await game.run(5000);
  silence.mockRestore();
  expect(game.texts()).toContain('活动已结束');
  expect(icon(SystemIconID.OPEN_SERVER_ACTIVITY_ICON)).toBeNull();
  // When the server lists no entries, the window closes.
  game.server.send(M_CAMPAIGN_HALL_DATA, { openServerTime: manager.openServerTime });
  await game.run(500);
  expect(game.find(HallWindow)).toBeNull();
});

test("the day's limited goods are pointed at until the hall has been left once", async () => {
  const { game } = await enterWith(
    [CampaignType.LIMIT, FIRST].map((id) => ({ id, skinType: id, hallType: HallType.OPEN_SERVER_ACTIVITY })),
  );
  const dots = [];
  for (let visit = 0; visit < 2; visit++) {
    // Opening selects the offers without a tap, so their mark stays lit during the first visit.
    // Closing the window puts it out.
    GameDispatcher.send(EventName.OPEN_SERVER_ACTVITY, 1);
    await game.run(300);
    dots.push(game.find(EntryStrip)?.tabs.map(({ hasDot }) => hasDot));
    PopPanelManager.getInstance().closeAll();
  }
  // The outer list holds the visits, the inner ones the entries in the order of the strip.
  expect(dots).toEqual([
    [true, false],
    [false, false],
  ]);
});

test.each(['middle', 'late'] as const)('every entry that a hall lists on %s has its page', async (start) => {
  const game = await enterWorld({ start });
  for (const [hall, icon] of WINDOW_ICONS) {
    // Places are counted after the filter, because the window also leaves entries that aren't in
    // the hall out of its strip.
    for (const [place, entry] of CampaignHallManager.getInstance()
      .getCampaignHallVoArr(hall)
      .filter(({ isInHall }) => isInHall)
      .entries()) {
      GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, icon);
      await game.run(100);
      // The hall for a new server takes a place counted from 1, so the index needs the added 1.
      game.find(HallWindow)?.showTabView(hall === HallType.OPEN_SERVER_ACTIVITY ? place + 1 : entry.id);
      await game.run(300);
      // For a type without a registered page the holder stays empty and the check fails, naming
      // the entry.
      expect(game.find(HallWindow)?.gPageHolder.children[0], entry.name).toBeInstanceOf(
        hallPageOf(entry.skinType)?.contentClass,
      );
      PopPanelManager.getInstance().closeAll();
    }
  }
});

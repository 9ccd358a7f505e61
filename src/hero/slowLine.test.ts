/*
 * Checks what hero windows and some others do when the server answers late. `HASTE` lists pairs of
 * orders in which the second follows before the first is answered, and `expectOneOrder` plays
 * them. `LEFT` lists orders after which the player turns to another hero, weapon or form or closes
 * the window, and the late answer must then show nothing. The last test covers a question that is
 * already on the screen when the answer to an earlier order changes its price.
 */
import { expect, test, vi } from 'vitest';
import { EGGS, PetItem } from '#content/features/pet/kinds';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { CommandClass } from '#core/wire/BaseCmd';
import { C_RENAME, RenameConst } from '#player/profile/messages';
import { RenamePanel } from '#player/profile/RenamePanel';
import { addItems } from '#sandbox/game/bag/items';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { ChatMoreFunctionView } from '#social/chat/ChatMoreFunctionView';
import { C_SHARE_HERO } from '#social/chat/messages';
import { WorldChatTabView } from '#social/chat/WorldChatTabView';
import { expectOneOrder, type Overtaking } from '#test/game/expectOneOrder';
import { playLate } from '#test/game/playLate';
import type { TestGame, Touchable } from '#test/game/TestGame';
import { ModelStage } from '#ui/effect/ModelStage';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import type { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { DragonArteryPanel } from './artery/DragonArteryPanel';
import { C_DRAGON_ARTERY_SLOT_OPEN } from './artery/messages';
import { HeroSoulDecomposePreviewPanel } from './compose/HeroSoulDecomposePreviewPanel';
import { HeroSoulDecomposeTabView } from './compose/HeroSoulDecomposeTabView';
import { C_HERO_SOUL_DECOMPOSE } from './compose/messages';
import { GodWeaponChangePanel } from './godWeapon/GodWeaponChangePanel';
import { GodWeaponMainView } from './godWeapon/GodWeaponMainView';
import { C_GODWEAPON_CHANGE_ACTIVE, C_GODWEAPON_LVUP } from './godWeapon/messages';
import { GodWeaponLevelUpTabView } from './godWeapon/raisePages';
import { HeroAttrDetailPanel } from './info/HeroAttrDetailPanel';
import { HeroInfoPanel } from './info/HeroInfoPanel';
import { HeroLevelUpTabView } from './info/HeroLevelUpTabView';
import { PanelTabType } from './info/PanelTabType';
import { HeroManager } from './own/HeroManager';
import { HeroParam } from './own/HeroParam';
import { C_HERO_DETAIL, C_HERO_EQUIP, C_HERO_LEVEL_UP } from './own/messages';
import { HeroPartyTab } from './party/HeroPartyTab';
import { C_WISDOM_ACTION } from './party/messages';
import { PetHatchComposePanel } from './petBuilding/hatch/PetHatchComposePanel';
import { C_PET_HATCH_COMPOSE, C_PET_RECRUIT } from './petBuilding/messages';
import { PetRecruitTabView } from './petBuilding/recruit/PetRecruitTabView';
import { C_HERO_CHANGE_TALENT } from './star/messages';
import { HeroChangeTalentPanel } from './star/talent/HeroChangeTalentPanel';
import { TALENT_CHANGE_PRICE } from './star/talent/price';

const { send } = GameDispatcher;
const MIDDLE = { x: 320, y: 300 };
/** A tap here closes the window. */
const BELOW = { x: 320, y: 1120 };
const XU_CHU = 2010;
/** A hero who can gain levels. */
const BEGINNER = 2012;
/**
 * A function, so that the manager is first asked for once a test has started its game, and not
 * when the module loads.
 */
const heroes = () => HeroManager.getInstance();
const gold = () => MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN);

const HASTE: readonly Overtaking[] = [
  {
    what: 'a free summon, then ten',
    orders: [C_WISDOM_ACTION],
    open: () => send(EventName.OPEN_HEROPARTY_PANEL),
    tap: async (game) => {
      // Both buttons are looked up before the first tap, while the page is sure to be in view.
      const { gBtnApply_3, gBtnApply_4 } = game.find(HeroPartyTab)!;
      await game.tap(gBtnApply_3);
      await game.run(550);
      // Each button opens the gate. A tap on the gate then sends the order.
      for (const place of [MIDDLE, gBtnApply_4, MIDDLE]) await game.tap(place);
    },
  },
  {
    what: 'a summon for copper, then one in a camp, whose page frees the screen again',
    orders: [C_WISDOM_ACTION],
    open: () => send(EventName.OPEN_HEROPARTY_PANEL),
    tap: async (game) => {
      for (const place of [game.find(HeroPartyTab)!.gBtnApply_1, MIDDLE, '阵营招募']) await game.tap(place);
      await game.run(300);
      await game.tap('招募一次');
      // An empty alert layer shows that nothing covers the screen here, although the order for
      // copper may still be unanswered.
      expect(LayerManager.alertLayer.children).toEqual([]);
    },
  },
  {
    what: 'a free pet, then ten',
    orders: [C_PET_RECRUIT],
    open: () => send(EventName.OPEN_PET_BUILDING_PANEL, 1),
    tap: async (game) => {
      const page = game.find(PetRecruitTabView)!;
      await game.tap(page.gBtnOne);
      await game.tap(page.gBtnTen);
    },
  },
  {
    what: 'an egg, then two',
    orders: [C_PET_HATCH_COMPOSE],
    open: () => send(EventName.OPEN_PET_HATCH_COMPOSE_PANEL, EGGS[0].tid),
    tap: async (game) => {
      const panel = game.find(PetHatchComposePanel)!;
      await game.tap(panel.gBtnCompose);
      // The amount changes between the taps, so the second order asks for something else than the
      // first.
      panel.gStepper.text = 2;
      await game.tap(panel.gBtnCompose);
    },
  },
  {
    what: 'a talent, then another',
    orders: [C_HERO_CHANGE_TALENT],
    open: () => send(EventName.OPEN_HERO_CHANGE_TALENT_PANEL, XU_CHU),
    tap: async (game) => {
      const chosen = heroes().getOneHeroInfoMsg(XU_CHU)!.talentList[0];
      const talents = heroes().getHeroTalentConfigVoList(chosen.star);
      // Leaves out the talent the hero already has, so both choices are real changes. The list
      // holds talents of the same star as the current one.
      for (const talent of talents.filter(({ seq }) => seq !== chosen.seq).slice(0, 2)) {
        // The event stands for the choice in the list. The button then orders whatever was chosen
        // last.
        send(EventName.HERO_CHANGE_TALENT_PANEL_SELECT_TALENT, talent);
        await game.tap(game.find(HeroChangeTalentPanel)!.gBtnChange);
      }
    },
  },
  {
    what: 'a piece is taken off twice',
    orders: [C_HERO_EQUIP],
    // Nothing is opened beforehand, because each round of the taps opens the tips itself.
    open: () => {},
    tap: async (game) => {
      // The piece is taken once, before the loop, so the second round asks for the same piece even
      // if the hero has lost it by then.
      const [vo] = heroes().getOneHeroInfoMsg(XU_CHU)!.equipPropVos;
      for (let times = 0; times < 2; times++) {
        send(EventName.TIPS_SHOW_PROP_TIPS_BY_VO, { vo });
        await game.run(100);
        await game.tap('卸下');
      }
    },
  },
  {
    what: 'a name, then another',
    orders: [C_RENAME],
    open: () => send(EventName.OPEN_RENAME_PANEL),
    tap: async (game) => {
      const { gBtnRandom, gBtnOk } = game.find(RenamePanel)!;
      // Drawing a random name before each confirmation gives the second order a name of its own.
      for (const button of [gBtnRandom, gBtnOk, gBtnRandom, gBtnOk]) await game.tap(button);
    },
  },
  {
    what: 'the last free share, then another hero',
    orders: [C_SHARE_HERO],
    open: (game) => {
      // Leaves exactly one free share: with a limit of 5, the count would start at 4. The second
      // hero would therefore go beyond what is free.
      game.server.state(Heroes).sharedToday = param(HeroParam.FREE_SHARES) - 1;
      // The count was changed on the server alone, so the client has to ask for it before the chat
      // opens.
      send(EventName.REQUEST_HERO_SHARE_COUNT);
      send(EventName.OPEN_CHAT_PANEL);
    },
    tap: async (game) => {
      // The two places lie side by side in the row of heroes, so each round shares a different
      // one.
      for (const x of [80, 240]) {
        await game.tap(game.find(WorldChatTabView)!.gInputBar.gBtnExpression);
        await game.tap('分享武将');
        await game.tap(game.find(ChatMoreFunctionView)!.gGroupHeroes.toGlobal({ x, y: 60 }));
      }
    },
  },
];

/** The player turns to something else before his order is answered. */
interface Left {
  /**
   * Its `CMD` is looked for among the messages that reached the server, to prove that the taps did
   * send the order.
   */
  readonly order: CommandClass;
  /**
   * Runs without any delay, so the window is filled before the taps begin.
   */
  readonly open: () => void;
  /** The last tap leads to something else. */
  readonly taps: (game: TestGame) => readonly Touchable[];
  /** The window that must not open any more. */
  readonly stray?: abstract new () => PopPanel;
}

/**
 * The keys describe the thing that must not appear, and they name the entry when an expectation
 * fails.
 */
const LEFT: Readonly<Record<string, Left>> = {
  'a level of the hero before': {
    order: C_HERO_LEVEL_UP,
    open: () => send(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_LEVEL_UP, BEGINNER]),
    // The level is ordered for one hero, and the next hero is on the screen when the answer
    // arrives.
    taps: (game) => [game.find(HeroLevelUpTabView)!.gBtnLvUp, game.find(HeroInfoPanel)!.gBtnNext],
  },
  'the attributes of the hero before': {
    order: C_HERO_DETAIL,
    open: () => send(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_INFO_TAB, XU_CHU]),
    taps: (game) => ['详细属性', game.find(HeroInfoPanel)!.gBtnNext],
    stray: HeroAttrDetailPanel,
  },
  'a level of the weapon before': {
    order: C_GODWEAPON_LVUP,
    open: () => send(EventName.OPEN_GOD_WEAPON_MAINVIEW, { weaponId: 1, index: 0 }),
    taps: (game) => [game.find(GodWeaponLevelUpTabView)!.gBtnRaise, game.find(GodWeaponMainView)!.gBtnRight],
  },
  'the form before': {
    order: C_GODWEAPON_CHANGE_ACTIVE,
    open: () => send(EventName.OPEN_GODWEAPON_CHANGE_PANEL, { id: 1 }),
    taps: (game) => {
      const { gBtnLeft, gBtnRight } = game.find(GodWeaponChangePanel)!;
      // Either neighbour will do. The left button is taken when there is nothing further to the
      // right.
      return ['激活', gBtnRight.visible ? gBtnRight : gBtnLeft];
    },
  },
  'the preview of a window that is closed': {
    order: C_HERO_SOUL_DECOMPOSE,
    open: () => send(EventName.OPEN_HERO_SOUL_PANEL, 0),
    taps: (game) => {
      const { gBtnOneKey, gBtnDecompose } = game.find(HeroSoulDecomposeTabView)!;
      return [gBtnOneKey ?? '', gBtnDecompose, BELOW];
    },
    stray: HeroSoulDecomposePreviewPanel,
  },
};

test('what comes late is not shown to a player who has turned to something else', async () => {
  const { game } = await playLate('add weapon 1 5', 'add weapon 2 5');
  addItems(game.server, [{ tid: MoneyId.GENERALS_EXP, count: 100_000 }]);
  // Successes are played in two ways, and both are watched. The spies still call the real methods.
  const successes = [vi.spyOn(ModelStage.prototype, 'playSuccess'), vi.spyOn(SuccessEffect, 'showEffectOnlyOne')];
  for (const [what, { order, open, taps, stray }] of Object.entries(LEFT)) {
    PopPanelManager.closeAll();
    // The entry before has left a delay of 1500, which would hold up the opening of this window.
    game.delay = 0;
    open();
    await game.run(600);
    // Forgets what opening the window has sent, so that only orders from the taps are counted.
    game.server.sent.length = 0;
    game.delay = 1500;
    // `taps` is evaluated once, before the first tap, so its buttons come from the window as it
    // was opened.
    await game.tapAll(taps(game), 300);
    // Longer than the delay of 1500, so that the answer arrives before the check.
    await game.run(2000);
    // Without this, an entry whose order was never sent would pass, as nothing stray could appear.
    const isSent = game.server.sent.some(({ id }) => id === order.CMD);
    const isStray = successes.some(({ mock }) => mock.calls.length > 0) || (!!stray && !!game.find(stray));
    // A soft expectation lets the remaining entries run after a failure.
    expect.soft([what, isSent, isStray]).toEqual([what, true, false]);
    // The calls are counted over the whole test, so a success in one entry would otherwise be held
    // against the next.
    for (const success of successes) success.mockClear();
  }
});

test('an order that follows before the answer costs nothing, and the server has nothing to refuse', async () => {
  const { game } = await playLate();
  // Pays for the names, the talents and the eggs, so that no order fails for want of items.
  const means = [RenameConst.RENAME_ITEM_ID, TALENT_CHANGE_PRICE.tid, PetItem.SHELL];
  addItems(
    game.server,
    means.map((tid) => ({ tid, count: 100 })),
  );
  const held = gold();
  await expectOneOrder(game, HASTE);
  // One comparison covers all the entries: a hurried order that was paid in gold would show up
  // here.
  expect(gold()).toBe(held);
});

test('who agrees to a slot after the one before has come is asked anew, with the price of the next', async () => {
  const { game } = await playLate();
  send(EventName.BOTTOM_ICON_CLICK, SystemIconID.DRAGON_ARTERY);
  await game.run(600);
  const { gGroupSlotNum } = game.find(DragonArteryPanel)!;
  // The slots that were ordered so far, in the order in which the server got them.
  const opened = () => game.server.sentOf(C_DRAGON_ARTERY_SLOT_OPEN).map(({ id }) => id.value);
  const question = () => game.texts().find((text) => text.includes('开启'));
  game.delay = 800;
  await game.tap(gGroupSlotNum);
  await game.run(300);
  const first = question();
  await game.tap('确定');
  // The first order is still unanswered, so this question is asked about the same slot as before.
  await game.tap(gGroupSlotNum);
  // The delay of 800 ends during this run, which leaves the second question on the screen with an
  // outdated price.
  await game.run(1200);
  await game.tap('确定');
  await game.run(1000);
  // The outdated agreement has sent no order. A question with another text has taken its place.
  expect([opened().length, question() === first]).toEqual([1, false]);
  await game.tap('确定');
  await game.run(1000);
  // Only agreeing to the new question opens a slot, and it is the one right after the first.
  expect(opened()[1]).toBe(opened()[0] + 1);
});

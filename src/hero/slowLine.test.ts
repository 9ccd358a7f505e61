import { expect, test } from 'vitest';
import { EGGS, PetItem } from '#content/features/pet/kinds';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { C_RENAME, RenameConst } from '#player/profile/messages';
import { RenamePanel } from '#player/profile/RenamePanel';
import { addItems } from '#sandbox/game/bag/items';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { ChatMoreFunctionView } from '#social/chat/ChatMoreFunctionView';
import { C_SHARE_HERO } from '#social/chat/messages';
import { WorldChatTabView } from '#social/chat/WorldChatTabView';
import { expectOneOrder, type Overtaking } from '#test/game/expectOneOrder';
import { playLate } from '#test/game/playLate';
import { DragonArteryPanel } from './artery/DragonArteryPanel';
import { C_DRAGON_ARTERY_SLOT_OPEN } from './artery/messages';
import { HeroManager } from './own/HeroManager';
import { HeroParam } from './own/HeroParam';
import { C_HERO_EQUIP } from './own/messages';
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
const XU_CHU = 2010;
const heroes = () => HeroManager.getInstance();
const gold = () => MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN);

const HASTE: readonly Overtaking[] = [
  {
    what: 'a free summon, then ten',
    orders: [C_WISDOM_ACTION],
    open: () => send(EventName.OPEN_HEROPARTY_PANEL),
    tap: async (game) => {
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
      for (const talent of talents.filter(({ seq }) => seq !== chosen.seq).slice(0, 2)) {
        send(EventName.HERO_CHANGE_TALENT_PANEL_SELECT_TALENT, talent);
        await game.tap(game.find(HeroChangeTalentPanel)!.gBtnChange);
      }
    },
  },
  {
    what: 'a piece is taken off twice',
    orders: [C_HERO_EQUIP],
    open: () => {},
    tap: async (game) => {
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
      for (const button of [gBtnRandom, gBtnOk, gBtnRandom, gBtnOk]) await game.tap(button);
    },
  },
  {
    what: 'the last free share, then another hero',
    orders: [C_SHARE_HERO],
    open: (game) => {
      game.server.state(Heroes).sharedToday = param(HeroParam.FREE_SHARES) - 1;
      send(EventName.REQUEST_HERO_SHARE_COUNT);
      send(EventName.OPEN_CHAT_PANEL);
    },
    tap: async (game) => {
      for (const x of [80, 240]) {
        await game.tap(game.find(WorldChatTabView)!.gInputBar.gBtnExpression);
        await game.tap('分享武将');
        await game.tap(game.find(ChatMoreFunctionView)!.gGroupHeroes.toGlobal({ x, y: 60 }));
      }
    },
  },
];

test('an order that follows before the answer costs nothing, and the server has nothing to refuse', async () => {
  const { game } = await playLate();
  const means = [RenameConst.RENAME_ITEM_ID, TALENT_CHANGE_PRICE.tid, PetItem.SHELL];
  addItems(
    game.server,
    means.map((tid) => ({ tid, count: 100 })),
  );
  const held = gold();
  await expectOneOrder(game, HASTE);
  expect(gold()).toBe(held);
});

test('who agrees to a slot after the one before has come is asked anew, with the price of the next', async () => {
  const { game } = await playLate();
  send(EventName.BOTTOM_ICON_CLICK, SystemIconID.DRAGON_ARTERY);
  await game.run(600);
  const { gGroupSlotNum } = game.find(DragonArteryPanel)!;
  const opened = () => game.server.sentOf(C_DRAGON_ARTERY_SLOT_OPEN).map(({ id }) => id.value);
  const question = () => game.texts().find((text) => text.includes('开启'));
  game.delay = 800;
  await game.tap(gGroupSlotNum);
  await game.run(300);
  const first = question();
  await game.tap('确定');
  await game.tap(gGroupSlotNum);
  await game.run(1200);
  await game.tap('确定');
  await game.run(1000);
  expect([opened().length, question() === first]).toEqual([1, false]);
  await game.tap('确定');
  await game.run(1000);
  expect(opened()[1]).toBe(opened()[0] + 1);
});

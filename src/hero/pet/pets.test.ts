/*
 * Plays the pet windows in a running client: a star-up, a drag between places, a resting finger
 * and a saved queue. Each test enters its own world, opens a window by an event and then taps or
 * touches it. The game has to run for a while after each step before the managers, the texts or
 * the server's state are compared.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import { Engine } from '#engine/Engine';
import { sideOfTeam } from '#sandbox/game/battle/sides';
import { enterWorld } from '#test/game/startClient';
import { HeroManager } from '../own/HeroManager';
import { EmbattleType } from '../team/questions';
import { PetTabStarView } from './info/PetTabStarView';
import { PetManager } from './PetManager';
import { PetQueuePosVo } from './PetQueuePosVo';
import { PetEmbattleView } from './queue/PetEmbattleView';
import { PetHeadMiniItem } from './queue/PetHeadMiniItem';

const TURTLE = 2;
const FALCON = 3;
const QILIN = 8;
const TEAM = EmbattleId.NORMAL_ONE;

const ofKind = (kind: number) =>
  PetManager.getInstance()
    .getPetVoList()
    .filter(({ petId }) => petId === kind);

test('a star-up consumes a free pet before one of a team, and a pet never pays for itself', async () => {
  const game = await enterWorld({ start: 'late' });
  const pets = PetManager.getInstance();
  const heroes = HeroManager.getInstance();
  // Both of these are still expected at the end, so the star-up has to be paid with another pet.
  const [raised, inTeam] = ofKind(TURTLE);
  const places = [PetQueuePosVo.of(inTeam, 1)];
  // The team keeps its present heroes and gets the second turtle at place 1.
  GameDispatcher.send(EventName.HERO_BATTLE_LIST_SEND, [TEAM, heroes.getBattleHeroIds(TEAM), 0, places]);
  await game.run(300);
  expect([inTeam, raised].map(({ sId }) => pets.checkNeedRedTipsBypetId(sId))).toEqual([true, false]);
  expect(pets.checkPetCanUpStar(ofKind(QILIN)[0].starConf)).toBe(false);

  GameDispatcher.send(EventName.OPEN_PET_DETAIL_VIEW, { vo: raised, list: ofKind(TURTLE) });
  await game.run(300);
  await game.tap('升星');
  await game.tap(game.find(PetTabStarView)!.gBtnUp);
  await game.run(300);
  // The raised pet now has star 2, the one in the team keeps star 1, and no other turtle is left.
  expect(ofKind(TURTLE).map(({ sId, star }) => [sId, star])).toEqual([
    [raised.sId, 2],
    [inTeam.sId, 1],
  ]);
  expect(sideOfTeam(game.server, TEAM).pets).toMatchObject([{ petId: TURTLE, skillId: inTeam.skillId }]);
});

test('the place of a pet that is gone can be filled, and pets swap places by a drag', async () => {
  const game = await enterWorld({ start: 'late' });
  let saved: number[][] = [];
  GameDispatcher.getInstance().addEventListener(EventName.UPDATE_HERO_EMBATTLE_PET_QUEUE, ({ data }) => {
    saved = (data ?? []).map(({ pos, petId }) => [pos, petId]);
  });
  // No owned pet has the sId 999, so place 1 starts out empty while the falcon stands at place 2.
  const list = [PetQueuePosVo.of({ sId: 999, petId: 1 }, 1), PetQueuePosVo.of(ofKind(FALCON)[0], 2)];
  const team = { embattleId: TEAM, embattleType: EmbattleType.HERO, embattleIdList: [] };
  GameDispatcher.send(EventName.SHOW_PET_EMBATTLE_QUEUE, { type: 0, list, ...team });
  await game.run(300);
  // The tap puts the qilin into the first free place, which is 1.
  await game.tap('麒麟');
  // 56 is half of a place's size of 112, so the touch begins at the centre of place 1. Moving by
  // the pitch of 134 ends at the centre of place 2.
  const { x, y } = game.find(PetEmbattleView)!.gGroupItem.toGlobal({ x: 56, y: 56 });
  const { touch } = Engine.getInstance();
  touch.touchBegin(x, y, 1);
  // 200 is longer than the 150 that counts as a quick tap in the arrangement, which would remove
  // the pet instead of moving it.
  await game.run(200);
  touch.touchMove(x + 134, y, 1);
  touch.touchEnd(x + 134, y, 1);
  await game.tap('保存');
  expect(saved).toEqual([
    [1, FALCON],
    [2, QILIN],
  ]);
});

test('a finger that rests on a pet is told about it, and places nothing', async () => {
  const game = await enterWorld({ start: 'late' });
  const team = { embattleId: TEAM, embattleType: EmbattleType.HERO, embattleIdList: [] };
  GameDispatcher.send(EventName.SHOW_PET_EMBATTLE_QUEUE, { type: 0, list: [], ...team });
  await game.run(300);
  const { x, y } = game.find(PetEmbattleView)!.gGroupList.toGlobal({ x: 70, y: 70 });
  const { touch } = Engine.getInstance();
  touch.touchBegin(x, y, 1);
  // 1100 is past the hold time of 1000, so the tips open. It is also past the 200 within which a
  // release counts as a tap, so no pet is placed.
  await game.run(1100);
  touch.touchEnd(x, y, 1);
  await game.run(100);
  expect(game.texts()).toContain('瑞光天罚');
  expect(game.find(PetHeadMiniItem)?.petVo).toBeNull();
});

test('a saved queue keeps the pets that are put into it', async () => {
  const game = await enterWorld({ start: 'late' });
  const team = { embattleId: TEAM, embattleType: EmbattleType.HERO, embattleIdList: [] };
  GameDispatcher.send(EventName.SHOW_PET_EMBATTLE_QUEUE, { type: 0, list: [], ...team });
  await game.run(300);
  await game.tap('麒麟');
  await game.tap(game.find(PetEmbattleView)!.gBtnQueues);
  await game.run(400);
  await game.tap('存入');
  await game.run(100);
  // The places of all queues are joined, so the comparison also fails if a second place is filled
  // anywhere.
  const saved = PetManager.getInstance().gPetQueueVoList.flatMap(({ posList }) => posList);
  expect(saved).toMatchObject([{ pos: 1, petId: QILIN, sid: ofKind(QILIN)[0].sId }]);
});

/*
 * Tests the weapon music page against a sandbox server. The first test gains chips and claims two
 * boxes, one with success and one refused. The second sends new configurations while the page is
 * open.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { charge } from '#sandbox/game/bag/items';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { GodWeaponMusicManager } from './GodWeaponMusicManager';
import { GodWeaponMusicView } from './GodWeaponMusicView';
import { C_GODWEAPON_MUSIC_GET_AWARD, M_GODWEAPON_MUSIC_CFG, M_GODWEAPON_MUSIC_INFO } from './messages';

const GO_ON = '点击任意处继续';
const music = () => GodWeaponMusicManager.getInstance();

/**
 * Enters the world, grants chips if there are any to grant, and opens the page. The grant brings
 * up a notice, which has to be tapped away first.
 */
async function openPage(chips: number) {
  const game = await enterWorld({ start: 'late', gm: true });
  if (chips) {
    game.server.gm(`add prop ${music().chipItemId} ${chips}`);
    await game.run(600);
    await game.tap(GO_ON);
    await game.run(600);
  }
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.GOD_WEAPON_MUSIC);
  await game.run(2000);
  const page = game.find(GodWeaponMusicView) as GodWeaponMusicView;
  const claim = async (box: number) => {
    await game.tap(page.gStages.gPoints[box]);
    await game.run(400);
    await game.tap('领取');
    await game.run(600);
  };
  // The third part of the picture's name, split at the underscores, tells a box's state: closed is
  // ready, open is taken and grey is locked.
  const looks = () => page.gStages.gPoints.map(({ gImgBox }) => `${gImgBox.source}`.split('_')[2]);
  return { game, page, claim, looks };
}

test('chips that are gained open boxes, and spending them closes none', async () => {
  const { game, claim, looks } = await openPage(30);
  charge(game.server, [{ tid: music().chipItemId, count: 30 }]);
  await game.run(300);
  // The 30 chips gave 300 points, and paying all of them away has left the score alone. That is
  // enough for the first two boxes, while the other three stay locked.
  expect([music().totalScore, looks()]).toEqual([300, ['closed', 'closed', 'grey', 'grey', 'grey']]);
  await claim(1);
  await game.tap(GO_ON);
  await game.run(600);
  // A box can still be opened, because box 0 hasn't been claimed.
  expect([looks()[1], music().isCanGet()]).toEqual(['open', true]);

  // From here on the server refuses claims, so box 0 must stay closed and no awards may show.
  game.server.instead(C_GODWEAPON_MUSIC_GET_AWARD, () => refuse(Refused.BUSY));
  await claim(0);
  expect([looks()[0], game.texts().includes(GO_ON)]).toEqual(['closed', false]);
});

test('the page follows a new configuration, also to a form that the tables lack', async () => {
  const { game, page } = await openPage(0);
  // The configuration alone doesn't redraw the page. The info message does, so it has to be sent
  // second.
  const configure = async (changeId: number) => {
    game.server.send(M_GODWEAPON_MUSIC_CFG, { changeId, chipItemId: 110017, score: 7, stageList: [] });
    game.server.send(M_GODWEAPON_MUSIC_INFO, { totalScore: 0 });
    await game.run(300);
  };
  await configure(101);
  expect([page.gTxtForm.text, page.gTxtChip.text]).toEqual([
    expect.stringContaining('赤焰凤扇'),
    expect.stringContaining('7点'),
  ]);
  await configure(999);
  expect([page.gTxtForm.text, page.gTxtAttributes.text, page.gImgName.visible]).toEqual(['', '', false]);
});

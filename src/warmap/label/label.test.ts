/*
 * Checks the label of a tile on a running client, with tiles made by hand. The cases cover the
 * reuse of one label for different tiles, marks that come and go by the clock without an update of
 * the tile, and taps on marks. A helper builds the label and hands each test the means to show a
 * tile and read the texts.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import { WarActivityId } from '#core/const/WarActivityId';
import { GameManager } from '#core/state/GameManager';
import { M_COUNTRY_CITY_INFO } from '#country/nation/messages';
import { RoleManager } from '#player/role/RoleManager';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/text/Label';
import { M_WAR_ACTIVITY_LIST } from '../activity/messages';
import { ActivtiyState } from '../activity/WarActivityVo';
import { MapVo } from '../tile/MapVo';
import { SpecialResourceState, SpecialResourceVo } from '../tile/SpecialResourceVo';
import { MapCountryWarFightTime } from '../warning/MapCountryWarFightTime';
import { ControlIcons } from './ControlIcons';
import { MapGridLabelView } from './MapGridLabelView';

async function makeLabel() {
  const game = await enterWorld();
  const label = game.engine.stage.addChild(new MapGridLabelView());
  label.position.set(200, 500);
  // Each call makes a new tile, so the label has to let go of the last one. The tile is returned
  // so that a test can change it and announce the change.
  const show = (values: Partial<MapVo>) => {
    const tile = Object.assign(new MapVo(), values);
    label.setTile(tile);
    return tile;
  };
  // Only direct children that are labels with a text count, in drawing order. The level, emptied
  // when a strip is shown, thus drops out.
  const texts = () => label.children.flatMap((part) => (part instanceof Label && part.text ? [part.text] : []));
  const { userId } = RoleManager.getInstance().selfPlayerVo;
  return { game, label, show, texts, userId, now: GameManager.getInstance().clientTime };
}

test('one label serves tile after tile, and keeps nothing of the last', async () => {
  const { show, texts, now } = await makeLabel();
  // The truce has 60.5 seconds left, of which the label shows the whole ones: one minute.
  const first = show({ type: MapType.CITY_RES, level: 51, mapName: '许昌', truceTime: now + 60.5 });
  expect(texts()).toEqual(['51', '许昌', '免战 00:01:00']);
  show({ type: MapType.FIELD_BOSS_1, level: 10 });
  expect(texts()).toEqual(['91-100级']);
  const farm = show({ type: MapType.FARM, level: 2 });
  // The label has moved on from this tile, so its update must leave the farm's level standing.
  first.dispatchEventWith(MapVo.MAP_VO_UPDATE);
  expect(texts()).toEqual(['2']);
  // Setting the fields alone tells the label nothing; the event makes it read them. With an owner,
  // the farm shows a name beside its level.
  Object.assign(farm, { userName: '关羽', unionName: '桃园' }).dispatchEventWith(MapVo.MAP_VO_UPDATE);
  expect(texts()).toEqual(['2', '[桃园]关羽']);
});

test("a truce ends by the clock; only the player's own counts down", async () => {
  const { game, label, show, texts, userId, now } = await makeLabel();
  // The first value tells whether the truce has its effect, the second whether its countdown is
  // written out.
  const state = () => [label.children.some((part) => part instanceof Effect), texts().join().includes('免战')];
  const city = { type: MapType.PLAYER, truceTime: now + 3 };
  show({ ...city, userId });
  expect(state()).toEqual([true, true]);
  show({ ...city, userId: '77' });
  expect(state()).toEqual([true, false]);
  // Four seconds outlast the truce of three, and no update of the tile is sent, so the mark has to
  // end by itself.
  await game.run(4000);
  expect(state()).toEqual([false, false]);
});

test('a city shows the war that begins by the clock, the royal battle and the level of a capital', async () => {
  const { game, label, show, texts, now } = await makeLabel();
  const has = (Part: typeof MapCountryWarFightTime | typeof ControlIcons) =>
    label.children.some((part) => part instanceof Part);
  // The fight begins two seconds from now, so it is absent at first and due after the run of three
  // seconds.
  const war = { countryWarFightTime: now + 2, countryWarFightEndTime: now + 60 };
  show({ type: MapType.CITY_RES, level: 51, ...war });
  expect(has(MapCountryWarFightTime)).toBe(false);
  await game.run(3000);
  expect(has(MapCountryWarFightTime)).toBe(true);

  show({ type: MapType.ROYAL_RES, level: 100 });
  const battle = (state: number) =>
    game.server.send(M_WAR_ACTIVITY_LIST, { list: [{ activityId: WarActivityId.ROYAL_BATTLE, state, endTime: 9e8 }] });
  battle(ActivtiyState.START);
  await game.run(100);
  expect(has(ControlIcons)).toBe(true);
  battle(ActivtiyState.END);
  await game.run(100);
  expect(has(ControlIcons)).toBe(false);

  show({ type: MapType.CITY_RES, level: 51, camp: 1, mapName: '洛阳', posX: 151, posY: 175 });
  for (const capitalLv of [2, 3]) {
    // The coordinates have to match those of the tile above. The level of the capital then
    // replaces the tile's 51 as the first text.
    game.server.send(M_COUNTRY_CITY_INFO, { areaId: 1, cityList: [{ cityX: 151, cityY: 175, campId: 1, capitalLv }] });
    await game.run(100);
    expect(texts()[0]).toBe(`${capitalLv}`);
  }
});

test('a special resource gets its mark when the collecting is over, and a tap on that receives it', async () => {
  const { game, label, show, now } = await makeLabel();
  const collecting = { stored: SpecialResourceState.COLLECTING, startTime: now, endTime: now + 2 };
  show({ type: MapType.SPECIAL_RESOURCE, specialResourceVo: Object.assign(new SpecialResourceVo(), collecting) });
  // Looks for a picture by its source, since not every part of the label has one.
  const isFinished = () => label.children.some((part) => 'source' in part && `${part.source}`.includes('finish'));
  expect(isFinished()).toBe(false);
  await game.run(3500);
  expect(isFinished()).toBe(true);
  const heard = intercept(EventName.REQUEST_RECEIVE_SPECIAL_RESOURCE);
  // The label stands at 200, 500, so this tap falls on 100, -20 within it, above the plate with
  // the name.
  await game.tap({ x: 300, y: 480 });
  expect(heard).toHaveLength(1);
});

test("a nation's call is answered by its other members, while it lasts", async () => {
  const { game, show, userId, now } = await makeLabel();
  const heard = intercept(EventName.OPEN_CALL_BACK_VIEW);
  const tapCall = async (values: Partial<MapVo>, wait = 300) => {
    // The defaults describe a running call by another member of nation 1; `values` comes last and
    // overrides them.
    show({ type: MapType.PLAYER, userId: '77', camp: 1, campCallId: '5', campCallEndTime: now + 10, ...values });
    await game.run(wait);
    await game.tap({ x: 300, y: 480 });
    await game.run(600);
    return game.texts();
  };
  expect(await tapCall({ userId })).toContain('这是你自己发起的召唤');
  expect(await tapCall({ camp: 2 })).toContain('不能响应他国的召唤');
  // Neither refused tap may have opened the view for answering.
  expect(heard).toEqual([]);
  await tapCall({});
  expect(heard).toHaveLength(1);
  // The end was fixed at ten seconds after the start of the test, so this wait outlasts the call.
  // The icon is still there to be tapped, since no update of the tile has removed it.
  expect(await tapCall({}, 10_000)).toContain('召唤已经结束');
  // The refresh after the tap has taken the icon away; a missing container counts like an empty
  // one.
  expect(game.find(ControlIcons)?.numChildren ?? 0).toBe(0);
});

/*
 * Plays the HUD through a whole client: the tests enter the world, change the player's data or
 * send bus events, let game time run and then look at texts, visibility and places. `enterCity`
 * gives them a common start, and `heard` records which events a tap or a scene sends out.
 * Questions that other features would answer are replaced with `answer`, which returns a function
 * that restores the old answers. Since the HUD often reacts a frame or an animation later, the
 * `run` between a change and its check matters.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { OnlineTimeManager } from '#activity/onlineTime/OnlineTimeManager';
import { LoginContoller } from '#boot/login/LoginContoller';
import { LayerManager } from '#core/app/LayerManager';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { CountryManager } from '#country/nation/CountryManager';
import { CountryPanelType } from '#country/nation/constants';
import { M_VOTE_INFO } from '#country/nation/messages';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { type GuidePoint, tutorial } from '#guide/tutorial/tutorial';
import { DragonArteryManager } from '#hero/artery/DragonArteryManager';
import { HeroFormationManager } from '#hero/collection/HeroFormationManager';
import { BagManager } from '#items/bag/BagManager';
import { BagView } from '#items/bag/BagView';
import { ResourceGetPanel } from '#items/resourceGet/ResourceGetPanel';
import { MilitaryRankManager } from '#player/rank/MilitaryRankManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { MapManager } from '#pve/campaign/data/MapManager';
import { changePlayer } from '#sandbox/game/player';
import { FriendManager } from '#social/friend/FriendManager';
import { countHeld } from '#test/game/countHeld';
import { answer } from '#test/game/otherFeatures';
import { enterWorld, playGame } from '#test/game/startClient';
import { ThingTipIcon } from '#ui/redTip/ThingTipIcon';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { cityQuestions } from '../city/cityQuestions';
import { type ContestState, hudQuestions } from './hudQuestions';
import { MainUI } from './MainUI';
import { MainUIController } from './MainUIController';
import { MainUIManager } from './MainUIManager';

/**
 * Used without its class from here on, so it must not need `this`.
 */
const { send } = GameDispatcher;

/**
 * Brings the player into the city with no window open. What has opened within the first 2500 is
 * closed, and the second wait lets the closing finish, so that later taps reach the buttons.
 */
async function enterCity() {
  const game = await enterWorld();
  await game.run(2500);
  PopPanelManager.getInstance().closeAll();
  await game.run(500);
  return { game, hud: game.find(MainUI) as MainUI };
}

/**
 * Returns a live list that grows as the events arrive, in their order. Tests that check several
 * rows empty it with `splice(0)` between them.
 */
function heard(...types: string[]): string[] {
  const log: string[] = [];
  for (const type of types) GameDispatcher.getInstance().addEventListener(type, () => log.push(type));
  return log;
}

/**
 * `more` is spread last, so it overrides the defaults, which stand for a player who hasn't signed
 * up and has no award waiting.
 */
const contestIn = (stage: string, more: Partial<ContestState> = {}): ContestState => {
  return { stage, isSignUp: false, camp: 2, hasAward: false, zhengbaSignUpTip: false, ...more };
};
/**
 * Looks only at the button's direct children; a dot deeper inside wouldn't be found.
 */
const hasDot = (button: DisplayObject) => button.children.some((child) => child instanceof ThingTipIcon);

test('a loss shows at once, a gain when it has flown in, and what a battle won when the HUD is back', async () => {
  const { game, hud } = await enterCity();
  MainUIManager.getInstance().moneyPoint = { x: 100, y: 500 };
  // The player starts with 20000 gold, 500000 copper and 100 power. So gold rises by 50, while
  // copper falls by 490001 and power by 13.
  changePlayer(game.server, { goldCoin: 20_050, copperCoin: 9_999, curPower: 87 });
  await game.run(100);
  // After 100 the losses are already in the counters, but the gold still shows its old value, as
  // the 50 is on its way.
  expect([hud.gTxtYuanBao.text, hud.gTxtCopper.text, hud.gTxtPower.text]).toEqual(['20000', '9999', '87']);
  expect(game.texts()).toEqual(expect.arrayContaining(['-490001', '-13']));
  // The starting point serves one flight only and is then cleared, so the next gain doesn't start
  // from an old place.
  expect(MainUIManager.getInstance().moneyPoint).toBeNull();
  await game.run(800);
  expect(hud.gTxtYuanBao.text).toBe('20050');
  // The pattern keeps texts that begin with a sign and a digit. By now the two losses have gone,
  // and only the gain is left.
  expect(game.texts().filter((text) => /^[+-]\d/.test(text))).toEqual(['+50']);

  // What still flies to the counters would lie over the clouds between two scenes, and over the battle.
  const flying = () => LayerManager.topPopLayer.children.flatMap(({ children }) => children).length;
  changePlayer(game.server, { copperCoin: 12_000 });
  await game.run(100);
  send(EventName.LOADING_SCENE_OPEN_COMPLETE);
  // The end of the loading removes what is flying, yet the counter keeps the old 9999 until its
  // time comes.
  expect([flying(), hud.gTxtCopper.text]).toEqual([0, '9999']);
  await game.run(800);
  // From ten thousand on, the counter shortens the number: 12000 is written as 1.2 with the
  // character for ten thousand.
  expect(hud.gTxtCopper.text).toBe('1.2万');
  changePlayer(game.server, { copperCoin: 12_002 });
  await game.run(100);
  // A gain of 2 has two objects in flight, which gives the hiding below something to remove.
  expect(flying()).toBe(2);
  send(EventName.HIDE_MAIN_UI);
  expect(flying()).toBe(0);
  // Wood goes from 200000 to 215000 while the HUD is hidden. Nothing may fly now; the +15000 is
  // shown when the HUD is back.
  changePlayer(game.server, { wood: 215_000 });
  await game.run(100);
  expect(flying()).toBe(0);
  // The server also sends this after a reconnection during the battle.
  send(EventName.GAME_START);
  // The controller still holds its HUD during the battle, and `initUI` leaves an existing one
  // alone. So nothing is put on the stage.
  expect(game.find(MainUI)).toBeNull();
  send(EventName.SHOW_MAIN_UI);
  await game.run(900);
  expect(game.texts()).toEqual(expect.arrayContaining(['21.5万', '+15000']));
});

test('the head follows the player, and the bar his experience', async () => {
  const { game, hud } = await enterCity();
  // A camp of 0 means that no nation is chosen, so the country's icon has to be hidden.
  changePlayer(game.server, { name: '玄德', fight: 13_500, vipLevel: 3, camp: 0 });
  hud.mainCityVo.mainCityLevel = 11;
  await game.run();
  expect(game.texts()).toEqual(expect.arrayContaining(['玄德', '13500', '贵族3']));
  expect([hud.gTxtLevel.text, hud.gImgCountryIcon.visible]).toEqual(['11', false]);
  // The marker is measured from here, since the test knows only how far it moves, not where the
  // skin puts it.
  const start = hud.gProgressEffect.x;
  // The marker's way is 169 long: a quarter of it is 42.25, expected as 42. Experience of 1200 out
  // of 1000 is held at the full bar, and a total of 0 gives an empty bar instead of a division by
  // zero.
  for (const [currentExp, totalExp, share, marker] of [
    [250, 1000, 0.25, 42],
    [1200, 1000, 1, 169],
    [5, 0, 0, 0],
  ]) {
    hud.mainCityVo.setProgress(11, currentExp, totalExp);
    await game.run();
    expect([hud.gExpBar.crop?.width, hud.gProgressEffect.crop?.width]).toEqual([share, share]);
    expect(hud.gExpBlock.x - start).toBe(marker);
  }
});

test('buttons lead on, one tap at a time and when the tutorial lets them; between them the city is touched', async () => {
  const { game, hud } = await enterCity();
  const log = heard(EventName.SHOW_MAIL_PANEL, EventName.SHOW_HERO_ENTER_PANEL);
  // While this answer holds, the tutorial forbids clicks, so the first tap on the heroes' button
  // must send nothing.
  const allow = answer(tutorial, { checkGameClickEnable: () => false });
  await game.tap('武将');
  allow();
  await game.tap('邮件');
  // This tap comes right after the one on the mail and is dropped, although the tutorial allows
  // it. So the log holds the mail's event alone.
  await game.tap('武将');
  expect(log).toEqual([EventName.SHOW_MAIL_PANEL]);
  PopPanelManager.getInstance().closeAll();
  await game.run(500);

  let touches = 0;
  // Counts touches that land on the HUD or on something in it. The drags below start in gaps
  // between the buttons, so the count must stay 0.
  hud.addEventListener(EngineTouchEvent.TOUCH_BEGIN, () => touches++);
  for (const [x, y] of [
    [320, 560],
    [420, 300],
    [250, hud.height - 165],
    [380, 700],
  ]) {
    await game.drag({ x, y }, { x, y: y - 100 });
  }
  expect(touches).toBe(0);

  // A button is named by its caption or given as an object; the wood counter has no fixed caption,
  // since its text is a number.
  for (const [button, Window] of [
    ['背包', BagView],
    [hud.gTxtWood, ResourceGetPanel],
  ] as const) {
    await game.tap(button);
    await game.run(500);
    expect(game.find<DisplayObject>(Window)).not.toBeNull();
    PopPanelManager.getInstance().closeAll();
    await game.run(500);
  }
  // An unknown button would give the corner at 0, 0, so this also shows that the layout has stored
  // the bag's place.
  expect(MainUIManager.getInstance().getMainUIBtnPoint(SystemIconID.MAIN_BAG)).toMatchObject({
    x: 225,
    y: hud.height - 90,
  });
});

test('the nation and the contest say what keeps the player out', async () => {
  const { game, hud } = await enterCity();
  const { OPEN_COUNTRY_VIEW, OPEN_CHOOSE_COUNTRY_PANEL, OPEN_COUNTRY_CITY_VIEW } = EventName;
  const { SHOW_ZHENGBA, OPEN_ZHENGBA_SEASON_PANEL } = EventName;
  const log = heard(
    OPEN_COUNTRY_VIEW,
    OPEN_CHOOSE_COUNTRY_PANEL,
    OPEN_COUNTRY_CITY_VIEW,
    SHOW_ZHENGBA,
    OPEN_ZHENGBA_SEASON_PANEL,
  );
  // This player meets the conditions of the nation and the levy, and those of level and age for
  // the contest. Each row changes only what it is about, so a refusal has a single cause.
  const usual = { level: 20, camp: 1, age: 20, contest: contestIn('NOT_OPEN') };
  // A row holds the button's caption, the changes to the usual state, the words expected on the
  // screen (null for no check) and the events expected from the tap. A missing nation leads to the
  // choice of one from the nation's button, but not from the levy's.
  const cases: [string, Partial<typeof usual>, string | null, string[]][] = [
    ['国家', { level: 4 }, '主城达到5级后开启', []],
    ['国家', { camp: 0 }, '请先选择国家', [OPEN_CHOOSE_COUNTRY_PANEL]],
    ['国家', {}, null, [OPEN_COUNTRY_VIEW]],
    ['征收', { camp: 0 }, '请先选择国家', []],
    ['征收', {}, null, [OPEN_COUNTRY_CITY_VIEW]],
    ['争鼎', { age: 3 }, '开服第15天开启', []],
    ['争鼎', { level: 19 }, '主城达到20级后开启', []],
    ['争鼎', {}, '争鼎尚未开启', []],
    ['争鼎', { contest: contestIn('COMPETITION') }, null, [OPEN_ZHENGBA_SEASON_PANEL]],
    ['争鼎', { contest: contestIn('COMPETITION', { isSignUp: true }) }, null, [SHOW_ZHENGBA]],
  ];
  let state = usual;
  // The answer reads `state` when it is asked, so it follows the loop below without being set
  // again.
  answer(hudQuestions, { contest: () => state.contest });
  for (const [button, changes, word, events] of cases) {
    state = { ...usual, ...changes };
    hud.mainCityVo.mainCityLevel = state.level;
    hud.selfPlayerVo.campid = state.camp;
    // The server's age is set by moving its opening back in seconds: 3 days are 259200. At that
    // age the contest, due on day 15, is still closed, while the usual 20 days are enough.
    CampaignHallManager.getInstance().openServerTime = GameManager.getInstance().clientTime - state.age * 86_400;
    await game.run(2500);
    PopPanelManager.getInstance().closeAll();
    await game.tap(button);
    await game.run(200);
    // Emptying the log here keeps one row's events out of the next; the caption is the message if
    // the row fails.
    expect(log.splice(0), button).toEqual(events);
    if (word) expect(game.texts()).toContain(word);
  }
});

test('each scene closes the others and has its own buttons and widgets', async () => {
  const contact = vi.fn();
  // The contact button is shown only if the host offers `contact`, so one is put in place for this
  // test and taken away at its end.
  vi.stubGlobal('miniGameHost', { contact });
  onTestFinished(() => void vi.unstubAllGlobals());
  const { game, hud } = await enterCity();
  const [onlineAward, contestRadar] = [new Container(), new Container()];
  // Any state other than 3 means that awards are left, so the view is due in the campaign.
  OnlineTimeManager.getInstance().onlineAwardStates = 1;
  const given: DisplayObject[] = [];
  // Call-up icons are taken with `pop` and handed back with `push`, so `given` collects those that
  // the HUD returns.
  const callUp = { pop: () => new Container(), push: (item: DisplayObject) => given.push(item) };
  answer(hudQuestions, {
    makeView: { onlineAward: () => onlineAward, contestRadar: () => contestRadar },
    warnings: [() => true],
    contest: () => contestIn('COMPETITION'),
    callUps: () => Array(7).fill(callUp),
  });
  send(EventName.UPDATE_SUPER_VIP_ICON, true);
  // Entering a scene has to send the hide events of the three others, but not its own, which would
  // close what was just opened.
  const { HIDE_MAINCITY_MAP, HIDE_CITY_MAP, HIDE_ZHENGBA, LEAVE_WARFARE_MAP } = EventName;
  const hides = [HIDE_MAINCITY_MAP, HIDE_CITY_MAP, HIDE_ZHENGBA, LEAVE_WARFARE_MAP];
  const log = heard(...hides);
  const { gGroupHead: head, gBtnMapWarning: warning, gBtnCity_1: home } = hud;
  const others = { head, warning, onlineAward, contestRadar, queues: hud.bars.gLeftIconBar };
  const captions = ['世界', '回城', '征战', '征收', '返回蜀都', '尊享', '客服'];
  // A row holds the event that shows the scene, the hide event that must not be sent, the captions
  // and widgets expected, the home button's distance from the right edge and the warning's height
  // above the bottom. Null stands for a hidden button. The first scene is the campaign, so the
  // warning is missing there although its answer is yes.
  const cases = [
    [EventName.SHOW_CITY_MAP_COMPLETE, HIDE_CITY_MAP, '世界 回城 onlineAward', 187, null],
    [EventName.SHOW_ZHENGBA_COMPLETE, HIDE_ZHENGBA, '世界 回城 返回蜀都 warning contestRadar', 4, 528],
    [EventName.ENTER_WARFARE_MAP_COMPLETE, LEAVE_WARFARE_MAP, '回城 征战 征收 warning', null, 528],
    [
      EventName.SHOW_MAINCITY_MAP_COMPLETE,
      HIDE_MAINCITY_MAP,
      '世界 征战 征收 尊享 客服 head warning queues',
      null,
      398,
    ],
  ] as const;
  hud.bars.openBottom(true);
  for (const [shown, spared, expected, homeMargin, warningHeight] of cases) {
    send(shown);
    await game.run(500);
    // A widget counts as seen only if it is visible and also on the stage, since a view that was
    // made but not added can be visible too.
    const parts = Object.entries(others).filter(([, part]) => part.visible && part.stage);
    const seen = [...captions.filter((text) => game.texts().includes(text)), ...parts.map(([name]) => name)];
    expect(seen.join(' ')).toBe(expected);
    expect(log.splice(0)).toEqual(hides.filter((hide) => hide !== spared));
    expect(home.visible ? hud.width - home.x - home.width : null).toBe(homeMargin);
    expect(warning.visible ? hud.height - warning.y : null).toBe(warningHeight);
    // The checks after this are only about the contest's scene; the other rows end here.
    if (spared !== HIDE_ZHENGBA) continue;
    expect(SceneManager.getInstance().sceneId).toBe(Scene_Type.ZHENGBA);
    // Seven call-ups are offered, but only five are shown, 72 apart.
    expect(hud.gZhengbaCallUpIconCon.children.map(({ y }) => y)).toEqual([0, 72, 144, 216, 288]);
  }
  // Leaving the contest has handed all five icons back.
  expect(given).toHaveLength(5);
  await game.tap('客服');
  expect(contact).toHaveBeenCalledOnce();

  // The last row has left the game in the main city, where the warning is otherwise shown. So only
  // the minimap decides here.
  for (const isMiniMapOpen of [true, false]) {
    send(EventName.SHOW_World_MAP_STATES, isMiniMapOpen);
    await game.run(100);
    expect(warning.visible).toBe(!isMiniMapOpen);
  }
});

test('red dots come and go with their reasons', async () => {
  // These answers take away other reasons for a dot, so that a row's own reason is what makes it
  // appear.
  answer(hudQuestions.dots, { hero: [], head: [] });
  answer(MilitaryRankManager.prototype, { checkBubble: () => false });
  answer(HeroFormationManager.prototype, { hasFormationTipsIcon: () => false });
  const { game, hud } = await enterCity();
  const yes = () => true;
  // Wrapped in a function, so that the answers are replaced only when the row's turn comes, not
  // while the table is being built. The result is the function that undoes it.
  const ask = (answers: Partial<typeof hudQuestions>) => () => answer(hudQuestions, answers);
  const country = CountryManager.getInstance();
  // Gives a reason and its undoing in one: running `freeBuilds(1)()` sets one free build and
  // returns `freeBuilds(0)`, which sets none when it is called in turn.
  const freeBuilds = (count: number) => (): (() => void) => {
    country.getCountryBuildInfoVo().buildLeftFreeCount = count;
    country.checkRedTip(CountryPanelType.COUNTRY_BUILD);
    return freeBuilds(0);
  };
  const helpWanted = () => {
    const spy = vi.spyOn(country, 'getHasRedTips').mockReturnValue(true);
    return () => spy.mockRestore();
  };
  const arteryWaits = () => {
    const spy = vi.spyOn(DragonArteryManager.getInstance(), 'isBreakShowBubble').mockReturnValue(true);
    return () => spy.mockRestore();
  };
  // The award is the same in both rows that use this; only the gathered time differs. With 1 there
  // is no dot yet, with 28800 there is.
  const gathered = (accTime: number) => () => {
    const campaign = MapManager.getInstance();
    campaign.loopAwardInfo = { awardlist: [{ tid: 100011, count: 1 }], accTime, endTime: 0 };
    return () => Object.assign(campaign, { loopAwardInfo: null });
  };
  hud.mainCityVo.mainCityLevel = 20;
  // The season contest runs only from the server's third week on, so the server has to be older.
  CampaignHallManager.getInstance().openServerTime -= 30 * 86_400;
  // A row holds the button, a function that sets up the reason and returns its undoing, and
  // whether a dot is expected. Rows with false are near misses: too little time gathered, or a
  // sign-up whose tip is already set even though an award waits.
  const cases: [DisplayObject, () => () => void, boolean][] = [
    [hud.gBtnHero, () => answer(hudQuestions.dots, { hero: [yes] }), true],
    [hud.gBtnMoreControl, arteryWaits, true],
    [hud.gBtnCampSystem, freeBuilds(1), true],
    [hud.gBtnHelpAll, helpWanted, true],
    [hud.gBtnRegion, gathered(1), false],
    [hud.gBtnRegion, gathered(28_800), true],
    [hud.gBtnRegion, ask({ warPreviewState: () => 2 }), true],
    [hud.gBtnZhengba, ask({ contest: () => contestIn('SIGN_UP') }), true],
    [hud.gBtnZhengba, ask({ contest: () => contestIn('SIGN_UP', { zhengbaSignUpTip: true, hasAward: true }) }), false],
    [hud.gBtnZhengba, ask({ contest: () => contestIn('COMPETITION', { hasAward: true }) }), true],
  ];
  // Each row is checked twice, with its reason and without it, so a dot that stays behind fails in
  // its own row and not in a later one.
  for (const [row, [button, giveReason, shown]] of cases.entries()) {
    const undo = giveReason();
    send(EventName.REFRESH_MAIN_UI);
    await game.run();
    expect(hasDot(button), `row ${row}`).toBe(shown);
    undo();
    send(EventName.REFRESH_MAIN_UI);
    await game.run();
    expect(hasDot(button), `row ${row}, afterwards`).toBe(false);
  }

  // When the player gives his last vote, only his own record changes.
  game.server.send(M_VOTE_INFO, { startTime: game.server.now() });
  // With one vote left the dot shows. With none it has to go, though no further message about the
  // vote arrives.
  for (const campVoteCoin of [1, 0]) {
    changePlayer(game.server, { campVoteCoin });
    await game.run();
    expect(hasDot(hud.gBtnCampSystem)).toBe(campVoteCoin > 0);
  }

  // The stand-in's bag has debris enough for a hero.
  expect(hasDot(hud.gBtnBag)).toBe(true);
  // The emptied bag has nothing left to point out, so its dot goes without any event from the
  // test.
  BagManager.getInstance().keepOnly([]);
  await game.run();
  expect(hasDot(hud.gBtnBag)).toBe(false);

  // Dots that are set during a battle show after it.
  send(EventName.HIDE_MAIN_UI);
  // Mail and help centre get their dots by event while the HUD is off the stage; the hall and the
  // avatar get theirs from changed answers. Both kinds must be there on return.
  send(EventName.ADD_RIGHT_BOTTOM_ICON_BUBBLE, { id: SystemIconID.MAIL_ICON });
  send(EventName.ADD_BOTTOM_ICON_BUBBLE, { id: SystemIconID.HELP_CENTER });
  answer(cityQuestions, { playHallDots: [yes] });
  answer(hudQuestions.dots, { avatar: [yes] });
  send(EventName.SHOW_MAIN_UI);
  await game.run();
  expect([hud.gBtnMail, hud.gBtnMoreControl, hud.gBtnGameHall].map(hasDot)).toEqual([true, true, true]);
  expect(hud.gImgHeadRed.visible).toBe(true);
});

test("the newcomer's bonus goes when its time is up; the overview and its toggle move together", async () => {
  const { game, hud } = await enterCity();
  // As wide as the way the toggle has to move: when the panel stands at 0, the toggle is expected
  // at 410.
  const pandect = Object.assign(new Container(), { width: 410, height: 600 });
  answer(hudQuestions, { makeView: { pandect: () => pandect } });
  // The bonus depends on the age of the role, so the role is made older until 2 seconds are left:
  // with 3600 left, its creation moves back by 3598.
  hud.selfPlayerVo.createRoleTime -= SceneManager.getInstance().leftBuffTime - 2;
  send(EventName.REFRESH_MAIN_UI);
  await game.run();
  // The clock may show 2 or 3 seconds, so both are accepted.
  expect([hud.gGroupBuff.visible, hud.gTxtBuffTime.text]).toEqual([true, expect.stringMatching(/^00:00:0[23]$/)]);
  await game.tap(hud.gBtnQueue);
  await game.run(500);
  // The overview is called back while it is still sliding out. The new movement must replace the
  // old one, whose end would otherwise take the panel off the stage.
  send(EventName.HIDE_PANDECT_VIEW);
  await game.run(100);
  send(EventName.SHOW_PANDECT_VIEW);
  // Long enough for the slide to end and for the 2 seconds of the bonus to run out.
  await game.run(2500);
  expect(hud.gGroupBuff.visible).toBe(false);
  expect([pandect.x, pandect.stage !== null, hud.gGroupPandect.x]).toEqual([0, true, 410]);
  // During a battle the HUD is hidden.
  send(EventName.HIDE_MAIN_UI);
  await game.run(500);
  // Hiding the HUD closes the overview as well: the panel has left the stage, and the toggle is
  // back at its start.
  expect([pandect.stage, hud.gGroupPandect.x]).toEqual([null, 0]);
  send(EventName.SHOW_MAIN_UI);
  send(EventName.SHOW_PANDECT_VIEW);
  await game.run(500);
  // Changing to another scene closes the overview too, and there the toggle itself is hidden.
  send(EventName.ENTER_WARFARE_MAP_COMPLETE);
  await game.run(500);
  expect([pandect.stage, hud.gGroupPandect.visible]).toEqual([null, false]);
});

test('the tutorial points at a button, or goes on when the player is there already', async () => {
  const { game, hud } = await enterCity();
  const points: GuidePoint[] = [];
  const [recordNextGuideStep, recordGuideData] = [vi.fn(), vi.fn()];
  let place = '';
  answer(tutorial, {
    checkIsInGuide: (stage, step) => `${stage} ${step}` === place,
    // Keeps a point only if it lies in this HUD and belongs to the current step; `void` drops the
    // result of the chain, since `pointAt` is expected to return nothing.
    pointAt: (point) =>
      void (hud.contains(point.view) && place === `${point.stage} ${point.step}` && points.push(point)),
    recordNextGuideStep,
    recordGuideData,
  });
  // The loop assigns the outer `place`, which the answers above read, so each event finds the
  // tutorial at another step. Over all three steps, one record of data, one step forward and one
  // point are expected.
  for (place of ['COUNTRY 2', 'CELL_ROOM 2', 'USE_BAG_HERO_DEBRIS 1']) send(EventName.DO_NEXT_GUIDE);
  expect(recordGuideData.mock.calls).toEqual([['NOBILITY_AWARD', 1]]);
  expect(recordNextGuideStep).toHaveBeenCalledOnce();
  expect(points).toHaveLength(1);
  expect(points[0].view).toBe(hud.gBtnBag);
  // The point's own `tap` must open the bag, as the button does.
  points[0].tap();
  await game.run(300);
  expect(game.find(BagView)).not.toBeNull();
});

test('there is no HUD in the prelude; logout leaves nothing of it, and the next player gets his own', async () => {
  const { game, hud } = await enterCity();
  const controller = MainUIController.getInstance();
  // The first HUD is dropped and the rest of its work runs out, so that the counts below start
  // without one.
  controller.clear();
  await game.run(500);
  const held = countHeld(game);
  // Watched only from here on, so the lists hold what the next HUD adds and removes, not the
  // listeners of the first.
  const onBus = vi.spyOn(GameDispatcher.getInstance(), 'addEventListener');
  const offBus = vi.spyOn(GameDispatcher.getInstance(), 'removeEventListener');
  const { waiting } = held();

  const leave = answer(tutorial, { checkIsInGuide: (stage, step) => stage === 'PRELUDE' && step === 1 });
  // In the prelude this must create nothing. Without a HUD the controller has no place to give,
  // hence the null.
  controller.gameStartCallBack();
  expect(controller.getSceneIconPos(SystemIconID.MAIN_BAG)).toBeNull();
  leave();
  FriendManager.getInstance().setFriendBubbleCount('7');
  // The test doesn't let any time pass from here on, so only the HUD's own changes are seen.
  controller.gameStartCallBack();
  // The old HUD still leads to the player's record, as nobody has logged out. The changed food and
  // the opening bar give the new HUD work that is unfinished when it is cleared.
  hud.selfPlayerVo.food = 5;
  hud.selfPlayerVo.dispatchEventWith(SelfPlayerVo.MONEY_UPDATE);
  game.find(MainUI)?.bars.openBottom(true);
  expect(held().waiting).toBeGreaterThan(waiting);
  controller.clear();
  // Back at the earlier count, so nothing that the HUD started is still waiting.
  expect(held().waiting).toBe(waiting);
  // Sorted, because the order of removal doesn't matter; a listener that was added but not removed
  // would make the lists differ.
  expect(offBus.mock.calls.map(([type]) => type).sort()).toEqual(onBus.mock.calls.map(([type]) => type).sort());

  send(EventName.START_GAME_VIEW);
  expect(game.find(MainUI)).not.toBeNull();
  // Set for this player just before the logout. The next one must not inherit it, so the last
  // check expects the VIP button to be hidden.
  send(EventName.UPDATE_SUPER_VIP_ICON, true);
  LoginContoller.getInstance().refreshWebToLogin2();
  expect(game.find(MainUI)).toBeNull();
  await playGame(game);
  const next = game.find(MainUI);
  // A different record shows that the new HUD reads the new player, not the one who left.
  expect(next?.selfPlayerVo).not.toBe(hud.selfPlayerVo);
  expect([next?.gTxtFood.text, next?.gBtnVip.visible]).toEqual(['20万', false]);
});

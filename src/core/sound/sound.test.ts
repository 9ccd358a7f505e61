/*
 * Runs the sound code in a simulated game, puts time forward with `game.run`, and judges the
 * result mostly by the playbacks that `SoundDataManager` lists as running. Each test starts with a
 * new game and a table of four sounds, since a number without a row plays nothing. Some tests
 * replace the network's answer to make a file late or missing.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ResourceManager } from '#engine/res/ResourceManager';
import { TestGame } from '#test/game/TestGame';
import { Scene_Type, SceneManager } from '../app/SceneManager';
import { EventName } from '../bus/EventName';
import type { LumEvent } from '../bus/LumEvent';
import { GameManager } from '../state/GameManager';
import { BGMController } from './BGMController';
import { SoundDataManager } from './SoundDataManager';
import { SoundManager } from './SoundManager';
import { SoundUtil } from './SoundUtil';

const CLICK = 2004;
const CITY = 1001;

let game: TestGame;
let sounds: SoundDataManager;
beforeEach(() => {
  game = new TestGame();
  sounds = SoundDataManager.getInstance();
  const music = (res: string) => ({ res, playtimes: 0, addabled: 0 });
  SoundManager.getInstance().parseData({
    1001: music('city'),
    1002: music('world'),
    1003: music('fight'),
    2004: { res: 'click', playtimes: 1, addabled: 1 },
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * The names of the running sounds, taken from their addresses: `city click` for two of them, and
 * an empty string for silence.
 */
const playing = () => [...sounds.gPlayingDic.keys()].map((url) => /(\w+)\.mp3/.exec(url)?.[1]).join(' ');

test('sounds are loaded, played several times at once, and let go of when nobody hears them', async () => {
  const url = 'resource/assets/sound/drum.mp3';
  const news: string[] = [];
  for (const type of [SoundDataManager.SOUND_DATA_READY, SoundDataManager.SOUND_DATA_ERROR]) {
    sounds.addEventListener(type, ({ data }: LumEvent<string>) => news.push(`${type} ${data}`));
  }
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
  ResourceManager.getInstance().setFetch(async () => new Response(null, { status: 404 }));
  sounds.loadSound(url);
  await game.run();
  game.online();
  sounds.loadSound(url);
  // The file is still being loaded, so `Sound.load` ignores this second request, and only one
  // `SOUND_DATA_READY` follows.
  sounds.loadSound(url);
  expect(sounds.play(url)).toBeNull();
  await game.run(100);
  expect(news).toEqual([`SOUND_DATA_ERROR ${url}`, `SOUND_DATA_READY ${url}`]);

  sounds.play(url);
  sounds.play(url)?.stop();
  expect(sounds.gPlayingDic.get(url)).toHaveLength(1);
  await game.run(1500);
  expect(sounds.isMusicPlaying(url)).toBe(false);
  const music = sounds.play(url, 0, 0);
  const minutes = (count: number) => {
    // 120 steps of 500 ms make a minute, so 8 minutes are 480,000 ms, longer than even a short
    // sound is kept unused.
    for (let i = 0; i < count * 120; i++) game.engine.clock.advance(500);
  };
  minutes(8);
  expect(sounds.isSoundReady(url)).toBe(true);
  // The end of a playback sets `lastUseTime`, so the time until the release counts from here.
  music?.stop();
  minutes(8);
  expect(sounds.isSoundReady(url)).toBe(false);
});

test('the music is that of the scene: at once in fights, elsewhere after some silence', async () => {
  const controller = BGMController.getInstance();
  controller.init();
  GameManager.getInstance().isGameStart = true;
  controller.gameStartCallBack();
  await game.run(4900);
  expect(playing()).toBe('');
  // The silence lasts 5000 ms: at 4900 the timer is still waiting, and at 5100 it has run.
  await game.run(200);
  expect(playing()).toBe('city');
  // A reconnection calls this again. Without the `started` flag, `checkBGM` would stop the music
  // and wait another 5 seconds.
  controller.gameStartCallBack();
  await game.run();
  expect(playing()).toBe('city');

  const scenes = SceneManager.getInstance();
  scenes.sceneId = Scene_Type.WARWORLD_MAP;
  await game.run(3000);
  controller.dispatcherEvent(EventName.ENTER_FIGHT);
  await game.run(6000);
  expect(playing()).toBe('fight');
  scenes.sceneId = Scene_Type.MAINCITY_MAP;
  expect(playing()).toBe('');

  // If the player leaves the game before the music has started, it starts when he comes back.
  controller.dispatcherEvent(EventName.GAME_PAUSE);
  // The pause has already set the city's music through `begin`, but `silenced` holds it back until
  // the game resumes.
  await game.run(6000);
  expect(playing()).toBe('');
  controller.dispatcherEvent(EventName.GAME_RESUME);
  await game.run();
  expect(playing()).toBe('city');
  controller.clear();
  // `clear` has set the music to none and stopped the timer, so resuming finds nothing to start.
  controller.dispatcherEvent(EventName.GAME_RESUME);
  await game.run(6000);
  expect(playing()).toBe('');
});

test('both switches obey at once and outlast the client', async () => {
  const store = new Map<string, string>();
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => store.get(key) ?? null,
    setItem: (key: string, text: string) => store.set(key, text),
  });
  SoundUtil.playMusicSound(CITY);
  SoundUtil.playEffectSound(CLICK);
  await game.run(50);
  expect(playing()).toBe('city click');
  // Switching effects off doesn't stop one that is running, so the click needs this time to end by
  // itself.
  await game.run(500);
  SoundUtil.canPlayMusicSound = false;
  SoundUtil.canPlayEffectSound = false;
  SoundUtil.playEffectSound(CLICK);
  expect(playing()).toBe('');
  SoundUtil.canPlayMusicSound = true;
  expect(playing()).toBe('city');
  SoundManager.getInstance().saveLocalSetting();
  expect([...store]).toEqual([['sgh5soundlocalKey', '{"sound":false,"music":true}']]);
  // The new game's `SoundManager` reads the stored switches in its constructor.
  new TestGame();
  expect([SoundUtil.canPlayEffectSound, SoundUtil.canPlayMusicSound]).toEqual([false, true]);
});

test('an effect that comes too late is left out', async () => {
  let answer: (response: Response) => void = () => {};
  ResourceManager.getInstance().setFetch(() => new Promise((resolve) => (answer = resolve)));
  SoundUtil.playEffectSound(CLICK);
  // The effect may be at most 500 ms late. After 600 its file is still kept, so the next click
  // plays at once.
  await game.run(600);
  answer(new Response(new Uint8Array(100)));
  await game.run();
  expect(playing()).toBe('');
  SoundUtil.playEffectSound(CLICK);
  expect(playing()).toBe('click');
});

test('a volley in one moment is heard once, and two shots after each other twice', async () => {
  SoundUtil.playEffectSound(CLICK);
  await game.run(100);
  // The first click, which had to load the file, was played before this spy and isn't counted.
  const play = vi.spyOn(sounds, 'play');
  SoundUtil.playEffectSound(CLICK);
  SoundUtil.playEffectSound(CLICK);
  expect(play).toHaveBeenCalledTimes(1);
  // Two starts need a gap of at least 40 ms; the second click above came after 0, this one comes
  // after 50.
  await game.run(50);
  SoundUtil.playEffectSound(CLICK);
  expect(play).toHaveBeenCalledTimes(2);
});

test('music that the network has withheld begins in the same place, once its file comes', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  ResourceManager.getInstance().setFetch(async () => new Response(null, { status: 404 }));
  SoundUtil.playMusicSound(CITY);
  await game.run(6000);
  game.online();
  await game.run(8000);
  // The wait doubles with each failure, so a working network doesn't bring the music at once:
  // there is none after 14,000 ms, but it plays by 16,500.
  expect(playing()).toBe('');
  await game.run(2500);
  expect(playing()).toBe('city');
});

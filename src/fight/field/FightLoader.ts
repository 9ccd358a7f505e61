import type { LumEvent } from '#core/bus/LumEvent';
import { MovieClipDataManager } from '#core/clip/MovieClipDataManager';
import { Image } from '#core/picture/Image';
import { type LoadedFile, RESProxy } from '#core/res/RESProxy';
import { SoundDataManager } from '#core/sound/SoundDataManager';
import { UrlManager } from '#core/url/UrlManager';
import { Subscriptions } from '#engine/events/Subscriptions';
import { ResourceManager } from '#engine/res/ResourceManager';
import { heroRows } from '#hero/config/heroRows';
import type { FightVo } from '../data/FightVo';

const SHEETS = [
  'fightField_json',
  'fightAction_json',
  'fight_new_json',
  'front_fightHurt_json',
  'font_fightAttackAttr_json',
  'front_fightAtt_json',
  'front_fightAttack_json',
  'front_fightRound_json',
  'fight50_json',
  'front_fightTreat_json',
];
/** Those further down a side's list are substitutes, whose sheets have time. */
const STARTERS = 6;

export const clipFiles = (url: string): string[] => [`${url}.json`, `${url}.png`];

function bodyFiles({ attHeroList, defHeroList }: FightVo): string[] {
  const attackers = attHeroList.slice(0, STARTERS);
  const models = attackers.flatMap(({ body, tid }) => [body, heroRows.table.get(tid)?.heroModelId ?? 0]);
  return [
    ...models.filter(Boolean).map((model) => UrlManager.getBodyURL2(model, true)),
    ...defHeroList.slice(0, STARTERS).map(({ body }) => UrlManager.getBodyURL2(body, false)),
  ].flatMap(clipFiles);
}

/**
 * Fetches what a fight shows, and has it ready until the fight is over: a skill may be the first of its kind after
 * minutes. What can't be had counts as done, and sounds aren't waited for.
 */
export class FightLoader {
  private readonly heard = new Subscriptions(this);
  private held: readonly string[] = [];
  private waiting = new Set<string>();
  private gResCount = 0;

  constructor(
    private readonly onProgress: (share: number) => void,
    private readonly onReady: () => void,
  ) {}

  loadRes(fight: FightVo, further: readonly string[]): void {
    const proxy = RESProxy.getInstance();
    // It has to hear of a file before we do, or the last animation would be incomplete when the fight is ready.
    const clips = MovieClipDataManager.getInstance();
    const urls = new Set([...fight.skillResList, ...further, ...bodyFiles(fight)]);
    this.cancel();
    this.waiting = new Set([...urls, ...SHEETS]);
    this.gResCount = this.waiting.size + fight.skillSoundList.length;
    this.heard.add(proxy, RESProxy.GET_RES_BY_URL_COMPLETE, ({ data }: LumEvent<LoadedFile>) => this.finish(data.url));
    for (const type of [RESProxy.GET_RES_BY_URL_ERROR, RESProxy.GET_RES_ASYNC_COMPLETE, RESProxy.GET_RES_ASYNC_ERROR]) {
      this.heard.add(proxy, type, ({ data }: LumEvent<string>) => this.finish(data));
    }
    for (const url of urls) {
      // An effect is left out unless the animations' cache has it; its files alone don't count.
      if (url.endsWith('.json')) clips.loadMovieClipData(url.slice(0, -'.json'.length));
      proxy.getResByUrl(url);
    }
    for (const name of SHEETS) proxy.getResAsync(name);
    this.held = [...this.waiting];
    for (const key of this.held) ResourceManager.getInstance().retain(key, this);
    for (const url of fight.skillSoundList) SoundDataManager.getInstance().loadSound(url);
  }

  /** Nobody waits for the fight any more, or looks at it. */
  cancel(): void {
    this.heard.end();
    const { held } = this;
    this.held = [];
    for (const key of held) {
      ResourceManager.getInstance().letGo(key, this);
      // Who skips battles never sees most of their pictures. Animations have a cache that looks after theirs.
      if (/\.(png|jpg)$/.test(key) && !held.includes(key.replace(/png$/, 'json'))) Image.touch(key);
    }
  }

  private finish(key: string): void {
    if (!this.waiting.delete(key)) return;
    this.onProgress(1 - this.waiting.size / this.gResCount);
    if (this.waiting.size) return;
    this.heard.end();
    this.onReady();
  }
}

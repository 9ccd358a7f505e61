import { MovieClipDataManager } from '#core/clip/MovieClipDataManager';
import { Image } from '#core/picture/Image';
import { SoundDataManager } from '#core/sound/SoundDataManager';
import { UrlManager } from '#core/url/UrlManager';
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
/** The number of units that begin the fight. Further ones are substitutes, whose pictures are needed later. */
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
 * Loads the files that a fight needs, and keeps them until it is over, since a skill may be used for the first time
 * after minutes. Files that fail to load don't stop the fight, and it doesn't wait for sounds.
 */
export class FightLoader {
  /** The files of the fight that is being loaded or shown. */
  private held: readonly string[] = [];

  constructor(
    private readonly onProgress: (share: number) => void,
    private readonly onReady: () => void,
  ) {}

  async loadRes(fight: FightVo, further: readonly string[]): Promise<void> {
    this.cancel();
    const resources = ResourceManager.getInstance();
    const urls = new Set([...fight.skillResList, ...further, ...bodyFiles(fight)]);
    for (const url of urls) {
      // An effect is shown only if the animations' cache has it, so its loaded files are put there.
      if (url.endsWith('.json')) MovieClipDataManager.getInstance().loadMovieClipData(url.slice(0, -'.json'.length));
    }
    const held = [...urls, ...SHEETS];
    this.held = held;
    const loading = resources.loadScene(held, (share) => this.held === held && this.onProgress(share));
    for (const key of held) resources.retain(key, this);
    for (const url of fight.skillSoundList) SoundDataManager.getInstance().loadSound(url);
    await loading;
    if (this.held === held) this.onReady();
  }

  /** Call this when the fight is no longer wanted, or is over. */
  cancel(): void {
    const { held } = this;
    this.held = [];
    for (const key of held) {
      ResourceManager.getInstance().letGo(key, this);
      // A player who skips battles never sees most pictures. `touch` marks them as used, since pictures that were never
      // used wouldn't be released. The animations' cache does this itself.
      if (/\.(png|jpg)$/.test(key) && !held.includes(key.replace(/png$/, 'json'))) Image.touch(key);
    }
  }
}

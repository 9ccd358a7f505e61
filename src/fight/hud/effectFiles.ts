import { UrlManager } from '#core/url/UrlManager';
import { EffectManager } from '#ui/effect/EffectManager';
import { clipFiles } from '../field/FightLoader';

/** What has to be loaded for these effects; an unknown one needs nothing. */
export function effectFiles(...effectIds: number[]): string[] {
  return effectIds
    .flatMap((id) => EffectManager.getEffectConfigVo(id)?.src || [])
    .flatMap((src) => clipFiles(UrlManager.getEffectURL(src)));
}

import type { RenderGroup } from 'pixi.js';
import { lacksPictures } from '../res/lacksPictures';
import type { DisplayObject } from './DisplayObject';
import { emptiedTimes } from './emptiedCard';

const CHANGES = ['onChildUpdate', 'onChildViewUpdate', 'removeChild'] as const;
const watched = new WeakSet<RenderGroup>();

/**
 * PixiJS draws a cache again only when it is told to. Pictures arrive when they like, so here whatever changes
 * below a cached object does that, and so does the loss of what was painted, even while the object is off the stage.
 * PixiJS uses its groups again for others, hence the note of those that know.
 */
export function refreshCache(group: RenderGroup): void {
  if (watched.has(group)) return;
  watched.add(group);
  for (const name of CHANGES) {
    const change = group[name];
    group[name] = (child: never) => {
      if (group.isCachedAsTexture) group.updateCacheTexture();
      change.call(group, child);
    };
  }
  let isDue = group.textureNeedsUpdate;
  let painted = emptiedTimes();
  Object.defineProperty(group, 'textureNeedsUpdate', {
    get: () => isDue || painted !== emptiedTimes(),
    // PixiJS says false just before it paints, and pictures may be on their way back to the card then.
    set: (value: boolean) => {
      isDue = value || lacksPictures(group.root as unknown as DisplayObject);
      painted = emptiedTimes();
    },
  });
}

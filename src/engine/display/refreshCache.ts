import type { RenderGroup } from 'pixi.js';
import { lacksPictures } from '../res/lacksPictures';
import type { DisplayObject } from './DisplayObject';
import { emptiedTimes } from './emptiedCard';

const CHANGES = ['onChildUpdate', 'onChildViewUpdate', 'removeChild'] as const;
const watched = new WeakSet<RenderGroup>();

/**
 * Makes PixiJS draw a cached object again when one of its children changes, for example because a picture has been
 * loaded, and when the graphics card has lost the cached picture. By default, code has to request this. PixiJS uses its
 * render groups again for other objects, so `watched` has those that were already changed.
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
    // PixiJS sets this to false just before it draws. If some pictures aren't on the graphics card at that moment, the
    // object has to be drawn once more later.
    set: (value: boolean) => {
      isDue = value || lacksPictures(group.root as unknown as DisplayObject);
      painted = emptiedTimes();
    },
  });
}

import { reportFault } from '../base/fault';
import { single } from '../base/single';
import { ResourceManager } from '../res/ResourceManager';

/** Loads pictures and other resources by their names. */
interface AssetAdapter {
  /** Calls back with the resource and its `source`, if possible at once. The resource is null if it can't be loaded. */
  getAsset(source: string, callback: (asset: unknown, source: string) => void, owner: unknown): void;
}

const byResourceManager: AssetAdapter = {
  getAsset(source, callback, owner) {
    const resources = ResourceManager.getInstance();
    const there = resources.get(source);
    const answer = (asset: unknown) => callback.call(owner, asset, source);
    if (there) return answer(there);
    resources.load(source).then(answer, (error) => {
      const { missing } = single(Assets);
      // Each missing picture is reported only once, since the view that shows it requests it again and again.
      if (!missing.has(source)) reportFault(error, `picture "${source}"`);
      missing.add(source);
      answer(null);
    });
  },
};

/** This state is a singleton, so that each test begins without the adapter of the test before. */
class Assets {
  adapter = byResourceManager;
  readonly missing = new Set<string>();
}

/** Replaces the adapter with which components load their pictures. Null sets the engine's own. */
export function setAssetAdapter(value: AssetAdapter | null): void {
  single(Assets).adapter = value ?? byResourceManager;
}

export function getAsset(source: string, callback: (asset: unknown, source: string) => void, owner: unknown): void {
  single(Assets).adapter.getAsset(source, callback, owner);
}

import { reportFault } from '../base/fault';
import { single } from '../base/single';
import { ResourceManager } from '../res/ResourceManager';

/** Hands over pictures and other resources by name. */
interface AssetAdapter {
  /** May answer at once, and with null for what it can't get; `source` is given back with the resource. */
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
      // Who shows it goes on asking.
      if (!missing.has(source)) reportFault(error, `picture "${source}"`);
      missing.add(source);
      answer(null);
    });
  },
};

/** Kept so that a new client begins without what an earlier one has put in place. */
class Assets {
  adapter = byResourceManager;
  readonly missing = new Set<string>();
}

/** Replaces the way in which components find their pictures; null is the engine's own. */
export function setAssetAdapter(value: AssetAdapter | null): void {
  single(Assets).adapter = value ?? byResourceManager;
}

export function getAsset(source: string, callback: (asset: unknown, source: string) => void, owner: unknown): void {
  single(Assets).adapter.getAsset(source, callback, owner);
}

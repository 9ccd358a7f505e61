import { reportFault } from '../base/fault';
import { single } from '../base/single';
import type { Stage } from '../display/Stage';
import { Clock } from '../time/Clock';
import { type Fetch, Turn, Urgency } from './Downloads';
import { ignorable } from './ignorable';
import { parseConfig, type ResourceType, typeOf } from './ResourceConfig';
import { fileId, type Resource, ResourceStore } from './ResourceStore';
import { Sheet } from './Sheet';

/** If no file arrives for this many milliseconds, `loadScene` stops waiting. */
const LONGEST_GAP = 20_000;

/**
 * After a failure, a view requests the resource again after this many milliseconds. The time doubles with each failure.
 */
export const ASK_AGAIN_AFTER = 5000;

/** The file of a key, and the frame if the key names one picture of a sheet. */
interface Place {
  type: ResourceType;
  path: string;
  file: string;
  frame?: string;
}

/**
 * Loads files and keeps them until they are released. A key is a name in the configuration, "sheet.frame" for one
 * picture of a sheet, or the address of a file. The type of the result depends on the file: a `Texture` for an image or
 * "sheet.frame", a `Sheet` for a sheet or a font, the value for json, a string for text, and a `Uint8Array` for bin and
 * sound.
 */
export class ResourceManager {
  private readonly store = new ResourceStore();
  private readonly names = new Map<string, Place>();
  /** The places that were already found for keys. Cells request the same keys again and again. */
  private readonly places = new Map<string, Place>();
  private readonly groups = new Map<string, readonly string[]>();

  static getInstance(): ResourceManager {
    return single(ResourceManager);
  }

  /** Sets the stage. Pictures that are on it stay in memory. */
  attach(stage: Stage): void {
    this.store.attach(stage);
  }

  /** Sets the function that returns the address for a path. It adds the server and the version. */
  setAddress(address: (path: string) => string): void {
    this.store.downloads.address = address;
  }

  /**
   * Tells that something covers the game, such as a loading screen. Meanwhile, pictures are sent to the graphics card
   * faster, since slow frames can't be noticed.
   */
  setCovered(by: object, isCovered: boolean): void {
    const { covers } = this.store.uploads;
    if (isCovered) covers.add(by);
    else covers.delete(by);
  }

  /** Replaces the browser's `fetch`. */
  setFetch(fetch: Fetch): void {
    this.store.downloads.fetch = fetch;
  }

  /**
   * Loads a configuration file. Its addresses are relative to `folder`. Resources of earlier configurations stay
   * available.
   */
  async loadConfig(file: string, folder = ''): Promise<void> {
    const read = async (answer: Response) => parseConfig(await answer.text());
    const { groups, resources } = await this.store.downloads.get(folder + file, read, new Turn(Urgency.SHOWN));
    for (const { name, type, url } of resources) this.names.set(name, placeOf(type, folder + url));
    this.places.clear();
    for (const { name, keys } of groups) this.createGroup(name, keys);
  }

  /** Whether the configuration has this name, or the sheet in "sheet.frame". */
  has(name: string): boolean {
    return this.named(name) !== null;
  }

  /** The resource, or null if it isn't loaded. */
  get<T = unknown>(key: string): T | null {
    const place = this.locate(key);
    const data = place && this.store.find(place.file)?.data;
    return ((data && pick(data, place)) ?? null) as T | null;
  }

  /**
   * Loads a resource, or returns it if it is already loaded. If it can't be loaded, the promise is rejected. The caller
   * can ignore that.
   */
  load<T = unknown>(key: string, urgency = Urgency.SHOWN): Promise<T> {
    return ignorable(this.request(key, urgency)) as Promise<T>;
  }

  /** Makes a resource that is being loaded the most urgent one, since a window waits for it. */
  hurry(key: string): void {
    this.resource(key)?.turn.hurry(Urgency.AWAITED);
  }

  /** Defines a group of keys that are loaded together. It replaces an earlier group with this name. */
  createGroup(name: string, keys: readonly string[]): void {
    this.groups.set(name, [...keys]);
  }

  isGroupLoaded(name: string): boolean {
    return this.groups.get(name)?.every((key) => this.get(key) !== null) ?? false;
  }

  /**
   * Loads all resources of a group. If one fails, the others are still loaded, and then the promise is rejected with
   * the first error.
   */
  loadGroup(name: string, progress?: (loaded: number, total: number) => void): Promise<void> {
    return ignorable(this.requestAll(name, progress));
  }

  /**
   * Loads the resources of a scene. Resolves when each of them is loaded or has failed. It also resolves if no file
   * arrives for a long time, since the scene can be shown with missing pictures.
   */
  loadScene(keys: readonly string[], progress?: (share: number) => void): Promise<void> {
    const clock = Clock.getInstance();
    let left = keys.length;
    let timer = 0;
    let isOver = false;
    return new Promise((done) => {
      const end = () => {
        isOver = true;
        done();
      };
      const wait = () => {
        clock.clearTimeout(timer);
        if (left) timer = clock.setTimeout(end, null, LONGEST_GAP);
        else end();
      };
      const finish = () => {
        if (isOver) return;
        left--;
        progress?.(1 - left / keys.length);
        wait();
      };
      for (const key of keys) {
        this.load(key).then(finish, (reason) => {
          console.warn(String(reason));
          finish();
        });
      }
      wait();
    });
  }

  /**
   * Keeps a resource in memory, even if other code releases it. Its picture also stays on the graphics card. Pictures
   * that are on the stage don't need this.
   */
  retain(key: string, user: unknown): void {
    const resource = this.resource(key);
    resource?.users.add(user);
    resource?.spare();
  }

  /** Ends the effect of `retain`. */
  letGo(key: string, user: unknown): void {
    const resource = this.resource(key);
    if (!resource?.users.delete(user)) return;
    resource.spare();
    this.store.collectSoon();
  }

  /**
   * Tells that the resource isn't needed any more. Its memory is freed when it isn't on the stage and no code retains
   * it. A view that still has its texture can draw it again later.
   */
  release(key: string): void {
    const resource = this.resource(key);
    if (!resource) return;
    resource.wanted = false;
    this.store.collectSoon();
  }

  /** Tells that the file is damaged. The next request loads it from the server, and not from the browser's cache. */
  discard(key: string): void {
    const resource = this.resource(key);
    if (resource) this.store.discard(resource);
  }

  /** Resolves when all files have been loaded. Then the screen is complete, for example for a screenshot. */
  settled(): Promise<void> {
    return this.store.settled();
  }

  private async request(key: string, urgency: Urgency): Promise<unknown> {
    const place = this.locate(key);
    if (!place) throw new Error(`there is no resource "${key}"`);
    const resource = this.store.request(place.type, place.path, urgency);
    resource.wanted = true;
    const found = pick(await resource.loading, place);
    // The picture may have been removed from the graphics card. It is sent there again, since the caller will show it
    // now.
    if (resource.picture) await this.store.uploads.bring(resource.picture);
    if (place.frame !== undefined && !found) throw new Error(`there is no picture "${key}"`);
    return found;
  }

  private async requestAll(name: string, progress?: (loaded: number, total: number) => void): Promise<void> {
    const keys = this.groups.get(name);
    if (!keys) throw new Error(`there is no group "${name}"`);
    let loaded = 0;
    const requests = keys.map(async (key) => {
      await this.request(key, Urgency.AHEAD);
      loaded++;
      try {
        progress?.(loaded, keys.length);
      } catch (error) {
        reportFault(error, `progress of group "${name}"`);
      }
    });
    const failure = (await Promise.allSettled(requests)).find((result) => result.status === 'rejected');
    if (failure) throw failure.reason;
  }

  private resource(key: string): Resource | undefined {
    const place = this.locate(key);
    return place ? this.store.find(place.file) : undefined;
  }

  private locate(key: string): Place | null {
    const known = this.places.get(key);
    if (known) return known;
    const place = this.named(key) ?? (key.includes('/') ? placeOf(typeOf(key), key) : null);
    if (place) this.places.set(key, place);
    return place;
  }

  private named(name: string): Place | null {
    const place = this.names.get(name);
    if (place) return place;
    const dot = name.indexOf('.');
    const sheet = dot > 0 ? this.names.get(name.slice(0, dot)) : undefined;
    return sheet ? { ...sheet, frame: name.slice(dot + 1) } : null;
  }
}

function placeOf(type: ResourceType, path: string): Place {
  return { type, path, file: fileId(type, path) };
}

function pick(data: unknown, { frame }: Place): unknown {
  if (frame === undefined) return data;
  return data instanceof Sheet ? data.getTexture(frame) : null;
}

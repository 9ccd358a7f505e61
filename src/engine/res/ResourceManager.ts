import { reportFault } from '../base/fault';
import { single } from '../base/single';
import type { Stage } from '../display/Stage';
import { Clock } from '../time/Clock';
import { type Fetch, Turn, Urgency } from './Downloads';
import { ignorable } from './ignorable';
import { parseConfig, type ResourceType, typeOf } from './ResourceConfig';
import { fileId, type Resource, ResourceStore } from './ResourceStore';
import { Sheet } from './Sheet';

/** Milliseconds without a single file after which nobody waits for the rest. */
const LONGEST_GAP = 20_000;

/** Milliseconds after which whoever shows a resource that failed asks for it again; twice as many each time. */
export const ASK_AGAIN_AFTER = 5000;

/** Where a key leads: to a file, and in a sheet perhaps to one frame. */
interface Place {
  type: ResourceType;
  path: string;
  file: string;
  frame?: string;
}

/**
 * Loads files and keeps them until they are released. A key is a name of the configuration, "sheet.frame",
 * or the address of a file with its folder. What each type becomes: image and "sheet.frame" a `Texture`,
 * sheet and font a `Sheet`, json its value, text a string, bin and sound a `Uint8Array`.
 */
export class ResourceManager {
  private readonly store = new ResourceStore();
  private readonly names = new Map<string, Place>();
  /** Where keys have led: cells ask for the same ones whenever they show something else. */
  private readonly places = new Map<string, Place>();
  private readonly groups = new Map<string, readonly string[]>();

  static getInstance(): ResourceManager {
    return single(ResourceManager);
  }

  /** What this stage shows counts as used, and drawing it brings new pictures to the graphics card. */
  attach(stage: Stage): void {
    this.store.attach(stage);
  }

  /** Every path goes through this function on its way to the network, to get its server and version. */
  setAddress(address: (path: string) => string): void {
    this.store.downloads.address = address;
  }

  /** While anything covers the game, pictures may take most of a frame on their way to the graphics card. */
  setCovered(by: object, isCovered: boolean): void {
    const { covers } = this.store.uploads;
    if (isCovered) covers.add(by);
    else covers.delete(by);
  }

  /** Puts something else in place of the browser's `fetch`. */
  setFetch(fetch: Fetch): void {
    this.store.downloads.fetch = fetch;
  }

  /** Reads a configuration file, whose addresses start from the folder. What an earlier one named stays. */
  async loadConfig(file: string, folder = ''): Promise<void> {
    const read = async (answer: Response) => parseConfig(await answer.text());
    const { groups, resources } = await this.store.downloads.get(folder + file, read, new Turn(Urgency.SHOWN));
    for (const { name, type, url } of resources) this.names.set(name, placeOf(type, folder + url));
    this.places.clear();
    for (const { name, keys } of groups) this.createGroup(name, keys);
  }

  /** Whether the configuration knows the name, or the sheet of a "sheet.frame". */
  has(name: string): boolean {
    return this.named(name) !== null;
  }

  /** What has been loaded under the key, else null. */
  get<T = unknown>(key: string): T | null {
    const place = this.locate(key);
    const data = place && this.store.find(place.file)?.data;
    return ((data && pick(data, place)) ?? null) as T | null;
  }

  /**
   * Loads what the key names, or finds it loaded; the answer never comes before this call has returned.
   * Nothing happens when a failure is ignored.
   */
  load<T = unknown>(key: string, urgency = Urgency.SHOWN): Promise<T> {
    return ignorable(this.request(key, urgency)) as Promise<T>;
  }

  /** Has what is on its way go before all else: something is held back until it is there. */
  hurry(key: string): void {
    this.resource(key)?.turn.hurry(Urgency.AWAITED);
  }

  /** Names keys that are loaded together, in place of an earlier group of that name. */
  createGroup(name: string, keys: readonly string[]): void {
    this.groups.set(name, [...keys]);
  }

  isGroupLoaded(name: string): boolean {
    return this.groups.get(name)?.every((key) => this.get(key) !== null) ?? false;
  }

  /** Loads all of a group, also what comes after a failure; the first failure is the answer then. */
  loadGroup(name: string, progress?: (loaded: number, total: number) => void): Promise<void> {
    return ignorable(this.requestAll(name, progress));
  }

  /**
   * Loads what a scene shows. Comes back when all of it is there or can't be had, and also when nothing comes any more:
   * a scene with a gap is better than none.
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
   * Keeps what was asked for, whoever releases it, and has its picture ready on the graphics card however long nobody
   * sees it. Pictures on the stage are kept without that.
   */
  retain(key: string, user: unknown): void {
    const resource = this.resource(key);
    resource?.users.add(user);
    resource?.spare();
  }

  /** Takes back what `retain` said. */
  letGo(key: string, user: unknown): void {
    const resource = this.resource(key);
    if (!resource?.users.delete(user)) return;
    resource.spare();
    this.store.collectSoon();
  }

  /**
   * Says that the resource is not needed until it is loaded again. Its memory is taken back once nobody
   * retains it or shows it on the stage. Who has kept its texture can still draw it.
   */
  release(key: string): void {
    const resource = this.resource(key);
    if (!resource) return;
    resource.wanted = false;
    this.store.collectSoon();
  }

  /**
   * Says that the file makes no sense: the next who asks for it gets it from the server, whatever the browser has kept.
   */
  discard(key: string): void {
    const resource = this.resource(key);
    if (resource) this.store.discard(resource);
  }

  /** Comes back when nothing is on its way any more: the screen is complete, and can have its picture taken. */
  settled(): Promise<void> {
    return this.store.settled();
  }

  private async request(key: string, urgency: Urgency): Promise<unknown> {
    const place = this.locate(key);
    if (!place) throw new Error(`there is no resource "${key}"`);
    const resource = this.store.request(place.type, place.path, urgency);
    resource.wanted = true;
    const found = pick(await resource.loading, place);
    // It may have left the card since, and whoever asks is about to show it.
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

import { single } from '#engine/base/single';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { Urgency } from '#engine/res/Downloads';
import { ResourceManager } from '#engine/res/ResourceManager';
import { LumEvent } from '../bus/LumEvent';

/** The data of `LOAD_GROUP_PROGRESS`. */
interface GroupProgress {
  groupName: string;
  itemsLoaded: number;
  itemsTotal: number;
}

/** The data of `GET_RES_BY_URL_COMPLETE`. */
export interface LoadedFile {
  /** As it was asked for, without server and version. */
  url: string;
  data: unknown;
}

/**
 * Loads whatever the client shows, plays or reads, and tells everyone when it is there. An event follows every
 * request, also one for what is loaded already, and never before the request has returned.
 */
export class RESProxy extends EventDispatcher {
  static readonly CONFIG_COMPLETE = 'CONFIG_COMPLETE';
  static readonly CONFIG_ERROR = 'CONFIG_ERROR';
  /** Events of groups carry the group's name, but for `LOAD_GROUP_PROGRESS`. */
  static readonly LOAD_GROUP_COMPLETE = 'LOAD_GROUP_COMPLETE';
  static readonly LOAD_GROUP_PROGRESS = 'LOAD_GROUP_PROGRESS';
  static readonly LOAD_GROUP_ERROR = 'LOAD_GROUP_ERROR';
  /** Carries the name of the resource. */
  static readonly GET_RES_ASYNC_COMPLETE = 'GET_RES_ASYNC_COMPLETE';
  static readonly GET_RES_ASYNC_ERROR = 'GET_RES_ASYNC_ERROR';
  static readonly GET_RES_BY_URL_COMPLETE = 'GET_RES_BY_URL_COMPLETE';
  /** Carries the address alone. */
  static readonly GET_RES_BY_URL_ERROR = 'GET_RES_BY_URL_ERROR';

  private readonly resources = ResourceManager.getInstance();
  /** Many cells ask for one icon at a time; a single event answers them all. */
  private readonly awaited = new Set<string>();

  static getInstance(): RESProxy {
    return single(RESProxy);
  }

  /** Loads the configuration file, which names resources and groups, from the folder that they lie in. */
  init(file: string, folder: string): void {
    const load = () => this.resources.loadConfig(file, folder);
    this.request(load, folder + file, RESProxy.CONFIG_COMPLETE, RESProxy.CONFIG_ERROR);
  }

  /** Every address passes through the function on its way to the network. */
  setGetVirtualUrlFunction(address: (path: string) => string): void {
    this.resources.setAddress(address);
  }

  /** Names resources that are loaded together. */
  createGroup(name: string, keys: readonly string[]): void {
    this.resources.createGroup(name, keys);
  }

  loadGroup(name: string): void {
    const tell = (itemsLoaded: number, itemsTotal: number) => {
      const progress: GroupProgress = { groupName: name, itemsLoaded, itemsTotal };
      this.dispatchEvent(new LumEvent(RESProxy.LOAD_GROUP_PROGRESS, progress));
    };
    const load = () => this.resources.loadGroup(name, tell);
    this.request(load, name, RESProxy.LOAD_GROUP_COMPLETE, RESProxy.LOAD_GROUP_ERROR);
  }

  isGroupLoaded(name: string): boolean {
    return this.resources.isGroupLoaded(name);
  }

  /** Whether the configuration knows the resource. */
  hasRes(name: string): boolean {
    return this.resources.has(name);
  }

  /** The resource if it is loaded, else null. */
  getRes<T = unknown>(name: string): T | null {
    return this.resources.get<T>(name);
  }

  getResAsync(name: string): void {
    const load = () => this.resources.load(name);
    this.request(load, name, RESProxy.GET_RES_ASYNC_COMPLETE, RESProxy.GET_RES_ASYNC_ERROR);
  }

  /** Loads a file by its address, with folder and ending. */
  getResByUrl(url: string, urgency = Urgency.SHOWN): void {
    // Asked each time: who needs it sooner than the first moves it up.
    const loading = this.resources.load(url, urgency);
    const load = () => loading;
    const file = (data: unknown): LoadedFile => ({ url, data });
    this.request(load, url, RESProxy.GET_RES_BY_URL_COMPLETE, RESProxy.GET_RES_BY_URL_ERROR, file);
  }

  /** Whether the file at an address is loaded. */
  hasUrlRes(url: string): boolean {
    return this.resources.get(url) !== null;
  }

  /** Lets go of a resource, by name or address. What others still use or show stays, even if this is forced. */
  destroyRes(key: string, _force?: boolean): void {
    this.resources.release(key);
  }

  /** Says what became of a request: the key, or what `result` makes of the loaded data. */
  private async request(
    load: () => Promise<unknown>,
    key: string,
    complete: string,
    error: string,
    result: (data: unknown) => unknown = () => key,
  ): Promise<void> {
    const request = `${complete} ${key}`;
    if (this.awaited.has(request)) return;
    this.awaited.add(request);
    let event: LumEvent;
    try {
      event = new LumEvent(complete, result(await load()));
    } catch (reason) {
      console.warn(String(reason));
      event = new LumEvent(error, key);
    }
    this.awaited.delete(request);
    this.dispatchEvent(event);
  }
}

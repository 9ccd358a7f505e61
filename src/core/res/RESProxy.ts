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
  /** The address that was requested, without server and version. */
  url: string;
  data: unknown;
}

/**
 * Loads all files of the client, and sends events when they are there. Every request gets an event, even if the file is
 * loaded already. It is never sent before the call has returned.
 */
export class RESProxy extends EventDispatcher {
  static readonly CONFIG_COMPLETE = 'CONFIG_COMPLETE';
  static readonly CONFIG_ERROR = 'CONFIG_ERROR';
  /** The data of these events is the group's name, except for `LOAD_GROUP_PROGRESS`. */
  static readonly LOAD_GROUP_COMPLETE = 'LOAD_GROUP_COMPLETE';
  static readonly LOAD_GROUP_PROGRESS = 'LOAD_GROUP_PROGRESS';
  static readonly LOAD_GROUP_ERROR = 'LOAD_GROUP_ERROR';
  /** The data is the name of the resource. */
  static readonly GET_RES_ASYNC_COMPLETE = 'GET_RES_ASYNC_COMPLETE';
  static readonly GET_RES_ASYNC_ERROR = 'GET_RES_ASYNC_ERROR';
  static readonly GET_RES_BY_URL_COMPLETE = 'GET_RES_BY_URL_COMPLETE';
  /** The data is only the address. */
  static readonly GET_RES_BY_URL_ERROR = 'GET_RES_BY_URL_ERROR';

  private readonly resources = ResourceManager.getInstance();
  /** The files that are being loaded. If many cells request the same icon, a single event is sent for all. */
  private readonly awaited = new Set<string>();

  static getInstance(): RESProxy {
    return single(RESProxy);
  }

  /**
   * Loads the configuration file, which lists resources and groups. `folder` is the folder of the file and of the
   * resources.
   */
  init(file: string, folder: string): void {
    const load = () => this.resources.loadConfig(file, folder);
    this.request(load, folder + file, RESProxy.CONFIG_COMPLETE, RESProxy.CONFIG_ERROR);
  }

  /** Sets a function that converts every address before it is requested. */
  setGetVirtualUrlFunction(address: (path: string) => string): void {
    this.resources.setAddress(address);
  }

  /** Defines a group of resources that are loaded together. */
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

  /** Whether the resource is in the configuration. */
  hasRes(name: string): boolean {
    return this.resources.has(name);
  }

  /** The resource; null if it isn't loaded. */
  getRes<T = unknown>(name: string): T | null {
    return this.resources.get<T>(name);
  }

  getResAsync(name: string): void {
    const load = () => this.resources.load(name);
    this.request(load, name, RESProxy.GET_RES_ASYNC_COMPLETE, RESProxy.GET_RES_ASYNC_ERROR);
  }

  /** Loads a file by its full address. */
  getResByUrl(url: string, urgency = Urgency.SHOWN): void {
    // `load` is called for every request, since a later one may be more urgent.
    const loading = this.resources.load(url, urgency);
    const load = () => loading;
    const file = (data: unknown): LoadedFile => ({ url, data });
    this.request(load, url, RESProxy.GET_RES_BY_URL_COMPLETE, RESProxy.GET_RES_BY_URL_ERROR, file);
  }

  /** Whether the file at an address is loaded. */
  hasUrlRes(url: string): boolean {
    return this.resources.get(url) !== null;
  }

  /** Releases a resource by its name or address. If it is still in use elsewhere, it stays, whatever `_force` is. */
  destroyRes(key: string, _force?: boolean): void {
    this.resources.release(key);
  }

  /** Sends the event for a request. Its data is the key, or what `result` makes of the loaded data. */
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

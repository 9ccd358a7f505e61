import type { Texture } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { Clock } from '../time/Clock';
import { Downloads } from './Downloads';
import { decodePicture } from './decodePicture';
import { ignorable } from './ignorable';
import type { ResourceType } from './ResourceConfig';
import { Sheet, type SheetFile } from './Sheet';
import { shownPictures } from './shownPictures';
import { Uploads } from './Uploads';

/** How often the memory of what nobody wants is taken back. */
const COLLECT_EVERY = 1000;

/** A file may be asked for as two types, a sheet also as its bare values, and is then there twice. */
export const fileId = (type: ResourceType, path: string): string => `${type} ${path}`;

/** One file and what became of it. */
export interface Resource {
  readonly type: ResourceType;
  readonly path: string;
  /** The answer for everyone who asks for the file. */
  loading: Promise<unknown>;
  /** Undefined until it is loaded. */
  data: unknown;
  /** True from the moment that somebody asks for it until it is released. */
  wanted: boolean;
  /** Who keeps it all the same. */
  readonly users: Set<unknown>;
}

/** The files that are loaded or on their way. */
export class ResourceStore {
  readonly downloads = new Downloads();
  readonly uploads = new Uploads();
  private readonly resources = new Map<string, Resource>();
  private collecting = false;
  private stage: Stage | null = null;

  /** What this stage shows is in use. */
  attach(stage: Stage): void {
    this.stage = stage;
    this.uploads.attach(stage);
  }

  find(id: string): Resource | undefined {
    return this.resources.get(id);
  }

  /** Starts to load the file, unless that has happened already. What is urgent overtakes the rest. */
  request(type: ResourceType, path: string, urgent: boolean): Resource {
    const id = fileId(type, path);
    const known = this.find(id);
    if (known) return known;
    const resource: Resource = {
      type,
      path,
      loading: Promise.resolve(),
      data: undefined,
      wanted: false,
      users: new Set(),
    };
    this.resources.set(id, resource);
    resource.loading = ignorable(this.load(resource, urgent));
    return resource;
  }

  /** Comes back when every file is there, or has failed. */
  async settled(): Promise<void> {
    const coming = [...this.resources.values()].filter(({ data }) => data === undefined);
    if (!coming.length) return;
    await Promise.allSettled(coming.map(({ loading }) => loading));
    await this.settled();
  }

  /** Takes back the memory of unwanted resources that have no user; a little later, and once for many. */
  collectSoon(): void {
    if (this.collecting) return;
    this.collecting = true;
    Clock.getInstance().setTimeout(this.collect, this, COLLECT_EVERY);
  }

  private async load(resource: Resource, urgent: boolean): Promise<unknown> {
    try {
      resource.data = await this.read(resource, urgent);
      return resource.data;
    } catch (error) {
      // Forgotten, so that the next one who asks starts anew.
      this.forget(resource);
      throw new Error(`cannot load ${resource.path}: ${error instanceof Error ? error.message : error}`);
    }
  }

  private async read(resource: Resource, urgent: boolean): Promise<unknown> {
    const { type, path } = resource;
    const { downloads } = this;
    switch (type) {
      case 'image': {
        const texture = await decodePicture(await downloads.get(path, (answer) => answer.blob(), urgent), path);
        await this.uploads.add(texture.source);
        return texture;
      }
      case 'sheet':
      case 'font': {
        const { file, frames } = JSON.parse(await downloads.get(path, (answer) => answer.text(), urgent)) as SheetFile;
        const picture = this.request('image', path.slice(0, path.lastIndexOf('/') + 1) + file, urgent);
        picture.users.add(resource);
        return new Sheet((await picture.loading) as Texture, frames);
      }
      case 'json':
        return JSON.parse(await downloads.get(path, (answer) => answer.text(), urgent));
      case 'text':
        return downloads.get(path, (answer) => answer.text(), urgent);
      case 'bin':
      case 'sound':
        return new Uint8Array(await downloads.get(path, (answer) => answer.arrayBuffer(), urgent));
    }
  }

  private forget(resource: Resource): void {
    this.resources.delete(fileId(resource.type, resource.path));
    for (const other of this.resources.values()) other.users.delete(resource);
  }

  private collect(): void {
    this.collecting = false;
    const shown = this.stage ? shownPictures(this.stage) : new Set();
    for (const resource of this.resources.values()) {
      const { data, wanted, users } = resource;
      if (wanted || users.size) continue;
      const picture = data instanceof Sheet ? data.texture : resource.type === 'image' ? (data as Texture) : null;
      if (data === undefined || (picture && shown.has(picture.source))) {
        this.collectSoon();
        continue;
      }
      this.forget(resource);
      if (resource.type === 'image') giveUp(data as Texture);
      // A sheet has let go of its picture, which may have been passed already.
      else if (picture) this.collectSoon();
    }
  }
}

/**
 * Never destroys it: a view that is off the stage may still hold it, and gets it back on drawing. Nobody else knows of
 * the picture from then on, so the renderer has to let go of it by itself.
 */
function giveUp({ source }: Texture): void {
  source.unload();
  source.autoGarbageCollect = true;
}

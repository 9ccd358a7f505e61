import type { Texture } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { Clock } from '../time/Clock';
import type { PictureFile } from './aside';
import { Downloads, Turn, type Urgency } from './Downloads';
import { decodePicture } from './decodePicture';
import { ignorable } from './ignorable';
import type { PackedSource } from './PackedSource';
import { picturesOf } from './picturesOf';
import type { ResourceType } from './ResourceConfig';
import { Sheet, type SheetFile } from './Sheet';
import { Uploads } from './Uploads';

/** The time in milliseconds between two checks for resources that can be freed. */
const COLLECT_EVERY = 1000;

/**
 * The id of a resource. It includes the type, since a file can be loaded as two types, for example as a sheet and as
 * json.
 */
export const fileId = (type: ResourceType, path: string): string => `${type} ${path}`;

/** One file and its content. */
export class Resource {
  /** The promise that everyone gets who requests the file. */
  loading: Promise<unknown> = Promise.resolve();
  /** The content, or undefined as long as it isn't loaded. */
  data: unknown;
  /** True from the first request until the resource is released. */
  wanted = false;
  /**
   * The objects that keep the resource in memory even after it was released. For example, a sheet keeps its picture.
   */
  readonly users = new Set<unknown>();

  constructor(
    readonly type: ResourceType,
    readonly path: string,
    readonly turn: Turn,
  ) {}

  /** The picture of an image file or of a sheet. Null for other files. */
  get picture(): PackedSource | null {
    const { data } = this;
    const texture = data instanceof Sheet ? data.texture : this.type === 'image' ? (data as Texture | undefined) : null;
    return (texture?.source as PackedSource | undefined) ?? null;
  }

  /** Keeps the picture on the graphics card if code retains this resource. */
  spare(): void {
    const { picture, users } = this;
    if (picture) picture.isKept = [...users].some((user) => !(user instanceof Resource));
  }
}

/** All files that are loaded or being loaded. */
export class ResourceStore {
  readonly downloads = new Downloads();
  readonly uploads = Uploads.getInstance();
  private readonly resources = new Map<string, Resource>();
  private collecting = false;
  private stage: Stage | null = null;

  /** Sets the stage. Pictures that are on it aren't freed. */
  attach(stage: Stage): void {
    this.stage = stage;
    this.uploads.attach(stage);
  }

  find(id: string): Resource | undefined {
    return this.resources.get(id);
  }

  /** Returns the resource of a file, and starts to load it if necessary. */
  request(type: ResourceType, path: string, urgency: Urgency): Resource {
    const known = this.find(fileId(type, path));
    if (!known) return this.start(type, path, new Turn(urgency));
    known.turn.hurry(urgency);
    return known;
  }

  /** Drops a resource whose file is damaged. The next request downloads the file again. */
  discard(resource: Resource): void {
    this.downloads.distrust(resource.path);
    this.forget(resource);
  }

  /** Resolves when every file is loaded or has failed, and all pictures are on the graphics card. */
  async settled(): Promise<void> {
    const coming = [...this.resources.values()].filter(({ data }) => data === undefined);
    if (!coming.length) return this.uploads.settled();
    await Promise.allSettled(coming.map(({ loading }) => loading));
    await this.settled();
  }

  /**
   * Frees the memory of resources that aren't needed any more. This happens a little later, for all of them together.
   */
  collectSoon(): void {
    if (this.collecting) return;
    this.collecting = true;
    Clock.getInstance().setTimeout(this.collect, this, COLLECT_EVERY);
  }

  private start(type: ResourceType, path: string, turn: Turn): Resource {
    const resource = new Resource(type, path, turn);
    this.resources.set(fileId(type, path), resource);
    resource.loading = ignorable(this.load(resource));
    return resource;
  }

  private async load(resource: Resource): Promise<unknown> {
    try {
      resource.data = await this.read(resource);
      resource.spare();
      return resource.data;
    } catch (error) {
      // The resource is dropped, so that the next request tries again.
      this.forget(resource);
      throw new Error(`cannot load ${resource.path}: ${error instanceof Error ? error.message : error}`);
    }
  }

  private async read(resource: Resource): Promise<unknown> {
    const { type, path, turn } = resource;
    const { downloads } = this;
    switch (type) {
      case 'image': {
        const read = ({ file, pixels }: PictureFile) => decodePicture(file, path, pixels);
        const texture = await downloads.getPicture(path, read, turn);
        await this.uploads.bring(texture.source as PackedSource);
        return texture;
      }
      case 'sheet':
      case 'font': {
        const { file, frames } = await downloads.get<SheetFile>(path, (answer) => answer.json(), turn);
        const address = path.slice(0, path.lastIndexOf('/') + 1) + file;
        // The picture gets the place of its sheet in the queue, since the caller is waiting for both.
        const picture = this.find(fileId('image', address)) ?? this.start('image', address, turn);
        picture.users.add(resource);
        return new Sheet((await picture.loading) as Texture, frames);
      }
      case 'json':
        return downloads.get(path, (answer) => answer.json(), turn);
      case 'text':
        return downloads.get(path, (answer) => answer.text(), turn);
      case 'bin':
      case 'sound':
        return new Uint8Array(await downloads.get(path, (answer) => answer.arrayBuffer(), turn));
    }
  }

  private forget(resource: Resource): void {
    this.resources.delete(fileId(resource.type, resource.path));
    for (const other of this.resources.values()) other.users.delete(resource);
  }

  private collect(): void {
    this.collecting = false;
    const shown = this.stage ? picturesOf(this.stage) : new Set();
    for (const resource of this.resources.values()) {
      const { data, picture, wanted, users } = resource;
      if (wanted || users.size) continue;
      if (data === undefined || (picture && shown.has(picture))) {
        this.collectSoon();
        continue;
      }
      this.forget(resource);
      if (resource.type === 'image') giveUp(picture);
      // The picture of a sheet is free now too. The loop may already have passed it, so there is another check.
      else if (picture) this.collectSoon();
    }
  }
}

/**
 * Frees the memory of a picture. The texture isn't destroyed, since a view that isn't on the stage may still have it.
 * If it is drawn again, the picture is loaded again.
 */
function giveUp(picture: PackedSource | null): void {
  picture?.unload();
  if (picture) picture.isKept = false;
}

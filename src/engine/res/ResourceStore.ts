import type { Texture } from 'pixi.js';
import type { Stage } from '../display/Stage';
import { Clock } from '../time/Clock';
import type { PictureFile } from './aside';
import { Downloads, Turn, type Urgency } from './Downloads';
import { decodePicture } from './decodePicture';
import { ignorable } from './ignorable';
import type { PackedSource } from './PackedSource';
import type { ResourceType } from './ResourceConfig';
import { Sheet, type SheetFile } from './Sheet';
import { shownPictures } from './shownPictures';
import { Uploads } from './Uploads';

/** How often the memory of what nobody wants is taken back. */
const COLLECT_EVERY = 1000;

/** A file may be asked for as two types, a sheet also as its bare values, and is then there twice. */
export const fileId = (type: ResourceType, path: string): string => `${type} ${path}`;

/** One file and what became of it. */
export class Resource {
  /** The answer for everyone who asks for the file. */
  loading: Promise<unknown> = Promise.resolve();
  /** Undefined until it is loaded. */
  data: unknown;
  /** True from the moment that somebody asks for it until it is released. */
  wanted = false;
  /** Who keeps it all the same. A sheet does that with its picture. */
  readonly users = new Set<unknown>();

  constructor(
    readonly type: ResourceType,
    readonly path: string,
    readonly turn: Turn,
  ) {}

  /** The file's picture, or that of the sheet. */
  get picture(): PackedSource | null {
    const { data } = this;
    const texture = data instanceof Sheet ? data.texture : this.type === 'image' ? (data as Texture | undefined) : null;
    return (texture?.source as PackedSource | undefined) ?? null;
  }

  /** What somebody retains stays on the graphics card, whether it is drawn or not. */
  spare(): void {
    const { picture, users } = this;
    if (picture) picture.isKept = [...users].some((user) => !(user instanceof Resource));
  }
}

/** The files that are loaded or on their way. */
export class ResourceStore {
  readonly downloads = new Downloads();
  readonly uploads = Uploads.getInstance();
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

  /** Starts to load the file, unless that has happened already. */
  request(type: ResourceType, path: string, urgency: Urgency): Resource {
    const known = this.find(fileId(type, path));
    if (!known) return this.start(type, path, new Turn(urgency));
    known.turn.hurry(urgency);
    return known;
  }

  /** Its file makes no sense, and the next who asks for it gets another. */
  discard(resource: Resource): void {
    this.downloads.distrust(resource.path);
    this.forget(resource);
  }

  /** Comes back when every file is there, or has failed, and the graphics card has what is shown. */
  async settled(): Promise<void> {
    const coming = [...this.resources.values()].filter(({ data }) => data === undefined);
    if (!coming.length) return this.uploads.settled();
    await Promise.allSettled(coming.map(({ loading }) => loading));
    await this.settled();
  }

  /** Takes back the memory of unwanted resources that have no user; a little later, and once for many. */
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
      // Forgotten, so that the next one who asks starts anew.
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
        // Who waits for the sheet has been waiting for its picture all along.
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
    const shown = this.stage ? shownPictures(this.stage) : new Set();
    for (const resource of this.resources.values()) {
      const { data, picture, wanted, users } = resource;
      if (wanted || users.size) continue;
      if (data === undefined || (picture && shown.has(picture))) {
        this.collectSoon();
        continue;
      }
      this.forget(resource);
      if (resource.type === 'image') giveUp(picture);
      // A sheet has let go of its picture, which may have been passed already.
      else if (picture) this.collectSoon();
    }
  }
}

/** Never destroys it: a view that is off the stage may still hold it, and gets it back on drawing. */
function giveUp(picture: PackedSource | null): void {
  picture?.unload();
  if (picture) picture.isKept = false;
}

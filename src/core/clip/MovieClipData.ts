import { Sheet } from '#engine/res/Sheet';
import type { Texture } from '#engine/res/Texture';
import { Clock } from '#engine/time/Clock';
import { RESProxy } from '../res/RESProxy';
import { MovieClipFrameData } from './MovieClipFrameData';

/** The content of the file that describes an animation. Only its first clip is used. */
export interface ClipFile {
  mc: Record<string, { frames: { res: string; x: number; y: number }[] }>;
  /** The frames' rectangles on the sheet. */
  res: Record<string, { x: number; y: number; w: number; h: number }>;
}

/** One animation, which all clips that show it share. It has frames once its description and its picture are loaded. */
export class MovieClipData {
  gConfig: ClipFile | null = null;
  gSource: Sheet | null = null;
  gFrameList: MovieClipFrameData[] = [];
  hasInit = false;
  /** When the number of clips that use the animation last changed, on the engine's clock. */
  lastUseTime = 0;
  /** How often loading the files has failed. */
  failures = 0;
  private users = 0;

  constructor(
    /** The address of both files, without the extension. */
    readonly gName: string,
  ) {}

  get length(): number {
    return this.gFrameList.length;
  }

  /** How many clips use the animation. */
  get useTime(): number {
    return this.users;
  }

  set useTime(value: number) {
    this.users = value;
    this.touch();
  }

  /** Counts as a use. So an animation that was loaded in advance isn't released before it is needed. */
  touch(): void {
    this.lastUseTime = Clock.getInstance().now;
  }

  /** Sets the description, unless there is one already. Returns whether the animation is complete. */
  setConfig(config: ClipFile | null): boolean {
    this.gConfig ??= config;
    return this.initSourceData();
  }

  /** Sets the picture, unless there is one already. Returns whether the animation is complete. */
  setTexture(picture: Texture | null): boolean {
    if (picture) this.gSource ??= new Sheet(picture);
    return this.initSourceData();
  }

  /** A frame, counted from 1. */
  getFrameData(frame: number): MovieClipFrameData | null {
    return this.gFrameList[frame - 1] ?? null;
  }

  dispose(): void {
    const proxy = RESProxy.getInstance();
    proxy.destroyRes(`${this.gName}.json`);
    proxy.destroyRes(`${this.gName}.png`);
    for (const frame of this.gFrameList) frame.dispose();
    this.gFrameList = [];
    this.gConfig = null;
    this.gSource = null;
    this.hasInit = false;
  }

  private initSourceData(): boolean {
    const { gConfig: config, gSource: sheet } = this;
    if (this.hasInit || !config || !sheet) return this.hasInit;
    const { mc = {}, res = {} } = config;
    for (const name in res) sheet.addFrame(name, res[name]);
    const frames = Object.values(mc)[0]?.frames ?? [];
    this.gFrameList = frames.map(({ res: name, x, y }) => {
      const { w = 0, h = 0 } = res[name] ?? {};
      return new MovieClipFrameData(sheet, name, w, h, x, y);
    });
    this.hasInit = true;
    this.touch();
    return true;
  }
}

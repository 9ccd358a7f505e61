import { reportFault } from '#engine/base/fault';
import { single } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import type { LumEvent } from '../bus/LumEvent';
import { RESProxy } from '../res/RESProxy';
import { WordList } from './WordList';

/** Milliseconds until a list that didn't come, or came damaged, is asked for again. */
const PAUSE = 10_000;

/** Masks what players may not write, in everything that others will read. */
export class FilterDirtyUtil {
  readonly resName = 'simple_data_filter_xmlbak';

  private readonly resources = RESProxy.getInstance();
  private isLoading = false;
  private packed: Uint8Array | null = null;
  private list: WordList | null = null;

  static getInstance(): FilterDirtyUtil {
    return single(FilterDirtyUtil);
  }

  /** Whether the words are unpacked. */
  static get isInitFilter(): boolean {
    return FilterDirtyUtil.getInstance().list !== null;
  }

  /** Unpacks the words, if they are loaded; the first text does it too. */
  static initFilter(): void {
    FilterDirtyUtil.getInstance().unpack();
  }

  /** The text without tags, and with a "*" for each character of a forbidden word. */
  static filterDirty(text: string): string {
    const filter = FilterDirtyUtil.getInstance();
    filter.unpack();
    const plain = text.replace(/<[^>]*>|[<>]/g, '');
    return filter.list?.mask(plain) ?? plain;
  }

  /** Begins to load the words, and goes on trying: without them every name would pass. */
  loadFilterData(): void {
    if (this.isLoading || this.packed || this.list) return;
    this.isLoading = true;
    this.resources.addEventListener(RESProxy.GET_RES_ASYNC_COMPLETE, this.onLoaded, this);
    this.resources.addEventListener(RESProxy.GET_RES_ASYNC_ERROR, this.onFailed, this);
    this.resources.getResAsync(this.resName);
  }

  private onLoaded({ data }: LumEvent<string>): void {
    if (data !== this.resName) return;
    this.stopListening();
    this.isLoading = false;
    this.packed = this.resources.getRes<Uint8Array>(this.resName);
  }

  private onFailed({ data }: LumEvent<string>): void {
    if (data !== this.resName) return;
    this.stopListening();
    this.tryLater();
  }

  private stopListening(): void {
    this.resources.removeEventListener(RESProxy.GET_RES_ASYNC_COMPLETE, this.onLoaded, this);
    this.resources.removeEventListener(RESProxy.GET_RES_ASYNC_ERROR, this.onFailed, this);
  }

  private tryLater(): void {
    this.isLoading = true;
    const again = () => {
      this.isLoading = false;
      this.loadFilterData();
    };
    Clock.getInstance().setTimeout(again, this, PAUSE);
  }

  private unpack(): void {
    const { packed } = this;
    if (!packed) return;
    this.packed = null;
    this.resources.destroyRes(this.resName, true);
    try {
      this.list = new WordList(packed);
    } catch (error) {
      reportFault(error, 'word list');
      this.tryLater();
    }
  }
}

import { reportFault } from '#engine/base/fault';
import { single } from '#engine/base/single';
import type { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { WordList } from './WordList';

/** Milliseconds until a list that didn't come, or came damaged, is asked for again. */
const PAUSE = 10_000;

/** Masks what players may not write, in everything that others will read. */
export class FilterDirtyUtil {
  readonly resName = 'simple_data_filter_xmlbak';

  private resources: ResourceManager | null = null;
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

  /**
   * Begins to load the words, and goes on trying: without them every name would pass. Who starts the game brings
   * the resources: records mask texts too, and an import of those would take the display along.
   */
  async loadFilterData(resources: ResourceManager): Promise<void> {
    if (this.isLoading || this.packed || this.list) return;
    this.resources = resources;
    this.isLoading = true;
    try {
      this.packed = await resources.load<Uint8Array>(this.resName);
      this.isLoading = false;
    } catch (reason) {
      console.warn(String(reason));
      this.tryLater(resources);
    }
  }

  private tryLater(resources: ResourceManager): void {
    this.isLoading = true;
    const again = () => {
      this.isLoading = false;
      this.loadFilterData(resources);
    };
    Clock.getInstance().setTimeout(again, this, PAUSE);
  }

  private unpack(): void {
    const { packed, resources } = this;
    if (!packed || !resources) return;
    this.packed = null;
    try {
      this.list = new WordList(packed);
      resources.release(this.resName);
    } catch (error) {
      resources.discard(this.resName);
      reportFault(error, 'word list');
      this.tryLater(resources);
    }
  }
}

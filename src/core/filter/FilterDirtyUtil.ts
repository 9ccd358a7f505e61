import { reportFault } from '#engine/base/fault';
import { single } from '#engine/base/single';
import type { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { WordList } from './WordList';

/** Milliseconds until a missing or damaged list is requested again. */
const PAUSE = 10_000;

/** Masks forbidden words in the texts that players write for others. */
export class FilterDirtyUtil {
  readonly resName = 'simple_data_filter_xmlbak';

  private resources: ResourceManager | null = null;
  private isLoading = false;
  private packed: Uint8Array | null = null;
  private list: WordList | null = null;

  static getInstance(): FilterDirtyUtil {
    return single(FilterDirtyUtil);
  }

  /** Whether the list of words is unpacked. */
  static get isInitFilter(): boolean {
    return FilterDirtyUtil.getInstance().list !== null;
  }

  /** Unpacks the list of words, if it is loaded. The first use of the filter also does this. */
  static initFilter(): void {
    FilterDirtyUtil.getInstance().unpack();
  }

  /** Removes tags, and replaces each character of a forbidden word by "*". */
  static filterDirty(text: string): string {
    const filter = FilterDirtyUtil.getInstance();
    filter.unpack();
    const plain = text.replace(/<[^>]*>|[<>]/g, '');
    return filter.list?.mask(plain) ?? plain;
  }

  /**
   * Begins to load the list of words, and keeps trying, since without it every name would be allowed. `resources` is a
   * parameter and not an import: records use this filter too, and must not import anything that can draw.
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

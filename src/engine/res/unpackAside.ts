import { single } from '../base/single';

/** A picture as the graphics card takes it: four bytes a pixel, the colours multiplied by alpha. */
export interface Pixels {
  readonly bytes: Uint8Array;
  readonly width: number;
  readonly height: number;
}

/** As text, since a worker can't be made from a file on another server, and the client may come from one. */
const PROGRAM = `onmessage = async ({ data: { job, file } }) => {
  try {
    const picture = await createImageBitmap(file);
    const { width, height } = picture;
    const pen = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true });
    pen.drawImage(picture, 0, 0);
    picture.close();
    const { data } = pen.getImageData(0, 0, width, height);
    for (let at = 0; at < data.length; at += 4) {
      if (data[at + 3] === 255) continue;
      const alpha = data[at + 3] / 255;
      data[at] *= alpha;
      data[at + 1] *= alpha;
      data[at + 2] *= alpha;
    }
    postMessage({ job, pixels: { bytes: new Uint8Array(data.buffer), width, height } }, [data.buffer]);
  } catch (error) {
    postMessage({ job, pixels: null });
  }
};`;

class Unpacker {
  private readonly jobs = new Map<number, (pixels: Pixels | null) => void>();
  private lastJob = 0;
  private worker = this.start();

  unpack(file: Blob): Promise<Pixels | null> {
    return new Promise((done) => {
      if (!this.worker) return done(null);
      this.jobs.set(++this.lastJob, done);
      this.worker.postMessage({ job: this.lastJob, file });
    });
  }

  private start(): Worker | null {
    if (!('OffscreenCanvas' in globalThis)) return null;
    try {
      const worker = new Worker(URL.createObjectURL(new Blob([PROGRAM], { type: 'text/javascript' })));
      worker.onmessage = ({ data: { job, pixels } }) => {
        this.jobs.get(job)?.(pixels);
        this.jobs.delete(job);
      };
      worker.onerror = worker.onmessageerror = () => this.giveUp();
      return worker;
    } catch {
      // Some hosts have no workers, or forbid them.
      return null;
    }
  }

  private giveUp(): void {
    this.worker?.terminate();
    this.worker = null;
    for (const done of this.jobs.values()) done(null);
    this.jobs.clear();
  }
}

/**
 * The pixels of a picture file, made in another thread; null where that can't be done. A picture that the browser
 * has decoded is still converted while it is uploaded, in our thread, which takes many times as long as the upload.
 */
export function unpackAside(file: Blob): Promise<Pixels | null> {
  return single(Unpacker).unpack(file);
}

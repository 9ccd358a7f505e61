// npm run shot -- WHAT... [STEP]... [OPTION]...: writes pictures to .build/shots/, and several also onto a contact sheet.
// WHAT    src/items/bag: its visits, all or those that are named after it · bag.BagView: that window · city: no window
//         client, client?shell=app: the start of the client · a page of test/gallery/
// STEP    played in their order after each WHAT; a picture is taken at the end, and at each --snap NAME
//         --tap PLACE (a text, a part of a skin, X,Y) · --tap @EVENT=JSON · --drag 'PLACE>PLACE' · --type TEXT
//         --open WINDOW · --wait MS (of the game's time) · --until TEXT · --gm COMMAND · --reload
//         --turn 1136x640 (the page gets that size, as when a phone is turned)
// OPTION  --start new|middle|late · --account NAME · --master (shows the GM's button) · --size 640x1386 (several) · --out NAME
//         --texts prints what each picture says, and the view and the skin that say it
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import type { Page } from 'playwright-core';
import { openSandbox } from '#sandbox/openSandbox';
import type { Outgoing } from '#test/gallery/Line';
import type { Sitter } from '#test/gallery/sitter';
import { complaints, openBrowser } from './browser';
import { type Picture, writeSheets } from './contactSheet';
import { takeBackThrower } from './fallback.mjs';
import { linesByView } from './linesByView';
import { Relay } from './Relay';
import { bundleForShots } from './shotBundle';
import { type Action, readPlan, type Subject, USUAL_SIZE } from './shotPlan';

declare const sitter: Sitter;

const SHOTS = '.build/shots';
/** In milliseconds. Another person's benchmark can hold up the machine for a long time, but not for this long. */
const PATIENCE = 180_000;
const plan = await readPlan(process.argv.slice(2));
const galleryPages = plan.subjects.filter(({ page }) => page).map(({ name }) => name);
const folder = resolve(`.build/shot-${process.pid}`);
process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
mkdirSync(SHOTS, { recursive: true });

await bundleForShots(folder, galleryPages);
const [sandbox, browser] = await Promise.all([openSandbox({ built: true, folder }), openBrowser()]);
const relay = new Relay(sandbox.game);
const pictures: Picture[] = [];
let failed = false;

/**
 * A page that takes many pictures. The player logs in again for each of them, which is much faster than loading the
 * client again.
 */
class Sitting {
  private readonly found: string[];
  inWorld = false;

  private constructor(
    private readonly page: Page,
    private readonly size: string,
  ) {
    this.found = complaints(page);
  }

  static async open(size: string): Promise<Sitting> {
    const page = await browser.newPage({ viewport: sizeOf(size), hasTouch: true });
    page.setDefaultTimeout(PATIENCE);
    // The portal asks in a dialog before it takes money.
    page.on('dialog', (dialog) => dialog.accept());
    await page.exposeFunction('exchange', (outgoing: Outgoing) => relay.exchange(outgoing));
    return new Sitting(page, size);
  }

  async shoot(subject: Subject): Promise<void> {
    const name = plan.subjects.length === 1 ? (plan.out ?? subject.name) : subject.name;
    const last = subject.actions.at(-1);
    let finished = typeof last === 'object' && 'snap' in last;
    try {
      await this.begin(subject);
      for (const action of subject.actions) await this.act(action, name);
    } catch (error) {
      this.found.push(String((error as Error).message).replace(/^page\.evaluate: (Error: )?|\n\s+at .*/g, ''));
      finished = false;
    }
    if (!finished) await this.snap(name);
  }

  close(): Promise<void> {
    return this.page.close();
  }

  private async begin({ page, start = 'middle', master }: Subject): Promise<void> {
    if (page !== undefined) return this.load(page);
    if (this.inWorld) await this.page.evaluate(() => sitter.leave());
    // Begins with a fresh player, so that no picture depends on the one before.
    sandbox.world.account = plan.account;
    sandbox.world.choose({ start, gm: master });
    sandbox.world.createRole('刘备', 1);
    if (this.inWorld) return this.page.evaluate(() => sitter.enter());
    // The player has agreed to the terms already, so the page doesn't ask for that.
    await this.page.addInitScript((account) => localStorage.setItem(`qzt_${account}`, 'true'), plan.account);
    while (!(await this.logIn())) await bundleForShots(folder, galleryPages);
    this.inWorld = true;
  }

  /**
   * Returns false if a half-written file of somebody else has thrown an error. The file is replaced, and the pages have
   * to be bundled again.
   */
  private async logIn(): Promise<boolean> {
    let watch: NodeJS.Timeout | undefined;
    const thrown = new Promise<boolean>((resolve) => {
      watch = setInterval(() => {
        if (!this.found.some((stack) => takeBackThrower(stack, (path) => join(folder, path)))) return;
        this.found.length = 0;
        resolve(false);
      }, 300);
    });
    const entered = this.load(`?account=${encodeURIComponent(plan.account)}`).then(() =>
      this.page.evaluate(() => sitter.enter()),
    );
    return Promise.race([thrown, entered.then(() => true)]).finally(() => clearInterval(watch));
  }

  private async load(path: string): Promise<void> {
    await this.page.goto(`${sandbox.address}/${path}`);
    await this.ready();
  }

  private async ready(): Promise<void> {
    await this.page.waitForFunction('window.sitter', null, { polling: 50 });
    await this.page.evaluate(() => sitter.ready());
  }

  private async act(action: Action, name: string): Promise<void> {
    const { page } = this;
    if (typeof action === 'string') await page.evaluate((step) => sitter.play(step), action);
    else if ('snap' in action) await this.snap(`${name}-${action.snap}`);
    else if ('turn' in action) {
      await page.setViewportSize(sizeOf(action.turn));
      await page.evaluate(() => sitter.run(1000));
    } else if ('gm' in action) {
      sandbox.game.gm(action.gm);
      await page.evaluate(() => sitter.run(1000));
    } else if ('reload' in action) {
      await page.reload();
      await this.ready();
      if (this.inWorld) await page.evaluate(() => sitter.enter());
    } else await page.evaluate((step) => sitter.play(step), action);
  }

  private async snap(title: string): Promise<void> {
    const { page, size } = this;
    const name = `${title}${size === USUAL_SIZE ? '' : `-${size}`}`;
    const canvas = await page.evaluate(() => sitter.picture()).catch((error) => void this.found.push(String(error)));
    const png = canvas ? Buffer.from(canvas.slice(canvas.indexOf(',') + 1), 'base64') : await page.screenshot();
    const file = `${stemOf(name)}.png`;
    writeFileSync(file, png);
    console.log(file);
    if (canvas) for (const flaw of await page.evaluate(() => sitter.flaws())) console.log(`  ${flaw}`);
    if (plan.texts) for (const line of linesByView(await page.evaluate(() => sitter.textsInViews()))) console.log(line);
    const found = new Set(this.found.splice(0));
    for (const line of found) console.error(`  ${line}`);
    pictures.push({ name, png, failed: found.size > 0 });
    failed ||= found.size > 0;
  }
}

function sizeOf(size: string): { width: number; height: number } {
  const [width, height] = size.split('x').map(Number);
  return { width, height };
}

function stemOf(name: string): string {
  return join(SHOTS, name.replace(/[^\p{L}\p{N}_]+/gu, '-').replace(/^-|-$/g, ''));
}

const sittings = new Map<string, Subject[]>();
for (const subject of plan.subjects) {
  const key = subject.page === undefined ? '' : subject.name;
  sittings.set(key, [...(sittings.get(key) ?? []), subject]);
}
for (const size of plan.size) {
  for (const subjects of sittings.values()) {
    const sitting = await Sitting.open(size);
    for (const subject of subjects) {
      await sitting.shoot(subject);
      // If the game didn't start for the first picture, it won't for the others.
      if (!sitting.inWorld) break;
    }
    await sitting.close();
  }
}
if (pictures.length > 1) {
  console.log(`all on ${(await writeSheets(pictures, stemOf(`${plan.title}-sheet`))).join(' and ')}`);
}
await browser.close();
await sandbox.close();
process.exit(failed ? 1 : 0);

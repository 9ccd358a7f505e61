import type { Browser, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { M_FIRST_PAY_STATES } from '#pay/firstPay/messages';
import { M_SPECIAL_FIRST_PAY_CFG } from '#pay/specialFirstPay/messages';
import { openSandbox, type Sandbox } from '#sandbox/openSandbox';
import { complaints, openBrowser, screenOf } from '../../tools/browser';
import { Player } from './Player';

interface Table {
  readonly sandbox: Sandbox;
  readonly player: Player;
  readonly page: Page;
  /** The page's errors. */
  readonly found: string[];
}

/** Gives each test of a file its own page, and servers without any account. */
export function playBuilt(): () => Table {
  let browser: Browser;
  let table: Table;
  beforeAll(async () => {
    browser = await openBrowser();
  });
  afterAll(() => browser?.close());
  beforeEach(async () => {
    const sandbox = await openSandbox({ built: true });
    // These messages would open offers over whatever the player is doing.
    sandbox.game.withhold(M_SPECIAL_FIRST_PAY_CFG, M_FIRST_PAY_STATES);
    // Small, since each pixel costs time without a graphics card.
    const page = await browser.newPage({ viewport: { width: 320, height: 568 }, hasTouch: true });
    table = { sandbox, player: new Player(screenOf(page)), page, found: complaints(page) };
  });
  afterEach(async () => {
    await table.page.close();
    await table.sandbox.close();
  });
  return () => table;
}

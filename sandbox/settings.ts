import { existsSync, readFileSync } from 'node:fs';

/** Where the services are and which keys sign their requests; `settings.json` takes the example's place. */
export interface Settings {
  /** What the boot page downloads as its configuration. */
  readonly services: Readonly<Record<string, string>>;
  /** The client learns this address when it logs in. */
  readonly createRoleUrl: string;
}

const FILES = ['sandbox/settings.json', 'sandbox/settings.example.json'];

export function readSettings(): Settings {
  return JSON.parse(readFileSync(FILES.find(existsSync) as string, 'utf8'));
}

// Tells which commands belong to one feature: those that its folder declares.
import { learnCommands } from '#core/wire/topics';

learnCommands(import.meta.glob<object>(['../../**/*essages.ts', '../../**/commands.ts'], { eager: true }));

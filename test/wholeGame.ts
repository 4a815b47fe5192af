// The city, the battles, and all that answers the server: for tests that go from screen to screen, as a player does.
import.meta.glob(
  [
    '../src/game/**/*Handler.ts',
    '../src/game/main/MainPanel.ts',
    '../src/game/city/**/*.ts',
    '../src/game/battle/*.ts',
    '!**/*.test.ts',
    '!**/{server,art,ways}.ts',
  ],
  { eager: true },
);

// Every module of the features enters itself where it is called from. A mini game is loaded when it opens.
import.meta.glob(
  ['../game/**/*.ts', '../minigames/{hub,inspection}/*.ts', '!**/*.test.ts', '!**/{server,art,ways}.ts', '!**/gallery/*'],
  { eager: true },
);

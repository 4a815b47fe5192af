// The native shell runs this in place of a page's own script.
nativeShell.setScreenOrientation('sensor_portrait');
await import('./js/game.js');
await import('./js/boot.js');

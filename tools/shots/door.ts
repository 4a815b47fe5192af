/** Where the keeper of this clone is reached, from the project's own folder. */
export const door = process.platform === 'win32' ? `\\\\.\\pipe\\shots${process.cwd().replace(/\W/g, '-')}` : '.cache/shots.sock';

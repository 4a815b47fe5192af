import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { pipeline } from 'node:stream';
import { createGzip } from 'node:zlib';
import { answerEntry } from '../server/entry';
import { drawSkeleton, isSkeleton } from './figures/build';
import { root } from './files';
import { drawPicture, isDrawn } from './resources/build';
import { isSound, makeSound } from './sound/build';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.atlas': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
};

/** Players leave in the middle of a download; the file is closed with it. */
const brokenOff = () => {};

export interface WebServer {
  url: string;
  server: Server;
}

/** Where the pages look for the game server. */
export const GAME_PORT = 8192;

/**
 * Serves a built client; port 0 takes a free one. With the port of a game server it is for trying out: the entry server
 * is played as well, and pictures that no build drew are drawn when they are first asked for.
 */
export async function serveWeb(folder: string, port = 0, gamePort?: number): Promise<WebServer> {
  const server = createServer(async (request, response) => {
    try {
      const url = new URL(request.url!, `http://${request.headers.host}`);
      const reply =
        gamePort &&
        answerEntry(url, gamePort, request.method === 'POST' ? await bodyOf(request) : '', request.headers['accept-language']);
      if (typeof reply === 'string')
        return void response.writeHead(200, { 'content-type': 'text/plain; charset=utf-8' }).end(reply);
      const file = gamePort ? await findOrMake(folder, pathOf(url)) : await firstOf(join(folder, pathOf(url)));
      if (!file) return void response.writeHead(404).end();
      if (gamePort && file.endsWith('.html')) {
        const page = (await readFile(file, 'utf8')).replaceAll(String(GAME_PORT), String(gamePort));
        return void response.writeHead(200, { 'content-type': types['.html'], 'cache-control': 'no-cache' }).end(page);
      }
      await sendFile(file, request, response);
    } catch (error) {
      // What is asked may name a player.
      console.error(request.url?.replace(/\?.*/, ''), error);
      if (response.headersSent) response.destroy();
      else response.writeHead(400).end();
    }
  });
  await new Promise<void>((done, fail) => server.once('error', fail).listen(port, done));
  return { url: `http://localhost:${(server.address() as AddressInfo).port}/`, server };
}

/** What players write is short. */
const LONGEST = 0x10000;

async function bodyOf(request: IncomingMessage): Promise<string> {
  let body = '';
  for await (const part of request.setEncoding('utf8')) {
    body += part;
    if (body.length > LONGEST) throw new RangeError('The body is too long');
  }
  return body;
}

/** An absolute path normalised has no way out of its folder. */
const pathOf = ({ pathname }: URL) => normalize(decodeURIComponent(pathname === '/' ? '/_index.html' : pathname));

async function firstOf(...places: string[]): Promise<string | undefined> {
  for (const file of places) if ((await stat(file).catch(() => null))?.isFile()) return file;
}

async function findOrMake(folder: string, path: string): Promise<string | undefined> {
  const places = path.startsWith('/res/')
    ? [join(root, path)]
    : [join(folder, path), join(root, 'tools/host', path), join(root, 'res/root', path)];
  const found = await firstOf(...places);
  if (found) return found;
  const address = path.slice(1);
  if (isSkeleton(address)) await drawSkeleton(address);
  else if (isSound(address)) await makeSound(address);
  else if (isDrawn(address)) await drawPicture(address);
  else return;
  return places.at(-1);
}

async function sendFile(file: string, { headers: asked }: IncomingMessage, response: ServerResponse): Promise<void> {
  const { size, mtime } = await stat(file);
  // Nothing can be sent to a player who has left already.
  if (response.destroyed) return;
  const type = types[extname(file)] ?? 'application/octet-stream';
  const changed = mtime.toUTCString();
  const headers = { 'content-type': type, 'cache-control': 'no-cache', 'last-modified': changed };
  if (asked['if-modified-since'] === changed) response.writeHead(304, headers).end();
  else if (/text|json/.test(type) && asked['accept-encoding']?.includes('gzip')) {
    response.writeHead(200, { ...headers, 'content-encoding': 'gzip' });
    pipeline(createReadStream(file), createGzip(), response, brokenOff);
  } else {
    response.writeHead(200, { ...headers, 'content-length': size });
    pipeline(createReadStream(file), response, brokenOff);
  }
}

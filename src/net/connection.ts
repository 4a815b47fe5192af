/*
 * Opens the two sockets, keeps their state and passes what they receive to `MsgHandler`. `connect`
 * and `connectM` mark the attempt and call `open`, which stores the socket in its place and wires
 * its events to the matching handlers. Once the game connection is open, `MsgHandler.onConnect`
 * logs the account in. The second connection ends with the first, but its own end leaves the first
 * alone.
 */
import { features } from '../core';
import { LangManager } from '../core/LangManager';
import { loader } from '../engine';
import { MsgHandler } from './MsgHandler';

/** The ready state of an open socket. */
export const OPEN = 1;

/** The game connection, and the second one, which carries nothing of the client's but its own heartbeat. */
export const connection = {
  websocket: null as WebSocket | null,
  isConnect: false,
  isConnecting: false,
  /** Set by whoever closes the game connection on purpose, so that no notice appears. */
  isInitiative: false,
  account: '',
  handler: MsgHandler,

  websocketM: null as WebSocket | null,
  isConnectM: false,
  isConnectingM: false,

  connect(url: string, inputAccount: string): void {
    if (connection.isConnect) console.log('msg connect 连接已存在');
    else if (connection.isConnecting) console.log('msg connect 正在连接中');
    else {
      // Set before `open`, because a bad address fails inside that call and `onError` must be the
      // last to touch the flag.
      connection.isConnecting = true;
      connection.account = inputAccount;
      open('websocket', url, connection.onOpen, connection.onClose, connection.onError, MsgHandler.onMessage);
    }
  },

  onOpen(): void {
    connection.isConnecting = false;
    // The state is checked again since the flag is what lets later calls see a connection;
    // anything but an open socket is reported as a failure.
    if (connection.websocket?.readyState === OPEN && !connection.isConnect) {
      connection.isConnect = true;
      features.showTip?.(LangManager.getLang('连接成功'));
      MsgHandler.onConnect(connection.account);
      loader.loadMissing();
    } else showFailure();
  },

  onClose(): void {
    closeBoth();
    // The flag covers one close only. It is cleared here so that the next unexpected close shows
    // the notice.
    if (connection.isInitiative) connection.isInitiative = false;
    else features.showDisconnect?.();
  },

  onError(): void {
    closeBoth();
    features.showDisconnect?.();
    showFailure();
  },

  connectM(url: string): void {
    if (connection.isConnectM) console.log('msg connectM 连接已存在');
    else if (connection.isConnectingM) console.log('msg connectM 正在连接中');
    else {
      connection.isConnectingM = true;
      open('websocketM', url, connection.onOpenM, connection.onCloseM, connection.onErrorM, MsgHandler.onMessageM);
    }
  },

  onOpenM(): void {
    connection.isConnectingM = false;
    // No login and no tip: this socket only records whether it is open.
    connection.isConnectM = connection.websocketM?.readyState === OPEN;
  },

  onCloseM(): void {
    connection.isConnectM = connection.isConnectingM = false;
  },

  onErrorM(): void {
    connection.isConnectM = connection.isConnectingM = false;
  },
};

function open(
  place: 'websocket' | 'websocketM',
  url: string,
  onOpen: () => void,
  onClose: () => void,
  onError: () => void,
  onMessage: (event: MessageEvent<ArrayBuffer>) => void,
): void {
  try {
    const socket = new WebSocket(url);
    // A replaced socket still reports its end, which must not touch its successor.
    const whileCurrent =
      <E>(react: (event: E) => void) =>
      (event: E) => {
        // Compared when the event fires, not when it is wired: by then `connection[place]` may
        // hold a newer socket.
        if (connection[place] === socket) react(event);
      };
    // Stored before the handlers are attached, since they compare against it and `onOpen` reads
    // its ready state.
    connection[place] = socket;
    socket.binaryType = 'arraybuffer';
    socket.onopen = whileCurrent(onOpen);
    socket.onclose = whileCurrent(onClose);
    socket.onmessage = whileCurrent(onMessage);
    socket.onerror = whileCurrent(onError);
  } catch (error) {
    console.error(error);
    // The constructor threw, so no event will follow. Calling the handler here clears the
    // connecting flag, and another attempt can start.
    onError();
  }
}

function closeBoth(): void {
  // Cleared before the sockets are closed, so that a new `connect` is possible without waiting for
  // the close event.
  connection.isConnect = connection.isConnecting = false;
  connection.websocket?.close();
  if (connection.isConnectM) connection.websocketM?.close();
}

function showFailure(): void {
  // If no socket was ever stored, 3 stands in, the ready state of a closed one.
  features.showTip?.(`${LangManager.getLang('连接服务器失败')}${connection.websocket?.readyState ?? 3})`);
}

import { connection, OPEN } from './connection';

const HEADER = 4;
/** Both the body's length and a text's are signed 16-bit numbers. */
const END = HEADER + 32767;

// One buffer serves every message. Behind END lies room for one more value: an overlong message
// ends up there, piece over piece, while its length counts on and makes `send` refuse it.
const sendBuf = new Uint8Array(END + 8);
const sendBufDV = new DataView(sendBuf.buffer);
let sendBufLen = HEADER;

function take(bytes: number): number {
  const at = sendBufLen;
  sendBufLen += bytes;
  return Math.min(at, END);
}

export function begin(id: number): void {
  sendBufLen = HEADER;
  sendBufDV.setInt16(2, id);
}

export function writeByte(value: number | boolean): void {
  sendBufDV.setInt8(take(1), value as number);
}

export function writeShort(value: number | boolean): void {
  sendBufDV.setInt16(take(2), value as number);
}

export function writeInt(value: number | boolean): void {
  sendBufDV.setInt32(take(4), value as number);
}

export function writeDouble(value: number): void {
  sendBufDV.setFloat64(take(8), value);
}

/** Each 16-bit unit is encoded on its own, so a character beyond the basic plane takes two sequences of three bytes. */
export function writeString(value?: unknown): void {
  // What hosts and publishers hand over, such as an account, may be a number or missing.
  const text = String(value ?? '');
  const start = take(2);
  let at = sendBufLen;
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    if (unit < 0x80) sendBuf[at++] = unit;
    else if (unit < 0x800) {
      sendBuf[at++] = 0xc0 | (unit >> 6);
      sendBuf[at++] = 0x80 | (unit & 63);
    } else {
      sendBuf[at++] = 0xe0 | (unit >> 12);
      sendBuf[at++] = 0x80 | ((unit >> 6) & 63);
      sendBuf[at++] = 0x80 | (unit & 63);
    }
  }
  sendBufDV.setInt16(start, at - sendBufLen);
  sendBufLen = at;
}

export function writeList<T>(list: readonly T[] = [], write: (item: T) => void): void {
  writeShort(list.length);
  for (let i = 0; i < list.length; i++) write(list[i]);
}

/** Sends what was written since `begin`; without an open connection it is dropped. */
export function send(): void {
  if (connection.isConnect) transmit(connection.websocket);
}

export function sendM(): void {
  if (connection.isConnectM) transmit(connection.websocketM);
}

function transmit(socket: WebSocket | null): void {
  if (socket?.readyState !== OPEN) return;
  if (sendBufLen <= END) {
    sendBufDV.setInt16(0, sendBufLen - HEADER);
    socket.send(sendBuf.subarray(0, sendBufLen));
  } else console.error(`Message ${sendBufDV.getInt16(2)} is too long to be sent: ${sendBufLen - HEADER} bytes`);
}

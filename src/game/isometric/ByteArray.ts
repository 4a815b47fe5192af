/** Reads numbers and texts from a file, one after the other. Numbers have their highest byte first. */
export class ByteArray {
  /** Where the next one begins. */
  offset = 0;
  private readonly view: DataView;

  constructor(file: ArrayBuffer) {
    this.view = new DataView(file);
  }

  readByte(): number {
    return this.view.getInt8(this.pass(1));
  }

  readShort(): number {
    return this.view.getInt16(this.pass(2));
  }

  readInt(): number {
    return this.view.getInt32(this.pass(4));
  }

  /** Its length in bytes stands before it. */
  readString(): string {
    const length = this.view.getUint16(this.pass(2));
    return new TextDecoder().decode(new Uint8Array(this.view.buffer, this.pass(length), length));
  }

  private pass(bytes: number): number {
    this.offset += bytes;
    return this.offset - bytes;
  }
}

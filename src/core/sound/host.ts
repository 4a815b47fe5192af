/** What a mini-game host offers where sounds are heard only from files that it has downloaded itself. */
export interface SoundHost {
  downloadFile(request: { url: string; success(file: DownloadedFile): void }): void;
  createInnerAudioContext(): HostPlayer;
}

export interface DownloadedFile {
  statusCode: number;
  tempFilePath: string;
}

export interface HostPlayer {
  src: string;
  loop: boolean;
  volume: number;
  play(): void;
  stop(): void;
  onEnded(listener: () => void): void;
  onStop(listener: () => void): void;
}

/** A document to save, under its name with the ending. */
export interface DownloadableFile {
  name: string;
  downloadUrl: string;
}

/** `path` is where the file lies, for `openFile` and `shareFile`. */
export type DownloadResult =
  { outcome: 'saved'; path: string } | { outcome: 'refused' | 'failed' | 'cancelled' };

export interface DownloadOptions {
  /** How much has arrived, in percent; null while the server doesn't tell how long the file is. */
  onProgress?: (percent: number | null) => void;
  signal?: AbortSignal;
}

/** Files that users keep: among their downloads on Android, in the app's documents on iOS. */
export interface Files {
  /** Ends once the whole file is there, or isn't. Never throws. */
  downloadFile(file: DownloadableFile, options?: DownloadOptions): Promise<DownloadResult>;
  /** She may have deleted it in the meantime. */
  checkFileExistence(path: string): Promise<boolean>;
  /** Shows it in the device's viewer. False where there is none for this kind of file. */
  openFile(path: string): Promise<boolean>;
  /** Offers it to other apps, in the system's sheet. False where there is no such sheet. */
  shareFile(path: string, type?: string): Promise<boolean>;
  /** Puts a picture among the photos of the device. */
  saveToCameraRoll(address: string): Promise<'saved' | 'refused' | 'failed'>;
}

import { Platform } from 'react-native';

const SHARED = 'file:///sdcard/';

/** The phone's files, with the rules that Android has for the folders that apps share. */
export const files = new Map<string, { size: number; isForeign?: boolean }>();

interface DownloadOptions {
  signal?: AbortSignal;
  onProgress?: (progress: { bytesWritten: number; totalBytes: number }) => void;
}

export class Directory {
  constructor(readonly uri: string) {}

  createFile(name: string) {
    const uri = `${this.uri}/${encodeURI(name)}`;
    // One that is there already stays as it is, whoever it belongs to.
    if (!files.has(uri)) files.set(uri, { size: 0 });
    return new File(uri);
  }
}

export class File {
  readonly uri: string;
  constructor(folder: string | Directory, name?: string) {
    this.uri = typeof folder === 'string' ? folder : `${folder.uri}/${encodeURI(name ?? '')}`;
  }

  get exists() {
    return files.get(this.uri)?.isForeign === undefined && files.has(this.uri);
  }
  get size() {
    return files.get(this.uri)?.size ?? 0;
  }
  delete() {
    files.delete(this.uri);
  }
  async copy(target: File) {
    // Neither a missing file nor somebody else's can be written to.
    if (target.uri.startsWith(SHARED) && !target.exists)
      throw new Error(`No permission for ${target.uri}`);
    files.set(target.uri, { size: this.size });
  }

  static createDownloadTask(url: string, target: File, { signal, onProgress }: DownloadOptions) {
    return {
      downloadAsync: async () => {
        // Android's addresses are Java's, which hold no blank.
        if (Platform.OS === 'android' && /\s/.test(url)) throw new Error(`No address: ${url}`);
        const response = await fetch(url).catch((error) => {
          // An iPhone's downloads wait for a connection, for days if need be.
          if (Platform.OS === 'ios') return new Promise<never>(() => {});
          throw error;
        });
        // As on Android, a download that is cancelled may never end.
        if (signal?.aborted) return new Promise<never>(() => {});
        if (!response.ok) throw new Error(`HTTP ${response.status}`);
        const { byteLength: size } = await response.arrayBuffer();
        files.set(target.uri, { size });
        onProgress?.({ bytesWritten: size, totalBytes: size });
        return target;
      },
    };
  }
}

export const Paths = {
  cache: new Directory('file:///cache'),
  document: new Directory('file:///documents'),
};

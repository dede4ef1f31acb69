export class File {}
export class Directory {}
export const Paths = {};

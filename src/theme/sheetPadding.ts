/** Around what a sheet holds. Its first line stands beside the button that closes the sheet. */
export const sheetPadding = { paddingTop: 24, paddingHorizontal: 16, paddingBottom: 16 } as const;

/** Around what stands below a sheet's title. */
export const sheetBody = { paddingHorizontal: 16, paddingBottom: 16 } as const;

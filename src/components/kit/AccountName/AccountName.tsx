/** Phones find the account's name by themselves. */
export const AccountName = (_: { username: string }) => null;

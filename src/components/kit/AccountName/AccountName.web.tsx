/** Tells the browser's password manager whose password it is. */
export const AccountName = ({ username }: { username: string }) => (
  <input type="text" name="username" autoComplete="username" value={username} readOnly hidden />
);

interface Account {
  kind: string;
  email: string;
  customer_id: string;
  password: string;
}

const identify = async (sandbox: string, { customer_id, password }: Account) => {
  const response = await fetch(`${sandbox}/identity`, {
    method: 'POST',
    headers: {
      'content-type': 'application/x-amz-json-1.1',
      'x-amz-target': 'AWSCognitoIdentityProviderService.InitiateAuth',
    },
    body: JSON.stringify({
      AuthFlow: 'USER_PASSWORD_AUTH',
      ClientId: 'sandbox-app',
      AuthParameters: { USERNAME: customer_id, PASSWORD: password },
    }),
  });
  const { AuthenticationResult } = await response.json();
  return AuthenticationResult;
};

/** The first account of a kind, or the one with an e-mail address. */
export type Person = 'member' | 'customer' | `${string}@${string}`;

/** What the app keeps on the device of somebody who signed in on an earlier visit. */
export const storedSessionOf = async (sandbox: string, person: Person) => {
  const accounts: Account[] = await (await fetch(`${sandbox}/sandbox/accounts`)).json();
  const account = accounts.find(({ kind, email }) => [kind, email].includes(person));
  if (!account) throw new Error(`The sandbox has no ${person}`);

  const tokens = await identify(sandbox, account);
  const profile = await fetch(`${sandbox}/v1/customers/me`, {
    headers: { authorization: `Bearer ${tokens.AccessToken}` },
  });
  if (!profile.ok) throw new Error(`The profile of the ${person} answered ${profile.status}`);
  const userState = {
    isSocia: account.kind === 'member',
    customerData: await profile.json(),
    customerId: account.customer_id,
    personalData: null,
    selectedStore: 5,
    cmToken: null,
    clientMode: false,
  };
  return {
    userTokens: JSON.stringify({ isLogged: true, ...tokens }),
    userstate: JSON.stringify(userState),
  };
};

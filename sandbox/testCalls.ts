interface Call {
  body?: unknown;
  token?: string;
  headers?: Record<string, string>;
}

/** For tests: one request to the running sandbox, its answer read as JSON where it has any. */
export const call = async (request: string, { body, token, headers }: Call = {}) => {
  const [method, path] = request.split(' ');
  const response = await fetch(`${process.env.EXPO_PUBLIC_SANDBOX_URL}${path}`, {
    method,
    headers: {
      'Content-Type': 'application/json',
      ...(token !== undefined && { Authorization: `Bearer ${token}` }),
      ...headers,
    },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const text = await response.text();
  return { status: response.status, headers: response.headers, body: text && JSON.parse(text) };
};

export const callUserPool = (operation: string, body: object) =>
  call('POST /identity', {
    body: { ClientId: 'sandbox-app', ...body },
    headers: {
      'Content-Type': 'application/x-amz-json-1.1',
      'X-Amz-Target': `AWSCognitoIdentityProviderService.${operation}`,
    },
  });

export const signIn = (USERNAME: string, PASSWORD: string) =>
  callUserPool('InitiateAuth', {
    AuthFlow: 'USER_PASSWORD_AUTH',
    AuthParameters: { USERNAME, PASSWORD },
  });

export const memberToken = async (): Promise<string> =>
  (await signIn('socia@corvessa.example', 'socia123')).body.AuthenticationResult.AccessToken;

export const visitorToken = async (): Promise<string> => {
  const response = await fetch(`${process.env.EXPO_PUBLIC_SANDBOX_URL}/oauth/token`, {
    method: 'POST',
    headers: { Authorization: 'Basic c2FuZGJveDpzYW5kYm94' },
    body: new URLSearchParams({ grant_type: 'client_credentials' }),
  });
  return (await response.json()).access_token;
};

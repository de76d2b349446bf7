import { beforeEach, expect, it, vi } from 'vitest';
import { getCrashReports } from '#/platform/crashReporter.web';
import { captureException } from './crashReport';

const phone = vi.hoisted(() => ({ environment: 'development', state: {} as object }));

vi.mock('./config', async importOriginal => ({
  ...(await importOriginal<typeof import('./config')>()),
  get SENTRY_ENV() {
    return phone.environment;
  },
}));
vi.mock('#/state/storeRef', () => ({ getStoreState: () => phone.state }));

beforeEach(() => {
  phone.environment = 'development';
  phone.state = { home: { altCustomerId: 'alt-1' } };
});

const lastReport = () => getCrashReports().at(-1);

it('reports a record under its code and its text', () => {
  captureException({ error: 'SE403', displayType: 'Banner', description: 'refused' });
  expect(lastReport()).toMatchObject({
    exception: { type: 'SE403', value: 'refused' },
    tags: {
      altUserId: 'alt-1',
      forcedUserLogout: 'false',
      environment: 'development',
      react: 'true',
      errorCode: 'SE403',
    },
    contexts: { message: { message: 'refused' } },
  });
});

it.each([
  ['the context', { errorCode: 'A', extra: { errorCode: 'B' } }, 'A'],
  ['its facts', { extra: { errorCode: 'B' } }, 'B'],
  ['the exception', { extra: { caughtIn: 'bag' } }, 'TypeError'],
])('takes the error code from %s', (_, context, code) => {
  captureException(new TypeError('broken'), context, true);
  expect(lastReport()?.tags).toMatchObject({ errorCode: code, forcedUserLogout: 'true' });
});

it('never names a customer in production', () => {
  phone.environment = 'production';
  captureException('broken');
  expect(lastReport()?.tags.altUserId).toBe('NA');
});

it('sends nothing for a value of which nothing is known', () => {
  const before = getCrashReports();
  captureException(42);
  expect(getCrashReports()).toBe(before);
});

it('makes every fact plain', () => {
  const shared = { id: 1 };
  const circular: Record<string, unknown> = {
    missing: undefined,
    failure: new RangeError('far'),
    list: [shared, shared],
  };
  circular.self = circular;
  captureException('broken', { extra: circular });
  expect(lastReport()?.contexts.message).toEqual({
    message: 'broken',
    extra: {
      missing: null,
      failure: { name: 'RangeError', message: 'far', stack: expect.any(String) },
      list: [{ id: 1 }, '[Circular]'],
      self: '[Circular]',
    },
  });
});

it('keeps of a failed request its status and code, never its headers or its answer', () => {
  const failure = {
    status: 401,
    code: 'SE401',
    request: { headers: { authorization: 'Bearer s3cret' }, body: 'refresh s3cret' },
    response: { access_token: 's3cret' },
  };
  captureException(Object.assign(new Error('ajax error 401'), failure), { extra: { caughtIn: 'refresh', failure } });
  expect(lastReport()?.contexts.message?.extra).toEqual({
    caughtIn: 'refresh',
    failure: { status: 401, code: 'SE401' },
  });
  expect(JSON.stringify(lastReport())).not.toContain('s3cret');
});

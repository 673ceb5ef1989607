/*
 * Sets up the linter, above all the borders between the folders of app/. `room` turns a folder's
 * name and the list of what it may import into one override, and `defineConfig` at the end gathers
 * these with the general rules. Everything is worked out when the config loads, including a look
 * at the disk for device modules with a web variant. The paths are relative, so the linter has to
 * be started where app/ lies.
 */
import { globSync } from 'node:fs'
import { defineConfig, type OxlintConfig } from 'oxlint'

/**
 * Taken from the config's own type, so that `room` gives back just what `overrides` accepts.
 */
type Override = NonNullable<OxlintConfig['overrides']>[number]

/**
 * `as const` makes these names the type `Room`, so a misspelt folder in a call fails to compile. A
 * name added here is closed to the other rooms until their `may` lists it, but it gets an override
 * of its own only through a call of `room`.
 */
const rooms = ['domain', 'i18n', 'store', 'api', 'tasks', 'device', 'components', 'navigation', 'screens'] as const
type Room = (typeof rooms)[number]

/**
 * The entries with `!` take packages out again that 'expo-*' has caught, so they must come after
 * it.
 */
const vendors = [
  '@react-native-async-storage/*',
  '@react-native-firebase/*',
  '@sentry/*',
  '@stripe/*',
  '@supabase/*',
  'expo-*',
  '!expo-font',
  '!expo-image',
  '!expo-linear-gradient',
  'react-native-agora',
  'react-native-fbsdk-next',
  'react-native-keyboard-controller',
  'react-native-maps',
  'react-native-onesignal',
  'react-native-webview',
]

/**
 * Stands among the `paths` of every room, device/ included, and `vendors` leaves expo-image out,
 * so whoever imports it reads this message and not the one about vendors.
 */
const picturePackage = {
  name: 'expo-image',
  message: 'Picture of components/ui shows pictures: it knows what blind people hear, and what to do with a lost one.',
}

/** Device modules of which the platform picks one of two files. */
const pairs = globSync('app/device/**/*.web.*').map(file => file.replace(/^.*\/(.+)\.web\.tsx?$/, '$1'))
/**
 * Inside device/ only the modules in `pairs` are meant: a file push.web.ts puts `push` there, and
 * './push.ts' is then refused. From other rooms an extension is refused for any device module:
 * '../device/root.ts' fails, '../device/root' passes.
 */
const picked = (name: Room) => ({
  regex: name === 'device' ? `^\\..*/(${pairs.join('|')})\\.tsx?$` : '/device/([^/]+/)?[^/]+\\.tsx?$',
  allowTypeImports: true,
  message: 'Modules of device/ are imported without their extension, since the platform picks the file.',
})

/** Keeps each room to what it may know, so that a change in one place stays in one place. */
function room(name: Room, may: readonly (Room | 'settings')[], why: string, more: object[] = []): Override {
  // What is not allowed is closed: for i18n, with domain and settings allowed, 12 names less its
  // own and those two leave 9. 'main' and 'AppRoot' are not in the type of `may`, so no room can
  // be given them.
  const closed = [...rooms, 'settings', 'main', 'AppRoot'].filter(
    other => other !== name && !may.includes(other as Room),
  )
  // All bans go into one rule entry, because a second override with the same rule would replace
  // these options and not add to them. The pattern for closed rooms looks only at paths that climb
  // with '../', and wants a slash, a dot or the end after the name: '../store/hooks.ts' is caught,
  // '../storefront' is not.
  return {
    files: [`app/${name}/**`],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths:
            name === 'device'
              ? [picturePackage]
              : [
                  picturePackage,
                  {
                    name: 'react-native',
                    importNames: ['Platform', 'Alert'],
                    message: 'Only device/ asks which platform runs.',
                  },
                  ...(name === 'store'
                    ? []
                    : [
                        {
                          name: 'react-redux',
                          importNames: ['useSelector', 'useStore'],
                          message: 'store/hooks.ts has them, with the type of the state.',
                        },
                      ]),
                  {
                    name: 'sharetribe-flex-sdk',
                    message: 'The first screen does not wait for it: `library` of api/marketplace.ts fetches it.',
                    allowTypeImports: true,
                  },
                  {
                    name: 'yup',
                    message: 'domain/schema.ts has it, with the rules of our own.',
                    allowTypeImports: true,
                  },
                ],
          patterns: [
            { regex: `^(\\.\\./)+(${closed.join('|')})(/|\\.|$)`, message: `${name}/ ${why}` },
            picked(name),
            ...(name === 'device'
              ? []
              : [{ group: vendors, message: 'Vendors are called through a module of device/.' }]),
            ...more,
          ],
        },
      ],
    },
  }
}

/**
 * Goes with a `may` that names 'navigation': that opens the whole folder, and this closes all of
 * it again but the three files. The order counts here as well, the exceptions last.
 */
const onlyTheService = {
  group: ['**/navigation/*', '!**/navigation/service.ts', '!**/navigation/routes.ts', '!**/navigation/links.ts'],
  message: "Of navigation/ only service.ts, routes.ts and links.ts are everybody's.",
}
/**
 * store/ has 'api' in its `may` for the sake of this entry: the general ban makes no exception for
 * types and would refuse them too.
 */
const typesOfApi = {
  regex: '^(\\.\\./)+api/',
  allowTypeImports: true,
  message: 'store/ takes only types from api/: tasks do the calls.',
}

const noCopy = "Phones' script engine lacks it: copy the list and sort it."
/**
 * `toSorted` is called on a value, so it can only be banned by its own name, whatever the object.
 * The others are banned together with their object, since a bare `try` or `escape` would hit
 * unrelated code.
 */
const unknownToPhones = [
  { property: 'toSorted', message: noCopy },
  ...[
    ['Array', 'fromAsync'],
    ['Promise', 'try'],
    ['Promise', 'withResolvers'],
    ['RegExp', 'escape'],
  ].map(([object, property]) => ({ object, property, message: "Phones' script engine lacks it." })),
]

/**
 * Later overrides win over earlier ones, so the entry that frees tests from
 * 'no-restricted-imports' has to stay below the calls of `room`. The ban on what phones lack
 * covers app/ without its tests, so e2e/ may use `Promise.withResolvers`.
 */
export default defineConfig({
  plugins: ['typescript', 'react', 'import', 'oxc', 'unicorn'],
  jsPlugins: ['./oxlint.rules.ts'],
  categories: { correctness: 'error', suspicious: 'warn' },
  ignorePatterns: ['dist', 'android', 'ios'],
  rules: {
    'import/no-unassigned-import': 'off',
    'import/no-cycle': ['error', { ignoreTypes: true }],
    'oxc/no-barrel-file': ['error', { threshold: 0 }],
    'react/react-in-jsx-scope': 'off',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'typescript/consistent-type-imports': 'error',
    'no-console': ['error', { allow: ['error', 'warn', 'info'] }],
    'no-shadow': 'off',
    'no-underscore-dangle': 'off',
    'unicorn/consistent-function-scoping': 'off',
    // Phones' script engine may lack the copying ones.
    'unicorn/no-array-sort': 'off',
    'unicorn/no-array-reverse': 'off',
  },
  overrides: [
    room('domain', [], 'holds pure rules and imports only domain/.'),
    room('i18n', ['domain', 'settings'], 'imports only domain/ and settings.'),
    room('device', ['domain', 'settings'], 'imports only domain/ and settings.'),
    room('api', ['domain', 'settings', 'device'], 'imports only domain/, device/ and settings.'),
    room('store', ['domain', 'api', 'navigation'], 'imports only domain/ and types.', [typesOfApi, onlyTheService]),
    room(
      'tasks',
      ['store', 'api', 'device', 'domain', 'i18n', 'settings', 'navigation'],
      'knows no component and no screen.',
      [onlyTheService],
    ),
    room(
      'navigation',
      ['store', 'api', 'device', 'domain', 'i18n', 'settings', 'components', 'screens'],
      'starts no task itself: dispatch an action.',
    ),
    room(
      'components',
      ['domain', 'i18n', 'device', 'settings', 'store', 'navigation'],
      'calls no service and knows no screen.',
      [onlyTheService],
    ),
    room(
      'screens',
      ['domain', 'i18n', 'device', 'settings', 'store', 'navigation', 'components'],
      'calls no service: dispatch an action.',
      [
        onlyTheService,
        {
          regex: '^\\.\\./[A-Z]\\w*/',
          message: "Never another screen's files: what two screens need lives in components/.",
        },
      ],
    ),
    {
      files: ['app/*.tsx', 'app/components/**', 'app/navigation/*', 'app/screens/**'],
      excludeFiles: ['**/*.test.tsx', '**/theme.ts', '**/pictures/**'],
      rules: { 'house/named-colors': 'error' },
    },
    { files: ['app/**/*.tsx'], excludeFiles: ['**/*.test.tsx'], rules: { 'house/heard-notices': 'error' } },
    {
      files: ['domain', 'api', 'store', 'tasks', 'components'].map(name => `app/${name}/**`),
      excludeFiles: ['**/*.test.ts', '**/*.test.tsx'],
      rules: { 'house/area-order': 'error' },
    },
    {
      files: ['app/**'],
      excludeFiles: ['**/*.test.ts', '**/*.test.tsx'],
      rules: { 'no-restricted-properties': ['error', ...unknownToPhones] },
    },
    { files: ['**/*.test.ts', '**/*.test.tsx', 'e2e/**', 'bench/**'], rules: { 'no-restricted-imports': 'off' } },
    { files: ['scripts/**', 'services/**', 'bench/**', 'e2e/**'], rules: { 'no-console': 'off' } },
    // Playwright's fixtures are given a function called `use`.
    { files: ['e2e/**'], rules: { 'react/rules-of-hooks': 'off' } },
  ],
})

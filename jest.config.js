// Set here: tests get only a copy of the environment, too late for the clock.
process.env.TZ = 'Europe/Paris';

// Tests meet the device through its doubles.
const modules = {
  '^#/platform/([a-zA-Z]+)$': '<rootDir>/src/platform/$1/fake.ts',
  '^#/(.*)$': '<rootDir>/src/$1',
  '^#assets/(.*)$': '<rootDir>/assets/$1',
};

const android = {
  preset: 'jest-expo/android',
  moduleNameMapper: { ...modules, '^react-freeze$': '<rootDir>/src/ui/navigation/Freeze.tsx' },
  resolver: 'react-native-reanimated/jest/resolver',
  transformIgnorePatterns: [
    '/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|standard-navigation|@shopify))',
    '/node_modules/react-native-reanimated/plugin/',
  ],
};
const androidSetup = [
  '<rootDir>/tools/jest.env.ts',
  'react-native-gesture-handler/jestSetup',
  '@shopify/flash-list/jestSetup',
];

/** Our own files through React Compiler, as they ship. */
const compiled = [
  'babel-jest',
  {
    presets: ['babel-preset-expo'],
    plugins: ['./tools/phone/importAsRequire.cjs'],
    caller: { name: 'metro', bundler: 'jest', platform: 'android', supportsReactCompiler: true },
  },
];

export default {
  // A busy machine is no failure.
  testTimeout: 30_000,
  maxWorkers: process.env.JEST_WORKERS ?? 4,
  workerIdleMemoryLimit: '800MB',
  projects: [
    {
      displayName: 'rules',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{src,sandbox,tools}/**/*.test.ts'],
      moduleNameMapper: modules,
      setupFiles: ['<rootDir>/tools/jest.env.ts'],
      transform: {
        '\\.(ts|js)$': [
          '@swc/jest',
          { jsc: { parser: { syntax: 'typescript' }, target: 'es2024' }, module: { type: 'commonjs' } },
        ],
      },
      transformIgnorePatterns: ['/node_modules/(?!(hono|@hono)/)'],
    },
    {
      ...android,
      displayName: 'views',
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      setupFiles: [...androidSetup, '<rootDir>/tools/jest.setup.ts'],
    },
    {
      ...android,
      displayName: 'phone',
      testMatch: ['<rootDir>/tools/phone/*.test.tsx'],
      setupFiles: [...androidSetup, '<rootDir>/tools/phone/jest.setup.ts'],
      transform: { '^(?!.*/node_modules/).*\\.tsx?$': compiled },
    },
  ],
};

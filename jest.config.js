// Set here: tests get only a copy of the environment, too late for the clock.
process.env.TZ = 'Europe/Paris';

// Tests meet the device through its doubles.
const modules = {
  '^#/platform/([a-zA-Z]+)$': '<rootDir>/src/platform/$1/fake.ts',
  '^#/(.*)$': '<rootDir>/src/$1',
  '^#assets/(.*)$': '<rootDir>/assets/$1',
};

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
      displayName: 'views',
      preset: 'jest-expo/android',
      moduleNameMapper: modules,
      testMatch: ['<rootDir>/src/**/*.test.tsx'],
      resolver: 'react-native-reanimated/jest/resolver',
      setupFiles: [
        '<rootDir>/tools/jest.env.ts',
        'react-native-gesture-handler/jestSetup',
        '@shopify/flash-list/jestSetup',
        '<rootDir>/tools/jest.setup.ts',
      ],
      transformIgnorePatterns: [
        '/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|standard-navigation|@shopify))',
        '/node_modules/react-native-reanimated/plugin/',
      ],
    },
  ],
};

// The settings that a test build carries.
process.env.EXPO_PUBLIC_API_URL ??= 'http://127.0.0.1:4100/api/v1';

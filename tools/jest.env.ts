// The settings that a test build carries.
process.env.EXPO_PUBLIC_API_URL ??= 'http://127.0.0.1:4100/api/v1';
process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID ??= 'web-client-of-the-tests';
process.env.EXPO_PUBLIC_PUSH_PROJECT_ID ??= '5d0c1f0e-2f3a-4b5c-8d6e-7f8091a2b3c4';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      VoiceCallScreen: {
        calleeId: string;
        calleeUsername: string;
        calleeAvatarUrl?: string | null;
        incoming?: boolean;
      };
    }
  }
}

export {};

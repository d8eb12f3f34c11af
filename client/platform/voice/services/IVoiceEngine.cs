namespace Client.Platform;

/// <summary>The second voice service: one engine that serves either rooms or messages. Results are <see cref="VoiceCode"/>s, time-outs milliseconds.</summary>
public interface IVoiceEngine
{
    // Raised only within Poll. The first number is a completion code, where there is one.
    event Action<int, string, int>? RoomJoined;
    event Action<int, string, int>? RoomQuit;
    event Action<int[], int>? MemberVoices;
    event Action<string, int, int>? RoomMemberVoice;
    event Action<int>? MicStateChanged;
    event Action<int>? MessageKeyApplied;
    event Action<int, string, string>? Uploaded;
    event Action<int, string, string>? Downloaded;
    event Action<int, string>? Played;
    event Action<int, string, string, string, int>? SpeechTranslated;

    int SpeakerState { get; }
    int SpeakerLevel { get; }
    int IsSpeaking { get; }

    int SetAppInfo(string appId, string appKey, string identity);
    int Init();
    int SetServerInfo(string url, string standby);
    int SetMode(int mode);
    void Poll();
    void Pause(bool isPaused);

    int JoinTeamRoom(string room, int timeout);
    int JoinLargeRoom(string room, int role, int timeout);
    int QuitRoom(string room, int timeout);
    int SwitchMic(bool isOpen);
    int SwitchSpeaker(bool isOpen);
    int SetSpeakerVolume(int volume);
    int SetMicVolume(int volume);
    int ForbidMemberVoice(int member, bool isForbidden, string room);

    int ApplyMessageKey(int timeout);
    int StartRecording(string path, bool transcribesAtOnce);
    int StopRecording();
    int Upload(string path, int timeout);
    int Download(string fileId, string path, int timeout);
    int Play(string path);
    int StopPlaying();
    int SpeechToText(string fileId, int fromLanguage, int toLanguage, int timeout);
}

namespace Client.Platform;

public enum EChatMessageType
{
    Text = 1,
    Custom = 2,
    Voice = 5,
}

/// <summary>A message that another player sent through the first voice service.</summary>
/// <param name="Text">Written, or recognised in the voice.</param>
public sealed record VoiceChatMessage(EChatMessageType Type, ulong RequestId, string Sender, string Receiver, string Text, int Seconds, byte[] Content);

/// <summary>A recording that the first voice service has taken and turned into text.</summary>
public sealed record RecordedSpeech(int Error, ulong RequestId, string Url, int Seconds, string Text);

/// <summary>The messages of the first voice service. A result of 0 means accepted; events and callbacks come later, on the main thread.</summary>
public interface IVoiceMessageService
{
    event Action<int>? LoggedIn;
    event Action<int>? Reconnected;
    event Action<VoiceChatMessage>? MessageReceived;
    event Action<RecordedSpeech>? SpeechStopped;

    /// <summary>A download by request id has ended: its error and its file.</summary>
    event Action<int, string>? Downloaded;

    event Action<int, string>? PlayCompleted;

    bool IsPlaying { get; }

    int Init(string appKey, string appSecret, EVoiceRegion region);
    int Login(string userId, string token);
    int Logout();
    int JoinChatRoom(string room);
    int LeaveAllChatRooms();

    int StartSpeech(bool translates);
    int StopSpeech();
    int StartMessage(string receiver, int chatType, string extra, bool recognisesText, bool onlyRecognises);
    int StopAndSendMessage(Action<RecordedSpeech> sent);
    int CancelRecording();

    /// <param name="path">Null is the service's own place.</param>
    int Download(ulong requestId, string? path, Action<int, string>? done);

    int DownloadByUrl(string url, string path, Action<int, string> done);
    int Play(string path, float volume = 1);
    int StopPlaying();
}

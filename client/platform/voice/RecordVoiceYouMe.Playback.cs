using Engine.Device;
using Engine.Web;

namespace Client.Platform;

// Fetching and playing messages.
public sealed partial class RecordVoiceYouMe
{
    /// <summary>The answer for a message that isn't played now.</summary>
    public const int NotPlayed = -1;

    private const int DownloadRefused = 20001;
    private const int PlayRefused = 20009;
    private const int StopRefused = 20010;

    /// <summary>The file to play when it has come; empty for none.</summary>
    private string m_AutoPlayPath = "";

    /// <summary>The file that plays now; empty for none. The end of an earlier file may be told late, and is not taken for the end of this one.</summary>
    private string m_PlayingPath = "";

    /// <summary>The message that the scripts asked to hear, until it has ended.</summary>
    private string m_PlayFileId = "";

    /// <summary>
    /// Held while a message is ended because another takes its place or the player leaves the world. The scripts hear of that end, but
    /// can't go on with the next message.
    /// </summary>
    private readonly HeldValue<bool> m_RefusesNext = new(false);

    /// <summary>Splits the scripts' "address,name". Null unless that is a web address and a plain name: ids come from other players.</summary>
    public static (string Url, string Path)? ReadFileId(string? fileId)
        => fileId?.Split(',') is [var url, var name, ..]
        && WebAddress.IsOnTheWeb(url)
        && PathOf(name) is { } path
            ? (url, path)
            : null;

    /// <param name="fileId">Where the message is kept. One that isn't there yet is fetched and played then.</param>
    /// <param name="luaFileId">By which the scripts hear of its end.</param>
    public int OnPlayAudio(string fileId, string downloadurl, string luaFileId)
    {
        if (m_RefusesNext.IsHeld)
            return NotPlayed;
        string replaced = m_PlayFileId;
        (m_AutoPlayPath, m_PlayingPath, m_PlayFileId) = ("", "", "");
        if (replaced.Length > 0)
            using (m_RefusesNext.Hold(true))
                CallLuaMethodManager.OnPlayRecordFilComplete(replaced);
        m_PlayFileId = luaFileId;
        if (File.Exists(fileId))
        {
            int result = StartPlayAudio(fileId, null);
            if (result != 0)
                m_PlayFileId = "";
            return result;
        }
        m_AutoPlayPath = fileId;
        DownloadByUrl(downloadurl, fileId);
        return NotPlayed;
    }

    public void DownloadByUrl(string url, string path)
    {
        // A refused download never calls back.
        if (Service.DownloadByUrl(url, path, OnEnded) is not 0 and var refusal)
            OnEnded(refusal, path);

        void OnEnded(int error, string saved)
        {
            Log.Info($"Download of a voice message: {error}");
            PlayIfAwaited(error, path);
        }
    }

    /// <summary>Answers -1 for a message that is there already.</summary>
    public int DownloadFile(ulong requestId, Action<int, string>? callback)
    {
        string path = PathOf($"{requestId}")!;
        if (File.Exists(path))
            return -1;
        int result = Service.Download(requestId, path, callback);
        if (result != 0)
            callback?.Invoke(DownloadRefused, "");
        return result;
    }

    /// <param name="callback">Hears of a refusal.</param>
    public int StartPlayAudio(string path, Action<int, string>? callback)
    {
        if (StopService() is not 0 and var refusal)
        {
            EndPause(ref m_PlayingPause);
            callback?.Invoke(StopRefused, "");
            return refusal;
        }
        int result = Service.Play(path);
        if (result == 0)
        {
            m_PlayingPath = path;
            m_PlayingPause ??= Sounds.PauseAllSound();
            return result;
        }
        EndPause(ref m_PlayingPause);
        callback?.Invoke(PlayRefused, "");
        Log.Warning($"A voice message can't be played: {result}");
        return result;
    }

    public int StopPlayAudio()
    {
        // A message that is still being fetched must not begin after this, and not every service tells of the end of a message that plays.
        bool isAwaited = m_PlayingPath.Length > 0 || m_AutoPlayPath.Length > 0;
        (m_AutoPlayPath, m_PlayingPath) = ("", "");
        int result = StopService();
        if (isAwaited)
            EndMessage();
        else
            EndPause(ref m_PlayingPause);
        return result;
    }

    private int StopService()
    {
        m_PlayingPath = "";
        return Service.IsPlaying ? Service.StopPlaying() : 0;
    }

    private static string? PathOf(string name) => Folders.FileInside(VoiceManager.local_path, name + ".wav");

    private void PlayIfAwaited(int error, string path)
    {
        if (path != m_AutoPlayPath)
            return;
        m_AutoPlayPath = "";
        if (error != 0 || StartPlayAudio(path, null) != 0)
            EndMessage();
    }

    private void OnMessageReceived(VoiceChatMessage message)
    {
        if (message.Type == EChatMessageType.Voice)
            Service.Download(message.RequestId, PathOf($"{message.RequestId}"), null);
        else
            Log.Info($"A {message.Type} message from {message.Sender}");
    }

    private void OnDownloaded(int error, string path)
    {
        if (error != 0)
            return;
        if (mCurRoomID != PublicRoom)
            PlayReceived(path);
        PlayIfAwaited(error, path);
    }

    /// <summary>
    /// Plays a message that another player sent. It takes the place of what plays, unless the scripts go on with another message when that
    /// one ends.
    /// </summary>
    internal int PlayReceived(string path)
    {
        if (m_PlayingPath.Length > 0)
            EndMessage();
        if (m_PlayingPath.Length > 0)
            return NotPlayed;
        int result = Service.Play(path);
        if (result == 0)
            m_PlayingPath = path;
        return result;
    }

    private void OnPlayCompleted(int error, string path)
    {
        // An earlier message may end while the next one is fetched or already plays.
        if (m_PlayingPath.Length == 0)
            EndPause(ref m_PlayingPause);
        else if (path.Length == 0 || Path.GetFileName(path) == Path.GetFileName(m_PlayingPath))
            EndMessage();
    }

    private void EndMessage()
    {
        // A message that another player sent has ended. The one that the scripts asked for is still being fetched.
        if (m_AutoPlayPath.Length > 0)
        {
            m_PlayingPath = "";
            EndPause(ref m_PlayingPause);
            return;
        }

        // Cleared first: the scripts may go on with the next message when they hear of this one's end.
        string ended = m_PlayFileId;
        (m_AutoPlayPath, m_PlayingPath, m_PlayFileId) = ("", "", "");
        EndPause(ref m_PlayingPause);
        CallLuaMethodManager.OnPlayRecordFilComplete(ended);
    }
}

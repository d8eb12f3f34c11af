using Engine.Device;

namespace Client.Platform;

// Recording and playing messages. The game is silent meanwhile, and sounds again however they end.
public sealed partial class GVoiceManager
{
    private const int mTimeOut = 60000;
    private const int SpeechTimeOut = 10000;
    private const int PlayingVolume = 400;

    private string mCurRecordFile = "";

    /// <summary>The own last recording, named by the second in which it began.</summary>
    private string m_RecordFileId = "";

    /// <summary>What the service called the last upload.</summary>
    private string m_RecordMsgFileId = "";

    /// <summary>Uploads whose text is asked for, in their order: another may follow before it comes. After a time an answer is lost.</summary>
    private readonly Queue<(string Id, double LostAt)> m_AwaitedTexts = new();

    /// <summary>The message that the scripts asked to hear, until it has ended.</summary>
    private string m_PlayFileId = "";

    /// <summary>
    /// Held while a message is ended because another takes its place or the player leaves the world. The scripts hear of that end, but
    /// can't go on with the next message.
    /// </summary>
    private readonly HeldValue<bool> m_RefusesNext = new(false);

    // A message may be recorded while another plays.
    private IDisposable? m_RecordingPause, m_PlayingPause;

    /// <summary>The message that is to be played waits until the engine has its key.</summary>
    private bool m_AwaitsKey;

    /// <summary>The message that is to be played waits until it has been fetched.</summary>
    private bool m_IsAutoPlay;

    /// <summary>Outside the message mode this only switches over; the scripts then start again.</summary>
    public int StartRecording()
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;
        if (mCloudVoiceMode != VoiceCode.MessageMode)
            return SwitchToMessages(engine);

        m_RecordingPause ??= SoundManager.GetInstance().PauseAllSound();
        CallLuaMethodManager.BeginRecording();
        int result = BeginRecording();
        if (result != VoiceCode.Accepted)
            ResumeGameSound(ref m_RecordingPause);
        return result;
    }

    public int BeginRecording()
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;
        string id = $"{(long)Math.Round((DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds)}", path = PathOf(id)!;
        int result = engine.StartRecording(path, transcribesAtOnce: false);
        if (result != VoiceCode.Accepted)
            return result;

        // Stored only once the service has accepted: it refuses a second recording while the first one runs, whose file is still to be sent.
        (m_RecordFileId, mCurRecordFile) = (id, path);
        mSwitchAudio?.Invoke(false);
        Tell(GRecordState.Recording, m_RecordFileId);
        return result;
    }

    public int StopRecording(bool upload)
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;
        int result = engine.StopRecording();
        ResumeGameSound(ref m_RecordingPause);
        if (result != VoiceCode.Accepted || !upload)
            return result;
        Tell(GRecordState.UploadFile, m_RecordFileId);
        return engine.Upload(mCurRecordFile, mTimeOut);
    }

    /// <summary>Outside the message mode the message plays once the engine has its key.</summary>
    public int PlayReocrdFile(string fileId)
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;
        if (m_RefusesNext.IsHeld)
            return VoiceCode.InvalidParameter;
        string replaced = m_PlayFileId;
        (m_PlayFileId, m_AwaitsKey, m_IsAutoPlay) = ("", false, false);
        if (replaced.Length > 0)
            using (m_RefusesNext.Hold(true))
                CallLuaMethodManager.OnPlayRecordFilComplete(replaced);
        m_PlayFileId = fileId;
        if (mCloudVoiceMode == VoiceCode.MessageMode)
            return PlayFile();

        int result = SwitchToMessages(engine);
        m_AwaitsKey = result == VoiceCode.Accepted;
        if (m_AwaitsKey)
            return result;

        // The message that this one was to replace will no longer be waited for.
        m_PlayFileId = "";
        ResumeGameSound(ref m_PlayingPause);
        return result;
    }

    public int PlayFile()
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;
        bool isOwn = m_PlayFileId == m_RecordFileId;
        int result = isOwn ? engine.Play(mCurRecordFile) : PlayOrFetch(engine);
        if (result != VoiceCode.Accepted)
        {
            // The message that this one was to replace will no longer be waited for.
            (m_PlayFileId, m_IsAutoPlay) = ("", false);
            ResumeGameSound(ref m_PlayingPause);
            return result;
        }
        if (!m_IsAutoPlay)
            SilenceGame(isOwn);
        Tell(GRecordState.PlayRecord, m_PlayFileId);
        return result;
    }

    /// <summary>Silences the game when a message begins to play, and not while it is being fetched, for it may never come.</summary>
    private void SilenceGame(bool isOwn)
    {
        mSwitchAudio?.Invoke(false);
        m_PlayingPause ??= SoundManager.GetInstance().PauseAllSound();
        if (!isOwn)
            RaiseVolume();
    }

    public int StopPlayReocrdFile()
    {
        if (mCloudVoiceEngine is not { } engine)
            return VoiceCode.NotInitialised;

        // Ended here as well, because not every engine tells of the end, and a message that is still being fetched must not begin to play later.
        int result = engine.StopPlaying();
        if (m_PlayFileId.Length > 0)
            EndMessage(m_PlayFileId);
        return result;
    }

    /// <summary>Fetches a message for later.</summary>
    public int DownloadRecordedVoiceFile(string? fileId)
    {
        if (mCloudVoiceEngine is not { } engine || string.IsNullOrEmpty(fileId))
            return VoiceCode.NotInitialised;
        if (PathOf(fileId) is not { } path)
            return VoiceCode.InvalidParameter;
        return File.Exists(path) ? VoiceCode.Accepted : engine.Download(fileId, path, mTimeOut);
    }

    /// <summary>Null for an id that would lead elsewhere: ids come with other players' messages.</summary>
    private static string? PathOf(string fileId) => Folders.FileInside(OfflineFolder, fileId + ".date");

    private void ListenToMessages(IVoiceEngine engine)
    {
        engine.MessageKeyApplied += OnMessageKeyApplied;
        engine.Uploaded += OnUploaded;
        engine.Downloaded += OnDownloaded;
        engine.Played += OnPlayed;
        engine.SpeechTranslated += OnSpeechTranslated;
    }

    /// <summary>The mode counts only with its key: without one, the next recording or message asks again.</summary>
    private int SwitchToMessages(IVoiceEngine engine)
    {
        int result = SwitchMode(engine, VoiceCode.MessageMode);
        if (result != VoiceCode.Accepted)
            return result;
        result = engine.ApplyMessageKey(mTimeOut);
        if (result != VoiceCode.Accepted)
            mCloudVoiceMode = VoiceCode.NoMode;
        return result;
    }

    private int PlayOrFetch(IVoiceEngine engine)
    {
        if (PathOf(m_PlayFileId) is not { } path)
            return VoiceCode.InvalidParameter;
        m_IsAutoPlay = !File.Exists(path);
        return m_IsAutoPlay ? engine.Download(m_PlayFileId, path, mTimeOut) : engine.Play(path);
    }

    private void RaiseVolume()
    {
        if (mCloudVoiceEngine is { SpeakerLevel: < PlayingVolume } engine)
            engine.SetSpeakerVolume(PlayingVolume);
    }

    private void ResumeGameSound(ref IDisposable? pause)
    {
        pause?.Dispose();
        pause = null;
        if (m_RecordingPause == null && m_PlayingPause == null)
            mSwitchAudio?.Invoke(true);
    }

    private void Tell(GRecordState state, string id, string text = "") => mRecordStateEvent?.Invoke((int)state, id, text);

    private void OnMessageKeyApplied(int code)
    {
        if (code == VoiceCode.Accepted)
            return;
        bool isApplied = code == VoiceCode.MessageKeyApplied;
        if (isApplied)
        {
            RaiseVolume();
        }
        else
        {
            Complain(code, "");
            if (mCloudVoiceMode == VoiceCode.MessageMode)
                mCloudVoiceMode = VoiceCode.NoMode;
        }
        if (!m_AwaitsKey)
            return;

        string message = m_PlayFileId;
        m_AwaitsKey = false;

        // The player may have joined a room meanwhile.
        if (isApplied && mCloudVoiceMode == VoiceCode.MessageMode)
        {
            int result = PlayFile();
            if (result == VoiceCode.Accepted)
                return;
            Complain(result, message);
        }
        EndMessage(message);
    }

    private void OnUploaded(int code, string path, string fileId)
    {
        if (code != VoiceCode.UploadDone)
        {
            Tell(GRecordState.UploadFiled, m_RecordMsgFileId);
            return;
        }

        // The service may answer an upload twice, and the scripts would send its message twice.
        if (fileId == m_RecordMsgFileId)
            return;
        m_RecordMsgFileId = fileId;
        Tell(GRecordState.SpeechToText, fileId);
        int result = mCloudVoiceEngine!.SpeechToText(fileId, s_RSTSLang, s_RSTSLang, SpeechTimeOut);
        if (result == VoiceCode.Accepted)
            m_AwaitedTexts.Enqueue((fileId, Time.UnscaledNow + 2 * SpeechTimeOut / 1000.0));
        else
            Complain(result, fileId);
    }

    /// <summary>A message without its text is still a message.</summary>
    private void OnSpeechTranslated(int code, string sourceText, string text, string targetFileId, int milliseconds)
    {
        while (m_AwaitedTexts.Count > 1 && m_AwaitedTexts.Peek().LostAt < Time.UnscaledNow)
            m_AwaitedTexts.Dequeue();
        string message = m_AwaitedTexts.TryDequeue(out var awaited) ? awaited.Id : m_RecordMsgFileId;
        bool isDone = code == VoiceCode.SpeechToTextDone;
        Tell(isDone ? GRecordState.SpeechToTextOK : GRecordState.SpeechToTextFiled, message, text);
        if (!isDone)
            Complain(code, text);
        CallLuaMethodManager.OnSpeechToText((int)GRecordState.SpeechToTextOK, message, milliseconds / 1000, text);
    }

    private void OnDownloaded(int code, string path, string fileId)
    {
        if (code == VoiceCode.Accepted)
            return;
        bool isAwaited = m_IsAutoPlay && fileId == m_PlayFileId;
        m_IsAutoPlay &= !isAwaited;
        if (code == VoiceCode.DownloadDone && (!isAwaited || mCloudVoiceEngine!.Play(path) == VoiceCode.Accepted))
        {
            if (isAwaited)
                SilenceGame(isOwn: false);
            return;
        }
        if (isAwaited)
            EndMessage(fileId);
        Complain(code, fileId);
    }

    private void OnPlayed(int code, string path)
    {
        // An earlier message may end while the next one is still being fetched.
        string message = m_PlayFileId;
        if (message.Length == 0 || path.Length > 0 && Path.GetFileNameWithoutExtension(path) != message)
        {
            if (m_AwaitsKey || m_IsAutoPlay)
                ResumeGameSound(ref m_PlayingPause);
            return;
        }
        EndMessage(message);
        if (code != VoiceCode.PlayDone)
            Complain(code, message);
    }

    private void EndMessage(string message)
    {
        // Cleared first: the scripts may go on with the next message when they hear of this one's end.
        (m_PlayFileId, m_AwaitsKey, m_IsAutoPlay) = ("", false, false);
        ResumeGameSound(ref m_PlayingPause);
        Tell(GRecordState.PlayRecordEnd, message);
        CallLuaMethodManager.OnPlayRecordFilComplete(message);
    }
}

using Engine.Audio;

namespace Solen.Common.Resource;

/// <summary>Loads sounds by name, counts their users, and unloads a sound some time after its last use.</summary>
public sealed class AudioResManager : ComponentSingleton<AudioResManager>
{
    /// <summary>The state of one sound. The object is reused for others.</summary>
    public sealed class AudioResInfo
    {
        public string m_AudioName = "";
        public AudioClip? m_AudioClip;
        public LoadingTask? m_LoadingTask;
        public int m_RefCount;

        /// <summary>The language of the game when the sound was first requested.</summary>
        public string m_Language = "";

        /// <summary>The game time after which the sound can be unloaded. The largest possible value while it is in use.</summary>
        public double m_ExpireTime = double.MaxValue;

        /// <summary>True when the sound is never unloaded.</summary>
        public bool cache;

        internal void Use()
        {
            m_RefCount++;
            m_ExpireTime = double.MaxValue;
        }
    }

    private const double SecondsKept = 10;

    /// <summary>How many seconds there are between two automatic releases of unused sounds. Below 1, there are none.</summary>
    public static int s_GCTimeInternal = 600;

    private readonly Dictionary<string, AudioResInfo> m_AudioResInfoTemplates = [];
    private readonly Queue<AudioResInfo> m_AudioResInfoCaches = new();
    private readonly List<AudioResInfo> m_TmpAudioResInfoList = [];
    private readonly List<string> mCacheAudioList = [];
    private float m_StaGCTime;

    /// <summary>Counts a user of a sound and calls back with it, at once if it is already loaded. If there is no such sound, calls back with null.</summary>
    /// <param name="comesLate">Whether a sound that must first be downloaded is waited for.</param>
    public void LoadRes(string? audioName, Action<string, AudioClip?>? callback, bool comesLate = false)
    {
        if (string.IsNullOrEmpty(audioName))
        {
            Call(callback, "", null);
            return;
        }

        var info = InfoOf(audioName);
        if (info.m_AudioClip.IsAlive())
        {
            info.Use();
            Call(callback, audioName, info.m_AudioClip);
        }
        else if (info.m_LoadingTask is { isDone: false } task)
        {
            info.Use();
            task.AddMainResLoadedCallback(resource => OnAudioLoaded(audioName, resource, callback));
        }
        else
            BeginLoading(info, callback, comesLate);
    }

    private AudioResInfo InfoOf(string audioName)
    {
        if (Find(audioName) is not { } info)
        {
            info = CreateAudioResInfo();
            info.m_AudioName = audioName;
            info.m_Language = GameLangResManager.curGameLang;
            m_AudioResInfoTemplates.Add(audioName, info);
        }
        info.cache |= mCacheAudioList.Contains(audioName);
        return info;
    }

    /// <summary>
    /// After the language has changed, a sound that nobody uses is forgotten, even one that is never unloaded. It is then loaded in the new language.
    /// </summary>
    private AudioResInfo? Find(string audioName)
    {
        if (!m_AudioResInfoTemplates.TryGetValue(audioName, out var info) || info.m_RefCount > 0 || info.m_Language == GameLangResManager.curGameLang)
            return info;
        Forget(info);
        return null;
    }

    private void BeginLoading(AudioResInfo info, Action<string, AudioClip?>? callback, bool comesLate)
    {
        string audioName = info.m_AudioName;
        string path = ResourceProcessor.GetInstance().GetResPath(audioName, EBundleType.EBundle_Audio);
        if (path.Length == 0)
        {
            Call(callback, audioName, null);
            return;
        }

        // The former task didn't find the sound, otherwise this method wouldn't be called. A new task may find it.
        info.m_LoadingTask?.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
        info.m_LoadingTask = null;
        info.Use();
        List<string>? missing = null;
        if (comesLate || MiniClientManager.GetInstance().CheckResExistByPath(path, ref missing, checkDep: false))
            info.m_LoadingTask = ResourceProcessor.GetInstance().CreateResLoadingTask(path, audioName,
                resource => OnAudioLoaded(audioName, resource, callback), EAssetType.EAsset_Audio);
        else
            Call(callback, audioName, null);
    }

    private void OnAudioLoaded(string audioName, AssetResource resource, Action<string, AudioClip?>? callback)
    {
        var clip = resource.Instantiate<AudioClip>();
        if (m_AudioResInfoTemplates.TryGetValue(audioName, out var info))
            info.m_AudioClip = clip;
        Call(callback, audioName, clip);
    }

    private static void Call(Action<string, AudioClip?>? callback, string audioName, AudioClip? clip)
        => Guarded.Run("handing over a sound", () => callback?.Invoke(audioName, clip));

    /// <summary>Returns a sound and counts its user. If it isn't loaded, returns null and doesn't count.</summary>
    public AudioClip? TryGetAudioRes(string? audioName)
    {
        if (string.IsNullOrEmpty(audioName) || Find(audioName) is not { } info || !info.m_AudioClip.IsAlive())
            return null;
        info.cache |= mCacheAudioList.Contains(audioName);
        info.Use();
        return info.m_AudioClip;
    }

    public void RemoveAudioResRef(string? audioName)
    {
        if (string.IsNullOrEmpty(audioName) || !m_AudioResInfoTemplates.TryGetValue(audioName, out var info) || --info.m_RefCount > 0)
            return;
        info.m_RefCount = 0;
        info.m_ExpireTime = Time.Now + SecondsKept;
    }

    /// <summary>After its next use, the sound is never unloaded.</summary>
    public void AddCacheAudio(string? audio_name)
    {
        if (!string.IsNullOrEmpty(audio_name) && !mCacheAudioList.Contains(audio_name))
            mCacheAudioList.Add(audio_name);
    }

    public override void OnUpdate(float deltaTime)
    {
        if (s_GCTimeInternal < 1)
            return;
        m_StaGCTime += deltaTime;
        if (m_StaGCTime < s_GCTimeInternal)
            return;
        m_StaGCTime = 0;
        ClearAllUselessRes();
    }

    /// <summary>Unloads the sounds that haven't been used for some time.</summary>
    public void ClearAllUselessRes()
    {
        m_TmpAudioResInfoList.Clear();
        foreach (var info in m_AudioResInfoTemplates.Values)
            if (!info.cache && info.m_RefCount <= 0 && Time.Now > info.m_ExpireTime)
                m_TmpAudioResInfoList.Add(info);
        foreach (var info in m_TmpAudioResInfoList)
            Forget(info);
        m_TmpAudioResInfoList.Clear();
    }

    private void Forget(AudioResInfo info)
    {
        m_AudioResInfoTemplates.Remove(info.m_AudioName);
        ClearUselessRes(info);
    }

    public void ClearUselessRes(AudioResInfo info)
    {
        info.m_LoadingTask?.Dispose(unloadUnuse: true, unloadAllLoadedObjects: true);
        info.m_AudioName = "";
        info.m_AudioClip = null;
        info.m_LoadingTask = null;
        info.m_RefCount = 0;
        info.m_ExpireTime = double.MaxValue;
        info.cache = false;
        m_AudioResInfoCaches.Enqueue(info);
    }

    public AudioResInfo CreateAudioResInfo() => m_AudioResInfoCaches.TryDequeue(out var info) ? info : new AudioResInfo();
}

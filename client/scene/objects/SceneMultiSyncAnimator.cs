using Engine.Animation;

namespace Client.Scene;

/// <summary>An endless animation that follows the server's time, so that it is the same for all players.</summary>
public sealed class SceneMultiSyncAnimator : Component
{
    private const float ShortestRound = 0.01f;

    /// <summary>Returns for how many seconds the scene has existed.</summary>
    public delegate float OnGetSyncTimeEventHandler();

    public static OnGetSyncTimeEventHandler? s_OnGetSyncTimeEventHandler;

    private static readonly List<SceneMultiSyncAnimator> sSceneMultiList = [];

    [Authored] public Animator? mAnimator;
    [Authored] public string mAnimatorName = "";

    /// <summary>The length of the animation in seconds.</summary>
    [Authored] public float mAnimatorDuration = 5;

    public static void SyncAllAnimator(float syncTime)
    {
        foreach (var synced in sSceneMultiList)
            synced.PlayBySyncTime(syncTime);
    }

    public static void SetAllAnimatorEnabled(bool enabled)
    {
        foreach (var synced in sSceneMultiList)
            synced.mAnimator.OrNull()?.Enabled = enabled;
    }

    /// <summary>Switches the animator of the first object with this name.</summary>
    public static void SetAnimatorEnabled(string? name, bool enabled)
    {
        if (!string.IsNullOrEmpty(name))
            sSceneMultiList.Find(synced => synced.Name == name && synced.mAnimator.IsAlive())?.mAnimator!.Enabled = enabled;
    }

    public void PlayBySyncTime(float syncTime)
    {
        if (mAnimator.IsAlive() && mAnimatorName.Length > 0 && mAnimatorDuration >= ShortestRound)
            mAnimator.Play(mAnimatorName, layer: 0, time: syncTime / mAnimatorDuration % 1);
    }

    protected override void OnCreated()
    {
        mAnimator ??= GetComponent<Animator>();
        sSceneMultiList.Add(this);
    }

    protected override void OnEnabled()
    {
        if (s_OnGetSyncTimeEventHandler != null)
            PlayBySyncTime(s_OnGetSyncTimeEventHandler());
    }

    protected override void OnDestroyed() => sSceneMultiList.Remove(this);
}

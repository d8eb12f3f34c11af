using System.Numerics;

namespace Client.Presentation;

/// <summary>Creates effects in the scene. Each has a nickname, by which callers move or destroy it.</summary>
public sealed class SceneDynamicFxManager : Singleton<SceneDynamicFxManager>
{
    public const float Endless = -1;

    private readonly List<DynamicFxInfo> m_SceneFxList = [];
    private readonly Queue<DynamicFxInfo> m_CacheDynamicFxInfoList = new();

    /// <summary>Creates an effect. If there already is one with this nickname, does nothing.</summary>
    /// <param name="duration">The duration in seconds; 0 for that of the art, -1 for an endless effect.</param>
    /// <param name="rot">The rotation as Euler angles in degrees.</param>
    public void CreateSceneFx(string? nickName, string? fxName, float duration, Vector3 pos, Vector3 rot, EFxType fxType = EFxType.EFx_Scene)
    {
        bool isEndless = duration == Endless;
        if (string.IsNullOrEmpty(nickName) || GetSceneDynamicFxInfo(nickName) != null
            || FxManager.GetInstance().GetFxInstance(fxName, fxType, lasts: isEndless) is not { } fx)
            return;
        if (fx.empty)
        {
            FxManager.GetInstance().AddCache(fx);
            return;
        }

        var info = m_CacheDynamicFxInfoList.TryDequeue(out var free) ? free : new DynamicFxInfo();
        info.m_NickName = fx.Owner.Name = nickName;
        info.m_FxInstance = fx;
        m_SceneFxList.Add(info);
        fx.rootTrans.SetWorldPlace(pos, Rotations.FromEuler(rot));
        fx.SetLocalScale(Vector3.One);
        fx.AddLoadedCallback(info.Start);
        if (duration != 0)
            fx.SetDuration(isEndless, duration);
    }

    public void DestroySceneFx(string? nickName)
    {
        if (GetSceneDynamicFxInfo(nickName) is { } info)
            GiveBack(m_SceneFxList.IndexOf(info));
    }

    public void ChangeDynamicFxPosition(string? nickName, Vector3 pos) => GetSceneDynamicFxInfo(nickName)?.m_FxInstance.OrNull()?.SetPostion(pos);

    public DynamicFxInfo? GetSceneDynamicFxInfo(string? nickName)
    {
        foreach (var info in m_SceneFxList)
            if (info.m_NickName == nickName)
                return info;
        return null;
    }

    public override void OnUpdate(float deltaTime)
    {
        // An effect that couldn't be loaded is removed too. Otherwise its nickname could never be used again.
        for (int i = m_SceneFxList.Count - 1; i >= 0; i--)
            if (m_SceneFxList[i] is var info && (!info.m_FxInstance.IsAlive() || info.m_FxInstance.loadFailed || info.m_IsStart && info.m_FxInstance.IsEnd()))
                GiveBack(i);
    }

    public override void Clear()
    {
        for (int i = m_SceneFxList.Count - 1; i >= 0; i--)
            GiveBack(i);
    }

    private void GiveBack(int index)
    {
        var info = m_SceneFxList[index];
        m_SceneFxList.RemoveAt(index);
        FxManager.GetInstance().AddCache(info.m_FxInstance);
        info.m_FxInstance = null;
        info.m_IsStart = false;
        m_CacheDynamicFxInfoList.Enqueue(info);
    }
}

using System.Numerics;

namespace Client.Presentation;

/// <summary>Plays effects in the scene once, with their sounds, at once or one after the other. Used by <see cref="ScreenPromptManager"/>.</summary>
public sealed class SceneFxManager
{
    public readonly record struct SceneFxData(string m_FxName, int m_AudioID, Vector3 m_Pos, Vector3 m_Rot, Transform? m_ParentTrans);

    private readonly Queue<SceneFxData> m_ActiveSceneFxList = new();
    private readonly List<FxInstance> m_ActiveFxInstanceList = [];
    private readonly List<FxInstance> m_LoadingFxInstanceList = [];

    public void PlaySceneFx(string? fxStr, int entityID, bool needQueue) => PlaySceneFx(fxStr, GetScreenFxPos(entityID), Vector3.Zero, needQueue);

    public void PlaySceneFx(string? fxStr, Transform? tran, bool needQueue)
    {
        if (tran.IsAlive() && ParserFxInfos(fxStr, out string name, out int audioID))
            Request(new SceneFxData(name, audioID, Vector3.Zero, Vector3.Zero, tran), needQueue);
    }

    /// <param name="rot">The rotation as Euler angles in degrees.</param>
    public void PlaySceneFx(string? fxStr, Vector3 pos, Vector3 rot, bool needQueue)
    {
        if (ParserFxInfos(fxStr, out string name, out int audioID))
            Request(new SceneFxData(name, audioID, pos, rot, null), needQueue);
    }

    public bool ParserFxInfos(string? fxStr, out string name, out int audioID)
    {
        (name, audioID, _) = FxString.Parse(fxStr ?? "");
        return !string.IsNullOrEmpty(fxStr);
    }

    /// <summary>Returns a position one metre in front of the entity, or the position of the local player if there is no such entity.</summary>
    public Vector3 GetScreenFxPos(int entityID)
    {
        var entities = EntityManager.GetInstance();
        return entities.GetEntity(entityID) is { } entity ? entity.m_Pos + entity.forward : entities.userEntity?.m_Pos ?? Vector3.One;
    }

    private void Request(in SceneFxData request, bool needQueue)
    {
        if (needQueue && m_ActiveFxInstanceList.Count + m_LoadingFxInstanceList.Count > 0)
            m_ActiveSceneFxList.Enqueue(request);
        else
            Play(request);
    }

    public void PlayQueueSceneFx()
    {
        if (m_ActiveSceneFxList.TryDequeue(out var request))
            Play(request);
    }

    private void Play(in SceneFxData request)
    {
        if (request.m_ParentTrans != null)
            PlaySceneFxImmediately(request.m_FxName, request.m_ParentTrans, request.m_AudioID);
        else
            PlaySceneFxImmediately(request.m_FxName, request.m_Pos, request.m_Rot, request.m_AudioID);
    }

    public void PlaySceneFxImmediately(string name, Vector3 pos, Vector3 rot, int audioID)
    {
        if (IsSwitchedOff || TakeReal(name, EFxType.EFx_Scene) is not { } fx)
            return;
        fx.rootTrans.LocalPosition = pos;
        fx.rootTrans.LocalEulerAngles = rot;
        fx.SetLocalScale(Vector3.One);
        StartWhenLoaded(fx, audioID);
    }

    /// <summary>Plays an effect at an object, even if the player has switched the effects of the scene off.</summary>
    public void PlaySceneFxImmediately(string name, Transform? trans, int audioID)
    {
        if (!trans.IsAlive() || TakeReal(name, IsSwitchedOff ? EFxType.EFx_Static : EFxType.EFx_Scene) is not { } fx)
            return;
        fx.rootTrans.SetParent(trans, keepWorldPlace: false);
        fx.rootTrans.ResetLocal();
        StartWhenLoaded(fx, audioID);
    }

    private static bool IsSwitchedOff => FxManager.GetInstance().IsDisableType((int)EFxType.EFx_Scene);

    private static FxInstance? TakeReal(string name, EFxType kind)
    {
        var fx = FxManager.GetInstance().GetFxInstance(name, kind);
        if (fx is { empty: false })
            return fx;
        FxManager.GetInstance().AddCache(fx);
        return null;
    }

    private void StartWhenLoaded(FxInstance fx, int audioID)
    {
        m_LoadingFxInstanceList.Add(fx);
        fx.AddLoadedCallback(loaded =>
        {
            loaded.Play();
            m_LoadingFxInstanceList.Remove(loaded);
            m_ActiveFxInstanceList.Add(loaded);
            SoundManager.GetInstance().PlaySound(audioID, isUser: true, pos: loaded.rootTrans.Position);
        });
    }

    /// <summary>
    /// Called when an actor is returned to the pool. Its effects are detached and stay where they are, because they would otherwise be visible on the next
    /// entity that gets the model.
    /// </summary>
    public void LeaveActor(ActorInstance actor)
    {
        foreach (var list in (ReadOnlySpan<List<FxInstance>>)[m_LoadingFxInstanceList, m_ActiveFxInstanceList])
            foreach (var fx in list)
                if (fx.IsAlive() && fx.rootTrans.IsBelow(actor.trans))
                    fx.rootTrans.SetParent(FxManager.GetInstance().activeFxRootTrans, keepWorldPlace: true);
    }

    public void Update()
    {
        // If the art of an effect can't be loaded, there is no callback, so the effect is returned here.
        for (int i = m_LoadingFxInstanceList.Count - 1; i >= 0; i--)
            if (m_LoadingFxInstanceList[i] is { IsDestroyed: true } or { empty: true })
                GiveBack(m_LoadingFxInstanceList, i);

        for (int i = m_ActiveFxInstanceList.Count - 1; i >= 0; i--)
        {
            if (m_ActiveFxInstanceList[i].IsAlive() && !m_ActiveFxInstanceList[i].IsEnd())
                continue;
            GiveBack(m_ActiveFxInstanceList, i);
            PlayQueueSceneFx();
        }

        // If a request has started no effect, the next one must still be played.
        if (m_ActiveFxInstanceList.Count == 0 && m_LoadingFxInstanceList.Count == 0)
            PlayQueueSceneFx();
    }

    private static void GiveBack(List<FxInstance> list, int index)
    {
        FxManager.GetInstance().AddCache(list[index]);
        list.RemoveAt(index);
    }
}

namespace Client.Entity;

/// <summary>The body of something that the scripts have placed. It appears with its effect, in the state that its record names.</summary>
public abstract class PlacedNpcEntity : NPCEntity
{
    /// <summary>How the load ended, where it did so before the entity was placed.</summary>
    private bool? m_EarlyLoad;

    /// <summary>The state that its record names.</summary>
    protected abstract int WantedStateID { get; }

    private string WantedClip => WantedStateID is >= 1 and var state ? mStateManager.GetStateInfoByID(state)?.animation ?? "" : "";

    public override ActorInstance? CreateNPCInstance(CfgCreatureSheet? cfgCreature, bool use_fake)
    {
        List<string>? missing = null;
        return CreateInstance(cfgCreature, use_fake, EActorPriorityType.EActorPriority_Npc, EMiniCheckResType.EMiniCheckRes_None, ref missing,
            pre_anis: [WantedClip], closeCastShadows: true);
    }

    public override bool BuildEntityEnd()
    {
        bool isBuilt = base.BuildEntityEnd();
        if (m_EarlyLoad is { } success)
            Arrive(success);
        return isBuilt;
    }

    /// <summary>
    /// A model from the cache calls this during the build, when the record doesn't know its body yet and a state would not last. Then the
    /// result is kept until the entity is placed.
    /// </summary>
    public override void LoadedCallback(bool success)
    {
        base.LoadedCallback(success);
        if (mInited)
            Arrive(success);
        else
            m_EarlyLoad = success;
    }

    public override void Clear()
    {
        m_EarlyLoad = null;
        base.Clear();
    }

    protected virtual void Arrive(bool success)
    {
        if (!success)
            return;

        if (cfgCreatureSheet?.client_info is { } client)
            PlayFxSet(ArtRowOf(cfgCreatureSheet) is { born_fx_id: not 0 } art ? art.born_fx_id : client.born_fx_id);
        if (WantedClip.Length > 0)
            mStateManager.SetState(WantedStateID);
        if (ClientEntityManager.GetInstance().GetClientEntityByEntityID(m_EntityID) is { m_IsTraffic: true })
            EntityManager.GetInstance().CheckTrafficAttachClientNpc();
    }
}

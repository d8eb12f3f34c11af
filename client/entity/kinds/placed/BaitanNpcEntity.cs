namespace Client.Entity;

/// <summary>The body of a street stall: an item's model without moves or states, for there are hundreds of them.</summary>
public sealed class BaitanNpcEntity : PlacedNpcEntity
{
    /// <summary>It has been built, and so counts among the real stalls whenever it is no fake.</summary>
    private bool m_IsCounted;

    public override EEntityType entityType => EEntityType.BaitanNPC;

    protected override int WantedStateID => (int?)Stalls.GetEntity(m_EntityID)?.InitStateType ?? 0;

    private static BaitanEntityManager Stalls => BaitanEntityManager.GetInstance();

    public override bool BuildEntity()
    {
        var creature = cfgCreatureSheet?.client_info == null ? null : ChooseRow();
        (m_IsUseFake, m_IsCounted) = (EntityVisibilityManager.IsUseFake(this), true);
        if (!m_IsUseFake)
            Stalls.ChangeReallyEntityCount(add: true);
        if (m_PBEntityData is not { } record || ArtRowOf(creature) is not { } art)
            return false;

        var model = ActorManager.GetInstance().GetItemInstance(art.prefab_name);
        SetUpModel(model, art, record);
        SetObjShowState(m_IsUseFake);
        model.AddLoadedCallback(LoadedCallback);
        return true;
    }

    public override void OnUpdate(double time, float deltaTime)
    {
        m_FadeModule.UpdateSetAlpha();
        if (GameSceneManager.GetInstance().isLoadingState)
            return;

        FinishBuild();
        EntityVisibilityManager.CheckHideEntity(this);
        m_PropertyModule.OnUpdate();
        UpdatePosChanged(deltaTime);
        UpdateAngle(deltaTime);
        UpdateCloseToUser();
        m_ScaleModule.UpdateScale();
    }

    // An item's model neither follows nor hides by itself.
    public override void ActionMoveTo() => trans?.Position = m_Pos;

    public override void SetObjShowState(bool usefake) => trans?.Owner.SetActive(!usefake && ShowsModel);

    protected override void OnShowStateChanged()
    {
        SetObjShowState(m_IsUseFake);
        FollowVisibility();
    }

    public override void Clear()
    {
        if (m_IsCounted && !m_IsUseFake)
            Stalls.ChangeReallyEntityCount(add: false);
        m_IsCounted = false;
        trans?.Owner.SetActive(true);
        base.Clear();
    }
}

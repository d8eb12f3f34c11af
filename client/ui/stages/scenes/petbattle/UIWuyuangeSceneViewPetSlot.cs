namespace Client.UI;

/// <summary>The place of one pet on the pet battle stage. Times are in seconds.</summary>
public sealed class UIWuyuangeSceneViewPetSlot : Component
{
    [Authored] public string AttckAnimationName = "attack01";
    [Authored] public int SimpleFSMId = UIWuyuangeSceneView.BattleFsmId;
    [Authored] public float MaxAttackInternal = 5;
    [Authored] public float MinAttackInternal = 3;

    /// <summary>The time of the next attack; 0 while none is planned.</summary>
    public double AttackTime;

    private readonly HeldModel m_ActorInstance = new();

    public int PetID { get; private set; }

    public int SkinIndex { get; private set; }

    public bool Active { get => Owner.ActiveSelf; set => Owner.SetActive(value); }

    public void Create(int petID, int skinIndex)
    {
        Release();
        var row = ShowModels.Row<CfgPetSheet>(petID);
        if (ShowModels.Pet(row, skinIndex, EActorPriorityType.EActorPriority_Player, ShowModels.Stand, LayerUtils.UISceneLayer) is not { } model)
            return;
        m_ActorInstance.Hold(model);
        RoleModels.PutOn(Transform, model.trans);
        model.InitSimpleAniFsm(SimpleFSMId);
        (PetID, SkinIndex) = (petID, skinIndex);
    }

    public void Release()
    {
        m_ActorInstance.Release();
        (PetID, SkinIndex) = (0, 0);
    }

    /// <summary>Attacks when it is time and plans the next attack. Returns true when the pet attacked just now.</summary>
    public bool AttackWhenDue()
    {
        if (Time.Now <= AttackTime)
            return false;
        bool strikes = AttackTime != 0 && AttckAnimationName.Length > 0 && m_ActorInstance.Model?.TryPlaySimpleAni(AttckAnimationName) == true;
        AttackTime = Time.Now + float.Lerp(MinAttackInternal, MaxAttackInternal, Random.Shared.NextSingle());
        return strikes;
    }
}

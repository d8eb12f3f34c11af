namespace Client.Actor;

/// <summary>A module that shows something about its character as one effect on the body.</summary>
public abstract class AuraModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>The effect set that is attached; 0 for none.</summary>
    protected int m_AttachAfxId;

    protected virtual EFxType fxType => EFxType.EFx_Count;

    public virtual void Clear() => Show(0);

    /// <summary>Takes the present effect off and puts this one on, also when it is the same.</summary>
    protected void Show(int fxID)
    {
        m_OwnerEntity.RemoveAttachFxByID(m_AttachAfxId);
        m_AttachAfxId = fxID;
        AttachFx();
    }

    protected void ShowIfOther(int fxID)
    {
        if (fxID != m_AttachAfxId)
            Show(fxID);
    }

    protected void AttachFx() => m_OwnerEntity.AddAttachFx(m_AttachAfxId, fxType);
}

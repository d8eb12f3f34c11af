using System.Numerics;

namespace Client.Entity;

/// <summary>Carries another entity on a bone, one at a time, also while the character's own model is rebuilt or exchanged.</summary>
public sealed class CarryModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    /// <summary>The entity that it carries; 0 for none.</summary>
    public int m_AttachEntityID { get; private set; }

    /// <summary>The own bone that carries it.</summary>
    private string m_AttachedEntityBone = "";

    /// <summary>The bone by which the carried model is held.</summary>
    private string m_AttachEntityBone = "";

    private int m_CarrierEntityID;

    /// <summary>Who carries this character; null for nobody.</summary>
    public CharacterEntity? carrier
        => EntityManager.GetInstance().GetEntity<CharacterEntity>(m_CarrierEntityID) is { } entity && entity.m_AttachEntityID == m_OwnerEntity.m_EntityID
            ? entity : null;

    /// <summary>A script has put the carrier on another layer, for some camera. Whoever it carries has to be on that layer too.</summary>
    private bool IsOnOtherLayer => m_OwnerEntity.m_EntityDisplay.ActorInstance is { } own && own.Owner.Layer != m_OwnerEntity.layerMask;

    private CharacterEntity? carried => EntityManager.GetInstance().GetEntity<CharacterEntity>(m_AttachEntityID);

    /// <summary>Whoever is carried already is put down first, also by somebody whom it carries itself.</summary>
    public void OnEntityAttach(int entity_id, string attched_bone, string attch_bone)
    {
        if (!m_OwnerEntity.m_EntityDisplay.isReady || entity_id == m_OwnerEntity.m_EntityID
            || EntityManager.GetInstance().GetEntity<CharacterEntity>(entity_id) is not { } other)
            return;

        OnEntityUnAttach();
        other.LeaveCarrier();
        if (IsCarriedBy(other))
            LeaveCarrier();
        other.LeaveSeatForNow();
        TakeOffGround(other);
        (m_AttachEntityID, m_AttachedEntityBone, m_AttachEntityBone) = (entity_id, attched_bone, attch_bone);
        other.m_CarryModule.m_CarrierEntityID = m_OwnerEntity.m_EntityID;
        AttachCarried(local_offset: true);
    }

    /// <summary>Puts the carried entity down. If that has a mount, it sits on it again.</summary>
    public void OnEntityUnAttach()
    {
        var other = carried;
        PutDown();
        other?.ReturnToSeat();
    }

    /// <summary>Has whoever carries this character put it down.</summary>
    public void LeaveCarrier() => carrier?.m_CarryModule.PutDown();

    /// <summary>Takes the carried entity up again after the own model was rebuilt.</summary>
    public void AttachTemp() => AttachCarried(local_offset: false);

    /// <summary>Puts the carried entity aside before the own model is rebuilt.</summary>
    public void UnAttachTemp() => DetachCarried();

    public void RecoverCarriedLayer() => carried?.RecoverEntityLayer();

    public void Clear()
    {
        OnEntityUnAttach();
        carrier?.m_CarryModule.ForgetCarried();
        m_CarrierEntityID = 0;
    }

    /// <summary>
    /// Takes it off a traffic line or scene object. The end of a ride also clears the switch that lets a two-person action place the character, so that is
    /// set again if there is such an action.
    /// </summary>
    private static void TakeOffGround(CharacterEntity other)
    {
        bool isHeld = other.m_IsDongzuoConterol && other.m_PairActionModule is { m_DongzuoID: not 0 };
        other.LeaveRide();
        other.m_IsDongzuoConterol |= isHeld;
    }

    private void PutDown()
    {
        DetachCarried();
        ForgetCarried();
    }

    private void ForgetCarried() => (m_AttachEntityID, m_AttachedEntityBone, m_AttachEntityBone) = (0, "", "");

    private void AttachCarried(bool local_offset)
    {
        if (carried is not { m_EntityDisplay.ActorInstance: { } model } other || m_OwnerEntity.m_EntityDisplay.ActorInstance is not { } own)
            return;

        own.AttachActorInstance(model, m_AttachedEntityBone, Vector3.Zero, m_AttachEntityBone, immediately: false, local_offset);
        if (IsOnOtherLayer)
            other.SetEntityLayer(own.Owner.Layer);
    }

    /// <summary>Whether the other one carries this character, be it with others between them.</summary>
    private bool IsCarriedBy(CharacterEntity other)
    {
        for (var above = carrier; above != null; above = above.m_CarryModule.carrier)
        {
            if (above == other)
                return true;
        }

        return false;
    }

    private void DetachCarried()
    {
        if (carried is not { m_EntityDisplay.ActorInstance: { } model } other)
            return;

        m_OwnerEntity.m_EntityDisplay.ActorInstance?.UnattachInstance(model);
        other.GiveLookTo(model, isBody: true);
        if (IsOnOtherLayer)
            other.RecoverEntityLayer();
    }
}

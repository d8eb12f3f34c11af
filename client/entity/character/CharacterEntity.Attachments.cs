using System.Numerics;

namespace Client.Entity;

// The model that stands for the character now, and another entity that it carries on a bone.
public abstract partial class CharacterEntity
{
    /// <summary>The entity that it carries; 0 for none.</summary>
    public int m_AttachEntityID;

    /// <summary>The own bone that carries it.</summary>
    public string m_AttachedEntityBone = "";

    /// <summary>The bone by which the carried model is held.</summary>
    public string m_AttachEntityBone = "";

    private int m_CarrierEntityID;

    /// <summary>The mount's model while it rides, else its own. The display always keeps its own.</summary>
    public ActorInstance? curInstance => isRiding ? m_MountModule?.m_MountInstance.OrNull() : m_EntityDisplay.ActorInstance;

    public Transform? trans => curInstance?.trans;

    /// <summary>Another entity carries it on a bone.</summary>
    public bool isCarried => carrier != null;

    private CharacterEntity? carried => EntityManager.GetInstance().GetEntity<CharacterEntity>(m_AttachEntityID);

    private CharacterEntity? carrier
        => EntityManager.GetInstance().GetEntity<CharacterEntity>(m_CarrierEntityID) is { } entity && entity.m_AttachEntityID == m_EntityID ? entity : null;

    /// <summary>Carries one entity at a time. Whoever is carried already is put down first, also by somebody whom it carries itself.</summary>
    public void OnEntityAttach(int entity_id, string attched_bone, string attch_bone)
    {
        if (!m_EntityDisplay.isReady || entity_id == m_EntityID || EntityManager.GetInstance().GetEntity<CharacterEntity>(entity_id) is not { } other)
            return;

        OnEntityUnAttach();
        other.LeaveCarrier();
        if (IsCarriedBy(other))
            LeaveCarrier();
        (m_AttachEntityID, m_AttachedEntityBone, m_AttachEntityBone) = (entity_id, attched_bone, attch_bone);
        other.m_CarrierEntityID = m_EntityID;
        AttachCarried(local_offset: true);
    }

    public void OnEntityUnAttach()
    {
        if (carried is { } other && DetachCarried() is { } model)
            model.trans.Position = other.position;
        ForgetCarriedEntity();
    }

    /// <summary>Whoever takes a seat is carried no more.</summary>
    public void LeaveCarrier() => carrier?.OnEntityUnAttach();

    /// <summary>Takes the carried entity up again after the own model was rebuilt.</summary>
    public void AttachTemp() => AttachCarried(local_offset: false);

    /// <summary>Puts the carried entity aside before the own model is rebuilt.</summary>
    public void UnAttachTemp() => DetachCarried();

    public void SetAttachBoneParam(string bone_name, Vector3 pos, Vector3 rot, Vector3 scale)
        => m_EntityDisplay.characterInstance?.SetAttachBoneParam(bone_name, pos, rot, scale);

    public void RefreshWingShow()
    {
        bool show = m_MountModule?.m_RideHideWing != true;
        m_WingModule?.ChangeShowAlphaState(show, force: false);
        m_WingModule?.ShowWing(show);
    }

    private void AttachCarried(bool local_offset)
    {
        if (carried?.m_EntityDisplay.ActorInstance is { } model)
            m_EntityDisplay.ActorInstance?.AttachActorInstance(model, m_AttachedEntityBone, Vector3.Zero, m_AttachEntityBone, immediately: false, local_offset);
    }

    /// <summary>Also when others are between them.</summary>
    private bool IsCarriedBy(CharacterEntity other)
    {
        for (var above = carrier; above != null; above = above.carrier)
        {
            if (above == other)
                return true;
        }

        return false;
    }

    private ActorInstance? DetachCarried()
    {
        if (m_EntityDisplay.ActorInstance is not { } own || carried?.m_EntityDisplay.ActorInstance is not { } model)
            return null;

        own.UnattachInstance(model);
        carried?.GiveLookTo(model, isBody: true);
        ActorManager.GetInstance().AddToRoot(model);
        return model;
    }

    private void ForgetCarriedEntity() => (m_AttachEntityID, m_AttachedEntityBone, m_AttachEntityBone) = (0, "", "");
}

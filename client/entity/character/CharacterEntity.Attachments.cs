using System.Numerics;

namespace Client.Entity;

// The model that stands for the character now, and who carries whom.
public abstract partial class CharacterEntity
{
    /// <summary>The mount's model while it rides, else its own. The display always keeps its own.</summary>
    public ActorInstance? curInstance => isRiding ? m_MountModule?.m_MountInstance.OrNull() : m_EntityDisplay.ActorInstance;

    public Transform? trans => curInstance?.trans;

    /// <summary>The model that goes and turns as the entity does. None for a passenger or whoever is carried: they hang on somebody else.</summary>
    internal ActorInstance? LedInstance => IsCarried ? null : curInstance;

    /// <summary>The model that stands on the ground for it: its own, its mount's, or that of whoever drives or carries it.</summary>
    internal ActorInstance? StandingInstance => m_CarryModule.carrier?.StandingInstance ?? WatchedInstance;

    /// <summary>What the camera looks at: its mount, the one on which it sits behind somebody else, or its own figure.</summary>
    public Transform? WatchedTrans => WatchedInstance?.trans;

    private ActorInstance? WatchedInstance => curInstance ?? m_SharedMountModule.DriverMount?.m_MountInstance.OrNull() ?? m_EntityDisplay.ActorInstance;

    /// <summary>The entity that it carries; 0 for none.</summary>
    public int m_AttachEntityID => m_CarryModule.m_AttachEntityID;

    /// <summary>Another entity carries it on a bone.</summary>
    public bool IsCarried => m_CarryModule.carrier != null;

    public void OnEntityAttach(int entity_id, string attched_bone, string attch_bone)
        => m_CarryModule.OnEntityAttach(entity_id, attched_bone, attch_bone);

    public void OnEntityUnAttach() => m_CarryModule.OnEntityUnAttach();

    public void LeaveCarrier() => m_CarryModule.LeaveCarrier();

    /// <summary>Whoever it carries is a child of its model, and gets its own layer back too.</summary>
    public override void RecoverEntityLayer()
    {
        base.RecoverEntityLayer();
        m_CarryModule.RecoverCarriedLayer();
    }

    /// <summary>Holds a bone in a pose, on the model that is shown and on the own one that another shape hides.</summary>
    public void SetAttachBoneParam(string bone_name, Vector3 pos, Vector3 rot, Vector3 scale)
    {
        m_EntityDisplay.characterInstance?.SetAttachBoneParam(bone_name, pos, rot, scale);
        if (IsInShape)
            OwnModel?.SetAttachBoneParam(bone_name, pos, rot, scale);
    }

    /// <summary>The mount that it sits on, as driver or passenger, allows no wings.</summary>
    public bool IsWingHiddenByMount
        => (m_SharedMountModule.IsPassenger ? m_SharedMountModule.DriverMount : m_MountModule) is { m_RideHideWing: true };

    public void RefreshWingShow()
    {
        bool show = !IsWingHiddenByMount;
        m_WingModule?.ChangeShowAlphaState(show, force: false);
        m_WingModule?.ShowWing(show);
    }
}

using System.Numerics;

namespace Client.Entity;

/// <summary>The link from an entity to its model. Each entity has one for good; the models come and go.</summary>
public sealed class EntityDisplay(BaseEntity entity)
{
    private readonly BaseEntity m_BaseEntity = entity;
    private ActorInstance? m_ActorInstance;
    private CharacterInstance? m_CharacterInstance;

    public bool isReady => m_ActorInstance.IsAlive();

    /// <summary>Null also when the model was destroyed.</summary>
    public ActorInstance? ActorInstance => m_ActorInstance.OrNull();

    public CharacterInstance? characterInstance => m_CharacterInstance.OrNull();

    /// <summary>Where dropped items leave the model.</summary>
    public Vector3 dropBonePos
    {
        get
        {
            var settings = SettingMgr.GetInstance();
            var bone = ActorInstance?.GetBoneByIndex(settings.drop_stickbone, includeSelf: false)
                ?? ActorInstance?.GetBoneByIndex(settings.drop_stickbone1, includeSelf: false);
            return bone?.Position ?? m_BaseEntity.position;
        }
    }

    public bool BindInstance(ActorInstance? actorInstance)
    {
        m_ActorInstance = actorInstance;
        m_CharacterInstance = actorInstance.OrNull() as CharacterInstance;
        return true;
    }

    /// <summary>Hands the model back to the actor manager.</summary>
    public void Dispose()
    {
        var model = ActorInstance;
        m_ActorInstance = null;
        m_CharacterInstance = null;
        if (model != null)
            ActorManager.GetInstance().RemoveActorInstance(model);
    }

    /// <summary>Where a bone is; for a fake or a model without that bone, the given height above the entity.</summary>
    public Vector3 GetBonePosition(int boneIndex, float defaultHeight)
        => ShownBone(boneIndex)?.Position ?? m_BaseEntity.position + Vector3.UnitY * defaultHeight;

    public Vector3 GetBonePositionWithOffSet(int boneIndex, float defaultHeight)
        => (ShownBone(boneIndex)?.Position ?? m_BaseEntity.position) + Vector3.UnitY * defaultHeight;

    private Transform? ShownBone(int boneIndex)
    {
        if (m_BaseEntity.m_IsUseFake || ActorInstance is not { } model)
            return null;

        var bone = model.GetBoneByIndex(boneIndex, includeSelf: true);
        return bone.IsAlive() && bone != model.trans ? bone : null;
    }
}

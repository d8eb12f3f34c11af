namespace Client.Entity;

// Steps that the kinds share when they build their models.
public abstract partial class BaseEntity
{
    /// <summary>Marks a model as this entity's, so that taps, triggers and effects find their way from one to the other.</summary>
    protected void ClaimModel(ActorInstance model, int layer, string name)
    {
        model.entityID = m_EntityID;
        model.Owner.Name = name;
        ObjectCommonUtils.SetObjLayer(model.trans, layer, recursively: true);
    }

    /// <summary>Plays a set of animation, effects and sounds on the model; 0 plays nothing.</summary>
    protected void PlayFxSet(int fxSetID)
    {
        if (fxSetID > 0)
            AnimationFxManager.GetInstance().PlayAnimationFxSetByID(m_EntityID, fxSetID);
    }
}

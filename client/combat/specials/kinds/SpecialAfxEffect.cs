/*
 * Hands the set's id to AnimationFxManager at once; an id of 0 or less plays nothing and still
 * answers true.
 */
namespace Client.Combat;

/// <summary>Plays a further effect set on the entity.</summary>
public sealed class SpecialAfxEffect : BaseSpecialEffect
{
    public int afx_id;

    public override bool PlaySpecialEffect()
    {
        if (afx_id > 0)
            AnimationFxManager.GetInstance().PlayAnimationFxSetByID(entityID, afx_id);
        return true;
    }

    protected override bool Parse(SpecialFields fields) => fields.Read(ref afx_id);
}

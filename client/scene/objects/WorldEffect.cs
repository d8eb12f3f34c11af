namespace Client.Scene;

/// <summary>A configured effect that stands in the world. The record's offset is its place.</summary>
public sealed class WorldEffect : ActiveEffectBase
{
    public override EEffectType type => EEffectType.EEffect_World;

    protected override void CreateFx() => TakeInstance(EFxType.EFx_Static);

    protected override void Attach()
    {
        if (m_ConfEffect != null)
            instance?.SetPostion(m_ConfEffect.stickOffestPos);
    }
}

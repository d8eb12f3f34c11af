namespace Client.Scene;

/// <summary>An effect at a fixed position in the world. The position is the offset in its record.</summary>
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

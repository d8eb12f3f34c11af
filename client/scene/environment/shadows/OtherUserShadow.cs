namespace Client.Scene;

/// <summary>Takes over the target or the light of the player's shadow map while it is enabled, as on a stage.</summary>
public sealed class OtherUserShadow : Component
{
    [Authored] public Transform? m_ShadowTarget;
    [Authored] public Transform? m_ShadowLight;

    public static OtherUserShadow? instance { get; private set; }

    protected override void OnEnabled() => instance = this;

    protected override void OnDisabled()
    {
        if (instance == this)
            instance = null;
    }
}

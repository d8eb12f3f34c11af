namespace Client.Scene;

/// <summary>Takes over the target or the light of the player's shadow map while it is enabled, as on a stage.</summary>
public sealed class OtherUserShadow : SceneSingleton<OtherUserShadow>
{
    [Authored] public Transform? m_ShadowTarget;
    [Authored] public Transform? m_ShadowLight;
}

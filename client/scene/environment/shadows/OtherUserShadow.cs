namespace Client.Scene;

/// <summary>While enabled, as on a stage, gives the player's shadow map another target or light.</summary>
public sealed class OtherUserShadow : SceneSingleton<OtherUserShadow>
{
    [Authored] public Transform? m_ShadowTarget;
    [Authored] public Transform? m_ShadowLight;
}

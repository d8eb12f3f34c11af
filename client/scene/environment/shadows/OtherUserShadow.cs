namespace Client.Scene;

/// <summary>While this is enabled, for example on a stage, the player's shadow map shows another target or uses another light.</summary>
public sealed class OtherUserShadow : SceneSingleton<OtherUserShadow>
{
    [Authored] public Transform? m_ShadowTarget;
    [Authored] public Transform? m_ShadowLight;
}

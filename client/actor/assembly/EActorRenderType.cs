namespace Client.Actor;

/// <summary>Whether a model shows the death effect.</summary>
public enum EActorRenderType
{
    EActorRender_Normal = 0,
    EActorRender_FadeOut = 1,
}

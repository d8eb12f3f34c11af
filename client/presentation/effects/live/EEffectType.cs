namespace Client.Presentation;

/// <summary>Where an effect of the effect table is placed.</summary>
public enum EEffectType
{
    EEffect_Entity = 0,
    EEffect_World = 1,
    EEffect_UI = 2,
    EEffect_MainCamera = 3,
}

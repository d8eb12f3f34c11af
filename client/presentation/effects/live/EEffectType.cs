namespace Client.Presentation;

/// <summary>Where a configured effect is placed.</summary>
public enum EEffectType
{
    EEffect_Entity = 0,
    EEffect_World = 1,
    EEffect_UI = 2,
    EEffect_MainCamera = 3,
}

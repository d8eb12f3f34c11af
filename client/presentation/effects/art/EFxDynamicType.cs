namespace Client.Presentation;

/// <summary>What a dynamic part of an effect can be fitted to.</summary>
public enum EFxDynamicType
{
    EFxDynamic_Speed = 0,
    EFxDynamic_Radius = 1,
    EFxDynamic_Glide = 2,
}
